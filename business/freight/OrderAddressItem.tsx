/*
 * Builds the place part of an address row and hands it to `AddressBlock` together with the
 * remaining props, including any children. One button opens the page for the place, the other the
 * customer's address book. No result is handled here: the kind and index are sent along so that
 * the answer can be matched to its row, which `OrderAddressSection` does.
 */
import { StyleSheet } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

import { AddressBlock, type AddressBlockProps } from './AddressBlock';
import { regionOf, validateHour } from './addresses';

/** The customer whose address book can be opened. */
export type AddressBookOwner = { id?: string; name?: string };

/**
 * Both omitted props are supplied by this component, so a caller can't pass them.
 */
type OrderAddressItemProps = Omit<AddressBlockProps, 'placeField' | 'validateHour'> & {
  customer: AddressBookOwner;
  /** Whether the address book is available only after a customer has been selected. */
  needsCustomer?: boolean;
};

/** One loading or unloading place in a dispatcher's form. */
export function OrderAddressItem({ customer, needsCustomer, ...blockProps }: OrderAddressItemProps) {
  const { kind, address, index } = blockProps;
  // An order without a customer id has the button disabled. A waybill passes `needsCustomer` as
  // false, so its address book opens even then.
  const canOpenAddressBook = Boolean(customer.id) || !needsCustomer;
  // `indexFlag` and `addressTypeFlag` are the names that the `addOrEditPage` listener in
  // `OrderAddressSection` reads, so keep both sides in step.
  const openPlacePage = () =>
    goTo('DispatchSelectAddress', {
      addressDetail: address,
      indexFlag: index,
      addressTypeFlag: kind,
      ownerId: customer.id,
      custName: customer.name,
    });
  // This page takes the same kind and index under other names: `type` and `index`.
  const openAddressBook = () =>
    goTo('SelectAddressDispatcher', {
      selectType: 'user',
      type: kind,
      index,
      ownerId: customer.id,
      custName: customer.name,
    });
  const placeField = (
    <>
      <Touchable accessibilityRole="button" onPress={openPlacePage} style={styles.place}>
        <Text numberOfLines={1} style={styles.text}>
          {regionOf(address) || '未选择省市区'}
        </Text>
        <Text numberOfLines={1} style={styles.details}>
          {address.addressDetails || '未选择详细地址'}
        </Text>
      </Touchable>
      <Text style={[styles.text, styles.muted]}>|</Text>
      <Touchable
        accessibilityRole="button"
        disabled={!canOpenAddressBook}
        onPress={openAddressBook}
        style={styles.addressBook}
      >
        <Text style={[styles.text, canOpenAddressBook ? styles.link : styles.muted]}>地址簿</Text>
      </Touchable>
    </>
  );
  return <AddressBlock {...blockProps} placeField={placeField} validateHour={validateHour} />;
}

const styles = StyleSheet.create({
  place: { flex: 1, marginLeft: px2dp(16), paddingVertical: px2dp(12) },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  details: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  addressBook: { paddingVertical: px2dp(20), paddingLeft: px2dp(20) },
  link: { color: Colors.primary4 },
  muted: { color: Colors.text2 },
});
