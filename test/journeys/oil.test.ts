import { cache } from '@/app/storage/keys';

import { phone } from '../browser/launch';
import { sessionOf } from '../browser/session';

import { journey } from './journey';

/** Holds a picture before the camera of a page. */
const hold = (picture: string) => `(async () => {
  const image = new Image();
  image.src = 'data:image/png;base64,${picture}';
  await image.decode();
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 640;
  const sheet = canvas.getContext('2d');
  setInterval(() => {
    sheet.fillStyle = 'white';
    sheet.fillRect(0, 0, 640, 640);
    sheet.drawImage(image, 120, 120, 400, 400);
  }, 100);
  navigator.mediaDevices.getUserMedia = async () => canvas.captureStream(10);
})()`;

journey('a driver shows his pay code, a station scans it, and both see what was paid', async (tools) => {
  const { page, sandbox, tap, logIn } = tools;
  await logIn('driver');
  await tap('便捷加油');
  await page.getByText('Velmor电子油卡').click();
  const code = page.getByRole('button', { name: '付款码' });
  await code.waitFor();

  const context = await page
    .context()
    .browser()!
    .newContext({
      ...phone,
      baseURL: sandbox.url,
      permissions: ['geolocation', 'camera'],
      geolocation: { latitude: 24.79, longitude: 102.58 },
    });
  const station = await context.newPage();
  const session = { ...(await sessionOf(sandbox.url, 'station')), [cache.START_APP_COUNT]: 2 };
  await station.addInitScript((entries) => {
    for (const [name, value] of Object.entries(entries)) localStorage.setItem(name, JSON.stringify(value));
  }, session);
  await station.goto('/');
  await station.getByText('加油核销').click();
  const refuel = station.getByText('去核销');
  await refuel.first().waitFor();
  await station.evaluate(hold((await code.screenshot()).toString('base64')));
  await refuel.first().click();
  await station.getByText('已核销').waitFor();

  await page.getByText('核销成功').waitFor();
  await tap('确定');
  await page.getByText('核销详情').waitFor();
  await page.getByText('¥585.60').waitFor();
  await context.close();
});
