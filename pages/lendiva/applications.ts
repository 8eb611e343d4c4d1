import { goTo, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors } from '@/app/theme';
import { type DictionaryEntry, lendivaApi } from '@/business/loan';

import type { EstimateRequest } from './apiTypes';
import { showFailureWithHelp } from './failures';

/** Colours of the states shown to the user. Any other state is red. */
export const APP_STATE_ENUM: Partial<Record<string, string>> = {
  BE_AUDIT: Colors.warning4,
  REJECT: Colors.danger4,
  BE_LOAN: Colors.success4,
  COMPLETE: Colors.text4,
  CANCEL: Colors.text4,
  LOGISTICS_APPROVE: Colors.warning4,
};
export const applicationStateColorOf = (state?: DictionaryEntry) => APP_STATE_ENUM[state?.code ?? ''] ?? Colors.danger4;

/** The code of the loan product that companies apply for. */
export const factoryTypeCode = 'LVQ12121';

/** Requests a repayment estimate, then shows its result on the page where the company submits the application. */
export async function requestAndShowEstimate(request: EstimateRequest) {
  if (!request.applyAmount) return tip('请输入申请金额');
  const reply = await requireData(lendivaApi.submitCalculate(request));
  if (reply.success) goTo('LendivaSubmitApply', { applyInfo: reply.data });
  else showFailureWithHelp(reply, true);
}

/**
 * Opens the generated contract, so that the company can sign it. `signType` 2 is the company's role in the contract.
 */
export const openContract = (enterpriseId: string, contractNo: string, comeFromRouter?: 'LendivaApplyRecord') =>
  goTo('LendivaViewContract', {
    signRequisiteData: { enterpriseId, contractNo, signType: 2 },
    comeFromRouter,
  });
