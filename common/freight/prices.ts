const prices = ['freightConsignorPer', 'freightDriverPer', 'freightCarownerPer'] as const; // sic
type Price = (typeof prices)[number];
type Priced = { freightUnit?: string | number | null } & Partial<Record<Price, unknown>>;

/** An order has one unit for all its prices: what was agreed for a former unit is void, also what its form does not show. */
export function withPrice(order: Priced, field: Price, { weight, unit }: { weight: string; unit?: string }) {
  const isOtherUnit = Boolean(order.freightUnit) && String(order.freightUnit) !== unit;
  const former = isOtherUnit ? prices.filter((price) => order[price] !== undefined) : [];
  return { ...Object.fromEntries(former.map((price) => [price, ''])), [field]: weight, freightUnit: unit };
}
