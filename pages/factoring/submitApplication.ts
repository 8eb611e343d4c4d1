import { api } from '@/app/api';
import { closeFlowAndGoTo, msg, pushPage, showMessageBox, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { showFailure, withProgress } from '@/common';

import type { ApplicationSubmission } from './apiTypes';
import type { ApplyType, TypeSelectionParams } from './application';

type SubmitMode = {
  progressText: string;
  successTitle: string;
  okText?: string;
  sendRequest: (body: ApplicationSubmission, applyNo: string) => Promise<ServerReply>;
};

const service = api.logisticsInsuranceApi;
const addMode: SubmitMode = {
  progressText: '申请中...',
  successTitle: '提交成功',
  sendRequest: (body, applyTransactionNo) => service.submitApply({ ...body, applyTransactionNo }),
};
const modes: Record<ApplyType, SubmitMode> = {
  add: addMode,
  expireAdd: addMode,
  edit: {
    progressText: '修改中...',
    successTitle: '修改申请成功',
    sendRequest: (body, applyNo) => service.submitApply({ ...body, applyNo }),
  },
  examine: {
    progressText: '审核中...',
    successTitle: '审核成功',
    okText: '我知道了',
    sendRequest: (body, applyTransactionNo) =>
      service.logisticsEnterpriseApprovalApply({ ...body, applyTransactionNo, auditState: 2 }),
  },
  againInquiry: {
    progressText: '提交中...',
    successTitle: '重新询价成功',
    sendRequest: (body, applyTransactionNo) =>
      service.modifyInsuranceAndResetQuotation({ ...body, applyTransactionNo }),
  },
};

/** Submits an application in the mode in which its form was opened, then returns to the list. */
export async function submitApplication(
  { type, deleteApplyNo }: Pick<TypeSelectionParams, 'type' | 'deleteApplyNo'>,
  body: ApplicationSubmission,
  applyNo: string,
) {
  const { progressText, successTitle, okText = '确定', sendRequest } = modes[type];
  const reply = await withProgress(progressText, () => sendRequest(body, deleteApplyNo ? '' : applyNo));
  if (!reply.success) return showFailure(reply, () => pushPage('FactoringApplyList', {}), tip, '申请可能已经提交');
  showMessageBox({
    title: successTitle,
    text: '可在[申请列表]中查看申请单状态',
    okText,
    okFn: () => {
      // Go to the list of applications. This also closes the form and the page with the insurance types, even if the
      // list was not open before.
      closeFlowAndGoTo('FactoringApplyList');
      msg.emit('refreshApplyList');
    },
    isClickBg: false,
  });
}
