import { type Row } from './data';
import { type Handlers, handlersFor, RawReply, refuse } from './handlers';
import { createStop, type PlaceKey } from './waybillSamples';

type Known = Record<'province' | 'city' | 'district' | 'addressAlias' | 'addressDetails', string> & {
  lat: number;
  lgt: number;
};

const keys: PlaceKey[] = ['cement', 'yard', 'steel', 'dali', 'xiangyun', 'ruili', 'chuxiong'];
const known = keys.map((key) => createStop(key, 1, 1) as Known & Row);
const nameOf = (place: Known) => place.addressAlias || place.addressDetails;

const nearest = (lat: number, lgt: number) =>
  known.toSorted((a, b) => Math.hypot(a.lat - lat, a.lgt - lgt) - Math.hypot(b.lat - lat, b.lgt - lgt))[0];

/** Returns the coordinates of a place. If it has none, returns those of a known place, preferably nearby. */
export function coordinatesOf({ lat, lgt, district, city }: Row) {
  if (Number(lat)) return { lat: Number(lat), lgt: Number(lgt) };
  const near = known.find((item) => item.district === district) ?? known.find((item) => item.city === city) ?? known[0];
  return { lat: near.lat, lgt: near.lgt };
}

const regionOf = ({ province, city, district }: Known) => `${province}${city}${district}`;
/**
 * Returns the places whose address or name contains the typed text. For an unknown full address, returns known places
 * nearby.
 */
function search(typed: string) {
  const fits: ((place: Known) => boolean)[] = [
    (place) => `${regionOf(place)}${place.addressDetails}${nameOf(place)}`.includes(typed),
    (place) => typed.startsWith(regionOf(place)),
    (place) => typed.startsWith(`${place.province}${place.city}`),
  ];
  return fits.map((fit) => known.filter(fit)).find(({ length }) => length) ?? [];
}

const poi = (place: Known) => ({
  name: nameOf(place),
  address: place.addressDetails,
  location: `${place.lgt},${place.lat}`,
  pname: place.province,
  cityname: place.city,
  adname: place.district,
});
const json = (value: object) => new RawReply(JSON.stringify(value), 'application/json');

/** Simulates the service that finds and names places on the map. It knows the places of the sample data. */
export const places: Handlers = {
  'GET sandbox/places/v3/place/text': ({ params: { keywords = '' } }) => json({ pois: search(keywords).map(poi) }),
  'GET sandbox/places/v3/geocode/regeo'({ params: { location = '' } }) {
    const [lgt, lat] = location.split(',').map(Number);
    const place = nearest(lat, lgt);
    const { province, city, district, addressDetails } = place;
    return json({
      regeocode: {
        formatted_address: `${province}${city}${district}${addressDetails}`,
        addressComponent: { province, city, district, township: addressDetails },
        pois: [poi(place)],
      },
    });
  },
  ...handlersFor('salesman', {
    getAddressDetail({ params: { latitude, longitude } }) {
      const place = nearest(Number(latitude), Number(longitude)) as Known & Row;
      if (!latitude) refuse('没有这个位置');
      return { provinceId: place.provinceId, cityId: place.cityId, districtId: place.districtId };
    },
  }),
};
