export { carriedSources } from './carried';
export {
  loadingDays,
  loadingRange,
  noMarks,
  type SourceMarks,
  type SourceOption,
  type SourceOptions,
  useSourceOptions,
} from './filter';
export { PlaceFilterBar } from './PlaceFilterBar';
export { SectionTitle } from './SectionTitle';
export {
  endsOf,
  fixedPriceOf,
  isLoading,
  isOpen,
  lastLoadingDay,
  loadingDay,
  priceOf,
  quantityOf,
  shortEndsOf,
  type SourcePlace,
  type SourceRecord,
  sourceStates,
  stamps,
  surplusOf,
  timeLabel,
} from './source';
export { SourceAddressLine } from './SourceAddressLine';
export { SourceCard } from './SourceCard';
export { SourceDetailPage } from './SourceDetailPage';
export { SourceFacts } from './SourceFacts';
export { SourceFilterGroups } from './SourceFilterGroups';
export { tellNewTerms } from './terms';
export { TypedPlaces } from './TypedPlaces';
