export { AddressSuggestList } from './AddressSuggestList';
export { MapPointPicker } from './MapPointPicker';
export { PoiSearchList } from './PoiSearchList';
export { completedPoint, type PointAddress } from './points';
export { usePlaceSearch } from './usePlaceSearch';
