/*
 * Joins three things: the current account from `usePetroChinaCard`, the requests for its pay code,
 * and the progress of a purchase from `usePetroChinaRefuelling`. That hook receives `requestCode`
 * together with the account id, or null while no code should be requested. Its `refuelProgress`
 * steers the display: "undecided" opens the confirmation sheet, whose answer goes to
 * `sendDecision`, and "paying" replaces the whole page by the payment view.
 */
import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { ConfirmPaymentSheet, type PayCode } from '@/business/paycode';
import type { StationBarHandle } from '@/business/stations';

import type { PetroChinaCode } from '../apiTypes';
import { type DriverCards, hasUsablePetroChinaCard, isOrganisationAccount, type PetroChinaOrder } from '../records';
import { usePetroChinaCard } from '../usePetroChinaCard';
import { usePetroChinaRefuelling } from '../usePetroChinaRefuelling';

import { NearestFuelStationBar } from './NearestFuelStationBar';
import { PetroChinaCodePanel } from './PetroChinaCodePanel';
import { RefuelFrame } from './RefuelFrame';
import { WriteOffPayingView } from './WriteOffPayingView';

type PetroChinaRefuellingProps = {
  cards: DriverCards;
  /** A fuel purchase that was waiting for the driver's decision when the page opened. */
  initialOrder?: PetroChinaOrder;
  onReload: () => Promise<unknown>;
};

/**
 * Refuelling at PetroChina stations: shows the pay code, lets the driver confirm or refuse the station's charge, then
 * shows the payment.
 */
export function PetroChinaRefuelling({ cards, initialOrder, onReload }: PetroChinaRefuellingProps) {
  const card = usePetroChinaCard();
  const { account, systemStatus, permissionStatus } = card;
  /** The data that arrived with the latest pay code, by account, so that a card never shows another card's balance. */
  const [detailsByAccount, setDetailsByAccount] = useState<Record<string, PetroChinaCode>>({});
  // Empty while the station bar is not rendered, as for organisation accounts. The reload
  // therefore calls it with `?.`, and `Promise.all` accepts the resulting undefined.
  const stationBarRef = useRef<StationBarHandle>(null);

  // Returns the code for the hook and files the rest of the reply on the side for the panel.
  // Without an account or after an unsuccessful reply it returns undefined; the latter also shows
  // the server's message.
  async function requestCode(): Promise<PayCode | undefined> {
    if (!account) return;
    // Taken before the request, so the reply is filed under the account it was asked for, even if
    // the driver changes cards while waiting.
    const { userAccountId } = account;
    const reply = await requireData(api.rebate.queryCodeAndBalance(userAccountId));
    if (!reply.success) return void tip(reply.msg);
    // Builds on the previous state rather than on the one from this render, so replies for two
    // accounts do not overwrite each other.
    setDetailsByAccount((previous) => ({ ...previous, [userAccountId]: reply.data }));
    return { text: reply.data.payCode, codeNo: reply.data.serialNo };
  }

  // `permissionStatus` only has to be there; it may also be a refusal. The code is then still
  // requested, because balance and plates come with the same reply, and the panel covers the code.
  const shouldRequestCode = systemStatus?.systemState && hasUsablePetroChinaCard(cards) && account && permissionStatus;
  const { payCode, refuelProgress, sendDecision } = usePetroChinaRefuelling(
    requestCode,
    shouldRequestCode ? account.userAccountId : null,
    initialOrder,
  );

  // Has to stay below all hooks, since React needs them to run in the same order on every render.
  if (refuelProgress?.stage === 'paying') return <WriteOffPayingView order={refuelProgress.order} />;
  // A reload starts its four parts at once and is finished when all of them are, or fails with the
  // first that rejects.
  return (
    <RefuelFrame
      kind={0}
      onReload={() =>
        Promise.all([stationBarRef.current?.updateNearestStation(), onReload(), card.load(), payCode.replaceCode()])
      }
    >
      <PetroChinaCodePanel
        {...card}
        cards={cards}
        detail={account ? detailsByAccount[account.userAccountId] : undefined}
        payCode={payCode}
      />
      {isOrganisationAccount(account) ? null : (
        <NearestFuelStationBar
          ref={stationBarRef}
          kind={0}
          onOpenRecords={() =>
            account
              ? goTo('OilPlatformTransactionRecord', {
                  enterpriseId: account.enterpriseId,
                  userAccountId: account.userAccountId,
                })
              : tip(account === null ? '暂无油卡' : '油卡尚未加载，请稍后重试')
          }
        />
      )}
      <ConfirmPaymentSheet
        visible={refuelProgress?.stage === 'undecided'}
        amount={refuelProgress?.order.amount}
        rows={[
          ['加油油站', refuelProgress?.order.stationName],
          ['加油单价', `¥${refuelProgress?.order.oilPrice ?? ''}`],
          ['加油升数', `${refuelProgress?.order.oilCount ?? ''}L`],
        ]}
        note="注：请确认是否本人加油，确认付款之后无法退款"
        refuseHint="（非本人加油请拒绝付款）"
        onDecide={sendDecision}
      />
    </RefuelFrame>
  );
}
