let cachedJsonStrings = new WeakMap<object, string>();
/** Clears the cached JSON. Call this before each refresh, because a tap handler may have changed a row's object. */
export const clearJsonCache = () => void (cachedJsonStrings = new WeakMap());
/**
 * Returns a row as JSON. The result is cached, because a long list compares all its rows for each page that arrives.
 */
function toJsonString(row: unknown) {
  if (typeof row !== 'object' || !row) return JSON.stringify(row);
  const jsonString = cachedJsonStrings.get(row) ?? JSON.stringify(row);
  cachedJsonStrings.set(row, jsonString);
  return jsonString;
}

/**
 * Keeps the objects of rows that have not changed, so that a tap handler that is still running can update its row, for
 * example after disabling a card.
 */
export const reuseUnchangedRows = <Row>(previousRows: readonly Row[], page: readonly Row[]): Row[] =>
  page.map((row, index) => (toJsonString(row) === toJsonString(previousRows[index]) ? previousRows[index] : row));

export const haveSameRows = (a: readonly unknown[], b: readonly unknown[]) =>
  a.length === b.length && a.every((row, index) => row === b[index]);

/**
 * Returns the rows to show while the pages of a list are refreshed one after the other. A row that is already on a
 * refreshed page is removed from the outdated ones.
 */
export function mergeRefetchedPages<Row>(
  previousPages: readonly Row[][],
  newPages: readonly (Row[] | undefined)[],
  visiblePageIndex: number,
): Row[] {
  const newRowJsonStrings = new Set(newPages.flatMap((page = []) => page.map(toJsonString)));
  // Don't remove rows above the visible page, because that would move the visible rows.
  return previousPages.flatMap(
    (page, index) =>
      newPages[index] ??
      (index < visiblePageIndex ? page : page.filter((row) => !newRowJsonStrings.has(toJsonString(row)))),
  );
}
