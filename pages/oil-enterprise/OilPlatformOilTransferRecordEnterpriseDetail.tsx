import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/common/oil';

import { type PetroAllocation, petroAllocationView } from './allocationViews';

/** One allocation to a sub-card. */
export function OilPlatformOilTransferRecordEnterpriseDetail({
  route,
}: ScreenProps<'OilPlatformOilTransferRecordEnterpriseDetail'>) {
  const { userDistributionRecordId, title } = route.params;
  return (
    <RecordDetailPage
      title={`${title}详情`}
      id={userDistributionRecordId}
      load={() => api.rebate.distributionDetail<PetroAllocation>({ userDistributionRecordId })}
      view={(record) => petroAllocationView(record, title)}
    />
  );
}
