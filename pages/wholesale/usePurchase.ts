import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { useDeviceEvent, useDeviceResult } from '@/app/navigation';
import { createSuccessReply, type ServerReply } from '@/app/request';
import { getPosition, useServerData } from '@/common';

import { type Purchase, toRequestBody, validatePurchase } from './purchase';

/** Used instead of a reply while there is nothing to request. */
export const emptyReply: ServerReply<null> = createSuccessReply(null);

/**
 * The current selection and its price. Each change requests the price again, so that no order is sent with an outdated
 * price.
 */
export function usePurchase(initialPurchase: Purchase) {
  const [purchase, setPurchase] = useState(initialPurchase);
  const [position, setPosition] = useState<Awaited<ReturnType<typeof getPosition>>>();
  const change = (fields: Partial<Purchase>) => setPurchase((previous) => ({ ...previous, ...fields }));

  useEffect(() => void getPosition('latitude', 'point').then(setPosition), []);
  const { address } = purchase;
  // When the selected address is corrected, deleted or replaced, the quantity entered for it is also cleared.
  useDeviceEvent('refrashWhoAddressList', (changedAddress) => {
    if (address && changedAddress.id === address.id)
      change({ address: changedAddress.province ? changedAddress : undefined, saleCount: '' });
  });
  useDeviceResult('getWholesaleAddress', ({ info }) => change({ address: info, saleCount: '' }));

  const requestBody = toRequestBody(purchase, position);
  const isComplete = !validatePurchase(purchase);
  const loadPrice = () => api.wholesale.queryGuidancePrice(requestBody);
  const quoteResult = useServerData(
    async (terms: typeof requestBody, canLoad: boolean) =>
      canLoad ? api.wholesale.queryGuidancePrice(terms) : emptyReply,
    requestBody,
    isComplete,
  );
  return { purchase, change, requestBody, loadPrice, quoteResult };
}
