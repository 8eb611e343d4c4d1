import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { goTo, messageBox, tip } from '@/app/navigation';
import type { PaymentStatus } from '@/business/paycode';
import { waitForSheetAnimation } from '@/common';

/**
 * A payment that a repair station requests. If `verificationStatus` is 2, the station is waiting for the driver's
 * decision.
 */
type PayRequest = {
  verificationRecordId?: string;
  verificationStatus?: { code?: number };
  amount?: number | string;
  wxzEntName?: string;
  purposeName?: string;
};

const tell = (text: string, okFn?: () => unknown) =>
  messageBox({ title: '提示', text, okText: '确定', isClickBg: !okFn, okFn });

/**
 * Offers to open the records, because only they show whether the driver has paid. `then` runs no matter which button
 * closes the dialog.
 */
const leadToRecords = (text: string, then?: () => unknown) =>
  messageBox({
    title: '提示',
    text,
    okText: '查看记录',
    cancelText: '知道了',
    isClickBg: !then,
    cancelFn: then,
    okFn() {
      then?.();
      goTo('RepairRecord');
    },
  });

/**
 * The payment that a station requests after scanning the driver's pay code, and the driver's decision to pay or refuse.
 */
export function usePayRequest() {
  /** The latest request, and whether the driver is being asked about it now. */
  const [question, setQuestion] = useState<{ request?: PayRequest; isAsked: boolean }>({ isAsked: false });
  /** The id of the request whose payment the platform refused. */
  const [failed, setFailed] = useState<string>();
  /**
   * The driver's decisions by request id. "lost" means that no reply arrived. After "given", the driver is not asked
   * again.
   */
  const [answers] = useState(() => new Map<string, 'given' | 'lost'>());
  /**
   * True if it is certain that the driver has not yet made the requested payment. Otherwise, the platform may refuse a
   * decision because the driver has already paid, for example on an earlier visit to this page.
   */
  const isFirstWord = useRef(false);
  const told = useRef('');

  async function ask() {
    const reply = await api.repair.verificationResult<PayRequest | null>();
    if (reply.success) return reply.data ?? {};
    if (reply.code && reply.msg !== told.current) tip((told.current = reply.msg));
  }

  const close = () => setQuestion((previous) => (previous.isAsked ? { ...previous, isAsked: false } : previous));

  function take(found: PayRequest): PaymentStatus {
    const id = found.verificationRecordId;
    if (found.verificationStatus?.code === 2) {
      if (!id || answers.get(id) === 'given') return 'booked';
      // Don't switch an open payment sheet to another request, because the driver may be about to tap. Close it: the
      // next poll opens a new sheet.
      if (question.isAsked && id !== question.request?.verificationRecordId) close();
      else setQuestion({ request: found, isAsked: true });
      return 'booked';
    }
    const isLost = [...answers.values()].includes('lost');
    // The platform is not waiting for a decision now, so the next request will be a new one.
    answers.clear();
    isFirstWord.current = true;
    close();
    if (isLost) leadToRecords('网络异常，未收到付款结果，请在交易记录中核对是否已付款');
    return 'open';
  }

  async function answer(operateType: 1 | 2) {
    const id = question.request?.verificationRecordId;
    if (!question.isAsked || !id || answers.get(id) === 'given') return;
    answers.set(id, 'given');
    close();
    const isFirst = isFirstWord.current;
    const reply = await api.repair.payConfirm({ verificationRecordId: id, operateType });
    await waitForSheetAnimation();
    if (reply.success) return operateType === 1 ? tell('付款成功') : undefined;
    const forgetAnswer = () => answers.delete(id);
    if (reply.code && !isFirst) return leadToRecords(`${reply.msg}\n请在交易记录中核对是否已付款`, forgetAnswer);
    if (reply.code) return tell(reply.msg, operateType === 1 ? () => setFailed(id) : forgetAnswer);
    answers.set(id, 'lost');
    isFirstWord.current = false;
  }

  async function closeFeedModal() {
    setFailed(undefined);
    // Phones may not show the next sheet while this one is still closing.
    await waitForSheetAnimation();
    if (failed) answers.delete(failed);
  }
  return { ...question, isFailed: failed !== undefined, ask, take, answer, closeFeedModal };
}
