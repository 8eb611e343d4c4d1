import { configure } from '@testing-library/react';

import { restoreHost } from '@/app/host';
import { clearMemoryCache } from '@/app/storage';
import { loadPictures } from '@/images/store';

import { runCleanups } from './cleanups';
import { installMockPlatform, verifyAndResetMockPlatform } from './mockPlatform';
import { snapshotStores } from './stores';

installMockPlatform();

/**
 * Adds the texts of the page to an error message. By default, Testing Library adds its HTML, which is so long that the
 * reason scrolls away. `screen.debug()` prints the HTML.
 */
function getElementError(message: string | null, container: Node) {
  const texts: string[] = [];
  const walker = document.createTreeWalker(container, NodeFilter.SHOW_TEXT);
  while (walker.nextNode()) texts.push(walker.currentNode.textContent ?? '');
  const error = new Error([message, `Texts: ${texts.join(' | ').slice(0, 2000)}`].filter(Boolean).join('\n\n'));
  // With this name, Testing Library replaces the stack by one that leads to the line of the test.
  error.name = 'TestingLibraryElementError';
  Error.captureStackTrace(error, getElementError);
  return error;
}

// A busy machine needs longer timeouts than the defaults. They don't slow down passing tests.
configure({ asyncUtilTimeout: 10_000, getElementError });
jest.setTimeout(40_000);

// jsdom has no layout, so sizes never change.
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

// An error that the app has caught and reported, such as a row that can't be rendered, still fails the test.
const reportedErrors: unknown[] = [];
globalThis.reportError = (error) => void reportedErrors.push(error);
afterEach(() => {
  const [error] = reportedErrors.splice(0);
  if (error) throw error;
});

// jsdom can't play media.
HTMLMediaElement.prototype.pause = () => {};

// Pictures that load later would re-render a page in the middle of a test.
beforeAll(() => loadPictures());

const resetStores = snapshotStores();
afterEach(() => {
  jest.useRealTimers();
  resetStores();
  localStorage.clear();
  clearMemoryCache();
  restoreHost();
  runCleanups();
  verifyAndResetMockPlatform();
});
