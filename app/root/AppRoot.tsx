import { StatusBar, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { HostLayer } from '@/app/host';
import { RootStoreProvider } from '@/app/stores';

import { ErrorBoundary } from './ErrorBoundary';
import { Navigator } from './Navigator';
import { Overlays } from './Overlays';
import { useRouterEvents } from './useRouterEvents';

/** The root's listeners; drawn before the navigator, so that they are there when the first screen speaks. */
function Listeners() {
  useRouterEvents();
  return null;
}

/** The application root: it lives for the whole run, whatever happens to the screens. */
export const AppRoot = () => (
  <RootStoreProvider>
    <Listeners />
    <ErrorBoundary>
      <GestureHandlerRootView style={styles.fill}>
        <SafeAreaProvider>
          <StatusBar barStyle="dark-content" translucent backgroundColor="rgba(0, 0, 0, 0)" />
          <Navigator />
          <Overlays />
          <HostLayer />
        </SafeAreaProvider>
      </GestureHandlerRootView>
    </ErrorBoundary>
  </RootStoreProvider>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
