import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';

import { api } from '@/app/api';
import { goBackFrom, hidesErrorTip, type ScreenProps, useOnAppReturn, useOnFocus } from '@/app/navigation';
import { requestWithRetry, useStore } from '@/app/stores';
import { CodeCard } from '@/business/paycode';
import { Loading } from '@/common';

import { PetroChinaRefuelling } from './parts/PetroChinaRefuelling';
import { PlatformStationRefuelling } from './parts/PlatformStationRefuelling';
import { RefuelFrame } from './parts/RefuelFrame';
import { type DriverCards, loadDriverCards, type PetroChinaOrder, refuelStateCodes, showCardsFailure } from './records';

/** The page with the pay code that the driver shows at the pump. */
export function OilPlatformQVAddOilDriver({ route }: ScreenProps<'OilPlatformQVAddOilDriver'>) {
  const { basicStore } = useStore();
  const [pageData, setPageData] = useState<{ cards: DriverCards; initialOrder?: PetroChinaOrder }>();
  const hasLoadedRef = useRef(false);
  const navigation = useContext(NavigationContext);

  async function load() {
    const [cardsReply, orderReply] = await Promise.all([
      loadDriverCards(),
      requestWithRetry(() => api.rebate.queryLoadingOrder()),
    ]);
    // Before the first pay code is shown, the page must know whether a fuel purchase is waiting for the driver's
    // decision.
    const isOrderUnknown = !hasLoadedRef.current && orderReply.isLost;
    if (cardsReply.success && !isOrderUnknown) {
      hasLoadedRef.current = true;
      const pendingOrder =
        orderReply.success && orderReply.data?.verificationStatus?.code === refuelStateCodes.awaitingDecision
          ? orderReply.data
          : undefined;
      return setPageData((previous) => ({
        cards: cardsReply.data,
        initialOrder: previous ? previous.initialOrder : pendingOrder,
      }));
    }
    // No message is needed: the page loads again when the driver returns to it.
    if (navigation?.isFocused() === false || hidesErrorTip()) return;
    if (!hasLoadedRef.current) goBackFrom(route.key);
    showCardsFailure(cardsReply.success ? orderReply.msg : cardsReply.msg);
  }
  useOnFocus(load);
  useOnAppReturn(load);
  useEffect(() => void basicStore.getCnpcServiceMobile(), [basicStore]);

  const { current } = route.params;
  if (!pageData)
    return (
      <RefuelFrame kind={current ? 1 : 0} onReload={load}>
        <CodeCard>
          <Loading />
        </CodeCard>
      </RefuelFrame>
    );
  // A purchase that was waiting for the driver's decision when the page opened comes first, whichever type of card the
  // driver selected.
  const showsPetroChinaRefuelling = Boolean(pageData.initialOrder) || !current;
  return showsPetroChinaRefuelling ? (
    <PetroChinaRefuelling {...pageData} onReload={load} />
  ) : (
    <PlatformStationRefuelling onReload={load} />
  );
}
