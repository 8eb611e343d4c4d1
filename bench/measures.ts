import type { Browser } from 'playwright-core';

import { accounts } from '../sandbox/accounts';
import type { Sandbox } from '../sandbox/index';

import { countRerenders } from './countRerenders';
import {
  getBusyMs,
  getHeapMegabytes,
  goBack,
  goToRoute,
  measureLoad,
  measureRoute,
  startApp,
  type Tab,
  withPage,
} from './page';

export type Bench = { browser: Browser; ownApp: Sandbox; emptyApp: Sandbox };
export type Measurement = { label: string; value: number; unit: string; limit?: number };

const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];
// The CPU throttling rate that makes a developer's machine about as slow as a cheap phone.
const slowness = { rate: 4 };

/** Measures the first start of both apps, alternating between them, so that other load on the machine affects both. */
export async function measureFirstLoad({ browser, ownApp, emptyApp }: Bench): Promise<Measurement[]> {
  // New users see the launch page first. Then the app asks for their consent.
  const apps = [
    { sandbox: ownApp, texts: ['Tarnvik', '同意并继续'], times: [] as number[][], bytes: 0 },
    { sandbox: emptyApp, texts: ['Hello'], times: [] as number[][], bytes: 0 },
  ];
  for (let round = 0; round < 7; round++) {
    for (const app of apps) {
      const { times, bytes } = await withPage(browser, app.sandbox, null, async (tab) => {
        await tab.devtools.send('Emulation.setCPUThrottlingRate', slowness);
        return measureLoad(tab, app.texts);
      });
      app.times.push(times);
      app.bytes = bytes;
    }
  }
  const [launch, question] = [0, 1].map((i) => median(apps[0].times.map((times) => times[i])));
  const least = median(apps[1].times.map(([time]) => time));
  return [
    { label: 'First load: scripts with gzip', value: apps[0].bytes / 1024, unit: 'KB', limit: 350 },
    { label: '  the empty app', value: apps[1].bytes / 1024, unit: 'KB' },
    { label: 'Launch picture, slow phone', value: launch, unit: 'ms' },
    { label: 'First question to the user, slow phone', value: question, unit: 'ms' },
    { label: '  the empty app', value: least, unit: 'ms' },
    { label: '  as a multiple of it', value: question / least, unit: '×', limit: 1.8 },
  ];
}

const team = { name: 'TeamManagement', text: '退出' };

/** Measures how long it takes to open a page whose code is not loaded yet, and to open it again. */
export const measureRouteOpening = ({ browser, ownApp }: Bench) =>
  withPage(browser, ownApp, 'enterprise', async (tab): Promise<Measurement[]> => {
    await startApp(tab);
    await tab.devtools.send('Emulation.setCPUThrottlingRate', slowness);
    const first = await measureRoute(tab, team.name, team.text);
    await goBack(tab);
    await tab.page.waitForTimeout(1000);
    const again = await measureRoute(tab, team.name, team.text);
    return [
      { label: 'A route opened for the first time, slow phone', value: first, unit: 'ms' },
      { label: '  the same route again', value: again, unit: 'ms' },
    ];
  });

/** Scrolls through a list of 2,000 messages from top to bottom. The list is loaded page by page. */
export async function measureLongList({ browser, ownApp }: Bench): Promise<Measurement[]> {
  const count = 2000;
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
    await measureRoute(tab, 'MessageCenterList', 'Message 1.', { groupCode: 'soure' });
    const { most, tasks, last } = await tab.page.evaluate(async (end) => {
      const found = { most: 0, tasks: 0, last: false };
      new PerformanceObserver((list) => (found.tasks += list.getEntries().length)).observe({ type: 'longtask' });
      const limit = performance.now() + 120_000;
      for (let frame = 0; !found.last && performance.now() < limit; frame++) {
        for (const element of document.querySelectorAll('*')) {
          if (element.scrollHeight > element.clientHeight + 1) element.scrollTop += 200;
        }
        await new Promise(requestAnimationFrame);
        if (frame % 20) continue;
        const text = document.body.innerText;
        found.most = Math.max(found.most, text.match(/Message \d+\./g)?.length ?? 0);
        found.last = text.includes(end);
      }
      return found;
    }, `Message ${count}.`);
    if (!last) throw new Error('The long list did not reach its end');
    return [
      { label: 'Most rows in the page while 2,000 are scrolled', value: most, unit: '' },
      { label: '  long tasks meanwhile', value: tasks, unit: '' },
    ];
  });
}

/**
 * Measures the memory use after opening and closing 5 and 50 routes. Leaves out routes that can't be rendered without
 * params.
 */
export async function measureMemory({ browser, ownApp }: Bench): Promise<Measurement[]> {
  const openAndLeave = async (tab: Tab, name: string) => {
    await goToRoute(tab, name);
    await tab.page.waitForTimeout(200);
    const drawn = !(await tab.page.getByText('重新加载').isVisible());
    await goBack(tab);
    return drawn;
  };
  const good = await withPage(browser, ownApp, 'driver', async (tab) => {
    await startApp(tab);
    const found: string[] = [];
    for (const name of await tab.page.evaluate(() => globalThis.tarnvik.routes)) {
      if (found.length === 50) break;
      if (await openAndLeave(tab, name)) found.push(name);
      else await startApp(tab);
    }
    return found;
  });

  return withPage(browser, ownApp, 'driver', async (tab) => {
    await startApp(tab);
    const used: number[] = [];
    for (let i = 0; i < 50; i++) {
      await openAndLeave(tab, good[i % good.length]);
      if (i === 4 || i === 49) used.push(await getHeapMegabytes(tab));
    }
    const [few, many] = used;
    return [
      { label: 'Memory after 5 routes', value: few, unit: 'MB' },
      { label: `  after 50 (${good.length} different ones)`, value: many, unit: 'MB' },
      { label: '  as a multiple', value: many / few, unit: '×', limit: 1.3 },
    ];
  });
}

/**
 * Counts the component re-renders on a covered page when a store changes. Both the covered page and the page on top of
 * it read this store.
 */
export const measureCoveredPages = ({ browser, ownApp }: Bench) =>
  withPage(browser, ownApp, 'enterprise', async (tab): Promise<Measurement[]> => {
    await tab.page.addInitScript(countRerenders);
    await startApp(tab);
    await measureRoute(tab, team.name, team.text);
    await measureRoute(tab, 'UserInfo', '昵称');
    await tab.page.waitForTimeout(1000);
    const { visible, covered } = await tab.page.evaluate(async () => {
      const { userStore } = globalThis.tarnvik.store;
      globalThis.rerenders = { visible: 0, covered: 0 };
      userStore.setEnterpriseList([]);
      userStore.setUserBaseInfo({ nickName: 'Changed' });
      await new Promise((resolve) => setTimeout(resolve, 500));
      return globalThis.rerenders;
    });
    if (!visible) throw new Error('The change of the store was not seen in the uppermost screen either');
    return [{ label: 'Redraws of covered screens on a change of a store', value: covered, unit: '', limit: 0 }];
  });

/** Measures how much CPU time the app uses while it is idle. */
export const measureIdle = ({ browser, ownApp }: Bench) =>
  withPage(browser, ownApp, 'enterprise', async (tab): Promise<Measurement[]> => {
    await startApp(tab);
    for (const name of [team.name, 'UserInfo', 'UserNickName']) {
      await goToRoute(tab, name);
      await tab.page.waitForTimeout(1500);
    }
    const before = await getBusyMs(tab);
    await tab.page.waitForTimeout(1000);
    const value = (await getBusyMs(tab)) - before;
    return [{ label: 'Processor at rest, four pages deep', value, unit: 'ms', limit: 100 }];
  });
