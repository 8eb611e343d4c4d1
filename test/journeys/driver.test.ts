/*
 * Accepts a waybill, then reloads the page so that the result can't come from its memory.
 */
import { journey } from './journey';

journey('a driver accepts a waybill on the home page, and it stays accepted', async ({ page, tap, logIn }) => {
  const reportButtons = page.getByText('装货报备', { exact: true });
  await logIn('driver');
  await page.getByText('待接单', { exact: true }).waitFor();
  await reportButtons.waitFor();
  await tap('接单');
  // Index 1 is the second button: one waybill could be reported before, now two can.
  await reportButtons.nth(1).waitFor();

  await page.reload();
  await reportButtons.nth(1).waitFor();
  expect(await page.getByText('待接单', { exact: true }).count()).toBe(0);
});
