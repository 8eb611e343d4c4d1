import { useState } from 'react';

/** Returns the props of a `PullToRefresh`. Its indicator spins until `reload` has finished. */
export function usePullToRefresh(reload: () => unknown) {
  const [refreshing, setRefreshing] = useState(false);

  async function onRefresh() {
    setRefreshing(true);
    try {
      await reload();
    } finally {
      setRefreshing(false);
    }
  }
  return { refreshing, onRefresh, title: refreshing ? '刷新中....' : '下拉刷新' };
}
