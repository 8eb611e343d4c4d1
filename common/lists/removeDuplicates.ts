/**
 * Keeps only the newest copy of each row: if a new record appears at the top of a list, the last row of a page appears
 * again on the next page. Rows without an ID all stay, because they may be different records.
 */
export const removeDuplicates = <Row>(rows: readonly Row[], idOf: (row: Row) => string | undefined): Row[] => [
  ...new Map(rows.map((row, index) => [idOf(row) || index, row])).values(),
];
