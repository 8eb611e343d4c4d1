import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage, toCardBalanceChangeDetails } from '@/business/oil';
import { useServerData } from '@/common';

/** Details of a balance change on a Shell card. The amount comes from the list. */
export function QvyhShellEntAccountDetail({ route }: ScreenProps<'QvyhShellEntAccountDetail'>) {
  const { userAccountChangeId, title, item } = route.params;
  return (
    <RecordDetailPage
      title={`${title}详情`}
      result={useServerData(api.energy.queryUserAccountChangeDetail, { userAccountChangeId })}
      toDetails={(record) => toCardBalanceChangeDetails({ ...item, ...record }, title, false)}
    />
  );
}
