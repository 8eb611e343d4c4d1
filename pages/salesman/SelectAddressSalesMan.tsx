/*
 * Offers two ways to choose an address, and `selectType` decides between them. Both end in
 * `handleSelect`, which sends the address to the waiting form and then leaves the page.
 */
import { View } from 'react-native';

import { goBack, goTo, goToByName, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { type CustomerAddress, CustomerAddressList } from '@/business/customers';
import { MapPointPicker } from '@/business/places';
import { QVHeader } from '@/common';

/** Lets the user select an address for a form: a point on the map, or one of the customer's addresses. */
export function SelectAddressSalesMan({ route }: ScreenProps<'SelectAddressSalesMan'>) {
  const { selectType, type, index, ownerId, ownerType, custName = '', routerFrom } = route.params;

  // `index` and `type` are returned unchanged so that the form knows which of its places to fill.
  // `routerFrom` names the page to go to directly, which matters when another page, such as
  // `AddressInfo`, lies between it and this one.
  function handleSelect(item: CustomerAddress) {
    sendDeviceEvent('sourceAddOrEdit', { item, index, type });
    if (routerFrom) goToByName(routerFrom);
    else goBack();
  }
  // `type` is passed twice: inside `detail` it belongs to the new address, and as `addressType` it
  // goes back to the form with `index`.
  const openAddressForm = () =>
    goTo('AddOrEditAdress', {
      detail: { ownerId, name: custName, ownerType, type },
      type: 'add',
      routerFrom,
      index,
      addressType: type,
    });

  if (selectType === 'map') return <MapPointPicker title="地址选点" onSelect={handleSelect} />;
  return (
    <View style={{ flex: 1 }}>
      <QVHeader title="客户地址" />
      <CustomerAddressList
        ownerId={ownerId}
        custName={custName}
        type={type}
        prefersAlias
        onSelect={handleSelect}
        onAdd={openAddressForm}
      />
    </View>
  );
}
