export { type CodeField, codeOf } from '@/common/data/codeOf';

export {
  dueReportCodes,
  dueReports,
  hasRefusedReceipts,
  isByRail,
  isDropAndHook,
  isFromSource,
  isShortBarge,
  receiptReviewCodes,
  receiptStateOptions,
  reportOfType,
  waybillStateCodes,
  waybillStates,
  waybillTypeBadges,
  waybillTypeCodes,
} from './codes';
export { type DispatcherWaybill, DispatcherWaybillCard } from './DispatcherWaybillCard';
export { type OpenerRoute, type SubmitterRole, submitterRoleOf, unknownOpenerText } from './openers';
export { openReportForm } from './openReportForm';
export { formatReportNumbers, hasContent, sendReportOnce } from './sentReports';
export { type DriverWaybill, formatDistanceToNext, type Waybill } from './waybill';
export { WaybillCard } from './WaybillCard';
export { getDispatcherButtons } from './getDispatcherButtons';
export { getWaybillActions, type WaybillAction } from './getWaybillActions';
export { type WaybillCounts, type WaybillStatus, WaybillStatusTabs } from './WaybillStatusTabs';
