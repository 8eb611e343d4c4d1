export { type CompanyVehicle, SelectOtherCarModal } from './SelectOtherCarModal';
