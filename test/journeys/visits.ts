import type { Page } from 'playwright-core';

import type { AccountName } from '@/sandbox/accounts';

import { otherPhone } from '../browser/scanning';
import { watchTraffic } from '../browser/traffic';
import { moveTo } from '../phone/moves';

/**
 * Opens the app in a new browser context, which acts as a user's phone. `started` waits until the launch page has been
 * replaced.
 */
export async function visitor(page: Page, address: string, account: AccountName) {
  const { other, close } = await otherPhone(page, address, account);
  const settle = watchTraffic(other, 150);
  const send = (name: string, payload?: object) =>
    other.evaluate(([to, what]) => globalThis.tarnvik.msg.emit(to, what), [name, payload] as const);

  /** Opens a page, runs `look` and closes the page. */
  async function visit<Seen>(name: string, look: () => Promise<Seen>) {
    const { params, on, tap } = moveTo(name);
    await send('router: goToNext', { ...(on ? moveTo(on).params : params), routeName: on ?? name });
    await settle();
    if (tap) await other.getByText(tap, { exact: true }).filter({ visible: true }).last().click();
    if (tap) await settle();
    const seen = await look();
    await send('router: back');
    if (on) await send('router: back');
    return seen;
  }
  return { other, started: watchTraffic(other, 1500), visit, close };
}
