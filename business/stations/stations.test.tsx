/*
 * Tests the station list, the station map and the nearest station bar through rendered pages, with
 * the host's map module and the platform's replies mocked. Most cases control when a position
 * arrives or changes, then check which searches were made and which toasts appeared. Promises
 * settle inside `act` or `waitFor`, so the assertions see the state after the page has reacted.
 * The mocks read local variables at call time, which lets a test change the phone's position
 * halfway through.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Linking } from 'react-native';

import { mockHost, type Place } from '@/app/host';
import { msg, sendDeviceEvent, tip } from '@/app/navigation';
import { fetchGet } from '@/app/request';
import { mockPlatform, paths, renderPage } from '@/test';

import { NearestStationBar } from './NearestStationBar';
import type { StationPlace } from './places';
import { StationListPage } from './StationListPage';
import { StationMapPage } from './StationMapPage';

/**
 * The display fields are fixed because the test that uses this page looks only at station names,
 * requests and toasts.
 */
const StationsPage = () => (
  <StationListPage
    kind="油站"
    listSource={{ url: paths.rebate.pageOilStation, methods: 'POST', dataPropsName: 'data.list' }}
    requestFields={{}}
    displayFieldsOf={() => ({ icon: 'iconOilStationYellow', backgroundColor: '', address: '' })}
  />
);

test('loads new stations when the user returns to the app in a distant place', async () => {
  // Fake timers let the test skip an hour between two returns to the app without waiting.
  jest.useFakeTimers();
  let currentPosition: object = { latitude: 25, longitude: 102 };
  mockHost({ MapModule: { getCurrentPosition: async () => currentPosition } });
  const { requests } = mockPlatform({
    [paths.rebate.pageOilStation]: { data: { list: [{ id: 1, stationName: '海口站' }] } },
  });
  const { toasts } = renderPage(StationsPage);
  const passTime = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
  await passTime(100);
  // The set drops repeated latitudes and keeps the order of first use, so it shows which places
  // were searched and not how often.
  const getRequestedLatitudes = () => new Set(requests.map(([, { latitude }]) => latitude));
  // First, the new position is unknown, then it is close to the previous one.
  for (const position of [{}, { latitude: 25.001, longitude: 102 }]) {
    // 25.001 differs from 25 by a thousandth of a degree of latitude, roughly 110 metres.
    currentPosition = position;
    await passTime(3_600_000);
    act(() => msg.emit('app:changed'));
    await passTime(100);
    expect(screen.getByText('海口站')).toBeTruthy();
  }
  // After both returns 25 is still the only latitude requested, and the unknown position has
  // caused no toast.
  expect([[...getRequestedLatitudes()], toasts]).toEqual([[25], []]);

  // 0.6 degrees of latitude is more than 60 kilometres, which has to count as a distant place.
  currentPosition = { latitude: 25.6, longitude: 100 };
  await passTime(3_600_000);
  act(() => msg.emit('app:changed'));
  await passTime(100);
  expect([...getRequestedLatitudes()]).toEqual([25, 25.6]);
  jest.useRealTimers();
});

test("keeps the stations around a searched place on the map when the phone's position arrives", async () => {
  // Holds the resolver of the pending position request, so that the test decides when the phone's
  // position arrives.
  let resolvePosition = (_: object) => {};
  mockHost({ MapModule: { getCurrentPosition: () => new Promise<object>((resolve) => (resolvePosition = resolve)) } });
  const searches: unknown[] = [];
  const Page = () => (
    <StationMapPage
      markerIcon=""
      displayFieldsOf={() => ({ icon: 'iconOilStationYellow', backgroundColor: '', address: '' })}
      findStations={async (center, driverPosition) => void searches.push([center.latitude, driverPosition?.latitude])}
      {...{ moreText: '', onMorePress() {}, directionsText: '', onSearch() {} }}
    />
  );
  renderPage(Page);
  // The place must be chosen while the position is still pending, as that order is what this test
  // is about.
  act(() => sendDeviceEvent('getSearchName', { name: '祥云', latitude: 25.5, longitude: 100.5 } as Place));
  await act(async () => resolvePosition({ latitude: 24.8, longitude: 102.6 }));
  // The first search has no driver position yet. The second keeps the centre 25.5 and adds the
  // driver's 24.8, where following the phone would have given 24.8 as the centre.
  expect(searches).toEqual([
    [25.5, undefined],
    [25.5, 24.8],
  ]);
});

test('loads the stations around the user once, after the user has granted the location permission on the map page', async () => {
  // An empty object stands for an unknown position, which leads to the first toast.
  let currentPosition = {};
  mockHost({
    MapModule: { getCurrentPosition: async () => currentPosition, requestLocationPermission: async () => false },
  });
  const searchedLatitudes: unknown[] = [];
  const Page = () => (
    <StationMapPage
      markerIcon=""
      displayFieldsOf={() => ({ icon: 'iconOilStationYellow', backgroundColor: '', address: '' })}
      findStations={async (center) => void searchedLatitudes.push(center.latitude)}
      {...{ moreText: '', onMorePress() {}, directionsText: '', onSearch() {} }}
    />
  );
  const { toasts } = renderPage(Page);
  await waitFor(() => expect(toasts).toEqual(['获取地理位置信息失败']));
  const button = screen.getByLabelText('定位');
  fireEvent.click(button);
  await waitFor(() => expect(toasts.slice(1)).toEqual(['没有定位权限，请在系统设置中开启']));

  // The first click supplies the first known position and loads the stations. The second supplies
  // another one, which must not start a new search.
  for (const latitude of [24.8, 24.9]) {
    currentPosition = { latitude, longitude: 102.6 };
    await act(async () => void fireEvent.click(button));
  }
  expect(searchedLatitudes).toEqual([24.8]);
  expect(toasts).toHaveLength(2);
});

// The initial station has only a name, so the coordinates for the directions can come only from
// the search result with the same name.
test('if the nearest station has no coordinates, takes them from the stations found near the phone', async () => {
  mockHost({ MapModule: { getCurrentPosition: async () => ({ latitude: 24.8, longitude: 102.6 }) } });
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const Page = () => (
    <StationMapPage<StationPlace>
      initialStation={{ stationName: '海口站' }}
      markerIcon=""
      displayFieldsOf={() => ({ icon: 'iconOilStationYellow', backgroundColor: '', address: '' })}
      findStations={async () => [
        { stationName: '安宁站', gdLongitude: 102.4, gdLatitude: 24.9 },
        { stationName: '海口站', gdLongitude: 102.5, gdLatitude: 24.7 },
      ]}
      {...{ moreText: '', onMorePress() {}, directionsText: '去加油', onSearch() {} }}
    />
  );
  renderPage(Page);
  // An empty async `act` lets the position and the search settle before the button is pressed.
  await act(async () => {});
  await act(async () => void fireEvent.click(screen.getByText('去加油')));
  // The longitude comes first. 102.5,24.7 belongs to 海口站, the second result, so taking simply the
  // first one would fail here.
  expect(openURL).toHaveBeenCalledWith(expect.stringContaining('102.5,24.7'));
});

// Each row gives a title, the phone's position and the toast expected for it.
test.each([
  ['the position is unknown', {}, '获取地理位置信息失败'],
  ['the platform refuses to name a station', { latitude: 24.7 }, '附近暂无油站'],
])('says when the pay code opens, but not each time the user returns to it: %s', async (_, position, text) => {
  const getCurrentPosition = jest.fn(async () => position);
  mockPlatform({ nearest: { success: false, msg: '附近暂无油站' } });
  mockHost({ MapModule: { getCurrentPosition } });
  const listeners: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => true,
    // Keeps each handler under its event name so that the test can fire it, and returns an
    // unsubscribe function that does nothing.
    addListener: (name: string, handler: () => void) => ((listeners[name] = handler), () => {}),
  };
  const { toasts } = renderPage(() => (
    <NavigationContext value={navigation as never}>
      <NearestStationBar kind="油站" loadNearestStation={() => fetchGet<null>('nearest')} onOpenMap={() => {}} />
    </NavigationContext>
  ));
  await waitFor(() => expect(toasts).toEqual([text]));
  await act(async () => {
    // Blur followed by focus imitates leaving the page and coming back.
    listeners.blur();
    listeners.focus();
  });
  // The second call proves that the return did trigger a new attempt, so the single toast below
  // means that its message was held back.
  expect(getCurrentPosition).toHaveBeenCalledTimes(2);
  expect(toasts).toHaveLength(1);
});

test('the reason for a missing station does not hide why there is no pay code', async () => {
  mockPlatform({ nearest: { success: false, msg: '附近暂无油站' } });
  mockHost({ MapModule: { getCurrentPosition: async () => ({ latitude: 24.7 }) } });
  const { toasts } = renderPage(() => (
    <NearestStationBar kind="油站" loadNearestStation={() => fetchGet<null>('nearest')} onOpenMap={() => {}} />
  ));
  // This toast is shown while the station is still loading, so the station's message arrives
  // second.
  act(() => tip('油卡已冻结'));
  await waitFor(() => expect(toasts).toEqual(['油卡已冻结', '附近暂无油站']));
  await act(async () => {});
  // `getByText` throws if the text is absent, so this line checks that the first message is still
  // on the screen.
  screen.getByText('油卡已冻结');
});
