import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { formatBalanceChange, RecordDetailPage } from '@/business/oil';

import { type ChangeDetail, kindOf } from './changes';

/** Details of a balance change on the driver's repair account. */
export function DriverRepairDetail({ route }: ScreenProps<'DriverRepairDetail'>) {
  const { userAccountChangeId, userBusinessType, moneyTotal } = route.params.itemDetail;
  const name = userBusinessType?.name ?? '';
  const kind = kindOf(userBusinessType);
  return (
    <RecordDetailPage
      title={`${name}详情`}
      id={userAccountChangeId}
      load={() => api.repair.queryUserAccountChangeDetail<ChangeDetail>({ userAccountChangeId })}
      toDetails={(detail) => ({
        icon: kind?.icon,
        state: `已${name}`,
        amount: moneyTotal && formatBalanceChange(moneyTotal).amount.replace(/[ ¥]/g, ''),
        caption: kind?.caption,
        rows: kindOf(detail.userBusinessType)?.rows(detail) ?? [],
      })}
    />
  );
}
