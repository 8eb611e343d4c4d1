import {
  codeOf,
  type DriverWaybill,
  dueCodes,
  isFromSource,
  owedReports,
  stateCodes,
  typeCodes,
} from '@/business/waybill';

export type HomeAction = 'accept' | 'cancel' | 'reportException' | 'showExceptions' | 'report';

/** Before which report a driver may still give an accepted waybill back, by its type. */
const cancelledBefore: Record<number, number | undefined> = {
  [typeCodes.sourceByRoad]: dueCodes.loading,
  [typeCodes.sourceByRail]: dueCodes.boxPickUp,
};

/**
 * What the driver can do with a waybill from his home, in the order of the buttons; in the list of all that are his it is
 * what `listActions` of driver-waybill says.
 */
export function homeActions(waybill: DriverWaybill): HomeAction[] {
  const { waybillType = 0, loadingStatus = 0 } = waybill;
  const state = codeOf(waybill.status) ?? 0;
  const isOrdinary = waybillType === typeCodes.ordinary;
  const answer = waybill.driverStatus?.code;
  const isAccepted = answer === 2;
  const actions: [HomeAction, boolean][] = [
    ['accept', answer === 1 && isFromSource(waybill)],
    [
      'cancel',
      isAccepted && (loadingStatus === dueCodes.boxTakeOver || cancelledBefore[waybillType] === loadingStatus),
    ],
    ['reportException', isOrdinary && (state === stateCodes.toLoad || state === stateCodes.onTheWay)],
    ['showExceptions', isOrdinary && (state === stateCodes.delivered || state === stateCodes.finished)],
    ['report', isAccepted && loadingStatus in owedReports],
  ];
  return actions.filter(([, isOffered]) => isOffered).map(([action]) => action);
}

/** The platform keeps minutes; drivers are told hours, with one decimal at most. Nothing when it is not known. */
export const hoursOf = (minutes: unknown) => (Number(minutes) > 0 ? Math.round(Number(minutes) / 6) / 10 : undefined);
