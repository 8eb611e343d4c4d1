import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { _ } from '@/app/utils';
import { StationMapPage } from '@/business/stations';

import { lookOf, type Station, stationTypes } from './stations';

const markers = ['icon_cnpc_station', 'icon_qv_oil_station'];

/** How far a station is from the phone, to the metre, as long as both places are known. */
function kilometresTo({ gdLatitude, gdLongitude }: Station, phone?: { latitude: number; longitude: number }) {
  if (!phone || !gdLatitude || !gdLongitude) return;
  return Number(_.getDistance(phone.latitude, phone.longitude, Number(gdLatitude), Number(gdLongitude), 3));
}

/** The stations that take a kind of card, around the driver or around a place that he has searched for. */
export function OilPlatformStationNavigation({ route }: ScreenProps<'OilPlatformStationNavigation'>) {
  const { current, latelyOilStation } = route.params;
  return (
    <StationMapPage<Station>
      first={latelyOilStation}
      marker={markers[current]}
      lookOf={lookOf}
      find={async (place, phone) => {
        const where = { pageSize: 1000, pageNo: 1, ...place, stationTypeList: stationTypes[current] };
        const reply = await api.rebate.pageOilStation<{ list?: Station[] } | null>(where);
        if (!reply.success) return;
        const stations = reply.data?.list ?? [];
        // The service counts from the place that it is asked about.
        return place === phone ? stations : stations.map((one) => ({ ...one, distince: kilometresTo(one, phone) }));
      }}
      moreText="更多油站"
      onMore={() => goTo('OilPlatformMoreStation', { current })}
      driveText="去加油"
      onSearch={() => goTo('StationMapSearchAdress', { current })}
    />
  );
}
