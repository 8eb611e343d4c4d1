/** As the platform sends it or the user has typed it: a number, also as a text, or none. */
export type Amount = number | string | null;

/** Puts commas between the thousands; the decimals stay as they are. */
export const formatPrice = (value?: Amount) =>
  String(value ?? '').replace(/\d+/, (whole) => whole.replace(/\d(?=(\d{3})+$)/g, '$&,'));

/** An amount with a fixed number of decimals, as loans and the cashier show it: 1,234.50; without a number in it, 0.00. */
export function parseFormatNum(value: unknown, places = 2) {
  const digits = Number.isInteger(places) && places >= 0 && places <= 20 ? places : 2;
  // A remainder such as 5.68e-14 is only read as a whole.
  const amount = Number(value) || parseFloat(String(value ?? '').replace(/[^\d.-]/g, '')) || 0;
  // Rounded first: one below zero would read -0.00.
  return formatPrice(Number(amount.toFixed(digits)).toFixed(digits));
}

/** What of a text that is being typed can be a number: digits and one point, not in front. */
export function clearNoNum(text: string) {
  const [whole, ...decimals] = text
    .replace(/[^\d.]/g, '')
    .replace(/^\.+/, '')
    .split('.');
  return decimals.length ? `${whole}.${decimals.join('')}` : whole;
}

/** Keeps a number that is being typed at two decimals; weights have three. */
export const clearDotNumTo2 = (text: string, decimals = 2) => {
  const end = text.indexOf('.') + 1 + decimals;
  return text.startsWith('00') ? '0' : text.includes('.') ? text.slice(0, end) : text;
};

/** An amount of money as it is being typed. */
export const typedAmount = (text: string, decimals = 2) => clearDotNumTo2(clearNoNum(text), decimals);

/** An amount under way, as a number is written: .50 and 000.50 are 0.50, and 12. is 12. */
export const plainAmount = (text: string) => text.replace(/^0+(?=\d)|\.$/g, '').replace(/^\./, '0.');

/** A figure as it is being typed: weights, ways, litres and prices for each of them have three decimals. */
export const typedFigure = (text: string) => typedAmount(text, 3);

/** An amount that is applied for: nothing may stand in front of its first digit, nor follow a 0 there but a point. */
export function typedApplication(text: string, most = Infinity) {
  const amount = typedAmount(text.replace(/^\..*$/s, '').replace(/^0\d+/, '0'));
  return Number(amount) >= most ? String(most) : amount;
}
