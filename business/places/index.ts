export { AddressSuggestList } from './AddressSuggestList';
export { MapPointPicker } from './MapPointPicker';
export { PoiSearchList } from './PoiSearchList';
export { type PointAddress, toPointAddress } from './points';
export { usePlaceSearch } from './usePlaceSearch';
