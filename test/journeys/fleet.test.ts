/*
 * Runs through the fleet pages in one login: a vehicle is approved, another gets a new trailer and
 * driver, and a driver is added. Each part returns to the page where the next one starts.
 */
import { journey, selectPhoto } from './journey';

journey('a fleet manager approves a vehicle, gives it a driver and a trailer, and adds a new driver', async (tools) => {
  const { page, tap, logIn } = tools;
  const goBack = () => page.getByRole('button', { name: '返回' }).last().click();

  await logIn('enterprise');
  await tap('车辆管理');
  await tap('车辆审核');
  await tap('去审核');
  await page.getByLabel('车架号', { exact: true }).fill('LZZ5CLSB8NA000015');
  await tap('通过');
  await tap('自营车');
  await tap('冷链');
  await tap('确认通过');
  await page.getByLabel('已通过').first().waitFor();
  await goBack();

  await tap('运力');
  await page.getByPlaceholder('请输入车牌号或司机名字/手机号').fill('云AK6015');
  await page.getByText('没有更多了').last().waitFor();
  // Editing takes whatever vehicle is listed, so the search must have removed the others first.
  await page.getByText('云AD5821').last().waitFor({ state: 'hidden' });
  await tap('编辑');
  // A binding is removed first, and the buttons for adding a trailer and a driver are used after
  // that.
  await page.getByRole('button', { name: '解绑' }).first().click();
  await tap('确定');
  await tap('+ 绑定挂车');
  await tap('云A7715挂');
  await tap('确定');
  await tap('+ 绑定司机');
  await page.getByText('钱学东').last().click();
  await tap('确定');
  await page.getByText('电话:13800000019').waitFor();
  await goBack();
  await page.getByText('挂车：云A7715挂（平板）').waitFor();
  await goBack();
  await goBack();

  await tap('司机管理');
  await tap('新增司机');
  await page.getByLabel('司机手机号').fill('13800000007');
  await tap('请选择');
  await tap('确定');
  for (const name of ['上传驾驶证主页', '点击上传驾驶证副页']) await selectPhoto(page, name);
  await tap('确认提交');
  // The test never types this name into the form, so finding the phone number under it shows that
  // the app supplied the name.
  await page.getByPlaceholder('请输入司机名字或手机号').fill('马文涛');
  await page.getByText('13800000007').waitFor();
});
