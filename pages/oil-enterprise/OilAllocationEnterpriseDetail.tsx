import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';

import { type TransferDetail, transferView } from './parts/EnterpriseTransferPage';

/** One transfer from the account at the oil company to another enterprise. */
export const OilAllocationEnterpriseDetail = ({ route }: ScreenProps<'OilAllocationEnterpriseDetail'>) => (
  <RecordDetailPage
    title="拨油详情"
    id={route.params.transferId}
    load={() => api.fuel.transferDetail<TransferDetail>(route.params)}
    view={transferView}
  />
);
