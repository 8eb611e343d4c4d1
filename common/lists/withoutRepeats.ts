/**
 * Removes repeated rows from a list: if a new record appears at the top, the last row of a page appears again on the
 * next page. Rows without an ID stay, because they may be different records.
 */
export const withoutRepeats = <Row>(rows: readonly Row[], idOf: (row: Row) => string | undefined): Row[] => [
  ...new Map(rows.map((row, index) => [idOf(row) || index, row])).values(),
];
