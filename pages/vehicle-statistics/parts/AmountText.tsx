import type { StyleProp, TextStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { Text } from '@/common';

import { toShortAmount } from '../amounts';

type AmountTextProps = {
  value?: Amount;
  /** Whether large negative amounts are also shown in units of 10,000 (万), like large positive ones. */
  shortensLosses?: boolean;
  /** The text between the number and its unit. */
  separator?: string;
  style?: StyleProp<TextStyle>;
};

/** An amount, formatted like all amounts in the statistics, with its unit in small type. */
export function AmountText({ value, shortensLosses, separator = '', style }: AmountTextProps) {
  const { text, unit } = toShortAmount(value, shortensLosses);
  return (
    <Text numberOfLines={1} style={style}>
      {text}
      {unit ? <Text style={[style, { fontSize: px2dp(22) }]}>{`${separator}${unit}`}</Text> : null}
    </Text>
  );
}
