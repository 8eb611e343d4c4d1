/*
 * Draws a card with a fixed heading and, below it, a default avatar beside a name and an order
 * count. Both values come straight from the props, and the card has no state or press handling.
 */
import { PixelRatio, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';

/**
 * Both fields may be missing while data loads or is incomplete: the card keeps its heading and
 * avatar, and the texts stay blank. A count of 0 is printed as "成单量 0", because `??` replaces only
 * null and undefined.
 */
type OwnerInfoProps = { tyEnterpriseName?: string; enterpriseWaybillNum?: number | string };

/** Shows the cargo owner's name and number of completed orders. */
export const OwnerInfo = ({ tyEnterpriseName, enterpriseWaybillNum }: OwnerInfoProps) => (
  <View style={styles.card}>
    <Text style={styles.head}>货主信息</Text>
    <View style={styles.row}>
      <Picture name="avatarDefault" size={px2dp(88)} style={styles.picture} />
      <View style={styles.lines}>
        <Text numberOfLines={2} style={styles.name}>
          {tyEnterpriseName}
        </Text>
        <Text style={styles.count}>{`成单量 ${enterpriseWaybillNum ?? ''}`}</Text>
      </View>
    </View>
  </View>
);

/**
 * `1 / PixelRatio.get()` is one physical pixel, for example a third of a layout unit at a ratio of
 * 3. The picture's radius of 44 is half its size of 88, which together with the hidden overflow
 * makes it a circle.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  head: {
    paddingHorizontal: px2dp(24),
    fontSize: px2dp(32),
    lineHeight: px2dp(88),
    fontWeight: '600',
    color: Colors.text6,
    borderBottomWidth: 1 / PixelRatio.get(),
    borderBottomColor: Colors.border1,
  },
  row: { flexDirection: 'row', alignItems: 'center', padding: px2dp(24) },
  picture: { borderRadius: px2dp(44), overflow: 'hidden' },
  lines: { flex: 1, marginLeft: px2dp(20) },
  name: { fontSize: px2dp(32), lineHeight: px2dp(46), color: Colors.text6 },
  count: { fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text3 },
});
