/** An amount as all loan and factoring screens show it: 1,234.50; without a number in it, 0.00. */
export function parseFormatNum(value: unknown, places = 2) {
  const digits = Number.isInteger(places) && places >= 0 && places <= 20 ? places : 2;
  const amount = parseFloat(String(value ?? '').replace(/[^\d.-]/g, '')) || 0;
  const [whole, decimals] = amount.toFixed(digits).split('.');
  const grouped = whole.replace(/\d(?=(\d{3})+$)/g, '$&,');
  return decimals ? `${grouped}.${decimals}` : grouped;
}

/** A sum over records; as long as they did not load it is unknown, not nothing. */
export const sumText = (isKnown: boolean, value: unknown) => (isKnown ? parseFormatNum(value) : '--');
