import { useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';

import { msg, tip } from '@/app/navigation';

import { PagedRows, type RowSource } from './PagedRows';

/**
 * The rows of a service path, page by page. Reloads when the fields of `params` change, not when a draw makes an equal
 * record anew; with `reloadOnChange` false only when asked to.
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
  useEffect(() => {
    const renew = () => void pages.load('again');
    msg.on('app:givenUp', renew);
    return () => msg.off('app:givenUp', renew);
  }, [pages]);

  return {
    ...state,
    rows: url ? state.rows : dataSource,
    more: pages.more,
    retry: pages.retry,
    reload: () => pages.load('again'),
    /** The rows as they are now, also between two draws. */
    rowsNow: () => (url ? pages.now().rows : dataSource),
  };
}
