export { VehicleOperationStatistics } from './VehicleOperationStatistics';
export { VehIncomeDetail } from './VehIncomeDetail';
export { VehMinIncomeDetail } from './VehMinIncomeDetail';
export { VehOilDetail } from './VehOilDetail';
export { VehOilMinDetail } from './VehOilMinDetail';
