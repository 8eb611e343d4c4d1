/*
 * Drives the enterprise account through a bulk allocation, a recall and a look at one of the
 * cards. The balance checks build on the amounts of earlier steps, so an amount can't be changed
 * on its own.
 */
import { journey } from './journey';

journey('a company allocates money to two cards and recalls it from one, and the balance is correct', async (tools) => {
  const { page, tap, logIn } = tools;
  await logIn('enterprise');
  await tap('电子油卡');
  await page.getByRole('button', { name: '中石油电子油卡' }).click();
  await page.getByText('186,500.5', { exact: true }).waitFor();

  await tap('拨油管理');
  await tap('批量拨油');
  await tap('选择油卡');
  await tap('9030 0018 2205');
  await tap('9030 0018 2201');
  await tap('确定(2)');
  await page.getByLabel('9030 0018 2205 拨油金额').fill('300');
  await page.getByLabel('9030 0018 2201 拨油金额').fill('200.5');
  await tap('请选择');
  await tap('确定');
  // 确定 is tapped once to accept the choice and once more to submit the form. Waiting for the
  // chosen value keeps the two taps apart.
  await page.getByText('运输用油', { exact: true }).last().waitFor();
  await tap('确定');

  await page.getByText('¥300.00', { exact: true }).waitFor();
  await page.getByText('拨油收回', { exact: true }).first().click();
  await page.getByPlaceholder('请输入收回理由，必填').fill('司机已离职');
  await tap('确定');
  await page.getByText('已收回', { exact: true }).nth(1).waitFor();

  // The recalled allocation was the newest one: 200.5 for the second card. So the company's balance is only 300
  // lower than before.
  await page.getByRole('button', { name: '返回' }).last().click();
  await page.getByText('186,200.5', { exact: true }).waitFor();

  await tap('子卡管理');
  await page.getByPlaceholder('搜索卡号/姓名/手机号/机构名称').fill('9030 0018 2205');
  await page.getByText('560元').waitFor();
  // The index starts at zero, so this waits until fewer than two matches are left, which shows
  // that the search has narrowed the list.
  await page.getByText('赵国强 (13800000005)').nth(1).waitFor({ state: 'detached' });
  await tap('明细');
  await tap('+ ¥ 300.00');
  await page.getByText('¥300.00', { exact: true }).waitFor();
});
