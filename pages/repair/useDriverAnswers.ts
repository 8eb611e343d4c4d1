import { NavigationContext } from '@react-navigation/native';
import { type RefObject, useContext, useState } from 'react';

import { api } from '@/app/api';
import { netState } from '@/app/host';
import { tip, useEvery } from '@/app/navigation';
import type { ListHandle } from '@/common';

import { isWaiting, type RepairOrder } from './orders';

/** Reloads a list as soon as a driver has answered who is asked for money; call what it gives with each new page. */
export function useDriverAnswers(list: RefObject<ListHandle<RepairOrder> | null>, reload: () => unknown) {
  const navigation = useContext(NavigationContext);
  const [waiting, setWaiting] = useState<string[]>([]);

  async function follow() {
    if (navigation && !navigation.isFocused()) return;
    // Without a network the question would only bring a notice, again and again.
    if ((await netState()).isConnected === false) return;
    for (const verificationRecordId of waiting) {
      const reply = await api.repair.orderDetail<RepairOrder>({ verificationRecordId });
      if (!reply.success) return tip(reply.msg);
      if (!reply.data || isWaiting(reply.data)) continue;
      if (reply.data.verificationStatus?.code === 4) tip('核销成功');
      return reload();
    }
  }
  useEvery(waiting.length ? 5000 : null, follow);

  return function noteWaiting() {
    const orders = list.current?.state.dataSource ?? [];
    setWaiting(orders.filter(isWaiting).map(({ verificationRecordId }) => verificationRecordId));
  };
}
