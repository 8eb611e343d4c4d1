import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { goTo, messageBox, tip } from '@/app/navigation';
import type { Standing } from '@/business/paycode';
import { sheetGone } from '@/common';

/** What a repair station wants to be paid; `verificationStatus` 2 waits for the driver's word. */
type PayRequest = {
  verificationRecordId?: string;
  verificationStatus?: { code?: number };
  amount?: number | string;
  wxzEntName?: string;
  purposeName?: string;
};

const tell = (text: string, okFn?: () => unknown) =>
  messageBox({ title: '提示', text, okText: '确定', isClickBg: !okFn, okFn });

/** Only the records know whether he has paid; `then` runs whichever way he closes the box. */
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

/** What a station asks of the driver who has shown his code, and his answer to it. */
export function usePayRequest() {
  /** The newest request, and whether he is asked about it now. */
  const [question, setQuestion] = useState<{ request?: PayRequest; isAsked: boolean }>({ isAsked: false });
  /** The request whose payment was refused. */
  const [failed, setFailed] = useState<string>();
  /**
   * His answers by request. He is not asked again about one that is given, while the platform works on it; whether one that
   * got no reply counts shows in what the platform asks next.
   */
  const [answers] = useState(() => new Map<string, 'given' | 'lost'>());
  /**
   * Whether he can't have answered before: since he opened the page the platform has said that nothing waits for him, and no
   * answer got lost after that. Else a refusal may mean that the earlier answer has counted.
   */
  const isFirstWord = useRef(false);
  const told = useRef('');

  async function ask() {
    const reply = await api.repair.verificationResult<PayRequest | null>();
    if (reply.success) return reply.data ?? {};
    if (reply.code && reply.msg !== told.current) tip((told.current = reply.msg));
  }

  const close = () => setQuestion((now) => (now.isAsked ? { ...now, isAsked: false } : now));

  function take(found: PayRequest): Standing {
    const id = found.verificationRecordId;
    if (found.verificationStatus?.code === 2) {
      if (!id || answers.get(id) === 'given') return 'booked';
      // The question does not change under his thumb: another one comes in a sheet of its own.
      if (question.isAsked && id !== question.request?.verificationRecordId) close();
      else setQuestion({ request: found, isAsked: true });
      return 'booked';
    }
    const isLost = [...answers.values()].includes('lost');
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
    await sheetGone();
    if (reply.success) return operateType === 1 ? tell('付款成功') : undefined;
    const askAgain = () => answers.delete(id);
    if (reply.code && !isFirst) return leadToRecords(`${reply.msg}\n请在交易记录中核对是否已付款`, askAgain);
    if (reply.code) return tell(reply.msg, operateType === 1 ? () => setFailed(id) : askAgain);
    answers.set(id, 'lost');
    isFirstWord.current = false;
  }

  async function closeFeedModal() {
    setFailed(undefined);
    // A phone may not show the next question while this sheet still slides out.
    await sheetGone();
    if (failed) answers.delete(failed);
  }
  return { ...question, isFailed: failed !== undefined, ask, take, answer, closeFeedModal };
}
