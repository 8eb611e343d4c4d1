import { act, render, waitFor } from '@testing-library/react';
import { AppState, type AppStateStatus } from 'react-native';

import { mockHost, type UpdateInfo } from '@/app/host';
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
  await act(() => new Promise((resolve) => setTimeout(resolve)));
  expect(isLooking()).toBe('expired' in update);
  expect(done).toEqual(expected);
  expect(await waiting()).toBe(kept);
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
