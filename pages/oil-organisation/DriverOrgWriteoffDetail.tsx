import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';
import { useServerData } from '@/common';

import { toFuelPurchaseDetails } from './changeDetails';

/** Details of a fuel purchase that was made with an organisation's card. */
export function DriverOrgWriteoffDetail({ route }: ScreenProps<'DriverOrgWriteoffDetail'>) {
  const { title, verificationRecordId, status } = route.params;
  return (
    <RecordDetailPage
      title={`${title}详情`}
      result={useServerData(api.rebate.orgVerificationDetail, { verificationRecordId })}
      toDetails={(purchase) => toFuelPurchaseDetails({ verificationStatus: status, ...purchase }, title)}
    />
  );
}
