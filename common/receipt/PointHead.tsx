/*
 * Looks up the badge and the title for a kind of point and shows them in one line with the
 * address.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { GradientBadge } from '../biz/GradientBadge';

const arrival = ['#F48F25', '#EB2F2F'] as const;
/**
 * Kinds without `colors` pass none to the badge. The value type includes `undefined` so that
 * callers must handle a number that isn't listed.
 */
const points: Record<number, { tips: string; title: string; colors?: readonly [string, string] } | undefined> = {
  1: { tips: '装', title: '装货地' },
  2: { tips: '卸', title: '卸货地', colors: arrival },
  3: { tips: '提', title: '提箱地' },
  4: { tips: '接', title: '接箱地' },
  5: { tips: '回', title: '回箱地', colors: arrival },
};

type PointHeadProps = {
  /** The kind of point, as in `ReceiptRecord`. */
  type: number;
  address?: string;
  /** Its place among several points of the kind, from 0. */
  index?: number;
};

/** Which point of a waybill the fields below it are about. */
export function PointHead({ type, address, index }: PointHeadProps) {
  // An unlisted type, such as 9, is shown as 卸货地. Entry 2 must therefore stay in the table, since
  // the `!` relies on it. The rest of the entry goes to the badge as its props.
  const { title, ...badge } = points[type] ?? points[2]!;
  // Compared with `undefined` because 0 is a valid index: 0 gives "装货地1", and no index gives
  // "装货地".
  return (
    <View style={styles.head}>
      <GradientBadge {...badge} />
      <Text style={styles.title}>{`${title}${index === undefined ? '' : index + 1}`}</Text>
      <Text numberOfLines={1} style={styles.address}>
        {address}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12), minHeight: px2dp(88) },
  title: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  address: { flex: 1, marginLeft: px2dp(16), fontSize: px2dp(26), color: Colors.text4, textAlign: 'right' },
});
