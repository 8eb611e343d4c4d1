/*
 * Renders one pressable line of a list of items to check. The overdue label depends only on
 * `reportState` being falsy, so an item whose state is null or absent is marked just like one with
 * false.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { CheckItem } from '../checks';

/**
 * `isFirst` leaves out the line above the row, so that lines appear only between rows: of three
 * rows, the second and the third draw one.
 */
type CheckItemRowProps = { item: CheckItem; isFirst: boolean; onClick: () => unknown };

/** Shows an item to check, and whether its report is overdue. */
export const CheckItemRow = ({ item, isFirst, onClick }: CheckItemRowProps) => (
  <Touchable accessibilityRole="button" onPress={onClick} style={[styles.row, isFirst ? null : styles.withDivider]}>
    <Picture name="iconTaskBlue" size={px2dp(40)} />
    <Text numberOfLines={1} style={styles.name}>
      {item.configName}
    </Text>
    {item.reportState ? null : (
      <>
        <Picture name="iconWaringRed" size={px2dp(28)} />
        <Text style={styles.overdue}>逾期未报</Text>
      </>
    )}
    <Picture name="iconRightGray" size={px2dp(28)} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    minHeight: px2dp(108),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
  },
  withDivider: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.border1 },
  name: { flex: 1, fontSize: px2dp(30), color: Colors.text6 },
  overdue: { fontSize: px2dp(26), color: Colors.danger4 },
});
