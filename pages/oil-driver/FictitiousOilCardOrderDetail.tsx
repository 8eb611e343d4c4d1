/*
 * Loads one request by its id and turns the reply into the state, rows and total that the shared
 * order page displays. The numeric status decides both the entry taken from `allocationStates` and
 * which of the last three rows appear.
 */
import { api } from '@/app/api';
import { goBack, type ScreenProps } from '@/app/navigation';
import { useServerData } from '@/common';

import { allocationStates } from './orders';
import { OrderDetailPage } from './parts/OrderDetailPage';

/**
 * Gives `false` instead of a row when the value is missing or an empty string.
 */
const toOptionalRow = (label: string, value?: string) => Boolean(value) && ([label, value] as const);

/** Shows a driver's request for money on their fuel card, and the company's decision. */
export function FictitiousOilCardOrderDetail({ route }: ScreenProps<'FictitiousOilCardOrderDetail'>) {
  const { id } = route.params.cardData;
  const result = useServerData(api.oil.getPumpDetailById, { id });
  return (
    <OrderDetailPage
      result={result}
      onBack={goBack}
      toDetails={(order) => {
        // A missing status counts as 0, which adds none of the last three rows. `updateTime` has
        // two meanings: the allocation time for status 2, the refusal time for status 3.
        const status = order.status?.value ?? 0;
        return {
          state: allocationStates[status],
          rows: [
            toOptionalRow('物流公司', order.legalName),
            toOptionalRow('商户名称', order.allianceName),
            toOptionalRow('车牌号', order.carNo),
            toOptionalRow('订单编号', order.oilPumpNo),
            toOptionalRow('下单时间', order.createTime),
            status === 2 && toOptionalRow('拨油时间', order.updateTime),
            status === 3 && toOptionalRow('拒绝时间', order.updateTime),
            status === 3 && toOptionalRow('拒绝理由', order.rejectReason),
          ],
          total: ['拨油额度：', `¥${order.oilPumpAmount ?? ''}`],
        };
      }}
    />
  );
}
