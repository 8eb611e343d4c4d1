/*
 * Renders a required form row for an address that the caller holds, and hands each press back to
 * the caller. With an address it shows the region in bold, the street and, if customAddressOf
 * returns some text, that text as a third line. Province, city and district are filtered before
 * they are joined, so an empty one leaves no double space.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { customAddressOf, type WholesaleAddress } from '../addresses';

/**
 * Leaving out the address is how the caller says that nothing is selected yet.
 */
type AddressFieldProps = { address?: WholesaleAddress; onPress: () => unknown };

/** Lets the user select the address to which the fuel is delivered. */
export const AddressField = ({ address, onPress }: AddressFieldProps) => (
  <Touchable accessibilityRole="button" onPress={onPress} style={styles.row}>
    <Text style={styles.label}>
      <Text style={styles.star}>*</Text>配送地址
    </Text>
    {address ? (
      <View style={styles.fill}>
        <Text style={[styles.text, styles.region]}>
          {[address.province, address.city, address.district].filter(Boolean).join(' ')}
        </Text>
        <Text style={styles.text}>{address.address}</Text>
        {customAddressOf(address) ? <Text style={styles.text}>{customAddressOf(address)}</Text> : null}
      </View>
    ) : (
      <Text style={[styles.fill, styles.text, styles.placeholder]}>请选择地址</Text>
    )}
    <Picture name="icon_right" size={14} />
  </Touchable>
);

/**
 * fill takes the space between the label and the icon in both cases, so the icon stays at the
 * right edge.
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
  fill: { flex: 1 },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5, textAlign: 'right' },
  region: { fontWeight: 'bold', color: Colors.text6 },
  placeholder: { fontSize: px2dp(30), color: '#CDCBC8' },
});
