export { NearestStationBar, type StationBarHandle } from './NearestStationBar';
export { NoPosition } from './NoPosition';
export { formatDistance, openDirections, type StationDisplayFields, type StationPlace } from './places';
export { StationListPage } from './StationListPage';
export { StationMapPage } from './StationMapPage';
