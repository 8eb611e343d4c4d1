/*
 * Finds places by keyword or near a point. Both exported functions ask the place service if its
 * URL is set, and the phone's geocoder otherwise. Replies of the service become places with empty
 * region codes, which `addRegionCodes` then fills in. If a request to the service fails, the
 * result is an empty list, not an error.
 */
import { settings } from '@/app/config/settings';

import { loadRegionCodes } from './connect';
import type { Point } from './datum';
import { geocoder } from './device/geocoder';
import type { Place, PlaceQuery, RegionCodes, RegionNames } from './places';
import { withTimeout } from './withTimeout';

/** If there is no text, the place service sends an empty list instead. */
type ServiceText = string | [];
type ServicePlace = {
  name: ServiceText;
  address: ServiceText;
  /**
   * Longitude first, then latitude, separated by a comma, as in "121.19,31.23".
   */
  location: string;
  pname?: ServiceText;
  cityname?: ServiceText;
  adname?: ServiceText;
};
type ServiceAddress = {
  formatted_address: ServiceText;
  addressComponent: {
    province: ServiceText;
    city: ServiceText;
    district: ServiceText;
    township?: ServiceText;
    streetNumber?: { street: ServiceText; number: ServiceText };
  };
  pois?: ServicePlace[];
};

const toText = (value?: ServiceText) => (typeof value === 'string' ? value : '');
const noRegionCodes = { provinceCode: '', cityCode: '', adCode: '' };

/** The four cities that are provinces themselves have an empty `city`. */
const toRegionNames = (province?: ServiceText, city?: ServiceText, area?: ServiceText): RegionNames => ({
  province: toText(province),
  city: toText(city) || toText(province),
  area: toText(area),
});

/**
 * Resolves to `undefined` on a timeout, a network error or a reply that isn't JSON. The HTTP
 * status is not checked, so callers must expect every field to be missing.
 */
async function requestService<Reply>(path: string, query: Record<string, string>): Promise<Partial<Reply> | undefined> {
  const { url, key } = settings.placeService;
  const parameters = Object.entries({ ...query, key }).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  try {
    // The body is read inside the callback too, so that the ten seconds cover the whole reply.
    return await withTimeout(10_000, async (signal) => {
      const reply = await fetch(`${url}${path}?${parameters.join('&')}`, { signal });
      return (await reply.json()) as Partial<Reply>;
    });
  } catch {
    return undefined;
  }
}

function toPlace(place: ServicePlace, region?: RegionNames): Place {
  // Without a comma in `location`, `latitude` is undefined, and `addRegionCodes` drops the place.
  const [longitude, latitude] = place.location.split(',').map(Number);
  const { pname, cityname, adname } = place;
  return {
    name: toText(place.name),
    street: toText(place.address),
    latitude,
    longitude,
    ...(region ?? toRegionNames(pname, cityname, adname)),
    ...noRegionCodes,
  };
}

async function findNearbyByService({ latitude, longitude }: Point): Promise<Place[]> {
  const location = `${longitude.toFixed(6)},${latitude.toFixed(6)}`;
  const query = { location, extensions: 'all', radius: '1000' };
  const result = (await requestService<{ regeocode: ServiceAddress }>('/v3/geocode/regeo', query))?.regeocode;
  if (!result?.addressComponent) return [];
  const { province, city, district, township, streetNumber } = result.addressComponent;
  const region = toRegionNames(province, city, district);
  // `+` binds more tightly than `||`, so the township is used only if both street and number are
  // empty.
  const street = toText(streetNumber?.street) + toText(streetNumber?.number) || toText(township);
  const fullAddress = toText(result.formatted_address);
  // With the region 云南省, 昆明市, 西山区, the address "云南省昆明市西山区水泥一厂" becomes "水泥一厂".
  const name = fullAddress.replace(region.province, '').replace(region.city, '').replace(region.area, '') || street;
  const placeAtPoint = { name, street, latitude, longitude, ...region, ...noRegionCodes };
  // The point itself comes first, because `MapModule` takes the first place as the phone's
  // address. The others get the region of the point instead of their own.
  return [placeAtPoint, ...(result.pois ?? []).map((place) => toPlace(place, region))];
}

async function searchByService(keyword: string, city: string) {
  const query = { keywords: keyword, city, offset: '20', extensions: 'base' };
  const result = await requestService<{ pois: ServicePlace[] }>('/v3/place/text', query);
  return (result?.pois ?? []).map((place) => toPlace(place));
}

/**
 * Adds the platform's region codes to places. Places in the same district share them, so there is only one request per
 * district.
 */
async function addRegionCodes(places: Place[]) {
  // Holds promises instead of results, so that places looked up at the same time share a request
  // that is still running.
  const codesByDistrict = new Map<string, Promise<RegionCodes | undefined>>();
  const loadCodes = (place: Place) => {
    const district = `${place.province} ${place.city} ${place.area}`;
    if (!codesByDistrict.has(district))
      codesByDistrict.set(
        district,
        loadRegionCodes(place).catch(() => undefined),
      );
    return codesByDistrict.get(district);
  };
  const addCodes = async (place: Place): Promise<Place> => {
    // If the codes can't be loaded, the place is kept with empty codes.
    const { provinceId = '', cityId = '', districtId = '' } = (await loadCodes(place)) ?? {};
    return { ...place, provinceCode: String(provinceId), cityCode: String(cityId), adCode: String(districtId) };
  };
  // Places without a province, a city or a numeric latitude are left out before any codes are
  // requested.
  const validPlaces = places.filter(({ province, city, latitude }) => province && city && Number.isFinite(latitude));
  return Promise.all(validPlaces.map(addCodes));
}

export async function search({ keyword, city = '' }: PlaceQuery): Promise<Place[]> {
  if (!keyword.trim()) return [];
  return addRegionCodes(await (settings.placeService.url ? searchByService : geocoder.search)(keyword, city));
}

/**
 * The chosen function is called detached from `geocoder`, so it can't rely on `this`. The same
 * holds for `search`.
 */
export const findNearby = async (point: Point): Promise<Place[]> =>
  addRegionCodes(await (settings.placeService.url ? findNearbyByService : geocoder.findNearby)(point));
