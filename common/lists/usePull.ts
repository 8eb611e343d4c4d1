import { useState } from 'react';

/** What a `PullDown` gets, so that it turns until `reload` has ended. */
export function usePull(reload: () => unknown) {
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
