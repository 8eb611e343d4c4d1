import { api } from '@/app/api';
import { goTo, showMessageBox, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { type CardAction, CardActions } from '@/common';

import { isOpenOrder, type OrderRow } from '../orders';

export type OrderActionsProps = {
  detail: OrderRow;
  /** Called after the user has confirmed the cancellation. */
  cancellationOfOrder: (orderId: string) => unknown;
};

async function openCopyForm(orderId: string) {
  const reply = await requireData(api.salesman.getContractOrderDetail<OrderRow>({ orderId }));
  if (!reply.success) return tip(reply.msg);
  goTo('AddOrEditOrder', { detail: reply.data, type: 'add', addType: 'align' });
}

/** The buttons for the actions that are possible in the order's current state. */
export function OrderActions({ detail, cancellationOfOrder }: OrderActionsProps) {
  const { orderId, orderMode, status } = detail;
  const confirmCancellation = () =>
    showMessageBox({
      title: '提示',
      text: '确定要取消该订单吗？',
      okText: '确定',
      cancelText: '取消',
      okFn: () => cancellationOfOrder(orderId),
    });
  const isOrderOpen = isOpenOrder(detail);
  const actions: (CardAction | false)[] = [
    status === 0 && { text: '取消', onClick: confirmCancellation, variant: 'plain' },
    isOrderOpen && {
      text: '编辑',
      onClick: () => goTo('EditOrderDetail', { orderId, type: 'edit', detail: {} }),
      variant: 'plain',
    },
    { text: '再来一单', onClick: () => openCopyForm(orderId), variant: 'soft' },
    isOrderOpen && {
      text: '立即派车',
      onClick: () => goTo('ImmediateSendCar', { orderId, orderMode }),
      variant: 'main',
    },
  ];
  return <CardActions actions={actions.filter((action) => action !== false)} />;
}
