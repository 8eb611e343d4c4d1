import { api } from '@/app/api';
import { isRefetch, tip } from '@/app/navigation';
import { findLostReply, type ServerReply, successReply } from '@/app/request';
import { parseRecord } from '@/app/utils/parseRecord';

/** What the platform says of the lender and his terms. */
export type LoanTexts = { agencyCompanyName?: string; yearRateText?: string; lastDescription?: string };

/** The platform keeps them as JSON text; anything else says nothing. */
export const readTexts = (keys?: string | null): LoanTexts => parseRecord<LoanTexts>(keys) ?? {};

/** The lender and his terms; only the platform itself may have none. */
export async function askTexts(): Promise<ServerReply<LoanTexts>> {
  const config = await api.user.getConfigValue<{ keys?: string }>({ code: 'lvq_text_config' });
  const lost = findLostReply(config);
  if (lost) return lost;
  // Once is enough: a page that only renews itself has told it before.
  if (!config.success && !isRefetch()) tip(config.msg || '企业授权信息失败！');
  return successReply(readTexts(config.data?.keys));
}
