import { showMessageBox } from '@/app/navigation';
import { unitNameOf } from '@/common';

const priceFields = ['freightConsignorPer', 'freightDriverPer', 'freightCarownerPer'] as const; // sic
type PriceField = (typeof priceFields)[number];
type PricedOrder = { freightUnit?: string | null } & Partial<Record<PriceField, unknown>>;

/** Sets one of an order's prices. All prices of an order share one unit, so a new unit clears the other prices. */
export function getPriceChanges(
  order: PricedOrder,
  field: PriceField,
  { weight, unit }: { weight: string; unit?: string },
) {
  const isNewUnit = Boolean(order.freightUnit) && String(order.freightUnit) !== unit;
  const clearedFields = isNewUnit ? priceFields.filter((priceField) => order[priceField] !== undefined) : [];
  return {
    ...Object.fromEntries(clearedFields.map((priceField) => [priceField, ''])),
    [field]: weight,
    freightUnit: unit,
  };
}

/** Returns the unit of a price: "元/吨", or "元" if the name of the unit of measure is unknown. */
export const formatPriceUnit = (unitName?: string) => (unitName ? `元/${unitName}` : '元');

const hiddenPriceLabels = { freightDriverPer: '司机', freightCarownerPer: '车主' };

/**
 * Saves an edited or copied order. If the unit has changed, first asks the user whether to clear the price that the
 * form doesn't show, because it is in the old unit.
 */
export function saveWithUnitCheck<Order extends PricedOrder>(
  {
    baseOrder,
    editedOrder,
    hiddenPriceField,
  }: { baseOrder: Order; editedOrder: Order; hiddenPriceField: keyof typeof hiddenPriceLabels },
  save: (order: Order) => unknown,
) {
  if (String(editedOrder.freightUnit) === String(baseOrder.freightUnit))
    return save({ ...editedOrder, [hiddenPriceField]: baseOrder[hiddenPriceField] });
  if (!Number(baseOrder[hiddenPriceField]) || Number(editedOrder[hiddenPriceField])) return save(editedOrder);
  const previousUnitName = unitNameOf(baseOrder.freightUnit);
  showMessageBox({
    title: '提示',
    text: `计价单位将由“元/${previousUnitName}”改为“元/${unitNameOf(editedOrder.freightUnit)}”，原定的${hiddenPriceLabels[hiddenPriceField]}运费${String(baseOrder[hiddenPriceField])}元/${previousUnitName}会清空，确定修改吗？`,
    okText: '确定修改',
    cancelText: '取消',
    okFn: () => save(editedOrder),
  });
}
