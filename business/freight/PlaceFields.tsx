/*
 * Shows a region row and a street row for one address and leaves storing changes to the parent.
 * The region row opens the `Address` picker, whose selected list is converted by `toRegionFields`
 * before `onRegionChange` receives it. The street row only calls `onOpenMap`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { FormSelect, toRegionFields } from '@/common';
import { Address } from '@/common/address/Address';

import { type FreightAddress, regionOf } from './addresses';

type PlaceFieldsProps = {
  address: FreightAddress;
  /**
   * Typed by the converter's return value, so the callback follows any change to the region
   * fields.
   */
  onRegionChange: (region: ReturnType<typeof toRegionFields>) => unknown;
  onOpenMap: () => unknown;
};

/** One place in a form. The user selects its region from a list, and its street on the map. */
export function PlaceFields({ address, onRegionChange, onOpenMap }: PlaceFieldsProps) {
  // The only local state. The parent learns of a selected region, not of the picker opening or
  // closing.
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  return (
    <View style={styles.form}>
      <FormSelect
        label="省市区"
        required
        selected={{ value: regionOf(address) }}
        onPress={() => setIsPickerOpen(true)}
        icon={{ picture: 'iconRightGray02' }}
        style={styles.row}
      />
      <FormSelect
        label="详细地址"
        selected={{ value: address.addressDetails }}
        onPress={onOpenMap}
        icon={{ picture: 'iconPositionYellow' }}
        style={styles.row}
      />
      <Address
        visible={isPickerOpen}
        changeVisible={() => setIsPickerOpen(false)}
        getAdressData={({ list }) => onRegionChange(toRegionFields(list))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { flex: 1, padding: px2dp(24) },
  row: { height: px2dp(108), marginBottom: 0, paddingHorizontal: px2dp(24) },
});
