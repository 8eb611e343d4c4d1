/*
 * Tests repair payments between two phones, and the sorting of repair cards by dragging. In the
 * first journey, the station's order reaches the driver through the shared sandbox once the pay
 * code has been scanned, and both sides then look up the payment. The second journey rejects one
 * change of the order and lets the next one pass.
 */
import { paths } from '@/test/paths';

import { openSecondPhone, showToCamera } from '../browser/secondPhone';

import { journey } from './journey';

journey(
  'a station creates a repair order and scans the pay code, the driver pays, and both find the record',
  async (tools) => {
    const { page, sandbox, tap, logIn } = tools;
    await logIn('driver');
    await tap('检修卡');
    const payCode = page.getByRole('button', { name: '付款码' });
    await payCode.waitFor();

    const { secondPage: stationPage, close } = await openSecondPhone(page, sandbox.url, 'repairStation');
    await stationPage.getByText('维修管理').click();
    await stationPage.getByText('创建检修单').click();
    await stationPage.getByText('电路检修').click();
    await stationPage.getByPlaceholder('0.00').fill('75.5');
    // Some stations describe their items at length. The driver must still see the amount next to the buttons.
    await stationPage.route(
      `**/${paths.repair.createOrder}`,
      (route) =>
        route.continue({ postData: route.request().postData()?.replace('电路检修', '电路检修、'.repeat(300)) }),
      { times: 1 },
    );
    // This sends the order, so the route above must already be in place. It turns the five
    // characters of 电路检修、 into a description of 1500 characters.
    await stationPage.getByText('确定', { exact: true }).click();
    await stationPage.getByText('¥75.5').waitFor();
    await showToCamera(stationPage, payCode);
    await stationPage.getByText('去核销').first().click();

    const confirmButton = page.getByText('确认付款').last();
    await confirmButton.hover(); // waits until the sheet has stopped moving
    // A description that pushed the amount off the top of the screen would give it a negative
    // position. A missing amount fails here too, since undefined is not a number.
    expect((await page.getByText('¥75.5').boundingBox())?.y).toBeGreaterThan(0);
    await confirmButton.click();
    // The station's toast is only shown for two seconds, so wait for both texts at the same time.
    await Promise.all([page.getByText('付款成功').waitFor(), stationPage.getByText('核销成功').waitFor()]);
    await tap('确定');
    await tap('交易记录');
    await page.getByText('- ¥ 75.50').waitFor();

    await stationPage.getByText('已核销').click();
    await stationPage.getByText('¥75.5').click();
    await stationPage.getByText('检修管理', { exact: true }).waitFor({ state: 'hidden' });
    await stationPage.getByText('李建国 13800000001', { exact: true }).filter({ visible: true }).waitFor();
    await close();
  },
);

journey('a driver drags a card to the top, but it only stays there if the platform accepts this', async (tools) => {
  const { page, tap, logIn } = tools;
  await logIn('driver');
  await tap('检修卡');
  await tap('检修卡管理');
  // The locator is evaluated anew at each use, so first and nth(1) follow the order that is on the
  // screen at that moment.
  const names = page.getByText('有限公司').filter({ visible: true });
  async function dragSecondCardToTop() {
    const [{ x, y }, { y: targetY }] = [(await names.nth(1).boundingBox())!, (await names.first().boundingBox())!];
    await page.mouse.move(x, y);
    await page.mouse.down();
    // The pointer rests before it moves, which makes this a long press followed by a drag instead
    // of a swipe.
    await page.waitForTimeout(500);
    await page.mouse.move(x, targetY, { steps: 8 });
    await page.mouse.up();
  }
  await names.nth(1).waitFor();
  // Reading the texts doesn't wait for anything, so the list must have at least two cards by now.
  const namesBefore = await names.allTextContents();

  // Answers one request with a refusal. The second drag reaches the platform.
  await page.route('**/updateCardSort', (route) => route.fulfill({ json: { success: false, msg: '无权限' } }), {
    times: 1,
  });
  await dragSecondCardToTop();
  await page.getByText('无权限').waitFor();
  await page.getByText('无权限').waitFor({ state: 'hidden' });
  expect(await names.allTextContents()).toEqual(namesBefore);

  await dragSecondCardToTop();
  // Matches an element that has the name of the former second card and is also the first in the
  // list, and waits until there is one.
  await page.getByText(namesBefore[1]).and(names.first()).waitFor();
});
