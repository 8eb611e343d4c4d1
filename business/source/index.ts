export { carriedSourceList } from './carriedSourceList';
export {
  emptySourceSelection,
  loadingDayRange,
  loadingDays,
  type SourceOption,
  type SourceOptions,
  type SourceSelection,
  useSourceOptions,
} from './filter';
export { PlaceFilterBar } from './PlaceFilterBar';
export { SectionTitle } from './SectionTitle';
export {
  fixedPriceOf,
  formatLoadingDeadline,
  formatQuantity,
  isLoadingPlace,
  isOpenSource,
  loadingDayLabel,
  priceOf,
  remainingVehicleCountOf,
  routeAddressesOf,
  shortRouteAddressesOf,
  type SourcePlace,
  type SourceRecord,
  sourceStamps,
  sourceStates,
  timeLabel,
} from './source';
export { SourceAddressLine } from './SourceAddressLine';
export { SourceCard } from './SourceCard';
export { SourceDetailPage } from './SourceDetailPage';
export { SourceDetails } from './SourceDetails';
export { SourceFilterGroups } from './SourceFilterGroups';
export { showChangedTerms } from './terms';
export { PlaceSearchFields } from './PlaceSearchFields';
