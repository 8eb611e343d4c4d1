/* eslint-disable @typescript-eslint/no-require-imports, import-x/order -- in the order in which a phone does it */
// What a browser cannot tell is tried here: a file `*.phone.test.ts` or `.tsx` beside the code runs for Android and iOS
// (`*.android.test.ts`, `*.ios.test.ts`: for one), with the toolkit's own code down to its border with the phone. There
// `modules.ts` says what the phone answers (permissions, pictures, the secure store), and `network.ts` sends for real
// what the toolkit hands over, the files of a form included. `app.tsx` opens the whole app against a sandbox.
import 'react-native-gesture-handler/jestSetup';

import { configure } from '@testing-library/react-native';

import { undoAll } from '../undo';

// The toolkit's set-up for tests leaves its own part of uploads out.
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
// Each of these is made when it is first looked at, which has to happen out here.
Object.values({ FormData, XMLHttpRequest, Headers, AbortSignal });
jest.isolateModules(() => require('expo/src/winter'));
const { hangUp } = require('./network');

const { NativeModules } = require('react-native');
NativeModules.RNCWebViewModule = { isFileUploadSupported: async () => true, shouldStartLoadWithLockIdentifier() {} };
// The app's own pages in web views are asked for where its scripts come from.
NativeModules.SourceCode = { getConstants: () => ({ scriptURL: 'http://localhost:8081/index.bundle' }) };

const core = require('expo-modules-core');
const { modules, nativeView, renewPhone } = require('./modules');
const { requireNativeModule } = core;
core.requireNativeModule = (name: string) =>
  name in modules ? Object.assign(Object.create(requireNativeModule(name)), modules[name]) : requireNativeModule(name);
core.requireNativeViewManager = nativeView;

configure({ asyncUtilTimeout: 10_000 });
// The first test of a fresh clone also has the whole app compiled.
jest.setTimeout(180_000);
afterEach(() => {
  hangUp();
  renewPhone();
  undoAll();
});
// What the app still does then, also what it has put off, would end the whole run.
const waiting = new Set<ReturnType<typeof setTimeout>>();
for (const name of ['setTimeout', 'setInterval'] as const) {
  const putOff = globalThis[name] as typeof setTimeout;
  const noted = (...given: Parameters<typeof putOff>) => {
    const timer = putOff(...given);
    waiting.add(timer);
    return timer;
  };
  Object.assign(globalThis, { [name]: Object.assign(noted, putOff) });
}
afterAll(() => {
  hangUp(true);
  waiting.forEach(clearTimeout);
});
