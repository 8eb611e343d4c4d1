/*
 * Loads one balance change by its id and passes it through toOrganisationAccountChangeDetails to
 * the shared detail page.
 */
import { api } from '@/app/api';
import { RecordDetailPage } from '@/business/oil';
import { useServerData } from '@/common';

import { toOrganisationAccountChangeDetails, type Viewer } from '../changeDetails';

/**
 * The title serves twice: 充值 gives the page title 充值详情 and the state 已充值. The viewer selects the
 * rows and amount.
 */
type OrganisationBalanceChangeDetailProps = { title: string; userAccountChangeId: string; viewer: Viewer };

/** Details of a balance change on an organisation's account. */
export const OrganisationBalanceChangeDetail = ({
  title,
  userAccountChangeId,
  viewer,
}: OrganisationBalanceChangeDetailProps) => (
  <RecordDetailPage
    title={`${title}详情`}
    result={useServerData(api.rebate.queryOrganizationUserAccountChangeDetail, { userAccountChangeId })}
    toDetails={(change) => toOrganisationAccountChangeDetails(change, title, viewer)}
  />
);
