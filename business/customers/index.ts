export { type Customer, type CustomerAddress, type Follower, isActive, type SelectedAddress } from './customer';
export { CustomerContacts } from './CustomerContacts';
export { CustomerAddressList } from './CustomerAddressList';
export { SelectCustomerPage } from './SelectCustomerPage';
