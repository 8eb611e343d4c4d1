import { settings } from '@/app/config/settings';

import { regionCodes } from './connect';
import type { Point } from './datum';
import { geocoder } from './device/geocoder';
import type { Place, PlaceQuery, Region, RegionCodes } from './places';
import { withTimeout } from './withTimeout';

/** If there is no text, the place service sends an empty list instead. */
type Text = string | [];
type ServicePlace = {
  name: Text;
  address: Text;
  location: string;
  pname?: Text;
  cityname?: Text;
  adname?: Text;
};
type ServiceAddress = {
  formatted_address: Text;
  addressComponent: {
    province: Text;
    city: Text;
    district: Text;
    township?: Text;
    streetNumber?: { street: Text; number: Text };
  };
  pois?: ServicePlace[];
};

const text = (value?: Text) => (typeof value === 'string' ? value : '');
const noCodes = { provinceCode: '', cityCode: '', adCode: '' };

/** The four cities that are provinces themselves have an empty `city`. */
const regionOf = (province?: Text, city?: Text, area?: Text): Region => ({
  province: text(province),
  city: text(city) || text(province),
  area: text(area),
});

async function ask<Reply>(path: string, query: Record<string, string>): Promise<Partial<Reply> | undefined> {
  const { url, key } = settings.placeService;
  const fields = Object.entries({ ...query, key }).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  try {
    return await withTimeout(10_000, async (signal) => {
      const reply = await fetch(`${url}${path}?${fields.join('&')}`, { signal });
      return (await reply.json()) as Partial<Reply>;
    });
  } catch {
    return undefined;
  }
}

function fromService(place: ServicePlace, region?: Region): Place {
  const [longitude, latitude] = place.location.split(',').map(Number);
  const { pname, cityname, adname } = place;
  return {
    name: text(place.name),
    street: text(place.address),
    latitude,
    longitude,
    ...(region ?? regionOf(pname, cityname, adname)),
    ...noCodes,
  };
}

async function aroundByService({ latitude, longitude }: Point): Promise<Place[]> {
  const location = `${longitude.toFixed(6)},${latitude.toFixed(6)}`;
  const query = { location, extensions: 'all', radius: '1000' };
  const found = (await ask<{ regeocode: ServiceAddress }>('/v3/geocode/regeo', query))?.regeocode;
  if (!found?.addressComponent) return [];
  const { province, city, district, township, streetNumber } = found.addressComponent;
  const region = regionOf(province, city, district);
  const street = text(streetNumber?.street) + text(streetNumber?.number) || text(township);
  const whole = text(found.formatted_address);
  const name = whole.replace(region.province, '').replace(region.city, '').replace(region.area, '') || street;
  const here = { name, street, latitude, longitude, ...region, ...noCodes };
  return [here, ...(found.pois ?? []).map((place) => fromService(place, region))];
}

async function searchByService(keyword: string, city: string) {
  const query = { keywords: keyword, city, offset: '20', extensions: 'base' };
  const found = await ask<{ pois: ServicePlace[] }>('/v3/place/text', query);
  return (found?.pois ?? []).map((place) => fromService(place));
}

/**
 * Adds the platform's region codes to places. Places in the same district share them, so there is only one request per
 * district.
 */
async function withCodes(found: Place[]) {
  const codes = new Map<string, Promise<RegionCodes | undefined>>();
  const codesOf = (place: Place) => {
    const district = `${place.province} ${place.city} ${place.area}`;
    if (!codes.has(district))
      codes.set(
        district,
        regionCodes(place).catch(() => undefined),
      );
    return codes.get(district);
  };
  const complete = async (place: Place): Promise<Place> => {
    const { provinceId = '', cityId = '', districtId = '' } = (await codesOf(place)) ?? {};
    return { ...place, provinceCode: String(provinceId), cityCode: String(cityId), adCode: String(districtId) };
  };
  const usable = found.filter(({ province, city, latitude }) => province && city && Number.isFinite(latitude));
  return Promise.all(usable.map(complete));
}

export async function search({ keyword, city = '' }: PlaceQuery): Promise<Place[]> {
  if (!keyword.trim()) return [];
  return withCodes(await (settings.placeService.url ? searchByService : geocoder.search)(keyword, city));
}

export const around = async (point: Point): Promise<Place[]> =>
  withCodes(await (settings.placeService.url ? aroundByService : geocoder.around)(point));
