/*
 * Renders a heading with a button for clearing the list, then one tappable card for each row. It
 * keeps no state: a tap passes the row to `onSelect`, the button calls `onClear`, and the cards
 * change only when the parent passes new `rows`. Rows appear in the order given and are keyed by
 * position. With no rows, the heading and the button remain.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { regionOf } from '@/business/freight';
import type { SourceAddress } from '@/business/source';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

/**
 * `onSelect` receives the very object from `rows`, not only the parts that the card displays.
 * `onClear` runs directly on the press and its result isn't used here, so asking for confirmation
 * or handling a failure is up to the parent.
 */
type UsedAddressesProps = { rows: SourceAddress[]; onSelect: (row: SourceAddress) => void; onClear: () => unknown };

/** Places from earlier sources. Tapping a place selects it together with its hours. */
export const UsedAddresses = ({ rows, onSelect, onClear }: UsedAddressesProps) => (
  <>
    <View style={styles.head}>
      <Text style={styles.title}>历史地址</Text>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="清空历史地址"
        onPress={onClear}
        style={styles.clearButton}
      >
        <Picture name="iconDeleteGray" />
        <Text style={styles.smallText}>清空</Text>
      </Touchable>
    </View>
    {rows.map((row, index) => (
      <Touchable key={index} accessibilityRole="button" onPress={() => onSelect(row)} style={styles.address}>
        <Picture name="iconPositionGray" size={px2dp(32)} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.region}>
            {regionOf(row)}
          </Text>
          <Text style={styles.smallText}>{row.addressDetails}</Text>
        </View>
      </Touchable>
    ))}
  </>
);

const styles = StyleSheet.create({
  head: {
    height: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(32),
  },
  title: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  address: {
    flexDirection: 'row',
    marginHorizontal: px2dp(24),
    marginBottom: px2dp(16),
    padding: px2dp(24),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill1,
  },
  texts: { flex: 1, marginLeft: px2dp(16) },
  region: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6 },
  clearButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  smallText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
});
