import type { Route } from 'playwright-core';

import type { AccountName } from '@/sandbox/accounts';

import { journey } from './journey';

/** Homes with one of their entries. */
const homes: [AccountName, string][] = [
  ['driver', '便捷加油'],
  ['enterprise', '调度派车'],
  ['owner', '运输实况'],
  ['station', '加油核销'],
];

/** Loses the first answer to each question; only a login is asked for by the user himself. */
function loseFirst() {
  const lost = new Set(['/user-app-api/api/v1/smsLogin']);
  return (route: Route) => {
    const { pathname } = new URL(route.request().url());
    if (lost.has(pathname)) return route.fallback();
    lost.add(pathname);
    return route.abort();
  };
}

journey('what homes ask for is there in the end, though the first answer to each question gets lost', async (tools) => {
  const { page, tap, logIn } = tools;
  const services = /-api\//;
  /** What can be read on a tab, each line once: some of it moves. */
  async function read(tab: string) {
    await tap(tab);
    await page.waitForLoadState('networkidle');
    return new Set((await page.evaluate(() => document.body.innerText)).split('\n'));
  }

  for (const [account, entry] of homes) {
    await logIn(account);
    await page.getByText(entry).first().waitFor();
    // A notice of the former session is no part of the home.
    await page.getByText('您的账号信息已失效，请登录').waitFor({ state: 'detached' });
    const goodDay = { 首页: await read('首页'), 我的: await read('我的') };

    const lose = loseFirst();
    await page.route(services, lose);
    // Some start with their session, some have to log in again.
    await (account === 'owner' ? logIn(account) : page.reload());
    // One look at another page is all that it takes.
    await page.getByRole('tab', { name: '我的' }).waitFor();
    await tap('我的');
    for (const [tab, lines] of Object.entries(goodDay)) {
      await tap(tab);
      for (const line of lines) await page.getByText(line, { exact: true }).first().waitFor({ state: 'attached' });
    }
    await page.unroute(services, lose);
  }
});
