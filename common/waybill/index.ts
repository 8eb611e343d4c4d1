export { type Code, codeOf, dueReport, owedReports, receiptStates, waybillStates, waybillTypes } from './codes';
export { type DispatcherWaybill, DispatcherWaybillCard } from './DispatcherWaybillCard';
export { openReport } from './openReport';
export { hasAmount, type Waybill } from './waybill';
export { type WaybillAction, WaybillButtons } from './WaybillButtons';
export { WaybillCard } from './WaybillCard';
export { dispatcherButtons } from './dispatcherButtons';
export { VoidWaybillBox } from './VoidWaybillBox';
export { type WaybillCounts, type WaybillStatus, WaybillStatusTabs } from './WaybillStatusTabs';
