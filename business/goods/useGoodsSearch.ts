import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { useEffectOnce } from '@/app/host';
import { tip } from '@/app/navigation';
import { cache } from '@/app/storage';
import { recentChoices, useLatestReplies } from '@/common';

/** A kind of goods, below its parent; one that the platform does not know has a name only. */
export type GoodsType = { id: string; name: string; pid: string; pname: string };

/** The names taken last, in every form that asks for goods. */
const history = recentChoices<string>(cache.SOURCE_INFO_SEARCH_HISTORY_LIST, { limit: 5 });

/** Only a text that stands still is searched for. */
const pause = 1000;

/** Looks for kinds of goods by name and remembers the names that were taken; without a name it can offer them all. */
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
    /** A name of the history is looked for at once. */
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
