import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { useEffectOnce } from '@/app/host';
import { tip } from '@/app/navigation';
import { cache } from '@/app/storage';
import { getRecentItemsStorage, useRequestTracker } from '@/common';

/** A type of goods, with its parent type. A type that the platform does not know has only a name. */
export type GoodsType = { id: string; name: string; pid: string; pname: string };

/** The most recently selected names, shared by all forms that ask for goods. */
const history = getRecentItemsStorage<string>(cache.SOURCE_INFO_SEARCH_HISTORY_LIST, { limit: 5 });

/** The search starts this long after the last keystroke. */
const searchDelayMs = 1000;

/**
 * Searches for types of goods by name and remembers the selected names. With `showsAllByDefault`, an empty string finds
 * all types.
 */
export function useGoodsSearch({ showsAllByDefault = false } = {}) {
  const [text, setText] = useState('');
  const [results, setResults] = useState<{ text: string; rows: GoodsType[] }>({ text: '', rows: [] });
  const [loading, setLoading] = useState(false);
  const [recentNames, setRecentNames] = useState<string[]>([]);
  const requestTracker = useRequestTracker();
  const timerRef = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffectOnce(() => {
    void history.list().then(setRecentNames);
    if (showsAllByDefault) void search('');
    return () => clearTimeout(timerRef.current);
  });

  async function search(goodsName: string) {
    clearTimeout(timerRef.current);
    const isLatest = requestTracker.track('goods');
    if (!goodsName && !showsAllByDefault) {
      setLoading(false);
      return setResults({ text: '', rows: [] });
    }
    setLoading(true);
    const reply = await api.supply.listGoodsTypeVoByGoodsName({ goodsName });
    if (!isLatest()) return;
    setLoading(false);
    if (reply.success) setResults({ text: goodsName, rows: reply.data ?? [] });
    else tip(reply.msg);
  }
  function changeText(newText: string) {
    setText(newText);
    clearTimeout(timerRef.current);
    timerRef.current = setTimeout(() => void search(newText.trim()), searchDelayMs);
  }

  const addRecentName = async (name: string) => setRecentNames(await history.add(name));
  return {
    text,
    changeText,
    results,
    loading,
    recentNames,
    addRecentName,
    /** Searches for a name from the history immediately. */
    async searchAgain(name: string) {
      setText(name);
      await Promise.all([addRecentName(name), search(name)]);
    },
    async clearRecentNames() {
      setRecentNames([]);
      await history.clear();
    },
  };
}
