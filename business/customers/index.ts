export { type Customer, type CustomerAddress, type Follower, isValid, type PickedAddress } from './customer';
export { CustomerContacts } from './CustomerContacts';
export { CustomerAddressList } from './CustomerAddressList';
export { CustomerPickPage } from './CustomerPickPage';
