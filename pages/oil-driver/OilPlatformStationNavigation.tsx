import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { _ } from '@/app/utils';
import { StationMapPage } from '@/business/stations';

import { displayFieldsOf, type Station, stationTypeCodesByCardKind } from './stations';

const markerIcons = ['icon_cnpc_station', 'icon_qv_oil_station'];

/**
 * The distance between the phone and a station in kilometres, accurate to a metre. Undefined if one of the two
 * positions is unknown.
 */
function calculateDistanceKm(
  { gdLatitude, gdLongitude }: Station,
  phonePosition?: { latitude: number; longitude: number },
) {
  if (!phonePosition || !gdLatitude || !gdLongitude) return;
  return Number(
    _.getDistance(phonePosition.latitude, phonePosition.longitude, Number(gdLatitude), Number(gdLongitude), 3),
  );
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
      markerIcon={markerIcons[current]}
      displayFieldsOf={displayFieldsOf}
      findStations={async (center, phonePosition) => {
        const fields = { pageSize: 1000, pageNo: 1, ...center, stationTypeList: stationTypeCodesByCardKind[current] };
        const reply = await api.rebate.pageOilStation(fields);
        if (!reply.success) return;
        const stations = reply.data?.list ?? [];
        // The service returns the distances from the place in the request, but the driver may be somewhere else. In
        // that case, calculate the distances from the phone.
        return center === phonePosition
          ? stations
          : stations.map((station) => ({ ...station, distince: calculateDistanceKm(station, phonePosition) }));
      }}
      moreText="更多油站"
      onMorePress={() => goTo('OilPlatformMoreStation', { current })}
      directionsText="去加油"
      onSearch={() => goTo('StationMapSearchAdress', { current })}
    />
  );
}
