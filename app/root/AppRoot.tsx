import { useEffect, useLayoutEffect } from 'react';
import { StatusBar } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { DataModule, HostLayer, keepRunningAfterErrors, KeyboardAvoidingArea, RNCookieManagerIOS } from '@/app/host';
import { startDataReloads, startOfflinePhotoUploads, startPushAfterConsent, withPushy } from '@/app/live';
import { AsyncStorage, cookiesKey, SyncStorage } from '@/app/storage';
import { RootStoreProvider, store } from '@/app/stores';
import { isIOS, screenHeight as height, screenWidth as width } from '@/app/theme';
import '@/app/utils/chinaTime';
import { ErrorBoundary } from '@/common/page/ErrorBoundary';

import { GestureRoot } from './GestureRoot';
import { Overlays } from './Overlays';
import { Pages } from './Pages';
import { useRouterEvents } from './useRouterEvents';

async function initStorageAndCookies() {
  await SyncStorage.init();
  const cookies = isIOS && (await AsyncStorage.getItem(cookiesKey));
  if (cookies) await RNCookieManagerIOS.set(cookies);
}

/**
 * Listeners and services that run alongside the pages. Rendered before the navigator, so that they get the events of
 * the first page.
 */
function Services() {
  useRouterEvents();
  // In a layout effect, because the launch page may immediately report that the user has agreed to push notifications.
  useLayoutEffect(startPushAfterConsent, []);
  useEffect(keepRunningAfterErrors, []);
  useEffect(() => {
    initStorageAndCookies();
    DataModule.lockToPortrait();
    // Nobody waits for this, and a slow phone is busy enough while the app starts.
    const cleanUpTimer = setTimeout(() => void DataModule.recoverPhotosAndCleanUp().catch(() => undefined), 3000);
    const unsubscribeFunctions = [startOfflinePhotoUploads(), startDataReloads()];
    return () => {
      clearTimeout(cleanUpTimer);
      unsubscribeFunctions.forEach((unsubscribe) => unsubscribe());
      store.clearStore();
    };
  }, []);
  return null;
}

/**
 * Browsers report the safe area only after the first render. Until then, the app has no insets, so that the first page
 * does not have to wait.
 */
const initialMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, width, height },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

/** The application root. It stays mounted, whatever happens to the pages. */
export const AppRoot = withPushy(function AppRoot() {
  return (
    <RootStoreProvider>
      <Services />
      <ErrorBoundary>
        <GestureRoot>
          <SafeAreaProvider initialMetrics={initialMetrics}>
            <StatusBar barStyle="dark-content" />
            <KeyboardAvoidingArea>
              <Pages />
            </KeyboardAvoidingArea>
            <Overlays />
            <HostLayer />
          </SafeAreaProvider>
        </GestureRoot>
      </ErrorBoundary>
    </RootStoreProvider>
  );
});
