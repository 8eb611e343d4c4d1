import { lists } from '@/app/api/tables/lists';
import type { ScreenProps } from '@/app/navigation';
import { StationListPage } from '@/common/stations';

import { lookOf, type Station, stationTypes } from './stations';

const list = {
  ...lists.fuel.pageOilStation,
  dataPropsName: 'data.list',
} as const;

/** The stations that take a kind of card, the nearest first. */
export const OilPlatformMoreStation = ({ route }: ScreenProps<'OilPlatformMoreStation'>) => (
  <StationListPage<Station>
    kind="油站"
    list={list}
    fields={{ stationTypeList: stationTypes[route.params.current] }}
    lookOf={lookOf}
  />
);
