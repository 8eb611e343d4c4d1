import { goBack, type ScreenProps, sendEvent } from '@/app/navigation';
import { QVHeader, QVSafeAreaView } from '@/common';
import type { FreightAddress } from '@/common/freight';
import { MapPointPicker } from '@/common/places';

import { CustomerAddressPanel } from './parts/CustomerAddressPanel';

/** Picks an address: a point of the map, or one of the customer's own. */
export function SelectAddressDispatcher({ route }: ScreenProps<'SelectAddressDispatcher'>) {
  const { selectType, type, index, ownerId, custName } = route.params;

  function take(item: FreightAddress & { name?: string }) {
    sendEvent('sourceAddOrEdit', { item, index, type });
    sendEvent('addOrEditPage', { addressDetail: item, indexFlag: index, addressTypeFlag: type });
    sendEvent('selectAddressDispatcher', { item, index, type });
    goBack();
  }
  if (selectType === 'map') return <MapPointPicker onPick={take} />;
  return (
    <QVSafeAreaView>
      <QVHeader title="客户地址" />
      <CustomerAddressPanel ownerId={ownerId} custName={custName} type={type} onTake={take} />
    </QVSafeAreaView>
  );
}
