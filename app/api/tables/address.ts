import type { ServiceTable } from '../endpoint';

/**
 * A user's saved addresses, and the regions of the country. The region services reply with a bare list, without
 * `success` and `data`.
 */
export const address = {
  addAddress: 'POST user-api/api/v1/address/addUserAddress',
  editAddress: 'POST user-api/api/v1/address/editUserAddress',
  deleteAddress: 'GET user-api/api/v1/address/delUserAddress writes',
  getAddressList: 'GET user-api/api/v1/address/getUserAddressList',
  getAddressListNew: 'GET api/data-view/public/address/parent-code',
  getAddressListNew02: 'GET api/logistics/public/address/parent-code',
  addAddressB2B: 'POST user-api/api/v1/legalAddress/addUserAddress',
  editAddressB2B: 'POST user-api/api/v1/legalAddress/editUserAddress',
  deleteAddressB2B: 'GET user-api/api/v1/legalAddress/delUserAddress writes',
  getAddressListB2B: 'GET user-api/api/v1/legalAddress/getUserAddressList',
} as const satisfies ServiceTable;
