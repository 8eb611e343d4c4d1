import { goTo, tip } from '@/app/navigation';

import { getAgreementByArray } from './getAgreementByArray';

/** Opens the platform's article with the given code. */
export const openArticle = (code: string) =>
  getAgreementByArray([code], ([article]) => {
    if (article) goTo('CustAgreement', { title: article.title ?? '', content: article.content ?? '' });
    else tip('暂无说明');
  });
