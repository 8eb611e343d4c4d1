/*
 * Fetches one balance change by its id and lets the shared detail page display what
 * toOrganisationAccountChangeDetails makes of it.
 */
import { api } from '@/app/api';
import { RecordDetailPage } from '@/business/oil';

import { type OrganisationChange, toOrganisationAccountChangeDetails, type Viewer } from '../changeDetails';

/**
 * The title without its 详情 suffix also goes into the header, and the viewer decides which fields
 * are shown.
 */
type OrganisationChangeDetailProps = { title: string; userAccountChangeId: string; viewer: Viewer };

/** Details of a balance change on an organisation's account. */
export const OrganisationChangeDetail = ({ title, userAccountChangeId, viewer }: OrganisationChangeDetailProps) => (
  <RecordDetailPage
    title={`${title}详情`}
    id={userAccountChangeId}
    load={() => api.rebate.queryOrganizationUserAccountChangeDetail<OrganisationChange>({ userAccountChangeId })}
    toDetails={(change) => toOrganisationAccountChangeDetails(change, title, viewer)}
  />
);
