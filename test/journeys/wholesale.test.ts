/*
 * Follows a fuel purchase from inquiry to pickup under a single account. The sequence matters: the
 * order has to exist before its contract can be signed, and the signed contract opens the way to
 * payment and then to pickup. The steps share small helpers that take the last match on the page.
 */
import { journey } from './journey';

journey(
  'a company inquires about diesel, buys it, signs the contract, pays by transfer and picks up the fuel',
  async (tools) => {
    const { page, tap, logIn } = tools;
    const waitForText = (text: string | RegExp) => page.getByText(text, { exact: true }).last().waitFor();
    const fillField = (label: string, text: string) => page.getByLabel(label, { exact: true }).last().fill(text);
    const tapButton = (buttonName: string) => page.getByRole('button', { name: buttonName }).last().click();
    await logIn('enterprise');
    await tap('更多');
    await tap('Velmor油惠');
    await tap('中石油电子油卡');
    await tap('油品批发');

    // Buy 30 tons, which the company picks up itself.
    await tap('选择地址');
    await tap('经开区洛羊物流园3号');
    await waitForText('滇中价区');
    // Runs once for the inquiry and once for the order, so both have the same content. 30 tons for
    // ¥215,400 comes to ¥7,180 a ton.
    async function fillForm() {
      await tap('0#柴油');
      await waitForText('云岭能源');
      await tap('自提');
      await tap('请选择地址');
      await tap('经开区洛羊物流园3号');
      await tap('请输入购买数量');
      await fillField('购买数量', '30');
      await tap('提交');
      await waitForText('¥215,400');
    }
    await fillForm();
    await tap('创建询价单');
    await waitForText('询价中');
    // Going back returns to the price list, not to the form, so that the user doesn't send the same inquiry twice.
    await page.getByRole('button', { name: '返回' }).last().click();
    await fillForm();
    await tap('创建购油单');

    // Nobody can pay without a contract.
    await tap('去支付');
    await tap('去签署合同');
    await tap('签订合同申请');
    await tapButton('开票信息');
    for (const label of ['企业名称', '开户行', '银行账号', '企业地址', '财务联系人'])
      await fillField(label, '顺达物流 1');
    await fillField('统一社会信用代码', '91530100MA6K5T3Q8X');
    await fillField('财务联系电话', '13800000002');
    await tap('提交信息');
    await tapButton('对公账户信息');
    for (const label of ['开户名称', '开户账号', '开户行']) await fillField(label, '5300');
    await tap('提交信息');
    await tapButton('业务员信息');
    for (const label of ['姓名', '手机号', '身份证号', '微信号', '送达地址']) await fillField(label, '13800000002');
    await tap('提交信息');
    await tap('提交');
    await waitForText('待平台签署');
    await page.getByRole('button', { name: '返回' }).last().click();
    // The same two taps as before the application now lead to the contract that waits for a
    // signature.
    await tap('去支付');
    await tap('去签署合同');
    await tap('待签署');
    // The contract is shown in a frame, which the page's own locators don't search.
    await page.frameLocator('iframe').getByText('确认签署', { exact: true }).click();
    await waitForText('已签署');
    await page.getByRole('button', { name: '返回' }).last().click();

    await tap('去支付');
    await waitForText('¥215,400');
    await tap('查询到账结果');
    await waitForText('待提油');

    // Pick up the fuel. The vehicle can carry all 30 tons.
    await tap('去提油');
    // A negative index counts from the end, so this clicks the last match but one.
    await page.getByText('去提油', { exact: true }).nth(-2).click();
    await fillField('提油量', '30');
    await tap('请选择时间');
    await tap('确定');
    await tap('选择提油车辆');
    await tap('苏国梁 (13887120456)');
    await tap('确定');
    await page.getByRole('button', { name: '返回' }).last().click();
    await page.getByRole('button', { name: '返回' }).last().click();
    await tap('提油记录');
    await tap('云岭能源 - 0#柴油 - 30');
    // The test never types this plate, so it has to come from the vehicle chosen above.
    await waitForText('云A6D218');
  },
);
