import type { Ref } from 'react';

import { api } from '@/app/api';
import { goTo } from '@/app/navigation';
import { NearestStationBar, type StationBarHandle } from '@/business/stations';

import type { CardKind } from '../records';
import { type Station, stationTypeCodesByCardKind } from '../stations';

type NearestFuelStationBarProps = { ref: Ref<StationBarHandle>; kind: CardKind; onOpenRecords: () => unknown };

/** The bar below the pay code: shows the nearest station that accepts the card, and opens the payment records. */
export const NearestFuelStationBar = ({ ref, kind, onOpenRecords }: NearestFuelStationBarProps) => (
  <NearestStationBar<Station>
    ref={ref}
    kind="油站"
    loadNearestStation={(position) =>
      api.rebate.queryLatelyOilStation({ ...position, stationTypeList: stationTypeCodesByCardKind[kind] })
    }
    onOpenMap={(latelyOilStation) => goTo('OilPlatformStationNavigation', { latelyOilStation, current: kind })}
    onOpenRecords={onOpenRecords}
  />
);
