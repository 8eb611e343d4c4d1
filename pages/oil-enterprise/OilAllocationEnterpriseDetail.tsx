import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';
import { useServerData } from '@/common';

import { toTransferDetails } from './parts/EnterpriseTransferPage';

/** Details of a transfer from the company's PetroChina account to another company. */
export const OilAllocationEnterpriseDetail = ({ route }: ScreenProps<'OilAllocationEnterpriseDetail'>) => (
  <RecordDetailPage
    title="拨油详情"
    result={useServerData(api.fuel.transferDetail, route.params)}
    toDetails={toTransferDetails}
  />
);
