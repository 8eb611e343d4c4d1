/*
 * Turns a constant table into a row of equally wide gradient panels, each of which opens its route
 * on a tap. Another link needs only another entry in the table, as long as its route can be opened
 * without parameters.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

/**
 * `as const` keeps the route names as literal types, so `goTo` can check them, and the colour
 * pairs as fixed tuples instead of `string[]`. The route is also the React key, so two entries
 * must not share one.
 */
const entries = [
  { title: '我的承运', description: '管理承运订单', colors: ['#FF9900', '#FAB400'], route: 'SupplySharingMyCarriage' },
  { title: '承运统计', description: '货源费用统计', colors: ['#FF520F', '#FF881A'], route: 'CarriageSourceSummary' },
  { title: '我的运力', description: '管理公司运力', colors: ['#2D5FFF', '#3C91FF'], route: 'SupplySharingMyCapacity' },
] as const;

/**
 * Links from the cargo hall to the sources whose cargo the company transports, to their statistics, and to the
 * company's vehicles.
 */
export const SourceHallEntryBar = () => (
  <View style={styles.bar}>
    {entries.map(({ title, description, colors, route }) => (
      <Touchable key={route} accessibilityRole="button" onPress={() => goTo(route)} style={styles.entry}>
        <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.panel}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.description}>{description}</Text>
        </LinearGradient>
      </Touchable>
    ))}
  </View>
);

/**
 * The panels are centred in the bar, which leaves (130 − 98) / 2 = 16 above and below them. The
 * two lines of text take 38 + 32 = 70 of the 98, so a larger line height soon needs a higher
 * panel.
 */
const styles = StyleSheet.create({
  bar: {
    height: px2dp(130),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    paddingHorizontal: px2dp(24),
    backgroundColor: Colors.fill1,
  },
  entry: { flex: 1 },
  panel: { height: px2dp(98), justifyContent: 'center', paddingLeft: px2dp(20), borderRadius: px2dp(12) },
  title: { fontSize: px2dp(28), lineHeight: px2dp(38), fontWeight: 'bold', color: Colors.text1 },
  description: { fontSize: px2dp(22), lineHeight: px2dp(32), color: Colors.text1 },
});
