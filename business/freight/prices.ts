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
export function savePriced<Order extends Priced>(
  { now, whole, hidden }: { now: Order; whole: Order; hidden: keyof typeof hiddenPrices },
  save: (order: Order) => unknown,
) {
  if (String(whole.freightUnit) === String(now.freightUnit)) return save({ ...whole, [hidden]: now[hidden] });
  if (!Number(now[hidden]) || Number(whole[hidden])) return save(whole);
  const former = unitName(now.freightUnit);
  messageBox({
    title: '提示',
    text: `计价单位将由“元/${former}”改为“元/${unitName(whole.freightUnit)}”，原定的${hiddenPrices[hidden]}运费${String(now[hidden])}元/${former}会清空，确定修改吗？`,
    okText: '确定修改',
    cancelText: '取消',
    okFn: () => save(whole),
  });
}
