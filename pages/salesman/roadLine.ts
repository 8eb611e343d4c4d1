import { type AddressResult, regionFields } from '@/common/address/levels';

export type End = 'From' | 'To';
type PlaceField = `${(typeof regionFields)[number]}${End}`;

/** A route line between two regions, or one of its sub-lines between two addresses. */
export type RoadLine = Partial<Record<PlaceField, string>> & {
  id?: string;
  pid?: string;
  name?: string;
  directionName?: string;
  /** Kilometres. */
  mileage?: number | string;
  /** Litres per 100 km. */
  oilConsumption?: number | string;
  createTime?: string;
  startAddressDetails?: string;
  endAddressDetails?: string;
  sonRoadLine?: RoadLine[] | null;
};

const rest = ['id', 'pid', 'name', 'enterpriseId', 'num', 'sort', 'status', 'isDelete', 'createTime', 'updateTime'];

/** Returns a new route line with all fields empty. */
export const newRoadLine = (): RoadLine =>
  Object.fromEntries(
    [...rest, ...regionFields.flatMap((field) => [`${field}From`, `${field}To`])].map((key) => [key, '']),
  );

const addressFields = { From: 'startAddressDetails', To: 'endAddressDetails' } as const;

/**
 * The fields for the start and the end of a route line, as two groups: see `mergeChanges`. The city's id comes first,
 * because it shows whether that end has changed.
 */
export const ends = (['From', 'To'] as const).map((end) => [
  ...(['cityId', ...regionFields] as const).map((field) => `${field}${end}` as const),
  addressFields[end],
]);

/** Changes the city at the start or end of a route line. Keeps the district only if the city stays the same. */
export function withEnd(line: RoadLine, end: End, [province, city]: AddressResult['list']): RoadLine {
  const isSameCity = line[`cityId${end}`] === city.id;
  return {
    ...line,
    [`province${end}`]: province.name,
    [`provinceId${end}`]: province.id,
    [`city${end}`]: city.name,
    [`cityId${end}`]: city.id,
    ...(!isSameCity && { [`district${end}`]: '', [`districtId${end}`]: '' }),
  };
}

/** Returns a string such as "云南省-昆明市", or an empty string if nothing is selected yet. */
export const endText = (line: RoadLine, end: End) =>
  [line[`province${end}`], line[`province${end}`] && line[`city${end}`]].filter(Boolean).join('-');

export function missingEnd(line: RoadLine) {
  if (!line.provinceFrom || !line.cityFrom) return '请选择起点';
  return line.provinceTo && line.cityTo ? '' : '请选择终点';
}

export const regionAt = (line: RoadLine, end: End) =>
  [line[`province${end}`], line[`city${end}`], line[`district${end}`]].filter(Boolean).join('');

export const addressAt = (line: RoadLine, end: End) => line[addressFields[end]] ?? '';
export const withAddress = (line: RoadLine, end: End, text: string): RoadLine => ({
  ...line,
  [addressFields[end]]: text,
});

const nameOf = (list: AddressResult['list']) => list.map(({ name }) => name).join('');

/**
 * Changes the region at one end of a sub-line, which is a part of a route line. The address then begins with the new
 * region instead of the old one.
 */
export function withRegion(line: RoadLine, end: End, list: AddressResult['list']): RoadLine {
  const district = list.at(2);
  const address = addressAt(line, end);
  // Don't repeat the new region if the user has already typed it, or only the end of it, such as the district.
  const typed = list.map((_, level) => nameOf(list.slice(level)));
  const known = [regionAt(line, end), ...typed].filter((region) => address.startsWith(region));
  const street = address.slice(Math.max(0, ...known.map(({ length }) => length)));
  return {
    ...withAddress(withEnd(line, end, list), end, nameOf(list) + street),
    [`district${end}`]: district?.name ?? '',
    [`districtId${end}`]: district?.id ?? '',
  };
}

/** Returns an error message for the first missing field of a sub-line, or an empty string. */
export function missingInRun(line: RoadLine) {
  if (!line.name?.trim()) return '请输入路线名';
  if (!addressAt(line, 'From').trim()) return '请输入起点地址';
  return addressAt(line, 'To').trim() ? '' : '请输入终点地址';
}
