// `expo` sets up how code chunks are loaded, so it must be imported before the first page.
import 'expo';
import '@/app/host/polyfills';
import { AppRegistry, LogBox, Platform } from 'react-native';

import { prefetchBaseUrl } from '@/app/config';
import { msg } from '@/app/navigation';
import { AppRoot } from '@/app/root/AppRoot';
import { screens } from '@/app/root/screens';
import { patchBundleLoader } from '@/app/root/sharedCode';
import { store } from '@/app/stores';

// The component's name for native hosts that were built elsewhere. In this repository, only browsers use it.
const componentName = 'kestrun_app';

function prepareRootComponent() {
  // In development builds, React Native's notifications about warnings and errors would cover the buttons at the bottom
  // of the page. The console still shows them.
  LogBox.ignoreAllLogs();
  // Nothing in this repository reads this flag. Code outside it, such as a native host, can check it to see whether the
  // app's code has loaded.
  Object.assign(globalThis, { __WEB_LOADED__: true });
  return AppRoot;
}

function registerRootComponent() {
  AppRegistry.registerComponent(componentName, prepareRootComponent);
  // The native projects that Expo generates start the component with this name.
  AppRegistry.registerComponent('main', prepareRootComponent);
}

function runInBrowser() {
  patchBundleLoader();
  registerRootComponent();
  AppRegistry.runApplication(componentName, { rootTag: document.getElementById('root') });
}

prefetchBaseUrl();
// In browsers, the timeout lets `prefetchBaseUrl` send its request before the first page is rendered. Phones start to
// render only after this file has run.
if (Platform.OS === 'web') setTimeout(runInBrowser);
else registerRootComponent();

// Scripts that take screenshots or run benchmarks open pages through the app's event bus. Release builds leave this
// out.
if (__DEV__ || process.env.EXPO_PUBLIC_DRIVE) {
  const tarnvik = {
    msg,
    // Getters, so that nothing loads before a script needs it: benchmarks measure the app's startup time.
    get store() {
      return store;
    },
    get routes() {
      return Object.keys(screens);
    },
  };
  Object.assign(globalThis, { tarnvik });
}
