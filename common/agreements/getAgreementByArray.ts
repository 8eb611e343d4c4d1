import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import type { Agreement } from '@/app/stores';

/** Loads agreements by their codes. If the request fails, shows a toast and does not call `onLoad`. */
export async function getAgreementByArray(codes: string[], onLoad?: (articles: Agreement[]) => void) {
  const reply = await api.file.getContentInfoListByCode(codes);
  if (reply.success) onLoad?.((reply.data ?? []).filter((article) => article !== null));
  else tip((!reply.isLost && reply.msg) || '网络异常');
}
