import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';

import { toShellFuelOrderDetails } from './recordDetails';

/** Details of a fuel order with a Shell card, including its payment. */
export const ShellCardOrderDetail = ({ route }: ScreenProps<'ShellCardOrderDetail'>) => (
  <RecordDetailPage
    title="订单详情"
    id={route.params.verificationRecordId}
    load={() => api.energy.orderDetail(route.params)}
    toDetails={toShellFuelOrderDetails}
  />
);
