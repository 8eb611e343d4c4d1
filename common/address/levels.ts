export type Region = { code: string; name: string };

/** The region chosen on each level, from the province down; a level without one, and all below it, are open. */
export type Chosen = readonly Region[];

export const levels = [
  { name: '省份', type: 'province' },
  { name: '城市', type: 'city' },
  { name: '县区', type: 'county' },
] as const;

export type AddressResult = {
  /** One entry for each level. */
  list: { name: string; id?: string; type: (typeof levels)[number]['type'] }[];
  adressName: string; // sic
};

/** A region of another level replaces everything below it. */
export const choose = (chosen: Chosen, level: number, region: Region): Chosen => [...chosen.slice(0, level), region];

/** What must be chosen before a level can be opened, or nothing. */
export const missingFor = (chosen: Chosen, level: number) =>
  level <= chosen.length ? undefined : ['', '请先选择省份', '请先选择省份和城市'][level];

/** The names that addresses have for their region. */
export const regionFields = ['province', 'provinceId', 'city', 'cityId', 'district', 'districtId'] as const;

/** The chosen regions by these names. */
export function regionFrom(list: AddressResult['list']) {
  const [province, city, county] = levels.map(({ type }) => list.find((one) => one.type === type));
  return {
    province: province?.name ?? '',
    provinceId: province?.id ?? '',
    city: city?.name ?? '',
    cityId: city?.id ?? '',
    district: county?.name ?? '',
    districtId: county?.id ?? '',
  };
}

export const resultOf = (chosen: Chosen, count: number): AddressResult => ({
  list: levels.slice(0, count).map(({ type }, i) => ({ name: chosen[i]?.name ?? '', id: chosen[i]?.code, type })),
  adressName: chosen.map(({ name }) => name).join(''),
});
