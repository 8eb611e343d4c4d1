import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';
import { useServerData } from '@/common';

import { toTransactionDetails } from './writeOffDetails';

/** Details of a transaction on a driver's account for the platform's own stations. */
export function OilPlatformBalanceChangeDetailQvyz({ route }: ScreenProps<'OilPlatformBalanceChangeDetailQvyz'>) {
  const { transactionId, title } = route.params;
  return (
    <RecordDetailPage
      title={`${title}详情`}
      result={useServerData(api.energy.queryTransactionDetail, { transactionId })}
      toDetails={(record) => toTransactionDetails(record, title)}
    />
  );
}
