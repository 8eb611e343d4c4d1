import { useCallback, useEffect, useRef, useState } from 'react';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { requiresLoginOrCertification } from '@/app/utils/isPlatformReply';

import type { ShellCard } from './shell';

/**
 * Loads the current card and the list of usable cards. When the driver wants to pay (`wantsToPay`), one of the two is
 * enough if the platform refuses to return the other.
 */
async function loadUsableCards(wantsToPay: boolean) {
  const [currentCardReply, listReply] = await Promise.all([
    api.energy.queryCurrentOilCardInfo(),
    api.energy.queryEnableCard(),
  ]);
  // If the current card does not load when the page opens, select no card: the app requests it again when the driver
  // wants to pay. Select the first card in the list only if the platform then refuses the request.
  if (
    !currentCardReply.success &&
    (!wantsToPay || currentCardReply.isLost || requiresLoginOrCertification(currentCardReply))
  )
    return void tip(currentCardReply.msg);
  if (!listReply.success) {
    if (!wantsToPay || listReply.isLost || !currentCardReply.data?.userAccountId) return void tip(listReply.msg);
    return { usableCards: [currentCardReply.data], preselectedCard: currentCardReply.data };
  }
  const usableCards = (listReply.data ?? []).filter(({ state }) => state === 1);
  const isCurrent = ({ userAccountId }: ShellCard) => userAccountId === currentCardReply.data?.userAccountId;
  return { usableCards, preselectedCard: usableCards.find(isCurrent) ?? usableCards[0] };
}

/** Returns the cards that can pay at a partner station, and the one that is selected. */
export function useShellCards() {
  const [cards, setCards] = useState<ShellCard[]>([]);
  const [selectedCard, setSelectedCard] = useState<ShellCard>();
  const pendingLoadRef = useRef<ReturnType<typeof loadUsableCards>>(undefined);

  /** Returns the cards once they have loaded. Returns undefined after a failure, which the driver has already seen. */
  const loadCards = useCallback(async (wantsToPay = false) => {
    pendingLoadRef.current ??= loadUsableCards(wantsToPay).finally(() => (pendingLoadRef.current = undefined));
    const result = await pendingLoadRef.current;
    if (!result) return;
    setCards(result.usableCards);
    setSelectedCard(result.preselectedCard);
    return result.usableCards;
  }, []);
  useEffect(() => void loadCards(), [loadCards]);
  return { cards, selectedCard, selectCard: setSelectedCard, loadCards };
}
