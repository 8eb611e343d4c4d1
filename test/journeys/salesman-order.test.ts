import { journey } from './journey';

journey('a salesman creates an order from a new cargo source, and the dispatcher can send a vehicle', async (tools) => {
  const { page, tap, logIn } = tools;
  // Only the focused page has buttons that can be tapped.
  const press = (name: string) => page.getByRole('button', { name }).last().click();
  const choose = async (field: string, ...choices: string[]) => {
    await press(field);
    for (const choice of [...choices, '确定']) await tap(choice);
  };
  const type = async (field: string, amount: string) => {
    await press(field);
    await page.getByPlaceholder('必填，请输入数量').fill(amount);
    await tap('确定');
  };

  await logIn('enterprise');
  await tap('更多');
  await tap('客户货源');
  await press('新增货源');
  await press('客户名');
  await press('昆明钢铁物资有限公司');
  await press('提交');
  await page.getByRole('button', { name: '客户地址' }).first().click();
  await press('草铺街道');
  await press('客户地址');
  await press('东瓜镇');
  await choose('装货起始时间');
  await choose('装货截止时间');
  await choose('货物信息', '钢材', '捆装', '直接货主');
  await press('提交');

  await page.getByText('钢材 | 直接货主 | 捆装').first().click();
  await press('创建订单');
  await page.getByRole('button', { name: '昆明—楚雄' }).waitFor();
  await choose('用车需求', '平板', '13米');
  await choose('发货开始日期');
  await choose('发货结束日期');
  await type('发货量', '97');
  await type('运费（货主）', '126');
  await type('运费（司机）', '118');
  await choose('损耗费', '不计损耗');
  await press('提交');

  await tap('取消');
  await page.getByText('发货量：97吨').waitFor();
  await page.getByRole('button', { name: '立即派车' }).first().click();
  await page.getByText('云AK6612').first().waitFor();
});
