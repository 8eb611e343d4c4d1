import { tip } from '@/app/navigation';

import { PagedRows, type RequiredParams, type RowSource } from './PagedRows';

/**
 * Returns the current version of a row, for forms whose record can't be loaded on its own. If the list fails to load,
 * the user sees an error message, and the result is undefined.
 */
export async function loadCurrentRow<Row extends { id: string }, Params extends object>(
  outdatedRow: Row,
  source: RowSource<Row, Params> & RequiredParams<Params>,
) {
  const pages = new PagedRows<Row, Params>();
  pages.source = { ...source, onRefused: tip };
  const findRow = () => pages.getState().rows.find(({ id }) => id === outdatedRow.id);
  await pages.load('first');
  while (!findRow() && !pages.getState().isLastPage && !pages.getState().failure) await pages.load('more');
  return pages.getState().failure ? undefined : (findRow() ?? outdatedRow);
}
