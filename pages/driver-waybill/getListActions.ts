import { codeOf } from '@/app/utils';
import {
  type DriverWaybill,
  isByRoadAndRail,
  reportKindsByLoadingStatus,
  waybillStateCodes,
  waybillTypeCodes,
} from '@/business/waybill';

export type ListAction = 'exception' | 'report' | 'editReports' | 'viewReports' | 'settlement';

/**
 * Returns what a driver can do with a waybill in the list of all waybills, in the order of the buttons. For the
 * driver's home page, see `getHomeActions` in driver-home.
 */
export function getListActions(waybill: DriverWaybill): ListAction[] {
  const { waybillType, loadingStatus = 0 } = waybill;
  const state = codeOf(waybill.status) ?? -1;
  const typeAllowsExceptions =
    waybillType === waybillTypeCodes.ordinary || waybillType === waybillTypeCodes.sourceByRoad;
  const stateForbidsExceptions =
    state === waybillStateCodes.awaitingAcceptance ||
    state === waybillStateCodes.finished ||
    state === waybillStateCodes.voided;
  const actions: [ListAction, boolean][] = [
    ['exception', typeAllowsExceptions && !stateForbidsExceptions],
    [
      'report',
      (state === waybillStateCodes.awaitingLoading || state === waybillStateCodes.inTransit) &&
        loadingStatus in reportKindsByLoadingStatus,
    ],
    [
      'editReports',
      state === waybillStateCodes.delivered || (state === waybillStateCodes.settled && isByRoadAndRail(waybill)),
    ],
    ['viewReports', state === waybillStateCodes.finished],
    ['settlement', state === waybillStateCodes.finished],
  ];
  return actions.filter(([, isAvailable]) => isAvailable).map(([action]) => action);
}
