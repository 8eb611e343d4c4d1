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
  receiptStates,
  reportOfType,
  stateCodes,
  typeCodes,
  waybillStates,
  waybillTypes,
} from './codes';
export { type DispatcherWaybill, DispatcherWaybillCard } from './DispatcherWaybillCard';
export { type OpenerRoute, type SubmitterRole, submitterRoleOf, unknownOpenerText } from './openers';
export { openReport } from './openReport';
export { formatReportNumbers, hasContent, sendReport } from './sentReports';
export { type DriverWaybill, formatDistanceToNext, type Waybill } from './waybill';
export { WaybillCard } from './WaybillCard';
export { getDispatcherButtons } from './getDispatcherButtons';
export { getWaybillActions, type WaybillAction } from './getWaybillActions';
export { type WaybillCounts, type WaybillStatus, WaybillStatusTabs } from './WaybillStatusTabs';
