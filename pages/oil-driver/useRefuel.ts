import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { closeMessageBox, goTo, messageBox, tip } from '@/app/navigation';
import { platformTime } from '@/app/request';
import { cache } from '@/app/storage';
import { type PayCodeSource, type PaymentStatus, usePayCode } from '@/business/paycode';
import { waitForSheetAnimation } from '@/common';

import { type PetroOrder, refuelStates } from './records';
import { refuelWord } from './refuelWord';

type Refuel = { order: PetroOrder; stage: 'asked' | 'answered' | 'paying' };

const { asks, failed, paid, expired } = refuelStates;

/**
 * Manages an account's pay code, the fuel purchase that a station charges to it, and the driver's decision to pay or
 * refuse. `pending` is a purchase that was already waiting for a decision.
 */
export function useRefuel(issue: PayCodeSource<PetroOrder>['requestCode'], about: string | null, pending?: PetroOrder) {
  const word = refuelWord.newest();
  // A payment that may be in progress takes priority over a purchase that is waiting for a decision.
  const isPaying = word && word.serialNo !== pending?.serialNo && refuelWord.mayPay(word.serialNo);
  const waiting = isPaying ? undefined : pending;
  const [refuel, setRefuel] = useState<Refuel | undefined>(
    waiting && !refuelWord.counts(waiting.serialNo) ? { order: waiting, stage: 'asked' } : undefined,
  );
  const [told] = useState(() => new Set<string>());
  /** The serial number of the purchase whose result is unknown. Only set while the warning about it is open. */
  const unsure = useRef<string>(undefined);

  /**
   * Returns undefined if no reply arrived, and an order without a state if the platform reports nothing about the
   * purchase.
   */
  async function ask(serialNo: string): Promise<PetroOrder | undefined> {
    const reply = await api.rebate.verificationResult<PetroOrder | null>(serialNo);
    if (!reply.code) return;
    if (!reply.success && !told.has(reply.msg)) {
      told.add(reply.msg);
      tip(reply.msg);
    }
    return (reply.success && reply.data) || { serialNo };
  }

  function take(found: PetroOrder, serialNo: string, isReplaced: boolean) {
    const standing = actOn(found, serialNo, isReplaced);
    if (standing !== 'open' && unsure.current === serialNo) {
      unsure.current = undefined;
      closeMessageBox();
    }
    return standing;
  }

  /**
   * Acts on what the platform reports about a purchase, and returns the new state of its pay code.
   *
   * If the page is waiting for this purchase, the reported state decides what happens:
   * - `asks`: asks the driver to pay or refuse. If they have already decided, asks again only if the platform has
   *   refused their decision or seems to have lost it (see `refuelWord`).
   * - `failed` or `paid`: shows the result.
   * - `expired`: tells the driver, and shows the next pay code.
   * - any other state, or none: keeps waiting while the driver can still decide, and while the payment may be in
   *   progress. Then shows the next pay code. If the driver has decided, a message also warns them not to pay twice.
   */
  function actOn(found: PetroOrder, serialNo: string, isReplaced: boolean): PaymentStatus {
    const status = found.verificationStatus?.code;
    // `code.no` is the number of the purchase that the page is waiting for, if there is one.
    const isBooked = code.bookedCodeNo === serialNo;
    // If the driver is paying for another purchase, ignore this one unless it has been paid.
    if (status !== paid && code.bookedCodeNo && !isBooked && refuelWord.isOn(code.bookedCodeNo)) return 'open';
    if (status === asks) {
      const asked: Refuel = { order: { ...found, serialNo }, stage: 'asked' };
      setRefuel((previous) => {
        if (previous?.stage === 'answered') return previous;
        // Don't switch an open payment sheet to another purchase, because the driver may be about to tap. Close it: the
        // next poll opens a new sheet.
        if (previous && previous.order.serialNo !== serialNo) return undefined;
        return refuelWord.counts(serialNo) ? previous : asked;
      });
      return 'booked';
    }
    const isExpired = status === expired && isBooked;
    if (status === failed || status === paid || isExpired) {
      if (refuelWord.isOn(serialNo)) refuelWord.forget();
      setRefuel(undefined);
      if (!isExpired) void waitForSheetAnimation().then(() => goTo('OilPlatformQVAddOilFeedBack', { serialNo }));
      else tip('本次加油已过期，请使用新的付款码');
      return isExpired ? 'replace' : 'ended';
    }
    if (status === expired && isReplaced) return 'replace';
    // Show that the payment is in progress, and hide any new pay code, so that the driver doesn't pay a second time.
    if (status !== undefined && refuelWord.isRecent(serialNo)) {
      setRefuel((previous) =>
        previous?.order.serialNo === serialNo ? previous : { order: { ...found, serialNo }, stage: 'paying' },
      );
      return 'booked';
    }
    // Ignore all other reports about purchases that the page is not waiting for.
    if (!isBooked) return 'open';
    // Don't show a new pay code while the driver still has to decide, or while the payment may be in progress.
    const isUnanswered = status !== undefined && !refuelWord.isOn(serialNo);
    if (refuel?.stage === 'asked' || isUnanswered || refuelWord.mayPay(serialNo)) return 'booked';
    setRefuel(undefined);
    if (refuelWord.isOn(serialNo)) {
      const text = '暂未查到上一笔加油的付款结果，请先在交易记录中核对，避免重复付款';
      unsure.current = serialNo;
      messageBox({ title: '提示', text, okText: '知道了', isClickBg: false, okFn: () => (unsure.current = undefined) });
    }
    return 'open';
  }

  const code = usePayCode(
    {
      requestCode: issue,
      fetchPayment: ask,
      handlePayment: take,
      pollDelayMs: 2500,
      storageKey: cache.BOOKED_PETRO_REFUEL,
    },
    about,
    waiting
      ? { no: waiting.serialNo, bookedAt: platformTime() }
      : word && { no: word.serialNo, bookedAt: word.givenAt },
  );

  async function answer(status: 1 | 2) {
    if (refuel?.stage !== 'asked' || refuelWord.counts(refuel.order.serialNo)) return;
    const { order } = refuel;
    const { serialNo, amount } = order;
    const mayPay = refuelWord.mayPay(serialNo);
    refuelWord.sent(serialNo);
    setRefuel({ order, stage: 'answered' });
    // Stays undefined if the driver leaves the page before the reply arrives.
    let reply;
    try {
      reply = await api.rebate.payConfirm({ payAmount: amount, serialNo, status });
    } finally {
      // The platform may already have reported the result, which makes the reply irrelevant.
      if (refuelWord.isOn(serialNo)) {
        // The platform may refuse this decision because it has already received an earlier one whose reply was lost
        // (`mayPay`). So treat its refusal like a missing reply.
        refuelWord.answered(serialNo, mayPay && !reply?.success ? undefined : reply);
        setRefuel(reply?.success ? { order, stage: status === 1 ? 'paying' : 'answered' } : undefined);
        if (reply && !reply.success) tip(reply.code ? reply.msg : '网络异常，正在查询付款结果');
      }
    }
  }
  return { code, refuel, answer };
}
