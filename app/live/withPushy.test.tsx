/*
 * Runs the update wrapper against a fake update library and a fake `AppState`, and compares the
 * ordered log of what it did with the expected one. `startApp` renders the wrapper and returns
 * that log, together with ways to send app states and to see whether the wrapper still listens.
 * Stored values decide the course of a run: the start count stands for consent given earlier, and
 * the hash for a version that waits. Checks run asynchronously, so most tests flush promises
 * before they look at the log.
 */
import { act, render, waitFor } from '@testing-library/react';
import { AppState, type AppStateStatus } from 'react-native';

import { mockHost, type UpdateInfo } from '@/app/host';
import { msg } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';

import { withPushy } from './withPushy';

const App = withPushy(() => null);

/** Starts the app with this reply from the update service. `actions` lists what the app did with the versions. */
function startApp(update: Partial<UpdateInfo>, flags = {}) {
  const actions: string[] = [];
  let listener: ((state: AppStateStatus) => void) | undefined;
  // Keeps the callback so that a test can send app states itself. `remove` clears it, which makes
  // a removed subscription visible through `isListening`.
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, callback) => {
    listener = callback;
    return { remove: () => (listener = undefined) };
  });
  mockHost({
    hotUpdate: {
      checkUpdate: async () => {
        actions.push('checked');
        return { expired: false, update: false, ...update };
      },
      // The hash must not be empty, because `prepareUpdate` treats an empty one as a failed
      // download.
      downloadUpdate: async () => 'new',
      switchVersionLater: async (hash) => void actions.push(`later ${hash}`),
      switchVersion: async (hash) => {
        // Reads the entry at the moment of the switch, so the log proves that it was removed
        // before and not after.
        actions.push(`now ${hash}, waiting ${await AsyncStorage.getItem(cache.PUSHY_HASH)}`);
      },
      markSuccess: () => void actions.push('confirmed'),
      ...flags,
    },
  });
  render(<App />);
  return {
    actions,
    changeAppState: (state: AppStateStatus) => listener?.(state),
    isListening: () => Boolean(listener),
  };
}

const readWaitingVersion = () => AsyncStorage.getItem(cache.PUSHY_HASH);
/**
 * The timer fires only after the promise callbacks that are already queued, so a chain of awaits
 * can finish first.
 */
const flushPromises = () => act(() => new Promise((resolve) => setTimeout(resolve)));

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
])('%s', async (_, update, expected, expectedWaitingVersion) => {
  const { actions, isListening } = startApp(update);
  await flushPromises();
  // Only the third case has the key `expired`. In the other two the download succeeds, which ends
  // the subscription.
  expect(isListening()).toBe('expired' in update);
  expect(actions).toEqual(expected);
  expect(await readWaitingVersion()).toBe(expectedWaitingVersion);
});

test('on the first start, contacts the update server only after the user has accepted the agreements', async () => {
  await AsyncStorage.removeItem(cache.START_APP_COUNT);
  const { actions, changeAppState } = startApp({}, { isFirstTime: true });
  changeAppState('active');
  await flushPromises();
  // A new version must be confirmed immediately, or the update library restores the previous one.
  expect(actions).toEqual(['confirmed']);
  msg.emit('initJpush');
  await flushPromises();
  expect(actions).toEqual(['confirmed', 'checked']);
  // The previous check found nothing new, so the subscription is still there and returning to the
  // app checks again.
  changeAppState('active');
  await flushPromises();
  expect(actions).toEqual(['confirmed', 'checked', 'checked']);
});

test('at each later start, checks for an update once', async () => {
  const { actions } = startApp({});
  await flushPromises();
  // The stored count has already given consent, so this second report must not start another
  // check.
  msg.emit('initJpush');
  await flushPromises();
  expect(actions).toEqual(['checked']);
});

test('switches to a waiting version when the user leaves the app', async () => {
  AsyncStorage.setItem(cache.PUSHY_HASH, 'old');
  const { actions, changeAppState } = startApp({});
  changeAppState('background');
  await waitFor(() => expect(actions).toEqual(['checked', 'now old, waiting null']));
});

test.each([
  ['reported to the update library as working when it first runs', { isFirstTime: true }, true],
  ['not reported as working after a rollback', { isFirstTime: true, isRolledBack: true }, false],
])('a new version is %s', (_, flags, isConfirmed) => {
  // `markSuccess` is called synchronously in the mount effect, so the log can be read right after
  // rendering.
  expect(startApp({}, flags).actions.includes('confirmed')).toBe(isConfirmed);
});
