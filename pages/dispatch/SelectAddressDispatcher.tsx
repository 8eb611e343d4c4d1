import type { Place } from '@/app/host';
import { goBack, type ScreenProps, sendEvent } from '@/app/navigation';
import { QVHeader, QVSafeAreaView } from '@/common';
import type { FreightAddress } from '@/common/freight';

import { CustomerAddressPanel } from './parts/CustomerAddressPanel';
import { MapPointPanel } from './parts/MapPointPanel';

/** A place of the map under the names that addresses have. */
const addressOf = (place: Place) => ({
  ...place,
  lat: place.latitude,
  lgt: place.longitude,
  provinceId: place.provinceCode,
  cityId: place.cityCode,
  district: place.area,
  districtId: place.adCode,
  addressDetails: place.street,
});

/** Picks an address: a point of the map, or one of the customer's own. */
export function SelectAddressDispatcher({ route }: ScreenProps<'SelectAddressDispatcher'>) {
  const { selectType, type, index, ownerId, custName, isHideHeader } = route.params;

  function take(item: FreightAddress & { name?: string }) {
    sendEvent('sourceAddOrEdit', { item, index, type });
    sendEvent('addOrEditPage', { addressDetail: item, indexFlag: index, addressTypeFlag: type });
    sendEvent('selectAddressDispatcher', { item, index, type });
    goBack();
  }
  const isMap = selectType === 'map';
  return (
    <QVSafeAreaView>
      <QVHeader title={isHideHeader ? '' : isMap ? '地图选点' : '客户地址'} />
      {isMap ? (
        <MapPointPanel onTake={(place) => take(addressOf(place))} />
      ) : (
        <CustomerAddressPanel ownerId={ownerId} custName={custName} type={type} onTake={take} />
      )}
    </QVSafeAreaView>
  );
}
