// Takes a screenshot of any route at phone size:
// npm run shot -- DriverOrderDetail --as driver --params '{"transportId":"7005"}'
import { parseArgs } from 'node:util';

import { chromium, type Page } from 'playwright-core';

import { cache } from '../app/storage/keys';
import { type AccountName, accounts } from '../sandbox/accounts';
import { type Sandbox, startSandbox } from '../sandbox/index';
import { phone } from '../test/browser/launch';
import { createSession } from '../test/browser/session';
import { watchTraffic } from '../test/browser/traffic';

import {
  findOrStartScreenshotServer,
  runScreenshotServer,
  type ScreenshotServerUrls,
  stopScreenshotServer,
} from './screenshotServer';

const usage = `npm run shot -- RouteName [--as ${Object.keys(accounts).join('|')}] [--params JSON] [--out file.png]
  --type "placeholder=text"  types text into a field     --wait ms   waits before taking the screenshot
  --click "text"             taps a text                 --full      includes what is only visible after scrolling
  --stop                     stops the screenshot server, which otherwise stops after half an hour without use
--type and --click can be used several times, and run in the given order.`;

type EventBus = { emit(name: string, payload: object): void; on(name: string, handler: () => void): void };
/**
 * Both members are optional: the page has no tarnvik until the app has loaded, and openApp itself
 * adds firstPagePromise.
 */
type AppGlobals = { tarnvik?: { msg: EventBus; routes: string[] }; firstPagePromise?: Promise<void> };

/**
 * Drops lines that hold only %o or %s and indented lines that start with "at", then indents what
 * is left by two spaces. A message "Oops", a stack line "    at run (a.js:1)" and a line "more"
 * become "Oops" and an indented "more", so that one problem stays a compact block in the output.
 */
const removeStackTrace = (text: string) => text.replace(/^%[os]\s*$|^\s+at .*$/gm, '').replace(/\s*\n\s*/g, '\n  ');

/** Collects what goes wrong in the page: errors, failed requests and refusals. */
function collectProblems(page: Page, sandbox: Sandbox) {
  const problems = new Set<string>();
  page.on('pageerror', (error) => problems.add(`error: ${error.message}`));
  page.on(
    'console',
    (message) => message.type() === 'error' && problems.add(`console: ${removeStackTrace(message.text())}`),
  );
  page.on('requestfailed', (request) => problems.add(`failed: ${request.url()} ${request.failure()?.errorText}`));
  page.on('response', async (response) => {
    if (!response.url().startsWith(sandbox.url)) return;
    // A body that isn't JSON, such as an image, becomes null and doesn't count as a refusal.
    const reply = (await response.json().catch(() => null)) as { success?: boolean; msg?: string } | null;
    if (reply?.success === false) problems.add(`refused: ${response.url().slice(sandbox.url.length)} ${reply.msg}`);
  });
  return problems;
}

/** Opens the app as a user who is already logged in, with its own sandbox. */
async function openApp(page: Page, sandbox: Sandbox, account?: AccountName) {
  // The session comes from the same sandbox that the page will talk to, so its token is known
  // there. Without an account, spreading undefined adds nothing, and the app starts without a
  // session.
  const entries = { ...(account && (await createSession(sandbox.url, account))), [cache.START_APP_COUNT]: 2 };
  // Runs before the page's own scripts on each load, so the app finds these entries when it
  // starts.
  await page.addInitScript((storedEntries) => {
    for (const [name, value] of Object.entries(storedEntries)) localStorage.setItem(name, JSON.stringify(value));
  }, entries);
  // The launch page waits for this reply. Delay it until the script is listening to the app, so that the script notices
  // when the first page opens.
  let allowReply = () => {};
  const replyAllowedPromise = new Promise<void>((resolve) => (allowReply = resolve));
  await page.route('**/setting/versionConfig/getVersionConfig', async (route) => {
    await replyAllowedPromise;
    await route.fulfill({ json: { success: true, data: `${sandbox.url}/` } });
  });
  await page.route('**/sandbox/places/**', (route) => {
    const { pathname, search } = new URL(route.request().url());
    return route.continue({ url: sandbox.url + pathname + search });
  });
  // Keep the development server from reloading the page if somebody edits a source file while the screenshot is taken.
  await page.routeWebSocket(/\/(hot|message)$/, () => {});
  await page.goto('/', { timeout: 120_000 });
  // The null fills the argument position, because waitForFunction takes its options third.
  await page.waitForFunction(() => 'tarnvik' in globalThis, null, { timeout: 120_000 });
  // The promise is stored, not returned: evaluate waits for a returned promise, and this one can't
  // resolve while the reply is still held back.
  await page.evaluate(() => {
    const globals = globalThis as AppGlobals;
    globals.firstPagePromise = new Promise((resolve) => globals.tarnvik?.msg.on('router: reset', resolve));
  });
  allowReply();
  // Wait until the first page has replaced the launch page, no matter how busy the machine is.
  await page.evaluate(() => (globalThis as AppGlobals).firstPagePromise);
}

async function enlargeViewport(page: Page) {
  // Looks at every element, not just the document, so content in an inner scrolling container
  // counts as well.
  const hiddenHeight = await page.evaluate(() =>
    Math.max(
      ...[...document.querySelectorAll('*')].map(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight),
    ),
  );
  // A container with scrollHeight 2000 and clientHeight 700 hides 1300 pixels, which gives a
  // height of 844 + 1300 = 2144. The cap limits the height to 8844. The base size repeats the
  // viewport of phone.
  await page.setViewportSize({ width: 390, height: 844 + Math.min(hiddenHeight, 8000) });
}

function readArguments() {
  const { values, positionals, tokens } = parseArgs({
    allowPositionals: true,
    tokens: true,
    options: {
      as: { type: 'string' },
      params: { type: 'string', default: '{}' },
      out: { type: 'string' },
      click: { type: 'string', multiple: true },
      type: { type: 'string', multiple: true },
      wait: { type: 'string', default: '0' },
      full: { type: 'boolean' },
      serve: { type: 'boolean' },
      stop: { type: 'boolean' },
    },
  });
  if (values.as && !(values.as in accounts)) throw new Error(`Unknown account: ${values.as}\n${usage}`);
  // The parsed values keep clicks and types in separate lists and lose their relative order, so
  // the steps are built from the tokens. With --click A --type "b=1" --click C, the steps are
  // click, type, click.
  const steps = tokens.flatMap((token) =>
    token.kind === 'option' && (token.name === 'click' || token.name === 'type')
      ? [{ action: token.name, text: token.value ?? '' }]
      : [],
  );
  return { ...values, as: values.as as AccountName | undefined, steps, routeName: positionals[0] };
}

type Options = ReturnType<typeof readArguments>;

async function openAndCapture(page: Page, sandbox: Sandbox, { routeName, steps, ...options }: Options, file: string) {
  // Start counting before the app opens, so that its first requests are known when waitForIdle is
  // called.
  const waitForIdle = watchTraffic(page);
  await openApp(page, sandbox, options.as);
  const routes = await page.evaluate(() => (globalThis as AppGlobals).tarnvik?.routes);
  if (!routes?.includes(routeName)) throw new Error(`Unknown route: ${routeName}`);
  await waitForIdle();
  // routeName comes last, so a routeName inside --params can't replace the one that was just
  // checked. Malformed JSON throws here, and takeScreenshot reports it.
  const destination = { ...(JSON.parse(options.params) as object), routeName };
  await page.evaluate(
    (payload) => (globalThis as AppGlobals).tarnvik?.msg.emit('router: goToNext', payload),
    destination,
  );
  await waitForIdle();
  for (const { action, text } of steps) {
    // Only the first "=" separates: "code=a=b" fills "a=b" into the field with the placeholder
    // "code". A click uses the whole text, including any "=".
    const [placeholder, ...textParts] = text.split('=');
    if (action === 'click') await page.getByText(text).last().click({ timeout: 5000 });
    else await page.getByPlaceholder(placeholder).last().fill(textParts.join('='), { timeout: 5000 });
    await waitForIdle();
  }
  if (options.full) await enlargeViewport(page).then(waitForIdle);
  await page.waitForTimeout(Number(options.wait));
  await page.screenshot({ path: file, animations: 'disabled' });
}

async function takeScreenshot(options: Options) {
  const file = options.out ?? `.cache/shots/${options.routeName}.png`;
  const [server, sandbox]: [ScreenshotServerUrls, Sandbox] = await Promise.all([
    findOrStartScreenshotServer(),
    startSandbox(),
  ]);
  const browser = await chromium.connect(server.browserUrl);
  const page = await browser.newPage({ ...phone, baseURL: server.appUrl });
  const problems = collectProblems(page, sandbox);
  try {
    await openAndCapture(page, sandbox, options, file);
    console.log(file);
  } catch (error) {
    await page.screenshot({ path: file });
    console.log(`${file} (the page at the time of the error)\n${(error as Error).message}`);
    // Setting exitCode instead of calling process.exit lets the finally block run.
    process.exitCode = 1;
  } finally {
    for (const problem of problems) console.log(problem);
    // The browser was reached with connect, so this closes only this run's pages and disconnects.
    // The shared browser keeps running for the next screenshot.
    await browser.close();
    await sandbox.close();
  }
}

const options = readArguments();
// --stop wins over --serve, and both win over a route name.
if (options.stop) await stopScreenshotServer();
else if (options.serve) await runScreenshotServer();
else if (options.routeName) await takeScreenshot(options);
else console.log(usage);
