import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

import { type Browser, type BrowserContextOptions, chromium } from 'playwright-core';

/**
 * A phone with a common screen width. It reduces motion, because taps can miss moving elements. Its time zone is the
 * sandbox's.
 */
export const phone: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  hasTouch: true,
  reducedMotion: 'reduce',
  locale: 'zh-CN',
  timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone,
};

export const noBrowserMessage = 'found no Chromium or Chrome on PATH or in BROWSER_PATH';

function isExecutable(path: string) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** Returns the path of the installed browser: BROWSER_PATH if it is set, otherwise the first browser on PATH. */
export function findBrowserPath(): string | undefined {
  if (process.env.BROWSER_PATH) return process.env.BROWSER_PATH;
  const folders = String(process.env.PATH).split(delimiter);
  const names =
    process.platform === 'win32'
      ? ['chromium.exe', 'chrome.exe']
      : ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(isExecutable);
}

export const launchOptions = () => ({
  executablePath: findBrowserPath(),
  args: [
    // Without these options, the browser contacts its vendor's servers every time it starts.
    ...['--disable-background-networking', '--disable-component-update', '--disable-quic', '--disable-sync'],
    // A camera that shows a test picture and needs no permission.
    ...['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  ],
});

export function launchBrowser(): Promise<Browser> {
  if (!findBrowserPath()) throw new Error(`Could not start a browser: ${noBrowserMessage}`);
  return chromium.launch(launchOptions());
}
