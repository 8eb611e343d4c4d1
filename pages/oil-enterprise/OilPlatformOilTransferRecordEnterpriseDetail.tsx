/*
 * Loads one allocation by its record id and shows it through the shared detail page, with the
 * state's name in the title.
 */
import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { type CardAllocation, RecordDetailPage, toAllocationDetails } from '@/business/oil';
import { useServerData } from '@/common';

/** Details of an allocation to a sub-card. */
export function OilPlatformOilTransferRecordEnterpriseDetail({
  route,
}: ScreenProps<'OilPlatformOilTransferRecordEnterpriseDetail'>) {
  const { userDistributionRecordId, title } = route.params;
  // The title from the route stands in while the record is not loaded or its state has no name.
  const stateNameOf = (record?: CardAllocation) => record?.state?.name || title;
  return (
    <RecordDetailPage
      title={(record) => `${stateNameOf(record)}详情`}
      result={useServerData(api.rebate.distributionDetail, { userDistributionRecordId })}
      toDetails={(record) => toAllocationDetails(record, stateNameOf(record))}
    />
  );
}
