/*
 * Fills in the whole form for a new cargo source, publishes it for one chosen carrier and checks
 * it in the owner's list. The helpers handle the sheets that the form opens for places and times.
 * Afterwards the journey looks up a vehicle's position from the same list.
 */
import { journey } from './journey';

journey('a cargo owner publishes a source with a geofence, selects a carrier and follows a vehicle', async (tools) => {
  const { page, tap, logIn } = tools;
  const confirm = () => page.getByRole('button', { name: '确定', exact: true }).last().click();
  const selectPlace = async (field: string, searchText: string, placeName: string) => {
    await tap(field);
    await page.getByPlaceholder('输入地址名称').fill(searchText);
    await tap(placeName);
    // The next place is searched for with the same placeholder. If the old search box were still
    // there, the locator could match two boxes or fill the wrong one.
    await page.getByPlaceholder('输入地址名称').waitFor({ state: 'detached' });
  };
  // Accepts the time that the picker offers when it opens, so the journey contains no dates that
  // could expire.
  const selectTime = async (field: string) => {
    await tap(field);
    await confirm();
  };
  await logIn('owner');
  await page.getByRole('button', { name: '立即发布' }).click();
  await selectPlace('*请选择发货省/市/区', '水泥', '云岭水泥一厂');
  await selectPlace('*请选择卸货省/市/区', '凤仪', '凤仪镇华营物流园3号库');
  await selectTime('*装货开始时间');
  await selectTime('*装货截止时间');
  await page.getByRole('switch', { name: '电子围栏' }).click();
  await page.getByLabel('围栏半径').fill('8');

  await tap('请选择货物、包装和货量');
  await tap('化肥');
  // The trailing dot is deliberate: an amount that was left unfinished must still be published as
  // 96吨, which the list shows below.
  await page.getByPlaceholder('请输入货量').fill('96.');
  await confirm();
  await page.getByLabel('运费单价').fill('131');
  await selectTime('开始日期');
  await selectTime('结束日期');
  await tap('请选择');
  await tap('平板');
  await tap('13米');
  await confirm();
  await page.getByLabel('总需车辆数').fill('3');

  await tap('不指定，所有承运方可抢');
  // The form starts with a source that any carrier may grab, so the kind of source has to be
  // changed before a carrier can be chosen.
  await page.getByRole('button', { name: '指定承运方' }).last().click();
  await tap('未指定');
  await tap('顺达物流有限公司');
  await confirm();
  await page.getByRole('radio', { name: '要填写' }).first().click();
  await tap('发布');
  await confirm();

  await tap('我的货源');
  await page.getByText('化肥 | 96吨 | 散装').waitFor();
  await page.getByText('指定承运方：顺达物流有限公司').first().waitFor();
  await tap('车辆位置');
  await page.getByLabel('车辆列表').click();
  await tap('云L27743');
  await page.getByText('当前位置:云南省楚雄彝族自治州禄丰市G56杭瑞高速').waitFor();
});
