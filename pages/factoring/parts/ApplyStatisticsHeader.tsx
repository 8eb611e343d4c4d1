/*
 * Renders the top of a page from its props alone, without loading anything itself. The activation
 * banner and the two figures are independent: the banner depends on `notOpened`, the figures on
 * `statistics`. Until the statistics arrive, the number of applications is shown as "--". After
 * that a missing number counts as 0, so the user can tell "not loaded" from "none today".
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { formatSum } from '@/business/loan';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { Statistics } from '../apiTypes';

/**
 * The parent owns the data and the navigation.
 */
type ApplyStatisticsHeaderProps = {
  /** Undefined until the statistics have loaded. */
  statistics?: Statistics;
  /**
   * Shows the banner if true. It doesn't wait for the statistics, so the banner can appear above
   * figures that are still loading.
   */
  notOpened: boolean;
  /**
   * Called when the banner is tapped, so it has no effect while `notOpened` is false.
   */
  goToOpen: () => unknown;
};

/** Shows a company's insurance statistics and, if factoring is not active, an invitation to activate it. */
export const ApplyStatisticsHeader = ({ statistics, notOpened, goToOpen }: ApplyStatisticsHeaderProps) => (
  <View style={styles.header}>
    {notOpened ? (
      <Touchable accessibilityRole="button" onPress={goToOpen} style={styles.banner}>
        <Picture name="iconPayWhite" size={px2dp(56)} />
        <View style={styles.textColumn}>
          <Text style={styles.bannerTitle}>开通保险保理</Text>
          <Text style={styles.bannerText}>保费先由保理公司垫付，再分期归还</Text>
        </View>
        <Picture name="iconRightWhite" size={px2dp(28)} />
      </Touchable>
    ) : null}
    <View style={styles.card}>
      <View style={styles.statistic}>
        <Text style={styles.label}>今日申请(单)</Text>
        <Text style={styles.value}>{statistics ? (statistics.todayApplyCount ?? 0) : '--'}</Text>
      </View>
      <View style={[styles.statistic, styles.leftBorder]}>
        <Text style={styles.label}>累计保理融资(元)</Text>
        <Text style={styles.value}>{formatSum(statistics !== undefined, statistics?.agencyApplyAmount)}</Text>
      </View>
    </View>
  </View>
);

/**
 * `paddingBottom: 0` overrides the general padding of the header, so the distance to the content
 * below is up to that content. Both statistics have `flex: 1` and so share the card's width
 * equally.
 */
const styles = StyleSheet.create({
  header: { gap: px2dp(20), padding: px2dp(24), paddingBottom: 0 },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(20),
    padding: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.primary4,
  },
  textColumn: { flex: 1 },
  bannerTitle: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text1 },
  bannerText: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.primary1 },
  card: { flexDirection: 'row', paddingVertical: px2dp(28), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  statistic: { flex: 1, alignItems: 'center', gap: px2dp(8) },
  leftBorder: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: Colors.border1 },
  label: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  value: { fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold', color: Colors.text6 },
});
