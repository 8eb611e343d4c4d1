import { api } from '@/app/api';
import { tip } from '@/app/navigation';

export type Article = { code?: string; contentCode?: string; title?: string; content?: string; versionNum?: string };

/** Loads agreements by their codes. If the request fails, shows a toast and does not call `onLoad`. */
export async function getAgreementByArray(codes: string[], onLoad?: (articles: Article[]) => void) {
  const reply = await api.file.getContentInfoListByCode<(Article | null)[] | null>(codes);
  if (reply.success) onLoad?.((reply.data ?? []).filter((article) => article !== null));
  else tip((reply.code && reply.msg) || '网络异常');
}
