import { render } from '@testing-library/react';
import { DeviceEventEmitter } from 'react-native';

import { handleNativeEventEmitter, type HostEventName, RnEvents, sendHostEvent, useNativeEventEmitter } from '.';

const heard: unknown[] = [];
const hear = (payload: unknown) => heard.push(payload);
beforeEach(() => void (heard.length = 0));

const place = { name: '仓库', latitude: 31.2 };
const picture = 'iVBORw0KGgo=';

test.each<[HostEventName, sent: unknown, expected: unknown[]]>([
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
])('decodes the payload of the event %s: %j', (name, sent, expected) => {
  const subscription = handleNativeEventEmitter(name, hear);
  DeviceEventEmitter.emit(name, sent);
  subscription.remove();
  DeviceEventEmitter.emit(name, sent);
  expect(heard).toEqual(expected);
});

function Screen({ name }: { name: string }) {
  useNativeEventEmitter(RnEvents.onScanFinishBlock, (text) => hear(`${name}: ${text}`));
  return null;
}

test('only the page that was opened last receives an event, even after others have re-rendered', () => {
  const lower = render(<Screen name="list" />);
  const upper = render(<Screen name="form" />);
  lower.rerender(<Screen name="list again" />);
  sendHostEvent('onScanFinishBlock', 'A');
  upper.unmount();
  sendHostEvent('onScanFinishBlock', 'B');
  expect(heard).toEqual(['form: A', 'list again: B']);
});
