/*
 * Edits one waybill and approves the receipts of another under a single account, and waits for the
 * page to show each result.
 */
import { journey } from './journey';

journey(
  'a dispatcher changes a waybill and approves the receipts of another waybill, and both changes are kept',
  async ({ page, tap, logIn }) => {
    await logIn('enterprise');
    await tap('运单管理');
    await page.getByRole('tab', { name: /待装货/ }).click();
    await page.getByPlaceholder('请输入车牌号搜索').fill('9036');
    await page.getByText('螺纹钢 | 捆装').first().waitFor();
    await tap('瑞丽口岸货场');
    // Playwright refuses to click when a locator matches several elements, so hidden ones with the
    // same label are left out.
    await page.getByLabel('更多').locator('visible=true').click();
    await tap('改单');
    await page.getByPlaceholder('选填，输入备注').fill('走北门过磅');
    await tap('确认');
    await page.getByText('走北门过磅').waitFor();

    await page.getByLabel('返回').last().click();
    await page.getByRole('tab', { name: /已送达/ }).click();
    await tap('审核回单');
    await tap('提交');
    await page.getByRole('tab', { name: /已完成/ }).click();
    await page.getByText('查看回单', { exact: true }).first().waitFor();
  },
);
