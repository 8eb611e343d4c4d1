import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';

import { api } from '@/app/api';
import { closePage, hidesErrorTip, type ScreenProps, useOnAppReturn, useOnFocus } from '@/app/navigation';
import { findLostReply } from '@/app/request';
import { requestWithRetry, useStore } from '@/app/stores';
import { CodeCard } from '@/business/paycode';
import { Loading } from '@/common';

import { OwnRefuelling } from './parts/OwnRefuelling';
import { PetroRefuelling } from './parts/PetroRefuelling';
import { RefuelFrame } from './parts/RefuelFrame';
import { askCards, type DriverCards, type PetroOrder, refuelStates, tellWithoutCards } from './records';

/** The page with the pay code that the driver shows at the pump. */
export function OilPlatformQVAddOilDriver({ route }: ScreenProps<'OilPlatformQVAddOilDriver'>) {
  const { basicStore } = useStore();
  const [page, setPage] = useState<{ cards: DriverCards; waiting?: PetroOrder }>();
  const isOpen = useRef(false);
  const navigation = useContext(NavigationContext);

  async function load() {
    const [cards, order] = await Promise.all([
      askCards(),
      requestWithRetry(() => api.rebate.queryLoadingOrder<PetroOrder | null>()),
    ]);
    // Before the first pay code is shown, the page must know whether a fuel purchase is waiting for the driver's
    // decision.
    const lost = isOpen.current ? undefined : findLostReply(order);
    if (cards.success && !lost) {
      isOpen.current = true;
      const found =
        order.success && order.data?.verificationStatus?.code === refuelStates.asks ? order.data : undefined;
      return setPage((previous) => ({ cards: cards.data, waiting: previous ? previous.waiting : found }));
    }
    // No message is needed: the page loads again when the driver returns to it.
    if (navigation?.isFocused() === false || hidesErrorTip()) return;
    if (!isOpen.current) closePage(route.key);
    tellWithoutCards(cards.success ? lost?.msg : cards.msg);
  }
  useOnFocus(load);
  useOnAppReturn(load);
  useEffect(() => void basicStore.getCnpcServiceMobile(), [basicStore]);

  const { current } = route.params;
  if (!page)
    return (
      <RefuelFrame kind={current ? 1 : 0} onReload={load}>
        <CodeCard>
          <Loading />
        </CodeCard>
      </RefuelFrame>
    );
  // A purchase that is waiting for the driver's decision comes first, whichever type of card the driver selected.
  const isPetro = Boolean(page.waiting) || !current;
  return isPetro ? <PetroRefuelling {...page} onReload={load} /> : <OwnRefuelling onReload={load} />;
}
