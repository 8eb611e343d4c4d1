/*
 * Turns the action that `offeredActionOf` derives from an application's state into navigation, a
 * payment or a request. The actions that open another page leave the list as it is. Cancelling and
 * rejecting go through `sendDecision`, which shows progress, then a message, and then reloads the
 * list through the caller's `reload`. Cancelling and requoting first ask for confirmation.
 */
import { api } from '@/app/api';
import { goTo, showMessageBox, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import type { EnumValue } from '@/app/utils';
import { mayHaveSucceeded, Picker, withProgress } from '@/common';

import type { ApplicationRecord } from './apiTypes';
import { offeredActionOf, type Operation } from './applyStates';
import { startPremiumPayment } from './startPremiumPayment';

const askForConfirmation = (title: string, okFn: () => unknown) =>
  showMessageBox({ title, okText: '是', cancelText: '否', okFn });

/** Sends a decision about an application, and reloads the list if the decision was or may have been accepted. */
async function sendDecision(
  progressText: string,
  sendRequest: () => Promise<ServerReply>,
  resultMessages: { success: string; failure: string },
  reload: () => unknown,
) {
  const reply = await withProgress(progressText, sendRequest);
  // Success shows the fixed text. A failure shows the server's own message and falls back to the
  // fixed text if that is empty.
  tip(reply.success ? resultMessages.success : reply.msg || resultMessages.failure);
  if (mayHaveSucceeded(reply)) reload();
}

/** Runs the action that the list offers for an application. */
export function runOperation(
  record: ApplicationRecord,
  activationStatus: EnumValue | undefined,
  reload: () => unknown,
) {
  // The transaction number falls back to `applyNo` if it is undefined, so cancelling, rejecting
  // and reviewing also work for records without one.
  const { applyNo, applyTransactionNo = applyNo } = record;
  const service = api.logisticsInsuranceApi;
  // The parameter is named `applyTransactionNo` on the target page, but editing and requoting put
  // `applyNo` in it, and only reviewing passes the transaction number.
  const openTypeSelection = (type: 'edit' | 'againInquiry' | 'examine', applicationNo: string) =>
    goTo('FactoringChoiceInsuranceType', { queryParams: { type, params: { applyTransactionNo: applicationNo } } });

  function cancel() {
    const resultMessages = { success: '取消申请成功', failure: '询价失败' }; // sic
    return sendDecision('取消申请中', () => service.cancelApply(applyTransactionNo), resultMessages, reload);
  }
  function reject() {
    const rejection = { applyTransactionNo, auditState: 3 };
    const resultMessages = { success: '已拒绝', failure: '操作失败' };
    return sendDecision(
      '审核拒绝中',
      () => service.logisticsEnterpriseApprovalApply(rejection),
      resultMessages,
      reload,
    );
  }
  function review() {
    Picker.init({
      pickerTitleText: '选择审核意见',
      pickerData: ['通过', '拒绝'],
      // Only a rejection is sent from here. Approval first opens the insurance type page in
      // `examine` mode.
      onPickerConfirm: ([opinion]) =>
        opinion === '拒绝' ? reject() : openTypeSelection('examine', applyTransactionNo),
    });
    Picker.show();
  }

  const operations: Record<Operation, () => unknown> = {
    reapply: () => goTo('FactoringApply', { queryParams: { type: 'add', params: { applyTransactionNo: applyNo } } }),
    edit: () => openTypeSelection('edit', applyNo),
    requote: () => askForConfirmation('您要重新询价吗？', () => openTypeSelection('againInquiry', applyNo)),
    pay: () => startPremiumPayment(record, 'ApplyList', activationStatus),
    review,
    cancel: () => askForConfirmation('是否取消申请？', cancel),
  };
  // A state without an offered action returns undefined and runs nothing.
  const offeredAction = offeredActionOf(record.applyState?.code);
  return offeredAction && operations[offeredAction.operation]();
}
