/*
 * Settles two waybills together, first without the required voucher and then with it. The bill is
 * afterwards looked up by another path, through the statistics.
 */
import { journey } from './journey';

journey('a cargo owner pays the freight for two waybills and finds the bill with its voucher', async (tools) => {
  const { page, tap, logIn } = tools;
  await logIn('owner');
  await tap('运费结算');
  await tap('去结算');
  await page.getByText('云AH2096').last().waitFor();
  for (const index of [0, 1]) await page.getByRole('checkbox').nth(index).click();
  await tap('结算确认');
  await tap('确认结算');
  // The first attempt must be refused, because no picture has been attached yet.
  await page.getByText('请上传付款凭证').waitFor();

  // Starts listening before the tap, since the event could otherwise pass unnoticed.
  const fileChooserPromise = page.waitForEvent('filechooser');
  await tap('添加图片');
  await (await fileChooserPromise).setFiles('assets/icon.png');
  await page.getByText('删除').waitFor();
  await tap('确认结算');
  await page.getByRole('tab', { name: '已结算' }).click();
  await page.getByText('云AH2096').waitFor();

  await page.getByLabel('返回').last().click();
  await tap('货源统计');
  await tap('运费账单');
  await page.getByText('收款方：顺达物流有限公司').first().waitFor();
  await page.getByText('查看凭证').first().click();
  await page.getByLabel('查看').waitFor();
});
