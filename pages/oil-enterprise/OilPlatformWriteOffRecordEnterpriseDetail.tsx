/*
 * Loads one fuel purchase by its verification record id and passes it to the shared detail page.
 * The title is fixed, so it does not depend on the record or on the loading state.
 */
import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';
import { useServerData } from '@/common';

import { toWriteOffDetails } from './writeOffDetails';

/** Details of a fuel purchase that was made with a sub-card. */
export function OilPlatformWriteOffRecordEnterpriseDetail({
  route,
}: ScreenProps<'OilPlatformWriteOffRecordEnterpriseDetail'>) {
  const { verificationRecordId } = route.params;
  return (
    <RecordDetailPage
      title={'核销详情'}
      result={useServerData(api.rebate.verificationDetail, { verificationRecordId })}
      toDetails={(record) => toWriteOffDetails(record)}
    />
  );
}
