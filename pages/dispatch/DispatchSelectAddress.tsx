/*
 * Edits one address as a draft in local state and sends it out on confirmation. The draft starts
 * as the address from the route and is replaced by a region choice, or by a place from the
 * selection page, which returns it as a `selectAddressDispatcher` result. The flags from the route
 * go back with the draft unchanged, so the receiver can tell which address it belongs to. Leaving
 * by the header without confirming sends nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goBack, goTo, type ScreenProps, sendDeviceEvent, useDeviceResult } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { type FreightAddress, PlaceFields, toPlaceFields } from '@/business/freight';
import { BottomSubmitBar, HeaderButton, QVHeader } from '@/common';

/**
 * Lets the user select an address for an order or a waybill: by region, on the map, or from the customer's addresses.
 */
export function DispatchSelectAddress({ route }: ScreenProps<'DispatchSelectAddress'>) {
  const { addressTypeFlag, indexFlag, ownerId, custName } = route.params;
  // A region change replaces this whole object too and empties `addressDetails`, since the old
  // street text belongs to the old region.
  const [addressDetail, setAddressDetail] = useState<FreightAddress>(route.params.addressDetail);

  // Replace the previous place completely, especially its coordinates.
  useDeviceResult('selectAddressDispatcher', ({ item, type }) => {
    // The id, name and contact are split off so that `toPlaceFields` gets just the place, then set
    // explicitly. An item without a contact therefore clears the old one.
    const { id, linkMan, linkMobile, name, ...place } = item;
    setAddressDetail({ ...toPlaceFields(place), id, linkMan, linkMobile, AddressName: name, type });
  });

  // Returns a handler, so the type is fixed at render time and the page opens on the press.
  const createPickerHandler = (selectType: 'map' | 'user') => () =>
    goTo('SelectAddressDispatcher', { selectType, type: addressTypeFlag, ownerId, custName });
  function confirm() {
    // The same payload goes out under two event names, so a page that listens for either one
    // receives it. Both are sent before this page closes.
    const result = { addressDetail, indexFlag, addressTypeFlag };
    sendDeviceEvent('transportUpdate', result);
    sendDeviceEvent('addOrEditPage', result);
    goBack();
  }

  return (
    <View style={styles.page}>
      <QVHeader
        title={addressTypeFlag === 1 ? '装货信息' : '卸货信息'}
        renderRight={() => <HeaderButton text="客户地址簿" icon="iconFrame" onClick={createPickerHandler('user')} />}
      />
      <PlaceFields
        address={addressDetail}
        onRegionChange={(region) => setAddressDetail({ ...region, addressDetails: '' })}
        onOpenMap={createPickerHandler('map')}
      />
      <BottomSubmitBar title="确定" onSubmit={confirm} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
