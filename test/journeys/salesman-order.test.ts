/*
 * Creates a cargo source for a customer, turns it into an order and opens the choice of vehicles
 * for it. The form fields open sheets, which selectOptions and fillAmount fill in and confirm. The
 * order is built on the source, so the source must have been submitted first.
 */
import { journey } from './journey';

journey('a salesman creates an order from a new cargo source, and the dispatcher can send a vehicle', async (tools) => {
  const { page, tap, logIn } = tools;
  // Only the focused page has buttons that can be tapped.
  const tapButton = (name: string) => page.getByRole('button', { name }).last().click();
  // Without options, this taps 确定 alone and so accepts what the sheet has preselected, as for the
  // start and end times.
  const selectOptions = async (field: string, ...options: string[]) => {
    await tapButton(field);
    for (const option of [...options, '确定']) await tap(option);
  };
  const fillAmount = async (field: string, amount: string) => {
    await tapButton(field);
    await page.getByPlaceholder('必填，请输入数量').fill(amount);
    await tap('确定');
  };

  await logIn('enterprise');
  await tap('更多');
  await tap('客户货源');
  await tapButton('新增货源');
  await tapButton('客户名');
  await tapButton('昆明钢铁物资有限公司');
  await tapButton('提交');
  // Both address fields have the same name. The first one is filled here, and tapButton then takes
  // the last one.
  await page.getByRole('button', { name: '客户地址' }).first().click();
  await tapButton('草铺街道');
  await tapButton('客户地址');
  await tapButton('东瓜镇');
  await selectOptions('装货起始时间');
  await selectOptions('装货截止时间');
  await selectOptions('货物信息', '钢材', '捆装', '直接货主');
  await tapButton('提交');

  await page.getByText('钢材 | 直接货主 | 捆装').first().click();
  await tapButton('创建订单');
  await page.getByRole('button', { name: '昆明—楚雄' }).waitFor();
  await selectOptions('用车需求', '平板', '13米');
  await selectOptions('发货开始日期');
  await selectOptions('发货结束日期');
  await fillAmount('发货量', '97');
  await fillAmount('运费（货主）', '126');
  await fillAmount('运费（司机）', '118');
  await selectOptions('损耗费', '不计损耗');
  await tapButton('提交');

  await tap('取消');
  // The amount entered in the order form must come back in the list, which shows that the order
  // was stored.
  await page.getByText('发货量：97吨').waitFor();
  await page.getByRole('button', { name: '立即派车' }).first().click();
  await page.getByText('云AK6612').first().waitFor();
});
