import { Colors } from '@/app/theme';
import type { DictionaryEntry } from '@/business/loan';
import type { LabelRow } from '@/common';

import type { DriverApplication } from './apiTypes';

/** A driver's own application, with the times of its steps. */
export type OwnApplication = DriverApplication & {
  logisticsAuditTime?: string;
  agencyAuditTime?: string;
  updateTime?: string;
  rejectReason?: string;
};

/** What the detail page shows: the application, a repaid loan, or a loan that is still being repaid. */
export const detailViewCodes = { application: 0, repaid: 1, repaying: 2 } as const;
/** Only the bill says whether a loan has been repaid, so every loan that was paid out opens as `repaying`. */
export const detailViewCodeOf = ({ appState, applyNo }: OwnApplication) =>
  appState?.code === 'COMPLETE' && applyNo ? detailViewCodes.repaying : detailViewCodes.application;

const stateColors: Partial<Record<string, string>> = {
  BE_AUDIT: Colors.warning4,
  REJECT: Colors.danger4,
  BE_LOAN: Colors.success2,
};
export const ownApplicationStateColorOf = (state?: DictionaryEntry) => stateColors[state?.code ?? ''] ?? Colors.text4;

/** Returns the completed steps of an application with their times. */
export function createStepRows({ appState, ...application }: OwnApplication): LabelRow[] {
  const companyReview = ['物流审核时间:', application.logisticsAuditTime] as const;
  const systemReview = ['系统审核时间:', application.agencyAuditTime] as const;
  const rows: Partial<Record<string, LabelRow[]>> = {
    BE_AUDIT: [companyReview],
    BE_LOAN: [companyReview, systemReview],
    COMPLETE: [companyReview, systemReview, ['放款时间:', application.updateTime]],
    REJECT: [
      ['审核时间:', application.updateTime],
      ['拒绝理由:', application.rejectReason],
    ],
    CANCEL: [['取消时间:', application.updateTime]],
  };
  return (rows[appState?.code ?? ''] ?? []).filter(([, value]) => value);
}

type StepState = 'done' | 'refused' | 'open';

const stepStatesByCode: Partial<Record<string, readonly StepState[]>> = {
  LOGISTICS_REJECT: ['done', 'refused'],
  LOGISTICS_APPROVE: ['done', 'done'],
  BE_AGENCY_AUDIT: ['done', 'done'],
  AGENCY_REJECT: ['done', 'done', 'refused'],
  BE_LOAN: ['done', 'done', 'done'],
  COMPLETE: ['done', 'done', 'done', 'done'],
};
export const applicationSteps = ['提交申请', '物流公司审批', '系统审批', '放款成功'] as const;
/** Returns the state of each of the four steps, given the current step of the review. */
export const stepStatesOf = (state?: { code: string }): StepState[] =>
  applicationSteps.map((_, index) => (stepStatesByCode[state?.code ?? ''] ?? ['done'])[index] ?? 'open');
