/*
 * Turns one balance change into a `RecordRow`: `changeOf` supplies the signed amount's text and
 * color, and the line below holds the time and the new balance.
 */
import dayjs from 'dayjs';

import { RecordRow } from './RecordRow';
import { changeOf, type Coded, yuan } from './records';

export type ChangeRecord = {
  money?: string;
  createTime?: string;
  afterBalanceMoney?: string | number;
};

/**
 * The check matters because `dayjs(undefined)` means the current time, which would pass for a real
 * record time.
 */
export const fullTime = (time?: string) => (time ? dayjs(time).format('YYYY-MM-DD HH:mm:ss') : '');

type ChangeRowProps = { type?: Coded; change: ChangeRecord; onClick?: () => unknown };

/** One change to an account's balance, with the new balance. */
export function ChangeRow({ type, change: { money, createTime, afterBalanceMoney }, onClick }: ChangeRowProps) {
  const { amount, color } = changeOf(money);
  const balance = yuan(afterBalanceMoney);
  return (
    <RecordRow
      title={type?.name}
      amount={amount}
      amountColor={color}
      lines={[[fullTime(createTime), balance && `余额:${balance}`]]}
      onClick={onClick}
    />
  );
}
