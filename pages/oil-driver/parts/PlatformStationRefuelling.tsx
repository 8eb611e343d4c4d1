/*
 * Requests a pay code for the first card in the driver's list and shows it with the total balance
 * of the cards. `usePayCode` drives the main path: it gets `requestCode` for new codes and two
 * functions for fetching and handling a payment. The total balance is loaded separately: on focus,
 * on return to the app, on an event, on a reload and after a payment with status 4.
 */
import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { goTo, tip, useDeviceEvent, useOnAppReturn, useOnFocus } from '@/app/navigation';
import { requireData } from '@/app/request';
import { cache } from '@/app/storage';
import type { Amount } from '@/app/utils';
import { CodeBalance, CodeCard, CodeTitle, type PayCode, PayCodeView, usePayCode } from '@/business/paycode';
import type { StationBarHandle } from '@/business/stations';
import { QVEmpty, useRequestTracker } from '@/common';

import type { PayCard } from '../payCards';
import { fetchPlatformStationWriteOff, handlePlatformStationWriteOff } from '../platformStationWriteOff';

import { NearestFuelStationBar } from './NearestFuelStationBar';
import { RefuelFrame } from './RefuelFrame';

/**
 * Refuelling at the platform's own stations: shows the pay code of the driver's first card. The driver sets the order
 * of the cards in `CardPriorityList`.
 */
export function PlatformStationRefuelling({ onReload }: { onReload: () => Promise<unknown> }) {
  /** Null if the driver has no card. */
  const [card, setCard] = useState<PayCard | null>();
  const [totalBalance, setTotalBalance] = useState<Amount>();
  const stationBarRef = useRef<StationBarHandle>(null);
  // Serves two kinds of request, kept apart by the keys "total" and "cards". Both callers treat a
  // missing reply as nothing to do.
  const requestTracker = useRequestTracker();

  async function loadTotalBalance() {
    const reply = await requestTracker.getLatest('total', api.energy.queryBalanceTotal());
    // A successful reply without a total gives an empty text. After an unsuccessful one the last
    // total stays, without a message.
    if (reply?.success) setTotalBalance(reply.data?.balanceTotal ?? '');
  }
  useOnFocus(loadTotalBalance);
  useOnAppReturn(loadTotalBalance);
  useDeviceEvent('reloaAllmoney', loadTotalBalance); // sic

  async function requestCode(): Promise<PayCode | undefined> {
    const cardsReply = await requestTracker.getLatest('cards', api.oil.listDriverCard({}));
    if (!cardsReply) return;
    if (!cardsReply.success) return void tip(cardsReply.msg);
    // An empty list has no element 0, so `undefined` becomes `null`. This keeps "no card" distinct
    // from the initial `undefined`, for which the code view is shown.
    const firstCard = cardsReply.data?.[0] ?? null;
    // Stored before the code is requested, so the notice for a driver without cards appears
    // although the function then returns without a code.
    setCard(firstCard);
    // Stops both for no card and for a card without `legalCustId`, as the next request needs that
    // id.
    if (!firstCard?.legalCustId) return;
    const reply = await requireData(api.energy.qccodeByEnterpriseId(firstCard.legalCustId));
    if (!reply.success) return void tip(reply.msg);
    return { text: reply.data.qccode, codeNo: reply.data.no };
  }

  // The second argument is a constant and not an account id, because `requestCode` looks up the
  // first card anew each time.
  const payCode = usePayCode(
    {
      requestCode,
      fetchPayment: fetchPlatformStationWriteOff,
      handlePayment: (writeOff) => {
        // Not awaited, so the payment is handled without waiting for the new balance.
        if (writeOff.status === 4) void loadTotalBalance();
        const { transactionId: id } = writeOff;
        const backRouteName = 'OliCardTransactionsRecordPro'; // sic
        // Without a transaction id there are no details to open, so closing the message leads
        // nowhere.
        const onSuccessMessageClose = () => id && goTo('DirverTransactionDetails', { id, backRouteName });
        return handlePlatformStationWriteOff(writeOff, 'replace', { onSuccessMessageClose });
      },
      pollDelayMs: 2500,
      storageKey: cache.PENDING_REFUEL,
    },
    'own',
  );

  return (
    <RefuelFrame
      kind={1}
      onReload={() =>
        Promise.all([
          stationBarRef.current?.updateNearestStation(),
          onReload(),
          loadTotalBalance(),
          payCode.replaceCode(),
        ])
      }
    >
      <CodeCard
        button={{
          icon: 'iconCompanyGray',
          text: '油卡管理',
          onClick: () => goTo('OilPlatformEnterpriseSelect', { current: 1 }),
        }}
      >
        {card === null ? (
          <QVEmpty emptyImg="empty01" title="暂无油卡" desc="请联系企业管理员开通油卡账户~" />
        ) : (
          <>
            <CodeTitle text="向加油站付款" />
            <PayCodeView {...payCode} onReplace={payCode.replaceCode} />
            <CodeBalance label="油卡总额" amount={totalBalance} />
          </>
        )}
      </CodeCard>
      <NearestFuelStationBar
        ref={stationBarRef}
        kind={1}
        onOpenRecords={() => goTo('OliCardTransactionsRecordPro', { enterpriseId: card?.legalCustId })}
      />
    </RefuelFrame>
  );
}
