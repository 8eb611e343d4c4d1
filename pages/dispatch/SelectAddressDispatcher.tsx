/*
 * Offers a map or the customer's address list, depending on `selectType`. Both lead to the same
 * handler, which announces the address and closes the page.
 */
import { View } from 'react-native';

import { goBack, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { type CustomerAddress, CustomerAddressList } from '@/business/customers';
import { MapPointPicker } from '@/business/places';
import { QVHeader } from '@/common';

/** Lets the user select an address: a point on the map, or one of the customer's addresses. */
export function SelectAddressDispatcher({ route }: ScreenProps<'SelectAddressDispatcher'>) {
  const { selectType, type, index, ownerId, custName } = route.params;

  // Sends the address under three event names, the second with its own field names. `index` and
  // `type` go back unchanged, so a receiver can tell which address was being edited.
  function selectAddress(item: CustomerAddress) {
    sendDeviceEvent('sourceAddOrEdit', { item, index, type });
    sendDeviceEvent('addOrEditPage', { addressDetail: item, indexFlag: index, addressTypeFlag: type });
    sendDeviceEvent('selectAddressDispatcher', { item, index, type });
    goBack();
  }
  if (selectType === 'map') return <MapPointPicker onSelect={selectAddress} />;
  return (
    <View style={{ flex: 1 }}>
      <QVHeader title="客户地址" />
      <CustomerAddressList ownerId={ownerId} custName={custName ?? ''} type={type} onSelect={selectAddress} />
    </View>
  );
}
