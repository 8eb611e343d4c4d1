import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';
import { useServerData } from '@/common';

import { toTransferDetails } from './parts/EnterpriseTransferPage';

/** Details of a transfer from the Shell account to another company. */
export const QvyhShellEntAllocationDetail = ({ route }: ScreenProps<'QvyhShellEntAllocationDetail'>) => (
  <RecordDetailPage
    title="拨油详情"
    result={useServerData(api.energy.transferDetail, route.params)}
    toDetails={toTransferDetails}
  />
);
