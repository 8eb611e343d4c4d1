/*
 * Runs two journeys through insurance. In the first, a driver's page and an insurer's second phone
 * talk to the same sandbox, so each sees what the other submits: the application, then the
 * quotation. In the second, an insurer uploads two policy files while the test controls the
 * replies to the requests that read them, first withholding the reply, then delaying it.
 */
import { openSecondPhone } from '../browser/secondPhone';

import { journey, selectPhoto } from './journey';

journey(
  'a driver applies for insurance for a new truck, the insurer sends a quotation, and the driver sees it',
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
    for (const documentName of ['合格证', '购车发票']) await selectPhoto(page, documentName);
    await tap('车主类型');
    await tap('确定');
    await page.getByLabel('车主名称').fill('李建国');
    await page.getByLabel('手机号').fill('13800000001');
    for (const documentName of ['上传人像图', '上传国徽面']) await selectPhoto(page, documentName);
    await tap('提交');
    await tap('完成');
    await page.getByText('审核中').waitFor();

    const { secondPage: insurerPage, close } = await openSecondPhone(page, sandbox.url, 'insurer');
    await insurerPage.getByText('报价管理').click();
    await insurerPage.getByText('投保人：李建国').click();
    await insurerPage.getByLabel('报价单号').fill('AT-BJ-1');
    await selectPhoto(insurerPage, '报价单', '拍摄');
    await insurerPage.getByText('提交', { exact: true }).click();
    await insurerPage.getByText('待确认').waitFor();
    await close();

    await page.getByRole('button', { name: '返回' }).last().click();
    await tap('我的申请');
    await page.getByText('已报价').waitFor();
  },
);

journey('a policy is submitted only after the platform has read the uploaded file', async ({ page, tap, logIn }) => {
  // `logIn` reloads the page after this, so the app's timers run on the controlled clock from its
  // start.
  await page.clock.install();
  await logIn('insurer');
  await tap('投保管理');
  await tap('云A8K562');
  const policyNumberFields = page.getByLabel('保单号');
  const ocrUrl = '**/companyOcrPdfPolicy?*';
  async function upload(buttonName: string) {
    await page.getByRole('button', { name: buttonName }).click();
    // Both waiters are registered before the action that triggers them, or a quick event would be
    // missed. The helper returns when the request goes out, not when its reply arrives.
    const fileChooserPromise = page.waitForEvent('filechooser');
    await tap('拍摄');
    const requestPromise = page.waitForRequest(ocrUrl);
    await (await fileChooserPromise).setFiles('assets/icon.png');
    await requestPromise;
  }

  await policyNumberFields.last().fill('P88');
  // The platform doesn't reply, so the insurer stops waiting and types the policy number.
  await page.route(ocrUrl, () => {});
  await upload('上传交强险保单');
  await page.clock.fastForward(10_000);
  await tap('离开');
  await tap('取消等待');
  await policyNumberFields.first().fill('P89');
  expect(await policyNumberFields.last().inputValue()).toBe('P88');
  // Empties the field, so that a number in the submission can only come from reading the second
  // file.
  await policyNumberFields.last().fill('');

  await page.unroute(ocrUrl);
  await page.route(ocrUrl, async (route) => {
    // This delay runs in Node.js, so the page's clock doesn't shorten it.
    await new Promise((resolve) => setTimeout(resolve, 2000));
    await route.fallback();
  });
  await upload('上传商业险保单');
  const submissionPromise = page.waitForRequest('**/companyAtOnceTakePolicy');
  await tap('提交');
  // Matches a string with at least one character, so an empty or missing field fails.
  const anyText = expect.stringMatching(/./);
  expect((await submissionPromise).postDataJSON()).toMatchObject({
    mandatoryInsurance: { policyNo: 'P89' },
    businessInsurance: { policyNo: anyText, activeStart: anyText, activeEnd: anyText, policyCreateTime: anyText },
  });
});
