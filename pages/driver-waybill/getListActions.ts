import { codeOf, type DriverWaybill, dueReports, isByRail, stateCodes, typeCodes } from '@/business/waybill';

export type ListAction = 'exception' | 'report' | 'editReports' | 'viewReports' | 'settlement';

/**
 * Returns what a driver can do with a waybill in the list of all waybills, in the order of the buttons. For the
 * driver's home page, see `getHomeActions` in driver-home.
 */
export function getListActions(waybill: DriverWaybill): ListAction[] {
  const { waybillType, loadingStatus = 0 } = waybill;
  const state = codeOf(waybill.status) ?? -1;
  const allowsExceptions = waybillType === typeCodes.ordinary || waybillType === typeCodes.sourceByRoad;
  const isInactive =
    state === stateCodes.awaitingAcceptance || state === stateCodes.finished || state === stateCodes.voided;
  const actions: [ListAction, boolean][] = [
    ['exception', allowsExceptions && !isInactive],
    ['report', (state === stateCodes.awaitingLoading || state === stateCodes.inTransit) && loadingStatus in dueReports],
    ['editReports', state === stateCodes.delivered || (state === stateCodes.settled && isByRail(waybill))],
    ['viewReports', state === stateCodes.finished],
    ['settlement', state === stateCodes.finished],
  ];
  return actions.filter(([, isAvailable]) => isAvailable).map(([action]) => action);
}
