import { mockModules } from '@/test/phone/modules';

import { keepAwake } from './keepAwake';

test("`stayAwake` still works after Android has closed and reopened the app's window", async () => {
  let window: { isAwake: boolean } | undefined = { isAwake: false };
  const names = new Set<string>();
  const open = () => window ?? Promise.reject(new Error('The current activity is no longer available'));
  Object.assign(mockModules.ExpoKeepAwake, {
    async activate(name: string) {
      const shown = await open();
      if (!names.size) shown.isAwake = true;
      names.add(name);
    },
    async deactivate(name: string) {
      const shown = await open();
      if (names.delete(name) && !names.size) shown.isAwake = false;
    },
  });
  const settled = () => new Promise((resolve) => setTimeout(resolve, 10));

  const end = keepAwake();
  await settled();
  expect(window.isAwake).toBe(true);
  window = undefined;
  end();
  await settled();
  window = { isAwake: false };
  keepAwake();
  await settled();
  expect(window.isAwake).toBe(true);
});
