import type { Route } from 'playwright-core';

import { journey } from './journey';

/**
 * Simulates the camera of an Android phone that is held upright: its pictures are upright, but it reports the landscape
 * size that was requested. The camera sees black and white lines, which are as thin as the text on a weighbridge slip.
 * The screen has as few pixels as one in an office, because the photo must not depend on it.
 */
function simulateUprightCamera() {
  Object.defineProperty(window, 'devicePixelRatio', { value: 1 });
  const canvas = Object.assign(document.createElement('canvas'), { width: 1440, height: 1920 });
  const context = canvas.getContext('2d')!;
  function drawLines() {
    context.fillStyle = 'white';
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.fillStyle = 'black';
    for (let x = 0; x < canvas.width; x += 6) context.fillRect(x, 0, 3, canvas.height);
  }
  // The stream contains only what is drawn after it has started.
  setInterval(drawLines, 100);
  MediaDevices.prototype.getUserMedia = async () => canvas.captureStream();
  const { getSettings } = MediaStreamTrack.prototype;
  MediaStreamTrack.prototype.getSettings = function () {
    return { ...getSettings.call(this), width: 1920, height: 1440 };
  };
}

/** Delays React's renders by 0.1 s, as on a busy phone. */
function delayRenders() {
  // React schedules its renders with messages.
  const { postMessage } = MessagePort.prototype;
  MessagePort.prototype.postMessage = function (message: unknown) {
    setTimeout(() => postMessage.call(this, message), 100);
  };
}

/** Returns whether a photo is upright, and whether it shows the lines. If they are blurred, most pixels are grey. */
async function inspectPhoto(image: HTMLImageElement) {
  await image.decode();
  const { naturalWidth: width, naturalHeight: height } = image;
  const context = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!;
  context.drawImage(image, 0, 0);
  const redValues = context.getImageData(0, 100, width, 1).data.filter((_, index) => index % 4 === 0);
  const blackCount = redValues.filter((value) => value < 85).length;
  const whiteCount = redValues.filter((value) => value > 170).length;
  return { isUpright: height > width, areLinesSharp: Math.min(blackCount, whiteCount) > width / 3 };
}

journey(
  'a driver reports loading and unloading with photos on a poor network, and the company sees the weights',
  async ({ page, tap, logIn }) => {
    async function submitReport(grossWeight: string, addPhoto: () => Promise<void>) {
      await page.getByLabel('毛重').fill(grossWeight);
      await page.getByLabel('皮重').fill('16.6');
      await tap('添加图片');
      await tap('水印相机');
      await addPhoto();
      // Wait until the camera has closed and the form is visible again, with its earlier input.
      await page.getByText('删除', { exact: true }).waitFor();
      await tap('提交');
    }

    // The home page behind the list shows the same waybills, so tap only the visible button.
    async function openReport(name: string) {
      await tap('运单');
      await page.getByText(name, { exact: true }).locator('visible=true').first().click();
    }

    await logIn('driver');
    await page.evaluate(simulateUprightCamera);
    await openReport('装货报备');
    async function loseReply(route: Route) {
      await route.fetch();
      await route.abort();
    }
    await page.route('**/uploadTick', loseReply, { times: 1 });
    await submitReport('48.62', async () => {
      await page.evaluate(delayRenders);
      await page.getByLabel('拍照').click();
      await page.getByText('已上传').waitFor();
      const photo = page.locator('img[src^="blob:"]').last();
      expect(await photo.evaluate(inspectPhoto)).toEqual({ isUpright: true, areLinesSharp: true });
      await tap('使用照片');
    });
    await page.getByText('网络不稳定，填写的内容已保留，请稍后再次提交').waitFor();
    await tap('提交');
    await page.getByText('提交成功').waitFor();

    await openReport('卸货报备');
    await submitReport('48.58', async () => {
      await tap('历史相册');
      await page.getByRole('checkbox').first().click();
      await page.getByText('提交（1）').click();
    });
    await page.getByText('提交成功').waitFor();

    await logIn('enterprise');
    await tap('运单管理');
    await page.getByRole('tab', { name: /已送达/ }).click();
    await page.getByText('审核回单', { exact: true }).first().click();
    for (const weight of ['48.62', '48.58']) await page.locator(`input[value="${weight}"]`).waitFor();
  },
);
