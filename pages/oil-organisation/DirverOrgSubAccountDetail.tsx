import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';
import { useServerData } from '@/common';

import { toOrganisationCardChangeDetails } from './changeDetails';

/** Details of a balance change on an organisation's card. */
export function DirverOrgSubAccountDetail({ route }: ScreenProps<'DirverOrgSubAccountDetail'>) {
  const { title, userAccountChangeId } = route.params;
  return (
    <RecordDetailPage
      title={`${title}详情`}
      result={useServerData(api.rebate.orgQueryUserAccountChangeDetail, { userAccountChangeId })}
      toDetails={(change) => toOrganisationCardChangeDetails(change, title)}
    />
  );
}
