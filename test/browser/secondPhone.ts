import type { Locator, Page } from 'playwright-core';

import { cache } from '@/app/storage/keys';
import type { AccountName } from '@/sandbox/accounts';

import { phone } from './launch';
import { createSession } from './session';

/** Opens the app in a new browser context, which acts as another phone. Its user is logged in and near 海口镇. */
export async function openSecondPhone(page: Page, sandboxUrl: string, account: AccountName) {
  const context = await page
    .context()
    .browser()!
    .newContext({
      ...phone,
      baseURL: sandboxUrl,
      permissions: ['geolocation', 'camera'],
      geolocation: { latitude: 24.79, longitude: 102.58 },
    });
  const secondPage = await context.newPage();
  const session = { ...(await createSession(sandboxUrl, account)), [cache.START_APP_COUNT]: 2 };
  await secondPage.addInitScript((entries) => {
    for (const [name, value] of Object.entries(entries)) localStorage.setItem(name, JSON.stringify(value));
  }, session);
  await secondPage.goto('/');
  return { secondPage, close: () => context.close() };
}

/** Holds part of one phone's screen in front of another phone's camera. */
export async function showToCamera(scannerPage: Page, element: Locator) {
  const pngBase64 = (await element.screenshot()).toString('base64');
  // Pass the script as a string, because the browser must run it exactly as it is written here.
  await scannerPage.evaluate(`(async () => {
    const image = new Image();
    image.src = 'data:image/png;base64,${pngBase64}';
    await image.decode();
    const canvas = document.createElement('canvas');
    canvas.width = canvas.height = 640;
    const sheet = canvas.getContext('2d');
    setInterval(() => {
      sheet.fillStyle = 'white';
      sheet.fillRect(0, 0, 640, 640);
      sheet.drawImage(image, 120, 120, 400, 400);
    }, 100);
    navigator.mediaDevices.getUserMedia = async () => canvas.captureStream(10);
  })()`);
}
