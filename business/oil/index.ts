export { AccountBalance, type AccountEntry, AccountHome, AccountMenu } from './AccountHome';
export { AllocationPage } from './AllocationPage';
export { AllocationRecordPage } from './AllocationRecordPage';
export { type CardAllocation, rebateIconOf, toAllocationDetails, toOperationRows } from './toAllocationDetails';
export { ConfirmBar } from './ConfirmBar';
export {
  type AccountBalanceChange,
  businessRows,
  type BusinessTransaction,
  formatCardUser,
  toCardRows,
} from './businessRows';
export { type CardBalanceChange, toCardChangeDetails } from './toCardChangeDetails';
export { CardBalanceHistoryPage } from './CardBalanceHistoryPage';
export { type CardTab, SelectCardsPage } from './SelectCardsPage';
export { type BalanceChange, BalanceChangeRow, formatDateTime } from './BalanceChangeRow';
export { EntOilAccountHeader } from './EntOilAccountHeader';
export { FormDialog } from './FormDialog';
export { AmountField, FormCard } from './FormCard';
export type { Total } from './PeriodBar';
export { SelectHolderPage } from './SelectHolderPage';
export { OilBackButton } from './OilBackButton';
export {
  allocationStateSection,
  balanceOrderSection,
  cardStateSection,
  cardTypeSection,
  noAllocationsText,
  noDetailsText,
  optionsOf,
  timeOrderSection,
} from './options';
export { type Person, SelectPersonPage } from './SelectPersonPage';
export { useOwnerSection } from './useOwnerSection';
export { useReasonDialog } from './useReasonDialog';
export { type RebateCycle, RecordDetailPage, type RecordDetails, Vouchers } from './RecordDetailPage';
export { RecordPage } from './RecordPage';
export { RecordRow } from './RecordRow';
export {
  cardLabel,
  describeBalanceChange,
  type EnumValue,
  exceedsBalance,
  formatTotal,
  formatYuan,
  getCurrentMonth,
  getMonthRange,
  holderLabelsOf,
  isVehicleCard,
  type OilSubCard,
  withoutSign,
} from './records';
export { confirmCardStateChange } from './subCardActions';
export { SubCardPage } from './SubCardPage';
