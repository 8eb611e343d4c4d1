let texts = new WeakMap<object, string>();
/** Clears the cached JSON. Call this before each refresh, because a tap handler may have changed a row's object. */
export const clearTextCache = () => void (texts = new WeakMap());
/**
 * Returns a row as JSON. The result is cached, because a long list compares all its rows for each page that arrives.
 */
function textOf(row: unknown) {
  if (typeof row !== 'object' || !row) return JSON.stringify(row);
  const text = texts.get(row) ?? JSON.stringify(row);
  texts.set(row, text);
  return text;
}

/**
 * Keeps the objects of rows that have not changed, so that a tap handler that is still running can update its row, for
 * example after disabling a card.
 */
export const reuseUnchangedRows = <Row>(old: readonly Row[], page: readonly Row[]): Row[] =>
  page.map((row, index) => (textOf(row) === textOf(old[index]) ? old[index] : row));

export const haveSameRows = (some: readonly unknown[], others: readonly unknown[]) =>
  some.length === others.length && some.every((row, index) => row === others[index]);

/**
 * Returns the rows to show while the pages of a list are refreshed one after the other. A row that is already on a
 * refreshed page is removed from the outdated ones.
 */
export function mergeRefetchedPages<Row>(
  old: readonly Row[][],
  news: readonly (Row[] | undefined)[],
  inSight: number,
): Row[] {
  const known = new Set(news.flatMap((page = []) => page.map(textOf)));
  // Don't remove rows above the visible page, because that would move the visible rows.
  return old.flatMap(
    (page, index) => news[index] ?? (index < inSight ? page : page.filter((row) => !known.has(textOf(row)))),
  );
}
