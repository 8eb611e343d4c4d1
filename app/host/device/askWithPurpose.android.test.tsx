/*
 * Tests that the app explains a permission on the screen while Android's own dialog asks for it.
 * Each simulated permission notes which explanations are visible at the moment it is asked, and
 * stays open until the test answers it or lets it fail. The requests run against a rendered
 * `HostLayer` with fake timers, so the tests call `wait` to let time pass and the screen update.
 */
import { act, render, screen } from '@testing-library/react-native';

import { mockModules } from '@/test/phone/modules';

import { HostLayer } from '../dialogs/HostLayer';

import { ensurePermission } from './permissions';
import { requestLocationPermission } from './requestLocationPermission';

const camera = '相机权限用于扫描二维码、拍摄证件和装卸货照片';
const location = '定位权限用于显示附近的加油站、装卸货地点和水印照片的位置';
const shown = () => screen.queryAllByText(/权限/).map(({ children }) => children.join(''));

/** Simulates Android's permission dialogs. `texts` lists what the app showed when each of them opened. */
function createPermission(texts: string[][]) {
  const state = { granted: false };
  // Each `ask` replaces this pair, so `answer` and `fail` settle only the latest request.
  let settle = { resolve: (_: object) => {}, reject: (_: Error) => {} };
  return {
    // A copy, so that a later answer doesn't change a status that was read earlier.
    read: async () => ({ ...state }),
    ask() {
      texts.push(shown());
      return new Promise<typeof state>((resolve, reject) => (settle = { resolve: resolve as never, reject }));
    },
    answer: (granted: boolean) => settle.resolve(Object.assign(state, { granted })),
    fail: () => settle.reject(new Error('The phone refuses.')),
  };
}
/** Waits in steps, because the app renders only after each `act`. */
async function wait(milliseconds = 0) {
  // The limit is inclusive: `wait()` runs one step of 100 ms, and `wait(1000)` runs eleven.
  for (let passed = 0; passed <= milliseconds; passed += 100) await act(() => jest.advanceTimersByTimeAsync(100));
}

beforeEach(() => {
  jest.useFakeTimers();
  render(<HostLayer />);
});
afterEach(() => jest.useRealTimers());

test('shows the purpose of each permission before Android asks for it, and until the user has answered', async () => {
  const texts: string[][] = [];
  const [lens, place] = [createPermission(texts), createPermission(texts)];
  Object.assign(mockModules.ExpoLocation, {
    getForegroundPermissionsAsync: place.read,
    requestForegroundPermissionsAsync: place.ask,
  });
  const replies = Promise.all([ensurePermission('相机', lens.read, lens.ask), requestLocationPermission()]);
  await wait(1000);
  // Both permissions were requested at once, but the location has to wait for the camera's answer.
  expect(texts).toEqual([[camera]]);
  expect(shown()).toEqual([camera]);
  lens.answer(false);
  await wait(1000);
  expect(texts).toEqual([[camera], [location]]);
  place.answer(true);
  await wait();
  expect(shown()).toEqual([]);
  expect(await replies).toEqual([false, true]);
});

test('shows nothing for a permission that is already granted, even if that happened a moment ago', async () => {
  const texts: string[][] = [];
  const { read, ask, answer } = createPermission(texts);
  const replies = Promise.all([ensurePermission('相机', read, ask), ensurePermission('相机', read, ask)]);
  await wait(1000);
  answer(true);
  await wait();
  expect(shown()).toEqual([]);
  expect(await replies).toEqual([true, true]);
  // One dialog serves both calls: the second has to read the permission again after the answer,
  // and then finds it granted.
  expect(texts).toHaveLength(1);
});

test('hides the text if the request fails or never ends, and then still asks for other permissions', async () => {
  const texts: string[][] = [];
  const { read, ask, fail } = createPermission(texts);
  const failed = ensurePermission('相机', read, ask).catch(() => 'failed');
  await wait(1000);
  fail();
  await wait();
  expect(shown()).toEqual([]);
  expect(await failed).toBe('failed');

  // This request is never answered, so the text has to disappear by itself within about five
  // seconds.
  void ensurePermission('相机', read, ask);
  await wait(5000);
  expect(shown()).toEqual([]);
  void ensurePermission('麦克风', read, ask);
  await wait(1000);
  expect(texts.at(-1)).toEqual(['麦克风权限用于录制视频和语音反馈']);
});
