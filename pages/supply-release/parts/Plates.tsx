/*
 * Lays out number plates as tiles, followed by a tile for adding another one. The component holds
 * no state: taps are reported to the parent, which owns the list and passes the changed plates
 * back.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Icon } from '@/ui-kit';

type PlatesProps = {
  /**
   * A locked plate belongs to a vehicle that has signed up. Its tile is faded, has no cross and
   * ignores taps.
   */
  plates: readonly { carNo: string; isLocked?: boolean }[];
  /**
   * Gets the position rather than the plate number, so one of two equal plates can be removed. The
   * React key includes the index for the same reason.
   */
  onRemove: (index: number) => unknown;
  onAdd: () => unknown;
};

/** Yellow number plates, three per row. A tap removes a plate. */
export const Plates = ({ plates, onRemove, onAdd }: PlatesProps) => (
  <View style={styles.plates}>
    {plates.map(({ carNo, isLocked }, index) => (
      <Touchable
        key={`${carNo} ${index}`}
        accessibilityRole="button"
        accessibilityLabel={isLocked ? `${carNo} 已报名` : `移除${carNo}`}
        disabled={isLocked}
        onPress={() => onRemove(index)}
        style={[styles.tile, isLocked && styles.locked]}
      >
        <Text numberOfLines={1} style={styles.carNo}>
          {carNo}
        </Text>
        {isLocked ? null : <Icon name="base-icon-x" size={24} color={Colors.text6} />}
      </Touchable>
    ))}
    <Touchable accessibilityRole="button" onPress={onAdd} style={[styles.tile, styles.addButton]}>
      <Icon name="base-icon-plus" size={24} color={Colors.primary4} />
      <Text style={styles.addText}>添加车牌号</Text>
    </Touchable>
  </View>
);

/**
 * Three tiles of 32% and two gaps of 2% add up to exactly 100%, so a wider tile or gap would break
 * the rows into two. The add button is a tile too: with three plates it starts the second row.
 */
const styles = StyleSheet.create({
  plates: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '2%', rowGap: px2dp(16) },
  tile: {
    width: '32%',
    height: px2dp(64),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(6),
    borderRadius: px2dp(8),
    backgroundColor: '#FFB800',
  },
  locked: { opacity: 0.55 },
  carNo: { flexShrink: 1, fontSize: px2dp(26), fontWeight: 'bold', color: Colors.text6 },
  addButton: { borderWidth: 1, borderColor: Colors.primary4, backgroundColor: Colors.fill1 },
  addText: { fontSize: px2dp(24), color: Colors.primary4 },
});
