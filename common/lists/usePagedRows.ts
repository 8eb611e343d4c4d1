import { useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';

import { tip } from '@/app/navigation';

import { useAutoRefetch } from '../data/useAutoRefetch';

import { PagedRows, type RowSource } from './PagedRows';

/**
 * Loads rows from a service, one page at a time, and refreshes rows that may be outdated. Starts over when the fields
 * of `params` change, unless `reloadOnNewParams` is false.
 */
export function usePagedRows<Row, Params = object>(source: RowSource<Row, Params>, reloadOnNewParams = true) {
  const [pages] = useState(() => new PagedRows<Row, Params>(source.dataSource));
  const state = useSyncExternalStore(pages.subscribe, pages.getState, pages.getState);
  const { url, methods, params, dataSource = [] } = source;
  const requestKey = reloadOnNewParams && JSON.stringify([url, methods, params]);

  useLayoutEffect(() => {
    pages.source = { onRefused: tip, ...source };
  });
  useEffect(() => {
    void pages.load('first');
  }, [pages, requestKey]);
  useEffect(() => pages.cancel, [pages]);
  // Don't report a failure if only the next page has failed to load: it has its own retry button, and the rows before
  // it are not outdated.
  const { loadKind, reason } = state.failure ?? {};
  const refetchWhenFocused = useAutoRefetch(
    pages.contentState,
    loadKind === 'more' ? undefined : reason,
    loadKind === 'again',
  );

  return {
    ...state,
    rows: url ? state.rows : dataSource,
    loadMore: pages.loadMore,
    /** Sets which row the user is looking at. Its page is refreshed before the others. */
    setFirstVisibleRowIndex: (rowIndex: number) => void (pages.firstVisibleRowIndex = rowIndex),
    retry: pages.retry,
    /** Reloads the list from its first page when the user requests it. */
    reload: () => pages.load('again'),
    /** Marks the rows as outdated: all loaded rows are requested again as soon as the page is focused. */
    refetchWhenFocused: refetchWhenFocused,
    /** Returns the current rows, even between two renders. */
    getRows: () => (url ? pages.getState().rows : dataSource),
  };
}
