import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { goTo, messageBox, tip } from '@/app/navigation';
import { sheetGone } from '@/common';
import type { Standing } from '@/common/paycode';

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

/** What a station asks of the driver who has shown his code, and his answer to it. */
export function usePayRequest() {
  const [request, setRequest] = useState<PayRequest>();
  const [isAsked, setIsAsked] = useState(false);
  const [isFailed, setIsFailed] = useState(false);
  /** The request that has his answer; he is not asked again while the platform works on it. */
  const answered = useRef<string>(undefined);
  /** An answer got no reply: whether it counts shows in what the platform asks next. */
  const isLost = useRef(false);
  const told = useRef('');

  async function ask() {
    const reply = await api.repair.verificationResult<PayRequest | null>();
    if (reply.success) return reply.data ?? {};
    if (reply.code && reply.msg !== told.current) tip((told.current = reply.msg));
  }

  function take(found: PayRequest): Standing {
    if (found.verificationStatus?.code === 2) {
      if (answered.current === found.verificationRecordId) return 'booked';
      setRequest(found);
      setIsAsked(true);
      return 'booked';
    }
    answered.current = undefined;
    setIsAsked(false);
    if (isLost.current) {
      isLost.current = false;
      messageBox({
        title: '提示',
        text: '网络异常，未收到付款结果，请在交易记录中核对是否已付款',
        okText: '查看记录',
        cancelText: '知道了',
        okFn: () => goTo('RepairRecord'),
      });
    }
    return 'open';
  }

  const askAgain = () => (answered.current = undefined);

  async function answer(operateType: 1 | 2) {
    const id = request?.verificationRecordId;
    if (!id || answered.current) return;
    answered.current = id;
    isLost.current = false;
    setIsAsked(false);
    const reply = await api.repair.payConfirm({ verificationRecordId: id, operateType });
    await sheetGone();
    if (reply.success) return operateType === 1 ? tell('付款成功') : undefined;
    if (reply.code) return tell(reply.msg, operateType === 1 ? () => setIsFailed(true) : askAgain);
    isLost.current = true;
    askAgain();
  }

  async function closeFeedModal() {
    setIsFailed(false);
    // A phone may not show the next question while this sheet still slides out.
    await sheetGone();
    askAgain();
  }
  return { request, isAsked, isFailed, ask, take, answer, closeFeedModal };
}
