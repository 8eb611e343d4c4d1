import type { StationAppearance, StationPlace } from '@/business/stations';

export type RepairStation = StationPlace & {
  provinceName?: string;
  cityName?: string;
  districtName?: string;
  stationAddress?: string;
};

export const appearanceOf = ({
  provinceName,
  cityName,
  districtName,
  stationAddress,
}: RepairStation): StationAppearance => ({
  icon: 'iconQvorBlue',
  backgroundColor: '#E8F2FF',
  address: [provinceName, cityName, districtName, stationAddress].join(''),
});
