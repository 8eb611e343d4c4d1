/*
 * Creates a contract at 215.5 per ton, uploads a price adjustment letter for it, and checks that
 * the details show the new price with the quantity unchanged. The small helpers find buttons and
 * fields by their exact names.
 */
import { journey } from './journey';

journey(
  'a salesman creates a contract, and a price adjustment letter changes its freight price',
  async ({ page, tap, logIn }) => {
    // A dialog can repeat a button name of the page behind it, so take the last match.
    const tapButton = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
    const fillField = (field: string, text: string) => page.getByLabel(field, { exact: true }).fill(text);
    // Both address buttons have the same name, so the index tells them apart: 0 is the first on
    // the form and 1 the second.
    const selectAddress = async (index: number, address: string) => {
      await page.getByRole('button', { name: '客户地址' }).nth(index).click();
      await tapButton(address);
    };
    await logIn('enterprise');
    await tap('更多');
    await tap('合同管理');
    await tapButton('新增合同');
    await fillField('合同标题', '大板桥线材倒运合同');
    await tap('请选择客户');
    await tap('何永昌');
    await selectAddress(0, '云南省昆明市官渡区大板桥街道货场路6号');
    await selectAddress(1, '云南省昆明市西山区海口工业园区海湖路18号');
    await page.getByRole('button', { name: '货物' }).click();
    await page.getByPlaceholder('请输入货物名称搜索').fill('线材');
    await tap('添加到货物名称');
    await fillField('合同货量', '800');
    await fillField('运费单价', '215.5');
    await page.getByRole('button', { name: '损耗免赔' }).click();
    await tap('不计损耗');
    await tapButton('确定');
    await fillField('甲方', '何永昌');
    await fillField('乙方', '顺达物流有限公司');
    await tapButton('提交');

    await page.getByText('大板桥线材倒运合同').waitFor();
    await page.getByRole('button', { name: '上传调价函' }).first().click();
    // The price is typed with a Chinese full stop at the end. The details must still show 198元/吨,
    // so the stray character may not reach the saved price.
    await fillField('调整后运费单价', '198。');
    await tap('请选择日期');
    await tapButton('确定');
    await tapButton('提交');

    await tap('大板桥线材倒运合同');
    await page.getByText('198元/吨').waitFor();
    await page.getByText('800吨', { exact: true }).waitFor();
    await tap('所属运单');
    await page.getByText('该合同还没有运单').waitFor();
  },
);
