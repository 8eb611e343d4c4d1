export { NearestStationBar, type StationBarHandle } from './NearestStationBar';
export { NoPosition } from './NoPosition';
export { distanceText, type StationLook, type StationPlace } from './places';
export { StationListPage } from './StationListPage';
export { StationMapPage } from './StationMapPage';
