import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';
import { useServerData } from '@/common';

import { type OrganisationAllocation, toOrganisationAllocationDetails } from './changeDetails';

/** Details of an organisation's allocation to one of its cards. */
export function DirverOrgOilManageDetail({ route }: ScreenProps<'DirverOrgOilManageDetail'>) {
  const { title, userDistributionRecordId } = route.params;
  const stateNameOf = (record?: OrganisationAllocation) => record?.state?.name || title;
  return (
    <RecordDetailPage
      title={(record) => `${stateNameOf(record)}详情`}
      result={useServerData(api.rebate.orgDistributionDetail, { userDistributionRecordId })}
      toDetails={(record) => toOrganisationAllocationDetails(record, stateNameOf(record))}
    />
  );
}
