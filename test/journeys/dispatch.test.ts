import { journey } from './journey';

journey(
  'a dispatcher sends a vehicle for an order, and both the dispatcher and the driver find its waybill',
  async ({ page, tap, logIn }) => {
    await logIn('enterprise');
    await page.getByText('调度派车', { exact: true }).first().click();
    await page.getByText('云岭水泥一厂').first().click();
    await page.getByRole('button', { name: '立即派车' }).click();
    await tap('云AD5821');
    await tap('确认调度');
    await page.getByPlaceholder('请输入计划发货量').fill('32');
    // The first request is lost. After the message, no key sends the form again, but Tab continues from its button.
    const creationPattern = /waybill\/create/;
    let requestCount = 0;
    page.on('request', (request) => creationPattern.test(request.url()) && requestCount++);
    await page.route(creationPattern, (route) => route.abort(), { times: 1 });
    await tap('确认');
    await tap('知道了');
    for (const key of ['Space', 'Enter', 'Shift+Tab', 'Tab']) await page.keyboard.press(key);
    expect(await page.evaluate(() => document.activeElement?.textContent)).toBe('确认');
    expect(requestCount).toBe(1);

    // The waybill is created, but its reply is lost. The dispatcher looks it up, and finds the form unchanged
    // afterwards.
    await page.route(
      creationPattern,
      async (route) => {
        await route.fetch();
        await route.abort();
      },
      { times: 1 },
    );
    await tap('确认');
    await tap('查看记录');
    await page.getByText('待装货').waitFor();
    const goBack = () => page.getByRole('button', { name: '返回' }).filter({ visible: true }).last().click();
    // The next dispatch starts without a selected vehicle. Otherwise, a vehicle that may already be on its way could be
    // sent twice.
    await tap('订单详情');
    await page.getByRole('button', { name: '立即派车' }).filter({ visible: true }).last().click();
    await tap('确认调度');
    await page.getByText('请先选择车辆').waitFor();
    await goBack();
    await goBack();
    await page.getByText('待装货').waitFor({ state: 'detached' });
    expect(await page.getByPlaceholder('请输入计划发货量').inputValue()).toBe('32');
    await goBack();
    await page.getByPlaceholder('请输入计划发货量').waitFor({ state: 'detached' });
    await goBack();
    await page.getByText('确认调度').waitFor({ state: 'detached' });
    await goBack();

    await page.getByText('已运输:32吨 / 发货量：320吨').click();
    await page.getByText('云AD5821').waitFor();
    await page.getByText('李建国').waitFor();
    await page.getByText('待装货').waitFor();

    await logIn('driver');
    await page.getByText('装货报备', { exact: true }).nth(1).waitFor();
  },
);
