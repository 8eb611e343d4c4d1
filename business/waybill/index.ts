export {
  dueReportCodes,
  hasRefusedReceipts,
  isByRoadAndRail,
  isDropAndHook,
  isFromSource,
  isShortHaulWaybill,
  receiptReviewCodes,
  receiptStateOptions,
  reportKindOfType,
  reportKindsByLoadingStatus,
  waybillStateCodes,
  waybillStates,
  waybillTypeBadges,
  waybillTypeCodes,
} from './codes';
export { DispatcherWaybillCard } from './DispatcherWaybillCard';
export { type OpenerRoute, type SubmitterRole, submitterRoleOf, unknownOpenerText } from './openers';
export { openDueReportForm } from './openDueReportForm';
export { formatTypedValues, hasContent, sendReportOnce } from './sentReports';
export { type DispatcherWaybill, type DriverWaybill, formatDistanceToNext, type Waybill } from './waybill';
export { WaybillCard } from './WaybillCard';
export { WaybillHeading, type WaybillLabel } from './WaybillHeading';
export { getDispatcherButtons } from './getDispatcherButtons';
export { getAllWaybillActions, type WaybillAction } from './getAllWaybillActions';
export { type WaybillCounts, type WaybillStatusFilter, WaybillStatusTabs } from './WaybillStatusTabs';
