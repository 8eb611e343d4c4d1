export { type Customer, type CustomerAddress, type Follower, isValid } from './customer';
export { CustomerContacts } from './CustomerContacts';
export { CustomerAddressList } from './CustomerAddressList';
export { CustomerPickPage } from './CustomerPickPage';
