import type { Page } from 'playwright-core';

import { journey } from './journey';

async function openTab(page: Page) {
  const tab = page.waitForEvent('popup');
  await page.evaluate(() => void open('/'));
  return tab;
}

/** Simulates a user who returns to a tab, which then uploads its waiting photos. */
const returnTo = (tab: Page) => tab.evaluate(() => void document.dispatchEvent(new Event('visibilitychange')));

journey(
  'in a browser, a photo taken without a network survives the end of its tab, and is uploaded once',
  async ({ page, tap, logIn }) => {
    const records: string[] = [];
    page.context().on('request', (request) => {
      if (request.url().endsWith('/addDriverPictureInfo')) records.push(request.postData() ?? '');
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
    const others = [await openTab(page), await openTab(page)];
    for (const tab of others) {
      await tab.getByText('费用上报', { exact: true }).waitFor();
      await returnTo(tab);
      await tab.waitForTimeout(1000);
    }
    expect(records).toEqual([]);

    const uploaded = page.context().waitForEvent('response', (reply) => reply.url().endsWith('/addDriverPictureInfo'));
    await page.unroute('**/upload?dirName=waterImages');
    await Promise.all([page.reload(), ...others.map(returnTo)]);
    expect(await (await uploaded).json()).toMatchObject({ success: true });
    await Promise.all([page, ...others].map(returnTo));
    await page.waitForTimeout(1000);
    expect(records).toHaveLength(1);
    expect(JSON.parse(records[0])).toMatchObject({ pictureId: expect.any(String), uploadTime: expect.any(String) });
  },
);
