import { tip } from '@/app/navigation';
import { Table, TableColumn } from '@/common';

import type { RankingColumn, RankingRow } from '../ranking';

type RankingTableProps = {
  columns: RankingColumn[];
  rows?: RankingRow[] | null;
  /** The loading state of the rows. */
  answer: { loading: boolean; failed: boolean; run: () => unknown };
};

/** A ranking in the order in which the platform returns it. Tapping a truncated name shows it in full. */
export const RankingTable = ({ columns, rows, answer }: RankingTableProps) => (
  <Table
    headData={columns}
    list={rows ?? []}
    isLoading={answer.loading}
    onRetry={answer.failed ? answer.run : undefined}
  >
    {(row) =>
      columns.map(({ field, width }) => (
        <TableColumn key={field} value={row[field]} width={width} click={(value) => tip(String(value ?? ''))} />
      ))
    }
  </Table>
);
