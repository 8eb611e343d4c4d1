/*
 * Provides the numbered frame for a cost record and, built on it, the box for fuel and urea.
 * `CostBox` decides only about the header, the frame and the optional amount; what is in the body
 * comes from its caller as `children`. `FuelBox` fills it with three figures and opens the
 * record's details when the header is pressed.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { StatRow, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { Cost } from '../trips';

/**
 * Two parts depend on optional properties. Without `onClick`, the header is disabled, has no
 * button role and does not offer details. The column for the amount is left out only if `money` is
 * undefined; null or 0 still shows it.
 */
type CostBoxProps = {
  /** The index in the list, from 0. */
  num: number;
  title: string;
  /** Opens the details of the record. */
  onClick?: () => unknown;
  /** The amount, shown to the right of the record. */
  money?: Amount;
  children: ReactNode;
};

/** A box with one cost record. */
export const CostBox = ({ num, title, onClick, money, children }: CostBoxProps) => (
  <View style={styles.box}>
    <Touchable accessibilityRole={onClick && 'button'} disabled={!onClick} onPress={onClick} style={styles.header}>
      <Text style={styles.badge}>{num + 1}</Text>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {onClick ? (
        <>
          <Text style={styles.smallText}>查看详情</Text>
          <Picture name="iconRightGray02" size={px2dp(24)} />
        </>
      ) : null}
    </Touchable>
    <View style={styles.body}>
      <View style={styles.fill}>{children}</View>
      {money === undefined ? null : (
        <View style={styles.money}>
          <Text style={styles.amount}>{money}</Text>
          <Text style={styles.smallText}>金额(元)</Text>
        </View>
      )}
    </View>
  </View>
);

/**
 * The title joins the time, the separator and the filling state: "2026-01-31 08:00" with `isFull`
 * 1 gives "2026-01-31 08:00-加满". The number 1 and the string "1" both count as full, and every
 * other value, also an absent one, as not full.
 */
type FuelBoxProps = {
  num: number;
  /**
   * The volume, the amount and the mileage appear as "--" if they are absent, empty or the number
   * 0.
   */
  cost: Cost;
  /** The separator between the time and the text that says whether the tank was filled. */
  separator?: string;
};

/** A cost record for fuel or urea. */
export const FuelBox = ({ num, cost, separator = '-' }: FuelBoxProps) => (
  <CostBox
    num={num}
    title={`${cost.costTime ?? ''}${separator}${String(cost.isFull) === '1' ? '加满' : '不加满'}`}
    onClick={() => goTo('CarManagementExOilDetail', { costOilId: cost.costOilId })}
  >
    <StatRow
      stats={[
        ['加注升数(升)', cost.oilCount || '--'],
        ['加注金额(元)', cost.money || '--'],
        ['表显里程(km)', cost.mileage || '--'],
      ]}
    />
  </CostBox>
);

/**
 * `box` has its margin at the top, so the first box in a list is also moved down, unless its
 * container compensates for that. `minWidth: 0` lets long content shrink instead of pushing the
 * amount out of the box.
 */
const styles = StyleSheet.create({
  box: {
    marginTop: px2dp(20),
    padding: px2dp(20),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.border1,
    borderRadius: px2dp(12),
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  badge: {
    minWidth: px2dp(36),
    borderRadius: px2dp(18),
    overflow: 'hidden',
    backgroundColor: Colors.primary4,
    fontSize: px2dp(22),
    lineHeight: px2dp(36),
    color: Colors.text1,
    textAlign: 'center',
  },
  title: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  body: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1, minWidth: 0 },
  money: { marginLeft: px2dp(20), alignItems: 'center' },
  amount: { fontSize: px2dp(32), lineHeight: px2dp(46), fontWeight: 'bold', color: Colors.text6 },
  smallText: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
});
