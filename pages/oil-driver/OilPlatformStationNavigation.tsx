import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { _ } from '@/app/utils';
import { StationMapPage } from '@/business/stations';

import { lookOf, type Station, stationTypes } from './stations';

const markers = ['icon_cnpc_station', 'icon_qv_oil_station'];

/**
 * The distance between the phone and a station in kilometres, accurate to a metre. Undefined if one of the two
 * positions is unknown.
 */
function kilometresTo({ gdLatitude, gdLongitude }: Station, phone?: { latitude: number; longitude: number }) {
  if (!phone || !gdLatitude || !gdLongitude) return;
  return Number(_.getDistance(phone.latitude, phone.longitude, Number(gdLatitude), Number(gdLongitude), 3));
}

/**
 * A map of the stations that accept the selected type of fuel card, around the driver or around a place that they
 * searched for.
 */
export function OilPlatformStationNavigation({ route }: ScreenProps<'OilPlatformStationNavigation'>) {
  const { current, latelyOilStation } = route.params;
  return (
    <StationMapPage<Station>
      initialStation={latelyOilStation}
      markerIcon={markers[current]}
      appearanceOf={lookOf}
      findStations={async (place, phone) => {
        const where = { pageSize: 1000, pageNo: 1, ...place, stationTypeList: stationTypes[current] };
        const reply = await api.rebate.pageOilStation<{ list?: Station[] } | null>(where);
        if (!reply.success) return;
        const stations = reply.data?.list ?? [];
        // The service returns the distances from the place in the request, but the driver may be somewhere else. In
        // that case, calculate the distances from the phone.
        return place === phone
          ? stations
          : stations.map((station) => ({ ...station, distince: kilometresTo(station, phone) }));
      }}
      moreText="更多油站"
      onMore={() => goTo('OilPlatformMoreStation', { current })}
      driveText="去加油"
      onSearch={() => goTo('StationMapSearchAdress', { current })}
    />
  );
}
