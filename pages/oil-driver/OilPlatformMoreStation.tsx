import { lists } from '@/app/api/tables/lists';
import type { ScreenProps } from '@/app/navigation';
import { StationListPage } from '@/business/stations';

import { displayFieldsOf, stationTypeCodesByCardKind } from './stations';

/** The stations that accept the selected type of fuel card, nearest first. */
export const OilPlatformMoreStation = ({ route }: ScreenProps<'OilPlatformMoreStation'>) => (
  <StationListPage
    kind="油站"
    listSource={lists.fuel.pageOilStation}
    requestFields={{ stationTypeList: stationTypeCodesByCardKind[route.params.current] }}
    displayFieldsOf={displayFieldsOf}
  />
);
