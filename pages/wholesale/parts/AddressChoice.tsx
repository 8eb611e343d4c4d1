/*
 * Renders a required form row that can be pressed anywhere and shows either the selected address
 * or a prompt. The region line skips empty parts, so a province and a district without a city are
 * joined by one space. The street follows, and a further line appears only if wordingOf returns
 * some text.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { type WholesaleAddress, wordingOf } from '../addresses';

/**
 * Without an address, the row shows the prompt. The row only reports the press, and the caller
 * changes the selection.
 */
type AddressChoiceProps = { address?: WholesaleAddress; onPress: () => unknown };

/** Lets the user select the address to which the fuel is delivered. */
export const AddressChoice = ({ address, onPress }: AddressChoiceProps) => (
  <Touchable accessibilityRole="button" onPress={onPress} style={styles.row}>
    <Text style={styles.label}>
      <Text style={styles.star}>*</Text>配送地址
    </Text>
    {address ? (
      <View style={styles.place}>
        <Text style={[styles.text, styles.region]}>
          {[address.province, address.city, address.district].filter(Boolean).join(' ')}
        </Text>
        <Text style={styles.text}>{address.address}</Text>
        {wordingOf(address) ? <Text style={styles.text}>{wordingOf(address)}</Text> : null}
      </View>
    ) : (
      <Text style={[styles.place, styles.text, styles.missing]}>请选择地址</Text>
    )}
    <Picture name="icon_right" size={14} />
  </Touchable>
);

/**
 * In the style arrays region and missing come after text, so their colours, and the size in
 * missing, win.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    minHeight: 50,
    paddingVertical: px2dp(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  label: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
  star: { color: Colors.danger4 },
  place: { flex: 1 },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5, textAlign: 'right' },
  region: { fontWeight: 'bold', color: Colors.text6 },
  missing: { fontSize: px2dp(30), color: '#CDCBC8' },
});
