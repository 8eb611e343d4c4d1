import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';
import { useServerData } from '@/common';

import { toShellWriteOffDetails } from './recordDetails';

/** Details of a fuel purchase that was made with a Shell card. */
export const QvyhShellEntWriteOffDetail = ({ route }: ScreenProps<'QvyhShellEntWriteOffDetail'>) => (
  <RecordDetailPage
    title="订单详情"
    result={useServerData(api.energy.orderDetailEnergyOilApp, route.params)}
    toDetails={toShellWriteOffDetails}
  />
);
