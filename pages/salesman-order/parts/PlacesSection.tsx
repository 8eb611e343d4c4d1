import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type RouteName, runCancellable, tip, useDeviceResult } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import {
  AddAddressRow,
  AddressBlock,
  type AddressKind,
  type FreightAddress,
  type FreightAddresses,
  newAddress,
} from '@/business/freight';
import { bizComponents, toRegionFields } from '@/common';

import { fieldsOf, isSamePlace, regionFieldsOf, type RegionIds, streetFieldsOf } from '../places';

import { PlaceLine } from './PlaceLine';

type PlacesSectionProps = {
  places: FreightAddresses;
  owner: { ownerId?: string; ownerType?: number | string; custName?: string };
  /** The form's own route. The address pages return to it. */
  routerFrom: RouteName;
  /** Whether places are selected on the map. */
  byMap?: boolean;
  /**
   * Whether the places come from a cargo source. If so, places cannot be added or deleted, and their loading and
   * unloading hours cannot be changed.
   */
  isFixed?: boolean;
  /**
   * Called with a function that updates the latest places. `isMoved` means that a different route line may be needed
   * afterwards.
   */
  onChange: (change: <Lists extends FreightAddresses>(lists: Lists) => Lists, isMoved?: boolean) => unknown;
  /** Called when the user selects a cargo source instead of an address. */
  onSource?: (id: string) => unknown;
};

const lists = { 1: 'loadAddress', 2: 'unLoadAddress' } as const;

/**
 * The loading and unloading places of a source or an order, selected by region, on the map or from the customer's
 * addresses.
 */
export function PlacesSection({ places, owner, routerFrom, byMap, isFixed, onChange, onSource }: PlacesSectionProps) {
  const [place, setPlace] = useState<{ kind: AddressKind; index: number }>({ kind: 1, index: 0 });
  const [isPicking, setIsPicking] = useState(false);

  const fill = (kind: AddressKind, index: number, fields: FreightAddress, isMoved?: boolean) =>
    onChange(
      (now) => ({
        ...now,
        [lists[kind]]: now[lists[kind]].map((freightAddress, other) =>
          other === index ? { ...freightAddress, ...fields, type: kind } : freightAddress,
        ),
      }),
      isMoved,
    );

  useDeviceResult('setAddress', ({ detail, index = place.index }) => {
    // An address that the user opens and confirms without changes keeps its coordinates.
    if (detail && !isSamePlace(detail, places[lists[place.kind]][index]))
      fill(place.kind, index, regionFieldsOf(detail), true);
  });
  useDeviceResult('sourceAddOrEdit', async ({ item: picked, index = place.index, type = place.kind }) => {
    if ('sourceCode' in picked) return onSource?.(picked.id ?? '');
    const kind = type === 2 ? 2 : 1;
    if (!picked.lat && !picked.lgt) return fill(kind, index, regionFieldsOf(picked), true);
    const reply = await runCancellable(() =>
      api.salesman.getAddressDetail<RegionIds | null>({ latitude: picked.lat, longitude: picked.lgt }),
    );
    if (!reply.success && !picked.provinceId) return tip(reply.msg);
    const fields = fieldsOf(picked, reply.success ? reply.data : null);
    // In a source, `name` is the name of the place. In an order, it is the name of the contact.
    fill(kind, index, { ...fields, ...(routerFrom === 'AddOrEditSource' && { name: picked.name }) }, true);
  });

  function openPlace(kind: AddressKind, index: number) {
    setPlace({ kind, index });
    if (!byMap) return setIsPicking(true);
    const detail = places[lists[kind]][index];
    const asked = { index, type: kind, selectType: 'map', routerFrom, ...owner } as const;
    if (detail.province) goTo('AddressInfo', { ...asked, detail });
    else goTo('SelectAddressSalesMan', asked);
  }
  function openBook(kind: AddressKind, index: number) {
    if (!owner.ownerId) return tip('请先选择客户名');
    setPlace({ kind, index });
    goTo('SelectAddressSalesMan', { index, type: kind, selectType: 'user', routerFrom, ...owner });
  }

  const add = (kind: AddressKind) =>
    onChange((now) => ({ ...now, [lists[kind]]: [...now[lists[kind]], newAddress(kind)] }), true);
  const remove = (kind: AddressKind, index: number) =>
    onChange((now) => ({ ...now, [lists[kind]]: now[lists[kind]].filter((_, other) => other !== index) }), true);

  const block = (kind: AddressKind) => (
    <View style={styles.block}>
      {places[lists[kind]].map((address, index) => (
        <AddressBlock
          key={index}
          kind={kind}
          index={index}
          address={address}
          placeField={
            <PlaceLine
              kind={kind}
              address={address}
              byMap={byMap}
              hasBook={Boolean(owner.ownerId)}
              onPlace={() => openPlace(kind, index)}
              onBook={() => openBook(kind, index)}
              onDetails={(addressDetails) => fill(kind, index, streetFieldsOf(addressDetails))}
            />
          }
          onChange={(fields) => fill(kind, index, fields)}
          onDelete={isFixed ? undefined : () => remove(kind, index)}
          areHoursRequired={kind === 1}
          areHoursFixed={isFixed}
          mobilePlaceholder="联系电话"
        />
      ))}
      {isFixed ? null : <AddAddressRow content={kind === 1 ? '装' : '卸'} onPress={() => add(kind)} />}
    </View>
  );
  return (
    <View style={styles.section}>
      {block(1)}
      {block(2)}
      <bizComponents.Address
        visible={isPicking}
        changeVisible={() => setIsPicking(false)}
        getAdressData={({ list }) => fill(place.kind, place.index, regionFieldsOf(toRegionFields(list)))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: px2dp(20) },
  block: { backgroundColor: Colors.fill1 },
});
