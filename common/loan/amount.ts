/** What of a text that is being typed can be an amount: digits, one point, two decimals; a 0 in front stands alone. */
export function cleanAmount(text: string) {
  const [whole, ...decimals] = text
    .replace(/^\..*/, '')
    .replace(/^0\d+/, '0')
    .replace(/[^\d.]/g, '')
    .split('.');
  return decimals.length ? `${whole}.${decimals.join('').slice(0, 2)}` : whole;
}

/** The quota as the amount to begin with. */
export const amountOf = (quota: unknown) => String(Number(quota) || 0);
