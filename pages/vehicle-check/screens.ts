export { VehicleConditionReport } from './VehicleConditionReport';
export { VehicleConditionReportDetails } from './VehicleConditionReportDetails';
export { VehicleConditionReportList } from './VehicleConditionReportList';
export { VehicleConditionReportMain } from './VehicleConditionReportMain';
