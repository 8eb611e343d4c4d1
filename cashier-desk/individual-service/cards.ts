import { useState } from 'react';

import { useEffectOnce } from '@/app/host';

import { useChecks } from '../checks';
import { type BoundCard, useCashier } from '../context';
import { paths } from '../paths';
import { useReturn } from '../useReturn';

/** Returns the name of the bank and the last four digits, which is how people recognise their cards. */
export const cardName = ({ bankName = '', cardNo = '' }: Partial<BoundCard>) =>
  `${bankName}(${String(cardNo).slice(-4)})`;

/** The bank cards that the user has linked. Undefined until they have loaded. */
export function useBoundCards() {
  const { request, viewGoBack } = useCashier();
  const { tell } = useChecks();
  const [cards, setCards] = useState<BoundCard[]>();

  async function load() {
    const reply = await request.get<BoundCard[]>(paths.listBankCard);
    if (reply.success) return setCards(reply.data ?? []);
    await tell('请求异常', reply.msg, '返回');
    viewGoBack();
  }
  useEffectOnce(() => {
    void load();
  });
  useReturn(load);
  return cards;
}
