export { type Code, codeOf } from '@/common/data/codeOf';

export {
  dueCodes,
  isByRail,
  isFromSource,
  isHooked,
  isRefused,
  isShortBarge,
  owedReports,
  receiptStates,
  reportOfType,
  reviewCodes,
  stateCodes,
  typeCodes,
  waybillStates,
  waybillTypes,
} from './codes';
export { type DispatcherWaybill, DispatcherWaybillCard } from './DispatcherWaybillCard';
export { type Opener, type Side, sideOf, unknownOpener } from './openers';
export { openReport } from './openReport';
export { figuresOf, isFilled, sendReport } from './sentReports';
export { distanceAfter, type DriverWaybill, type Waybill } from './waybill';
export { WaybillCard } from './WaybillCard';
export { dispatcherButtons } from './dispatcherButtons';
export { type WaybillAction, waybillActions } from './waybillActions';
export { type WaybillCounts, type WaybillStatus, WaybillStatusTabs } from './WaybillStatusTabs';
