import { tip } from '@/app/navigation';

import { PagedRows, type RowSource } from './PagedRows';

/**
 * Returns the current version of a row from its list, for forms whose record can't be loaded on its own. Returns
 * `first` if the list no longer contains the row, and undefined if the list has failed to load. In that case, the user
 * has already seen an error message.
 */
export async function rowNow<Row extends { id: string }>(first: Row, source: RowSource<Row>) {
  const pages = new PagedRows<Row>();
  pages.source = { ...source, onRefused: tip };
  const found = () => pages.now().rows.find(({ id }) => id === first.id);
  await pages.load('first');
  while (!found() && !pages.now().ended && !pages.now().failed) await pages.load('more');
  return pages.now().failed ? undefined : (found() ?? first);
}
