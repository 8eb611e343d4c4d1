/*
 * Replaces the native keep-awake module with a model of Android's, which remembers its tags even
 * after the window that they belonged to is gone.
 */
import { mockModules } from '@/test/phone/modules';

import { keepAwake } from './keepAwake';

test("`keepAwake` still works after Android has closed and reopened the app's window", async () => {
  let activityWindow: { isAwake: boolean } | undefined = { isAwake: false };
  const activeTags = new Set<string>();
  const getWindow = () => activityWindow ?? Promise.reject(new Error('The current activity is no longer available'));
  Object.assign(mockModules.ExpoKeepAwake, {
    async activate(tag: string) {
      const currentWindow = await getWindow();
      // Only the first tag changes the window. A tag left over from a closed window would
      // therefore keep a new one from being set to stay awake.
      if (!activeTags.size) currentWindow.isAwake = true;
      activeTags.add(tag);
    },
    async deactivate(tag: string) {
      const currentWindow = await getWindow();
      if (activeTags.delete(tag) && !activeTags.size) currentWindow.isAwake = false;
    },
  });
  const waitForSteps = () => new Promise((resolve) => setTimeout(resolve, 10));

  const allowSleep = keepAwake();
  await waitForSteps();
  expect(activityWindow.isAwake).toBe(true);
  activityWindow = undefined;
  // Without a window, deactivating fails before the tag is deleted, so the tag is still there when
  // the new window opens.
  allowSleep();
  await waitForSteps();
  activityWindow = { isAwake: false };
  keepAwake();
  await waitForSteps();
  expect(activityWindow.isAwake).toBe(true);
});
