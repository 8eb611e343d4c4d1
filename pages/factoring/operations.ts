import { api } from '@/app/api';
import { goTo, messageBox, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { mayHaveSucceeded, Picker, withProgress } from '@/common';

import type { ApplyRecord, Coded } from './application';
import { type Operation, operationFor } from './applyStates';
import { payPremium } from './payPremium';

const ask = (title: string, okFn: () => unknown) => messageBox({ title, okText: '是', cancelText: '否', okFn });

/** Sends a decision about an application, and reloads the list if the decision was or may have been accepted. */
async function decide(
  progress: string,
  send: () => Promise<ServerReply>,
  texts: { done: string; failed: string },
  reload: () => unknown,
) {
  const reply = await withProgress(progress, send);
  tip(reply.success ? texts.done : reply.msg || texts.failed);
  if (mayHaveSucceeded(reply)) reload();
}

/** Runs the action that the list offers for an application. */
export function operate(record: ApplyRecord, examined: Coded | undefined, reload: () => unknown) {
  const { applyNo, applyTransactionNo = applyNo } = record;
  const service = api.logisticsInsuranceApi;
  const chooseTypes = (type: 'edit' | 'againInquiry' | 'examine', no: string) =>
    goTo('FactoringChoiceInsuranceType', { queryParams: { type, params: { applyTransactionNo: no } } });

  function cancel() {
    const texts = { done: '取消申请成功', failed: '询价失败' }; // sic
    return decide('取消申请中', () => service.cancelApply(applyTransactionNo), texts, reload);
  }
  function refuse() {
    const refusal = { applyTransactionNo, auditState: 3 };
    const texts = { done: '已拒绝', failed: '操作失败' };
    return decide('审核拒绝中', () => service.logisticsEnterpriseApprovalApply(refusal), texts, reload);
  }
  function review() {
    Picker.init({
      pickerTitleText: '选择审核意见',
      pickerData: ['通过', '拒绝'],
      onPickerConfirm: ([opinion]) => (opinion === '拒绝' ? refuse() : chooseTypes('examine', applyTransactionNo)),
    });
    Picker.show();
  }

  const operations: Record<Operation, () => unknown> = {
    again: () => goTo('FactoringApply', { queryParams: { type: 'add', params: { applyTransactionNo: applyNo } } }),
    edit: () => chooseTypes('edit', applyNo),
    requote: () => ask('您要重新询价吗？', () => chooseTypes('againInquiry', applyNo)),
    pay: () => payPremium(record, 'ApplyList', examined),
    review,
    cancel: () => ask('是否取消申请？', cancel),
  };
  const found = operationFor(record.applyState?.code);
  return found && operations[found.operation]();
}
