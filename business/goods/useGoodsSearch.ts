import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { useEffectOnce } from '@/app/host';
import { tip } from '@/app/navigation';
import { cache } from '@/app/storage';
import { recentChoices, useLatestReplies } from '@/common';

/** A type of goods, with its parent type. A type that the platform does not know has only a name. */
export type GoodsType = { id: string; name: string; pid: string; pname: string };

/** The most recently selected names, shared by all forms that ask for goods. */
const history = recentChoices<string>(cache.SOURCE_INFO_SEARCH_HISTORY_LIST, { limit: 5 });

/** How long to wait after the last keystroke before searching, in milliseconds. */
const pause = 1000;

/**
 * Searches for types of goods by name and remembers the selected names. With `offersAll`, an empty string finds all
 * types.
 */
export function useGoodsSearch({ offersAll = false } = {}) {
  const [text, setText] = useState('');
  const [found, setFound] = useState<{ text: string; rows: GoodsType[] }>({ text: '', rows: [] });
  const [loading, setLoading] = useState(false);
  const [recent, setRecent] = useState<string[]>([]);
  const replies = useLatestReplies();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffectOnce(() => {
    void history.list().then(setRecent);
    if (offersAll) void search('');
    return () => clearTimeout(timer.current);
  });

  async function search(goodsName: string) {
    clearTimeout(timer.current);
    const counts = replies.ask('goods');
    if (!goodsName && !offersAll) {
      setLoading(false);
      return setFound({ text: '', rows: [] });
    }
    setLoading(true);
    const reply = await api.supply.listGoodsTypeVoByGoodsName<GoodsType[] | null>({ goodsName });
    if (!counts()) return;
    setLoading(false);
    if (reply.success) setFound({ text: goodsName, rows: reply.data ?? [] });
    else tip(reply.msg);
  }
  function type(typed: string) {
    setText(typed);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => void search(typed.trim()), pause);
  }

  const remember = async (name: string) => setRecent(await history.add(name));
  return {
    text,
    type,
    found,
    loading,
    recent,
    remember,
    /** Searches for a name from the history immediately. */
    async again(name: string) {
      setText(name);
      await Promise.all([remember(name), search(name)]);
    },
    async forget() {
      setRecent([]);
      await history.clear();
    },
  };
}
