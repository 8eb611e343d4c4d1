import { goBack, sendEvent } from '@/app/navigation';
import { MapPointPicker } from '@/business/places';

/** Finds the place of a delivery address. */
export const WholesaleAddressMap = () => (
  <MapPointPicker
    onPick={(place) => {
      sendEvent('WholesaleAddOrEdit', place);
      goBack();
    }}
  />
);
