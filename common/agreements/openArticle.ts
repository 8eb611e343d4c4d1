import { goTo, tip } from '@/app/navigation';

import { getAgreementByArray } from './getAgreementByArray';

/** Opens the text that the platform has under a code. */
export const openArticle = (code: string) =>
  getAgreementByArray([code], ([article]) => {
    if (article) goTo('CustAgreement', { title: article.title ?? '', content: article.content ?? '' });
    else tip('暂无说明');
  });
