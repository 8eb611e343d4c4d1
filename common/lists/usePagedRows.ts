import { useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';

import { tip } from '@/app/navigation';

import { useRenewal } from '../data/useRenewal';

import { PagedRows, type RowSource } from './PagedRows';

/**
 * Loads rows from a service, one page at a time, and refreshes rows that may be outdated. Starts over when the fields
 * of `params` change, unless `reloadOnChange` is false.
 */
export function usePagedRows<Row>(source: RowSource<Row>, reloadOnChange = true) {
  const [pages] = useState(() => new PagedRows<Row>(source.dataSource));
  const state = useSyncExternalStore(pages.subscribe, pages.now, pages.now);
  const { url, methods, params, dataSource = [] } = source;
  const asked = reloadOnChange && JSON.stringify([url, methods, params]);

  useLayoutEffect(() => {
    pages.source = { onRefused: tip, ...source };
  });
  useEffect(() => {
    void pages.load('first');
  }, [pages, asked]);
  useEffect(() => pages.drop, [pages]);
  // Don't report a fault if only the next page has failed to load: it has its own retry button, and the rows before it
  // are not outdated.
  const { load, reason } = state.failed ?? {};
  const expire = useRenewal(pages.age, load === 'more' ? undefined : reason, load === 'again');

  return {
    ...state,
    rows: url ? state.rows : dataSource,
    more: pages.more,
    /** Sets which row the user is looking at. Its page is refreshed before the others. */
    see: (row: number) => void (pages.inSight = row),
    retry: pages.retry,
    /** Reloads the list from its first page when the user requests it. */
    reload: () => pages.load('again'),
    /** Marks the rows as outdated: all loaded rows are requested again as soon as the page is focused. */
    expire,
    /** Returns the current rows, even between two renders. */
    rowsNow: () => (url ? pages.now().rows : dataSource),
  };
}
