import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';

import { toTransferDetails } from './parts/EnterpriseTransferPage';

/** Details of a transfer from the company's PetroChina account to another company. */
export const OilAllocationEnterpriseDetail = ({ route }: ScreenProps<'OilAllocationEnterpriseDetail'>) => (
  <RecordDetailPage
    title="拨油详情"
    id={route.params.transferId}
    load={() => api.fuel.transferDetail(route.params)}
    toDetails={toTransferDetails}
  />
);
