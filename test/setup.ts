import { configure } from '@testing-library/react';

import { restoreHost } from '@/app/host';
import { forgetMemory } from '@/app/storage';
import { loadPictures } from '@/images/store';

import { closePlatform, openPlatform } from './platform';
import { rememberStores } from './stores';
import { undoAll } from './undo';

openPlatform();

// A busy machine needs longer than the defaults; a test that passes does not wait for them.
configure({ asyncUtilTimeout: 10_000 });
jest.setTimeout(40_000);

// jsdom has no layout, so sizes never change.
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

// What the app has caught and reported, such as a row that cannot be drawn, is a fault all the same.
const faults: unknown[] = [];
globalThis.reportError = (error) => void faults.push(error);
afterEach(() => {
  const [fault] = faults.splice(0);
  if (fault) throw fault;
});

// Nor can it play.
HTMLMediaElement.prototype.pause = () => {};

// Pictures that come later would redraw a screen behind the test's back.
beforeAll(() => loadPictures());

const resetStores = rememberStores();
afterEach(() => {
  jest.useRealTimers();
  resetStores();
  localStorage.clear();
  forgetMemory();
  restoreHost();
  undoAll();
  closePlatform();
});
