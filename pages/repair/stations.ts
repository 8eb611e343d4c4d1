/*
 * Defines a repair station's address parts and turns them into the display fields for stations.
 */
import type { StationDisplayFields, StationPlace } from '@/business/stations';

export type RepairStation = StationPlace & {
  provinceName?: string;
  cityName?: string;
  districtName?: string;
  stationAddress?: string;
};

/**
 * `join` treats undefined parts as empty text: '云南省' and '昆明市' alone give '云南省昆明市', and no parts
 * give ''.
 */
export const displayFieldsOf = ({
  provinceName,
  cityName,
  districtName,
  stationAddress,
}: RepairStation): StationDisplayFields => ({
  icon: 'iconQvorBlue',
  backgroundColor: '#E8F2FF',
  address: [provinceName, cityName, districtName, stationAddress].join(''),
});
