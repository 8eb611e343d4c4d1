import { api } from '@/app/api';
import { isRefetch, tip } from '@/app/navigation';
import { createSuccessReply, type ServerReply } from '@/app/request';
import { parseRecord } from '@/app/utils/parseRecord';

/** The platform's information about the lender and its terms. */
export type LenderInfo = { agencyCompanyName?: string; yearRateText?: string; lastDescription?: string };

/**
 * Parses the information about the lender, which the platform stores as a JSON string. Returns an empty object for
 * anything else.
 */
export const parseLenderInfo = (keys?: string | null): LenderInfo => parseRecord<LenderInfo>(keys) ?? {};

/**
 * Requests the information about the lender and its terms. If the platform refuses, the data is an empty object, but a
 * missing reply is a failure.
 */
export async function loadLenderInfo(): Promise<ServerReply<LenderInfo>> {
  const configReply = await api.user.getConfigValue({ code: 'lvq_text_config' });
  if (configReply.isLost) return configReply;
  // A page that is merely refreshing has already shown this toast.
  if (!configReply.success && !isRefetch()) tip(configReply.msg || '企业授权信息失败！');
  return createSuccessReply(parseLenderInfo(configReply.data?.keys));
}
