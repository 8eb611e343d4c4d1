export { type AccountEntry, AccountFigure, AccountHome, AccountMenu } from './AccountHome';
export { AllocationPage } from './AllocationPage';
export { AllocationRecordPage } from './AllocationRecordPage';
export { allocationView, type CardAllocation, operationRows, rebateIcon } from './allocationView';
export { AnswerBar } from './AnswerBar';
export { type AccountChange, type Business, businessRows, cardRows, userOf } from './businessRows';
export { type CardChange, cardChangeView } from './cardChangeView';
export { CardChangePage } from './CardChangePage';
export { CardPickPage, type CardTab } from './CardPickPage';
export { type ChangeRecord, ChangeRow, fullTime } from './ChangeRow';
export { EntOilAccountHeader } from './EntOilAccountHeader';
export { FormBox } from './FormBox';
export { AmountField, FormCard } from './FormCard';
export type { Total } from './PeriodBar';
export { HolderPickPage } from './HolderPickPage';
export { OilBackButton } from './OilBackButton';
export {
  allocationStates,
  balanceOrder,
  cardKinds,
  cardStates,
  noAllocations,
  noDetails,
  optionsOf,
  timeOrder,
} from './options';
export { type Person, PersonPickPage } from './PersonPickPage';
export { useOwnerSection } from './useOwnerSection';
export { useReason } from './useReason';
export { type RebateCycle, RecordDetailPage, type RecordView, Vouchers } from './RecordDetailPage';
export { RecordPage } from './RecordPage';
export { RecordRow } from './RecordRow';
export {
  changeOf,
  type Coded,
  exceeds,
  holdersOf,
  isVehicleCard,
  monthRange,
  numberOf,
  type OilSubCard,
  thisMonth,
  totalText,
  withoutSign,
  yuan,
} from './records';
export { askSwitch } from './subCardActions';
export { SubCardPage } from './SubCardPage';
