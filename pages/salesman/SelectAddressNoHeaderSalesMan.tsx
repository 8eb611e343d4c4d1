import { goBack, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { MapPointPicker } from '@/business/places';

type Props = ScreenProps<'SelectAddressNoHeaderSalesMan'>;

/** Lets the user select a customer's address on the map. */
export const SelectAddressNoHeaderSalesMan = ({ route: { params } }: Props) => (
  <MapPointPicker
    title={null}
    onSelect={(item) => {
      sendDeviceEvent('AddOrEditAdressSalesMan', { item, index: params.index, type: params.type });
      goBack();
    }}
  />
);
