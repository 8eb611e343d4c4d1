import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { describeBalanceChange, RecordDetailPage } from '@/business/oil';

import { type ChangeDetail, changeKindOf } from './changes';

/** Details of a balance change on the driver's repair account. */
export function DriverRepairDetail({ route }: ScreenProps<'DriverRepairDetail'>) {
  const { userAccountChangeId, userBusinessType, moneyTotal } = route.params.itemDetail;
  const typeName = userBusinessType?.name ?? '';
  const changeKind = changeKindOf(userBusinessType);
  return (
    <RecordDetailPage
      title={`${typeName}详情`}
      id={userAccountChangeId}
      load={() => api.repair.queryUserAccountChangeDetail<ChangeDetail>({ userAccountChangeId })}
      toDetails={(detail) => ({
        icon: changeKind?.icon,
        state: `已${typeName}`,
        amount: moneyTotal && describeBalanceChange(moneyTotal).amount.replace(/[ ¥]/g, ''),
        caption: changeKind?.caption,
        rows: changeKindOf(detail.userBusinessType)?.toRows(detail) ?? [],
      })}
    />
  );
}
