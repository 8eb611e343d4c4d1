/*
 * Follows money from a company to an organisation, on to a card and back, and then checks an
 * allocation whose reply never arrives. The first journey changes accounts by calling logIn again,
 * and its later balances depend on what the earlier account did. The second one works on another
 * organisation and combines a network failure with impatient tapping. Its sums show whether money
 * was moved once or twice.
 */
import type { Route } from 'playwright-core';

import { paths } from '@/test/paths';

import { journey } from './journey';

journey(
  'an organisation receives money, its administrator allocates it to a card, and every balance is correct',
  async (tools) => {
    const { page, tap, logIn } = tools;
    const waitForText = (text: string) => page.getByText(text, { exact: true }).last().waitFor();
    // Hidden matches are dropped before the first one is picked. In the opposite order, the pick
    // could be an element that can't be tapped.
    const tapFirst = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).first().click();
    const goBack = () => page.getByRole('button', { name: '返回' }).last().click();
    await logIn('enterprise');
    await tap('电子油卡');
    await page.getByRole('button', { name: '中石油电子油卡' }).click();
    await tap('机构管理');
    await tap('新增机构');
    await page.getByPlaceholder('请输入机构名称').fill('大理车队');
    await tap('请选择机构管理员');
    await page.getByPlaceholder('输入名称或者手机号').fill('李建国');
    await page.getByRole('button', { name: '李建国 (13800000001)' }).last().click();
    await tap('确定'); // closes the sheet
    await page.getByText('李建国', { exact: true }).waitFor();
    await tap('确定'); // submits the form
    await waitForText('大理车队');
    await tapFirst('充值');
    await waitForText('186500.5');
    await page.getByLabel('充值金额').fill('5000');
    await tap('确定');
    await waitForText('¥5000.00');
    await goBack();
    await waitForText('181,500.5');

    await logIn('driver');
    await tap('便捷加油');
    await tap('中石油电子油卡');
    await page.getByText('换卡', { exact: false }).last().click();
    await page.getByRole('radio', { name: '大理车队' }).click();
    await tap('确定');
    await waitForText('5,000');
    await tap('子卡管理');
    await tap('新增油卡');
    await tap('请选择使用人');
    await tap('赵国强');
    await tap('提交');
    await waitForText('赵国强');
    await tap('确定');
    await tap('拨油');
    await waitForText('¥5,000.00');
    await page.getByPlaceholder('0.00').fill('1200.5');
    await tap('确定');
    await waitForText('1,200.5');
    await goBack();
    await tap('账户明细');
    await waitForText('- ¥ 1200.50');
    // The organisation got 5000 and gave 1200.5 to the card, which leaves 3799.5. The company must
    // see the same amount after the next login.
    await waitForText('余额:¥3799.50');

    await logIn('enterprise');
    await tap('电子油卡');
    await page.getByRole('button', { name: '中石油电子油卡' }).click();
    await tap('机构管理');
    await waitForText('¥3799.50');
    await tapFirst('余额收回');
    await tap('全部收回');
    await waitForText('¥0.00');
    await goBack();
    // The company had 181,500.5 left after the top-up. The recall returns 3,799.5, which makes
    // 185,300, while the 1,200.5 on the card stays there.
    await waitForText('185,300');
  },
);

journey(
  'if the reply to an allocation is lost, the user finds the allocation in the list where they started it',
  async (tools) => {
    const { page, tap, logIn } = tools;
    await logIn('driver');
    await tap('便捷加油');
    await tap('中石油电子油卡');
    await page.getByText('换卡', { exact: false }).last().click();
    await page.getByRole('radio', { name: '昆明车队' }).click();
    await tap('确定');
    await tap('拨油管理');
    // Stops before the form is submitted, so that the caller can first prepare the network and
    // measure the button.
    async function fillForm(amount: string) {
      await tap('拨油');
      await tap('选择油卡');
      await tap('9030 0061 0001');
      await tap('确定(1)');
      await page.getByPlaceholder('0.00').last().fill(amount);
    }
    await fillForm('99.5');
    // The money is moved, but the reply is lost.
    const loseReply = (route: Route) => route.fetch().then(() => route.abort());
    // The route applies to one request. The second allocation, of 0.5, therefore gets its reply as
    // usual.
    await page.route(`**/${paths.rebate.orgDistributionByAccountId}`, loseReply, { times: 1 });
    // The position is measured while the button can still be seen. The later taps go to bare
    // coordinates, because a click on the locator would wait for a button that can be clicked
    // instead of hitting whatever is there now.
    const buttonBounds = (await page
      .getByText('确定', { exact: true })
      .filter({ visible: true })
      .last()
      .boundingBox())!;
    await tap('确定');
    // A user who keeps tapping the button must not send the money again.
    await page.getByText('查看记录').waitFor();
    for (let i = 0; i < 2; i++) {
      await page.waitForTimeout(800);
      await page.touchscreen.tap(buttonBounds.x + 5, buttonBounds.y + 5);
    }
    await tap('查看记录');
    // Without first or last, the locator must match a single element, so a second visible entry of
    // ¥99.50 would make this step fail.
    await page.getByText('¥99.50', { exact: true }).waitFor();
    await page.getByText('¥2,599.5', { exact: true }).waitFor();

    await fillForm('0.5');
    await tap('确定');
    // This total rises with each allocation: 2,599.5 plus 0.5 is 2,600. If the repeated taps had
    // sent 99.5 again, it would be 99.5 higher.
    await page.getByText('¥2,600', { exact: true }).waitFor();
    // Going back from the list must not show the form with the amount that was already sent.
    await page.getByRole('button', { name: '返回' }).last().click();
    await page.getByText('账户明细', { exact: true }).waitFor();
  },
);
