import * as updates from 'expo-updates';

import { hotUpdate } from './hotUpdate';

jest.mock('expo-updates', () => ({
  updateId: 'installed',
  fetchUpdateAsync: async () => ({ isNew: true, manifest: { id: 'new' } }),
  reloadAsync: jest.fn(),
}));

test('the app starts anew for a version that it has just fetched, not for one that an installation has overtaken', async () => {
  await hotUpdate.switchVersion('overtaken');
  expect(updates.reloadAsync).not.toHaveBeenCalled();
  const hash = await hotUpdate.downloadUpdate({ expired: false, update: true });
  await hotUpdate.switchVersion(hash!);
  expect(updates.reloadAsync).toHaveBeenCalledTimes(1);
});
