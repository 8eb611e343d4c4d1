/*
 * Checks the pages that follow trucks. A fleet manager finds a truck in the list and by part of
 * its plate, replays yesterday's route and opens its fuel records. In a second journey, a cargo
 * owner meets a failing detail request with a huge message and recovers by reloading.
 */
import { paths } from '@/test/paths';

import { journey } from './journey';

journey('a fleet manager replays the route of a truck, and checks its fuel consumption', async (tools) => {
  const { page, tap, logIn } = tools;
  await logIn('enterprise');
  await tap('车辆定位');
  await page.getByText('正常定位:6辆').waitFor();
  await tap('列表');
  await tap('云AF9036');
  await page.getByText('更新资料').waitFor();
  await page.getByLabel('返回').last().click();
  await tap('地图');

  await tap('搜车牌查位置');
  await page.getByPlaceholder('请输入车牌号').fill('9036');
  await tap('搜索');
  await page.getByRole('button', { name: '云AF9036' }).click();
  await tap('轨迹');
  await tap('昨天');
  // The last digit may vary, so anything from 535.0 to 535.9 passes.
  await page.getByText(/总里程： 535\.\dKM/).waitFor();
  await page.getByLabel('播放').click();
  await page.getByLabel('暂停').waitFor();
  await page.getByText('停车3次').click();
  // `nth` counts from 0, so this waits for the third stop, in line with the 3 in the button.
  await page.getByText('停车时长：').nth(2).waitFor();
  for (let i = 0; i < 5; i++) await page.getByLabel('返回').last().click();

  await tap('运营统计');
  await page.getByPlaceholder('请输入车牌号').fill('9036');
  await page.getByText('暂未搜索到相关信息').waitFor();
  // The current month may have only just begun, so also include the weeks before it.
  await page.getByRole('button', { name: /^搜索/ }).last().click();
  await tap('加盟车');
  await tap('近1月');
  await tap('确定');
  await tap('油耗详情');
  await tap('用油明细');
  await tap('查看详情');
  await page.getByText('云AF9036').last().waitFor();
});

journey(
  "a very long error message on a tracked truck's page doesn't push the reload button off the screen",
  async (tools) => {
    const { page, tap, logIn } = tools;
    const vehicleUrl = `**/${paths.fleet.getSourceCarManagementDetail}*`;
    // 78 characters repeated 40 times make 3,120.
    const msg = '轨迹服务调用失败 at com.platform.track.client.TrackClient.query(TrackClient.java:118) '.repeat(40);
    // The reply itself arrives with status 200; only its content reports the failure.
    await page.route(vehicleUrl, (route) => route.fulfill({ json: { success: false, code: 500, msg } }));
    await logIn('owner');
    await tap('运输实况');
    await page.getByLabel('车辆列表').click();
    await page.getByText(/^云A/).first().click();
    const buttonBounds = await page.getByText('重新加载').boundingBox();
    // Lets the request through again, so that the reload below can succeed.
    await page.unroute(vehicleUrl);
    // The button must be on the screen, because users can't scroll to it.
    expect(buttonBounds?.y).toBeGreaterThan(0);
    // Without a viewport size, the limit is 0 and the check fails.
    expect(buttonBounds && buttonBounds.x + buttonBounds.width).toBeLessThan(page.viewportSize()?.width ?? 0);
    await tap('重新加载');
    await page.getByText('视频监控').waitFor();
  },
);
