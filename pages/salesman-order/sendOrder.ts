import { api } from '@/app/api';
import { goTo, leaveFor, messageBox, openAbove, sendEvent, tip } from '@/app/navigation';
import { showFailure, withProgress } from '@/common';

import { type OrderForm, sentOrder } from './orderForm';

/** The form has done its work: the way back must not lead to it, or the order would be sent twice. */
function finish() {
  leaveFor('CarDispatchMain');
  sendEvent('refrashOrderList', 3);
}

function offerDispatch(orderId: string, orderMode?: number) {
  messageBox({
    title: '订单已创建成功',
    text: '可点击“立即派车”按钮进行调派车辆完成运输',
    okText: '立即派车',
    cancelText: '取消',
    isClickBg: false,
    okFn() {
      // Whoever has sent the vehicle returns there.
      finish();
      goTo('ImmediateSendCar', { orderId, orderMode, routerFrom: 'CarDispatchMain' });
    },
    cancelFn: finish,
  });
}

/** Sends a new order to the dispatchers, or lets its maker send a vehicle at once. */
export async function createOrder(order: OrderForm) {
  const reply = await withProgress('正在添加订单中...', () =>
    api.salesman.createOrder<{ id: string; state?: boolean }>(sentOrder(order)),
  );
  if (!reply.success) return showFailure(reply, () => openAbove('SalesmanTransport', {}), tip, '订单可能已经创建');
  if (reply.data?.state) return offerDispatch(reply.data.id, order.orderMode);
  tip('添加成功');
  finish();
}

export async function updateOrder(order: OrderForm) {
  const reply = await withProgress('正在编辑订单中...', () => api.salesman.updateOrder(sentOrder(order)));
  if (!reply.success) return tip(reply.msg);
  tip('编辑成功');
  finish();
}
