let texts = new WeakMap<object, string>();
/** A page may have changed its rows by itself: what they say is written down anew for each renewal. */
export const forgetTexts = () => void (texts = new WeakMap());
/** A long list compares all its rows for each page that comes: what a row says is written down once. */
function textOf(row: unknown) {
  if (typeof row !== 'object' || !row) return JSON.stringify(row);
  const text = texts.get(row) ?? JSON.stringify(row);
  texts.set(row, text);
  return text;
}

/** A row that says the same as before stays the very one that is shown: what its page changes in it then is not lost. */
export const keptRows = <Row>(old: readonly Row[], page: readonly Row[]): Row[] =>
  page.map((row, index) => (textOf(row) === textOf(old[index]) ? old[index] : row));

export const areSame = (some: readonly unknown[], others: readonly unknown[]) =>
  some.length === others.length && some.every((row, index) => row === others[index]);

/**
 * The rows of a list whose pages come anew one after the other. A row that has moved stands on a new page, and on one
 * that is still old: it is left out there, but not above the page in sight, which would move.
 */
export function renewedRows<Row>(old: readonly Row[][], news: readonly (Row[] | undefined)[], inSight: number): Row[] {
  const known = new Set(news.flatMap((page = []) => page.map(textOf)));
  return old.flatMap(
    (page, index) => news[index] ?? (index < inSight ? page : page.filter((row) => !known.has(textOf(row)))),
  );
}
