/*
 * Sends a recharge while replies are slow, then taps the covered page and goes back before the
 * reply arrives.
 */
import { journey } from './journey';

journey('a form that waits for a late reply cannot be left unknowingly nor sent twice', async (tools) => {
  const { page, sandbox, tap, logIn } = tools;
  const open = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await logIn('enterprise');
  await tap('电子油卡');
  await open('壳牌电子油卡(成都)');
  await page.getByText('12800', { exact: true }).waitFor();
  await tap('内部账户充值');
  await page.getByPlaceholder('请输入金额').fill('1000.5');
  await page.getByPlaceholder('请输入', { exact: true }).fill('孙会计');
  await tap('请选择时间');
  await tap('确定');

  sandbox.delay(3000);
  await open('充值');
  const held = page.getByLabel('正在处理');
  await held.waitFor();
  // Where the way back is, and where the button is.
  for (const [x, y] of [
    [20, 20],
    [195, 800],
  ]) {
    // A raw touch lands on whatever is on top, whereas a locator's click would wait until nothing
    // covers its target.
    await page.touchscreen.tap(x, y);
    await page.getByText('正在处理，请稍候').waitFor();
  }
  await page.goBack();
  await page.getByPlaceholder('请输入金额').waitFor();
  await page.screenshot({ path: '.cache/held.png' });
  // 12800 + 1000.5 = 13800.5, so the recharge was booked exactly once; twice would give 14801.
  await page.getByText('13800.5', { exact: true }).waitFor();
  await held.waitFor({ state: 'detached' });
});
