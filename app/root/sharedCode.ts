import { detached } from '@/app/navigation';

type Load = (path: string) => Promise<unknown>;

/** Has the browser fetch a script that is run later. */
function fetchAhead(path: string) {
  const link = Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href: path });
  link.onload = link.onerror = () => link.remove();
  document.head.append(link);
}

/**
 * The bundler puts code that several features share into one file, and the build takes that file out of the browser's
 * first load. Here it comes with the first feature that is opened, and runs before it: a module that misses something it
 * needs has failed for good.
 */
export function loadSharedCodeLate() {
  const place = globalThis as { __loadBundleAsync?: Load };
  const shared = document.querySelector('link[data-shared]')?.getAttribute('href');
  const load = place.__loadBundleAsync;
  if (!shared || !load) return;
  let isHere = false;
  // Others wait for the same code: it comes also when the press that has asked for it is given up.
  place.__loadBundleAsync = (path) =>
    detached(async () => {
      if (!isHere) fetchAhead(path);
      await load(shared);
      isHere = true;
      return load(path);
    });
}
