export type Region = { code: string; name: string };

/** The selected regions, starting with the province. Levels beyond the end of the list have no selection yet. */
export type SelectedRegions = readonly Region[];

export const levels = [
  { name: '省份', type: 'province' },
  { name: '城市', type: 'city' },
  { name: '县区', type: 'county' },
] as const;

export type AddressResult = {
  /** One entry per level. */
  list: { name: string; id?: string; type: (typeof levels)[number]['type'] }[];
  adressName: string; // sic
};

/** Selects a region at a level and clears all levels below it. */
export const selectRegion = (selectedRegions: SelectedRegions, level: number, region: Region): SelectedRegions => [
  ...selectedRegions.slice(0, level),
  region,
];

/**
 * Returns a message that says what must be selected before a level can be opened, or undefined if nothing is missing.
 */
export const getMissingLevelMessage = (selectedRegions: SelectedRegions, level: number) =>
  level <= selectedRegions.length ? undefined : ['', '请先选择省份', '请先选择省份和城市'][level];

export const regionFields = ['province', 'provinceId', 'city', 'cityId', 'district', 'districtId'] as const;

/** Converts the selected regions to the address fields in `regionFields`. */
export function toRegionFields(list: AddressResult['list']) {
  const [province, city, county] = levels.map(({ type }) => list.find((item) => item.type === type));
  return {
    province: province?.name ?? '',
    provinceId: province?.id ?? '',
    city: city?.name ?? '',
    cityId: city?.id ?? '',
    district: county?.name ?? '',
    districtId: county?.id ?? '',
  };
}

export const toAddressResult = (selectedRegions: SelectedRegions, levelCount: number): AddressResult => ({
  list: levels
    .slice(0, levelCount)
    .map(({ type }, i) => ({ name: selectedRegions[i]?.name ?? '', id: selectedRegions[i]?.code, type })),
  adressName: selectedRegions.map(({ name }) => name).join(''),
});
