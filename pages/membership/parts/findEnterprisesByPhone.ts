/*
 * Searches for companies by phone number, with `joinType` choosing the endpoint, and returns both
 * kinds of reply in the same shape. A failed request shows the server's message, while a
 * successful one without companies shows a fixed text.
 */
import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import type { Enterprise } from '@/app/stores';

type SearchResult = { entList: Enterprise[]; user: { name?: string; mobile?: string } };

/** Returns a colleague's companies, or shows a toast if there are none. */
export async function findEnterprisesByPhone(
  joinType: string | undefined,
  mobile: string,
): Promise<SearchResult | undefined> {
  let result: SearchResult | undefined;
  if (joinType === 'enterprise') {
    const { success, msg, data } = await api.user.listEnterpriseByMobile({ mobile });
    // `void` discards what `tip` returns, so the caller gets undefined.
    if (!success) return void tip(msg);
    if (data?.list?.length) result = { entList: data.list, user: { name: data.name, mobile: data.mobile } };
  } else {
    const { success, msg, data } = await api.user.listEnterpriseByMobileOnUser({ mobile });
    if (!success) return void tip(msg);
    const entList = data?.enterpriseInfos;
    // `data` still needs `?.` here, because checking `entList` doesn't narrow it for TypeScript.
    if (entList?.length) result = { entList, user: { name: data?.partnerName, mobile: data?.mobile } };
  }
  if (!result) tip('没查询到企业');
  return result;
}
