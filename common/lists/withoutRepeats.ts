/**
 * Removes repeated records from the rows of a list. If a new record appears at the top while the user scrolls, the last
 * row of a page appears again on the next page. Keeps the newest copy, and all rows without an ID, because they may be
 * different records.
 */
export const withoutRepeats = <Row>(rows: readonly Row[], idOf: (row: Row) => string | undefined): Row[] => [
  ...new Map(rows.map((row, index) => [idOf(row) || index, row])).values(),
];
