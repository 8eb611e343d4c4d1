import dayjs from 'dayjs';

import { RecordRow } from './RecordRow';
import { changeOf, type Coded } from './records';

export type ChangeRecord = {
  money?: string;
  createTime?: string;
  afterBalanceMoney?: string | number;
};

export const fullTime = (time?: string) => (time ? dayjs(time).format('YYYY-MM-DD HH:mm:ss') : '');

const isMissing = (value: unknown) => value === undefined || value === null;

type ChangeRowProps = { type?: Coded; change: ChangeRecord; onClick?: () => unknown };

/** One change of an account, with what it held afterwards. */
export function ChangeRow({ type, change: { money, createTime, afterBalanceMoney }, onClick }: ChangeRowProps) {
  const { amount, color } = changeOf(money);
  return (
    <RecordRow
      title={type?.name}
      amount={amount}
      amountColor={color}
      lines={[[fullTime(createTime), isMissing(afterBalanceMoney) ? '' : `余额:¥${afterBalanceMoney}`]]}
      onClick={onClick}
    />
  );
}
