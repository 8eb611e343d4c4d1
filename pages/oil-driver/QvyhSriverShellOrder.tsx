/*
 * Lists fuel orders from the `pageDriverVerification` service for a chosen date range.
 * `RecordPage` loads the list with the fields from `toRequestFields` and passes each order to
 * `renderOrder`, which builds its row. Tapping a row opens the order's detail page, and a paid
 * order of card type 1 also offers an expense report.
 */
import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { RecordPage, RecordRow } from '@/business/oil';

import type { ShellOrder } from './apiTypes';
import { openFuelExpenseReport } from './openFuelExpenseReport';

function renderOrder(order: ShellOrder) {
  const { verificationRecordId, payStatus, cardType } = order;
  // An order without `payStatus` counts as unpaid, so it gets no report button.
  const isPaid = payStatus?.code === 1;
  return (
    <RecordRow
      title={order.stationName}
      tag={{ text: payStatus?.name, color: isPaid ? Colors.success4 : Colors.text3 }}
      amount={`¥${order.amount ?? ''}`}
      lines={[[order.orderTime]]}
      action={
        isPaid &&
        cardType?.code === 1 && {
          text: '费用上报',
          icon: 'iconTaskBlue',
          color: Colors.primary4,
          onClick: () => openFuelExpenseReport(order, 'QvyhSriverShellOrder'),
        }
      }
      onClick={() => goTo('ShellCardOrderDetail', { verificationRecordId })}
    />
  );
}

/** The driver's payments at partner stations between two dates. */
export const QvyhSriverShellOrder = () => (
  <RecordPage
    title="加油订单"
    listSource={{
      ...lists.shell.pageDriverVerification,
      keyProps: 'verificationRecordId',
    }}
    toRequestFields={({ startTime, endTime }) => ({ startTime, endTime })}
    renderRow={renderOrder}
    emptyText="您暂时还没有加油订单噢~"
  />
);
