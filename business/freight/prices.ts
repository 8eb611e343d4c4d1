import { messageBox } from '@/app/navigation';
import { unitName } from '@/common';

const prices = ['freightConsignorPer', 'freightDriverPer', 'freightCarownerPer'] as const; // sic
type Price = (typeof prices)[number];
type Priced = { freightUnit?: string | number | null } & Partial<Record<Price, unknown>>;

/** Sets one of an order's prices. All prices of an order share one unit, so a new unit clears the other prices. */
export function withPrice(order: Priced, field: Price, { weight, unit }: { weight: string; unit?: string }) {
  const isOtherUnit = Boolean(order.freightUnit) && String(order.freightUnit) !== unit;
  const former = isOtherUnit ? prices.filter((price) => order[price] !== undefined) : [];
  return { ...Object.fromEntries(former.map((price) => [price, ''])), [field]: weight, freightUnit: unit };
}

const hiddenPrices = { freightDriverPer: '司机', freightCarownerPer: '车主' };

/**
 * Saves an edited or copied order. If the unit has changed, first asks the user whether to clear the price that the
 * form doesn't show, because it is in the old unit.
 */
export function saveWithUnitCheck<Order extends Priced>(
  {
    currentOrder,
    editedOrder,
    hiddenPrice,
  }: { currentOrder: Order; editedOrder: Order; hiddenPrice: keyof typeof hiddenPrices },
  save: (order: Order) => unknown,
) {
  if (String(editedOrder.freightUnit) === String(currentOrder.freightUnit))
    return save({ ...editedOrder, [hiddenPrice]: currentOrder[hiddenPrice] });
  if (!Number(currentOrder[hiddenPrice]) || Number(editedOrder[hiddenPrice])) return save(editedOrder);
  const former = unitName(currentOrder.freightUnit);
  messageBox({
    title: '提示',
    text: `计价单位将由“元/${former}”改为“元/${unitName(editedOrder.freightUnit)}”，原定的${hiddenPrices[hiddenPrice]}运费${String(currentOrder[hiddenPrice])}元/${former}会清空，确定修改吗？`,
    okText: '确定修改',
    cancelText: '取消',
    okFn: () => save(editedOrder),
  });
}
