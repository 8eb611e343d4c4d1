import { otherPhone } from '../browser/scanning';

import { givePhoto, journey } from './journey';

journey(
  'a driver applies for the insurance of a new truck, the provider quotes, and the driver sees it',
  async (tools) => {
    const { page, sandbox, tap, logIn } = tools;
    await logIn('driver');
    await tap('车辆保险');
    await tap('在线申请');
    await tap('新车');
    await page.getByLabel('车架号').fill('LGAG4DY32N3018877');
    await tap('车辆类型');
    await tap('确定');
    await tap('下一步');
    for (const paper of ['合格证', '购车发票']) await givePhoto(page, paper);
    await tap('车主类型');
    await tap('确定');
    await page.getByLabel('车主名称').fill('李建国');
    await page.getByLabel('手机号').fill('13800000001');
    for (const paper of ['上传人像图', '上传国徽面']) await givePhoto(page, paper);
    await tap('提交');
    await tap('完成');
    await page.getByText('审核中').waitFor();

    const { other: provider, close } = await otherPhone(page, sandbox.url, 'insurer');
    await provider.getByText('报价管理').click();
    await provider.getByText('投保人：李建国').click();
    await provider.getByLabel('报价单号').fill('AT-BJ-1');
    await givePhoto(provider, '报价单', '拍摄');
    await provider.getByText('提交', { exact: true }).click();
    await provider.getByText('待确认').waitFor();
    await close();

    await page.getByRole('button', { name: '返回' }).last().click();
    await tap('我的申请');
    await page.getByText('已报价').waitFor();
  },
);
