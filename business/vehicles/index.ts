export { type CompanyVehicle, SelectOtherCarModal } from './SelectOtherCarModal';
export { useVehicleSelection } from './useVehicleSelection';
export {
  createOptionsUpdater,
  type Criteria,
  type CriteriaOption,
  emptyCriteria,
  getAllSelectedNames,
} from './criteria';
export { type CriteriaSearchHandler, useVehicleCriteria } from './useVehicleCriteria';
