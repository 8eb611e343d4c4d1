import { tip } from '@/app/navigation';
import { Table, TableColumn } from '@/common';

import type { RankingColumn, RankingRow } from '../ranking';

type RankingTableProps = { columns: RankingColumn[]; rows: RankingRow[]; isLoading: boolean };

/** A ranking in the platform's order; a tap tells the whole of a name that is cut. */
export const RankingTable = ({ columns, rows, isLoading }: RankingTableProps) => (
  <Table headData={columns} list={rows} isLoading={isLoading}>
    {(row) =>
      columns.map(({ field, width }) => (
        <TableColumn key={field} value={row[field]} width={width} click={(value) => tip(String(value ?? ''))} />
      ))
    }
  </Table>
);
