import { mkdirSync } from 'node:fs';

import type { Browser, Page } from 'playwright-core';

import { type AccountName, accounts, smsCode } from '@/sandbox/accounts';
import { type Sandbox, startSandbox } from '@/sandbox/index';

import { launchBrowser, phone } from '../browser/launch';

/** Where `npm test` puts the app that the journeys walk through. */
export const builtApp = '.cache/bundles/web';

type Walk = {
  page: Page;
  sandbox: Sandbox;
  /** Goes the way of a new user from the first start to the home of a sample account. */
  logIn(account: AccountName): Promise<void>;
};

let browser: Browser | undefined;
afterAll(() => browser?.close());

async function logIn(page: Page, account: AccountName) {
  await page.getByText('同意', { exact: true }).click();
  await page.getByPlaceholder('输入手机号').fill(accounts[account].mobile);
  await page.getByPlaceholder('输入验证码').fill(smsCode);
}

/** A walk through the whole app against a sandbox of its own; an error that nobody caught fails it. */
export function journey(name: string, walk: (tools: Walk) => Promise<void>) {
  test(name, async () => {
    browser ??= await launchBrowser();
    const sandbox = await startSandbox({ dist: builtApp });
    const page = await browser.newPage({ ...phone, baseURL: sandbox.url });
    const errors: Error[] = [];
    page.on('pageerror', (error) => errors.push(error));
    page.setDefaultTimeout(15_000);
    try {
      await page.goto('/');
      await walk({ page, sandbox, logIn: (account) => logIn(page, account) });
      expect(errors).toEqual([]);
    } catch (error) {
      const picture = `.cache/journeys/${name.replace(/[^\w]+/g, '-')}.png`;
      mkdirSync('.cache/journeys', { recursive: true });
      await page.screenshot({ path: picture });
      throw new Error(`${(error as Error).message}\nThe last picture: ${picture}`, { cause: error });
    } finally {
      await page.close();
      await sandbox.close();
    }
  });
}
