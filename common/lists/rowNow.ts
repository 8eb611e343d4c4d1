import { tip } from '@/app/navigation';

import { PagedRows, type RowSource } from './PagedRows';

/**
 * A row as its list has it now, for a form whose record no service gives alone; `first` when the list does not find it.
 * Nothing when no list came, which the user has been told.
 */
export async function rowNow<Row extends { id: string }>(first: Row, source: RowSource<Row>) {
  const pages = new PagedRows<Row>();
  pages.source = { ...source, onRefused: tip };
  const found = () => pages.now().rows.find(({ id }) => id === first.id);
  await pages.load('first');
  while (!found() && !pages.now().ended && !pages.now().failed) await pages.load('more');
  return pages.now().failed ? undefined : (found() ?? first);
}
