import { runDetached } from '@/app/navigation';

type BundleLoader = (path: string) => Promise<unknown>;

/** Makes the browser load a script without running it yet. */
function preloadScript(path: string) {
  const link = Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href: path });
  link.onload = link.onerror = () => link.remove();
  document.head.append(link);
}

/**
 * The bundler puts code that several features share into one file. The build removes this file from the browser's
 * initial load. This function changes the bundle loader, so that it loads the file with the first feature that is
 * opened.
 */
export function patchBundleLoader() {
  const globals = globalThis as { __loadBundleAsync?: BundleLoader };
  const sharedPath = document.querySelector('link[data-shared]')?.getAttribute('href');
  const loadBundle = globals.__loadBundleAsync;
  if (!sharedPath || !loadBundle) return;
  let isSharedCodeLoaded = false;
  // Other pages wait for the same code, so it must load even if the user cancels the task that requested it.
  globals.__loadBundleAsync = (path) =>
    runDetached(async () => {
      if (!isSharedCodeLoaded) preloadScript(path);
      // Without the shared code, the feature's modules would fail, and a module that has failed is never run again.
      await loadBundle(sharedPath);
      isSharedCodeLoaded = true;
      return loadBundle(path);
    });
}
