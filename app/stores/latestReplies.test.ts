/*
 * Checks how the store deals with replies that are lost, refused or overtaken by a newer request.
 * The tests share one store, so each starts with a company user's token and identity and ends with
 * `endSession`. `mockPlatform` can be called again in mid-test to change the replies, while the
 * `requests` array from the first call goes on recording, which lets a test count repeats. Replies
 * that are held back on purpose show what the store does while a request is in progress.
 */
import { waitFor } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { mockPlatform, paths } from '@/test';

import { endSession, store } from '.';

const { authorityStore, basicStore, userStore } = store;

const identity = paths.passport.listModSysByUserId;
const buttons = paths.passport.getButtonByClientCode;
const menus = { modSysTree: [{ children: [{ code: 'home' }] }], type: 'qyyg', platform: 'servicedesk' };
const answers: Record<string, object> = { [identity]: { data: menus }, [buttons]: { data: ['cost:add'] } };
const lost = new Error('Network Error');

beforeEach(() => {
  mockHost({ BridgeManager: { getAppVersion: (tell) => tell('2.1') } });
  userStore.setTokenId('T1');
  userStore.setIdentity({ role: 'qyyg', modCode: 'servicedesk' });
});
afterEach(endSession);

// The methods are passed without their store and called as plain functions, so they must not
// depend on the `this` of the call.
test.each([
  ['menus', identity, authorityStore.reloadMenus, () => authorityStore.authorityList.length, { data: menus }],
  [
    'permissions',
    buttons,
    authorityStore.getButtonByClientCode,
    () => authorityStore.hasPermission('cost:add'),
    { data: ['cost:add'] },
  ],
  [
    'a hotline',
    paths.user.getConfigValue,
    basicStore.getQvyhHotline,
    () => basicStore.qvyhHostline,
    { data: { keys: '400' } },
  ],
  [
    'enabled functions',
    paths.user.getOperation,
    basicStore.getAppVersionOperation,
    () => basicStore.appVersionOperationMap.loans,
    { data: [{ code: 'loans', state: 1 }] },
  ],
  [
    'companies that require a deposit',
    paths.supply.listDepositSourceEnterpriseId,
    userStore.listDepositSourceEnterpriseId,
    () => userStore.specialEnterpriseIdList.length,
    { data: ['E1'] },
  ],
])('repeats a lost request until the data has arrived, and then stops: %s', async (_, path, ask, known, answer) => {
  // The later key wins, so the path under test fails even if `answers` has a reply for it.
  const { requests } = mockPlatform({ ...answers, [path]: lost });
  const times = () => requests.filter(([one]) => one === path).length;
  void ask();
  await waitFor(() => expect(times()).toBe(1));
  store.retryFailedRequests();
  await waitFor(() => expect(times()).toBe(2));
  expect(known()).toBeFalsy();

  mockPlatform({ [path]: answer });
  store.retryFailedRequests();
  await waitFor(() => expect(known()).toBeTruthy());
  // From here on the data is known, so a further retry must send nothing. The short pause gives an
  // unwanted request time to show up in the count.
  const enough = times();
  store.retryFailedRequests();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(times()).toBe(enough);
});

test('repeats a lost request automatically, but stops if the network is down', async () => {
  jest.useFakeTimers();
  const { requests } = mockPlatform({ ...answers, [buttons]: lost });
  void authorityStore.getButtonByClientCode();
  await jest.advanceTimersByTimeAsync(600_000);
  // One original request and three automatic repeats; after that, ten simulated minutes bring no
  // more.
  expect(requests).toHaveLength(4);

  store.retryFailedRequests();
  await jest.advanceTimersByTimeAsync(600_000);
  // A retry after the automatic repeats are used up sends a single request, not another series of
  // four.
  expect(requests).toHaveLength(5);
  mockPlatform(answers);
  store.retryFailedRequests();
  await jest.advanceTimersByTimeAsync(600_000);
  expect([requests.length, authorityStore.hasPermission('cost:add')]).toEqual([6, true]);
});

test('repeats a refused request, because the refusal may have been a mistake, but only a few times', async () => {
  const { requests } = mockPlatform({ [buttons]: { success: false, msg: '系统繁忙' } });
  await authorityStore.getButtonByClientCode();
  for (let visit = 0; visit < 10; visit++) {
    store.retryFailedRequests();
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
  // Ten retries would make 11 requests without a limit. The refused request is sent once and
  // repeated three times.
  expect(requests).toHaveLength(4);
});

test("if the platform demands certification, the menus count as failed, with the platform's reason", async () => {
  mockPlatform({ [identity]: { success: false, code: 1001, msg: '请先完成认证' } });
  await authorityStore.reloadMenus();
  expect([authorityStore.menusLoadState, authorityStore.menusRefusal]).toEqual(['failed', '请先完成认证']);
});

test('menus that never arrived count as failed, but menus that could not be reloaded stay as they were', async () => {
  mockPlatform({ ...answers, [identity]: lost });
  const loading = authorityStore.reloadMenus();
  // Read before the `await`, so `reloadMenus` must set the loading state synchronously.
  // `enterpriseName` shows a placeholder that follows this state.
  expect([authorityStore.menusLoadState, userStore.enterpriseName]).toEqual(['loading', '企业加载中...']);
  await loading;
  expect([authorityStore.menusLoadState, userStore.enterpriseName]).toEqual(['failed', '企业加载失败']);

  // A user without a company may have no menus at all.
  mockPlatform({ [identity]: { data: { ...menus, modSysTree: [] } } });
  await authorityStore.reloadMenus();
  // An empty menu tree counts as a successful load, so the state is `undefined` rather than
  // `failed`. The lost reload below must not change that.
  expect([authorityStore.menusLoadState, userStore.enterpriseName]).toEqual([undefined, '暂无企业']);
  mockPlatform({ [identity]: lost });
  await authorityStore.reloadMenus();
  expect([authorityStore.menusLoadState, userStore.enterpriseName]).toEqual([undefined, '暂无企业']);
});

test('the menus of a driver load even while a request for another identity hangs', async () => {
  mockPlatform({
    ...answers,
    // The request for `cargoOwner` never settles, which is why the first `goToRoleApp` is not
    // awaited. The driver's menus must not queue behind it.
    [identity]: ({ modCode }) => (modCode === 'cargoOwner' ? new Promise<never>(() => {}) : { data: menus }),
  });
  void userStore.goToRoleApp({ role: 'qyyg', modCode: 'cargoOwner' });
  await userStore.goToRoleApp({ role: 'driver' });
  await waitFor(() => expect(authorityStore.authorityList).toHaveLength(1));
});

test('the menus are not reloaded while the user switches to another identity', async () => {
  // Collects the resolvers in the order of the requests, so `answer[0]` ends the first switch and
  // `answer[1]` the second.
  const answer: ((reply: object) => void)[] = [];
  const { requests } = mockPlatform({
    ...answers,
    [identity]: () => new Promise<object>((resolve) => answer.push(resolve)),
  });
  const first = userStore.goToRoleApp({ role: 'qyyg', modCode: 'station' });
  const change = userStore.goToRoleApp({ role: 'qyyg', modCode: 'cargoOwner' });
  await waitFor(() => expect(requests).toHaveLength(2));
  // Only the first switch ends here. The second one is still in progress.
  answer[0]({ data: { ...menus, platform: 'station' } });
  // A switch that a newer one has overtaken reports `false`, even though its reply arrived in good
  // order.
  expect(await first).toBe(false);
  userStore.reloadMembership();
  await new Promise((resolve) => setTimeout(resolve, 20));
  // Still the two requests of the switches: `reloadMembership` must not add a third while the
  // second switch waits for its reply.
  expect(requests).toHaveLength(2);
  mockPlatform({ [paths.user.getUserAuthInBusiness]: { data: [] } });
  answer[1]({ data: { ...menus, platform: 'cargoOwner' } });
  expect(await change).toBe(true);
  expect(userStore.modCode).toBe('cargoOwner');
});
