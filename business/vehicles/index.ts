export { type CompanyVehicle, SelectOtherCarModal } from './SelectOtherCarModal';
export { useVehicleSelection } from './useVehicleSelection';
export { allSelectedNames, type Criteria, type CriteriaOption, emptyCriteria, withLoadedOptions } from './criteria';
export { type CriteriaSearch, useVehicleCriteria } from './useVehicleCriteria';
