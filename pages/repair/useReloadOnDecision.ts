import { NavigationContext } from '@react-navigation/native';
import { type RefObject, useContext, useRef } from 'react';

import { api } from '@/app/api';
import { runInBackground, tip, useDeviceEvent } from '@/app/navigation';
import type { ListHandle } from '@/common';
import { usePolling } from '@/common/data/usePolling';

import { isAwaitingDecision, type RepairOrder } from './orders';

/** Reloads a list as soon as a driver has confirmed or refused a payment, even if the list does not show that order. */
export function useReloadOnDecision(listRef: RefObject<ListHandle<RepairOrder> | null>, reload: () => unknown) {
  const navigation = useContext(NavigationContext);
  const scannedIdRef = useRef<string>(undefined);
  /** Orders for which the platform has asked the driver to pay. */
  const paymentRequestedIdsRef = useRef(new Set<string>());
  /** Orders that the platform refuses to return. The reason is shown once, and the other orders are still polled. */
  const unavailableIdsRef = useRef(new Set<string>());
  useDeviceEvent('refrashRepairList', (verificationRecordId) => {
    scannedIdRef.current = verificationRecordId;
    // The scan may not have reached the platform, in which case the driver has not been asked.
    paymentRequestedIdsRef.current.delete(verificationRecordId);
    reload();
  });

  async function pollOrders() {
    if (navigation && !navigation.isFocused()) return;
    const waitingOrders = listRef.current?.state.dataSource.filter(isAwaitingDecision) ?? [];
    for (const { verificationRecordId } of waitingOrders) paymentRequestedIdsRef.current.add(verificationRecordId);
    const ids = [scannedIdRef.current, ...waitingOrders.map((order) => order.verificationRecordId)];
    for (const verificationRecordId of new Set(ids.filter((id) => id !== undefined))) {
      // Without a network, each poll would show another error message. Don't check the network instead: some browsers
      // always report that they are offline.
      const reply = await runInBackground(() => api.repair.orderDetail({ verificationRecordId }));
      if (navigation && !navigation.isFocused()) return;
      if (!reply.success) {
        if (reply.isLost) return;
        if (!unavailableIdsRef.current.has(verificationRecordId)) tip(reply.msg);
        unavailableIdsRef.current.add(verificationRecordId);
        continue;
      }
      if (!reply.data) continue;
      if (isAwaitingDecision(reply.data)) {
        paymentRequestedIdsRef.current.add(verificationRecordId);
        continue;
      }
      if (verificationRecordId === scannedIdRef.current) scannedIdRef.current = undefined;
      const code = reply.data.verificationStatus?.code;
      if (code === 4) tip('核销成功');
      // If the driver refuses to pay, the order goes back to state 1, and the station can scan a pay code again.
      if (code === 1 && paymentRequestedIdsRef.current.has(verificationRecordId)) tip('司机已拒绝付款');
      return reload();
    }
  }
  usePolling(5000, pollOrders);
}
