/*
 * Checks that a text explaining a permission is on screen while the system asks for it, that
 * requests made together are handled one after the other, and that the text goes away after an
 * answer, a failure or a long silence. The mock permissions record the visible texts when a
 * request starts, and leave it open until the test settles it. Fake timers let each test decide
 * how far the app gets before the next check.
 */
import { act, render, screen } from '@testing-library/react-native';

import { mockModules } from '@/test/phone/modules';

import { HostLayer } from '../dialogs/HostLayer';

import { ensurePermission } from './permissions';
import { requestLocationPermission } from './requestLocationPermission';

const cameraText = '相机权限用于扫描二维码、拍摄证件和装卸货照片';
const locationText = '定位权限用于显示附近的加油站、装卸货地点和水印照片的位置';
/**
 * Matches any text with this word, so a leftover text for another permission would fail the checks
 * too.
 */
const getVisibleTexts = () => screen.queryAllByText(/权限/).map(({ children }) => children.join(''));

/** Simulates Android's permission dialogs. `textsPerRequest` lists what the app showed when each of them opened. */
function createMockPermission(textsPerRequest: string[][]) {
  // Outlives a single request: after a granted reply, getStatus reports it as well, so a second
  // caller can do without a dialog.
  const state = { granted: false };
  // Holds only the latest request, so reply and fail do nothing before the first one, and can't
  // reach an earlier one afterwards.
  let pendingRequest = { resolve: (_: object) => {}, reject: (_: Error) => {} };
  return {
    getStatus: async () => ({ ...state }),
    request() {
      textsPerRequest.push(getVisibleTexts());
      return new Promise<typeof state>((resolve, reject) => (pendingRequest = { resolve: resolve as never, reject }));
    },
    reply: (granted: boolean) => pendingRequest.resolve(Object.assign(state, { granted })),
    fail: () => pendingRequest.reject(new Error('The permission request failed.')),
  };
}
/** Waits in steps, because the app renders only after each `act`. */
async function wait(milliseconds = 0) {
  // The upper bound is included, so wait() still advances one step of 100 ms, and wait(1000) makes
  // eleven.
  for (let elapsedMs = 0; elapsedMs <= milliseconds; elapsedMs += 100)
    await act(() => jest.advanceTimersByTimeAsync(100));
}

beforeEach(() => {
  jest.useFakeTimers();
  render(<HostLayer />);
});
afterEach(() => jest.useRealTimers());

test('shows the purpose of each permission before Android asks for it, and until the user has answered', async () => {
  const textsPerRequest: string[][] = [];
  const [cameraPermission, locationPermission] = [
    createMockPermission(textsPerRequest),
    createMockPermission(textsPerRequest),
  ];
  Object.assign(mockModules.ExpoLocation, {
    getForegroundPermissionsAsync: locationPermission.getStatus,
    requestForegroundPermissionsAsync: locationPermission.request,
  });
  // Both start before any answer, so they compete for the screen. They are awaited only at the
  // end, because the replies come in between.
  const results = Promise.all([
    ensurePermission('相机', cameraPermission.getStatus, cameraPermission.request),
    requestLocationPermission(),
  ]);
  await wait(1000);
  expect(textsPerRequest).toEqual([[cameraText]]);
  expect(getVisibleTexts()).toEqual([cameraText]);
  cameraPermission.reply(false);
  await wait(1000);
  expect(textsPerRequest).toEqual([[cameraText], [locationText]]);
  locationPermission.reply(true);
  await wait();
  expect(getVisibleTexts()).toEqual([]);
  expect(await results).toEqual([false, true]);
});

test('shows nothing for a permission that is already granted, even if that happened a moment ago', async () => {
  const textsPerRequest: string[][] = [];
  const { getStatus, request, reply } = createMockPermission(textsPerRequest);
  const results = Promise.all([
    ensurePermission('相机', getStatus, request),
    ensurePermission('相机', getStatus, request),
  ]);
  await wait(1000);
  reply(true);
  await wait();
  expect(getVisibleTexts()).toEqual([]);
  expect(await results).toEqual([true, true]);
  expect(textsPerRequest).toHaveLength(1);
});

test('hides the text if the request fails or never ends, and then still asks for other permissions', async () => {
  const textsPerRequest: string[][] = [];
  const { getStatus, request, fail } = createMockPermission(textsPerRequest);
  // The handler is attached right away, so the rejection is already handled when fail triggers it.
  const failedResult = ensurePermission('相机', getStatus, request).catch(() => 'failed');
  await wait(1000);
  fail();
  await wait();
  expect(getVisibleTexts()).toEqual([]);
  expect(await failedResult).toBe('failed');

  // The test never answers this request, so the mock's promise stays open. The text must still be
  // gone after the wait, and the microphone must get its turn.
  void ensurePermission('相机', getStatus, request);
  await wait(5000);
  expect(getVisibleTexts()).toEqual([]);
  void ensurePermission('麦克风', getStatus, request);
  await wait(1000);
  expect(textsPerRequest.at(-1)).toEqual(['麦克风权限用于录制视频和语音反馈']);
});
