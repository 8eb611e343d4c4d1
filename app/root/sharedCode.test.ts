/*
 * Checks the order in which the patched bundle loader fetches and runs scripts, with a fake loader
 * that records what has run.
 */
import { patchBundleLoader } from './sharedCode';

type BundleGlobals = { __loadBundleAsync?: (path: string) => Promise<unknown> };

test('loads the code of a feature and the shared code in parallel, but runs the shared code first', async () => {
  document.head.innerHTML = '<link data-shared href="/shared.js">';
  const executedPaths: string[] = [];
  let finishLoading = () => {};
  const globals = globalThis as BundleGlobals;
  globals.__loadBundleAsync = async (path) => {
    if (path === '/shared.js') await new Promise<void>((resolve) => (finishLoading = resolve));
    executedPaths.push(path);
  };
  // The link and the loader must exist by now: the patch reads both once, and does nothing if
  // either is missing.
  patchBundleLoader();

  const loading = globals.__loadBundleAsync('/messages.js');
  expect(document.querySelector('link[rel=preload]')?.getAttribute('href')).toBe('/messages.js');
  await Promise.resolve();
  expect(executedPaths).toEqual([]);
  finishLoading();
  await loading;
  expect(executedPaths).toEqual(['/shared.js', '/messages.js']);
  delete globals.__loadBundleAsync;
});
