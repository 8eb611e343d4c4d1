import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { goTo, showMessageBox, tip } from '@/app/navigation';
import type { CodeStatus } from '@/business/paycode';
import { waitForSheetAnimation } from '@/common';

import type { PaymentRequest } from './apiTypes';

const showMessage = (text: string, okFn?: () => unknown) =>
  showMessageBox({ title: '提示', text, okText: '确定', isClickBg: !okFn, okFn });

/**
 * Offers to open the records, because only they show whether the driver has paid. `onClose` runs no matter which button
 * closes the dialog.
 */
const offerToOpenRecords = (text: string, onClose?: () => unknown) =>
  showMessageBox({
    title: '提示',
    text,
    okText: '查看记录',
    cancelText: '知道了',
    isClickBg: !onClose,
    cancelFn: onClose,
    okFn() {
      onClose?.();
      goTo('RepairRecord');
    },
  });

/**
 * The payment that a station requests after scanning the driver's pay code, and the driver's decision to pay or refuse.
 */
export function usePaymentRequest() {
  /** The latest request, and whether the driver is being asked about it now. */
  const [paymentSheet, setPaymentSheet] = useState<{ paymentRequest?: PaymentRequest; isSheetOpen: boolean }>({
    isSheetOpen: false,
  });
  /** The id of the request whose payment the platform refused. */
  const [failedPaymentId, setFailedPaymentId] = useState<string>();
  /**
   * Whether the driver's decision was sent or got no reply, by request id. After "sent", the driver is not asked again.
   */
  const [decisionStates] = useState(() => new Map<string, 'sent' | 'noReply'>());
  /**
   * True if it is certain that the driver has not yet made the requested payment. Otherwise, the platform may refuse a
   * decision because the driver has already paid, for example on an earlier visit to this page.
   */
  const isCertainlyUnpaidRef = useRef(false);
  const shownErrorRef = useRef('');

  async function fetchPaymentRequest() {
    const reply = await api.repair.verificationResult();
    if (reply.success) return reply.data ?? {};
    if (!reply.isLost && reply.msg !== shownErrorRef.current) tip((shownErrorRef.current = reply.msg));
  }

  const closeSheet = () =>
    setPaymentSheet((previous) => (previous.isSheetOpen ? { ...previous, isSheetOpen: false } : previous));

  function handlePaymentRequest(currentRequest: PaymentRequest): CodeStatus {
    const id = currentRequest.verificationRecordId;
    if (currentRequest.verificationStatus?.code === 2) {
      if (!id || decisionStates.get(id) === 'sent') return 'pending';
      // Don't switch an open payment sheet to another request, because the driver may be about to tap. Close it: the
      // next poll opens a new sheet.
      if (paymentSheet.isSheetOpen && id !== paymentSheet.paymentRequest?.verificationRecordId) closeSheet();
      else setPaymentSheet({ paymentRequest: currentRequest, isSheetOpen: true });
      return 'pending';
    }
    const hasUnconfirmedDecision = [...decisionStates.values()].includes('noReply');
    // The platform is not waiting for a decision now, so the next request will be a new one.
    decisionStates.clear();
    isCertainlyUnpaidRef.current = true;
    closeSheet();
    if (hasUnconfirmedDecision) offerToOpenRecords('网络异常，未收到付款结果，请在交易记录中核对是否已付款');
    return 'open';
  }

  async function sendDecision(operateType: 1 | 2) {
    const id = paymentSheet.paymentRequest?.verificationRecordId;
    if (!paymentSheet.isSheetOpen || !id || decisionStates.get(id) === 'sent') return;
    decisionStates.set(id, 'sent');
    closeSheet();
    const wasCertainlyUnpaid = isCertainlyUnpaidRef.current;
    const reply = await api.repair.payConfirm({ verificationRecordId: id, operateType });
    await waitForSheetAnimation();
    if (reply.success) return operateType === 1 ? showMessage('付款成功') : undefined;
    const forgetDecision = () => decisionStates.delete(id);
    if (!reply.isLost && !wasCertainlyUnpaid)
      return offerToOpenRecords(`${reply.msg}\n请在交易记录中核对是否已付款`, forgetDecision);
    if (!reply.isLost) return showMessage(reply.msg, operateType === 1 ? () => setFailedPaymentId(id) : forgetDecision);
    decisionStates.set(id, 'noReply');
    isCertainlyUnpaidRef.current = false;
  }

  async function closeFeedModal() {
    setFailedPaymentId(undefined);
    // Phones may not show the next sheet while this one is still closing.
    await waitForSheetAnimation();
    if (failedPaymentId) decisionStates.delete(failedPaymentId);
  }
  return {
    ...paymentSheet,
    hasPaymentFailed: failedPaymentId !== undefined,
    fetchPaymentRequest,
    handlePaymentRequest,
    sendDecision,
    closeFeedModal,
  };
}
