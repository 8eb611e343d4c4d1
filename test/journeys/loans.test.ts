/*
 * Takes one loan through application, approval and billing, switching accounts on one page. The
 * loan survives each `logIn`, which replaces the stored session but keeps the sandbox.
 */
import { journey } from './journey';

journey('a driver applies for a loan, and the company approves it', async ({ page, tap, logIn }) => {
  await logIn('driver');
  await tap('司机贷');
  await page.getByLabel('您可以借').fill('9000');
  await page.getByText('分12期', { exact: true }).click();
  // 9000 at 3,000 a month makes 3 periods, which the repayment records show at the end.
  await tap('每月还本金￥3,000.00');
  await tap('确定');
  await tap('提交申请');
  // The form already has the details from the driver's last loan.
  await tap('下一步');
  await page.getByLabel('录制视频').click();
  // A position above 0 proves that a video is playing, so recording doesn't start before there is
  // a picture.
  await page.waitForFunction(() => [...document.querySelectorAll('video')].some(({ currentTime }) => currentTime > 0));
  await page.getByLabel('开始录制').click();
  await page.waitForTimeout(800);
  await page.getByLabel('停止录制').click();
  await page.getByText('点击视频支持查看').waitFor();
  await tap('确认无误，提交申请');
  await page.getByText('提交成功', { exact: true }).waitFor();

  await logIn('enterprise');
  await tap('融资周转');
  await tap('申请记录');
  await page.getByText('9,000.00', { exact: true }).waitFor();
  await page.getByText('审核', { exact: true }).first().click();
  await tap('通过');
  // Page locators don't look inside frames.
  await page.frameLocator('iframe').getByText('确认签署').click();
  await page.getByText('提交成功', { exact: true }).waitFor();

  await logIn('driver');
  await tap('司机贷');
  await tap('待还账单');
  await tap('本月待还(元)');
  await page.getByText('￥9000.00', { exact: true }).click();
  await page.getByText('还款记录(共3期)').waitFor();
  await page.getByText('1/3期', { exact: true }).waitFor();
});
