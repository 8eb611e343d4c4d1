/*
 * Starts the actions that the order pages share: opening the form for a new order, empty or
 * copied, and cancelling an order after a confirmation.
 */
import { api } from '@/app/api';
import { goTo, showMessageBox, tip } from '@/app/navigation';
import { requireData } from '@/app/request';

import type { Order } from './order';

/** Opens the form for a new order, prefilled from an existing order. */
export async function openOrderCopy(orderId: string) {
  // The full order is loaded first. If that fails, the user sees the reason and the form stays
  // closed.
  const reply = await requireData(api.salesman.getContractOrderDetail<Order>({ orderId }));
  if (!reply.success) return tip(reply.msg);
  goTo('AddOrEditOrder', { detail: reply.data, type: 'add', addType: 'align' });
}

export const openNewOrder = () => goTo('AddOrEditOrder', { detail: {}, type: 'add', addType: 'normal' });

async function cancelOrder(orderId: string) {
  const reply = await api.salesman.cancellationOfOrder({ orderId });
  tip(reply.success ? '取消成功' : reply.msg);
}

export const confirmOrderCancellation = (orderId: string) =>
  showMessageBox({
    text: '确定要取消该订单吗？',
    okText: '确定',
    cancelText: '取消',
    // The request is sent only after the user confirms.
    okFn: () => cancelOrder(orderId),
  });
