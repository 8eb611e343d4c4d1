/*
 * Combines two sources for one balance change: the list row from the route gives the title, icon,
 * state, amount and caption, and the loaded detail gives the rows.
 */
import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { describeBalanceChange, RecordDetailPage } from '@/business/oil';
import { useServerData } from '@/common';

import { balanceChangeKindOf } from './changes';

/** Details of a balance change on the driver's repair account. */
export function DriverRepairDetail({ route }: ScreenProps<'DriverRepairDetail'>) {
  const { userAccountChangeId, userBusinessType, moneyTotal } = route.params.itemDetail;
  // Without a type name, the title shrinks to 详情 and the state to 已; a type named 充值 would give
  // 充值详情 and 已充值.
  const typeName = userBusinessType?.name ?? '';
  const balanceChangeKind = balanceChangeKindOf(userBusinessType);
  return (
    <RecordDetailPage
      title={`${typeName}详情`}
      result={useServerData(api.repair.queryUserAccountChangeDetail, { userAccountChangeId })}
      toDetails={(detail) => ({
        icon: balanceChangeKind?.icon,
        state: `已${typeName}`,
        amount: moneyTotal && describeBalanceChange(moneyTotal).amount.replace(/[ ¥]/g, ''),
        caption: balanceChangeKind?.caption,
        rows: balanceChangeKindOf(detail.userBusinessType)?.toRows(detail) ?? [],
      })}
    />
  );
}
