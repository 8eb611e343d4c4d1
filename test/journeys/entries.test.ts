/*
 * Opens each service in the enterprise menu from the service centre and returns. The names of
 * pages that offer to reload are collected, so one failure doesn't hide the others.
 */
import { servicesOf } from '@/sandbox/menus';

import { journey } from './journey';

journey('every service of a logistics company opens', async ({ page, tap, logIn }) => {
  const { core, value } = servicesOf('enterprise');
  const centre = page.getByText('应用中心', { exact: true });
  const broken: string[] = [];
  await logIn('enterprise');
  await tap('更多');
  for (const { name } of [...core, ...value]) {
    await tap(name);
    // Without this wait, the check could still see the service centre instead of the opened page.
    await centre.waitFor({ state: 'hidden' });
    // A page can also fail when its data comes.
    await page.waitForTimeout(300);
    if (await page.getByText('重新加载', { exact: true }).isVisible()) broken.push(name);
    await page.goBack();
    await centre.waitFor();
  }
  expect(broken).toEqual([]);
});
