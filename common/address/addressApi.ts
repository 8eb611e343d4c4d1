import { api } from '@/app/api';

/** The API methods for saved addresses and for regions. */
export const addressApi = {
  ...api.address,
  /** Saves a changed address, or adds a new one if `isNew` is set. */
  editAddress: (record: object, isNew = false) =>
    isNew ? api.address.addAddress(record) : api.address.editAddress(record),
};
