import { journey } from './journey';

journey('if a driver in a hurry taps twice or presses back twice, the second time is ignored', async (tools) => {
  const { page, tap, logIn } = tools;
  const amountField = page.getByPlaceholder('请输入金额');

  await logIn('driver');
  await tap('运单');
  // Turn on animations, so that the filter is still closing when it receives the second press of the back button.
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await tap('搜索');
  const resetButton = page.getByText('重置', { exact: true });
  await resetButton.waitFor();
  await page.evaluate(() => {
    history.back();
    setTimeout(() => history.back(), 60);
  });
  await resetButton.waitFor({ state: 'detached' });
  await page.emulateMedia({ reducedMotion: 'reduce' });

  await tap('首页');
  await tap('费用上报');
  await tap('通行费');
  await amountField.fill('186.5');

  const cancelButton = page.getByRole('button', { name: '取消' });
  await page.getByRole('button', { name: '费用产生日期' }).click();
  await cancelButton.waitFor();
  await page.goBack();
  await cancelButton.waitFor({ state: 'detached' });
  expect(await amountField.inputValue()).toBe('186.5');

  await page.getByText('添加图片', { exact: true }).first().click();
  const { x, y } = (await page.getByText('本地相册', { exact: true }).boundingBox())!;
  // Give the driver time to see the sheet, so that the first tap counts. The second tap follows immediately.
  await page.waitForTimeout(400);
  const fileChooserPromise = page.waitForEvent('filechooser');
  await Promise.all([page.touchscreen.tap(x + 20, y + 10), page.touchscreen.tap(x + 24, y + 12)]);
  await fileChooserPromise;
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
  const cancelButtons = page.getByText('取消', { exact: true }).filter({ visible: true });
  await cancelButtons.nth(2).waitFor();
  const cancellationRequests: string[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('cancelWaybill')) cancellationRequests.push(request.postData()!);
  });
  await page.route('**/supply-app-api/**', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 150));
    await route.fallback();
  });
  const countBefore = await cancelButtons.count();
  // Only the first of the three waybills asks for confirmation, because the driver has grabbed it. The test taps the
  // second one.
  await cancelButtons.nth(1).scrollIntoViewIfNeeded();
  const { x, y } = (await cancelButtons.nth(1).boundingBox())!;
  await page.waitForTimeout(400);
  await page.touchscreen.tap(x + 5, y + 5);
  await page.waitForTimeout(500);
  await page.touchscreen.tap(x + 7, y + 6);
  await page.waitForTimeout(1000);
  expect(cancellationRequests).toHaveLength(1);
  expect(await cancelButtons.count()).toBe(countBefore - 1);
});
