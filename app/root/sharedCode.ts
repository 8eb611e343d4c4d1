import { runDetached } from '@/app/navigation';

type Load = (path: string) => Promise<unknown>;

/** Makes the browser load a script without running it yet. */
function fetchAhead(path: string) {
  const link = Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href: path });
  link.onload = link.onerror = () => link.remove();
  document.head.append(link);
}

/**
 * The bundler puts code that several features share into one file. The build removes this file from the browser's
 * initial load, so this function loads it with the first feature that is opened.
 */
export function loadSharedCodeLate() {
  const place = globalThis as { __loadBundleAsync?: Load };
  const shared = document.querySelector('link[data-shared]')?.getAttribute('href');
  const load = place.__loadBundleAsync;
  if (!shared || !load) return;
  let isHere = false;
  // Other pages wait for the same code, so it must load even if the user cancels the task that requested it.
  place.__loadBundleAsync = (path) =>
    runDetached(async () => {
      if (!isHere) fetchAhead(path);
      // Without the shared code, the feature's modules would fail, and a module that has failed is never run again.
      await load(shared);
      isHere = true;
      return load(path);
    });
}
