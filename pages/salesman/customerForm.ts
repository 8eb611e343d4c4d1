import type { Customer, ShipmentContact } from '@/business/customers';

export const maxRemarkLength = 200;

/**
 * Returns the initial values of the form. A new customer is marked as valid, and has an empty row for the first
 * shipment contact.
 */
export const createFormValues = (detail: Customer, isNew: boolean): Customer =>
  isNew ? { ...detail, state: 1, followerVOList: [{ name: '', mobile: '' }] } : detail;

export function validateCustomer({ name, businessName, businessMobile }: Customer) {
  if (!name?.trim()) return '请输入客户名';
  if (!businessName?.trim()) return '请输入业务联系人';
  return businessMobile?.trim() ? '' : '请输入业务联系电话';
}

const trimFollower = ({ name, mobile, ...follower }: ShipmentContact): ShipmentContact => {
  return { ...follower, name: name?.trim(), mobile: mobile?.trim() };
};
const hasNameOrMobile = ({ name, mobile }: ShipmentContact) => Boolean(name || mobile);

/**
 * Returns the customer to save. The platform returns shipment contacts in `followerVOList`, but expects them in
 * `cargoOwnerFollowerVOList`.
 */
export function toCustomerRecord(customer: Customer): Customer {
  const shipmentContacts = (customer.followerVOList ?? []).map(trimFollower).filter(hasNameOrMobile);
  return {
    ...customer,
    name: customer.name?.trim(),
    businessName: customer.businessName?.trim(),
    businessMobile: customer.businessMobile?.trim(),
    followerVOList: shipmentContacts,
    cargoOwnerFollowerVOList: shipmentContacts,
  };
}
