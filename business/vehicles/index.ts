export { type CompanyVehicle, SelectOtherCarModal } from './SelectOtherCarModal';
export { useChosen } from './useChosen';
export { type Choice, type Criteria, noCriteria, offering, summaryOf } from './criteria';
export { type CriteriaSearch, useVehicleCriteria } from './useVehicleCriteria';
