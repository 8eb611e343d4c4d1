export {
  type Code,
  codeOf,
  owedReports,
  receiptStates,
  type WaybillMark,
  waybillStates,
  waybillTypes,
} from './codes';
export { openReport } from './openReport';
export { hasAmount, type Waybill } from './waybill';
export { type WaybillAction, WaybillCard, type WaybillCardProps } from './WaybillCard';
