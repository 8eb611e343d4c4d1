import { modules } from '@/test/phone/modules';

import { mayLocate } from './mayLocate';

test('a position that is switched off as a whole is not taken for a refused one', async () => {
  let isOn = true;
  const refused = async () => ({ granted: false });
  Object.assign(modules.ExpoLocation, {
    getForegroundPermissionsAsync: refused,
    requestForegroundPermissionsAsync: refused,
    hasServicesEnabledAsync: async () => isOn,
  });
  expect(await mayLocate()).toBe(false);
  isOn = false;
  expect(await mayLocate()).toBe(true);
});
