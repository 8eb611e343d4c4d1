import { useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';

import { tip } from '@/app/navigation';

import { useRenewal } from '../data/useRenewal';

import { PagedRows, type RowSource } from './PagedRows';

/**
 * The rows of a service path, page by page. Reloads when the fields of `params` change, not when a draw makes an equal
 * record anew; with `reloadOnChange` false only when asked to. What may be old is renewed by itself.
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
  // A next page that is lost has its own key, and is no news of what is there.
  const { load, reason } = state.failed ?? {};
  const expire = useRenewal(pages.age, load === 'more' ? undefined : reason, load === 'again');

  return {
    ...state,
    rows: url ? state.rows : dataSource,
    more: pages.more,
    /** The row that the user looks at; it is renewed before the others. */
    see: (row: number) => void (pages.inSight = row),
    retry: pages.retry,
    /** Begins anew from the first page, for a user who wants just that. */
    reload: () => pages.load('again'),
    /** The rows are old: they are asked for anew, all that are shown, once the page is in front. */
    expire,
    /** The rows as they are now, also between two draws. */
    rowsNow: () => (url ? pages.now().rows : dataSource),
  };
}
