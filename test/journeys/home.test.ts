/*
 * Checks two changes on a company's home page: an added link that survives a reload, and a switch
 * to another company.
 */
import { journey } from './journey';

journey(
  'a dispatcher changes the links on the home page, and they are still there the next time',
  async ({ page, tap, logIn }) => {
    const link = page.getByRole('button', { name: '费用审核', exact: true });
    await logIn('enterprise');
    await tap('更多');
    await tap('编辑');
    await tap('费用审核');
    await tap('保存');
    await page.getByText('（8/11）').waitFor();
    // The edit button returns when editing has ended, so the reload can't interrupt it.
    await page.getByText('编辑', { exact: true }).waitFor();

    await page.reload();
    await link.click();
    await page.getByText('汇总金额').waitFor();
    await page.getByLabel('返回').click();
    await page.getByText('更多').waitFor();
  },
);

journey('a dispatcher switches to another of their companies', async ({ page, tap, logIn }) => {
  await logIn('enterprise');
  await tap('顺达物流有限公司');
  await tap('滇西恒通运输有限公司');
  // The list of companies contains the same name, so it has to close before the name is looked for
  // on the home page.
  await page.getByText('切换企业').waitFor({ state: 'hidden' });
  await page.getByRole('button', { name: '滇西恒通运输有限公司' }).waitFor();
});
