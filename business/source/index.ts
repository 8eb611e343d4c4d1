export { carriedSourceListProps } from './carriedSourceListProps';
export {
  emptySourceFilterSelection,
  getLoadingDayRange,
  loadingDayOptions,
  type SourceFilterOption,
  type SourceFilterOptions,
  type SourceFilterSelection,
  useSourceFilterOptions,
} from './filter';
export { PlaceFilterBar } from './PlaceFilterBar';
export { SectionTitle } from './SectionTitle';
export {
  type CarriedSource,
  type CarrierPlate,
  fixedPriceOf,
  formatDayAndTime,
  formatLoadingDeadline,
  formatQuantity,
  formatShortLoadingDeadline,
  isCargoLoadingPlace,
  isLimitedByCount,
  isLimitedToNamedVehicles,
  isOpenSource,
  priceOf,
  remainingVehicleCountOf,
  routeAddressesOf,
  routeLabelsOf,
  type SourceAddress,
  type SourceCarrier,
  type SourcePlace,
  type SourceRecord,
  sourceStamps,
  sourceStates,
  type StoredSource,
  vehicleLimitCodes,
} from './source';
export { SourceAddressLine } from './SourceAddressLine';
export { SourceCard } from './SourceCard';
export { SourceDetailPage } from './SourceDetailPage';
export { SourceDetails } from './SourceDetails';
export { SourceFilterGroups } from './SourceFilterGroups';
export { warnIfTermsChanged } from './terms';
export { PlaceSearchFields } from './PlaceSearchFields';
