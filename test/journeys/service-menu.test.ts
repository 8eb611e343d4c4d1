import { serviceMenuOf } from '@/sandbox/menus';

import { journey } from './journey';

journey("every page in a logistics company's service menu opens without an error", async ({ page, tap, logIn }) => {
  const { coreEntries, valueAddedEntries } = serviceMenuOf('enterprise');
  const menuTitle = page.getByText('应用中心', { exact: true });
  const moreLink = page.getByText('更多', { exact: true });
  const failedPages: string[] = [];
  await logIn('enterprise');
  await moreLink.click();
  for (const { name } of [...coreEntries, ...valueAddedEntries]) {
    await tap(name);
    await menuTitle.waitFor({ state: 'hidden' });
    // A page can also fail when its data arrives.
    await page.getByRole('progressbar').filter({ visible: true }).first().waitFor({ state: 'hidden' });
    if (await page.getByText('重新加载', { exact: true }).isVisible()) failedPages.push(name);
    await page.goBack();
    // From some of these pages, going back leads to the home page.
    await menuTitle.or(moreLink).filter({ visible: true }).first().waitFor();
    if (await moreLink.isVisible()) await moreLink.click();
  }
  expect(failedPages).toEqual([]);
});
