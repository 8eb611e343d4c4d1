export { MapFilterBar, MapFilterTiles, openUnplaced } from './MapFilterBar';
export { MapFrame } from './MapFrame';
export { MapLoadFailed } from './MapLoadFailed';
export { MapCard, MapVehicleCard } from './MapVehicleCard';
export { PlateSearchPage } from './PlateSearchPage';
export { PlaybackPanel, type TrackRecord } from './PlaybackPanel';
export { TrackTimeRangePicker } from './TrackTimeRangePicker';
export { usePlayback } from './usePlayback';
export { isTrailer, type MapVehicle, plateOf, typeMark } from './vehicle';
