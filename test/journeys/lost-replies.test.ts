import type { Route } from 'playwright-core';

import type { AccountName } from '@/sandbox/accounts';

import { journey } from './journey';

/** The name of an entry on the home page of each role, by account. */
const entryNamesByAccount: [AccountName, string][] = [
  ['driver', '便捷加油'],
  ['enterprise', '调度派车'],
  ['owner', '运输实况'],
  ['station', '加油核销'],
];

/**
 * Returns a handler that blocks the first request to each path. It lets the login through, because the app never
 * repeats a login by itself.
 */
function createFirstRequestBlocker() {
  const allowedPaths = new Set(['/user-app-api/api/v1/smsLogin']);
  return (route: Route) => {
    const { pathname } = new URL(route.request().url());
    if (allowedPaths.has(pathname)) return route.fallback();
    allowedPaths.add(pathname);
    return route.abort();
  };
}

journey('home pages get all their data, even if the first request to each path gets no reply', async (tools) => {
  const { page, tap, logIn } = tools;
  const serviceUrlPattern = /-api\//;
  /** Returns the lines of text on a tab, without duplicates. */
  async function readLines(tab: string) {
    await tap(tab);
    await page.waitForLoadState('networkidle');
    return new Set((await page.evaluate(() => document.body.innerText)).split('\n'));
  }

  for (const [account, entryName] of entryNamesByAccount) {
    await logIn(account);
    await page.getByText(entryName).first().waitFor();
    // The toast about the previous session is not part of the home page.
    await page.getByText('您的账号信息已失效，请登录').waitFor({ state: 'detached' });
    const expectedLines = { 首页: await readLines('首页'), 我的: await readLines('我的') };

    const blockFirstRequests = createFirstRequestBlocker();
    await page.route(serviceUrlPattern, blockFirstRequests);
    // Some users still have their session, others have to log in again.
    await (account === 'owner' ? logIn(account) : page.reload());
    // Switching to another tab once is enough to load the missing data.
    await page.getByRole('tab', { name: '我的' }).waitFor();
    await tap('我的');
    for (const [tab, lines] of Object.entries(expectedLines)) {
      await tap(tab);
      for (const line of lines) await page.getByText(line, { exact: true }).first().waitFor({ state: 'attached' });
    }
    await page.unroute(serviceUrlPattern, blockFirstRequests);
  }
});
