import type { Page, Request } from 'playwright-core';

/**
 * Returns a function that waits until the page has sent no requests for `quietMs` milliseconds and shows no spinner.
 */
export function watchTraffic(page: Page, quietMs = 400) {
  const spinners = page.getByRole('progressbar').filter({ visible: true });
  const open = new Set<Request>();
  let last = Date.now();
  const end = (request: Request) => {
    open.delete(request);
    last = Date.now();
  };
  page
    .on('request', (request) => open.add(request))
    .on('requestfinished', end)
    .on('requestfailed', end);
  // Limit the wait, because a page may send requests forever. The bundler gets more time, because it can be slow on a
  // busy machine.
  const patience = () => ([...open].some((request) => request.url().includes('.bundle')) ? 120_000 : 15_000);
  return async () => {
    const start = (last = Date.now());
    const isBusy = async () => open.size > 0 || Date.now() - last < quietMs || (await spinners.count()) > 0;
    while (Date.now() - start < patience() && (await isBusy())) await page.waitForTimeout(50);
  };
}
