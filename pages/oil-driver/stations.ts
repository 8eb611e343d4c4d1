import type { EnumValue } from '@/app/utils';
import type { StationDisplayFields, StationPlace } from '@/business/stations';

import type { CardKind } from './records';

export type Station = StationPlace & {
  /** 1 and 2 = the platform's own stations, 3 = PetroChina stations. */
  stationType?: EnumValue;
  province?: string;
  city?: string;
  district?: string;
  address?: string;
};

/** The types of stations that accept each kind of card. */
export const stationTypeCodesByCardKind: Record<CardKind, number[]> = { 0: [3], 1: [1, 2] };

export const displayFieldsOf = ({ stationType, province, city, district, address }: Station): StationDisplayFields => ({
  ...(stationType?.code === 3
    ? { icon: 'iconCnpcLogo', backgroundColor: '#FFF8EB' }
    : { icon: 'iconQvorBlue', backgroundColor: '#E8F2FF' }),
  address: [province, city, district, address].join(''),
});
