import type { Page } from 'playwright-core';

import type { AccountName } from '@/sandbox/accounts';

import { openSecondPhone } from '../browser/secondPhone';
import { watchTraffic } from '../browser/traffic';
import { routeSampleOf } from '../phone/routeSamples';

/**
 * Opens the app in a new browser context, which acts as a user's phone. `waitForStart` waits until the launch page has
 * been replaced.
 */
export async function openUserPhone(page: Page, address: string, account: AccountName) {
  const { secondPage: userPage, close } = await openSecondPhone(page, address, account);
  const settle = watchTraffic(userPage, 150);
  const send = (name: string, payload?: object) =>
    userPage.evaluate(([to, what]) => globalThis.tarnvik.msg.emit(to, what), [name, payload] as const);

  /** Opens a page, runs `look` and closes the page. */
  async function visitPage<Seen>(name: string, look: () => Promise<Seen>) {
    const { params, listRoute, tapText } = routeSampleOf(name);
    await send('router: goToNext', {
      ...(listRoute ? routeSampleOf(listRoute).params : params),
      routeName: listRoute ?? name,
    });
    await settle();
    if (tapText) await userPage.getByText(tapText, { exact: true }).filter({ visible: true }).last().click();
    if (tapText) await settle();
    const seen = await look();
    await send('router: back');
    if (listRoute) await send('router: back');
    return seen;
  }
  return { userPage, waitForStart: watchTraffic(userPage, 1500), visitPage, close };
}
