import type { Page, Request } from 'playwright-core';

/**
 * Returns a function that waits until the page has sent no requests for `quietMs` milliseconds and shows no spinner.
 */
export function watchTraffic(page: Page, quietMs = 400) {
  const spinners = page.getByRole('progressbar').filter({ visible: true });
  const pendingRequests = new Set<Request>();
  let lastActivityTime = Date.now();
  const handleRequestEnd = (request: Request) => {
    pendingRequests.delete(request);
    lastActivityTime = Date.now();
  };
  page
    .on('request', (request) => pendingRequests.add(request))
    .on('requestfinished', handleRequestEnd)
    .on('requestfailed', handleRequestEnd);
  // Limit the wait, because a page may send requests forever. The bundler gets more time, because it can be slow on a
  // busy machine.
  const getTimeoutMs = () =>
    [...pendingRequests].some((request) => request.url().includes('.bundle')) ? 120_000 : 15_000;
  return async () => {
    const startTime = (lastActivityTime = Date.now());
    const isBusy = async () =>
      pendingRequests.size > 0 || Date.now() - lastActivityTime < quietMs || (await spinners.count()) > 0;
    while (Date.now() - startTime < getTimeoutMs() && (await isBusy())) await page.waitForTimeout(50);
  };
}
