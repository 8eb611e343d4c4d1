export { SelectOtherCarModal } from './SelectOtherCarModal';
export { useVehicleSelection } from './useVehicleSelection';
export {
  createOptionsUpdater,
  type CriteriaOption,
  emptyCriteria,
  getAllSelectedNames,
  type VehicleCriteria,
} from './criteria';
export { type CriteriaSearchHandler, useVehicleCriteria } from './useVehicleCriteria';
