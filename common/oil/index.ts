export { AllocationPage } from './AllocationPage';
export { AnswerBar } from './AnswerBar';
export { CardPickPage, type CardTab } from './CardPickPage';
export { EnterpriseTransferPage, type Transfer, type TransferDetail, transferView } from './EnterpriseTransferPage';
export { FormBox } from './FormBox';
export { AmountField, FormCard } from './FormCard';
export type { Total } from './PeriodBar';
export { type Person, PersonPickPage } from './PersonPickPage';
export { useReason } from './useReason';
export { RecordDetailPage, type RebateCycle, type RecordView } from './RecordDetailPage';
export { HeaderKey, RecordPage } from './RecordPage';
export { RecordRow } from './RecordRow';
export {
  changeOf,
  type Coded,
  holdersOf,
  isVehicleCard,
  numberOf,
  type OilSubCard,
  totalText,
  withoutSign,
  yuan,
} from './records';
export { tellInBox, tellRefusal } from './refusal';
export { askSwitch } from './subCardActions';
export { SubCardPage } from './SubCardPage';
