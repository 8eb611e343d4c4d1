// Sets up how chunks are fetched, so it has to come before the first screen.
import 'expo';
import '@/app/host/polyfills';
import { AppRegistry, LogBox, Platform } from 'react-native';

import { askAhead } from '@/app/config';
import { msg } from '@/app/navigation';
import { AppRoot } from '@/app/root/AppRoot';
import { screens } from '@/app/root/screens';
import { loadSharedCodeLate } from '@/app/root/sharedCode';
import { store } from '@/app/stores';

const name = 'kestrun_app';

function provideRoot() {
  LogBox.ignoreAllLogs();
  Object.assign(globalThis, { __WEB_LOADED__: true });
  return AppRoot;
}

function register() {
  AppRegistry.registerComponent(name, provideRoot);
  // The native projects that the toolkit generates start a component of this name.
  AppRegistry.registerComponent('main', provideRoot);
}

function runInBrowser() {
  loadSharedCodeLate();
  register();
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}

askAhead();
// The platform answers while the browser makes the first screen; phones have a pause here anyway.
if (Platform.OS === 'web') setTimeout(runInBrowser);
else register();

// Scripts that draw and measure screens move the app over its bus; release builds leave this out.
if (__DEV__ || process.env.EXPO_PUBLIC_DRIVE) {
  const tarnvik = {
    msg,
    // Not before it is asked for: the start is what is measured.
    get store() {
      return store;
    },
    get routes() {
      return Object.keys(screens);
    },
  };
  Object.assign(globalThis, { tarnvik });
}
