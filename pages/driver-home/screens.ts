export { DriverMain } from './DriverMain';
export { VehicleInfo } from './VehicleInfo';
