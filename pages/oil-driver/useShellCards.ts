import { useCallback, useEffect, useRef, useState } from 'react';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { isRedirected } from '@/app/utils/isPlatformReply';

import type { ShellCard } from './shell';

/**
 * Loads the current card and the list of usable cards. When the driver wants to pay (`isPaying`), one of the two is
 * enough if the platform refuses to return the other.
 */
async function askUsable(isPaying: boolean) {
  const [current, all] = await Promise.all([
    api.energy.queryCurrentOilCardInfo<ShellCard | null>(),
    api.energy.queryEnableCard<ShellCard[] | null>(),
  ]);
  // If the current card does not load when the page opens, select no card: the app requests it again when the driver
  // wants to pay. Select the first card in the list only if the platform then refuses the request.
  if (!current.success && (!isPaying || !current.code || isRedirected(current))) return void tip(current.msg);
  if (!all.success) {
    if (!isPaying || !all.code || !current.data?.userAccountId) return void tip(all.msg);
    return { usable: [current.data], current: current.data };
  }
  const usable = (all.data ?? []).filter(({ state }) => state === 1);
  const isCurrent = ({ userAccountId }: ShellCard) => userAccountId === current.data?.userAccountId;
  return { usable, current: usable.find(isCurrent) ?? usable[0] };
}

/** Returns the cards that can pay at a partner station, and the one that is selected. */
export function useShellCards() {
  const [cards, setCards] = useState<ShellCard[]>([]);
  const [chosen, setChosen] = useState<ShellCard>();
  const asked = useRef<ReturnType<typeof askUsable>>(undefined);

  /** Returns the cards once they have loaded. Returns undefined after a failure, which the driver has already seen. */
  const load = useCallback(async (isPaying = false) => {
    asked.current ??= askUsable(isPaying).finally(() => (asked.current = undefined));
    const found = await asked.current;
    if (!found) return;
    setCards(found.usable);
    setChosen(found.current);
    return found.usable;
  }, []);
  useEffect(() => void load(), [load]);
  return { cards, chosen, choose: setChosen, load };
}
