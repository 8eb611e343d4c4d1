import { accounts } from '@/sandbox/accounts';

import { journey } from './journey';

journey('a new user agrees, sees the guide and chooses who he is', async ({ page, tap }) => {
  await tap('同意并继续');
  await tap('立即体验');
  await tap('我是司机');
  await page.getByText('请先选择身份：').waitFor({ state: 'hidden' });
});

journey('a driver whose session has run out logs in again and stays logged in', async ({ page, logIn }) => {
  await logIn('driver');
  await page.getByPlaceholder('输入手机号').waitFor({ state: 'hidden' });

  const user = page.waitForResponse((response) => response.url().endsWith('/getUserInfo'));
  await page.reload();
  expect(await (await user).json()).toMatchObject({ success: true, data: { name: accounts.driver.name } });
});

journey('without the platform the app says so, and goes on once it answers', async ({ page, tap }) => {
  const settings = '**/setting/versionConfig/getVersionConfig';
  await page.route(settings, (route) => route.abort());
  await page.reload();
  await page.getByText('请检查您的网络，然后点击重试').waitFor();

  await page.unroute(settings);
  await tap('重试');
  await page.getByRole('button', { name: '同意并继续' }).waitFor();
});
