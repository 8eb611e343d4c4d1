/*
 * Checks that `switchVersion` restarts the app only for the id that `downloadUpdate` has stored,
 * here `new`.
 */
import * as updates from 'expo-updates';

import { hotUpdate } from './hotUpdate';

jest.mock('expo-updates', () => ({
  updateId: 'installed',
  fetchUpdateAsync: async () => ({ isNew: true, manifest: { id: 'new' } }),
  reloadAsync: jest.fn(),
}));

test('restarts the app only for an update that has been downloaded since the app started', async () => {
  // Nothing has been downloaded yet, so no id can match.
  await hotUpdate.switchVersion('outdated');
  expect(updates.reloadAsync).not.toHaveBeenCalled();
  const hash = await hotUpdate.downloadUpdate({ expired: false, update: true });
  await hotUpdate.switchVersion(hash!);
  expect(updates.reloadAsync).toHaveBeenCalledTimes(1);
});
