const most = 100_000;

/** What of a typed text can be an amount of at most 100000 yuan, with two decimals. */
export function typedAmount(text: string) {
  const kept = text
    .replace(/^\..*$/s, '')
    .replace(/^0\d+/, '0')
    .replace(/[^\d.]/g, '')
    .replace(/\.{2,}/g, '.')
    .replace(/^(\d+\.\d\d).*$/, '$1');
  const [whole, ...decimals] = kept.split('.');
  const amount = decimals.length ? `${whole}.${decimals.join('')}` : whole;
  return Number(amount) >= most ? String(most) : amount;
}

/** What of a typed text can be a count: digits without a leading zero. */
export const typedCount = (text: string) => text.replace(/\D/g, '').replace(/^0+/, '');
