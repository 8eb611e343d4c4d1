import { api } from '@/app/api';

/** The services of saved addresses and of regions. */
export const addressApi = {
  ...api.address,
  /** With `isNew` the address is added instead. */
  editAddress: (record: object, isNew = false) =>
    isNew ? api.address.addAddress(record) : api.address.editAddress(record),
};
