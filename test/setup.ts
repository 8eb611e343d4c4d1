import './selectedOptions'; // first, because Testing Library removes the page in an `afterEach` of its own

import { configure, getConfig } from '@testing-library/react';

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

const reactSettings = globalThis as { IS_REACT_ACT_ENVIRONMENT?: boolean };
const { setTimeout: setRealTimeout } = globalThis;
const { asyncWrapper } = getConfig();

/**
 * After `waitFor` and `findBy…`, Testing Library lets the page finish what it is doing, such as handling a reply. With
 * fake timers, it doesn't, and React would warn that the page changes outside of `act()`. So this also waits then.
 */
async function waitAndSettle(waitForPage: () => unknown) {
  if (setTimeout === setRealTimeout) return asyncWrapper(waitForPage);
  const { IS_REACT_ACT_ENVIRONMENT } = reactSettings;
  reactSettings.IS_REACT_ACT_ENVIRONMENT = false;
  try {
    const result: unknown = await asyncWrapper(waitForPage);
    await new Promise((resolve) => setRealTimeout(resolve));
    return result;
  } finally {
    Object.assign(reactSettings, { IS_REACT_ACT_ENVIRONMENT });
  }
}

// A busy machine needs longer timeouts than the defaults. They don't slow down passing tests.
configure({ asyncUtilTimeout: 10_000, getElementError, asyncWrapper: waitAndSettle });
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
