/*
 * Plays two journeys of a vehicle owner in the browser. The first leads from adding a driver to a
 * signed contract, and its later steps build on the pages that earlier ones opened. The second
 * replaces the contract with a page that stays empty until the test calls its draw function, and
 * checks that signing is blocked until then.
 */
import { journey } from './journey';

journey('a vehicle owner adds a second driver to a truck and signs its contract', async ({ page, tap, logIn }) => {
  await logIn('carOwner');
  await tap('运单');
  await page.getByText('云AD5821').first().waitFor();
  await tap('我的');
  await tap('我的车辆');
  await tap('车辆详情');
  await tap('设置司机');
  await tap('李建国');
  await page.getByText('李建国 13800000001').waitFor();
  await page.getByRole('button', { name: '返回' }).last().click();

  await page.getByText('入驻企业').first().click();
  await tap('签订合同');
  await tap('立即签署');
  await page.getByLabel('收款账号').fill('6222020200112233');
  await page.getByLabel('每月管理费').fill('300');
  for (const date of ['合同开始日期', '合同结束日期']) {
    await tap(date);
    await tap('确定');
  }
  await tap('确定提交');

  await tap('同意并签署');
  await page.getByPlaceholder('验证码').fill('1234');
  await tap('确定');
  await tap('我知道了');
  const signatureArea = (await page.getByLabel('签名区').boundingBox())!;
  await page.mouse.move(signatureArea.x + 60, signatureArea.y + 80);
  await page.mouse.down();
  // Moves in 8 steps, so that the signature area receives a series of points instead of one jump.
  await page.mouse.move(signatureArea.x + 200, signatureArea.y + 260, { steps: 8 });
  await page.mouse.up();
  await tap('确定');

  await page.getByText('签署成功').waitFor();
  await tap('返回');
  await page.getByText('已签署', { exact: true }).first().click();
  await page.getByText('车辆加盟合同（云AD5821）').waitFor();
});

/**
 * draw is a global, so the test can call it from outside. The tall paragraph pushes 甲方 below the
 * visible part, and the link to #end brings it into view.
 */
const delayedContract = `<!doctype html><svg style="position: absolute; width: 0; height: 0"></svg><div id="text"></div>
<script>draw = () => (text.innerHTML = '<a href="#end">签字页</a><a href="#">开头</a><p style="height: 999vh"><p id="end">甲方')</script>`;

journey(
  'a contract that is rendered by a script can only be signed once its text is visible',
  async ({ page, tap, logIn }) => {
    await page.route(/document_franchise/, (route) =>
      route.fulfill({ contentType: 'text/html', body: delayedContract }),
    );
    await logIn('carOwner');
    await page.getByText('已完成运单').waitFor();
    await page.evaluate(() => globalThis.tarnvik.msg.emit('router: goToNext', { routeName: 'ContractSYSList' }));
    await tap('车辆加盟补充协议');
    const contractFrame = page.frameLocator('iframe');
    await contractFrame.locator('#text').waitFor({ state: 'attached' });
    // Give the button time to become enabled by mistake. Checked at once, it might be disabled
    // only because the page is still loading.
    await page.waitForTimeout(1000);
    const signButton = page.getByRole('button', { name: '同意并签署' });
    expect(await signButton.isDisabled()).toBe(true);

    await contractFrame.locator('#text').evaluate(() => (globalThis as unknown as { draw(): void }).draw());
    // dispatchEvent doesn't scroll to the link as a real click does, so a change of position comes
    // from the links alone.
    await contractFrame.getByText('开头').dispatchEvent('click');
    await contractFrame.getByText('签字页').dispatchEvent('click');
    expect(
      await contractFrame.getByText('甲方').evaluate((element) => element.getBoundingClientRect().top < innerHeight),
    ).toBe(true);
    await signButton.click();
    await page.getByPlaceholder('验证码').waitFor();
  },
);
