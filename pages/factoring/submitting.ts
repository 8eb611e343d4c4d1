import { api } from '@/app/api';
import { closeFlowAndGoTo, messageBox, msg, pushPage, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { showFailure, withProgress } from '@/common';

import type { ApplyType, TypeChoiceParams } from './application';
import type { submissionOf } from './types';

type Submission = ReturnType<typeof submissionOf>;
type Mode = {
  progress: string;
  done: string;
  okText?: string;
  send: (body: Submission, applyNo: string) => Promise<ServerReply>;
};

const service = api.logisticsInsuranceApi;
const add: Mode = {
  progress: '申请中...',
  done: '提交成功',
  send: (body, applyTransactionNo) => service.submitApply({ ...body, applyTransactionNo }),
};
const modes: Record<ApplyType, Mode> = {
  add,
  expireAdd: add,
  edit: {
    progress: '修改中...',
    done: '修改申请成功',
    send: (body, applyNo) => service.submitApply({ ...body, applyNo }),
  },
  examine: {
    progress: '审核中...',
    done: '审核成功',
    okText: '我知道了',
    send: (body, applyTransactionNo) =>
      service.logisticsEnterpriseApprovalApply({ ...body, applyTransactionNo, auditState: 2 }),
  },
  againInquiry: {
    progress: '提交中...',
    done: '重新询价成功',
    send: (body, applyTransactionNo) => service.modifyInsuranceAndResetQuotation({ ...body, applyTransactionNo }),
  },
};

/** Submits an application in the mode in which its form was opened, then returns to the list. */
export async function submitApplication(
  { type, deleteApplyNo }: Pick<TypeChoiceParams, 'type' | 'deleteApplyNo'>,
  body: Submission,
  applyNo: string,
) {
  const { progress, done, okText = '确定', send } = modes[type];
  const reply = await withProgress(progress, () => send(body, deleteApplyNo ? '' : applyNo));
  if (!reply.success) return showFailure(reply, () => pushPage('FactoringApplyList', {}), tip, '申请可能已经提交');
  messageBox({
    title: done,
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
