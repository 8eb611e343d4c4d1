import { mkdirSync, readFileSync } from 'node:fs';

import type { Browser, Locator, Page } from 'playwright-core';

import { cache } from '@/app/storage/keys';
import { type AccountName, accounts, smsCode } from '@/sandbox/accounts';
import { type Sandbox, startSandbox } from '@/sandbox/index';

import { launchBrowser, phone } from '../browser/launch';

/** The folder where `npm test` puts the app that the journeys use. */
export const builtAppFolder = process.env.JOURNEY_APP ?? '.cache/bundles/web';
/** Milliseconds by which each reply is delayed, because the app must also work on a slow network. */
const delayMs = Number(process.env.JOURNEY_DELAY ?? 0);

let browser: Browser | undefined;
afterAll(() => browser?.close());

/** Records whether the app has ignored the last tap, because it hit something that the user can't have seen yet. */
function trackIgnoredTaps() {
  const tapState = globalThis as { isTapIgnored?: boolean };
  addEventListener('click', () => (tapState.isTapIgnored = true), true);
  document.addEventListener('click', () => (tapState.isTapIgnored = false), true);
}

/** Makes `click` behave like a user, who looks before tapping, and taps again if nothing happens. */
function patchClicksToActLikeUser(page: Page) {
  const locatorPrototype = Object.getPrototypeOf(page.locator('*')) as Locator;
  const { click } = locatorPrototype;
  locatorPrototype.click = async function (this: Locator, options) {
    // Wait until the element is there and nothing covers it.
    await click.call(this, { ...options, trial: true });
    do {
      await page.waitForTimeout(400);
      await click.call(this, options);
    } while (await page.evaluate(() => (globalThis as { isTapIgnored?: boolean }).isTapIgnored).catch(() => false));
  };
  return () => void (locatorPrototype.click = click);
}

/** Reports an error if the page shows a missing value as a word, such as "undefined". Users must never see it. */
function reportMissingValues() {
  const isPageText = ({ parentElement }: Node) => !['SCRIPT', 'STYLE'].includes(parentElement?.nodeName ?? '');
  function check(node: Node) {
    const walker = document.createTreeWalker(node, NodeFilter.SHOW_TEXT);
    for (let text: Node | null = walker.currentNode; text; text = walker.nextNode()) {
      const hasMissingValue =
        text.nodeType === Node.TEXT_NODE && /undefined|null|NaN|\[object/.test(text.nodeValue ?? '');
      if (hasMissingValue && isPageText(text)) reportError(new Error(`The page shows "${text.nodeValue}"`));
    }
  }
  new MutationObserver((changes) =>
    changes.forEach(({ type, target, addedNodes }) =>
      type === 'childList' ? addedNodes.forEach(check) : check(target),
    ),
  ).observe(document, { childList: true, characterData: true, subtree: true });
}

const photoFile = { name: 'paper.png', mimeType: 'image/png', buffer: readFileSync('assets/icon.png') };

/** Selects a photo for the tile with this name. */
export async function selectPhoto(page: Page, name: string, source = '从手机相册选择') {
  const tile = page.getByRole('button', { name, exact: true });
  await tile.click();
  const fileChooserPromise = page.waitForEvent('filechooser');
  await page.getByText(source, { exact: true }).last().click();
  await (await fileChooserPromise).setFiles(photoFile);
  await tile.locator('img').waitFor();
}

function createTools(page: Page, sandbox: Sandbox, errors: Error[]) {
  /** Taps the newest element with exactly this text. */
  const tap = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).last().click();

  /** Logs in like a user whose last session has expired. */
  async function logIn(account: AccountName) {
    const storedEntries = {
      [cache.START_APP_COUNT]: 2,
      [cache.TOKEN_ID]: 'expired',
      [cache.USER_INFO]: {},
      [cache.ROLE]: 'qyyh',
    };
    await page.evaluate((entries) => {
      for (const [name, value] of Object.entries(entries)) localStorage.setItem(name, JSON.stringify(value));
    }, storedEntries);
    await page.reload();
    await tap('确定');
    await page.getByPlaceholder('输入手机号').fill(accounts[account].mobile);
    await page.getByPlaceholder('输入验证码').fill(smsCode);
    await tap('同意');
  }
  return { page, sandbox, errors, tap, logIn };
}

/** A test that uses the built app as a user does, with its own sandbox. It fails if there is an uncaught error. */
export function journey(name: string, run: (tools: ReturnType<typeof createTools>) => Promise<void>) {
  test(name, async () => {
    browser ??= await launchBrowser();
    const sandbox = await startSandbox({ dist: builtAppFolder, delayMs });
    const page = await browser.newPage({ ...phone, baseURL: sandbox.url });
    const errors: Error[] = [];
    page.on('pageerror', (error) => errors.push(error));
    await page.addInitScript(reportMissingValues);
    await page.addInitScript(trackIgnoredTaps);
    page.setDefaultTimeout(30_000);
    const restoreClicks = patchClicksToActLikeUser(page);
    try {
      await page.goto('/');
      await run(createTools(page, sandbox, errors));
      expect(errors).toEqual([]);
    } catch (error) {
      const screenshotPath = `.cache/journeys/${name.replace(/[^\w]+/g, '-')}.png`;
      mkdirSync('.cache/journeys', { recursive: true });
      await page.screenshot({ path: screenshotPath });
      // Jest prints the stack of an error, so the path of the screenshot has to be part of it.
      (error as Error).stack = `${(error as Error).stack}\n\nScreenshot: ${screenshotPath}`;
      throw error;
    } finally {
      restoreClicks();
      await page.close();
      await sandbox.close();
    }
  });
}
