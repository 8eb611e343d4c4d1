import * as updates from 'expo-updates';

import { hotUpdate } from './hotUpdate';

jest.mock('expo-updates', () => ({
  updateId: 'installed',
  fetchUpdateAsync: async () => ({ isNew: true, manifest: { id: 'new' } }),
  reloadAsync: jest.fn(),
}));

test('restarts the app for a version that was just downloaded, but not for one that a newer installation has replaced', async () => {
  await hotUpdate.switchVersion('overtaken');
  expect(updates.reloadAsync).not.toHaveBeenCalled();
  const hash = await hotUpdate.downloadUpdate({ expired: false, update: true });
  await hotUpdate.switchVersion(hash!);
  expect(updates.reloadAsync).toHaveBeenCalledTimes(1);
});
