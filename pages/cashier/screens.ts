export { FactoringCashier } from './FactoringCashier';
