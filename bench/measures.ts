/*
 * Drives the built app in a browser and turns what it observes into rows with a label, a value and
 * sometimes a limit. Each measurement opens a fresh page through `withPage`, so no page state
 * carries over from the previous one. Load and route times are taken with a slowed CPU; scrolling,
 * memory, re-renders and idle time are measured at full speed. Where a result would be
 * meaningless, such as a list that never reached its end, the measurement throws instead of
 * returning a row.
 */
import type { Browser } from 'playwright-core';

import { accounts } from '../sandbox/accounts';
import type { Sandbox } from '../sandbox/index';

import { countRerenders } from './countRerenders';
import {
  type BrowserTab,
  getBusyMs,
  getHeapMegabytes,
  goBack,
  goToRoute,
  measureLoad,
  openRoute,
  startApp,
  withPage,
} from './page';

export type Bench = { browser: Browser; ownApp: Sandbox; emptyApp: Sandbox };
/**
 * `limit` is the highest acceptable value. Rows without one are for information only.
 */
export type Measurement = { label: string; value: number; unit: string; limit?: number };

/**
 * Sorts a copy, so the caller's list keeps its order. For an even count it takes the upper of the
 * two middle values: 3 for [1, 2, 3, 4].
 */
const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];
// The CPU throttling rate that makes a developer's machine about as slow as a cheap phone.
const cpuThrottling = { rate: 4 };

/** Measures the first start of both apps, alternating between them, so that other load on the machine affects both. */
export async function measureFirstLoad({ browser, ownApp, emptyApp }: Bench): Promise<Measurement[]> {
  // New users see the launch page first. Then the app asks for their consent.
  const apps = [
    { sandbox: ownApp, texts: ['Tarnvik', '同意并继续'], times: [] as number[][], bytes: 0 },
    { sandbox: emptyApp, texts: ['Hello'], times: [] as number[][], bytes: 0 },
  ];
  // The odd number of rounds gives a true middle value, so a single slow round hardly matters.
  for (let round = 0; round < 7; round++) {
    for (const app of apps) {
      const { times, bytes } = await withPage(browser, app.sandbox, null, async (tab) => {
        // Must be set before the page loads, or the start would be measured at full speed.
        await tab.devtools.send('Emulation.setCPUThrottlingRate', cpuThrottling);
        return measureLoad(tab, app.texts);
      });
      app.times.push(times);
      // The size doesn't depend on the machine's speed, so the value from the last round is
      // enough.
      app.bytes = bytes;
    }
  }
  // The times are in the order of `texts`: index 0 is the launch page and index 1 the consent
  // dialog.
  const [launchMs, consentMs] = [0, 1].map((i) => median(apps[0].times.map((times) => times[i])));
  const emptyAppMs = median(apps[1].times.map(([time]) => time));
  return [
    { label: 'First load: compressed scripts', value: apps[0].bytes / 1024, unit: 'KB', limit: 350 },
    { label: '  the empty app', value: apps[1].bytes / 1024, unit: 'KB' },
    { label: 'First load: launch screen, on a slow phone', value: launchMs, unit: 'ms' },
    { label: 'First load: consent dialog, on a slow phone', value: consentMs, unit: 'ms' },
    { label: '  the empty app', value: emptyAppMs, unit: 'ms' },
    { label: '  compared with the empty app', value: consentMs / emptyAppMs, unit: '×', limit: 1.8 },
  ];
}

/**
 * The text tells `openRoute` that the page has been rendered.
 */
const teamPage = { name: 'TeamManagement', text: '退出' };

/** Measures how long it takes to open a page whose code is not loaded yet, and to open it again. */
export const measureRouteOpening = ({ browser, ownApp }: Bench) =>
  withPage(browser, ownApp, 'enterprise', async (tab): Promise<Measurement[]> => {
    await startApp(tab);
    // Set only after the start, which isn't part of this measurement.
    await tab.devtools.send('Emulation.setCPUThrottlingRate', cpuThrottling);
    const firstMs = await openRoute(tab, teamPage.name, teamPage.text);
    await goBack(tab);
    // Lets the closing page settle, so that its work doesn't count towards the second opening. The
    // app isn't reloaded in between, so the route's code is still there.
    await tab.page.waitForTimeout(1000);
    const secondMs = await openRoute(tab, teamPage.name, teamPage.text);
    return [
      { label: 'Opening a page for the first time, on a slow phone', value: firstMs, unit: 'ms' },
      { label: '  opening it again', value: secondMs, unit: 'ms' },
    ];
  });

/** Scrolls through a list of 2,000 messages from top to bottom. The list is loaded page by page. */
export async function measureLongList({ browser, ownApp }: Bench): Promise<Measurement[]> {
  const count = 2000;
  // Counts down and waits for each request, so that message 1 is the newest. It is expected on the
  // first screen, and message 2000 at the end.
  for (let i = count; i > 0; i--) {
    const body = JSON.stringify({ mobile: accounts.enterprise.mobile, content: `Message ${i}.` });
    await fetch(`${ownApp.url}/sandbox/push`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body,
    });
  }
  return withPage(browser, ownApp, 'enterprise', async (tab) => {
    await startApp(tab);
    await openRoute(tab, 'MessageCenterList', 'Message 1.', { groupCode: 'soure' });
    // The whole loop runs inside the page, because a round trip to the browser for each frame
    // would slow down the scrolling. The function can't see variables from here, so the last text
    // is passed as an argument.
    const { maxRowCount, longTaskCount, isAtEnd } = await tab.page.evaluate(async (lastText) => {
      const result = { maxRowCount: 0, longTaskCount: 0, isAtEnd: false };
      new PerformanceObserver((list) => (result.longTaskCount += list.getEntries().length)).observe({
        type: 'longtask',
      });
      const deadline = performance.now() + 120_000;
      for (let frame = 0; !result.isAtEnd && performance.now() < deadline; frame++) {
        // Moves everything that overflows, so the code doesn't need to know which element is the
        // list.
        for (const element of document.querySelectorAll('*')) {
          if (element.scrollHeight > element.clientHeight + 1) element.scrollTop += 200;
        }
        await new Promise(requestAnimationFrame);
        // Reading `innerText` forces a layout, so the rows are counted only in every 20th frame,
        // starting with the first.
        if (frame % 20) continue;
        const text = document.body.innerText;
        result.maxRowCount = Math.max(result.maxRowCount, text.match(/Message \d+\./g)?.length ?? 0);
        result.isAtEnd = text.includes(lastText);
      }
      return result;
    }, `Message ${count}.`);
    if (!isAtEnd) throw new Error('The list was not scrolled to its end within two minutes');
    return [
      { label: 'Most rows rendered at once, in a list of 2,000', value: maxRowCount, unit: '' },
      { label: '  long tasks while scrolling', value: longTaskCount, unit: '' },
    ];
  });
}

/**
 * Measures the memory use after opening and closing 5 and 50 routes. Leaves out routes that can't be rendered without
 * params.
 */
export async function measureMemory({ browser, ownApp }: Bench): Promise<Measurement[]> {
  const tryRoute = async (tab: BrowserTab, name: string) => {
    await goToRoute(tab, name);
    await tab.page.waitForTimeout(200);
    // This button text marks a route that failed to render.
    const isRendered = !(await tab.page.getByText('重新加载').isVisible());
    await goBack(tab);
    return isRendered;
  };
  const usableRoutes = await withPage(browser, ownApp, 'driver', async (tab) => {
    await startApp(tab);
    const routes: string[] = [];
    for (const name of await tab.page.evaluate(() => globalThis.tarnvik.routes)) {
      if (routes.length === 50) break;
      if (await tryRoute(tab, name)) routes.push(name);
      else await startApp(tab);
    }
    return routes;
  });

  // Uses a new page, so that the memory taken by the trial run above isn't included.
  return withPage(browser, ownApp, 'driver', async (tab) => {
    await startApp(tab);
    const heapSizes: number[] = [];
    for (let i = 0; i < 50; i++) {
      // Starts over when there are fewer than 50 usable routes: with 40, round 40 opens the first
      // one again.
      await tryRoute(tab, usableRoutes[i % usableRoutes.length]);
      // `i` starts at 0, so these are the states after 5 and 50 routes. Growth from 60 to 78 MB
      // would just meet the limit of 1.3.
      if (i === 4 || i === 49) heapSizes.push(await getHeapMegabytes(tab));
    }
    const [memoryAfter5, memoryAfter50] = heapSizes;
    return [
      { label: 'Memory after opening 5 pages', value: memoryAfter5, unit: 'MB' },
      { label: `  after opening 50 (${usableRoutes.length} different ones)`, value: memoryAfter50, unit: 'MB' },
      { label: '  increase', value: memoryAfter50 / memoryAfter5, unit: '×', limit: 1.3 },
    ];
  });
}

/**
 * Counts the component re-renders on a covered page when a store changes. Both the covered page and the page on top of
 * it read this store.
 */
export const measureCoveredPages = ({ browser, ownApp }: Bench) =>
  withPage(browser, ownApp, 'enterprise', async (tab): Promise<Measurement[]> => {
    // Must be registered before the app starts, because React looks for the DevTools hook while it
    // loads.
    await tab.page.addInitScript(countRerenders);
    await startApp(tab);
    await openRoute(tab, teamPage.name, teamPage.text);
    await openRoute(tab, 'UserInfo', '昵称');
    // Waits until both pages are at rest, so that late renders from opening them aren't counted.
    await tab.page.waitForTimeout(1000);
    const { visible: visibleRerenders, covered: coveredRerenders } = await tab.page.evaluate(async () => {
      const { userStore } = globalThis.tarnvik.store;
      globalThis.rerenders = { visible: 0, covered: 0 };
      userStore.setEnterpriseList([]);
      userStore.setUserBaseInfo({ nickName: 'Changed' });
      await new Promise((resolve) => setTimeout(resolve, 500));
      return globalThis.rerenders;
    });
    // If nothing reacted to the change, zero re-renders on the covered page would prove nothing.
    if (!visibleRerenders) throw new Error('The store change did not re-render the visible page either');
    return [{ label: 'Re-renders on covered pages after a store change', value: coveredRerenders, unit: '', limit: 0 }];
  });

/** Measures how much CPU time the app uses while it is idle. */
export const measureIdle = ({ browser, ownApp }: Bench) =>
  withPage(browser, ownApp, 'enterprise', async (tab): Promise<Measurement[]> => {
    await startApp(tab);
    // Together with the start page, these make four open pages.
    for (const name of [teamPage.name, 'UserInfo', 'UserNickName']) {
      await goToRoute(tab, name);
      await tab.page.waitForTimeout(1500);
    }
    // The browser reports a running total, so the idle second is the difference between two
    // readings. The limit of 100 ms equals 10% of that second.
    const busyMsBefore = await getBusyMs(tab);
    await tab.page.waitForTimeout(1000);
    const busyMs = (await getBusyMs(tab)) - busyMsBefore;
    return [{ label: 'CPU time in one idle second, with four open pages', value: busyMs, unit: 'ms', limit: 100 }];
  });
