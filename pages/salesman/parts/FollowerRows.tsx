/*
 * Renders an editable row for each contact and a button that adds an empty one. It keeps no state
 * of its own: typing, deleting and adding each pass a new array to `onChange`, and the inputs show
 * the result only once the parent hands it back. Rows left empty are not removed here;
 * `toCustomerRecord` drops them.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { ShipmentContact } from '@/business/customers';
import { Text, TextInput, Touchable } from '@/common';
import { Picture } from '@/images';

/**
 * The array is read-only, so a change has to produce a copy.
 */
type FollowerRowsProps = { followers: readonly ShipmentContact[]; onChange: (followers: ShipmentContact[]) => void };

/**
 * The form rows for a customer's shipment contacts (跟进人), who keep track of its shipments. Names in the code say
 * "follower".
 */
export function FollowerRows({ followers, onChange }: FollowerRowsProps) {
  // Merges the fields into the row at this position, so typing a mobile number keeps the name.
  // Contacts are told apart by position alone, which keeps two rows with equal contents separate.
  const change = (position: number, fields: ShipmentContact) =>
    onChange(followers.map((follower, index) => (index === position ? { ...follower, ...fields } : follower)));
  return (
    <View style={styles.box}>
      {followers.map(({ name, mobile }, position) => (
        <View key={position} style={styles.row}>
          <TextInput
            placeholder="跟进人姓名"
            value={name ?? ''}
            onChangeText={(text) => change(position, { name: text })}
            style={[styles.field, styles.name]}
          />
          <TextInput
            placeholder="联系电话"
            keyboardType="phone-pad"
            value={mobile ?? ''}
            onChangeText={(text) => change(position, { mobile: text })}
            style={styles.field}
          />
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="删除跟进人"
            hitSlop={8}
            onPress={() => onChange(followers.filter((_, index) => index !== position))}
            style={styles.deleteButton}
          >
            <Picture name="iconDeleteCircleRed" size={px2dp(40)} />
          </Touchable>
        </View>
      ))}
      {/* The new key makes this a new button, so that a quick second tap is ignored and does not add another row. */}
      <Touchable
        key={followers.length}
        accessibilityRole="button"
        onPress={() => onChange([...followers, { name: '', mobile: '' }])}
        style={styles.addButton}
      >
        <Picture name="iconAddBlue" size={px2dp(32)} />
        <Text style={styles.addButtonText}>添加跟进人</Text>
      </Touchable>
    </View>
  );
}

/**
 * A hairline is the thinnest line that the device can draw.
 */
const bottomBorder = { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.border1 };
/**
 * `name` follows `field` in the style array and overrides its `flex`, so the two inputs share the
 * width 0.8 to 1. `minWidth: 0` lets them shrink, which leaves room for the delete button.
 */
const styles = StyleSheet.create({
  box: { paddingHorizontal: px2dp(32), backgroundColor: Colors.fill1 },
  row: { ...bottomBorder, height: px2dp(104), flexDirection: 'row', alignItems: 'center', gap: px2dp(20) },
  field: { flex: 1, minWidth: 0, height: '100%', fontSize: px2dp(30), color: Colors.text6 },
  name: { flex: 0.8 },
  deleteButton: { padding: px2dp(8) },
  addButton: { height: px2dp(96), flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px2dp(8) },
  addButtonText: { fontSize: px2dp(28), color: Colors.primary4 },
});
