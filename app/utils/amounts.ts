/** An amount as the platform sends it or the user types it: a number, a numeric string, or null. */
export type Amount = number | string | null;

/** Adds commas as thousands separators. The decimals stay as they are. */
export const formatPrice = (value?: Amount) =>
  String(value ?? '').replace(/\d+/, (integerPart) => integerPart.replace(/\d(?=(\d{3})+$)/g, '$&,'));

/**
 * Formats an amount with a fixed number of decimals, as the loan and payment pages show it: 1,234.50. Returns 0.00 if
 * `value` contains no number.
 */
export function parseFormatNum(value: unknown, decimals = 2) {
  const validDecimals = Number.isInteger(decimals) && decimals >= 0 && decimals <= 20 ? decimals : 2;
  // `Number` comes first, because the pattern would remove the "e" from a rounding error such as 5.68e-14.
  const amount = Number(value) || parseFloat(String(value ?? '').replace(/[^\d.-]/g, '')) || 0;
  // Round first, because a tiny negative amount would become -0.00.
  return formatPrice(Number(amount.toFixed(validDecimals)).toFixed(validDecimals));
}

/** Cleans up a number as the user types: keeps only digits and one decimal point, which can't come first. */
export function clearNoNum(text: string) {
  const [integerPart, ...decimalParts] = text
    .replace(/[^\d.]/g, '')
    .replace(/^\.+/, '')
    .split('.');
  return decimalParts.length ? `${integerPart}.${decimalParts.join('')}` : integerPart;
}

/** Limits a typed number to two decimals by default. Weights have three. */
export const clearDotNumTo2 = (text: string, decimals = 2) => {
  const end = text.indexOf('.') + 1 + decimals;
  return text.startsWith('00') ? '0' : text.includes('.') ? text.slice(0, end) : text;
};

/** Cleans up an amount of money as the user types. */
export const cleanAmount = (text: string, decimals = 2) => clearDotNumTo2(clearNoNum(text), decimals);

/** Normalises a typed amount: ".50" and "000.50" become "0.50", and "12." becomes "12". */
export const normalizeAmount = (text: string) => text.replace(/^0+(?=\d)|\.$/g, '').replace(/^\./, '0.');

/** Cleans up other figures as the user types: weights, distances, litres and prices per unit have three decimals. */
export const cleanNumber = (text: string) => cleanAmount(text, 3);

/**
 * Cleans up an amount that the user applies for: it must start with a digit, and a leading 0 can only be followed by a
 * decimal point.
 */
export function cleanRequestedAmount(text: string, max = Infinity) {
  const amount = cleanAmount(text.replace(/^\..*$/s, '').replace(/^0\d+/, '0'));
  return Number(amount) >= max ? String(max) : amount;
}
