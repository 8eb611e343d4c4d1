/*
 * Covers how a session starts and ends: consent and role selection, renewal after expiry, a failed
 * start, several accounts on one phone, and joining a company. Some steps use `logIn`, which
 * stores an expired session and goes through the login form; others fill in the form themselves,
 * to try a wrong code or to log in after browsing as a guest.
 */
import { accounts, smsCode } from '@/sandbox/accounts';

import { journey } from './journey';

journey(
  'a new user who refuses consent is asked again, then sees the onboarding slides and selects a role',
  async ({ page, tap }) => {
    await tap('不同意');
    await tap('退出应用');
    await page.getByText('应用已退出').waitFor();

    await page.reload();
    await tap('同意并继续');
    await tap('立即体验');
    await tap('我是司机');
    await page.getByText('请先选择身份：').waitFor({ state: 'hidden' });
  },
);

journey('a driver whose session has expired logs in again and stays logged in', async ({ page, logIn }) => {
  // `logIn` starts with an expired session.
  await logIn('driver');
  await page.getByPlaceholder('输入手机号').waitFor({ state: 'hidden' });

  // Registered before the reload, because the app asks for the user while it starts.
  const userResponsePromise = page.waitForResponse((response) => response.url().endsWith('/getUserInfo'));
  await page.reload();
  expect(await (await userResponsePromise).json()).toMatchObject({
    success: true,
    data: { name: accounts.driver.name },
  });
});

journey(
  'without the platform, the app shows an error page, and continues once the platform replies',
  async ({ page, tap }) => {
    const configUrl = '**/setting/versionConfig/getVersionConfig';
    await page.route(configUrl, (route) => route.abort());
    // The page has already loaded once, so only a new start runs into the blocked request.
    await page.reload();
    await page.getByText('请检查您的网络，然后点击重试').waitFor();

    // The block must go first, or the retry would fail as well.
    await page.unroute(configUrl);
    await tap('重试');
    await page.getByRole('button', { name: '同意并继续' }).waitFor();
  },
);

journey("a driver, a dispatcher and a cargo owner share a phone and see none of each other's data", async (tools) => {
  const { page, tap } = tools;
  async function logOutAndCheckForTraces(name: string, enterprise: string) {
    await tap('我的');
    await tap('设置');
    await tap('退出当前账号');
    await tap('确定');
    await page.getByPlaceholder('输入手机号').waitFor();
    // Includes the names of the entries as well as their values, so the check for 'token' covers
    // both.
    const storageText = await page.evaluate(() => JSON.stringify(localStorage));
    for (const text of [name, enterprise, 'token']) expect(storageText).not.toContain(text);
    expect(await page.context().cookies()).toEqual([]);
  }

  await tools.logIn('driver');
  await page.getByText('我的运单').waitFor();
  await logOutAndCheckForTraces(accounts.driver.name, '顺达物流');

  await page.getByPlaceholder('输入手机号').fill(accounts.enterprise.mobile);
  await page.getByPlaceholder('输入验证码').fill('0000');
  await tap('同意');
  await page.getByText('验证码错误').waitFor();
  await tap('确定');
  // No tap follows: once the right code is in, the form logs in by itself.
  await page.getByPlaceholder('输入验证码').fill(smsCode);
  await page.getByText('调度派车').first().waitFor();
  await logOutAndCheckForTraces(accounts.enterprise.name, '顺达物流');

  await tap('随便逛逛');
  await tap('我是货主');
  await page.getByText('请登录').waitFor();
  // `count` doesn't wait, so the guest's home page has to be there first.
  expect(await page.getByText(/调度派车|顺达物流/).count()).toBe(0);
  await tap('请登录');

  await page.getByPlaceholder('输入手机号').fill(accounts.owner.mobile);
  await page.getByPlaceholder('输入验证码').fill(smsCode);
  await tap('同意');
  await page.getByText('运输实况').first().waitFor();
});

journey('a driver without a company finds one by its name and joins it', async ({ page, tap, logIn }) => {
  await logIn('newcomer');
  await tap('我是司机');
  await tap('加入企业');
  await tap('搜索名称加入');
  // Part of the name is enough: the company is called 顺达冷链运输有限公司.
  await page.getByPlaceholder('企业搜索,至少输入3个字').fill('顺达冷链');
  await tap('加 入');
  await page.getByText('成功加入该企业，点击返回首页').waitFor();
  await tap('确定');
  await page.getByRole('button', { name: '顺达冷链运输有限公司' }).waitFor();
});
