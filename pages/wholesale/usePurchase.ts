import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { useEvent, useResult } from '@/app/navigation';
import { type ServerReply, successReply } from '@/app/request';
import { locate, useServerData } from '@/common';

import { bodyOf, missingIn, type Purchase } from './purchase';

/** In place of an answer while there is nothing to ask for. */
export const nothing: ServerReply<null> = successReply(null);

/** What is being bought, and its price: asked anew with each change, so that no order goes out with a former one. */
export function usePurchase(start: Purchase) {
  const [purchase, setPurchase] = useState(start);
  const [position, setPosition] = useState<Awaited<ReturnType<typeof locate>>>();
  const change = (part: Partial<Purchase>) => setPurchase((now) => ({ ...now, ...part }));

  useEffect(() => void locate('latitude', 'point').then(setPosition), []);
  const { address } = purchase;
  // When the chosen place is corrected, deleted or exchanged, the quantity that was meant for it goes, too.
  useEvent('refrashWhoAddressList', (saved) => {
    if (address && saved.id === address.id) change({ address: saved.province ? saved : undefined, saleCount: '' });
  });
  useResult('getWholesaleAddress', ({ info }) => change({ address: info, saleCount: '' }));

  const body = bodyOf(purchase, position);
  const isComplete = !missingIn(purchase);
  const askPrice = () => api.wholesale.queryGuidancePrice<{ guidancePrice?: number | null } | null>(body);
  const quote = useServerData(async () => (isComplete ? askPrice() : nothing), [isComplete, body]);
  return { purchase, change, body, askPrice, quote };
}
