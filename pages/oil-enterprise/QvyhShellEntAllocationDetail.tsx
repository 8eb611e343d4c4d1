import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';

import { toTransferDetails } from './parts/EnterpriseTransferPage';

/** Details of a transfer from the Shell account to another company. */
export const QvyhShellEntAllocationDetail = ({ route }: ScreenProps<'QvyhShellEntAllocationDetail'>) => (
  <RecordDetailPage
    title="拨油详情"
    id={route.params.transferId}
    load={() => api.energy.transferDetail(route.params)}
    toDetails={toTransferDetails}
  />
);
