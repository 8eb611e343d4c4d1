import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, TextInput, Touchable } from '@/common';
import { Picture } from '@/images';
import { Icon } from '@/ui-kit';

import type { AddressKind } from './addresses';

type PlaceLineProps = {
  kind: AddressKind;
  /** Province, city and district. Empty until the user has selected them. */
  region: string;
  street?: string | null;
  /** Whether places are selected on the map. */
  usesMap?: boolean;
  /** Whether a customer is selected, so their saved addresses can be used. */
  canUseAddressBook: boolean;
  onPlacePress: () => unknown;
  onAddressBookPress: () => unknown;
  onStreetChange: (street: string) => unknown;
};

/**
 * The region and street of an address. Unless places are selected on the map, there is also a button for the customer's
 * saved addresses.
 */
export function PlaceLine({
  kind,
  region,
  street,
  usesMap,
  canUseAddressBook,
  onPlacePress,
  onAddressBookPress,
  onStreetChange,
}: PlaceLineProps) {
  const color = canUseAddressBook ? Colors.primary4 : Colors.text3;
  return (
    <>
      <View style={styles.place}>
        <Touchable accessibilityRole="button" onPress={onPlacePress} style={styles.region}>
          <Text style={[styles.text, !region && styles.placeholder]}>
            <Text style={styles.requiredMark}>*</Text>
            {region || `请选择${kind === 1 ? '发' : '卸'}货省/市/区`}
          </Text>
          {usesMap && street ? <Text style={styles.street}>{street}</Text> : null}
        </Touchable>
        {usesMap ? null : (
          <TextInput
            accessibilityLabel={`${kind === 1 ? '装' : '卸'}货详细地址`}
            value={street ?? ''}
            onChangeText={onStreetChange}
            placeholder="请输入详细地址"
            style={styles.input}
          />
        )}
      </View>
      {usesMap ? (
        <Picture name="iconRightGray02" size={px2dp(24)} />
      ) : (
        <Touchable accessibilityRole="button" onPress={onAddressBookPress} style={styles.addressBook}>
          <Icon name="qvor-icon-address-book" size={40} color={color} />
          <Text style={[styles.addressBookText, { color }]}>客户地址</Text>
        </Touchable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, marginLeft: px2dp(16), paddingVertical: px2dp(8) },
  region: { minHeight: px2dp(64), justifyContent: 'center' },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  placeholder: { color: Colors.text2 },
  requiredMark: { color: Colors.danger4 },
  street: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  input: { height: px2dp(64), paddingVertical: 0, fontSize: px2dp(28), color: Colors.text5 },
  addressBook: {
    alignItems: 'center',
    gap: px2dp(4),
    paddingLeft: px2dp(24),
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: Colors.border2,
  },
  addressBookText: { fontSize: px2dp(22), lineHeight: px2dp(32) },
});
