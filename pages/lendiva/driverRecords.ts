import { Colors } from '@/app/theme';
import type { Entry } from '@/business/loan';
import type { LabelRow } from '@/common';

import type { DriverApply } from './applications';

/** A driver's own application, with the times of its steps. */
export type MyApply = DriverApply & {
  logisticsAuditTime?: string;
  agencyAuditTime?: string;
  updateTime?: string;
  rejectReason?: string;
};

/** What the detail shows: the application, a loan that is paid back, one that is not. */
export const view = { apply: 0, repaid: 1, repaying: 2 } as const;
/** Whether a loan that was paid out is paid back says only its bill. */
export const viewOf = ({ appState, applyNo }: MyApply) =>
  appState?.code === 'COMPLETE' && applyNo ? view.repaying : view.apply;

const colors: Partial<Record<string, string>> = {
  BE_AUDIT: Colors.warning4,
  REJECT: Colors.danger4,
  BE_LOAN: Colors.success2,
};
export const myStateColor = (state?: Entry) => colors[state?.code ?? ''] ?? Colors.text4;

/** The steps that an application has behind it, with their times. */
export function stepRows({ appState, ...apply }: MyApply): LabelRow[] {
  const company = ['物流审核时间:', apply.logisticsAuditTime] as const;
  const system = ['系统审核时间:', apply.agencyAuditTime] as const;
  const rows: Partial<Record<string, LabelRow[]>> = {
    BE_AUDIT: [company],
    BE_LOAN: [company, system],
    COMPLETE: [company, system, ['放款时间:', apply.updateTime]],
    REJECT: [
      ['审核时间:', apply.updateTime],
      ['拒绝理由:', apply.rejectReason],
    ],
    CANCEL: [['取消时间:', apply.updateTime]],
  };
  return (rows[appState?.code ?? ''] ?? []).filter(([, value]) => value);
}

type Mark = 'done' | 'refused' | 'open';

const reached: Partial<Record<string, readonly Mark[]>> = {
  LOGISTICS_REJECT: ['done', 'refused'],
  LOGISTICS_APPROVE: ['done', 'done'],
  BE_AGENCY_AUDIT: ['done', 'done'],
  AGENCY_REJECT: ['done', 'done', 'refused'],
  BE_LOAN: ['done', 'done', 'done'],
  COMPLETE: ['done', 'done', 'done', 'done'],
};
export const applySteps = ['提交申请', '物流公司审批', '系统审批', '放款成功'] as const;
/** How each of the four steps stands, by the step of the review. */
export const marksOf = (state?: { code: string }): Mark[] =>
  applySteps.map((_, index) => (reached[state?.code ?? ''] ?? ['done'])[index] ?? 'open');
