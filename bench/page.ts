import { gzipSync } from 'node:zlib';

import type { Browser, CDPSession, Page, Response } from 'playwright-core';

import { cache } from '../app/storage/keys';
import type { AccountName } from '../sandbox/accounts';
import type { Sandbox } from '../sandbox/index';
import { phone } from '../test/browser/launch';
import { createSession } from '../test/browser/session';

type Stores = { userStore: { setUserBaseInfo(user: object): void; setEnterpriseList(list: object[]): void } };
declare global {
  /** What the app exposes to scripts in builds with EXPO_PUBLIC_DRIVE. */
  var tarnvik: {
    msg: { emit(name: string, payload?: object): void; on(name: string, handler: () => void): void };
    store: Stores;
    routes: string[];
  };
  var textAppearanceTimes: number[];
}

export type BrowserTab = { page: Page; devtools: CDPSession };

/**
 * Runs `task` in a new page with the given sample account logged in. If `account` is null, the app starts as if it had
 * just been installed.
 */
export async function withPage<Result>(
  browser: Browser,
  sandbox: Sandbox,
  account: AccountName | null,
  task: (tab: BrowserTab) => Promise<Result>,
): Promise<Result> {
  const page = await browser.newPage({ ...phone, baseURL: sandbox.url });
  try {
    // The compiled scripts call a `__name` helper, which does not exist in the page.
    await page.addInitScript('globalThis.__name = (value) => value');
    if (account) {
      const entries = { ...(await createSession(sandbox.url, account)), [cache.START_APP_COUNT]: 2 };
      await page.addInitScript((storedEntries) => {
        for (const [name, value] of Object.entries(storedEntries)) localStorage.setItem(name, JSON.stringify(value));
      }, entries);
    }
    return await task({ page, devtools: await page.context().newCDPSession(page) });
  } finally {
    await page.close();
  }
}

/**
 * Loads the page. Returns the milliseconds until each text was visible, and the compressed size of the scripts that had
 * arrived by then, in bytes.
 */
export async function measureLoad({ page }: BrowserTab, texts: string[]) {
  const scripts: Response[] = [];
  page.on('response', (response) => response.request().resourceType() === 'script' && scripts.push(response));
  await page.addInitScript((expectedTexts) => {
    globalThis.textAppearanceTimes = [];
    const check = () => {
      const nextText = expectedTexts[globalThis.textAppearanceTimes.length];
      if (document.body?.innerText.includes(nextText)) globalThis.textAppearanceTimes.push(performance.now());
      if (globalThis.textAppearanceTimes.length < expectedTexts.length) requestAnimationFrame(check);
      else console.debug('readable');
    };
    check();
  }, texts);
  // Don't send any commands to the page until all texts are visible, because they would slow it down.
  const allTextsPromise = page.waitForEvent('console', (message) => message.text() === 'readable');
  await page.goto('/', { waitUntil: 'commit' });
  await allTextsPromise;
  const times = await page.evaluate(() => globalThis.textAppearanceTimes);
  const bodies = await Promise.all(scripts.map((response) => response.body()));
  return { times, bytes: bodies.reduce((sum, body) => sum + gzipSync(body).length, 0) };
}

/** Starts the app and waits until it has loaded its first page. */
export async function startApp({ page }: BrowserTab) {
  await page.goto('/', { waitUntil: 'networkidle' });
}

export const goToRoute = ({ page }: BrowserTab, routeName: string) =>
  page.evaluate((name) => globalThis.tarnvik.msg.emit('router: goToNext', { routeName: name }), routeName);

/** Opens a route. Returns the milliseconds until `text` is visible. */
export const openRoute = ({ page }: BrowserTab, routeName: string, text: string, params: object = {}) =>
  page.evaluate(
    ([payload, expectedText]) =>
      new Promise<number>((resolve) => {
        const startTime = performance.now();
        const check = () => {
          if (document.body.innerText.includes(expectedText)) resolve(performance.now() - startTime);
          else requestAnimationFrame(check);
        };
        globalThis.tarnvik.msg.emit('router: goToNext', payload);
        check();
      }),
    [{ ...params, routeName }, text] as const,
  );

export const goBack = ({ page }: BrowserTab) => page.evaluate(() => globalThis.tarnvik.msg.emit('router: back'));

/** Returns how long the page has been busy so far, in milliseconds. */
export async function getBusyMs({ devtools }: BrowserTab) {
  await devtools.send('Performance.enable');
  const { metrics } = await devtools.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000;
}

/** Returns the size of the JavaScript heap after garbage collection, in megabytes. */
export async function getHeapMegabytes({ devtools }: BrowserTab) {
  for (let i = 0; i < 3; i++) await devtools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devtools.send('Runtime.getHeapUsage');
  return usedSize / 1e6;
}
