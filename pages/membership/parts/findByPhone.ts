/*
 * Looks up companies by phone number at one of two endpoints, and brings their differently named
 * fields into one shape. Whenever the result is undefined, a toast has already told the user why,
 * so callers can simply stop.
 */
import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import type { Enterprise } from '@/business/enterprise/EnterpriseRow';

type StaffAnswer = { list?: Enterprise[]; name?: string; mobile?: string };
type DriverAnswer = { enterpriseInfos?: Enterprise[]; partnerName?: string; mobile?: string };
type Found = { entList: Enterprise[]; user: { name?: string; mobile?: string } };

/** Returns a colleague's companies, or shows a toast if there are none. */
export async function findByPhone(joinType: string | undefined, mobile: string): Promise<Found | undefined> {
  let found: Found | undefined;
  // Any other value, including undefined, takes the second branch.
  if (joinType === 'enterprise') {
    const { success, msg, data } = await api.user.listEnterpriseByMobile<StaffAnswer | null>({ mobile });
    if (!success) return void tip(msg);
    // An empty list leaves `found` unset, so it ends in the same toast as missing data.
    if (data?.list?.length) found = { entList: data.list, user: { name: data.name, mobile: data.mobile } };
  } else {
    const { success, msg, data } = await api.user.listEnterpriseByMobileOnUser<DriverAnswer | null>({ mobile });
    if (!success) return void tip(msg);
    const entList = data?.enterpriseInfos;
    if (entList?.length) found = { entList, user: { name: data?.partnerName, mobile: data?.mobile } };
  }
  if (!found) tip('没查询到企业');
  return found;
}
