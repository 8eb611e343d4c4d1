import type { Page } from 'playwright-core';

import type { AccountName } from '@/sandbox/accounts';

import { openSecondPhone } from '../browser/secondPhone';
import { watchTraffic } from '../browser/traffic';
import { routeSampleOf } from '../phone/routeSamples';

/**
 * Opens the app in a new browser context, which acts as a user's phone. `waitForStart` waits until the launch page has
 * been replaced.
 */
export async function openUserPhone(page: Page, sandboxUrl: string, account: AccountName) {
  const { secondPage: userPage, close } = await openSecondPhone(page, sandboxUrl, account);
  const waitForIdle = watchTraffic(userPage, 150);
  const sendEvent = (name: string, payload?: object) =>
    userPage.evaluate(([event, eventPayload]) => globalThis.tarnvik.msg.emit(event, eventPayload), [
      name,
      payload,
    ] as const);

  /** Opens a page, runs `action` and closes the page. */
  async function visitPage<Result>(name: string, action: () => Promise<Result>) {
    const { params, listRoute, textToTap } = routeSampleOf(name);
    await sendEvent('router: goToNext', {
      ...(listRoute ? routeSampleOf(listRoute).params : params),
      routeName: listRoute ?? name,
    });
    await waitForIdle();
    if (textToTap) await userPage.getByText(textToTap, { exact: true }).filter({ visible: true }).last().click();
    if (textToTap) await waitForIdle();
    const result = await action();
    await sendEvent('router: back');
    if (listRoute) await sendEvent('router: back');
    return result;
  }
  return { userPage, waitForStart: watchTraffic(userPage, 1500), visitPage, close };
}
