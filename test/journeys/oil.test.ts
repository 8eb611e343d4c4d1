import { holdBefore, otherPhone } from '../browser/scanning';

import { journey } from './journey';

journey('a driver shows his pay code, a station scans it, and both see what was paid', async (tools) => {
  const { page, sandbox, tap, logIn } = tools;
  await logIn('driver');
  await tap('便捷加油');
  await page.getByText('Velmor电子油卡').click();
  const code = page.getByRole('button', { name: '付款码' });
  await code.waitFor();

  const { other: station, close } = await otherPhone(page, sandbox.url, 'station');
  await station.getByText('加油核销').click();
  const refuel = station.getByText('去核销');
  await refuel.first().waitFor();
  await holdBefore(station, code);
  await refuel.first().click();
  await station.getByText('已核销').waitFor();

  await page.getByText('核销成功').waitFor();
  await tap('确定');
  await page.getByText('核销详情').waitFor();
  await page.getByText('¥585.60').waitFor();
  await close();
});
