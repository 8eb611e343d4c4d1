import { _ } from '@/app/utils';

/** An amount as it is being typed: digits, one point, at most so many decimals. */
export const typedAmount = (text: string, decimals = 3) =>
  _.clearDotNumTo2(_.clearNoNum(text).replace(/^\./, ''), decimals);
