/*
 * Checks that the stores repeat requests whose data has not arrived, and that the state of the
 * menus follows the outcome. `mockPlatform` sets the reply for each path, where an `Error` means a
 * lost connection, and returns a log of the requests. A test makes a request fail, calls
 * `retryFailedRequests`, and counts the log entries. Later calls of `mockPlatform` change replies
 * in the middle of a test, while the first log keeps counting. The last two tests let requests of
 * different identities overlap.
 */
import { waitFor } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { mockPlatform, paths } from '@/test';

import { endSession, store } from '.';

const { authorityStore, basicStore, userStore } = store;

const identityPath = paths.passport.listModSysByUserId;
const permissionsPath = paths.passport.getButtonByClientCode;
const identityRecord = { modSysTree: [{ children: [{ code: 'home' }] }], type: 'qyyg', platform: 'servicedesk' };
const replies: Record<string, object> = {
  [identityPath]: { data: identityRecord },
  [permissionsPath]: { data: ['cost:add'] },
};
const networkError = new Error('Network Error');

beforeEach(() => {
  mockHost({ BridgeManager: { getAppVersion: (callback) => callback('2.1') } });
  userStore.setTokenId('T1');
  userStore.setIdentity({ role: 'qyyg', modCode: 'servicedesk' });
});
afterEach(endSession);

// Each row holds a name, the path, the method that loads the data, a getter that is truthy only
// once the data has arrived, and the successful reply.
test.each([
  [
    'menus',
    identityPath,
    authorityStore.reloadMenusAndEnterprise,
    () => authorityStore.authorityList.length,
    { data: identityRecord },
  ],
  [
    'permissions',
    permissionsPath,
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
])('repeats a lost request until the data has arrived, and then stops: %s', async (_, path, load, getValue, reply) => {
  const { requests } = mockPlatform({ ...replies, [path]: networkError });
  const countRequests = () => requests.filter(([requestPath]) => requestPath === path).length;
  void load();
  await waitFor(() => expect(countRequests()).toBe(1));
  store.retryFailedRequests();
  await waitFor(() => expect(countRequests()).toBe(2));
  // The second request was lost as well, so there is still something to repeat when the platform
  // recovers.
  expect(getValue()).toBeFalsy();

  mockPlatform({ [path]: reply });
  store.retryFailedRequests();
  await waitFor(() => expect(getValue()).toBeTruthy());
  const countBefore = countRequests();
  store.retryFailedRequests();
  // A request that should not be sent can't be awaited, so this gives a wrong repeat 20 ms to show
  // up in the log.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(countRequests()).toBe(countBefore);
});

test('repeats a lost request automatically, but stops if the network is down', async () => {
  jest.useFakeTimers();
  const { requests } = mockPlatform({ ...replies, [permissionsPath]: networkError });
  void authorityStore.getButtonByClientCode();
  await jest.advanceTimersByTimeAsync(600_000);
  // The first request and three automatic repeats. Ten simulated minutes bring no more.
  expect(requests).toHaveLength(4);

  store.retryFailedRequests();
  await jest.advanceTimersByTimeAsync(600_000);
  // A retry from outside adds a single request, 4 + 1 = 5, and does not start a new series of
  // automatic repeats.
  expect(requests).toHaveLength(5);
  mockPlatform(replies);
  store.retryFailedRequests();
  await jest.advanceTimersByTimeAsync(600_000);
  expect([requests.length, authorityStore.hasPermission('cost:add')]).toEqual([6, true]);
});

test('repeats a refused request, because the refusal may have been a mistake, but only a few times', async () => {
  const { requests } = mockPlatform({ [permissionsPath]: { success: false, msg: '系统繁忙' } });
  await authorityStore.getButtonByClientCode();
  for (let visit = 0; visit < 10; visit++) {
    store.retryFailedRequests();
    // Lets the refusal arrive before the next visit, so that each visit finds a finished request
    // that it could repeat. Ten visits still lead to only three repeats.
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
  expect(requests).toHaveLength(4);
});

test("if the platform demands certification, the menus count as failed, with the platform's reason", async () => {
  mockPlatform({ [identityPath]: { success: false, code: 1001, msg: '请先完成认证' } });
  await authorityStore.reloadMenusAndEnterprise();
  expect([authorityStore.menusLoadState, authorityStore.menusRefusalReason]).toEqual(['failed', '请先完成认证']);
});

test('menus that never arrived count as failed, but menus that could not be reloaded stay as they were', async () => {
  mockPlatform({ ...replies, [identityPath]: networkError });
  // Not awaited yet, because the loading state can be seen only while the request is in progress.
  const loading = authorityStore.reloadMenusAndEnterprise();
  expect([authorityStore.menusLoadState, userStore.enterpriseName]).toEqual(['loading', '企业加载中...']);
  await loading;
  expect([authorityStore.menusLoadState, userStore.enterpriseName]).toEqual(['failed', '企业加载失败']);

  // A user without a company may have no menus at all.
  mockPlatform({ [identityPath]: { data: { ...identityRecord, modSysTree: [] } } });
  await authorityStore.reloadMenusAndEnterprise();
  // An empty menu tree counts as loaded. From here on, a lost reload must not turn "no company"
  // into "loading failed".
  expect([authorityStore.menusLoadState, userStore.enterpriseName]).toEqual([undefined, '暂无企业']);
  mockPlatform({ [identityPath]: networkError });
  await authorityStore.reloadMenusAndEnterprise();
  expect([authorityStore.menusLoadState, userStore.enterpriseName]).toEqual([undefined, '暂无企业']);
});

test('the menus of a driver load even while a request for another identity hangs', async () => {
  mockPlatform({
    ...replies,
    // The request for `cargoOwner` stays open for good. If the driver's request waited its turn
    // behind it, the menus would not arrive.
    [identityPath]: ({ modCode }) =>
      modCode === 'cargoOwner' ? new Promise<never>(() => {}) : { data: identityRecord },
  });
  void userStore.goToRoleApp({ role: 'qyyg', modCode: 'cargoOwner' });
  await userStore.goToRoleApp({ role: 'driver' });
  await waitFor(() => expect(authorityStore.authorityList).toHaveLength(1));
});

test('the menus are not reloaded while the user switches to another identity', async () => {
  // Collects one resolver per identity request, in the order of sending, so that the test decides
  // when each switch gets its reply.
  const resolvers: ((reply: object) => void)[] = [];
  const { requests } = mockPlatform({
    ...replies,
    [identityPath]: () => new Promise<object>((resolve) => resolvers.push(resolve)),
  });
  const firstSwitch = userStore.goToRoleApp({ role: 'qyyg', modCode: 'station' });
  const secondSwitch = userStore.goToRoleApp({ role: 'qyyg', modCode: 'cargoOwner' });
  await waitFor(() => expect(requests).toHaveLength(2));
  // Only the first switch ends here. The second one is still in progress.
  resolvers[0]({ data: { ...identityRecord, platform: 'station' } });
  // A newer switch has begun, so the first one reports false although its reply was successful.
  expect(await firstSwitch).toBe(false);
  userStore.reloadMembership();
  await new Promise((resolve) => setTimeout(resolve, 20));
  // If the end of the first switch also cleared the sign that a switch is in progress,
  // `reloadMembership` would send a third request here.
  expect(requests).toHaveLength(2);
  mockPlatform({ [paths.user.getUserAuthInBusiness]: { data: [] } });
  resolvers[1]({ data: { ...identityRecord, platform: 'cargoOwner' } });
  expect(await secondSwitch).toBe(true);
  expect(userStore.modCode).toBe('cargoOwner');
});
