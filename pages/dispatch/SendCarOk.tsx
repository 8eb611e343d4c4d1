import { closeAndGoTo, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { ResultPage } from '@/common';

import { openOrderList } from './orders';

/** The page shown after vehicles have been dispatched, with buttons to return to the orders or open the waybills. */
export function SendCarOk({ route }: ScreenProps<'SendCarOk'>) {
  const { orderId } = route.params;
  function finish() {
    sendDeviceEvent('refrashOrderList');
    openOrderList();
  }
  return (
    <ResultPage
      isBackDisabled
      headerTitle="调度结果"
      picture="sendSuccess"
      title="派车成功"
      buttons={[
        { text: '完成', onClick: finish },
        { text: '查看运单', onClick: () => closeAndGoTo('DispatchOrderDetailAndWaybill', { orderId, cur: 1 }) },
      ]}
    />
  );
}
