import { type Row } from './data';
import { type Handlers, handlersFor, RawReply, refuse } from './handlers';
import { createStop, type PlaceKey } from './waybillSamples';

type KnownPlace = Record<'province' | 'city' | 'district' | 'addressAlias' | 'addressDetails', string> & {
  lat: number;
  lgt: number;
};

const placeKeys: PlaceKey[] = ['cement', 'yard', 'steel', 'dali', 'xiangyun', 'ruili', 'chuxiong'];
const knownPlaces = placeKeys.map((key) => createStop(key, 1, 1) as KnownPlace & Row);
const nameOf = (place: KnownPlace) => place.addressAlias || place.addressDetails;

const findNearestPlace = (lat: number, lgt: number) =>
  knownPlaces.toSorted((a, b) => Math.hypot(a.lat - lat, a.lgt - lgt) - Math.hypot(b.lat - lat, b.lgt - lgt))[0];

/** Returns the coordinates of a place. If it has none, returns those of a known place, preferably nearby. */
export function coordinatesOf({ lat, lgt, district, city }: Row) {
  if (Number(lat)) return { lat: Number(lat), lgt: Number(lgt) };
  const knownPlace =
    knownPlaces.find((place) => place.district === district) ??
    knownPlaces.find((place) => place.city === city) ??
    knownPlaces[0];
  return { lat: knownPlace.lat, lgt: knownPlace.lgt };
}

/** Returns the length of the road between two places, in kilometres. */
export function roadKmBetween(from: Row, to: Row) {
  const [start, end] = [from, to].map(coordinatesOf);
  return Math.hypot((end.lat - start.lat) * 111, (end.lgt - start.lgt) * 101) * 1.27;
}

const regionOf = ({ province, city, district }: KnownPlace) => `${province}${city}${district}`;
/**
 * Returns the places whose address or name contains the text. For an unknown full address, returns known places
 * nearby.
 */
function searchPlaces(text: string) {
  const matchers: ((place: KnownPlace) => boolean)[] = [
    (place) => `${regionOf(place)}${place.addressDetails}${nameOf(place)}`.includes(text),
    (place) => text.startsWith(regionOf(place)),
    (place) => text.startsWith(`${place.province}${place.city}`),
  ];
  return matchers.map((matcher) => knownPlaces.filter(matcher)).find(({ length }) => length) ?? [];
}

const toPoi = (place: KnownPlace) => ({
  name: nameOf(place),
  address: place.addressDetails,
  location: `${place.lgt},${place.lat}`,
  pname: place.province,
  cityname: place.city,
  adname: place.district,
});
const createJsonReply = (value: object) => new RawReply(JSON.stringify(value), 'application/json');

/** Simulates the service that finds and names places on the map. It knows the places of the sample data. */
export const placeHandlers: Handlers = {
  'GET sandbox/places/v3/place/text': ({ params: { keywords = '' } }) =>
    createJsonReply({ pois: searchPlaces(keywords).map(toPoi) }),
  'GET sandbox/places/v3/geocode/regeo'({ params: { location = '' } }) {
    const [lgt, lat] = location.split(',').map(Number);
    const place = findNearestPlace(lat, lgt);
    const { province, city, district, addressDetails } = place;
    return createJsonReply({
      regeocode: {
        formatted_address: `${province}${city}${district}${addressDetails}`,
        addressComponent: { province, city, district, township: addressDetails },
        pois: [toPoi(place)],
      },
    });
  },
  ...handlersFor('salesman', {
    getAddressDetail({ params: { latitude, longitude } }) {
      const place = findNearestPlace(Number(latitude), Number(longitude)) as KnownPlace & Row;
      if (!latitude) refuse('没有这个位置');
      return { provinceId: place.provinceId, cityId: place.cityId, districtId: place.districtId };
    },
  }),
};
