import { goBack, type ScreenProps, sendEvent } from '@/app/navigation';
import { MapPointPicker } from '@/business/places';

/** A place taken from the map, for the form that asked. */
export const SupplySharingSelectAddressMap = ({ route: { params } }: ScreenProps<'SupplySharingSelectAddressMap'>) => (
  <MapPointPicker
    onPick={(item) => {
      sendEvent('sourceAddOrEdit', { item, index: params.index, type: params.type });
      goBack();
    }}
  />
);
