import { _ } from '@/app/utils';
import type { PictureName } from '@/images';

import type { CardKind, Coded } from './records';

export type Station = {
  stationType?: Coded;
  stationName?: string;
  /** Kilometres from where the driver is. */
  distince?: number; // sic
  province?: string;
  city?: string;
  district?: string;
  address?: string;
  gdLongitude?: number;
  gdLatitude?: number;
};

/** The stations that take a card. */
export const stationTypes: Record<CardKind, number[]> = { 0: [3], 1: [1, 2] };

const markers: Record<CardKind, string> = { 0: 'icon_cnpc_station', 1: 'icon_qv_oil_station' };

export function distanceText(kilometres?: number) {
  if (kilometres === undefined || kilometres === null) return '';
  return kilometres >= 1 ? `距您:${kilometres.toFixed(2)}公里` : `距您:${(kilometres * 1000).toFixed(2)}米`;
}

export const addressText = ({ province, city, district, address }: Station) =>
  [province, city, district, address].join('');

export const logoOf = ({ stationType }: Station): { icon: PictureName; ground: string } =>
  stationType?.code === 3 ? { icon: 'iconCnpcLogo', ground: '#FFF8EB' } : { icon: 'iconQvorBlue', ground: '#E8F2FF' };

export const markerOf = (station: Station, kind: CardKind) => ({
  lon: Number(station.gdLongitude),
  lat: Number(station.gdLatitude),
  iconName: markers[kind],
  pressIconName: `${markers[kind]}_press`,
  data: JSON.stringify(station),
});

/** Leads the driver there in his map app. */
export const navigateTo = ({ gdLongitude: lon, gdLatitude: lat, stationName: name }: Station) =>
  _.turn2MapApp({ lon, lat, name });
