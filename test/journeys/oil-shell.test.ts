/*
 * Tops up one Shell account, then uses another one to give a card its user and to allocate money
 * to two cards. The top-up is slowed down on purpose, so that leaving the form can be tried while
 * the request is pending.
 */
import { journey } from './journey';

journey('a company tops up its Shell account, and allocates money to two cards', async (tools) => {
  const { page, sandbox, tap, logIn } = tools;
  // The exact name matters here, since 壳牌电子油卡 is also the beginning of 壳牌电子油卡(成都), which is a
  // different account.
  const tapButton = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await logIn('enterprise');
  await tap('电子油卡');

  await tapButton('壳牌电子油卡(成都)');
  await page.getByText('12800', { exact: true }).waitFor();
  await tap('内部账户充值');
  await page.getByPlaceholder('请输入金额').fill('1000.5');
  await page.getByPlaceholder('请输入', { exact: true }).fill('孙会计');
  await tap('请选择时间');
  await tap('确定');
  // While the money is being sent, the form can't be closed with the header's back button, nor with the phone's.
  sandbox.setDelay(3000);
  await tapButton('充值');
  await page.getByLabel('正在处理').waitFor();
  // Taps the corner where the header has its back button. A bare point is used because a locator
  // would wait if something covered the button.
  await page.touchscreen.tap(20, 20);
  await page.getByText('正在处理，请稍候').waitFor();
  await page.goBack();
  await page.getByPlaceholder('请输入金额').waitFor();
  sandbox.setDelay(0);
  // 12800 plus 1000.5 is 13800.5, so the top-up went through despite both attempts to leave.
  await page.getByText('13800.5', { exact: true }).waitFor();
  await tapButton('返回');

  await tapButton('壳牌电子油卡');
  await page.getByText('64,200', { exact: true }).waitFor();
  await tap('子卡管理');
  await tap('暂无使用人');
  await tap('赵国强');
  await tap('提交');
  await page.getByText('暂无使用人').waitFor({ state: 'detached' });

  await tap('批量拨油');
  await tap('选择油卡');
  await tap('90300021');
  await tap('90300018');
  await tap('确定(2)');
  await page.getByLabel('90300021 拨油金额').fill('300');
  await page.getByLabel('90300018 拨油金额').fill('200.5');
  await tap('确定');
  await page.getByText('821', { exact: true }).waitFor();
  await tapButton('返回');
  // The two cards got 300 and 200.5, and 64,200 minus 500.5 is 63,699.5.
  await page.getByText('63,699.5', { exact: true }).waitFor();

  await tap('账户明细');
  await page.getByText('余额:¥63,699.50', { exact: true }).waitFor();
  await page.getByText('- ¥ 300.00', { exact: true }).click();
  // The entry of 300 must name the card that was given 300, which shows that the two amounts
  // weren't swapped.
  await page.getByText('90300021', { exact: true }).waitFor();
});
