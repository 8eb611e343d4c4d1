import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type RouteName, runCancellable, tip, useDeviceResult } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import {
  AddAddressRow,
  AddressBlock,
  type AddressKind,
  createAddress,
  type FreightAddress,
  type FreightAddresses,
  PlaceLine,
  regionOf,
} from '@/business/freight';
import { bizComponents, toRegionFields } from '@/common';

import { addressFieldsOf, isSamePlace, regionAndStreetFieldsOf, toStreetFields } from '../places';

type PlacesSectionProps = {
  places: FreightAddresses;
  owner: { ownerId?: string; ownerType?: number | ''; custName?: string };
  /** The form's own route. The address pages return to it. */
  routerFrom: RouteName;
  /** Whether places are selected on the map. */
  usesMap?: boolean;
  /**
   * Whether the places come from a cargo source. If so, places cannot be added or deleted, and their loading and
   * unloading hours cannot be changed.
   */
  isFromSource?: boolean;
  /**
   * Called with a function that updates the latest places. `needsRoadSearch` means that a different route line may be
   * needed afterwards.
   */
  onChange: (change: <Places extends FreightAddresses>(places: Places) => Places, needsRoadSearch?: boolean) => unknown;
  /** Called when the user selects a cargo source instead of an address. */
  onSourceSelect?: (id: string) => unknown;
};

const placeFields = { 1: 'loadAddress', 2: 'unLoadAddress' } as const;

/**
 * The loading and unloading places of a source or an order, selected by region, on the map or from the customer's
 * addresses.
 */
export function PlacesSection({
  places,
  owner,
  routerFrom,
  usesMap,
  isFromSource,
  onChange,
  onSourceSelect,
}: PlacesSectionProps) {
  const [editedPlace, setEditedPlace] = useState<{ kind: AddressKind; index: number }>({ kind: 1, index: 0 });
  const [isRegionPickerOpen, setIsRegionPickerOpen] = useState(false);

  const updatePlace = (kind: AddressKind, index: number, fields: FreightAddress, needsRoadSearch?: boolean) =>
    onChange(
      (previous) => ({
        ...previous,
        [placeFields[kind]]: previous[placeFields[kind]].map((address, addressIndex) =>
          addressIndex === index ? { ...address, ...fields, type: kind } : address,
        ),
      }),
      needsRoadSearch,
    );

  useDeviceResult('setAddress', ({ detail, index = editedPlace.index }) => {
    // An address that the user opens and confirms without changes keeps its coordinates.
    if (detail && !isSamePlace(detail, places[placeFields[editedPlace.kind]][index]))
      updatePlace(editedPlace.kind, index, regionAndStreetFieldsOf(detail), true);
  });
  useDeviceResult(
    'sourceAddOrEdit',
    async ({ item: selectedItem, index = editedPlace.index, type = editedPlace.kind }) => {
      if ('sourceCode' in selectedItem) return onSourceSelect?.(selectedItem.id ?? '');
      const kind = type === 2 ? 2 : 1;
      if (!selectedItem.lat && !selectedItem.lgt)
        return updatePlace(kind, index, regionAndStreetFieldsOf(selectedItem), true);
      const reply = await runCancellable(() =>
        api.salesman.getAddressDetail({ latitude: selectedItem.lat, longitude: selectedItem.lgt }),
      );
      if (!reply.success && !selectedItem.provinceId) return tip(reply.msg);
      const fields = addressFieldsOf(selectedItem, reply.success ? reply.data : null);
      // In a source, `name` is the name of the place. In an order, it is the name of the contact.
      updatePlace(
        kind,
        index,
        { ...fields, ...(routerFrom === 'AddOrEditSource' && { name: selectedItem.name }) },
        true,
      );
    },
  );

  function openPlacePicker(kind: AddressKind, index: number) {
    setEditedPlace({ kind, index });
    if (!usesMap) return setIsRegionPickerOpen(true);
    const detail = places[placeFields[kind]][index];
    const pageParams = { index, type: kind, selectType: 'map', routerFrom, ...owner } as const;
    if (detail.province) goTo('AddressInfo', { ...pageParams, detail });
    else goTo('SelectAddressSalesMan', pageParams);
  }
  function openAddressBook(kind: AddressKind, index: number) {
    if (!owner.ownerId) return tip('请先选择客户名');
    setEditedPlace({ kind, index });
    goTo('SelectAddressSalesMan', { index, type: kind, selectType: 'user', routerFrom, ...owner });
  }

  const addPlace = (kind: AddressKind) =>
    onChange(
      (previous) => ({ ...previous, [placeFields[kind]]: [...previous[placeFields[kind]], createAddress(kind)] }),
      true,
    );
  const removePlace = (kind: AddressKind, index: number) =>
    onChange(
      (previous) => ({
        ...previous,
        [placeFields[kind]]: previous[placeFields[kind]].filter((_, addressIndex) => addressIndex !== index),
      }),
      true,
    );

  const renderPlaces = (kind: AddressKind) => (
    <View style={styles.block}>
      {places[placeFields[kind]].map((address, index) => (
        <AddressBlock
          key={index}
          kind={kind}
          index={index}
          address={address}
          placeField={
            <PlaceLine
              kind={kind}
              region={address.city ? regionOf(address) : ''}
              street={address.addressAlias || address.addressDetails}
              usesMap={usesMap}
              canUseAddressBook={Boolean(owner.ownerId)}
              onPlacePress={() => openPlacePicker(kind, index)}
              onAddressBookPress={() => openAddressBook(kind, index)}
              onStreetChange={(street) => updatePlace(kind, index, toStreetFields(street))}
            />
          }
          onChange={(fields) => updatePlace(kind, index, fields)}
          onDelete={isFromSource ? undefined : () => removePlace(kind, index)}
          areHoursRequired={kind === 1}
          areHoursFixed={isFromSource}
          mobilePlaceholder="联系电话"
        />
      ))}
      {isFromSource ? null : <AddAddressRow content={kind === 1 ? '装' : '卸'} onPress={() => addPlace(kind)} />}
    </View>
  );
  return (
    <View style={styles.section}>
      {renderPlaces(1)}
      {renderPlaces(2)}
      <bizComponents.Address
        visible={isRegionPickerOpen}
        changeVisible={() => setIsRegionPickerOpen(false)}
        getAdressData={({ list }) =>
          updatePlace(editedPlace.kind, editedPlace.index, regionAndStreetFieldsOf(toRegionFields(list)))
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: px2dp(20) },
  block: { backgroundColor: Colors.fill1 },
});
