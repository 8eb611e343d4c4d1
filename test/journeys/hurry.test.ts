import { journey } from './journey';

journey('if a driver in a hurry taps twice or presses back twice, the second time is ignored', async (tools) => {
  const { page, tap, logIn } = tools;
  const amount = page.getByPlaceholder('请输入金额');

  await logIn('driver');
  await tap('运单');
  // Turn on animations, so that the filter is still closing when it receives the second press of the back button.
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await tap('搜索');
  const reset = page.getByText('重置', { exact: true });
  await reset.waitFor();
  await page.evaluate(() => {
    history.back();
    setTimeout(() => history.back(), 60);
  });
  await reset.waitFor({ state: 'detached' });
  await page.emulateMedia({ reducedMotion: 'reduce' });

  await tap('首页');
  await tap('费用上报');
  await tap('通行费');
  await amount.fill('186.5');

  const cancel = page.getByRole('button', { name: '取消' });
  await page.getByRole('button', { name: '费用产生日期' }).click();
  await cancel.waitFor();
  await page.goBack();
  await cancel.waitFor({ state: 'detached' });
  expect(await amount.inputValue()).toBe('186.5');

  await page.getByText('添加图片', { exact: true }).first().click();
  const { x, y } = (await page.getByText('本地相册', { exact: true }).boundingBox())!;
  // Give the driver time to see the sheet, so that the first tap counts. The second tap follows immediately.
  await page.waitForTimeout(400);
  const album = page.waitForEvent('filechooser');
  await Promise.all([page.touchscreen.tap(x + 20, y + 10), page.touchscreen.tap(x + 24, y + 12)]);
  await album;
  // The sheet covers the button that submits the report. If the second tap hit that button, the page would show which
  // fields are missing.
  await page.getByText('本地相册').waitFor({ state: 'detached' });
  expect(await page.getByText('请完善必填项').count()).toBe(0);

  await tap('上报记录');
  await page.getByRole('progressbar').filter({ visible: true }).waitFor({ state: 'detached' });
  const devtools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints });
  // Pulling down the list reloads it.
  await touch('touchStart', { x: 195, y: 300 });
  for (const y of [330, 380, 430, 480]) await touch('touchMove', { x: 195, y });
  await Promise.all([page.waitForRequest('**/pageVerifyRecord?*'), touch('touchEnd')]);
});

journey("an impatient driver who taps twice to cancel a waybill doesn't cancel the next one", async (tools) => {
  const { page, logIn } = tools;
  await logIn('driverBusy');
  const keys = page.getByText('取消', { exact: true }).filter({ visible: true });
  await keys.nth(2).waitFor();
  const cancelled: string[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('cancelWaybill')) cancelled.push(request.postData()!);
  });
  await page.route('**/supply-app-api/**', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 150));
    await route.fallback();
  });
  const before = await keys.count();
  // Only the first of the three waybills asks for confirmation, because the driver has grabbed it. The test taps the
  // second one.
  await keys.nth(1).scrollIntoViewIfNeeded();
  const { x, y } = (await keys.nth(1).boundingBox())!;
  await page.waitForTimeout(400);
  await page.touchscreen.tap(x + 5, y + 5);
  await page.waitForTimeout(500);
  await page.touchscreen.tap(x + 7, y + 6);
  await page.waitForTimeout(1000);
  expect(cancelled).toHaveLength(1);
  expect(await keys.count()).toBe(before - 1);
});
