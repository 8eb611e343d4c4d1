import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';

import { type OrganisationAllocation, toAllocationDetails } from './changeDetails';

/** Details of an organisation's allocation to one of its cards. */
export function DirverOrgOilManageDetail({ route }: ScreenProps<'DirverOrgOilManageDetail'>) {
  const { title, userDistributionRecordId } = route.params;
  const stateOf = (record?: OrganisationAllocation) => record?.state?.name || title;
  return (
    <RecordDetailPage
      title={(record) => `${stateOf(record)}详情`}
      id={userDistributionRecordId}
      load={() => api.rebate.orgDistributionDetail<OrganisationAllocation>({ userDistributionRecordId })}
      toDetails={(record) => toAllocationDetails(record, stateOf(record))}
    />
  );
}
