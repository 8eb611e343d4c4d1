/*
 * Supplies the shared station map with repair stations, requested around the phone's position in a
 * single page of up to 1000.
 */
import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { StationMapPage } from '@/business/stations';

import { displayFieldsOf, type RepairStation } from './stations';

/** A map of the repair stations around the driver. Searching for a place only moves the map. */
export const RepairMap = ({ route }: ScreenProps<'RepairMap'>) => (
  <StationMapPage<RepairStation>
    initialStation={route.params.latelyOilStation}
    markerIcon="icon_qv_wx_station"
    displayFieldsOf={displayFieldsOf}
    findStations={async (_, phonePosition) => {
      if (!phonePosition) return;
      const reply = await api.repair.queryStation({
        pageSize: 1000,
        pageNo: 1,
        ...phonePosition,
      });
      // An empty array means that no stations were found; undefined means that the request failed
      // or, above, that no position was known.
      return reply.success ? (reply.data ?? []) : undefined;
    }}
    moreText="更多检修站"
    onMorePress={() => goTo('RepairMoreStation')}
    directionsText="去检修"
    onSearch={() => goTo('StationMapSearchAdress', {})}
  />
);
