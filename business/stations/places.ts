import { _ } from '@/app/utils';
import type { PictureName } from '@/images';

/** The fields that every station has, whatever it sells. */
export type StationPlace = {
  stationName?: string;
  /** Kilometres from the driver's position. */
  distince?: number; // sic
  gdLongitude?: number;
  gdLatitude?: number;
};

/** What rows and the map's card show of a station, apart from its name and distance. */
export type StationDisplayFields = { icon: PictureName; backgroundColor: string; address: string };

export function formatDistance(kilometres?: number | null) {
  if (kilometres === undefined || kilometres === null) return '';
  return kilometres >= 1 ? `距您:${kilometres.toFixed(2)}公里` : `距您:${(kilometres * 1000).toFixed(2)}米`;
}

export const markerOf = (station: StationPlace, iconName: string) => ({
  lon: Number(station.gdLongitude),
  lat: Number(station.gdLatitude),
  iconName,
  pressIconName: `${iconName}_press`,
  data: JSON.stringify(station),
});

/** Opens directions to a station in a map app. */
export const openDirections = ({ gdLongitude: lon, gdLatitude: lat, stationName: name }: StationPlace) =>
  _.turn2MapApp({ lon, lat, name });
