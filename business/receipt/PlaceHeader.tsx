import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { GradientBadge } from '@/common/tags/GradientBadge';

import { placeTypeOf } from './records';

type PlaceHeaderProps = {
  /** The type of the place: see `placeTypeOf`. */
  type: number;
  address?: string;
  /** Its index among several places of the same type, starting at 0. */
  index?: number;
};

/** The heading above the fields for one place of a waybill. */
export function PlaceHeader({ type, address, index }: PlaceHeaderProps) {
  const { title, tips, colors } = placeTypeOf({ type });
  return (
    <View style={styles.header}>
      <GradientBadge tips={tips} colors={colors} />
      <Text style={styles.title}>{`${title}${index === undefined ? '' : index + 1}`}</Text>
      {/* Similar addresses often differ only at the end, such as in the number of a warehouse. Browsers ignore `head`. */}
      <Text numberOfLines={1} ellipsizeMode="head" style={styles.address}>
        {address}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12), minHeight: px2dp(88) },
  title: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  address: { flex: 1, marginLeft: px2dp(16), fontSize: px2dp(26), color: Colors.text4, textAlign: 'right' },
});
