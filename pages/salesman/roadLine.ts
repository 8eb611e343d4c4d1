import type { Road } from '@/business/freight';
import { type AddressResult, regionFields } from '@/common/address/levels';

export type RouteEndpoint = 'From' | 'To';

const otherFields = [
  'id',
  'pid',
  'name',
  'enterpriseId',
  'num',
  'sort',
  'status',
  'isDelete',
  'createTime',
  'updateTime',
];

/** Returns a new route line with all fields empty. */
export const createRoadLine = (): Road =>
  Object.fromEntries(
    [...otherFields, ...regionFields.flatMap((field) => [`${field}From`, `${field}To`])].map((key) => [key, '']),
  );

const addressFields = { From: 'startAddressDetails', To: 'endAddressDetails' } as const;

/**
 * The fields for the start and the end of a route line, as two groups: see `mergeChanges`. The city's id comes first,
 * because it shows whether that end has changed.
 */
export const routeEndpointFieldGroups = (['From', 'To'] as const).map((routeEndpoint) => [
  ...(['cityId', ...regionFields] as const).map((field) => `${field}${routeEndpoint}` as const),
  addressFields[routeEndpoint],
]);

/** Changes the city at the start or end of a route line. Keeps the district only if the city stays the same. */
export function withCity(line: Road, routeEndpoint: RouteEndpoint, [province, city]: AddressResult['list']): Road {
  const isSameCity = line[`cityId${routeEndpoint}`] === city.id;
  return {
    ...line,
    [`province${routeEndpoint}`]: province.name,
    [`provinceId${routeEndpoint}`]: province.id,
    [`city${routeEndpoint}`]: city.name,
    [`cityId${routeEndpoint}`]: city.id,
    ...(!isSameCity && { [`district${routeEndpoint}`]: '', [`districtId${routeEndpoint}`]: '' }),
  };
}

/** Returns a string such as "云南省-昆明市", or an empty string if nothing is selected yet. */
export const formatCity = (line: Road, routeEndpoint: RouteEndpoint) =>
  [line[`province${routeEndpoint}`], line[`province${routeEndpoint}`] && line[`city${routeEndpoint}`]]
    .filter(Boolean)
    .join('-');

export function validateCities(line: Road) {
  if (!line.provinceFrom || !line.cityFrom) return '请选择起点';
  return line.provinceTo && line.cityTo ? '' : '请选择终点';
}

export const regionAt = (line: Road, routeEndpoint: RouteEndpoint) =>
  [line[`province${routeEndpoint}`], line[`city${routeEndpoint}`], line[`district${routeEndpoint}`]]
    .filter(Boolean)
    .join('');

export const addressTextAt = (line: Road, routeEndpoint: RouteEndpoint) => line[addressFields[routeEndpoint]] ?? '';
export const withAddressText = (line: Road, routeEndpoint: RouteEndpoint, text: string): Road => ({
  ...line,
  [addressFields[routeEndpoint]]: text,
});

const formatRegion = (list: AddressResult['list']) => list.map(({ name }) => name).join('');

/**
 * Changes the region at one end of a sub-line, which is a part of a route line. The address then begins with the new
 * region instead of the old one.
 */
export function withRegion(line: Road, routeEndpoint: RouteEndpoint, list: AddressResult['list']): Road {
  const district = list.at(2);
  const address = addressTextAt(line, routeEndpoint);
  // Don't repeat the new region if the user has already typed it, or only the end of it, such as the district.
  const regionEndings = list.map((_, level) => formatRegion(list.slice(level)));
  const matchingRegions = [regionAt(line, routeEndpoint), ...regionEndings].filter((region) =>
    address.startsWith(region),
  );
  const street = address.slice(Math.max(0, ...matchingRegions.map(({ length }) => length)));
  return {
    ...withAddressText(withCity(line, routeEndpoint, list), routeEndpoint, formatRegion(list) + street),
    [`district${routeEndpoint}`]: district?.name ?? '',
    [`districtId${routeEndpoint}`]: district?.id ?? '',
  };
}

/** Returns an error message for the first missing field of a sub-line, or an empty string. */
export function validateSubline(line: Road) {
  if (!line.name?.trim()) return '请输入路线名';
  if (!addressTextAt(line, 'From').trim()) return '请输入起点地址';
  return addressTextAt(line, 'To').trim() ? '' : '请输入终点地址';
}
