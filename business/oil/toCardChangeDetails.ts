import type { BalanceChange } from './BalanceChangeRow';
import type { BusinessTransaction } from './businessRows';
import type { RecordDetails } from './RecordDetailPage';
import { type EnumValue, formatYuan, withoutSign } from './records';

/** A change to the balance of one sub-card, with the known details of the business transaction behind it. */
export type CardBalanceChange = BalanceChange & {
  userBusinessType?: EnumValue;
  businessDetailVO?: (BusinessTransaction & { stationName?: string; oilLabel?: string; oilCount?: string }) | null;
};

/**
 * Describes a change to a sub-card's balance. Allocations from some accounts don't have the fields for purpose and
 * route.
 */
export function toCardChangeDetails(change: CardBalanceChange, title: string, hasPurposes = true): RecordDetails {
  const { money, createTime, afterBalanceMoney, businessDetailVO } = change;
  const business = businessDetailVO ?? {};
  const isRefuel = Boolean(business.stationName);
  const isAllocation = Boolean(business.distributionOrderNo);
  return {
    icon: 'iconSuccessGreen',
    state: `已${title}`,
    amount: `¥${withoutSign(money)}`,
    caption: '金额',
    rows: [
      isRefuel && ['油站', business.stationName],
      isRefuel && ['油品', business.oilLabel],
      isRefuel && ['加油升数', business.oilCount && `${business.oilCount}L`],
      isAllocation && ['拨油单号', business.distributionOrderNo],
      isAllocation && hasPurposes && ['拨油用途', business.purposeName],
      isAllocation && hasPurposes && ['路线标识', business.roadMarkName],
      ['操作人', business.updateUserName],
      ['操作时间', createTime],
      ['变动后余额', formatYuan(afterBalanceMoney)],
      ['备注', business.remark],
    ],
    proof: isAllocation ? (business.proof ?? null) : undefined,
    reasons: [Boolean(business.backReason) && ['收回理由:', business.backReason]],
  };
}
