import { routeSampleOf } from '../phone/routeSamples';

import { journey } from './journey';
import { openUserPhone } from './userPhone';

jest.setTimeout(400_000);

/** The number of phones that open the pages in parallel. */
const phoneCount = 4;
/** A status bar at the top, and a navigation bar with 返回, 主页 and 最近任务 at the bottom. */
const insets = { top: 32, bottom: 48, left: 0, right: 0 };

/** Returns everything that can be tapped, but stays under one of these bars no matter how far the user scrolls. */
function describeCoveredElements({ top, bottom }: typeof insets) {
  const pressableSelector =
    'a, button, input, textarea, [role=button], [role=tab], [role=radio], [role=checkbox], [tabindex="0"]';
  return [...document.querySelectorAll<HTMLElement>(pressableSelector)].flatMap((element) => {
    const bounds = element.getBoundingClientRect();
    let [scrollAbove, scrollBelow] = [0, 0];
    for (let ancestor = element.parentElement; ancestor; ancestor = ancestor.parentElement) {
      if (!/auto|scroll/.test(getComputedStyle(ancestor).overflowY)) continue;
      scrollAbove += ancestor.scrollTop;
      scrollBelow += ancestor.scrollHeight - ancestor.clientHeight - ancestor.scrollTop;
    }
    const hiddenAbove = top - (bounds.top + scrollAbove);
    const hiddenBelow = bounds.bottom - scrollBelow - (innerHeight - bottom);
    // Some elements fill the screen, such as the backdrop that closes a dialog when it is tapped. They have enough room
    // outside of the bars.
    if (!bounds.height || Math.max(hiddenAbove, hiddenBelow) < bounds.height / 6) return [];
    // Elements outside of the visible part of a map can't be seen anyway.
    if (hiddenAbove >= top + bounds.height || hiddenBelow >= bottom + bounds.height) return [];
    const elementAtPoint = document.elementFromPoint(
      bounds.left + bounds.width / 2,
      hiddenAbove > hiddenBelow ? bounds.top + 2 : bounds.bottom - 2,
    );
    return elementAtPoint && !element.contains(elementAtPoint)
      ? []
      : (element.ariaLabel || element.innerText || element.outerHTML).slice(0, 80);
  });
}

/** Hides what a page has opened on top of itself. */
const hideOverlays = () =>
  document.querySelectorAll<HTMLElement>('body > :not(#root)').forEach(({ style }) => (style.display = 'none'));

journey('no page has anything to tap under the status bar or the navigation bar', async ({ page, sandbox }) => {
  await page.waitForFunction(() => 'tarnvik' in globalThis);
  const routes = await page.evaluate(() => globalThis.tarnvik.routes);
  const sortedRoutes = routes.sort((a, b) => routeSampleOf(a).account.localeCompare(routeSampleOf(b).account));
  const coveredElementsByRoute: Record<string, string[]> = {};

  async function checkRoutes([firstRoute, ...otherRoutes]: string[]) {
    const account = routeSampleOf(firstRoute).account;
    const { userPage, waitForStart, visitPage, close } = await openUserPhone(page, sandbox.url, account);
    const devtools = await userPage.context().newCDPSession(userPage);
    await devtools.send('Emulation.setSafeAreaInsetsOverride', { insets });
    await waitForStart();

    let routeName: string | undefined = firstRoute;
    for (; routeName && routeSampleOf(routeName).account === account; routeName = otherRoutes.shift()) {
      const coveredElements = await visitPage(routeName, async () => {
        const coveredElementsWithOverlays = await userPage.evaluate(describeCoveredElements, insets);
        await userPage.evaluate(hideOverlays);
        return [...coveredElementsWithOverlays, ...(await userPage.evaluate(describeCoveredElements, insets))];
      });
      if (coveredElements.length) coveredElementsByRoute[routeName] = [...new Set(coveredElements)];
    }
    await close();
    if (routeName) await checkRoutes([routeName, ...otherRoutes]);
  }
  const routesPerPhone = Math.ceil(sortedRoutes.length / phoneCount);
  await Promise.all(
    Array.from({ length: phoneCount }, (_, phoneIndex) =>
      checkRoutes(sortedRoutes.slice(phoneIndex * routesPerPhone, (phoneIndex + 1) * routesPerPhone)),
    ),
  );
  expect(coveredElementsByRoute).toEqual({});
});
