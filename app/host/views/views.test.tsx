/*
 * Renders the views into a test DOM, sends them commands through `nativeMethod` on their ref, and
 * checks the resulting elements and the events sent back. The map tests share `events`, `mapSize`
 * and `notifyResize`: the DOM has no layout, so the map's size is faked and each change of it must
 * be announced by hand. `beforeEach` resets the events and the size and renders a new map. The
 * tables at the end call the address and HTML helpers directly.
 */
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { createRef, useState } from 'react';

import { config } from '@/app/config';
import { mockHost, type Place, useNativeEventEmitter } from '@/app/host';

import { MapView } from '.';
import { createHtmlPage } from './createHtmlPage';
import { lazyCommandView } from './lazyCommandView';
import { isSameOrigin, isThirdPartyPage, toSafeUrl } from './urls';
import { type Command, type CommandProps, useCommands } from './useCommands';

type AnyHandle = { nativeMethod(name: string, args?: unknown[]): void };

test('a view carries out each command once and in order, including those from before its code was loaded', async () => {
  const handledCommands: string[] = [];
  function InnerView(props: CommandProps) {
    // Each command re-renders the view, which creates a new `commands` array and so runs the
    // effect of `useCommands` again. Only the comparison of ids then prevents a second run of the
    // same command. The extra effect finds nothing new, so the re-rendering stops.
    const [, rerender] = useState(0);
    // On phones, a view gets new copies of its commands whenever the page around it re-renders.
    const commands = props.commands.map((command) => ({ ...command }));
    useCommands({ ...props, commands }, ({ name, argument }: Command) => {
      handledCommands.push(argument === undefined ? name : `${name} ${argument}`);
      rerender(handledCommands.length);
    });
    return <p>loaded</p>;
  }
  // Replaced by the promise's `resolve` once the view's loader is called, so the test decides when
  // the code has arrived.
  let finishLoading = (_view: typeof InnerView) => {};
  const LazyView = lazyCommandView(() => new Promise<typeof InnerView>((resolve) => (finishLoading = resolve)));
  const viewRef = createRef<AnyHandle>();
  render(<LazyView ref={viewRef} />);

  // Both commands are sent while the view's code is still loading, so they must be kept until
  // `InnerView` mounts.
  act(() => {
    viewRef.current?.nativeMethod('onCreate');
    viewRef.current?.nativeMethod('setCenter', ['a']);
  });
  expect(handledCommands).toEqual([]);
  finishLoading(InnerView);
  await screen.findByText('loaded');
  act(() => viewRef.current?.nativeMethod('setCenter', ['b']));
  expect(handledCommands).toEqual(['onCreate', 'setCenter a', 'setCenter b']);
});

describe('the map', () => {
  const events: unknown[] = [];
  const mapRef = createRef<AnyHandle>();
  // The async `act` also lets promises that are already settled run their callbacks, so the map
  // has usually reacted by the time this resolves.
  const sendCommand = (name: string, argument?: object) =>
    act(async () => mapRef.current?.nativeMethod(name, [argument]));
  function Page() {
    useNativeEventEmitter('MARKER_CLICK_RESULT', (data) => events.push(data));
    useNativeEventEmitter('MAP_TAP_POSITION', (places) => events.push(places));
    useNativeEventEmitter('MAP_TRACK_CAR_PROGRESS', ({ progress }) => events.push(progress));
    return <MapView ref={mapRef} isTapPosition />;
  }
  const getMarkers = () => [...document.querySelectorAll<HTMLElement>('.leaflet-marker-icon.leaflet-interactive')];
  let mapSize = 400;
  // Holds the callback that the map gives to its `ResizeObserver`. Until a map is observed,
  // calling it does nothing.
  let notifyResize = () => {};
  async function renderMap() {
    render(<Page />);
    await waitFor(() => expect(document.querySelector('.leaflet-pane')).toBeTruthy());
  }
  // The size has to change before the callback runs, because the map measures itself in response
  // to it.
  async function resize(newSize: number) {
    mapSize = newSize;
    await act(async () => notifyResize());
  }
  beforeEach(async () => {
    events.length = 0;
    mapSize = 400;
    // The getters read `mapSize` at each access, so a later assignment takes effect without a new
    // mock. Width and height are equal, which makes the map a square.
    for (const property of ['clientWidth', 'clientHeight'] as const)
      jest.spyOn(Element.prototype, property, 'get').mockImplementation(() => mapSize);
    jest.spyOn(globalThis, 'ResizeObserver').mockImplementation((callback) => ({
      // Only the observer of the element with the class `map` is remembered; one on another
      // element must not replace it.
      observe: (element) => element.classList.contains('map') && (notifyResize = callback as () => void),
      unobserve() {},
      disconnect() {},
    }));
    await renderMap();
  });

  test('tapping a marker reports its newest record', async () => {
    const marker = { lat: '34.2', lon: 108.9, iconName: 'icon_qv_oil_station', data: '{"siteNo":"7"}' };
    // The second marker has no latitude and is left out, hence one marker for two records.
    await sendCommand('ADD_MARKERS', { markers: [marker, { ...marker, lat: '' }] });
    expect(getMarkers()).toHaveLength(1);
    getMarkers()[0].click();
    // The same place and `siteNo` with new data must update the existing marker. A second marker
    // on top, or a click handler that still holds the old data, would fail the checks below.
    await sendCommand('ADD_MARKERS', { markers: [{ ...marker, data: '{"siteNo":"7","price":"7.1"}' }] });
    expect(getMarkers()).toHaveLength(1);
    getMarkers()[0].click();
    expect(events).toEqual([{ siteNo: '7' }, { siteNo: '7', price: '7.1' }]);
  });

  // The first request finds a position and starts a search, which fills `resolvers`. The second
  // request therefore gets an empty position and reports an empty list. When the first search
  // finally answers, its place must not be added, so `[]` stays the only event.
  test('if the phone can no longer determine its position, places around the previous position are ignored', async () => {
    const resolvers: ((places: Place[]) => void)[] = [];
    mockHost({
      MapModule: { getCurrentPosition: () => (resolvers.length ? {} : { latitude: 34.2, longitude: 108.9 }) },
      places: { findNearby: () => new Promise<Place[]>((resolve) => resolvers.push(resolve)) },
    });
    await sendCommand('startLocation');
    await sendCommand('startLocation');
    await act(async () => resolvers[0]([{ name: 'late' } as Place]));
    expect(events).toEqual([[]]);
  });

  test.each([
    { selected: 'on the map', select: async () => void fireEvent.click(document.querySelector('.map')!) },
    { selected: 'by name', select: () => sendCommand('setCenter', { lat: 25, lon: 101 }) },
  ])(
    "keeps a place that was selected $selected, even if the phone's own position arrives later",
    async ({ select }) => {
      let sendPosition = (_: object) => {};
      mockHost({
        MapModule: { getCurrentPosition: () => new Promise<object>((resolve) => (sendPosition = resolve)) },
        places: { findNearby: async ({ latitude }) => [{ latitude } as Place] },
      });
      await sendCommand('startLocation');
      await select();
      await act(async () => sendPosition({ latitude: 34.2, longitude: 108.9 }));
      expect(events.flat()).not.toContainEqual({ latitude: 34.2 });
      // The selection only outranks the request that was already running. A request made after it
      // must move the map to the phone's position again.
      await sendCommand('startLocation');
      await act(async () => sendPosition({ latitude: 34.2, longitude: 108.9 }));
      expect(events.flat()).toContainEqual({ latitude: 34.2 });
    },
  );

  test('a new track replaces the previous one, and the playback of an empty track ends immediately', async () => {
    const createTrack = (latitude: number) => [100, 101].map((longitude) => ({ location: { latitude, longitude } }));
    await sendCommand('DRAW_LINE_AND_CAR_MOVE', { trackData: createTrack(30) });
    const countLines = () => document.querySelectorAll('.leaflet-overlay-pane path').length;
    const lineCount = countLines();
    await sendCommand('DRAW_LINE_AND_CAR_MOVE', { trackData: createTrack(31) });
    // Equal counts alone would also hold if no line were ever drawn, so the first count must be
    // above zero. A leftover of the first track would make the second count larger.
    expect([lineCount > 0, countLines()]).toEqual([true, lineCount]);
    await sendCommand('DRAW_LINE_AND_CAR_MOVE', { trackData: null });
    await sendCommand('TRACK_RESUME_CAR');
    // The single 1 is the progress of the empty track; neither of the two earlier tracks may have
    // reported any progress by then.
    expect([countLines(), events]).toEqual([0, [1]]);
  });

  test('brings vehicles into view if the user has searched for them, but not if they were only updated', async () => {
    const setVehicle = (latitude: number, isSearchResult = false) =>
      sendCommand('DRAW_CLUSTER_MARKER', {
        monitorMarkers: [{ location: { latitude, longitude: 102 } }],
        isSearchResult,
      });
    // Only vehicles in the visible part are drawn, so their number shows whether the map has moved to them.
    const markerCounts = [];
    // The first vehicle is brought into view at latitude 24, giving 1. The update to 40 leaves the
    // map where it is, giving 0; the search moves the map there, giving 1. The update back to 24
    // is out of view again, giving 0.
    for (const [latitude, isSearchResult] of [[24], [40], [40, true], [24]] as [number, boolean?][]) {
      await setVehicle(latitude, isSearchResult);
      markerCounts.push(getMarkers().length);
    }
    expect(markerCounts).toEqual([1, 0, 1, 0]);
  });

  test('draws only some of the vehicles in a crowded yard, but at least one at each position', async () => {
    // `index % 50` yields 50 longitudes, each used four times. With the single vehicle at latitude
    // 24, that makes 201 vehicles at 51 positions.
    const yardPositions = Array.from({ length: 200 }, (_, index) => ({
      latitude: 24.001,
      longitude: 102 + (index % 50) / 50_000,
    }));
    const monitorMarkers = [...yardPositions, { latitude: 24, longitude: 102 }].map((location) => ({
      location,
      title: '云A1',
    }));
    await sendCommand('DRAW_MONITOR_MARKER', { monitorMarkers });
    const plateOffsets = getMarkers().map((marker) =>
      parseInt(marker.querySelector<HTMLElement>('.plate')!.style.marginTop),
    );
    // The plates of neighbouring vehicles are moved apart vertically by their margin. With a map
    // of 400 pixels, none may be moved by 600 or more.
    expect(Math.max(...plateOffsets)).toBeLessThan(1.5 * mapSize);
    expect(plateOffsets.length).toBeLessThan(100);
    // Leaflet places markers on whole pixels, so neighbouring positions can coincide on the
    // screen; the limit of 40 leaves room for that below the 51 positions.
    expect(new Set(getMarkers().map(({ style }) => `${style.left} ${style.top}`)).size).toBeGreaterThan(40);
  });

  test("a map that opens without a size shows its vehicles as soon as it gets one, and then keeps the user's zoom", async () => {
    const createVehicle = (latitude: number) => ({ location: { latitude, longitude: 102 } });
    // `beforeEach` has already rendered a map with a size. It has to go, and the size has to be 0
    // before the new map mounts.
    cleanup();
    mapSize = 0;
    await renderMap();
    await sendCommand('DRAW_CLUSTER_MARKER', {
      monitorMarkers: [createVehicle(24), createVehicle(24.0001), createVehicle(26)],
    });
    await resize(400);
    // The vehicles at 24 and 24.0001 are so close that they share a marker; the one at 26 has its
    // own.
    expect(getMarkers()).toHaveLength(2);
    getMarkers()[0].click();
    expect(getMarkers()).toHaveLength(1);
    await resize(0);
    await resize(400);
    // Fitting all vehicles into view again after the size returns would bring back the second
    // marker.
    expect(getMarkers()).toHaveLength(1);
  });

  test('shows the right place if another page has covered the map while it was moving', async () => {
    const place = { latitude: 24, longitude: 102 };
    await sendCommand('DRAW_MONITOR_MARKER', { monitorMarkers: [{ location: place }] });
    await sendCommand('setCenter', { lat: 24, lon: 102, coveredHeight: 200 });
    const pane = document.querySelector<HTMLElement>('.leaflet-map-pane')!;
    // Makes sure that the map is still moving when it loses its size; otherwise the test would not
    // cover this case.
    expect(pane.className).toContain('leaflet-pan-anim');
    await resize(0);
    await waitFor(() => expect(pane.className).not.toContain('leaflet-pan-anim'));
    await resize(400);
    // The marker's offset is relative to the pane, so the sum is its height on the screen. Of 400
    // pixels, 200 are covered, and the middle of the remaining 200 is 100.
    expect(parseInt(pane.style.top) + parseInt(getMarkers()[0].style.top)).toBe(100);
  });
});

// Scheme, host and port must all be equal, while the path and query do not count. `about:blank`
// has no origin of its own to compare, so it does not even match itself.
test.each([
  ['https://pay.example/a?x=1', 'https://pay.example/b', true],
  ['https://pay.example', 'https://pay.example.evil.com/', false],
  ['https://pay.example', 'http://pay.example', false],
  ['https://pay.example', 'https://pay.example:8443', false],
  ['about:blank', 'about:blank', false],
  ['', '', false],
])('compares the origins of two web addresses: %j and %j', (a, b, expected) => {
  expect(isSameOrigin(a, b)).toBe(expected);
});

// The second address comes from the platform's menu. Pages with the same origin are not third-party pages.
test.each([
  ['https://pay.example/login', '', false],
  ['https://video.example/live', 'https://video.example/', false],
  ['https://video.example/live', '', true],
  ['https://evil.example/?https://pay.example/', 'https://video.example/', true],
  ['about:blank', '', false],
])('recognises the addresses of third-party pages: %s (address from the menu: %j)', (url, menuUrl, expected) => {
  // The host has to be set before the call, because it makes the first address one of the
  // platform's own pages.
  config.host = 'https://pay.example/';
  expect(isThirdPartyPage(url, menuUrl)).toBe(expected);
});

test.each([
  ['https://pay.example/a?x=1#/b', 'https://pay.example/a?x=1#/b'],
  // Parsed here, this is a page of pay.example. But an iPhone that gets the original string would open evil.example.
  ['https://pay.example\\@evil.example/login', 'https://pay.example/@evil.example/login'],
  ['javascript:alert(1)', 'about:blank'],
  ['file:///data/secrets', 'about:blank'],
  ['data:text/html,x', 'about:blank'],
  ['pay.example', 'about:blank'],
  ['', 'about:blank'],
])('for the address %j, a web view loads %j', (url, expected) => {
  expect(toSafeUrl(url)).toBe(expected);
});

test.each([
  ['a page refresh', '<b>营业</b><META/http-equiv=&#114;efresh content="0;url=https://shop.example"><i>时间</i>'],
  ['a phone number that would be dialled', '营业<iframe src="tel:10086"></iframe>时间'],
  ['a link to another part of the page, which would open the browser', '营业<a href="#foot">时间</a>'],
])('keeps the text of an HTML page, but removes %s', (_, html) => {
  // Parsing the result shows what a browser would make of it. In the first case, the tag only
  // becomes recognisable as a refresh once the entity `&#114;` is read as `r`.
  const { body } = new DOMParser().parseFromString(createHtmlPage(html), 'text/html');
  expect(body.querySelector('meta, iframe, [href]')).toBeNull();
  expect(body.textContent.trim()).toBe('营业时间');
});

// One vh becomes 8 pixels: 50vh turns into 400px and 110VH into 880px, inside `calc` and in
// capitals too. The same letters in the text or in a file name are not a length and must survive.
test('the height of HTML content does not depend on the height of its frame; the text and pictures stay unchanged', () => {
  const content = '<p>风速 5vh</p><img src="a 5vh.png">';
  const page = createHtmlPage(
    `<style>p { height: calc(50vh - 2px) }</style><i style="top:1px;height:110VH">店</i>${content}`,
  );
  expect(page).toContain('<style>p { height: calc(400px - 2px) }</style><i style="top:1px;height:880px">店</i>');
  expect(page).toContain(content);
});
