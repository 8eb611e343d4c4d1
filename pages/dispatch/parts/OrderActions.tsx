/*
 * Builds the row of buttons on an order card from the state of the order and hands it to
 * CardActions. The predicates from the freight module decide what is offered, and copying the
 * order is possible in any state.
 */
import { goTo } from '@/app/navigation';
import {
  confirmOrderCancellation,
  isCancellableOrder,
  isOpenOrder,
  openOrderCopy,
  type TransportOrderRow,
} from '@/business/freight';
import { type CardAction, CardActions } from '@/common';

/** The buttons for the actions that are possible in the order's current state. */
export function OrderActions({ detail }: { detail: TransportOrderRow }) {
  const { orderId, orderMode } = detail;
  const isOrderOpen = isOpenOrder(detail);
  // The array order is the order handed to CardActions. A condition that fails leaves false in its
  // place, which is filtered out below, so an order that is neither cancellable nor open keeps
  // just the copy button.
  const actions: (CardAction | false)[] = [
    isCancellableOrder(detail) && {
      text: '取消',
      onClick: () => confirmOrderCancellation(orderId, '提示'),
      variant: 'plain',
    },
    isOrderOpen && {
      text: '编辑',
      onClick: () => goTo('EditOrderDetail', { orderId, type: 'edit', detail: {} }),
      variant: 'plain',
    },
    { text: '再来一单', onClick: () => openOrderCopy(orderId), variant: 'soft' },
    isOrderOpen && {
      text: '立即派车',
      onClick: () => goTo('ImmediateSendCar', { orderId, orderMode }),
      variant: 'main',
    },
  ];
  return <CardActions actions={actions.filter((action) => action !== false)} />;
}
