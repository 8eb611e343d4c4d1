import { tip } from '@/app/navigation';
import { Table, TableColumn } from '@/common';

import type { RankingColumn, RankingRow } from '../ranking';

type RankingTableProps = {
  columns: RankingColumn[];
  rows?: RankingRow[] | null;
  /** The loading state of the rows. */
  result: { loading: boolean; failed: boolean; reload: () => unknown };
};

/** A ranking in the order in which the platform returns it. Tapping a truncated name shows it in full. */
export const RankingTable = ({ columns, rows, result }: RankingTableProps) => (
  <Table
    headData={columns}
    list={rows ?? []}
    isLoading={result.loading}
    onRetry={result.failed ? result.reload : undefined}
  >
    {(row) =>
      columns.map(({ field, width }) => (
        <TableColumn key={field} value={row[field]} width={width} click={(value) => tip(String(value ?? ''))} />
      ))
    }
  </Table>
);
