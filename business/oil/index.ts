export { AccountBalance, type AccountEntry, AccountHome, AccountMenu } from './AccountHome';
export { AllocationPage } from './AllocationPage';
export { AllocationRecordPage } from './AllocationRecordPage';
export { allocationDetails, type CardAllocation, operationRows, rebateIcon } from './allocationDetails';
export { ConfirmBar } from './ConfirmBar';
export {
  type AccountBalanceChange,
  businessRows,
  type BusinessTransaction,
  cardRows,
  formatCardUser,
} from './businessRows';
export { type CardBalanceChange, cardChangeDetails } from './cardChangeDetails';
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
  currentMonth,
  type EnumValue,
  exceedsBalance,
  formatBalanceChange,
  formatTotal,
  formatYuan,
  holdersOf,
  isVehicleCard,
  monthRange,
  type OilSubCard,
  withoutSign,
} from './records';
export { confirmSwitch } from './subCardActions';
export { SubCardPage } from './SubCardPage';
