import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { closeMessageBox, goTo, showMessageBox, tip } from '@/app/navigation';
import { getPlatformTime } from '@/app/request';
import { cache } from '@/app/storage';
import { type CodeStatus, type PayCodeSource, usePayCode } from '@/business/paycode';
import { waitForSheetAnimation } from '@/common';

import { type PetroChinaOrder, refuelStateCodes } from './records';
import { refuelDecision } from './refuelDecision';

type RefuelProgress = { order: PetroChinaOrder; stage: 'undecided' | 'decided' | 'paying' };

const {
  awaitingDecision: awaitingDecisionStateCode,
  failed: failedStateCode,
  paid: paidStateCode,
  expired: expiredStateCode,
} = refuelStateCodes;

/**
 * Manages an account's pay code, the fuel purchase that a station charges to it, and the driver's decision to pay or
 * refuse. `initialOrder` is a purchase that was already waiting for a decision when the page opened.
 */
export function usePetroChinaRefuelling(
  requestCode: PayCodeSource<PetroChinaOrder>['requestCode'],
  accountId: string | null,
  initialOrder?: PetroChinaOrder,
) {
  const lastDecision = refuelDecision.getLatest();
  // A payment that may be in progress takes priority over a purchase that is waiting for a decision.
  const mayOtherBePending =
    lastDecision &&
    lastDecision.serialNo !== initialOrder?.serialNo &&
    refuelDecision.mayBePending(lastDecision.serialNo);
  const orderToConfirm = mayOtherBePending ? undefined : initialOrder;
  const [refuelProgress, setRefuelProgress] = useState<RefuelProgress | undefined>(
    orderToConfirm && !refuelDecision.isValid(orderToConfirm.serialNo)
      ? { order: orderToConfirm, stage: 'undecided' }
      : undefined,
  );
  const [shownReasons] = useState(() => new Set<string>());
  /** The serial number of the purchase whose result is unknown. Only set while the warning about it is open. */
  const warnedPurchaseNoRef = useRef<string>(undefined);

  /**
   * Returns undefined if no reply arrived, and an order without a state if the platform reports nothing about the
   * purchase.
   */
  async function fetchPayment(serialNo: string): Promise<PetroChinaOrder | undefined> {
    const reply = await api.rebate.verificationResult(serialNo);
    if (reply.isLost) return;
    if (!reply.success && !shownReasons.has(reply.msg)) {
      shownReasons.add(reply.msg);
      tip(reply.msg);
    }
    return (reply.success && reply.data) || { serialNo };
  }

  function handlePayment(order: PetroChinaOrder, serialNo: string, isCodeReplaced: boolean) {
    const codeStatus = applyPaymentState(order, serialNo, isCodeReplaced);
    if (codeStatus !== 'open' && warnedPurchaseNoRef.current === serialNo) {
      warnedPurchaseNoRef.current = undefined;
      closeMessageBox();
    }
    return codeStatus;
  }

  /**
   * Acts on what the platform reports about a purchase, and returns the new state of its pay code.
   *
   * If the page is waiting for this purchase, the reported state decides what happens:
   * - `awaitingDecisionStateCode`: asks the driver to pay or refuse. If they have already decided, asks again only if
   *   the platform has refused their decision or seems to have lost it (see `refuelDecision`).
   * - `failedStateCode` or `paidStateCode`: shows the result.
   * - `expiredStateCode`: tells the driver, and shows the next pay code.
   * - any other state, or none: keeps waiting while the driver can still decide, and while the payment may be in
   *   progress. Then shows the next pay code. If the driver has decided, a message also warns them not to pay twice.
   */
  function applyPaymentState(order: PetroChinaOrder, serialNo: string, isCodeReplaced: boolean): CodeStatus {
    const status = order.verificationStatus?.code;
    // `payCode.pendingCodeNo` is the number of the purchase that the page is waiting for, if there is one.
    const isAwaitedPurchase = payCode.pendingCodeNo === serialNo;
    // If the driver is paying for another purchase, ignore this one unless it has been paid.
    if (
      status !== paidStateCode &&
      payCode.pendingCodeNo &&
      !isAwaitedPurchase &&
      refuelDecision.isAbout(payCode.pendingCodeNo)
    )
      return 'open';
    if (status === awaitingDecisionStateCode) {
      const newProgress: RefuelProgress = { order: { ...order, serialNo }, stage: 'undecided' };
      setRefuelProgress((previous) => {
        if (previous?.stage === 'decided') return previous;
        // Don't switch an open payment sheet to another purchase, because the driver may be about to tap. Close it: the
        // next poll opens a new sheet.
        if (previous && previous.order.serialNo !== serialNo) return undefined;
        return refuelDecision.isValid(serialNo) ? previous : newProgress;
      });
      return 'pending';
    }
    const hasAwaitedPurchaseExpired = status === expiredStateCode && isAwaitedPurchase;
    if (status === failedStateCode || status === paidStateCode || hasAwaitedPurchaseExpired) {
      if (refuelDecision.isAbout(serialNo)) refuelDecision.forget();
      setRefuelProgress(undefined);
      if (!hasAwaitedPurchaseExpired)
        void waitForSheetAnimation().then(() => goTo('OilPlatformQVAddOilFeedBack', { serialNo }));
      else tip('本次付款已超时，请使用新的付款码');
      return hasAwaitedPurchaseExpired ? 'replace' : 'ended';
    }
    if (status === expiredStateCode && isCodeReplaced) return 'replace';
    // Show that the payment is in progress, and hide any new pay code, so that the driver doesn't pay a second time.
    if (status !== undefined && refuelDecision.isRecent(serialNo)) {
      setRefuelProgress((previous) =>
        previous?.order.serialNo === serialNo ? previous : { order: { ...order, serialNo }, stage: 'paying' },
      );
      return 'pending';
    }
    // Ignore all other reports about purchases that the page is not waiting for.
    if (!isAwaitedPurchase) return 'open';
    // Don't show a new pay code while the driver still has to decide, or while the payment may be in progress.
    const isUndecided = status !== undefined && !refuelDecision.isAbout(serialNo);
    if (refuelProgress?.stage === 'undecided' || isUndecided || refuelDecision.mayBePending(serialNo)) return 'pending';
    setRefuelProgress(undefined);
    if (refuelDecision.isAbout(serialNo)) {
      const text = '暂未查到上一笔加油的付款结果，请先在交易记录中核对，避免重复付款';
      warnedPurchaseNoRef.current = serialNo;
      showMessageBox({
        title: '提示',
        text,
        okText: '知道了',
        isClickBg: false,
        okFn: () => (warnedPurchaseNoRef.current = undefined),
      });
    }
    return 'open';
  }

  const payCode = usePayCode(
    {
      requestCode,
      fetchPayment,
      handlePayment,
      pollDelayMs: 2500,
      storageKey: cache.PENDING_PETROCHINA_REFUEL,
    },
    accountId,
    orderToConfirm
      ? { no: orderToConfirm.serialNo, bookedAt: getPlatformTime() }
      : lastDecision && { no: lastDecision.serialNo, bookedAt: lastDecision.givenAt },
  );

  async function sendDecision(status: 1 | 2) {
    if (refuelProgress?.stage !== 'undecided' || refuelDecision.isValid(refuelProgress.order.serialNo)) return;
    const { order } = refuelProgress;
    const { serialNo, amount } = order;
    const mayBePending = refuelDecision.mayBePending(serialNo);
    refuelDecision.markSent(serialNo);
    setRefuelProgress({ order, stage: 'decided' });
    // Stays undefined if the driver leaves the page before the reply arrives.
    let reply;
    try {
      reply = await api.rebate.payConfirm({ payAmount: amount, serialNo, status });
    } finally {
      // The platform may already have reported the result, which makes the reply irrelevant.
      if (refuelDecision.isAbout(serialNo)) {
        // The platform may refuse this decision because it has already received an earlier one whose reply was lost
        // (`mayBePending`). So treat its refusal like a missing reply.
        refuelDecision.saveReply(serialNo, mayBePending && !reply?.success ? undefined : reply);
        setRefuelProgress(reply?.success ? { order, stage: status === 1 ? 'paying' : 'decided' } : undefined);
        if (reply && !reply.success) tip(reply.isLost ? '网络异常，正在查询付款结果' : reply.msg);
      }
    }
  }
  return { payCode, refuelProgress, sendDecision };
}
