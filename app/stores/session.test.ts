import { waitFor } from '@testing-library/react';

import { api } from '@/app/api';
import { mockHost } from '@/app/host';
import { msg, type RootEvents, withPageLock } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { mockPlatform, paths } from '@/test';

import { endSession, finishLogin, store } from '.';
import { trackPayment } from './payments';

const { authorityStore, messageCenterStore, userStore } = store;

let homes: unknown[] = [];
let tips: unknown[] = [];
let box: RootEvents['app:messageBox'] | undefined;
let inProgress = false;
msg.on('router: reset', ({ routeName }) => homes.push(routeName));
msg.on('router: goToNext', ({ routeName }) => homes.push(`+${routeName}`));
msg.on('app:tip', ({ text }) => tips.push(text));
msg.on('app:messageBox', (shown) => (box = shown));
msg.on('app:selfTip', ({ isVisible }) => (inProgress = isVisible));

beforeEach(() => {
  endSession();
  userStore.setModCode();
  homes = [];
  tips = [];
  box = undefined;
  inProgress = false;
});

const identity = paths.passport.listModSysByUserId;
const userInfo = paths.user.getUserInfo;
const menus = [{ children: [{ code: 'home', name: '王敏的菜单' }] }];
const enterpriseInfo = { enterpriseId: 'E1', entName: '王敏的企业', list: [{ type: 'qyyg', platform: 'servicedesk' }] };
const dispatcher = { modSysTree: menus, enterpriseInfo, type: 'qyyg', platform: 'servicedesk' };
const group = { groupName: '王敏的消息', notReadCount: 2 };
const refused = (text: string) => ({ success: false, msg: text });

/** The replies to the requests that a login and a logout send. */
const answers = {
  [userInfo]: { data: { userId: 'U1', name: '王敏' } },
  [identity]: { data: dispatcher },
  [paths.passport.getButtonByClientCode]: { data: ['王敏:edit'] },
  [paths.basicdata.getKeysByCode]: refused(''),
  [`${paths.message.getMessageGroup}U1`]: { data: [group] },
  [paths.user.listTodoGroup]: { data: [{ ...group, notReadCount: 1 }] },
  [paths.user.getUserAuthInBusiness]: {
    data: [{ validateCode: 'REAL_NAME_AUTHENTICATION', state: 2 }],
  },
  [paths.home.getMember]: { data: { type: { code: 0 }, name: '王敏' } },
  [paths.supply.getDriverCer]: { data: { reason: '王敏的照片不清楚' } },
  [paths.fleet.checkApply]: { data: { state: 3 } },
  [paths.user.logout]: {},
};

test('a login opens the home page of the identity that the platform returns, with its menus, buttons and messages', async () => {
  const badges: unknown[] = [];
  mockHost({ push: { setBadge: async ({ appBadge }) => void badges.push(appBadge) } });
  const { requests } = mockPlatform({ ...answers, [paths.user.addUserDeal]: {} });

  await finishLogin('T1', [{ dealCode: 'privacy_policy' }]);

  expect(homes).toEqual(['CommonEnterpriseTab']);
  expect(requests.find(([path]) => path === identity)?.[1]).toEqual({ type: '', modCode: '', choose: true });
  expect(requests[0]).toEqual([paths.user.addUserDeal, [{ dealCode: 'privacy_policy' }]]);
  await waitFor(() => expect(badges.at(-1)).toBe(3));
  expect(authorityStore.authorityList[0].code).toBe('home');
  expect(authorityStore.hasPermission('cost:edit', '王敏:edit')).toBe(true);
  expect(userStore).toMatchObject({ role: 'qyyg', modCode: 'servicedesk', isRealName: false });
  const stored = await AsyncStorage.multiGetItem([cache.TOKEN_ID, cache.ROLE, cache.ENTERPRISE_INFO]);
  expect(stored).toEqual({ token_id: 'T1', role: 'qyyg', enterprise_info: enterpriseInfo });
});

const deals = paths.user.addUserDeal;
const lost = '登录用户信息异常，请重新登录';
test.each([
  ['the platform does not record the consent', { [deals]: refused('协议已更新') }, ['协议已更新'], undefined, []],
  ["the user can't be loaded", { [userInfo]: refused('账号已停用') }, [], '账号已停用', []],
  ['the connection breaks', { [userInfo]: new Error('Network Error') }, ['网络异常，请稍后重试'], lost, []],
  [
    'the platform refuses the identity',
    { [identity]: refused('无此身份') },
    ['无此身份'],
    undefined,
    ['JoinSelectEntry'],
  ],
  ['the platform returns no identity', { [identity]: { data: {} } }, [], undefined, ['JoinSelectEntry']],
])('if %s, the login progress message disappears', async (_, failure, told, asked, led) => {
  mockPlatform({ ...answers, [deals]: {}, ...failure });
  inProgress = true;
  await finishLogin('T1', [{}]);
  const shown = tips.filter(Boolean);
  expect({ shown, box: box?.text, homes, inProgress, isIn: Boolean(userStore.tokenId) }).toEqual({
    shown: told,
    box: asked,
    homes: led,
    inProgress: false,
    isIn: led.length > 0,
  });
  expect(Boolean(await AsyncStorage.getItem(cache.TOKEN_ID))).toBe(led.length > 0);
});

test.each([deals, userInfo, identity])(
  'a login opens the home page even if the first reply to %s is lost',
  async (path) => {
    const replies: Record<string, object> = { ...answers, [deals]: {} };
    let isLost = false;
    const answer = () => (isLost ? replies[path] : ((isLost = true), new Error('Network Error')));
    mockPlatform({ ...replies, [path]: answer });
    await finishLogin('T1', [{}]);
    expect(homes).toEqual(['CommonEnterpriseTab']);
  },
);

test('does not repeat a lost request for an identity after the user has chosen another one', async () => {
  let lose = () => {};
  const lost = new Promise<Error>((resolve) => (lose = () => resolve(new Error('Network Error'))));
  const { requests } = mockPlatform({
    ...answers,
    [identity]: ({ type }) => (type === 'qyyh' ? lost : { data: dispatcher }),
  });
  userStore.setTokenId('T1');
  const former = userStore.goToRoleApp({ role: 'qyyh', modCode: 'servicedesk' });
  await userStore.goToRoleApp({ role: 'qyyg', modCode: 'servicedesk' });
  lose();
  await former;
  expect(requests.filter(([path]) => path === identity).map(([, { type }]) => type)).toEqual(['qyyh', 'qyyg']);
  expect(userStore.role).toBe('qyyg');
});

test("a logout removes all of the user's data from the stores and the phone, and late replies don't bring it back", async () => {
  let answerLate = (_: object) => {};
  mockPlatform({ ...answers, [identity]: { data: { ...dispatcher, type: 'qyyh' } } });
  await finishLogin('T王敏');
  await waitFor(() => expect(userStore.driverCert.reason).toBeTruthy());
  await waitFor(() => expect(messageCenterStore.allCountNotReadTotal).toBe(3));
  const everything = () => {
    const { store: _, ...messages } = messageCenterStore;
    const { store: __, ...user } = userStore;
    const { store: ___, ...authority } = authorityStore;
    return JSON.stringify([messages, user, authority, { ...localStorage }]);
  };
  expect(everything().match(/王敏/g)?.length).toBeGreaterThan(8);

  mockPlatform({ [userInfo]: () => new Promise<object>((resolve) => (answerLate = resolve)) });
  const late = userStore.getUserInfo();
  const clearAll = jest.fn(async () => {});
  mockHost({ RNCookieManagerIOS: { clearAll } });
  await userStore.loginout();
  expect(clearAll).toHaveBeenCalled();
  answerLate(answers[userInfo]);
  await late;

  await waitFor(() => expect(everything()).not.toContain('王敏'));
  expect(homes.at(-1)).toBe('LoginView');
  expect(userStore).toMatchObject({ isRealName: true, applyEnterpriseStatus: null });
});

test('if a user logs out while a bank processes their payment, only this user sees the result, after logging in again', async () => {
  const led = async (userId: string) => {
    mockPlatform({ ...answers, [userInfo]: { data: { userId } }, [`${paths.message.getMessageGroup}${userId}`]: {} });
    await finishLogin(`T${userId}`);
    return homes.includes('+FactoringCashier');
  };
  await led('U1');
  await trackPayment({ payParam: { businessOrderNo: 'YD7' } }).sent();
  await userStore.loginout();
  expect([await led('U2'), await led('U1')]).toEqual([false, true]);
});

test.each([
  ['refuses', refused('稍后再试')],
  ['no longer recognises the session', { code: 401, ...refused('未登录') }],
  ["can't be reached", new Error('Network Error')],
  ['does not reply', () => new Promise<object>(() => {})],
])('a logout always succeeds on the phone, even if the platform %s', async (_, reply) => {
  mockPlatform({ ...answers, [paths.user.logout]: reply });
  await finishLogin('T1');
  jest.useFakeTimers();
  const end = userStore.loginout();
  await jest.advanceTimersByTimeAsync(5000);
  await end;
  expect([userStore.tokenId, homes.at(-1), box?.isVisible]).toEqual(['', 'LoginView', false]);
  expect(await AsyncStorage.getItem(cache.TOKEN_ID)).toBeNull();
});

test.each([
  [
    'if nobody is logged in, the app stores the choice for the next login',
    '',
    { role: 'qyyh', modCode: 'servicedesk' },
    {},
    'CommonPersonTab',
    'qyyh',
  ],
  ['the role type `salesman` has its own home page', 'T1', { role: 'salesman' }, {}, 'SalesmanTab', 'salesman'],
  [
    'if the platform refuses a new identity, the user stays where they are',
    'T1',
    { role: 'qyyh' },
    refused('无权限'),
    undefined,
    'qyyg',
  ],
  [
    'without a network, the user continues with the current identity',
    'T1',
    {},
    new Error('timeout'),
    'CommonEnterpriseTab',
    'qyyg',
  ],
  [
    'if the platform refuses the current identity, the user has to choose another one',
    'T1',
    {},
    refused('已离职'),
    'JoinSelectEntry',
    'qyyg',
  ],
])('choosing an identity: %s', async (_, token, choice, reply, home, role) => {
  if (reply instanceof Error || 'msg' in reply) mockPlatform({ [identity]: reply });
  mockPlatform({ [paths.passport.getButtonByClientCode]: {} });
  userStore.setTokenId(token);
  userStore.setIdentity({ role: 'qyyg', modCode: 'servicedesk' });
  inProgress = true;
  await userStore.goToRoleApp(choice);
  expect({ home: homes.at(-1), role: userStore.role, inProgress }).toEqual({ home, role, inProgress: false });
  expect(await AsyncStorage.getItem(cache.ROLE)).toBe(role);
});

test.each([
  ['dispatch', 'qyyg', 'enterprise'],
  ['driver', 'qyyh', ''],
])("if a partner company's user chooses the role %s, the platform gets the role %s", async (role, type, joinType) => {
  const asked: unknown[] = [];
  mockPlatform({
    ...answers,
    [paths.user.userLogined]: (sent: object) => (asked.push(sent), { data: [enterpriseInfo] }),
  });
  userStore.setTokenId('T1');
  userStore.setIdentity({ role: 'qyyg', modCode: 'businessPlat' });
  await userStore.goToRoleApp({ role });
  await userStore.getEnterpriseList();
  expect([userStore.role, userStore.modCode, asked]).toEqual([
    role,
    'servicedesk',
    [{ type, platform: 'servicedesk' }],
  ]);
  let offered: unknown;
  const stop = msg.listen({ 'router: goToNext': (move) => (offered = move.joinType) });
  await authorityStore.joinEnterprise();
  stop();
  expect(offered).toBe(joinType);
});

test.each([
  ['the driver keeps the company that they chose earlier', enterpriseInfo, enterpriseInfo],
  ['if the driver has not chosen a company, they act for the company that accepted them', {}, { enterpriseId: 'E9' }],
])('the company of a driver with the older role name `driver`: %s', async (_, own, present) => {
  const asked: unknown[] = [];
  const others = { ...dispatcher, type: 'qyyh', enterpriseInfo: { enterpriseId: 'E9' } };
  mockPlatform({ ...answers, [identity]: (sent: object) => (asked.push(sent), { data: others }) });
  userStore.setTokenId('T1');
  userStore.setEnterpriseInfo(own);
  await userStore.goToRoleApp({ role: 'driver' });
  await waitFor(() => expect(authorityStore.hasPermission('王敏:edit')).toBe(true));
  // The menus and permissions are the same as for any other driver.
  expect(asked).toEqual([{ type: 'qyyh', modCode: 'servicedesk', choose: false }]);
  expect(authorityStore.authorityList[0].code).toBe('home');
  expect([userStore.role, userStore.enterpriseInfo]).toEqual(['driver', present]);
});

const offline = new Error('Network Error');
test.each([
  [
    'a driver with the role `qyyh` keeps their menus',
    'refused',
    'qyyh',
    refused('暂无'),
    menus[0].children,
    '暂无企业',
  ],
  ['a driver with the role `qyyh` keeps their menus', 'lost', 'qyyh', offline, menus[0].children, '暂无企业'],
  ["an employee of a company loses the company's menus", 'refused', 'qyyg', refused('暂无'), [], '暂无企业'],
  ["an employee of a company loses the company's menus", 'lost', 'qyyg', offline, [], '企业加载失败'],
])('after choosing 我是司机, %s (request for new menus: %s)', async (_, __, role, reply, kept, enterprise) => {
  let answerLate = (_reply: object) => {};
  const renewal = () => new Promise<object>((resolve) => (answerLate = resolve));
  mockPlatform({ ...answers, [identity]: ({ choose }) => (choose ? renewal() : reply) });
  userStore.setTokenId('T1');
  userStore.setIdentity({ role, modCode: 'servicedesk' });
  authorityStore.setAuthorityList(menus[0].children);
  const former = authorityStore.reloadMenus();
  await userStore.goToRoleApp({ role: 'driver' });
  await waitFor(() => expect(authorityStore.hasPermission('王敏:edit')).toBe(true));
  answerLate({ data: { ...dispatcher, type: role } });
  await former;

  expect([userStore.role, userStore.enterpriseName]).toEqual(['driver', enterprise]);
  expect(authorityStore.authorityList).toEqual(kept);
  expect((await AsyncStorage.getItem(cache.AUTHORITY_LIST)) ?? []).toEqual(kept);
  authorityStore.haveNoEnterprise();
  expect(box?.okText).toBe(enterprise === '暂无企业' ? '加入企业' : undefined);
});

test.each([
  [
    // Until a driver is certified, the reply with the menus may not contain the driver's company.
    'a driver who has just joined a company counts as an applicant',
    'qyyh',
    'qyyh',
    undefined,
    'E1',
    'applicant',
  ],
  [
    'a user without a role who becomes a driver keeps the company that they want to drive for',
    '',
    'qyyh',
    {},
    'E1',
    'applicant',
  ],
  [
    // The reply does not say why it contains no company.
    'a driver who was removed from a company counts as an applicant, too',
    'qyyh',
    'qyyh',
    { list: [] },
    'E1',
    'applicant',
  ],
  [
    'a driver who was accepted by another company acts for the new one',
    'qyyh',
    'qyyh',
    { enterpriseId: 'E2', list: [{}] },
    'E2',
    'member',
  ],
  ['an employee who was removed from a company no longer acts for it', 'qyyg', 'qyyg', undefined, undefined, 'none'],
  [
    'a driver who becomes an employee does not keep the company that they drove for',
    'qyyh',
    'qyyg',
    { list: [] },
    undefined,
    'none',
  ],
  [
    'a user without a role who becomes an employee does not keep the company that they wanted to drive for',
    '',
    'qyyg',
    { list: [] },
    undefined,
    'none',
  ],
])("the user's company after a menu reply: %s", async (_, role, type, named, present, standing) => {
  mockPlatform({ ...answers, [identity]: { data: { ...dispatcher, type, enterpriseInfo: named } } });
  userStore.setTokenId('T1');
  userStore.setIdentity({ role, modCode: 'servicedesk' });
  userStore.setEnterpriseInfo(enterpriseInfo);
  if (type === role) await authorityStore.reloadMenus();
  else await userStore.goToRoleApp({ role: type });
  expect([userStore.enterpriseInfo.enterpriseId, userStore.membership]).toEqual([present, standing]);
  expect(userStore.hasEnterprise).toBe(standing === 'member');
});

test('a driver who joins a second company counts as a member until the platform says otherwise', async () => {
  mockPlatform({ ...answers, [identity]: { data: { ...dispatcher, type: 'qyyh', enterpriseInfo: { list: [] } } } });
  userStore.setTokenId('T1');
  userStore.setIdentity({ role: 'qyyh', modCode: 'servicedesk' });
  userStore.setEnterpriseInfo(enterpriseInfo);
  const standing = () => [userStore.enterpriseInfo.enterpriseId, userStore.membership, userStore.hasEnterprise];
  userStore.applyTo({ enterpriseId: 'E2' });
  expect(standing()).toEqual(['E2', 'member', true]);
  // The menu reply contains no company, so the new company may not have accepted the driver yet.
  await authorityStore.reloadMenus();
  expect(standing()).toEqual(['E2', 'applicant', false]);
});

// Until a driver is certified, the reply with the menus may not contain the driver's company.
test.each([
  ['the driver acts for it', 'qyyh', 'E1'],
  [
    'if the driver switches to the role of an employee before the reply arrives, the app ignores the company',
    'qyyg',
    undefined,
  ],
])('after a login, the app finds the company that a driver has applied to: %s', async (_, role, present) => {
  const own = ({ entName }: { entName?: string }) => {
    userStore.setRole(role);
    return { data: entName === '王敏的企业' ? [enterpriseInfo] : [{ enterpriseId: 'E2' }, enterpriseInfo] };
  };
  mockPlatform({
    ...answers,
    [paths.fleet.checkApply]: { data: { state: 3, enterpriseName: '王敏的企业' } },
    [paths.user.listDispatchEnterprise]: own,
  });
  userStore.setIdentity({ role: 'qyyh', modCode: 'servicedesk' });
  await userStore.getApplyEnterpriseStatus();
  expect(userStore.enterpriseInfo.enterpriseId).toBe(present);
});

test.each([
  { role: 'qyyg', modCode: 'cargoOwner' },
  { role: 'salesman', modCode: 'servicedesk' },
])('switching to another identity clears the messages and permissions of the previous one: %j', async (choice) => {
  const badges: unknown[] = [];
  mockHost({ push: { setBadge: async ({ appBadge }) => void badges.push(appBadge) } });
  mockPlatform(answers);
  await finishLogin('T1');
  await waitFor(() => expect(badges.at(-1)).toBe(3));
  await waitFor(() => expect(userStore.enterAuthority.type).toBeDefined());
  mockPlatform({
    [identity]: { data: { type: 'qyyg', platform: 'cargoOwner' } },
    [paths.passport.getButtonByClientCode]: new Error('timeout'),
    [`${paths.message.getMessageGroup}U1`]: new Error('timeout'),
    [paths.user.listTodoGroup]: new Error('timeout'),
    [paths.home.getMember]: new Error('timeout'),
  });
  await userStore.goToRoleApp(choice);
  expect([messageCenterStore.allCountNotReadTotal, badges.at(-1)]).toEqual([0, 0]);
  expect([authorityStore.hasPermission('王敏:edit'), userStore.enterAuthority]).toEqual([false, {}]);
});

test('requests that were refused because the session had expired are repeated after the next login', async () => {
  const path = paths.supply.listDepositSourceEnterpriseId;
  const { requests } = mockPlatform({ ...answers, [path]: { success: false, code: 401 } });
  const times = () => requests.filter(([one]) => one === path).length;
  await userStore.listDepositSourceEnterpriseId();
  store.retryFailedRequests();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(times()).toBe(1);
  const { requests: later } = mockPlatform({
    [path]: { data: [2001] },
    [identity]: () => new Promise<never>(() => {}),
  });
  let givenUp = new AbortController();
  msg.on('app:hold', (held) => (givenUp = held.controller));
  withPageLock(() => finishLogin('T1')).catch(() => {});
  await waitFor(() => expect(later.map(([one]) => one)).toContain(identity));
  // The home page is slow, and the user stops waiting for it.
  givenUp.abort();
  await waitFor(() => expect(userStore.specialEnterpriseIdList).toEqual(['2001']));
});

test.each([
  ['confirms the message at once', true],
  ['has not seen the message yet', false],
])('the message about an expired session does not end the next session: the user %s', async (_, isAnswered) => {
  let admit = () => {};
  const admitted = new Promise<void>((resolve) => (admit = resolve));
  mockPlatform({ ...answers, [paths.home.findDefContentInfo]: { success: false, code: 401 } });
  const login = withPageLock(async () => {
    await admitted;
    await finishLogin('T2');
  });
  login.catch(() => {});
  await api.home.findDefContentInfo();
  expect(box?.text).toBe('您的账号信息已失效，请登录');
  if (isAnswered) box?.okFn?.();
  admit();
  await waitFor(() => expect(homes.at(-1)).toBe('CommonEnterpriseTab'));
  expect([userStore.tokenId, box?.isVisible, tips]).toEqual(['T2', false, []]);
});

test('opens the home page as soon as a user without a role receives one', async () => {
  jest.useFakeTimers();
  let roles: object[] = [];
  mockPlatform({ ...answers, [paths.user.queryUserRoleType]: () => ({ data: roles }) });
  userStore.setTokenId('T1');
  const timer = userStore.loopCheckRole();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(homes).toEqual([]);
  roles = [{ enterpriseId: 'E1' }];
  await jest.advanceTimersByTimeAsync(120_000);
  expect(homes).toEqual(['CommonEnterpriseTab']);
  clearInterval(timer);
});

test('the certification page opens only if the user has chosen the identity that requires it', async () => {
  jest.useFakeTimers();
  const needsMore = { success: false, code: 1001, msg: '请先认证' };
  mockPlatform({ [identity]: needsMore, [paths.user.queryUserRoleType]: { data: [{}] } });
  userStore.setTokenId('T1');
  userStore.setIdentity({ role: 'qyyh', modCode: 'servicedesk' });
  await userStore.goToRoleApp({ role: 'qyyh', modCode: 'servicedesk' });
  expect(homes.splice(0).slice(-2)).toEqual(['JoinSelectEntry', '+CertiProgressGlobal']);

  // Here, the app itself finds out that the user has a new role.
  userStore.setRole();
  const timer = userStore.loopCheckRole();
  await jest.advanceTimersByTimeAsync(120_000);
  expect([...new Set(homes)]).toEqual(['JoinSelectEntry']);
  clearInterval(timer);
});

test('if the platform refuses to switch to another company, the session keeps the previous one', async () => {
  mockPlatform(answers);
  await finishLogin('T1');
  mockPlatform({ [identity]: refused('您已退出该企业') });
  expect(await userStore.switchEnterprise({ enterpriseId: 'E2' })).toBe(false);
  expect(userStore.enterpriseInfo).toEqual(enterpriseInfo);
  expect(await AsyncStorage.getItem(cache.ENTERPRISE_INFO)).toEqual(enterpriseInfo);
});

test.each([
  ['a linked account logs in', { data: 'T9' }, 'CommonEnterpriseTab', { unionId: 'of C1' }],
  ['an unknown account has to be linked to a mobile number', { data: null }, '+WechatBindMobile', { unionId: 'of C1' }],
  [
    'an unknown account whose id is returned as a plain string has to be linked, too',
    { data: null },
    '+WechatBindMobile',
    'of C1',
  ],
  ['a broken connection is reported', new Error('timeout'), undefined, { unionId: 'of C1' }],
])('login with WeChat: %s', async (_, login, place, account) => {
  mockPlatform({
    ...answers,
    [paths.user.getUnionID]: ({ code }) => (code === 'C1' ? { data: account } : refused('')),
    [paths.user.weixinLoginByCode]: login,
  });
  inProgress = true;
  await userStore.getUnionID('C1');
  expect({ place: homes.at(-1), inProgress, unionId: userStore.unionId }).toEqual({
    place,
    inProgress: false,
    unionId: 'of C1',
  });
});
