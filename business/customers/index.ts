export { type Customer, type CustomerAddress, isActive, type SelectedAddress, type ShipmentContact } from './customer';
export { CustomerContacts } from './CustomerContacts';
export { CustomerAddressList } from './CustomerAddressList';
export { SelectCustomerPage } from './SelectCustomerPage';
