import { api } from '@/app/api';
import { RecordDetailPage } from '@/business/oil';

import { type OrganisationChange, organisationChangeView, type Side } from '../changeViews';

type OrganisationChangeDetailProps = { title: string; userAccountChangeId: string; side: Side };

/** Details of a balance change on an organisation's account. */
export const OrganisationChangeDetail = ({ title, userAccountChangeId, side }: OrganisationChangeDetailProps) => (
  <RecordDetailPage
    title={`${title}详情`}
    id={userAccountChangeId}
    load={() => api.rebate.queryOrganizationUserAccountChangeDetail<OrganisationChange>({ userAccountChangeId })}
    toDetails={(change) => organisationChangeView(change, title, side)}
  />
);
