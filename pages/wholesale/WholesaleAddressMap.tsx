import { goBack, sendDeviceEvent } from '@/app/navigation';
import { MapPointPicker } from '@/business/places';

/** Lets the user select the location of a delivery address on the map. */
export const WholesaleAddressMap = () => (
  <MapPointPicker
    onSelect={(place) => {
      sendDeviceEvent('WholesaleAddOrEdit', place);
      goBack();
    }}
  />
);
