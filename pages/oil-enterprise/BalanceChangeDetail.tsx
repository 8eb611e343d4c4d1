import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/common/oil';

import { type AccountChange, accountChangeView } from './changeViews';

/** One change of the enterprise's account at the oil company. */
export function BalanceChangeDetail({ route }: ScreenProps<'BalanceChangeDetail'>) {
  const { enterpriseAccountChangeId, title } = route.params;
  return (
    <RecordDetailPage
      title={`${title}详情`}
      id={enterpriseAccountChangeId}
      load={() => api.rebate.entAccountChangeDetail<AccountChange>({ enterpriseAccountChangeId })}
      view={(record) => accountChangeView(record, title)}
    />
  );
}
