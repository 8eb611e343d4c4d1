import dayjs from 'dayjs';

import type { Amount, EnumValue } from '@/app/utils';

import { RecordRow } from './RecordRow';
import { describeBalanceChange, formatYuanIfKnown } from './records';

export type BalanceChange = {
  /** Negative, such as "-50.00", if money was taken from the account. */
  money?: Amount;
  createTime?: string;
  afterBalanceMoney?: Amount;
};

export const formatDateTime = (time?: string) => (time ? dayjs(time).format('YYYY-MM-DD HH:mm:ss') : '');

type BalanceChangeRowProps = { type?: EnumValue; change: BalanceChange; onClick?: () => unknown };

/** One change to an account's balance, with the new balance. */
export function BalanceChangeRow({
  type,
  change: { money, createTime, afterBalanceMoney },
  onClick,
}: BalanceChangeRowProps) {
  const { amount, color } = describeBalanceChange(money);
  const balance = formatYuanIfKnown(afterBalanceMoney);
  return (
    <RecordRow
      title={type?.name}
      amount={amount}
      amountColor={color}
      lines={[[formatDateTime(createTime), balance && `余额:${balance}`]]}
      onClick={onClick}
    />
  );
}
