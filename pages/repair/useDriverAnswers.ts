import { NavigationContext } from '@react-navigation/native';
import { type RefObject, useContext, useRef } from 'react';

import { api } from '@/app/api';
import { netState } from '@/app/host';
import { tip, useEvent, useEvery } from '@/app/navigation';
import type { ListHandle } from '@/common';

import { isWaiting, type RepairOrder } from './orders';

/** Reloads a list as soon as a driver has answered who is asked for money, whichever orders it shows. */
export function useDriverAnswers(list: RefObject<ListHandle<RepairOrder> | null>, reload: () => unknown) {
  const navigation = useContext(NavigationContext);
  const scanned = useRef<string>(undefined);
  useEvent('refrashRepairList', (verificationRecordId) => {
    scanned.current = verificationRecordId;
    reload();
  });

  async function follow() {
    if (navigation && !navigation.isFocused()) return;
    const listed = list.current?.state.dataSource.filter(isWaiting) ?? [];
    const waiting = new Set([scanned.current, ...listed.map((order) => order.verificationRecordId)]);
    waiting.delete(undefined);
    // Without a network the question would only bring a notice, again and again.
    if (!waiting.size || (await netState()).isConnected === false) return;
    for (const verificationRecordId of waiting) {
      const reply = await api.repair.orderDetail<RepairOrder>({ verificationRecordId });
      if (navigation && !navigation.isFocused()) return;
      if (!reply.success) return tip(reply.msg);
      if (!reply.data || isWaiting(reply.data)) continue;
      if (verificationRecordId === scanned.current) scanned.current = undefined;
      if (reply.data.verificationStatus?.code === 4) tip('核销成功');
      return reload();
    }
  }
  useEvery(5000, follow);
}
