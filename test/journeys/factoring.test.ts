/*
 * Covers vehicle insurance in two journeys. One applies for a policy, then changes the application
 * and reads the new amount in its details. The other loses the reply to a payment order and
 * continues from the records instead of ordering again.
 */
import { journey } from './journey';

journey('a company insures one of its trucks and changes the application', async ({ page, tap, logIn }) => {
  await logIn('enterprise');
  await tap('车辆保险');
  await tap('保险申请');
  await page.getByLabel('车牌号').fill('云AF9');
  await tap('带入信息');
  await tap('投保人类型');
  await tap('企业');
  await tap('确定');
  // An exact match is needed, because 投保人类型 contains this label too.
  await page.getByLabel('投保人', { exact: true }).click();
  await page.getByPlaceholder('请输入企业名称进行搜索').fill('云岭');
  await tap('云岭建材贸易有限公司');
  await tap('选择险种');
  await tap('交强险');
  await tap('提交');
  await tap('确定');

  await page.getByText('投保人：云岭建材贸易有限公司').waitFor();
  await page.getByText('修改申请单').first().click();
  await tap('商业险');
  await page.getByText('展开').nth(1).click();
  await page.getByLabel('第三者责任保险保障金额').fill('1000000');
  await tap('提交');
  await tap('确定');
  await page.getByText('投保人：云岭建材贸易有限公司').click();
  await page.getByText('1,000,000.00').waitFor();
});

journey(
  'if the reply to a payment order for premiums is lost, the company finds the order and pays it only once',
  async ({ page, tap, logIn }) => {
    await logIn('enterprise');
    await tap('车辆保险');
    await page.getByRole('button', { name: '待支付', exact: true }).click();
    await page.getByText('共有3条数据').waitFor();
    await page.getByRole('checkbox').filter({ visible: true }).first().click();
    // The request reaches the server before the page sees it fail, so the order exists although
    // the page can't know. Only one request is treated this way, and later ones pass.
    await page.route(
      '**/querySubmitPay',
      async (route) => {
        await route.fetch();
        await route.abort();
      },
      { times: 1 },
    );
    await tap('去支付');
    await tap('查看记录');
    await tap('继续支付');
    await tap('提交申请');
    await tap('查看订单');
    await page.getByText('待审核', { exact: true }).filter({ visible: true }).waitFor();
    // Counting doesn't wait, so it comes after 待审核 has appeared. By then, no visible order may
    // still offer payment.
    expect(await page.getByText('继续支付').filter({ visible: true }).count()).toBe(0);
  },
);
