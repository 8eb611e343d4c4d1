/*
 * Checks how raw event payloads are decoded and which listener gets them. The handlers in both
 * tests add what they receive to the shared `payloads` array, which is emptied before each test.
 * The whole array is then compared, so a missing or extra call fails just as a wrong value does.
 */
import { render } from '@testing-library/react';
import { DeviceEventEmitter } from 'react-native';

import { handleNativeEventEmitter, type HostEventName, RnEvents, sendHostEvent, useNativeEventEmitter } from '.';

const payloads: unknown[] = [];
const addPayload = (payload: unknown) => payloads.push(payload);
beforeEach(() => void (payloads.length = 0));

const place = { name: '仓库', latitude: 31.2 };
const picture = 'iVBORw0KGgo=';

// An empty expected list means that the handler is not called at all, as for text that is no valid
// position. `[undefined]` means that it is called without a payload.
test.each<[HostEventName, rawPayload: unknown, expected: unknown[]]>([
  ['LOCATION_RESULT', { longitude: 1, latitude: 2 }, [{ longitude: 1, latitude: 2 }]],
  ['LOCATION_RESULT', '{"longitude":1,"latitude":2}', [{ longitude: 1, latitude: 2 }]],
  ['LOCATION_RESULT', 'no position', []],
  ['MAP_TAP_POSITION', JSON.stringify([place]), [[place]]],
  ['MAP_ZOOM_LEVEL', '14', [14]],
  ['MARKER_CLICK_RESULT', '{"id":"7"}', [{ id: '7' }]],
  ['MARKER_CLICK_RESULT', '{"data":"{\\"id\\":\\"7\\"}"}', [{ id: '7' }]],
  ['MARKER_CLICK_RESULT', { id: '7', data: 'of its own' }, [{ id: '7', data: 'of its own' }]],
  ['MAP_TRACK_CAR_PROGRESS', '{"progress":"0.5"}', [{ progress: 0.5 }]],
  ['EVENT_TRACK_MARKER_CLICK', { itemData: { stop: 1 } }, [{ stop: 1 }]],
  [
    'USER_WATER_CAMERA',
    '{"time":"9","address":"路","pageType":"{\\"imgsLength\\":2}"}',
    [{ time: '9', address: '路', pageType: { imgsLength: 2 } }],
  ],
  ['CAMERA_RECORD_RESULT', { videoUrl: 'file:///a.mp4' }, ['file:///a.mp4']],
  ['onScanFinishBlock', { qrcode: '{"id":1}' }, ['{"id":1}']],
  ['onScanFinishBlock', '{"id":1}', ['{"id":1}']],
  ['FaceCheckHelper', picture, [picture]],
  ['FaceCheckHelper', { images: { bestImage: picture } }, [picture]],
  ['FaceCheckHelper', JSON.stringify({ originalImageEncryptStr: picture }), [picture]],
  ['PAY_RESULT', { result: 'success' }, ['success']],
  ['APP_NET_CONNECT', 'whatever', [undefined]],
])('decodes the payload of the event %s: %j', (name, rawPayload, expected) => {
  const subscription = handleNativeEventEmitter(name, addPayload);
  DeviceEventEmitter.emit(name, rawPayload);
  subscription.remove();
  // Emitted again after `remove`: a listener that was still registered would add a valid payload
  // twice.
  DeviceEventEmitter.emit(name, rawPayload);
  expect(payloads).toEqual(expected);
});

function Screen({ name }: { name: string }) {
  useNativeEventEmitter(RnEvents.onScanFinishBlock, (text) => addPayload(`${name}: ${text}`));
  return null;
}

test('only the page that was opened last receives an event, even after others have re-rendered', () => {
  const lowerPage = render(<Screen name="list" />);
  const upperPage = render(<Screen name="form" />);
  // The new render passes a new handler, but must not make the covered page the newest listener.
  // So "A" still goes to the form, and "B" reaches the list under its latest name once the form is
  // gone.
  lowerPage.rerender(<Screen name="list again" />);
  sendHostEvent('onScanFinishBlock', 'A');
  upperPage.unmount();
  sendHostEvent('onScanFinishBlock', 'B');
  expect(payloads).toEqual(['form: A', 'list again: B']);
});
