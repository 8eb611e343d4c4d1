import { Colors } from '@/app/theme';
import type { DictionaryEntry } from '@/business/loan';
import type { LabelRow } from '@/common';

import type { DriverApply } from './applications';

/** A driver's own application, with the times of its steps. */
export type MyApply = DriverApply & {
  logisticsAuditTime?: string;
  agencyAuditTime?: string;
  updateTime?: string;
  rejectReason?: string;
};

/** What the detail page shows: the application, a repaid loan, or a loan that is still being repaid. */
export const view = { apply: 0, repaid: 1, repaying: 2 } as const;
/** Only the bill says whether a loan has been repaid, so every loan that was paid out opens as `repaying`. */
export const viewOf = ({ appState, applyNo }: MyApply) =>
  appState?.code === 'COMPLETE' && applyNo ? view.repaying : view.apply;

const colors: Partial<Record<string, string>> = {
  BE_AUDIT: Colors.warning4,
  REJECT: Colors.danger4,
  BE_LOAN: Colors.success2,
};
export const myStateColor = (state?: DictionaryEntry) => colors[state?.code ?? ''] ?? Colors.text4;

/** Returns the completed steps of an application with their times. */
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
/** Returns the state of each of the four steps, given the current step of the review. */
export const marksOf = (state?: { code: string }): Mark[] =>
  applySteps.map((_, index) => (reached[state?.code ?? ''] ?? ['done'])[index] ?? 'open');
