type Priced = { freightUnit?: string | number | null };

/** An order has one unit for both its prices: the other one, agreed for a former unit, has to be stated anew. */
export const withPrice = <Price extends string>(
  order: Priced,
  [field, other]: readonly [Price, Price],
  { weight, unit }: { weight: string; unit?: string },
) => {
  const isOtherUnit = Boolean(order.freightUnit) && String(order.freightUnit) !== unit;
  return { [field]: weight, freightUnit: unit, ...(isOtherUnit && { [other]: '' }) };
};
