import { api } from '@/app/api';
import { isRefetch, tip } from '@/app/navigation';
import { findLostReply, type ServerReply, successReply } from '@/app/request';
import { parseRecord } from '@/app/utils/parseRecord';

/** The platform's information about the lender and its terms. */
export type LoanTexts = { agencyCompanyName?: string; yearRateText?: string; lastDescription?: string };

/**
 * Parses the information about the lender, which the platform stores as a JSON string. Returns an empty object for
 * anything else.
 */
export const parseTexts = (keys?: string | null): LoanTexts => parseRecord<LoanTexts>(keys) ?? {};

/**
 * Requests the information about the lender and its terms. If the platform refuses, the data is an empty object, but a
 * missing reply is a failure.
 */
export async function loadTexts(): Promise<ServerReply<LoanTexts>> {
  const config = await api.user.getConfigValue<{ keys?: string }>({ code: 'lvq_text_config' });
  const lostReply = findLostReply(config);
  if (lostReply) return lostReply;
  // A page that is merely refreshing has already shown this toast.
  if (!config.success && !isRefetch()) tip(config.msg || '企业授权信息失败！');
  return successReply(parseTexts(config.data?.keys));
}
