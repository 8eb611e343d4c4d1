export { type Customer, type CustomerAddress, type Follower, isValid } from './customer';
export { CustomerAddressList } from './CustomerAddressList';
export { CustomerPickPage } from './CustomerPickPage';
