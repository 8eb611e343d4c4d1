export { CarVrplayer } from './CarVrplayer';
export { SupplySharingLiveTransportTab } from './SupplySharingLiveTransportTab';
export { SupplySharingMapViewLine } from './SupplySharingMapViewLine';
export { SupplySharingSourceTransportMapSearch } from './SupplySharingSourceTransportMapSearch';
export { SupplySharingSourceTransportTrajectory } from './SupplySharingSourceTransportTrajectory';
