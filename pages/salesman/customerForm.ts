import type { Customer, Follower } from '@/business/customers';

export const longestRemark = 200;

/** What the form starts with: a new customer is valid and has room for a first follower. */
export const customerToEdit = (detail: Customer, isNew: boolean): Customer =>
  isNew ? { ...detail, state: 1, followerVOList: [{ name: '', mobile: '' }] } : detail;

export function missingIn({ name, businessName, businessMobile }: Customer) {
  if (!name?.trim()) return '请输入客户名';
  if (!businessName?.trim()) return '请输入业务联系人';
  return businessMobile?.trim() ? '' : '请输入业务联系电话';
}

const trimmed = ({ name, mobile, ...follower }: Follower): Follower => {
  return { ...follower, name: name?.trim(), mobile: mobile?.trim() };
};
const isFilled = ({ name, mobile }: Follower) => Boolean(name || mobile);

/** The platform reads the followers in one field and writes them in another. */
export function customerToSave(customer: Customer): Customer {
  const followers = (customer.followerVOList ?? []).map(trimmed).filter(isFilled);
  return {
    ...customer,
    name: customer.name?.trim(),
    businessName: customer.businessName?.trim(),
    businessMobile: customer.businessMobile?.trim(),
    followerVOList: followers,
    cargoOwnerFollowerVOList: followers,
  };
}
