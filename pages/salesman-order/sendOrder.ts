import { api } from '@/app/api';
import { closeAndGoTo, goTo, pushPage, sendDeviceEvent, showMessageBox, tip } from '@/app/navigation';
import { showFailure, withProgress } from '@/common';

import { type OrderForm, toPlatformOrder } from './orderForm';

/**
 * Closes the form after the order has been saved, and opens the dispatcher's home page. The user must not be able to go
 * back to the form and send the order twice.
 */
function leaveForDispatchHome() {
  closeAndGoTo('CarDispatchMain');
  sendDeviceEvent('refrashOrderList', 3);
}

function offerDispatch(orderId: string, orderMode?: number) {
  showMessageBox({
    title: '订单已创建成功',
    text: '可点击“立即派车”按钮进行调派车辆完成运输',
    okText: '立即派车',
    cancelText: '取消',
    isClickBg: false,
    okFn() {
      // After dispatching the vehicle, the user returns to the page that `leaveForDispatchHome` opens.
      leaveForDispatchHome();
      goTo('ImmediateSendCar', { orderId, orderMode, routerFrom: 'CarDispatchMain' });
    },
    cancelFn: leaveForDispatchHome,
  });
}

/** Creates an order. If the platform allows it, a dialog then offers to dispatch a vehicle immediately. */
export async function createOrder(order: OrderForm) {
  const reply = await withProgress('正在添加订单中...', () => api.salesman.createOrder(toPlatformOrder(order)));
  if (!reply.success) return showFailure(reply, () => pushPage('SalesmanTransport', {}), tip, '订单可能已经创建');
  if (reply.data?.state) return offerDispatch(reply.data.id, order.orderMode);
  tip('添加成功');
  leaveForDispatchHome();
}

export async function updateOrder(order: OrderForm) {
  const reply = await withProgress('正在编辑订单中...', () => api.salesman.updateOrder(toPlatformOrder(order)));
  if (!reply.success) return tip(reply.msg);
  tip('编辑成功');
  leaveForDispatchHome();
}
