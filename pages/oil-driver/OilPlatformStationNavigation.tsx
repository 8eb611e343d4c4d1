import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { StationMapPage } from '@/business/stations';

import { lookOf, type Station, stationTypes } from './stations';

const markers = ['icon_cnpc_station', 'icon_qv_oil_station'];

/** The stations that take a kind of card, around the driver or around a place that he has searched for. */
export function OilPlatformStationNavigation({ route }: ScreenProps<'OilPlatformStationNavigation'>) {
  const { current, latelyOilStation } = route.params;
  return (
    <StationMapPage<Station>
      first={latelyOilStation}
      marker={markers[current]}
      lookOf={lookOf}
      find={async (place) => {
        const where = { pageSize: 1000, pageNo: 1, ...place, stationTypeList: stationTypes[current] };
        const reply = await api.rebate.pageOilStation<{ list?: Station[] } | null>(where);
        return reply.success ? (reply.data?.list ?? []) : undefined;
      }}
      moreText="更多油站"
      onMore={() => goTo('OilPlatformMoreStation', { current })}
      driveText="去加油"
      onSearch={() => goTo('StationMapSearchAdress', { current })}
    />
  );
}
