import { codeOf } from '@/app/utils';
import {
  type DriverWaybill,
  dueReportCodes,
  isFromSource,
  reportKindsByLoadingStatus,
  waybillStateCodes,
  waybillTypeCodes,
} from '@/business/waybill';

export type HomeAction = 'accept' | 'cancel' | 'reportException' | 'showExceptions' | 'report';

/** For each waybill type, the report before which the driver can still cancel the waybill. */
const cancelDeadlineReportCodes: Record<number, number | undefined> = {
  [waybillTypeCodes.sourceByRoad]: dueReportCodes.loading,
  [waybillTypeCodes.sourceByRoadAndRail]: dueReportCodes.boxPickUp,
};

/**
 * Returns what the driver can do with a waybill on the home page, in the order of the buttons. For the list of all
 * waybills, see `getListActions` in driver-waybill.
 */
export function getHomeActions(waybill: DriverWaybill): HomeAction[] {
  const { waybillType = 0, loadingStatus = 0 } = waybill;
  const stateCode = codeOf(waybill.status) ?? 0;
  const isOrdinary = waybillType === waybillTypeCodes.ordinary;
  const decisionCode = waybill.driverStatus?.code;
  const isAccepted = decisionCode === 2;
  const actions: [HomeAction, boolean][] = [
    ['accept', decisionCode === 1 && isFromSource(waybill)],
    [
      'cancel',
      isAccepted &&
        (loadingStatus === dueReportCodes.boxTakeOver || cancelDeadlineReportCodes[waybillType] === loadingStatus),
    ],
    [
      'reportException',
      isOrdinary && (stateCode === waybillStateCodes.awaitingLoading || stateCode === waybillStateCodes.inTransit),
    ],
    [
      'showExceptions',
      isOrdinary && (stateCode === waybillStateCodes.delivered || stateCode === waybillStateCodes.finished),
    ],
    ['report', isAccepted && loadingStatus in reportKindsByLoadingStatus],
  ];
  return actions.filter(([, isAvailable]) => isAvailable).map(([action]) => action);
}

/** Converts the platform's minutes to hours with at most one decimal. Returns undefined if the time is unknown. */
export const minutesToHours = (minutes: unknown) =>
  Number(minutes) > 0 ? Math.round(Number(minutes) / 6) / 10 : undefined;
