/*
 * Creates a customer with an address and then a route line, and finally edits an order to see that
 * it offers both. The order form is opened last, after the new records have appeared in their own
 * lists. The names typed at the start are what the later steps look for.
 */
import { journey } from './journey';

journey('a new customer, its address and a route line are available when an order needs them', async (tools) => {
  const { page, tap, logIn } = tools;
  const fillField = (placeholder: string, text: string) => page.getByPlaceholder(placeholder).last().fill(text);
  const goBack = () => page.getByRole('button', { name: '返回' }).last().click();
  const submit = () => page.getByRole('button', { name: '提交' }).last().click();

  await logIn('enterprise');
  await tap('更多');
  await tap('客户与路线');
  await page.getByRole('tab', { name: '客户', exact: true }).click();
  await tap('添加客户');
  await page.getByLabel('客户名', { exact: true }).fill('弥勒葡萄酒庄');
  await tap('企业');
  await page.getByLabel('业务联系人').fill('普丽华');
  await page.getByLabel('业务联系电话').fill('13987001234');
  await fillField('跟进人姓名', '普正');
  await submit();

  await page.getByText('弥勒葡萄酒庄').waitFor();
  await page.getByRole('button', { name: '查看地址' }).first().click();
  await tap('新增地址');
  await tap('点击地图选址');
  await fillField('输入地址名称', '祥云');
  await tap('祥城镇龙溪果蔬市场');
  await submit();
  // The region was never typed. It has to come from the place that was picked on the map.
  await page.getByText('云南省大理白族自治州祥云县').waitFor();
  await goBack();

  await page.getByRole('tab', { name: '路线' }).click();
  await tap('添加路线');
  // Each end of the route has its own sheet, which must be confirmed before the other one is
  // opened.
  for (const [buttonName, city] of [
    ['起点', '昆明市'],
    ['终点', '玉溪市'],
  ]) {
    await page.getByRole('button', { name: buttonName }).click();
    await tap('云南省');
    await tap(city);
    await tap('确定');
  }
  await page.getByLabel('路线别名').fill('昆玉专线');
  await submit();
  await page.getByText('昆玉专线').waitFor();

  // One step leads back to the menu behind 更多, the other to the home page, where the orders are.
  await goBack();
  await goBack();
  await page.getByText('调度派车', { exact: true }).first().click();
  await page.getByRole('button', { name: '编辑' }).first().click();
  await tap('选择客户');
  await tap('弥勒葡萄酒庄');
  // The contact was entered with the customer, so choosing the customer must bring it into the
  // order.
  await page.getByText('普丽华').waitFor();
  await tap('所属路线');
  await tap('昆玉专线');
  await page.getByRole('button', { name: '昆玉专线' }).waitFor();
});
