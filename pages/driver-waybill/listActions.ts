import { codeOf, type DriverWaybill, owedReports } from '@/common/waybill';

export type ListAction = 'exception' | 'report' | 'editReports' | 'viewReports' | 'settlement';

/**
 * What a driver can do with a waybill in the list of all that are his, in the order of the buttons; on his home it is what
 * `homeActions` of driver-home says.
 */
export function listActions({ status, waybillType = 0, loadingStatus = 0 }: DriverWaybill): ListAction[] {
  const state = codeOf(status) ?? -1;
  const actions: [ListAction, boolean][] = [
    ['exception', [1, 3].includes(waybillType) && ![0, 4, 5].includes(state)],
    ['report', (state === 1 || state === 2) && loadingStatus in owedReports],
    ['editReports', state === 3 || (state === 6 && waybillType === 4)],
    ['viewReports', state === 4],
    ['settlement', state === 4],
  ];
  return actions.filter(([, isOffered]) => isOffered).map(([action]) => action);
}
