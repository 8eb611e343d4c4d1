import { useState } from 'react';

import { useEffectOnce } from '@/app/host';

import { useChecks } from '../checks';
import { type LinkedCard, useCashier } from '../context';
import { paths } from '../paths';
import { useReloadOnReturn } from '../useReloadOnReturn';

/** Returns the name of the bank and the last four digits, which is how people recognise their cards. */
export const formatCardName = ({ bankName = '', cardNo = '' }: Partial<LinkedCard>) =>
  `${bankName}(${String(cardNo).slice(-4)})`;

/** The bank cards that the user has linked. Undefined until they have loaded. */
export function useLinkedCards() {
  const { request, viewGoBack } = useCashier();
  const { showMessage } = useChecks();
  const [cards, setCards] = useState<LinkedCard[]>();

  async function load() {
    const reply = await request.get<LinkedCard[]>(paths.listBankCard);
    if (reply.success) return setCards(reply.data ?? []);
    await showMessage('请求异常', reply.msg, '返回');
    viewGoBack();
  }
  useEffectOnce(() => {
    void load();
  });
  useReloadOnReturn(load);
  return cards;
}
