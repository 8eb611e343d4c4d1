import { loadSharedCodeLate } from './sharedCode';

type Place = { __loadBundleAsync?: (path: string) => Promise<unknown> };

test('loads the code of a feature and the shared code in parallel, but runs the shared code first', async () => {
  document.head.innerHTML = '<link data-shared href="/shared.js">';
  const ran: string[] = [];
  let arrive = () => {};
  const place = globalThis as Place;
  place.__loadBundleAsync = async (path) => {
    if (path === '/shared.js') await new Promise<void>((resolve) => (arrive = resolve));
    ran.push(path);
  };
  loadSharedCodeLate();

  const opened = place.__loadBundleAsync('/messages.js');
  expect(document.querySelector('link[rel=preload]')?.getAttribute('href')).toBe('/messages.js');
  await Promise.resolve();
  expect(ran).toEqual([]);
  arrive();
  await opened;
  expect(ran).toEqual(['/shared.js', '/messages.js']);
  delete place.__loadBundleAsync;
});
