import { act, render, waitFor } from '@testing-library/react';
import { AppState, type AppStateStatus } from 'react-native';

import { mockHost, type UpdateInfo } from '@/app/host';
import { msg } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';

import { withPushy } from './withPushy';

const App = withPushy(() => null);

/** Starts the app with this reply from the update service. `done` lists what the app did with the versions. */
function start(update: Partial<UpdateInfo>, flags = {}) {
  const done: string[] = [];
  let listener: ((state: AppStateStatus) => void) | undefined;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, heard) => {
    listener = heard;
    return { remove: () => (listener = undefined) };
  });
  mockHost({
    hotUpdate: {
      checkUpdate: async () => {
        done.push('checked');
        return { expired: false, update: false, ...update };
      },
      downloadUpdate: async () => 'new',
      switchVersionLater: async (hash) => void done.push(`later ${hash}`),
      switchVersion: async (hash) => {
        done.push(`now ${hash}, waiting ${await AsyncStorage.getItem(cache.PUSHY_HASH)}`);
      },
      markSuccess: () => void done.push('confirmed'),
      ...flags,
    },
  });
  render(<App />);
  return { done, turn: (state: AppStateStatus) => listener?.(state), isLooking: () => Boolean(listener) };
}

const waiting = () => AsyncStorage.getItem(cache.PUSHY_HASH);
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve)));

beforeEach(() => AsyncStorage.setItem(cache.START_APP_COUNT, 3));

test.each([
  [
    'a version that is not marked as silent takes effect the next time the app starts',
    { update: true, metaInfo: 'no JSON' },
    ['checked', 'later new'],
    null,
  ],
  [
    'a version that is marked as silent waits until the user leaves the app',
    { update: true, metaInfo: '{"silent":true}' },
    ['checked'],
    'new',
  ],
  [
    'an installation that is too old for updates gets no new version, and keeps checking',
    { update: true, expired: true },
    ['checked'],
    null,
  ],
])('%s', async (_, update, expected, kept) => {
  const { done, isLooking } = start(update);
  await settle();
  expect(isLooking()).toBe('expired' in update);
  expect(done).toEqual(expected);
  expect(await waiting()).toBe(kept);
});

test('on the first start, contacts the update server only after the user has accepted the agreements', async () => {
  await AsyncStorage.removeItem(cache.START_APP_COUNT);
  const { done, turn } = start({}, { isFirstTime: true });
  turn('active');
  await settle();
  // A new version must be confirmed immediately, or the update library restores the previous one.
  expect(done).toEqual(['confirmed']);
  msg.emit('initJpush');
  await settle();
  expect(done).toEqual(['confirmed', 'checked']);
  turn('active');
  await settle();
  expect(done).toEqual(['confirmed', 'checked', 'checked']);
});

test('at each later start, checks for an update once', async () => {
  const { done } = start({});
  await settle();
  msg.emit('initJpush');
  await settle();
  expect(done).toEqual(['checked']);
});

test('switches to a waiting version when the user leaves the app', async () => {
  AsyncStorage.setItem(cache.PUSHY_HASH, 'old');
  const { done, turn } = start({});
  turn('background');
  await waitFor(() => expect(done).toEqual(['checked', 'now old, waiting null']));
});

test.each([
  ['reported to the update library as working when it first runs', { isFirstTime: true }, true],
  ['not reported as working after a rollback', { isFirstTime: true, isRolledBack: true }, false],
])('a new version is %s', (_, flags, confirmed) => {
  expect(start({}, flags).done.includes('confirmed')).toBe(confirmed);
});
