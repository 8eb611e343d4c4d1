import { type Code, codeOf, owedReports, type Waybill } from '@/common/waybill';

export type DriverWaybill = Waybill & {
  enterpriseName?: string;
  /** The report due next. */
  loadingStatus?: number;
  freightDriverPer?: string | number | null;
  /** How far the review of the reports is. */
  receiptState?: Code;
};

export type WaybillButton = 'exception' | 'report' | 'editReports' | 'viewReports' | 'settlement';

/** What a driver can do with one of his waybills, in the order of the buttons. */
export function buttonsOf({ status, waybillType = 0, loadingStatus = 0 }: DriverWaybill): WaybillButton[] {
  const state = codeOf(status) ?? -1;
  const buttons: [WaybillButton, boolean][] = [
    ['exception', [1, 3].includes(waybillType) && ![0, 4, 5].includes(state)],
    ['report', (state === 1 || state === 2) && loadingStatus in owedReports],
    ['editReports', state === 3 || (state === 6 && waybillType === 4)],
    ['viewReports', state === 4],
    ['settlement', state === 4],
  ];
  return buttons.filter(([, isOffered]) => isOffered).map(([button]) => button);
}
