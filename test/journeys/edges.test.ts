import { routeSampleOf } from '../phone/routeSamples';

import { journey } from './journey';
import { openUserPhone } from './userPhone';

jest.setTimeout(400_000);

/** The number of phones that open the pages in parallel. */
const phones = 4;
/** A status bar at the top, and a navigation bar with 返回, 主页 and 最近任务 at the bottom. */
const insets = { top: 32, bottom: 48, left: 0, right: 0 };

/** Returns everything that can be tapped, but stays under one of these bars no matter how far the user scrolls. */
function covered({ top, bottom }: typeof insets) {
  const pressable =
    'a, button, input, textarea, [role=button], [role=tab], [role=radio], [role=checkbox], [tabindex="0"]';
  return [...document.querySelectorAll<HTMLElement>(pressable)].flatMap((hTMLElement) => {
    const box = hTMLElement.getBoundingClientRect();
    let [up, down] = [0, 0];
    for (let frame = hTMLElement.parentElement; frame; frame = frame.parentElement) {
      if (!/auto|scroll/.test(getComputedStyle(frame).overflowY)) continue;
      up += frame.scrollTop;
      down += frame.scrollHeight - frame.clientHeight - frame.scrollTop;
    }
    const above = top - (box.top + up);
    const below = box.bottom - down - (innerHeight - bottom);
    // Some elements fill the screen, such as the backdrop that closes a dialog when it is tapped. They have enough room
    // outside of the bars.
    if (!box.height || Math.max(above, below) < box.height / 6) return [];
    // Elements outside of the visible part of a map can't be seen anyway.
    if (above >= top + box.height || below >= bottom + box.height) return [];
    const met = document.elementFromPoint(box.left + box.width / 2, above > below ? box.top + 2 : box.bottom - 2);
    return met && !hTMLElement.contains(met)
      ? []
      : (hTMLElement.ariaLabel || hTMLElement.innerText || hTMLElement.outerHTML).slice(0, 80);
  });
}

/** Hides what a page has opened on top of itself. */
const uncover = () =>
  document.querySelectorAll<HTMLElement>('body > :not(#root)').forEach(({ style }) => (style.display = 'none'));

journey('no page has anything to tap under the status bar or the navigation bar', async ({ page, sandbox }) => {
  await page.waitForFunction(() => 'tarnvik' in globalThis);
  const routes = await page.evaluate(() => globalThis.tarnvik.routes);
  const all = routes.sort((a, b) => routeSampleOf(a).account.localeCompare(routeSampleOf(b).account));
  const faults: Record<string, string[]> = {};

  async function look([first, ...others]: string[]) {
    const account = routeSampleOf(first).account;
    const { userPage, waitForStart, visitPage, close } = await openUserPhone(page, sandbox.url, account);
    const devtools = await userPage.context().newCDPSession(userPage);
    await devtools.send('Emulation.setSafeAreaInsetsOverride', { insets });
    await waitForStart();

    let name: string | undefined = first;
    for (; name && routeSampleOf(name).account === account; name = others.shift()) {
      const found = await visitPage(name, async () => {
        const top = await userPage.evaluate(covered, insets);
        await userPage.evaluate(uncover);
        return [...top, ...(await userPage.evaluate(covered, insets))];
      });
      if (found.length) faults[name] = [...new Set(found)];
    }
    await close();
    if (name) await look([name, ...others]);
  }
  const part = Math.ceil(all.length / phones);
  await Promise.all(Array.from({ length: phones }, (_, phone) => look(all.slice(phone * part, (phone + 1) * part))));
  expect(faults).toEqual({});
});
