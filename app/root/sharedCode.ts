type Load = (path: string) => Promise<unknown>;

/**
 * The bundler puts code that several features share into one file, and the build takes that file out of the browser's
 * first load. Here it comes with the first feature that is opened.
 */
export function loadSharedCodeLate() {
  const place = globalThis as { __loadBundleAsync?: Load };
  const shared = document.querySelector('link[data-shared]')?.getAttribute('href');
  const load = place.__loadBundleAsync;
  if (shared && load) place.__loadBundleAsync = (path) => Promise.all([load(shared), load(path)]);
}
