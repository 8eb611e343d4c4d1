import { api } from '@/app/api';
import { goTo } from '@/app/navigation';
import { NearestStationBar } from '@/common/stations';

import type { CardKind } from '../records';
import { type Station, stationTypes } from '../stations';

/** Below the pay code: where to refuel with it, and what was paid with it. */
export const LatelyStationBar = ({ kind, onRecords }: { kind: CardKind; onRecords: () => unknown }) => (
  <NearestStationBar<Station>
    kind="油站"
    ask={(position) => api.rebate.queryLatelyOilStation({ ...position, stationTypeList: stationTypes[kind] })}
    onMap={(latelyOilStation) => goTo('OilPlatformStationNavigation', { latelyOilStation, current: kind })}
    onRecords={onRecords}
  />
);
