/*
 * Tests the host functions as browsers run them, through the exports that pages use. Small doubles
 * take the place of browser features such as the file chooser, the recorder and the geolocation,
 * and `mockHost` replaces members of the host itself. After each test, Jest's spies and the host's
 * members are restored. The `toasts` array is shared by the whole file, so a test that reads it
 * has to empty it first.
 */
import { act, render } from '@testing-library/react';

import {
  capture,
  connectHost,
  DataModule,
  filePart,
  handleNativeEventEmitter,
  host,
  HostLayer,
  MapModule,
  mockHost,
  PayModule,
  type Place,
  reportBaseUrlLoaded,
  restoreHost,
  toGcj02,
  toWgs84,
  type WatermarkPhotoRecord,
  wechat,
} from '.';
import { startRecording } from './device/sound';

const toasts: string[] = [];
connectHost({ tip: (text) => toasts.push(text) });
// Puts the file name into the path, so that a test can tell which file was chosen.
URL.createObjectURL = (blob) => `blob:${(blob as File).name}`;
URL.revokeObjectURL = () => {};

/** Simulates a user in the browser's file chooser. Without files, the user cancels. */
function mockFileChooser(...names: string[]) {
  const acceptedTypes: string[] = [];
  // Replaces `click` on the prototype, which reaches whichever input the tested code clicks.
  jest.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (this: HTMLInputElement) {
    acceptedTypes.push(this.accept);
    const files = names.map((name) => new File([name], name, { type: 'image/png' }));
    // Defined on the element itself, where it hides the inherited `files` property, which doesn't
    // accept a plain array.
    Object.defineProperty(this, 'files', { value: files });
    // The event fires during `click`, so the tested code has to add its listeners before it
    // clicks.
    this.dispatchEvent(new Event(names.length ? 'change' : 'cancel'));
  });
  return acceptedTypes;
}
afterEach(() => {
  jest.restoreAllMocks();
  restoreHost();
});

test('in a browser, uploads a chosen picture unchanged, and calls no callback if the user cancels', async () => {
  const paths: string[] = [];
  const acceptedTypes = mockFileChooser('receipt.png');
  await DataModule.chooseImage((path) => paths.push(path));
  // From here on, the chooser is cancelled. This replaces the first implementation, so
  // `acceptedTypes` gets no further entries and holds just the one from the first call.
  mockFileChooser();
  await DataModule.chooseImage((path) => paths.push(path));
  await DataModule.chooseImageMulit(9, (json) => paths.push(json));
  await DataModule.chooseVideo((path) => paths.push(path));
  await DataModule.chooseFile((path) => paths.push(path));
  expect([acceptedTypes, paths]).toEqual([['image/*'], ['blob:receipt.png']]);

  // The content of the simulated file is its own name, so the expected size is 11 bytes. The name
  // comes from the second argument, but the type stays that of the chosen file.
  const fileToUpload = (await filePart(paths[0], 'image.png', 'multipart/form-data')) as File;
  expect([fileToUpload.name, fileToUpload.type, fileToUpload.size]).toEqual([
    'image.png',
    'image/png',
    'receipt.png'.length,
  ]);
});

test('in a browser, tells a user who checks for updates that the app is up to date', async () => {
  toasts.length = 0;
  // Without the fourth argument, the check stays silent. Only the second call, which passes
  // `true`, may show a message.
  await DataModule.downloadApk('7', '', false);
  await DataModule.downloadApk('7', '', false, true);
  expect(toasts).toEqual(['已经是最新版本']);
});

test('keeps a voice note if the microphone disconnects before the end', async () => {
  class Recorder extends EventTarget {
    state = 'inactive';
    mimeType = 'audio/webm';
    start() {
      this.state = 'recording';
    }
    stop() {
      // A second `stop` must not send the data again, as the recorder has already ended.
      if (this.state === 'inactive') return;
      this.state = 'inactive';
      // The data comes before the "stop" event, in the order that browsers use.
      this.dispatchEvent(Object.assign(new Event('dataavailable'), { data: new Blob(['Hello']) }));
      this.dispatchEvent(new Event('stop'));
    }
  }
  const recorder = new Recorder();
  Object.assign(globalThis, { MediaRecorder: jest.fn(() => recorder) });
  const mediaDevices = { getUserMedia: async () => ({ getTracks: () => [] }) };
  Object.defineProperty(navigator, 'mediaDevices', { configurable: true, value: mediaDevices });
  const stopRecording = await startRecording();
  // The recorder ends by itself here, before anyone asks for the recording. The function called
  // next must still return what was recorded up to then.
  recorder.stop();
  expect(await stopRecording!()).toMatch(/^blob:/);
});

test('keeps watermark photos until they are reported as uploaded', async () => {
  const loadStoredPhotos = async () => {
    let photos: WatermarkPhotoRecord[] = [];
    await DataModule.getAllWater((json) => (photos = JSON.parse(json)));
    return photos;
  };
  const photo = { address: '外环路', carNum: '沪A1', lat: 31, lng: 121 };
  // The three photos are saved at the same time, so a save that overwrote the result of another
  // would lose one. They must also come back in the order of the calls.
  await Promise.all(
    [1, 2, 3].map((time) => DataModule.saveWaterInfo(JSON.stringify({ ...photo, time, filePath: `blob:${time}` }))),
  );
  const [firstPhoto, secondPhoto, thirdPhoto] = await loadStoredPhotos();
  // The time was saved as the number 2 and comes back as text, and the photo has received an
  // `imageId`.
  expect(secondPhoto).toEqual({ ...photo, time: '2', filePath: 'blob:2', imageId: expect.any(String) });

  // Uploaded photos can be reported as a list or, as in the next line, as a single object. Only
  // the second photo is left afterwards.
  await DataModule.uploadWaterSuccess(JSON.stringify([{ ...firstPhoto, status: 'success' }]));
  await DataModule.uploadWaterSuccess(JSON.stringify(thirdPhoto));
  expect(await loadStoredPhotos()).toEqual([secondPhoto]);
});

test('`mockHost` replaces individual functions wherever they are imported, until they are restored', async () => {
  const { openPushFaceViewController } = host.RNIOSExportJsToReact;
  const undo = mockHost({ wechat: { isWXAppInstalled: async () => true }, capture: async () => 'file:///a.png' });
  mockHost({ PayModule: { aliPay: () => {} } });
  expect([await wechat.isWXAppInstalled(), await capture({ current: null })]).toEqual([true, 'file:///a.png']);
  expect(PayModule.aliPay).toBeDefined();
  // Undoes only the first call of `mockHost`. `aliPay` comes from the second one and stays until
  // `restoreHost`.
  undo();
  expect([await wechat.isWXAppInstalled(), 'aliPay' in PayModule]).toEqual([false, true]);
  restoreHost();
  // `PayModule` has no `aliPay` here by itself, so restoring has to delete the member. Setting it
  // to `undefined` would leave the name in place, and this check would fail.
  expect('aliPay' in PayModule).toBe(false);
  expect(host.RNIOSExportJsToReact.openPushFaceViewController).toBe(openPushFaceViewController);
});

test('GPS coordinates differ from those of Chinese maps by several hundred metres, but only in China', () => {
  const gpsPosition = { latitude: 39.915, longitude: 116.404 };
  const mapPosition = toGcj02(gpsPosition);
  // The latitude moves by about 0.0014 degrees, or 156 metres, and the longitude by about 0.0062
  // degrees, or 530 metres at this latitude.
  expect(mapPosition.latitude).toBeCloseTo(39.91640428, 6);
  expect(mapPosition.longitude).toBeCloseTo(116.4102445, 6);
  expect(toWgs84(mapPosition).longitude).toBeCloseTo(gpsPosition.longitude, 6);
  // A position in Paris has to come back exactly as it was.
  expect(toGcj02({ latitude: 48.85, longitude: 2.35 })).toEqual({ latitude: 48.85, longitude: 2.35 });
});

describe('the current position', () => {
  const gpsResult = { coords: { latitude: 48.85, longitude: 2.35 } };
  const place = { province: '上海市', city: '上海市', area: '青浦区', street: '外环路1号', name: '三号仓库' } as Place;
  // The place's `area` is called `district` in the result. `addressDetail` names the city only
  // once, although province and city are both "上海市", and leaves out the street.
  const placeFields = { province: '上海市', city: '上海市', district: '青浦区', street: '外环路1号' };
  type SuccessCallback = (position: typeof gpsResult) => void;

  // Each row gives a geolocation double that succeeds, fails or never answers, then the places
  // nearby and the expected position.
  test.each<[string, (succeed: SuccessCallback, fail: () => void) => void, Place[], object]>([
    [
      'includes the name of the place',
      (succeed) => succeed(gpsResult),
      [place],
      { ...gpsResult.coords, ...placeFields, addressDetail: '上海市青浦区三号仓库' },
    ],
    ['has no name if the place is unknown', (succeed) => succeed(gpsResult), [], gpsResult.coords],
    ['is empty if the permission is denied', (_, fail) => fail(), [], {}],
    ['is empty if the phone never replies', () => {}, [], {}],
  ])('%s', async (_, getCurrentPosition, nearbyPlaces, expected) => {
    jest.useFakeTimers();
    Object.defineProperty(navigator, 'geolocation', { value: { getCurrentPosition }, configurable: true });
    mockHost({ places: { findNearby: async () => nearbyPlaces } });
    // Not awaited yet: if the phone never replies, the promise settles only when the simulated
    // time advances, which happens in the next line.
    const position = MapModule.getCurrentPosition();
    await jest.advanceTimersByTimeAsync(15_000);
    expect(await position).toEqual(expected);
  });

  test('is found in browsers that always report the permission as denied', async () => {
    const getCurrentPosition = (succeed: SuccessCallback) => succeed(gpsResult);
    Object.defineProperty(navigator, 'geolocation', { value: { getCurrentPosition }, configurable: true });
    // The query says "denied" although the geolocation double delivers a position, so the query
    // alone must not stop the search.
    const permissions = { query: async () => ({ state: 'denied' }) };
    Object.defineProperty(navigator, 'permissions', { value: permissions, configurable: true });
    expect(await MapModule.getCurrentPosition('fence')).toEqual(gpsResult.coords);
    // If no position is found, a user who has denied the permission still has to read why.
    expect(await MapModule.getLocationFailureReason()).toBe('没有定位权限，请在系统设置中开启');
  });
});

test('sends no "APP_NET_CONNECT" before the app knows the base URL of the platform', () => {
  const events: unknown[] = [];
  const onLineGetter = jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(true);
  const setOnline = (isOnline: boolean) => {
    // The property has to change before the event is sent, so that code which reads
    // `navigator.onLine` on the event sees the new state.
    onLineGetter.mockReturnValue(isOnline);
    act(() => void window.dispatchEvent(new Event(isOnline ? 'online' : 'offline')));
  };
  handleNativeEventEmitter('APP_NET_CONNECT', () => events.push('connected'));
  handleNativeEventEmitter('APP_NET_CONNECT_STATE_CHANGE', ({ isConnect }) => events.push(isConnect));
  render(<HostLayer />);
  // The browser is online from the start, but nothing may be sent until the base URL is reported.
  expect(events).toEqual([]);
  reportBaseUrlLoaded();
  reportBaseUrlLoaded();
  setOnline(false);
  setOnline(true);
  // The second report adds nothing. Going offline sends only "0", and coming back sends "1"
  // followed by another "APP_NET_CONNECT".
  expect(events).toEqual(['connected', '0', '1', 'connected']);
});
