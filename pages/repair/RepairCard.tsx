/*
 * Ties three things together: the pay code with its balance, the station's payment request, and
 * the nearest station. usePayCode drives the cycle by calling requestCode for a code and the two
 * functions from usePaymentRequest for a payment. That hook's state in turn opens the confirmation
 * sheet, whose answer goes to sendDecision, or the failure dialog. Reloading the page updates the
 * station and replaces the code at the same time.
 */
import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { goTo, tip, useOnAppReturn } from '@/app/navigation';
import { requireData } from '@/app/request';
import { px2dp } from '@/app/theme';
import {
  Clock,
  CodeBalance,
  CodeCard,
  CodeTitle,
  ConfirmPaymentSheet,
  type PayCode,
  PayCodeFrame,
  PayCodeView,
  usePayCode,
} from '@/business/paycode';
import { NearestStationBar, type StationBarHandle } from '@/business/stations';
import { QVEmpty, useRequestTracker } from '@/common';

import type { PayCodeAndBalance } from './apiTypes';
import { PayFeedModal } from './parts/PayFeedModal';
import type { RepairStation } from './stations';
import { usePaymentRequest } from './usePaymentRequest';

/**
 * The driver's repair card: shows the pay code for the station, and asks the driver to confirm or refuse what the
 * station charges.
 */
export function RepairCard() {
  // Stays undefined until the accounts have loaded. The code is shown unless this is false, but
  // the link to the records needs it to be true.
  const [hasCards, setHasCards] = useState<boolean>();
  // The displayed QR text is taken from here and overrides the one in payCode, so a refresh
  // changes code and balance together.
  const [latestCode, setLatestCode] = useState<PayCodeAndBalance>();
  const {
    paymentRequest,
    isSheetOpen,
    hasPaymentFailed,
    fetchPaymentRequest,
    handlePaymentRequest,
    sendDecision,
    closeFeedModal,
  } = usePaymentRequest();
  const requestTracker = useRequestTracker();
  const stationBarRef = useRef<StationBarHandle>(null);

  async function requestCode(): Promise<PayCode | undefined> {
    // If this query fails, no code is requested and hasCards keeps its earlier value.
    const cardsReply = await api.repair.queryUserAccount();
    if (!cardsReply.success) return void tip(cardsReply.msg);
    const hasAnyCard = Boolean(cardsReply.data?.length);
    setHasCards(hasAnyCard);
    // Shares the key 'code' with the refresh on app return, so that when the two overlap, an older
    // reply does not overwrite latestCode.
    const reply = await requestTracker.getLatest('code', requireData(api.repair.createQr()));
    if (!reply) return;
    // If the driver has no card, no toast is needed, because the page already shows that.
    if (!reply.success) return void (hasAnyCard && tip(reply.msg));
    setLatestCode(reply.data);
    // The platform does not report which code was used for a payment, so all codes share one `codeNo`.
    return { text: reply.data.qrContent, codeNo: 'repair' };
  }
  // sharedCodeNo has to equal the codeNo that requestCode returns. The poll delay of 2500 ms is
  // 2.5 seconds.
  const payCode = usePayCode(
    {
      requestCode,
      fetchPayment: fetchPaymentRequest,
      handlePayment: handlePaymentRequest,
      pollDelayMs: 2500,
      staysValid: true,
      sharedCodeNo: 'repair',
    },
    'repair',
  );
  // The pay code stays valid, but the balance that arrived with it may change. If no reply arrives, both stay.
  useOnAppReturn(async () => {
    // In other phases no code is on display, so there is no balance beside it to bring up to date.
    if (payCode.phase !== 'shown') return;
    const reply = await requestTracker.getLatest('code', requireData(api.repair.createQr()));
    if (reply?.success) setLatestCode(reply.data);
  });

  return (
    <PayCodeFrame
      title="检修卡"
      backgroundColors={['#3FA9F5', '#2457D6']}
      articleCode="repairDes"
      onReload={() => Promise.all([stationBarRef.current?.updateNearestStation(), payCode.replaceCode()])}
    >
      <CodeCard
        button={
          hasCards === false
            ? undefined
            : { icon: 'iconIdcardGray', text: '检修卡管理', onClick: () => goTo('RepairCardList') }
        }
      >
        {hasCards === false ? (
          <QVEmpty emptyImg="empty01" desc="暂无检修卡" />
        ) : (
          <>
            <CodeTitle text="向检修站付款" />
            <Clock style={{ marginBottom: px2dp(28) }} />
            <PayCodeView {...payCode} text={latestCode?.qrContent ?? ''} staysValid onReplace={payCode.replaceCode} />
            <CodeBalance label="可用余额" amount={latestCode && (latestCode.balanceTotal ?? '')} />
          </>
        )}
      </CodeCard>
      <NearestStationBar<RepairStation>
        ref={stationBarRef}
        kind="检修站"
        loadNearestStation={(position) => api.repair.queryLatelyStation({ ...position, orderByType: 1 })}
        onOpenMap={(latelyOilStation) => goTo('RepairMap', { latelyOilStation })}
        onOpenRecords={hasCards ? () => goTo('RepairRecord') : undefined}
      />
      <ConfirmPaymentSheet
        visible={isSheetOpen}
        amount={paymentRequest?.amount}
        rows={[
          ['检修站', paymentRequest?.wxzEntName],
          ['检修内容', paymentRequest?.purposeName],
        ]}
        note="注：请确认是本人检修和检修金额无误后再付款"
        onDecide={sendDecision}
      />
      <PayFeedModal visible={hasPaymentFailed} closeFeedModal={closeFeedModal} />
    </PayCodeFrame>
  );
}
