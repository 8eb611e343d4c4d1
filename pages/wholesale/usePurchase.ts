import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { useDeviceEvent, useDeviceResult } from '@/app/navigation';
import { type ServerReply, successReply } from '@/app/request';
import { getPosition, useServerData } from '@/common';

import { bodyOf, missingIn, type Purchase } from './purchase';

/** Used instead of a reply while there is nothing to request. */
export const nothing: ServerReply<null> = successReply(null);

/**
 * The current selection and its price. Each change requests the price again, so that no order is sent with an outdated
 * price.
 */
export function usePurchase(start: Purchase) {
  const [purchase, setPurchase] = useState(start);
  const [position, setPosition] = useState<Awaited<ReturnType<typeof getPosition>>>();
  const change = (part: Partial<Purchase>) => setPurchase((previous) => ({ ...previous, ...part }));

  useEffect(() => void getPosition('latitude', 'point').then(setPosition), []);
  const { address } = purchase;
  // When the selected address is corrected, deleted or replaced, the quantity entered for it is also cleared.
  useDeviceEvent('refrashWhoAddressList', (saved) => {
    if (address && saved.id === address.id) change({ address: saved.province ? saved : undefined, saleCount: '' });
  });
  useDeviceResult('getWholesaleAddress', ({ info }) => change({ address: info, saleCount: '' }));

  const body = bodyOf(purchase, position);
  const isComplete = !missingIn(purchase);
  const askPrice = () => api.wholesale.queryGuidancePrice<{ guidancePrice?: number | null } | null>(body);
  const quote = useServerData(async () => (isComplete ? askPrice() : nothing), [isComplete, body]);
  return { purchase, change, body, askPrice, quote };
}
