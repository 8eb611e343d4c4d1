import type { Browser } from 'playwright-core';

import { accounts } from '../sandbox/accounts';
import type { Sandbox } from '../sandbox/index';

import { countRedraws } from './covered';
import { back, go, inPage, load, memory, open, type Tab, visit, worked } from './page';

export type Bench = { browser: Browser; ours: Sandbox; empty: Sandbox };
export type Row = { what: string; value: number; unit: string; atMost?: number };

const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];
// The CPU throttling rate that makes a developer's machine about as slow as a cheap phone.
const slowness = { rate: 4 };

/** Measures the first start of both apps, alternating between them, so that other load on the machine affects both. */
export async function firstScreens({ browser, ours, empty }: Bench): Promise<Row[]> {
  // New users see the launch page first. Then the app asks for their consent.
  const apps = [
    { sandbox: ours, texts: ['Tarnvik', '同意并继续'], times: [] as number[][], bytes: 0 },
    { sandbox: empty, texts: ['Hello'], times: [] as number[][], bytes: 0 },
  ];
  for (let round = 0; round < 7; round++) {
    for (const app of apps) {
      const { times, bytes } = await inPage(browser, app.sandbox, null, async (tab) => {
        await tab.devtools.send('Emulation.setCPUThrottlingRate', slowness);
        return load(tab, app.texts);
      });
      app.times.push(times);
      app.bytes = bytes;
    }
  }
  const [launch, question] = [0, 1].map((i) => median(apps[0].times.map((times) => times[i])));
  const least = median(apps[1].times.map(([time]) => time));
  return [
    { what: 'First load: scripts with gzip', value: apps[0].bytes / 1024, unit: 'KB', atMost: 350 },
    { what: '  the empty app', value: apps[1].bytes / 1024, unit: 'KB' },
    { what: 'Launch picture, slow phone', value: launch, unit: 'ms' },
    { what: 'First question to the user, slow phone', value: question, unit: 'ms' },
    { what: '  the empty app', value: least, unit: 'ms' },
    { what: '  as a multiple of it', value: question / least, unit: '×', atMost: 1.8 },
  ];
}

const team = { name: 'TeamManagement', text: '退出' };

/** Measures how long it takes to open a page whose code is not loaded yet, and to open it again. */
export const routeTimes = ({ browser, ours }: Bench) =>
  inPage(browser, ours, 'enterprise', async (tab): Promise<Row[]> => {
    await visit(tab);
    await tab.devtools.send('Emulation.setCPUThrottlingRate', slowness);
    const first = await open(tab, team.name, team.text);
    await back(tab);
    await tab.page.waitForTimeout(1000);
    const again = await open(tab, team.name, team.text);
    return [
      { what: 'A route opened for the first time, slow phone', value: first, unit: 'ms' },
      { what: '  the same route again', value: again, unit: 'ms' },
    ];
  });

/** Scrolls through a list of 2,000 messages from top to bottom. The list is loaded page by page. */
export async function longList({ browser, ours }: Bench): Promise<Row[]> {
  const count = 2000;
  for (let i = count; i > 0; i--) {
    const body = JSON.stringify({ mobile: accounts.enterprise.mobile, content: `Message ${i}.` });
    await fetch(`${ours.url}/sandbox/push`, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body });
  }
  return inPage(browser, ours, 'enterprise', async (tab) => {
    await visit(tab);
    await open(tab, 'MessageCenterList', 'Message 1.', { groupCode: 'soure' });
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
      { what: 'Most rows in the page while 2,000 are scrolled', value: most, unit: '' },
      { what: '  long tasks meanwhile', value: tasks, unit: '' },
    ];
  });
}

/**
 * Measures the memory use after opening and closing 5 and 50 routes. Leaves out routes that can't be rendered without
 * params.
 */
export async function manyRoutes({ browser, ours }: Bench): Promise<Row[]> {
  const openAndLeave = async (tab: Tab, name: string) => {
    await go(tab, name);
    await tab.page.waitForTimeout(200);
    const drawn = !(await tab.page.getByText('重新加载').isVisible());
    await back(tab);
    return drawn;
  };
  const good = await inPage(browser, ours, 'driver', async (tab) => {
    await visit(tab);
    const found: string[] = [];
    for (const name of await tab.page.evaluate(() => globalThis.tarnvik.routes)) {
      if (found.length === 50) break;
      if (await openAndLeave(tab, name)) found.push(name);
      else await visit(tab);
    }
    return found;
  });

  return inPage(browser, ours, 'driver', async (tab) => {
    await visit(tab);
    const used: number[] = [];
    for (let i = 0; i < 50; i++) {
      await openAndLeave(tab, good[i % good.length]);
      if (i === 4 || i === 49) used.push(await memory(tab));
    }
    const [few, many] = used;
    return [
      { what: 'Memory after 5 routes', value: few, unit: 'MB' },
      { what: `  after 50 (${good.length} different ones)`, value: many, unit: 'MB' },
      { what: '  as a multiple', value: many / few, unit: '×', atMost: 1.3 },
    ];
  });
}

/**
 * Counts the component re-renders on a covered page when a store changes. Both the covered page and the page on top of
 * it read this store.
 */
export const coveredScreens = ({ browser, ours }: Bench) =>
  inPage(browser, ours, 'enterprise', async (tab): Promise<Row[]> => {
    await tab.page.addInitScript(countRedraws);
    await visit(tab);
    await open(tab, team.name, team.text);
    await open(tab, 'UserInfo', '昵称');
    await tab.page.waitForTimeout(1000);
    const { seen, covered } = await tab.page.evaluate(async () => {
      const { userStore } = globalThis.tarnvik.store;
      globalThis.redraws = { seen: 0, covered: 0 };
      userStore.setEnterpriseList([]);
      userStore.setUserBaseInfo({ nickName: 'Changed' });
      await new Promise((resolve) => setTimeout(resolve, 500));
      return globalThis.redraws;
    });
    if (!seen) throw new Error('The change of the store was not seen in the uppermost screen either');
    return [{ what: 'Redraws of covered screens on a change of a store', value: covered, unit: '', atMost: 0 }];
  });

/** Measures how much CPU time the app uses while it is idle. */
export const atRest = ({ browser, ours }: Bench) =>
  inPage(browser, ours, 'enterprise', async (tab): Promise<Row[]> => {
    await visit(tab);
    for (const name of [team.name, 'UserInfo', 'UserNickName']) {
      await go(tab, name);
      await tab.page.waitForTimeout(1500);
    }
    const before = await worked(tab);
    await tab.page.waitForTimeout(1000);
    const value = (await worked(tab)) - before;
    return [{ what: 'Processor at rest, four pages deep', value, unit: 'ms', atMost: 100 }];
  });
