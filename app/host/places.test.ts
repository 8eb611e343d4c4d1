/*
 * Tests the place search against a mocked platform, once through the JSON callback of `MapModule`
 * and once through `places`. Each test first sets the address of the place service, then supplies
 * raw replies with `mockPlatform` and compares them with the places found. The lookup of region
 * codes is passed in through `connectHost`.
 */
import { settings } from '@/app/config/settings';
import { mockPlatform } from '@/test';

import { connectHost, MapModule, places } from '.';

afterEach(() => void (settings.placeService.url = ''));

/**
 * Mimics a raw entry: `location` has the longitude before the latitude, and a missing text is an
 * empty array, not a string.
 */
const createServicePlace = (name: string, location: string, pname: string | [], cityname: string | []) => ({
  name,
  address: [],
  location,
  pname,
  cityname,
  adname: '青浦区',
});

test("adds the platform's region codes to places, with one request per district", async () => {
  settings.placeService.url = 'https://places';
  const loadRegionCodes = jest.fn(async () => ({ provinceId: 310000, cityId: 310100, districtId: 310118 }));
  connectHost({ loadRegionCodes });
  const { requests } = mockPlatform({
    'v3/place/text': {
      pois: [
        createServicePlace('仓库 & 停车场', '121.1,31.1', '上海市', []),
        createServicePlace('二号仓库', '121.2,31.2', '上海市', '上海市'),
        createServicePlace('某地', '0,0', [], []),
      ],
    },
  });
  let list: unknown[] = [];
  await MapModule.suggestionSearch({ keyword: '仓库 & 停车场', city: '' }, (json) => (list = JSON.parse(json ?? '[]')));
  expect(requests[0][1]).toMatchObject({ keywords: '仓库 & 停车场' });
  // The places found share a district, so one lookup has to serve them both.
  expect(loadRegionCodes).toHaveBeenCalledTimes(1);
  expect(list).toHaveLength(2);
  // The entry has no city name, so the name of the province is expected as its city. The numeric
  // codes become strings.
  expect(list[0]).toEqual({
    name: '仓库 & 停车场',
    street: '',
    latitude: 31.1,
    longitude: 121.1,
    province: '上海市',
    provinceCode: '310000',
    city: '上海市',
    cityCode: '310100',
    area: '青浦区',
    adCode: '310118',
  });
});

test('lists the point itself first when searching around it, and finds nothing if the place service fails', async () => {
  settings.placeService.url = 'https://places';
  const point = { latitude: 31.1, longitude: 121.1 };
  const addressComponent = {
    province: '江苏省',
    city: '苏州市',
    district: '吴江区',
    streetNumber: { street: '仲英大道', number: '1号' },
  };
  // The entry names no city, so `苏州市` must come from the address of the point.
  const pois = [createServicePlace('加油站', '121.1001,31.1', [], [])];
  mockPlatform({
    'v3/geocode/regeo': { regeocode: { formatted_address: '江苏省苏州市吴江区仲英大道1号', addressComponent, pois } },
  });
  const nearbyPlaces = await places.findNearby(point);
  expect(nearbyPlaces.map(({ name, city }) => [name, city])).toEqual([
    ['仲英大道1号', '苏州市'],
    ['加油站', '苏州市'],
  ]);
  expect(nearbyPlaces[0]).toMatchObject(point);

  mockPlatform({ 'v3/geocode/regeo': new Error('down') });
  expect(await places.findNearby(point)).toEqual([]);
});
