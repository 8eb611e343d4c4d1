export { AccountHome, AccountMenu, type AccountMenuEntry, HeadlineAmount } from './AccountHome';
export { AllocationPage } from './AllocationPage';
export { AllocationRecordPage } from './AllocationRecordPage';
export { type CardAllocation, toAllocationDetails, toOperationRows, transactionIconOf } from './toAllocationDetails';
export { ConfirmBar } from './ConfirmBar';
export {
  type AccountBalanceChange,
  type BusinessTransaction,
  formatCardUser,
  toCardRows,
  transactionRowBuilders,
} from './transactionRowBuilders';
export { type CardBalanceChange, toCardBalanceChangeDetails } from './toCardBalanceChangeDetails';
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
  noTransactionsText,
  optionsOf,
  timeOrderSection,
} from './options';
export { type Person, SelectPersonPage } from './SelectPersonPage';
export { useEnterpriseSection } from './useEnterpriseSection';
export { useReasonDialog } from './useReasonDialog';
export { type RebateCycle, RecordDetailPage, type RecordDetails, Vouchers } from './RecordDetailPage';
export { RecordPage } from './RecordPage';
export { RecordRow } from './RecordRow';
export {
  describeBalanceChange,
  exceedsBalance,
  formatTotal,
  formatYuanIfKnown,
  getCurrentMonth,
  getMonthRange,
  holderLabelsOf,
  isVehicleCard,
  type OilSubCard,
  plateOrCardNumberOf,
  withoutSign,
} from './records';
export { confirmCardStateChange } from './subCardActions';
export { SubCardPage } from './SubCardPage';
