import { api } from '@/app/api';
import { goTo, showMessageBox, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { showResult } from '@/common';

type WithStatus = { status?: number };

/**
 * Whether the order can be edited and vehicles can be dispatched for it: it is waiting for dispatch (0) or in progress
 * (4).
 */
export const isOpenOrder = ({ status }: WithStatus) => status === 0 || status === 4;
/** Whether the order can be cancelled: no vehicle has been dispatched for it yet. */
export const isCancellableOrder = ({ status }: WithStatus) => status === 0;

type FormMode = { type: 'edit' } | { type: 'add'; addType: 'align' };
/** Opens the order form with the platform's current version of the order. */
async function openOrderForm(orderId: string, mode: FormMode) {
  const reply = await requireData(api.salesman.getContractOrderDetail({ orderId }));
  if (!reply.success) return tip(reply.msg);
  goTo('AddOrEditOrder', { detail: reply.data, ...mode });
}

export const openNewOrder = () => goTo('AddOrEditOrder', { detail: {}, type: 'add', addType: 'normal' });
/** Opens the form for a new order, prefilled from an existing order. */
export const openOrderCopy = (orderId: string) => openOrderForm(orderId, { type: 'add', addType: 'align' });
export const openOrderEditor = (orderId: string) => openOrderForm(orderId, { type: 'edit' });

async function cancelOrder(orderId: string) {
  const reply = await api.salesman.cancellationOfOrder({ orderId });
  showResult(reply, '取消成功');
}

/** Cancels the order after the user has confirmed it. */
export const confirmOrderCancellation = (orderId: string, title?: string) =>
  showMessageBox({
    title,
    text: '确定要取消该订单吗？',
    okText: '确定',
    cancelText: '取消',
    okFn: () => cancelOrder(orderId),
  });
