import type { Page } from 'playwright-core';

import { journey } from './journey';

async function openTab(page: Page) {
  const tabPromise = page.waitForEvent('popup');
  await page.evaluate(() => void open('/'));
  return tabPromise;
}

/** Simulates a user who returns to a tab, which then uploads its waiting photos. */
const returnTo = (tab: Page) => tab.evaluate(() => void document.dispatchEvent(new Event('visibilitychange')));

journey(
  'in a browser, a photo taken without a network survives the end of its tab, and is uploaded once',
  async ({ page, tap, logIn }) => {
    const photoRecords: string[] = [];
    page.context().on('request', (request) => {
      if (request.url().endsWith('/addDriverPictureInfo')) photoRecords.push(request.postData() ?? '');
    });

    await logIn('driver');
    await tap('费用上报');
    await tap('通行费');
    await page.getByText('添加图片', { exact: true }).first().click();
    await tap('水印相机');
    await page.route('**/upload?dirName=waterImages', (route) => route.abort());
    await page.getByLabel('拍照').click();
    await page.getByText('未上传，联网后自动上传').waitFor();

    // The photo still belongs to the first tab.
    const otherTabs = [await openTab(page), await openTab(page)];
    for (const tab of otherTabs) {
      await tab.getByText('费用上报', { exact: true }).waitFor();
      await returnTo(tab);
      await tab.waitForTimeout(1000);
    }
    expect(photoRecords).toEqual([]);

    const recordResponsePromise = page
      .context()
      .waitForEvent('response', (response) => response.url().endsWith('/addDriverPictureInfo'));
    await page.unroute('**/upload?dirName=waterImages');
    await Promise.all([page.reload(), ...otherTabs.map(returnTo)]);
    expect(await (await recordResponsePromise).json()).toMatchObject({ success: true });
    await Promise.all([page, ...otherTabs].map(returnTo));
    await page.waitForTimeout(1000);
    expect(photoRecords).toHaveLength(1);
    expect(JSON.parse(photoRecords[0])).toMatchObject({
      pictureId: expect.any(String),
      uploadTime: expect.any(String),
    });
  },
);

/**
 * Draws a photo as a phone stores it when it is held upright: lying on its side, with a note that it must be rotated.
 */
async function drawPhoto() {
  const canvas = document.createElement('canvas');
  [canvas.width, canvas.height] = [2400, 1800];
  const context = canvas.getContext('2d')!;
  context.fillStyle = 'red';
  // The left side is the top of the rotated photo.
  context.fillRect(0, 0, 1200, 1800);
  const jpegBlob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 1));
  const exifRotation = [0xff, 0xe1, 0, 34, 69, 120, 105, 102, 0, 0, 73, 73, 42, 0, 8, 0, 0, 0];
  exifRotation.push(1, 0, 0x12, 1, 3, 0, 1, 0, 0, 0, 6, 0, 0, 0, 0, 0, 0, 0);
  const bytes = [...new Uint8Array(await jpegBlob!.arrayBuffer())];
  return [...bytes.slice(0, 2), ...exifRotation, ...bytes.slice(2)];
}

/** Returns the size of a picture, and the colours of its upper and lower half. */
async function inspectPicture(url: string) {
  const image = new Image();
  image.src = url;
  await image.decode();
  const canvas = document.createElement('canvas');
  [canvas.width, canvas.height] = [1, 2];
  const context = canvas.getContext('2d')!;
  context.drawImage(image, 0, 0, 1, 2);
  const { data } = context.getImageData(0, 0, 1, 2);
  return { width: image.naturalWidth, height: image.naturalHeight, areHalvesRed: [data[0] > 200, data[4] > 200] };
}

journey('in a browser, large photos are scaled down and upright, and other files stay as they are', async (tools) => {
  const { page, tap, logIn } = tools;
  async function uploadFile(file: number[]) {
    const fileChooserPromise = page.waitForEvent('filechooser');
    await page.getByLabel('添加图片').click();
    const uploadResponsePromise = page.waitForResponse('**/upload?dirName=userFeedback');
    await (await fileChooserPromise).setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer: Buffer.from(file) });
    const { data } = (await (await uploadResponsePromise).json()) as { data: { localId: string } };
    return `/filereso-api/oss/file/viewFile?fileId=${data.localId}`;
  }
  await logIn('driver');
  await tap('我的');
  await tap('帮助与反馈');
  const photo = await page.evaluate(drawPhoto);
  const url = await uploadFile(photo);
  expect(await page.evaluate(inspectPicture, url)).toEqual({ width: 1500, height: 2000, areHalvesRed: [true, false] });

  const uploadAndCompare = async (file: number[]) =>
    Buffer.from(file).equals(await (await page.request.get(await uploadFile(file))).body());
  // A file that the browser can't read may still be useful to the platform.
  expect(await uploadAndCompare(photo.slice(0, 300))).toBe(true);
  // Chromium 80 would draw the photo without its rotation.
  await page.evaluate(() => void (CSS.supports = () => false));
  expect(await uploadAndCompare(photo)).toBe(true);
});
