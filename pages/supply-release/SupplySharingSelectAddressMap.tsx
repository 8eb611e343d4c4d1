import { goBack, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { MapPointPicker } from '@/business/places';

/** Lets the user pick a place on the map for the form that opened this page. */
export const SupplySharingSelectAddressMap = ({ route: { params } }: ScreenProps<'SupplySharingSelectAddressMap'>) => (
  <MapPointPicker
    onSelect={(item) => {
      sendDeviceEvent('sourceAddOrEdit', { item, index: params.index, type: params.type });
      goBack();
    }}
  />
);
