import { leaveFor, type ScreenProps, sendEvent } from '@/app/navigation';
import { ResultPage } from '@/common';

import { openOrders } from './orders';

/** The vehicles are on their way: back to the orders, or on to the waybills. */
export function SendCarOk({ route }: ScreenProps<'SendCarOk'>) {
  const { orderId } = route.params;
  function finish() {
    sendEvent('refrashOrderList');
    openOrders();
  }
  return (
    <ResultPage
      isFinal
      header="调度结果"
      picture="sendSuccess"
      title="派车成功"
      buttons={[
        { text: '完成', onClick: finish },
        { text: '查看运单', onClick: () => leaveFor('DispatchOrderDetailAndWaybill', { orderId, cur: 1 }) },
      ]}
    />
  );
}
