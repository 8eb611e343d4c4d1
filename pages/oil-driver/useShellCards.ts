import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';

import type { ShellCard } from './shell';

/** The cards that can pay at a partner station, and the one that pays now. */
export function useShellCards() {
  const [cards, setCards] = useState<ShellCard[]>([]);
  const [chosen, setChosen] = useState<ShellCard>();
  useEffect(() => {
    void (async () => {
      const [current, all] = await Promise.all([
        api.energy.queryCurrentOilCardInfo<ShellCard | null>(),
        api.energy.queryEnableCard<ShellCard[] | null>(),
      ]);
      if (!current.success) return tip(current.msg);
      if (!all.success) return tip(all.msg);
      const usable = (all.data ?? []).filter(({ state }) => state === 1);
      setCards(usable);
      setChosen(usable.find(({ userAccountId }) => userAccountId === current.data?.userAccountId) ?? usable[0]);
    })();
  }, []);
  return { cards, chosen, choose: setChosen };
}
