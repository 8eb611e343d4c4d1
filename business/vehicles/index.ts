export { type CompanyVehicle, SelectOtherCarModal } from './SelectOtherCarModal';
export { useVehicleSelection } from './useVehicleSelection';
export { type Criteria, type CriteriaOption, emptyCriteria, getAllSelectedNames, withLoadedOptions } from './criteria';
export { type CriteriaSearch, useVehicleCriteria } from './useVehicleCriteria';
