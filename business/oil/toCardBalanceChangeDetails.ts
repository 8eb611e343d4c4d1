import type { Amount, EnumValue } from '@/app/utils';

import type { BalanceChange } from './BalanceChangeRow';
import type { RecordDetails } from './RecordDetailPage';
import { formatYuanIfKnown, withoutSign } from './records';
import type { BusinessTransaction } from './transactionRowBuilders';

/** A change to the balance of one sub-card, with the known details of the business transaction behind it. */
export type CardBalanceChange = BalanceChange & {
  userBusinessType?: EnumValue;
  businessDetailVO?: (BusinessTransaction & { stationName?: string; oilLabel?: string; oilCount?: Amount }) | null;
};

/**
 * Describes a change to a sub-card's balance. Allocations from some accounts don't have the fields for purpose and
 * route.
 */
export function toCardBalanceChangeDetails(
  change: CardBalanceChange,
  title: string,
  hasPurposes = true,
): RecordDetails {
  const { money, createTime, afterBalanceMoney, businessDetailVO } = change;
  const transaction = businessDetailVO ?? {};
  const isRefuelOrRefund = Boolean(transaction.stationName);
  const concernsAllocation = Boolean(transaction.distributionOrderNo);
  return {
    icon: 'iconSuccessGreen',
    state: `已${title}`,
    amount: `¥${withoutSign(money)}`,
    caption: '金额',
    rows: [
      isRefuelOrRefund && ['油站', transaction.stationName],
      isRefuelOrRefund && ['油品', transaction.oilLabel],
      isRefuelOrRefund && ['加油升数', transaction.oilCount && `${transaction.oilCount}L`],
      concernsAllocation && ['拨油单号', transaction.distributionOrderNo],
      concernsAllocation && hasPurposes && ['拨油用途', transaction.purposeName],
      concernsAllocation && hasPurposes && ['路线标识', transaction.roadMarkName],
      ['操作人', transaction.updateUserName],
      ['操作时间', createTime],
      ['变动后余额', formatYuanIfKnown(afterBalanceMoney)],
      ['备注', transaction.remark],
    ],
    proof: concernsAllocation ? (transaction.proof ?? null) : undefined,
    notes: [Boolean(transaction.backReason) && ['收回理由:', transaction.backReason]],
  };
}
