import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';

type Article = { title: string; content: string };

/** Opens the text that the platform has under a code. */
export async function openArticle(code: string) {
  const reply = await api.file.getContentInfoListByCode<(Article | null)[]>([code]);
  if (!reply.success) return tip(reply.msg || '网络异常');
  const [article] = reply.data ?? [];
  if (article) goTo('CustAgreement', { title: article.title, content: article.content });
  else tip('暂无说明');
}
