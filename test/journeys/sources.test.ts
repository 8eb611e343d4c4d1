/*
 * Grabs cargo sources in two roles: a driver who is at the loading place, and a dispatcher who
 * picks one of the company's vehicles. The driver's journey sets a position before the login,
 * while the dispatcher's needs none.
 */
import { journey } from './journey';

journey('a driver grabs a cargo source at its loading place, and it becomes a waybill', async (tools) => {
  const { page, tap, logIn } = tools;
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude: 24.79, longitude: 102.58 });
  await logIn('driver');
  await page.getByRole('tab', { name: '货源大厅' }).click();
  await tap('饲料 | 60吨 | 袋装 | 一装一卸');
  await page.getByText('装卸地址').waitFor();
  await tap('立即抢单');
  await tap('下一步');
  await page.getByRole('radio').first().click();
  await tap('提交');

  await page.getByText('抢单成功').waitFor();
  await page.getByText('饲料 | 袋装').waitFor();
});

journey('a dispatcher registers a vehicle for a cargo source', async ({ page, tap, logIn }) => {
  await logIn('enterprise');
  await tap('待抢货源');
  await page.getByPlaceholder('卸货地').fill('瑞丽');
  // Once this source has left the list, the filter for 瑞丽 has taken effect. Tapping earlier could
  // hit a list that is about to change.
  await page.getByText('水泥 | 320吨 | 袋装 | 一装一卸').waitFor({ state: 'detached' });
  await tap('钢材 | 120吨 | 捆装 | 一装一卸');
  await tap('立即抢单');
  await tap('云AK6018');
  await tap('提交');
  await tap('确定');
  await page.getByText('抢单成功').waitFor();
  await tap('完成');
  await page.getByText('3车').waitFor();
});
