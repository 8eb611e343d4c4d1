import type { ReactNode } from 'react';

import { ListRow } from './ListRow';
import { RowSlot, RowSlots } from './rowSlots';

type RowsProps<Row> = {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  renderRow: (row: Row) => ReactNode;
};

/**
 * Renders a few records within a page that scrolls as a whole, with the same protection against accidental taps as in a
 * list.
 */
export const Rows = <Row,>({ rows, keyOf, renderRow }: RowsProps<Row>) => (
  <RowSlots rows={rows}>
    {rows.map((row, index) => (
      <RowSlot key={keyOf(row)} item={row} index={index}>
        <ListRow row={row} index={index} renderRow={renderRow} />
      </RowSlot>
    ))}
  </RowSlots>
);
