/*
 * Takes a new driver from choosing a role to accepting a waybill. The first attempt to accept
 * leads to three forms, for the identity card, the driving licence and the vehicle licence, and
 * the same tap succeeds once they are submitted.
 */
import { journey, selectPhoto } from './journey';

journey(
  'a new driver has to submit documents before accepting the first waybill, and then accepts it',
  async (tools) => {
    const { page, tap, logIn } = tools;
    await logIn('newcomer');
    await tap('我是司机');
    await tap('加入企业');
    await tap('搜索名称加入');
    await page.getByPlaceholder('企业搜索,至少输入3个字').fill('顺达物流');
    await tap('加 入');
    await tap('确定');
    await tap('取消');
    await tap('接单');

    await page.getByRole('button', { name: '点击拍摄或上传人像面' }).click();
    await tap('拍照');
    await page.getByText('四角对齐').waitFor();
    await page.getByRole('button', { name: '拍照' }).click();
    await selectPhoto(page, '点击拍摄或上传国徽面');
    await tap('提交');
    await selectPhoto(page, '上传驾驶证主页');
    await selectPhoto(page, '点击上传驾驶证副页');
    await tap('提交');
    // The parts complete the button names, so the first photo goes to 上传行驶证主页正面.
    for (const part of ['主页正面', '主页背面', '副页正面', '副页背面']) await selectPhoto(page, `上传行驶证${part}`);
    await page.getByRole('checkbox').click();
    await tap('提交');

    await tap('接单');
    await page.getByText('提箱报备').waitFor();
  },
);
