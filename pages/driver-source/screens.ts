export { DriverSourceDetail } from './DriverSourceDetail';
export { DriverSourceMain } from './DriverSourceMain';
export { SubmitCar } from './SubmitCar';
export { SwitchCompany } from './SwitchCompany';
