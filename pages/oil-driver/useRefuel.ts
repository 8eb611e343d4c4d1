import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { closeMessageBox, goTo, messageBox, tip } from '@/app/navigation';
import { platformTime } from '@/app/request';
import { cache } from '@/app/storage';
import { type PayCodeSource, type Standing, usePayCode } from '@/business/paycode';
import { sheetGone } from '@/common';

import { type PetroOrder, refuelStates } from './records';
import { refuelWord } from './refuelWord';

type Refuel = { order: PetroOrder; stage: 'asked' | 'answered' | 'paying' };

const { asks, failed, paid, expired } = refuelStates;

/**
 * The code of an account, what a station books on it, and the driver's word on that. `pending` is a refuel that waited for
 * his word before.
 */
export function useRefuel(issue: PayCodeSource<PetroOrder>['issue'], about: string | null, pending?: PetroOrder) {
  const word = refuelWord.newest();
  // What he may be paying just now comes first.
  const isPaying = word && word.serialNo !== pending?.serialNo && refuelWord.mayPay(word.serialNo);
  const waiting = isPaying ? undefined : pending;
  const [refuel, setRefuel] = useState<Refuel | undefined>(
    waiting && !refuelWord.counts(waiting.serialNo) ? { order: waiting, stage: 'asked' } : undefined,
  );
  const [told] = useState(() => new Set<string>());
  /** The refuel of which a warning says just now that nothing is known. */
  const unsure = useRef<string>(undefined);

  /** An order without a state: the platform says nothing of it. */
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
   * Acts on what the platform says of a refuel, and tells how its code stands. For the booked one, by the age of his word:
   *
   *                    none               up to two minutes       older
   *     asks           he is asked, unless his word still counts
   *     failed, paid   its result is shown
   *     expired        he is told, and gets the next code
   *     other state    it is awaited      it is being paid        a warning and the next code
   *     nothing        the next code      it is awaited (1)       a warning and the next code
   *
   * (1) Where his word was refused, as if it were older. In the last two lines a question that he sees stays.
   * Any other refuel only matters if it asks, has failed, was paid or is being paid.
   */
  function actOn(found: PetroOrder, serialNo: string, isReplaced: boolean): Standing {
    const status = found.verificationStatus?.code;
    const isBooked = code.no === serialNo;
    // While he is paying, an earlier refuel matters only if he has paid for that.
    if (status !== paid && code.no && !isBooked && refuelWord.isOn(code.no)) return 'open';
    if (status === asks) {
      const asked: Refuel = { order: { ...found, serialNo }, stage: 'asked' };
      setRefuel((now) => {
        if (now?.stage === 'answered') return now;
        // The question does not change under his thumb: another one comes in a sheet of its own.
        if (now && now.order.serialNo !== serialNo) return undefined;
        return refuelWord.counts(serialNo) ? now : asked;
      });
      return 'booked';
    }
    const isExpired = status === expired && isBooked;
    if (status === failed || status === paid || isExpired) {
      if (refuelWord.isOn(serialNo)) refuelWord.forget();
      setRefuel(undefined);
      if (!isExpired) void sheetGone().then(() => goTo('OilPlatformQVAddOilFeedBack', { serialNo }));
      else tip('本次加油已过期，请使用新的付款码');
      return isExpired ? 'replace' : 'ended';
    }
    if (status === expired && isReplaced) return 'replace';
    // He may hold another code meanwhile, and would pay twice.
    if (status !== undefined && refuelWord.isRecent(serialNo)) {
      setRefuel((now) => (now?.order.serialNo === serialNo ? now : { order: { ...found, serialNo }, stage: 'paying' }));
      return 'booked';
    }
    if (!isBooked) return 'open';
    // What he is asked stays until he answers. Else only a payment that may be under way keeps him from the next code.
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
    { issue, ask, take, pause: 2500, keptAs: cache.BOOKED_PETRO_REFUEL },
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
    let reply;
    try {
      reply = await api.rebate.payConfirm({ payAmount: amount, serialNo, status });
    } finally {
      // Unless the refuel has ended meanwhile.
      if (refuelWord.isOn(serialNo)) {
        // He may have left without a reply. Where an earlier word may count, a refusal says nothing of that.
        refuelWord.answered(serialNo, mayPay && !reply?.success ? undefined : reply);
        setRefuel(reply?.success ? { order, stage: status === 1 ? 'paying' : 'answered' } : undefined);
        if (reply && !reply.success) tip(reply.code ? reply.msg : '网络异常，正在查询付款结果');
      }
    }
  }
  return { code, refuel, answer };
}
