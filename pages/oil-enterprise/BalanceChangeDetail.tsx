/*
 * Fetches one balance change by its id and passes the reply to the shared record page, which
 * builds its rows with `toAccountChangeDetails`.
 */
import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';
import { useServerData } from '@/common';

import { toAccountChangeDetails } from './accountChangeDetails';

/** Details of a balance change on the company's PetroChina account. */
export function BalanceChangeDetail({ route }: ScreenProps<'BalanceChangeDetail'>) {
  // `title` is the name of the change's type, or an empty string if the list had none.
  const { enterpriseAccountChangeId, title } = route.params;
  return (
    <RecordDetailPage
      title={`${title}详情`}
      result={useServerData(api.rebate.entAccountChangeDetail, { enterpriseAccountChangeId })}
      toDetails={(record) => toAccountChangeDetails(record, title)}
    />
  );
}
