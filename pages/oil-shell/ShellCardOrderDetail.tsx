import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';
import { useServerData } from '@/common';

import { toShellFuelOrderDetails } from './recordDetails';

/** Details of a fuel order with a Shell card, including its payment. */
export const ShellCardOrderDetail = ({ route }: ScreenProps<'ShellCardOrderDetail'>) => (
  <RecordDetailPage
    title="订单详情"
    result={useServerData(api.energy.orderDetail, route.params)}
    toDetails={toShellFuelOrderDetails}
  />
);
