import type { Route } from 'playwright-core';

import { journey } from './journey';

journey(
  'a driver reports a toll and a fuel purchase, and the company rejects one and approves the other',
  async ({ page, tap, logIn }) => {
    const goBack = () => page.getByLabel('返回').last().click();
    async function submitReport(type: string, fields: Record<string, string>, isReplyLost = false) {
      await tap(type);
      for (const [placeholder, value] of Object.entries(fields)) await page.getByPlaceholder(placeholder).fill(value);
      await page.getByText('添加图片', { exact: true }).first().click();
      await tap('水印相机');
      // The camera needs a first frame before it can take a photo.
      await page.waitForFunction(() =>
        [...document.querySelectorAll('video')].some(({ currentTime }) => currentTime > 0),
      );
      await page.getByLabel('拍照').click();
      await page.getByText('已上传').waitFor();
      await tap('使用照片');
      // After the camera closes, the form shows the photo and still contains the driver's input.
      await page.getByText('删除', { exact: true }).waitFor();
      if (isReplyLost) {
        const loseReply = (route: Route) => route.fetch().then(() => route.abort());
        await page.route('**/addCostVerifyRecord', loseReply, { times: 1 });
      }
      await tap('提交');
      if (isReplyLost) await tap('查看记录');
      await page.getByText('审核中', { exact: true }).waitFor();
      await goBack();
      // Go back a second time, because the records were opened on top of the form.
      if (isReplyLost) await goBack();
    }

    // Watermark photos also work in browsers before Chromium 87, which don't have this class.
    await page.addInitScript(() => Reflect.deleteProperty(Intl, 'Segmenter'));
    await logIn('driver');
    await tap('费用上报');
    await submitReport('通行费', { 请输入金额: '186.5' }, true);
    await submitReport('油费', { 请输入加注量: '300', 请输入加注金额: '2175' });

    await logIn('enterprise');
    await tap('更多');
    await tap('费用审核');
    await page.getByText('¥186.5', { exact: true }).click();
    await tap('拒绝');
    await page.getByText('请填写审核备注').waitFor();
    await page.getByLabel('审核备注').fill('票据拍得不清楚');
    await tap('拒绝');
    await page.getByText('已拒绝', { exact: true }).waitFor();

    await tap('油费尿素');
    await page.getByText('¥2175', { exact: true }).click();
    await page.getByPlaceholder('请输入加注地点').fill('碧鸡关加油站');
    await page.getByPlaceholder('请输入实际里程').fill('182900');
    await tap('是');
    await tap('需要报销');
    await tap('通过');
    await page.getByText('¥2175', { exact: true }).waitFor();

    /** At first, the list only shows today's records, but another day may have begun since the report. */
    async function openRecords(type: string) {
      await tap(type);
      await tap('上报记录');
      await tap('近3天');
    }
    await logIn('driver');
    await tap('费用上报');
    await openRecords('通行费');
    await tap('已拒绝');
    await page.getByText('票据拍得不清楚').waitFor();
    for (let i = 0; i < 3; i++) await goBack();
    await openRecords('油费');
    await page.getByRole('button').filter({ hasText: '¥2175' }).getByText('已报销', { exact: true }).waitFor();
  },
);
