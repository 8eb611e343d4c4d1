/* eslint-disable @typescript-eslint/no-require-imports, import-x/order -- in the same order as on a phone */
// Setup for tests of behaviour that only phones have. Tests in `*.phone.test.ts` run for Android and iOS, those in
// `*.android.test.ts` and `*.ios.test.ts` only for one of them.
// These tests run the JavaScript code of React Native and Expo, but no native code:
// - `modules.ts` replaces the native modules (permissions, pictures, the secure store).
// - `network.ts` replaces the native HTTP clients, and sends real requests, including the files in forms.
// - `app.tsx` opens the whole app with a sandbox.
import 'react-native-gesture-handler/jestSetup';

import { configure } from '@testing-library/react-native';

import { runCleanups } from '../cleanups';

// Expo's test setup replaces its own code for uploads with a mock. Here, the real code runs.
jest.unmock('expo/src/winter/FormData');
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock'),
);
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

require('react-native/Libraries/Core/setUpXHR');
// Create these globals now, by accessing them. Inside `isolateModules`, they would get separate copies of React
// Native's modules, and forms would be sent empty.
Object.values({ FormData, XMLHttpRequest, Headers, AbortSignal });
jest.isolateModules(() => require('expo/src/winter'));
const { abortRequests } = require('./network');

const { NativeModules } = require('react-native');
NativeModules.RNCWebViewModule = { isFileUploadSupported: async () => true, shouldStartLoadWithLockIdentifier() {} };
// The app's own pages in web views are loaded from the same server as the app's scripts.
NativeModules.SourceCode = { getConstants: () => ({ scriptURL: 'http://localhost:8081/index.bundle' }) };

const expoCore = require('expo-modules-core');
const { mockModules, createNativeView, resetMockPhone } = require('./modules');
const { requireNativeModule } = expoCore;
expoCore.requireNativeModule = (name: string) =>
  name in mockModules
    ? Object.assign(Object.create(requireNativeModule(name)), mockModules[name])
    : requireNativeModule(name);
expoCore.requireNativeViewManager = createNativeView;

configure({ asyncUtilTimeout: 10_000 });
// In a new clone, the first test also compiles the whole app.
jest.setTimeout(180_000);
afterEach(() => {
  abortRequests();
  resetMockPhone();
  runCleanups();
});
// Anything that the app does after the last test, such as running a timer, would crash the whole run.
const timers = new Set<ReturnType<typeof setTimeout>>();
for (const name of ['setTimeout', 'setInterval'] as const) {
  const startTimer = globalThis[name] as typeof setTimeout;
  const startTrackedTimer = (...args: Parameters<typeof startTimer>) => {
    const timer = startTimer(...args);
    timers.add(timer);
    return timer;
  };
  Object.assign(globalThis, { [name]: Object.assign(startTrackedTimer, startTimer) });
}
afterAll(() => {
  abortRequests(true);
  timers.forEach(clearTimeout);
});
