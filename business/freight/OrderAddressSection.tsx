import { StyleSheet, View } from 'react-native';

import { useDeviceResult } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';

import { AddAddressRow } from './AddressBlock';
import {
  type AddressKind,
  addressListKeyOf,
  createAddress,
  type FreightAddress,
  type FreightAddresses,
  toPlaceFields,
  withAddressFields,
} from './addresses';
import { type AddressBookOwner, OrderAddressItem } from './OrderAddressItem';
import { TrailerSwitch } from './TrailerSwitch';

type OrderAddressSectionProps = {
  addresses: FreightAddresses;
  customer: AddressBookOwner;
  /**
   * Receives a function that updates the latest addresses:
   * `onChange={(change) => setOrder((previous) => change(previous))}`.
   */
  onChange: (change: <Lists extends FreightAddresses>(lists: Lists) => Lists) => unknown;
  /** Called when a place has been selected, because the order may now need a different route line. */
  onPlaceSelect?: (addresses: FreightAddresses) => unknown;
  /** Whether the addresses belong to a waybill. If so, they can come from any customer's address book. */
  isWaybill?: boolean;
  /**
   * The trailer of the waybill. Set only in drop-and-hook mode (甩挂): the vehicle couples a trailer at one place and
   * drops it at another.
   */
  trailer?: { carNo?: string; suggestedCarNo?: string; onChange: (carNo: string) => unknown };
};

/**
 * Maps the kind of an address to its `operation` code. A trailer is coupled at a loading place (kind 1, code 2) and
 * dropped at an unloading place (kind 2, code 3).
 */
const trailerOperationsByKind = { 1: 2, 2: 3 } as const;

/** All loading and unloading places of an order or a waybill. The user can change, add and delete them. */
export function OrderAddressSection(props: OrderAddressSectionProps) {
  const { addresses, customer, onChange, onPlaceSelect, isWaybill, trailer } = props;
  const changeAddress = (kind: AddressKind, index: number, fields: FreightAddress) =>
    onChange((previous) => withAddressFields(previous, kind, index, fields));

  useDeviceResult('addOrEditPage', ({ addressDetail, indexFlag, addressTypeFlag }) => {
    const kind = addressTypeFlag === 1 ? 1 : 2;
    if (indexFlag === undefined || !addresses[addressListKeyOf(kind)][indexFlag]) return;
    const placeFields = toPlaceFields(addressDetail);
    changeAddress(kind, indexFlag, placeFields);
    onPlaceSelect?.(withAddressFields(addresses, kind, indexFlag, placeFields));
  });

  const addAddress = (kind: AddressKind) =>
    onChange((previous) => ({
      ...previous,
      [addressListKeyOf(kind)]: [
        ...previous[addressListKeyOf(kind)],
        { ...createAddress(kind), ...(isWaybill && { operation: 1 }) },
      ],
    }));
  function removeAddress(kind: AddressKind, index: number) {
    // If a trailer was to be coupled at the deleted address, also clear the selected trailer.
    if (kind === 1 && addresses.loadAddress[index].operation === trailerOperationsByKind[1]) trailer?.onChange('');
    onChange((previous) => ({
      ...previous,
      [addressListKeyOf(kind)]: previous[addressListKeyOf(kind)].filter((_, otherIndex) => otherIndex !== index),
    }));
  }

  function changeTrailerOperation(kind: AddressKind, index: number, isOn: boolean) {
    changeAddress(kind, index, { operation: isOn ? trailerOperationsByKind[kind] : 1 });
    // After coupling is switched on or off at a loading place, the trailer that was selected before may be wrong, so
    // clear it.
    if (kind === 1) trailer?.onChange('');
  }

  const renderAddresses = (kind: AddressKind) => (
    <View style={styles.block}>
      {addresses[addressListKeyOf(kind)].map((address, index) => (
        <OrderAddressItem
          key={index}
          kind={kind}
          index={index}
          address={address}
          customer={customer}
          needsCustomer={!isWaybill}
          onChange={(fields) => changeAddress(kind, index, fields)}
          onDelete={() => removeAddress(kind, index)}
          areHoursRequired={kind === 1 && Boolean(trailer)}
        >
          {trailer ? (
            <TrailerSwitch
              kind={kind}
              isOn={address.operation === trailerOperationsByKind[kind]}
              onSwitch={(isOn) => changeTrailerOperation(kind, index, isOn)}
              carNo={trailer.carNo}
              onCarNoChange={trailer.onChange}
              suggestedCarNo={trailer.suggestedCarNo}
            />
          ) : null}
        </OrderAddressItem>
      ))}
      <AddAddressRow content={kind === 1 ? '装' : '卸'} onPress={() => addAddress(kind)} />
    </View>
  );
  return (
    <View style={styles.section}>
      {renderAddresses(1)}
      {renderAddresses(2)}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: px2dp(20) },
  block: { backgroundColor: Colors.fill1 },
});
