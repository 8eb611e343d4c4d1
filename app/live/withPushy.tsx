import { type ComponentType, useEffect } from 'react';
import { AppState } from 'react-native';

import { settings } from '@/app/config';
import { hotUpdate, type UpdateInfo } from '@/app/host';
import { msg } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { isIOS } from '@/app/theme';
import { parseRecord } from '@/app/utils/parseRecord';

/** Downloads a newer version, and returns whether that succeeded. */
async function prepareUpdate(update: UpdateInfo) {
  const hash = await hotUpdate.downloadUpdate(update);
  if (!hash) return false;
  // The update service marks some versions as silent. `switchToSilentUpdate` handles these in a later run.
  const isSilent = parseRecord<{ silent: unknown }>(update.metaInfo)?.silent === true;
  if (isSilent) await AsyncStorage.setItem(cache.PUSHY_HASH, hash);
  else await hotUpdate.switchVersionLater(hash);
  return true;
}

/** Switches to a silent update that was downloaded in an earlier run. Called when the user leaves the app. */
async function switchToSilentUpdate() {
  const hash = await AsyncStorage.getItem<string>(cache.PUSHY_HASH);
  if (!hash) return;
  // The switch restarts the app. If the entry stayed, every restart would cause the next one.
  await AsyncStorage.removeItem(cache.PUSHY_HASH);
  // This ignores a version that is already running or outdated.
  await hotUpdate.switchVersion(hash);
}

function startUpdateChecks() {
  if (hotUpdate.isFirstTime && !hotUpdate.isRolledBack) hotUpdate.markSuccess();

  let isChecking = false;
  async function checkForUpdate() {
    if (isChecking) return;
    isChecking = true;
    try {
      const update = await hotUpdate.checkUpdate(isIOS ? settings.updateKeyIos : settings.updateKeyAndroid);
      // One new version per run is enough.
      if (!update.expired && update.update && (await prepareUpdate(update))) subscription.remove();
    } catch {
      // The current version is good enough until the next check.
    }
    isChecking = false;
  }

  // Before the user has accepted the agreements, the app must not contact the update server: each check sends an id of
  // this installation.
  let hasConsent = false;
  function handleConsent() {
    if (hasConsent) return;
    hasConsent = true;
    checkForUpdate();
  }

  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active' && hasConsent) checkForUpdate();
    if (state === 'background') switchToSilentUpdate().catch(() => {});
  });
  // The user may have accepted the agreements in an earlier run. Otherwise, the launch page reports it.
  AsyncStorage.getItem(cache.START_APP_COUNT).then((count) => count && handleConsent());
  const unsubscribe = msg.listen({ initJpush: handleConsent });
  return () => {
    subscription.remove();
    unsubscribe();
  };
}

/** Wraps the root component, and keeps the app's scripts up to date without reinstalling the app. */
export function withPushy<Props extends object>(Root: ComponentType<Props>) {
  return function UpdatedApp(props: Props) {
    useEffect(startUpdateChecks, []);
    return <Root {...props} />;
  };
}
