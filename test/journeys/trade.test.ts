/*
 * Plays two trade scenarios through the app's user interface. In the first, one truck passes
 * between accounts: the driver's offer has to exist before the company can find and value it, and
 * the driver then reopens it to see the company's name there. The second stays with one account
 * and handles a refund before a collection.
 */
import { journey, selectPhoto } from './journey';

journey(
  'a driver offers a truck for sale, a company values it, and the driver inquires about a new truck',
  async ({ page, tap, logIn }) => {
    await logIn('driver');
    await tap('帮卖车');
    await tap('车辆类型');
    await tap('重型半挂牵引车');
    await tap('品牌车型');
    await tap('金江汽车');
    await tap('手动录入');
    await page.getByLabel('车辆系列').fill('老领程');
    await tap('确定');
    await page.getByText('上牌时间').click();
    await tap('确定');
    await page.getByLabel('行驶里程').fill('36');
    for (const name of ['车头照', '车身照', '里程照']) await selectPhoto(page, name);
    await tap('提交估价');
    await tap('查看我卖的车');
    await page.getByText('金江汽车 老领程').waitFor();

    await logIn('repairStation');
    await tap('收车大厅');
    await page.getByPlaceholder('请输入品牌车系').fill('老领程');
    // Another offer disappears once the search has taken effect. Without this wait, the next tap
    // could land on the wrong truck.
    await page.getByText('滇野重卡').waitFor({ state: 'detached' });
    await tap('进行估价');
    await page.getByLabel('估价金额').fill('12.5');
    await tap('确定');
    // The amount is in units of 10,000, so 12.5 stands for 125,000.
    await page.getByText('12.5万').waitFor();

    await logIn('driver');
    await tap('帮卖车');
    await tap('我卖的车');
    await page.getByText('金江汽车 老领程').click();
    await page.getByText('安宁连然汽修厂').waitFor();
    await page.goto('/');
    await tap('卡车商城');
    await tap('燃油卡车专区');
    await page.getByText('驮山D5').click();
    await tap('联系我们');
    // The account's name and number are filled in automatically.
    await page.locator('input[readonly]').last().waitFor();
    await tap('提交');
    await tap('好的');
    await page.getByText('车辆介绍').waitFor();
  },
);

journey(
  'a merchant refunds one order, and confirms that the buyer of another has collected the goods',
  async ({ page, tap, logIn }) => {
    await logIn('repairStation');
    await tap('退款审核');
    await tap('确定');
    await tap('审核');
    await tap('确定');
    // The match is exact, because a longer text that merely contains this word would prove
    // nothing.
    await page.getByText('已退款', { exact: true }).waitFor();

    await tap('录入核销');
    await tap('查询订单');
    await tap('确认核销');
    await tap('确定核销');
    await page.getByText('核销成功').waitFor();
    await tap('完成');
    await tap('退款审核');
    await tap('全部订单');
    await tap('已完成');
    await page.getByText('核销时间').first().waitFor();
  },
);
