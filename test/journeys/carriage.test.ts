/*
 * Follows two users through their waybills and checks each result by text on the page. The cargo
 * owner approves receipts and gets a deposit refunded before filtering the statistics, and the
 * carrier filters twice before voiding a waybill and reading the total. The steps depend on their
 * order, because each tap acts on what the previous one left open.
 */
import { journey } from './journey';

journey(
  'a cargo owner approves receipts, refunds a deposit, and finds the freight in the statistics',
  async (tools) => {
    const { page, tap, logIn } = tools;
    await logIn('owner');
    await tap('货源运单');
    await page.getByPlaceholder('请输入车牌号、司机搜索').fill('李发科');
    await page.getByText('云AR3375').waitFor();
    // A search result counts only once the other vehicle's row has gone, since the wanted row may
    // have been visible before the search.
    await page.getByText('云AK6620').waitFor({ state: 'detached' });
    await tap('审核回单');
    await tap('提交');
    await page.getByText('已完成').last().waitFor();

    await tap('退还订金');
    await tap('确定');
    await tap('退款详情');
    await page.getByText('微信流水号').waitFor();
    await page.getByLabel('关闭').last().click();
    await page.getByLabel('返回').last().click();

    await tap('货源统计');
    await tap('查看更多');
    await page.getByPlaceholder('装货地').fill('西山');
    await tap('筛选');
    await tap('近7天');
    await tap('确定');
    // Seven vehicles with cement.
    await page.getByText('7', { exact: true }).last().waitFor();
  },
);

journey('a carrier follows the vehicles for a source and voids a waybill', async ({ page, tap, logIn }) => {
  await logIn('enterprise');
  await tap('我的承运');
  await page.getByPlaceholder('卸货地').fill('大理');
  await page.getByText('石膏').waitFor({ state: 'detached' });
  await tap('承运详情');
  await page.getByPlaceholder('输入车牌号').fill('6620');
  await page.getByText('云AD5821').waitFor({ state: 'detached' });
  await tap('作废');
  await tap('确定');
  await page.getByLabel('承运统计').click();
  await page.getByText('合计: 5').waitFor();
});
