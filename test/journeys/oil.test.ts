/*
 * Covers two ways to pay for fuel: a code that a station scans, and a payment that the driver
 * makes at the station. The first journey runs two phones against the same sandbox, so what the
 * station does must show up on the driver's page. The second one needs a single phone and a
 * simulated position.
 */
import { openSecondPhone, showToCamera } from '../browser/secondPhone';

import { journey } from './journey';

journey('a driver shows a pay code, a station scans it, and both see what was paid', async (tools) => {
  const { page, sandbox, tap, logIn } = tools;
  await logIn('driver');
  await tap('便捷加油');
  await page.getByText('Velmor电子油卡').click();
  const payCode = page.getByRole('button', { name: '付款码' });
  await payCode.waitFor();

  // Not every scanner can read a code that the browser has darkened.
  const heading = page.getByText('向加油站付款');
  // This must be taken before dark mode is switched on, as it is the reference for the comparison
  // below.
  const lightScreenshot = await heading.screenshot();
  await page.emulateMedia({ colorScheme: 'dark' });
  const devtools = await page.context().newCDPSession(page);
  // Emulating a dark colour scheme merely tells the page about a preference. This makes Chromium
  // itself darken pages, which takes a devtools session.
  await devtools.send('Emulation.setAutoDarkModeOverride', { enabled: true });
  expect((await heading.screenshot()).equals(lightScreenshot)).toBe(true);

  const { secondPage: stationPage, close } = await openSecondPhone(page, sandbox.url, 'station');
  await stationPage.getByText('加油核销').click();
  const writeOffButtons = stationPage.getByText('去核销');
  await writeOffButtons.first().waitFor();
  // The camera has to show the code before the station taps 去核销, which needs it for the scan.
  await showToCamera(stationPage, payCode);
  await writeOffButtons.first().click();
  // Looking inside the button with 585.60 ties the new status to this order, as other orders may
  // have the same status.
  await stationPage.getByRole('button', { name: '585.60' }).getByText('已核销').waitFor();

  await page.getByText('核销成功').waitFor();
  await tap('确定');
  await page.getByText('核销详情').waitFor();
  await page.getByText('¥585.60', { exact: true }).waitFor();
  await close();
});

journey('a driver pays at a partner station with another card, which then shows the payment', async (tools) => {
  const { page, tap, logIn } = tools;
  await page.context().grantPermissions(['geolocation']);
  // Permission and position are set before the login, so they are in place whenever the app asks
  // for them.
  await page.context().setGeolocation({ latitude: 24.79, longitude: 102.58 });
  await logIn('driver');
  await tap('便捷加油');
  await tap('壳牌电子油卡');
  await tap('立即加油');
  await page.getByRole('radio', { name: '2', exact: true }).click();
  await page.getByPlaceholder('请输入金额').fill('100');
  await tap('去支付');
  await tap('换卡');
  // The journey started from the Shell card, but pays with this one. The balance shown after 查看油卡
  // is therefore this card's.
  await tap('司机油卡 (0018)');
  await tap('确认支付');
  await page.getByText('支付成功').waitFor();
  await tap('查看油卡');
  await page.getByText('¥520.5').waitFor();

  await page.getByRole('button', { name: '返回' }).last().click();
  await tap('完成');
  await tap('加油订单');
  await page.getByText('¥100.00').waitFor();
  await tap('费用上报');
  await page.getByText('油费上报').waitFor();
});
