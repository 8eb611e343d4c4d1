/*
 * Pays a deposit from the source list through to the waybill, and enters a wrong password on the
 * way. The same helper makes both attempts, so the second one shows that a failed payment can be
 * repeated. Afterwards the waybill and the bank card are looked up.
 */
import { paymentPassword } from '@/sandbox/payments';

import { journey } from './journey';

journey('a driver pays the deposit for a source by bank card', async (tools) => {
  const { page, tap, logIn } = tools;
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude: 24.79, longitude: 102.58 });
  await logIn('driver');
  await page.getByRole('tab', { name: '货源大厅' }).click();
  await tap('钢材 | 120吨 | 捆装 | 一装一卸');
  await page.getByText('装卸地址').waitFor();
  await tap('立即抢单');
  await tap('下一步');
  await page.getByRole('radio').first().click();
  await tap('提交');
  await tap('去支付');

  async function pay(password: string) {
    await tap('提交支付');
    // Each digit is a button of its own. Nothing is tapped after the last digit, so the page has
    // to send the completed password by itself.
    for (const digit of password) await page.getByRole('button', { name: digit, exact: true }).click();
  }
  await pay('000000');
  await page.getByText('交易密码错误，请重新输入').waitFor();
  await tap('重试');
  await pay(paymentPassword);
  await page.getByText('支付成功').waitFor();
  await tap('查看订单');

  await page.getByRole('tab', { name: '运单' }).click();
  // The newest waybill comes first.
  await page
    .getByText(/^订金:/)
    .filter({ visible: true })
    .first()
    .filter({ hasText: '¥200(已支付)' })
    .waitFor();

  await page.getByRole('tab', { name: '我的' }).click();
  await tap('银行卡');
  await page.getByText('滇农银行(4567)').filter({ visible: true }).waitFor();
});
