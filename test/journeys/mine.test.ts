/*
 * Sends feedback with one picture, then logs out and checks that the entries of the session are
 * gone from local storage.
 */
import { cache } from '@/app/storage/keys';

import { journey } from './journey';

journey('a driver sends feedback with a picture and logs out without leaving a trace', async ({ page, tap, logIn }) => {
  await logIn('driver');
  await tap('我的');
  await tap('帮助与反馈');

  await page.getByPlaceholder('请留下您的宝贵意见或建议').fill('装货排队太久');
  const fileChooserPromise = page.waitForEvent('filechooser');
  await page.getByLabel('添加图片').click();
  await (await fileChooserPromise).setFiles('assets/icon.png');
  // Appears once the picture has been added, so the form isn't submitted without it.
  await page.getByText('删除', { exact: true }).waitFor();
  await page.getByRole('checkbox').click();
  const feedbackResponsePromise = page.waitForResponse((response) => response.url().endsWith('/addUserFeedback'));
  await tap('提交');
  expect(await (await feedbackResponsePromise).json()).toMatchObject({ success: true });
  // The promise keeps its response, so it can be awaited again. The array must hold exactly one
  // string.
  expect((await feedbackResponsePromise).request().postDataJSON()).toMatchObject({ imgUrl: [expect.any(String)] });

  // The feedback page closes automatically once the feedback is sent.
  await tap('设置');
  await tap('退出当前账号');
  await tap('确定');
  await page.getByPlaceholder('输入手机号').waitFor();
  // Reads just the names, because an entry must be gone, not merely emptied.
  const storageKeys = await page.evaluate(() => Object.keys(localStorage));
  for (const key of [cache.TOKEN_ID, cache.USER_INFO, cache.ENTERPRISE_INFO, cache.ROLE]) {
    expect(storageKeys).not.toContain(key);
  }
});
