/*
 * Checks a user's session from login to logout, across the stores, the navigation and the phone's
 * storage. A test sets the platform's replies with `mockPlatform`, calls `finishLogin` or a method
 * of a store, and compares what the user would see with what the stores and the phone hold. The
 * listeners below record opened pages, short messages, the dialog and the progress message. These
 * records and the stores are shared by the tests, so `beforeEach` ends the previous session and
 * then empties the records. Much of the data loads in the background after a page has opened,
 * which is why many checks wait for it.
 */
import { waitFor } from '@testing-library/react';

import { api } from '@/app/api';
import { mockHost } from '@/app/host';
import { msg, type RootEvents, withPageLock } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { mockPlatform, paths } from '@/test';

import { endSession, finishLogin, store } from '.';
import { trackPayment } from './payments';

const { authorityStore, messageCenterStore, userStore } = store;

let openedRoutes: unknown[] = [];
let toasts: unknown[] = [];
let dialog: RootEvents['app:messageBox'] | undefined;
let isProgressVisible = false;
msg.on('router: reset', ({ routeName }) => openedRoutes.push(routeName));
// The plus sign marks a page opened on top of the current one. Names without it come from a reset
// of the navigation.
msg.on('router: goToNext', ({ routeName }) => openedRoutes.push(`+${routeName}`));
msg.on('app:tip', ({ text }) => toasts.push(text));
// Keeps the last payload even after the message has been hidden, so tests look at `isVisible` to
// learn whether it is still open.
msg.on('app:messageBox', (payload) => (dialog = payload));
msg.on('app:selfTip', ({ isVisible }) => (isProgressVisible = isVisible));

beforeEach(() => {
  // Comes before the records are emptied, so that anything the end of the old session reports does
  // not count for the next test.
  endSession();
  // The login test expects its identity request to have an empty `modCode`, so no value may remain
  // from an earlier test.
  userStore.setModCode();
  openedRoutes = [];
  toasts = [];
  dialog = undefined;
  isProgressVisible = false;
});

const identityPath = paths.passport.listModSysByUserId;
const userInfoPath = paths.user.getUserInfo;
/**
 * The user's name appears in the menus, the company, the messages, the permissions and other
 * replies. The logout test searches for it to find data that was left behind, so new kinds of user
 * data in these replies should contain it too.
 */
const menuTree = [{ children: [{ code: 'home', name: '王敏的菜单' }] }];
const enterpriseInfo = { enterpriseId: 'E1', entName: '王敏的企业', list: [{ type: 'qyyg', platform: 'servicedesk' }] };
const staffIdentity = { modSysTree: menuTree, enterpriseInfo, type: 'qyyg', platform: 'servicedesk' };
const messageGroup = { groupName: '王敏的消息', notReadCount: 2 };
/**
 * A refusal is a reply that arrived and says no. An `Error` as a reply stands for a lost
 * connection, which the app treats differently.
 */
const refuse = (text: string) => ({ success: false, msg: text });

/** The replies to the requests that a login and a logout send. */
const sessionReplies = {
  [userInfoPath]: { data: { userId: 'U1', name: '王敏' } },
  [identityPath]: { data: staffIdentity },
  [paths.passport.getButtonByClientCode]: { data: ['王敏:edit'] },
  [paths.basicdata.getKeysByCode]: refuse(''),
  [`${paths.message.getMessageGroup}U1`]: { data: [messageGroup] },
  [paths.user.listTodoGroup]: { data: [{ ...messageGroup, notReadCount: 1 }] },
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
  const { requests } = mockPlatform({ ...sessionReplies, [paths.user.addUserDeal]: {} });

  await finishLogin('T1', [{ dealCode: 'privacy_policy' }]);

  expect(openedRoutes).toEqual(['CommonEnterpriseTab']);
  // Empty fields leave the choice of the identity to the platform. The role and `modCode` checked
  // below come from its reply.
  expect(requests.find(([path]) => path === identityPath)?.[1]).toEqual({ type: '', modCode: '', choose: true });
  // The consent has to be the first request of the login, before any data of the user is loaded.
  expect(requests[0]).toEqual([paths.user.addUserDeal, [{ dealCode: 'privacy_policy' }]]);
  // The badge adds up both sources: 2 unread messages and 1 to-do item make 3.
  await waitFor(() => expect(badges.at(-1)).toBe(3));
  expect(authorityStore.authorityList[0].code).toBe('home');
  // The platform granted only the second of these two permissions, so one match is enough.
  expect(authorityStore.hasPermission('cost:edit', '王敏:edit')).toBe(true);
  expect(userStore).toMatchObject({ role: 'qyyg', modCode: 'servicedesk', isRealName: false });
  const storedEntries = await AsyncStorage.multiGetItem([cache.TOKEN_ID, cache.ROLE, cache.ENTERPRISE_INFO]);
  expect(storedEntries).toEqual({ token_id: 'T1', role: 'qyyg', enterprise_info: enterpriseInfo });
});

const consentPath = paths.user.addUserDeal;
const userInfoErrorText = '登录用户信息异常，请重新登录';
// Each row holds a name, the replies that differ from a normal login, the expected short messages,
// the text of the dialog, and the opened pages. If no page is expected, the login has to be
// undone. A user without an identity stays logged in and gets to the page for joining a company.
test.each([
  ['the platform does not record the consent', { [consentPath]: refuse('协议已更新') }, ['协议已更新'], undefined, []],
  ["the user can't be loaded", { [userInfoPath]: refuse('账号已停用') }, [], '账号已停用', []],
  [
    'the connection breaks',
    { [userInfoPath]: new Error('Network Error') },
    ['网络异常，请稍后重试'],
    userInfoErrorText,
    [],
  ],
  [
    'the platform refuses the identity',
    { [identityPath]: refuse('无此身份') },
    ['无此身份'],
    undefined,
    ['JoinSelectEntry'],
  ],
  ['the platform returns no identity', { [identityPath]: { data: {} } }, [], undefined, ['JoinSelectEntry']],
])(
  'if %s, the login progress message disappears',
  async (_, failure, expectedToasts, expectedDialog, expectedRoutes) => {
    mockPlatform({ ...sessionReplies, [consentPath]: {}, ...failure });
    isProgressVisible = true;
    await finishLogin('T1', [{ dealCode: 'privacy_policy' }]);
    // Short messages with an empty text show the user nothing, so they don't count.
    const visibleToasts = toasts.filter(Boolean);
    expect({
      visibleToasts,
      dialog: dialog?.text,
      openedRoutes,
      isProgressVisible,
      isLoggedIn: Boolean(userStore.tokenId),
    }).toEqual({
      visibleToasts: expectedToasts,
      dialog: expectedDialog,
      openedRoutes: expectedRoutes,
      isProgressVisible: false,
      isLoggedIn: expectedRoutes.length > 0,
    });
    // The phone has to agree with the store. A token left in storage after a failed login would
    // outlive the session that was given up.
    expect(Boolean(await AsyncStorage.getItem(cache.TOKEN_ID))).toBe(expectedRoutes.length > 0);
  },
);

test.each([consentPath, userInfoPath, identityPath])(
  'a login opens the home page even if the first reply to %s is lost',
  async (path) => {
    const loginReplies: Record<string, object> = { ...sessionReplies, [consentPath]: {} };
    let hasFailed = false;
    // The first call sets the flag and returns the error, and later calls return the normal reply.
    // So the login succeeds only if it repeats the lost request itself.
    const getReply = () => (hasFailed ? loginReplies[path] : ((hasFailed = true), new Error('Network Error')));
    mockPlatform({ ...loginReplies, [path]: getReply });
    await finishLogin('T1', [{ dealCode: 'privacy_policy' }]);
    expect(openedRoutes).toEqual(['CommonEnterpriseTab']);
  },
);

test('does not repeat a lost request for an identity after the user has chosen another one', async () => {
  let failRequest = () => {};
  // The function passed to `Promise` runs at once, so `failRequest` is ready before the first
  // request is sent. The promise resolves with an `Error` instead of rejecting, because that is
  // how a reply stands for a lost connection here.
  const lateFailure = new Promise<Error>((resolve) => (failRequest = () => resolve(new Error('Network Error'))));
  const { requests } = mockPlatform({
    ...sessionReplies,
    [identityPath]: ({ type }) => (type === 'qyyh' ? lateFailure : { data: staffIdentity }),
  });
  userStore.setTokenId('T1');
  const firstSwitch = userStore.goToRoleApp({ role: 'qyyh', modCode: 'servicedesk' });
  await userStore.goToRoleApp({ role: 'qyyg', modCode: 'servicedesk' });
  failRequest();
  await firstSwitch;
  // A repeat of the outdated request would appear as a second `qyyh` in this list.
  expect(requests.filter(([path]) => path === identityPath).map(([, { type }]) => type)).toEqual(['qyyh', 'qyyg']);
  expect(userStore.role).toBe('qyyg');
});

test("a logout removes all of the user's data from the stores and the phone, and late replies don't bring it back", async () => {
  let sendLateReply = (_: object) => {};
  // With the type `qyyh`, the login also loads the driver's certificate, so there is more data to
  // remove.
  mockPlatform({ ...sessionReplies, [identityPath]: { data: { ...staffIdentity, type: 'qyyh' } } });
  await finishLogin('T王敏');
  // `finishLogin` does not wait for this data. Without the two waits, the logout could start
  // before there is anything to remove.
  await waitFor(() => expect(userStore.driverCert.reason).toBeTruthy());
  await waitFor(() => expect(messageCenterStore.allCountNotReadTotal).toBe(3));
  // Puts the data of the three stores and the phone's storage into one string. The `store`
  // property is left out of each copy, so that only the store's own fields are searched.
  const serializeUserData = () => {
    const { store: _, ...messages } = messageCenterStore;
    const { store: __, ...user } = userStore;
    const { store: ___, ...authority } = authorityStore;
    return JSON.stringify([messages, user, authority, { ...localStorage }]);
  };
  // Makes sure that the data really arrived. Otherwise the search after the logout would succeed
  // even if nothing had been loaded.
  expect(serializeUserData().match(/王敏/g)?.length).toBeGreaterThan(8);

  mockPlatform({ [userInfoPath]: () => new Promise<object>((resolve) => (sendLateReply = resolve)) });
  // Sent while the user is still logged in, but answered only after the logout. The reply belongs
  // to a session that has ended, so the stores must ignore it.
  const lateRequest = userStore.getUserInfo();
  const clearAll = jest.fn(async () => {});
  mockHost({ RNCookieManagerIOS: { clearAll } });
  await userStore.loginout();
  expect(clearAll).toHaveBeenCalled();
  sendLateReply(sessionReplies[userInfoPath]);
  await lateRequest;

  await waitFor(() => expect(serializeUserData()).not.toContain('王敏'));
  expect(openedRoutes.at(-1)).toBe('LoginView');
  // These are the values without a user. During the session, `isRealName` was false, because the
  // certification had the state 2.
  expect(userStore).toMatchObject({ isRealName: true, applyEnterpriseStatus: null });
});

test('if a user logs out while a bank processes their payment, only this user sees the result, after logging in again', async () => {
  const logInAndCheckPayment = async (userId: string) => {
    mockPlatform({
      ...sessionReplies,
      [userInfoPath]: { data: { userId } },
      [`${paths.message.getMessageGroup}${userId}`]: {},
    });
    await finishLogin(`T${userId}`);
    return openedRoutes.includes('+FactoringCashier');
  };
  await logInAndCheckPayment('U1');
  // The payment is sent but not ended, so its record keeps the params of the payment page and
  // counts as unseen.
  await trackPayment({ payParam: { businessOrderNo: 'YD7' } }).sent();
  await userStore.loginout();
  // `openedRoutes` is not emptied between these logins, so U2 has to come first. After U1's login,
  // the payment page would stay in the list and the check for U2 would find it.
  expect([await logInAndCheckPayment('U2'), await logInAndCheckPayment('U1')]).toEqual([false, true]);
});

test.each([
  ['refuses', refuse('稍后再试')],
  ['no longer recognises the session', { code: 401, ...refuse('未登录') }],
  ["can't be reached", new Error('Network Error')],
  ['does not reply', () => new Promise<object>(() => {})],
])('a logout always succeeds on the phone, even if the platform %s', async (_, reply) => {
  mockPlatform({ ...sessionReplies, [paths.user.logout]: reply });
  await finishLogin('T1');
  // Only now, so that the login before it runs with real timers.
  jest.useFakeTimers();
  const logout = userStore.loginout();
  // In the last row, the request for the logout stays open for good. The logout must give up
  // waiting within these 5 seconds, or the next line would hang.
  await jest.advanceTimersByTimeAsync(5000);
  await logout;
  // `isVisible` must be false and not undefined, so the logout has to hide the message box even if
  // none was open. In the row with code 401, a message about the expired session could otherwise
  // cover the login page.
  expect([userStore.tokenId, openedRoutes.at(-1), dialog?.isVisible]).toEqual(['', 'LoginView', false]);
  expect(await AsyncStorage.getItem(cache.TOKEN_ID)).toBeNull();
});

// Each row holds a name, the token, the chosen identity, the platform's reply, the expected home
// page and the expected role. An empty choice means that the user continues with the current
// identity. This decides what a refusal does: a refused new identity changes nothing, but a
// refused current one sends the user to choose again.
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
    refuse('无权限'),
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
    refuse('已离职'),
    'JoinSelectEntry',
    'qyyg',
  ],
])('choosing an identity: %s', async (_, token, selectedIdentity, identityReply, expectedHome, role) => {
  // Only failures are set as a reply here. The rows with an empty object set none for the
  // identity.
  if (identityReply instanceof Error || 'msg' in identityReply) mockPlatform({ [identityPath]: identityReply });
  mockPlatform({ [paths.passport.getButtonByClientCode]: {} });
  userStore.setTokenId(token);
  userStore.setIdentity({ role: 'qyyg', modCode: 'servicedesk' });
  isProgressVisible = true;
  await userStore.goToRoleApp(selectedIdentity);
  expect({ home: openedRoutes.at(-1), role: userStore.role, isProgressVisible }).toEqual({
    home: expectedHome,
    role,
    isProgressVisible: false,
  });
  // The phone must hold the same role as the store, so a refused identity must not be stored
  // either.
  expect(await AsyncStorage.getItem(cache.ROLE)).toBe(role);
});

test.each([
  ['dispatch', 'qyyg', 'enterprise'],
  ['driver', 'qyyh', ''],
])("if a partner company's user chooses the role %s, the platform gets the role %s", async (role, type, joinType) => {
  const sentFields: unknown[] = [];
  mockPlatform({
    ...sessionReplies,
    [paths.user.userLogined]: (fields: object) => (sentFields.push(fields), { data: [enterpriseInfo] }),
  });
  userStore.setTokenId('T1');
  userStore.setIdentity({ role: 'qyyg', modCode: 'businessPlat' });
  await userStore.goToRoleApp({ role });
  await userStore.getEnterpriseList();
  // The store keeps the role that the user chose, such as `dispatch`. Only the request contains
  // the translated one, `qyyg`, and `businessPlat` has been replaced with `servicedesk`.
  expect([userStore.role, userStore.modCode, sentFields]).toEqual([
    role,
    'servicedesk',
    [{ type, platform: 'servicedesk' }],
  ]);
  let offeredJoinType: unknown;
  const unsubscribe = msg.listen({ 'router: goToNext': (navigation) => (offeredJoinType = navigation.joinType) });
  await authorityStore.goToJoinEnterprise();
  unsubscribe();
  expect(offeredJoinType).toBe(joinType);
});

test.each([
  ['the driver keeps the company that they chose earlier', enterpriseInfo, enterpriseInfo],
  ['if the driver has not chosen a company, they act for the company that accepted them', {}, { enterpriseId: 'E9' }],
])('the company of a driver with the older role name `driver`: %s', async (_, enterprise, expectedEnterprise) => {
  const sentFields: unknown[] = [];
  // The reply names company E9, while the driver may have chosen E1 earlier. So the id shows
  // whether the app kept the choice or took over the company from the reply.
  const otherIdentity = { ...staffIdentity, type: 'qyyh', enterpriseInfo: { enterpriseId: 'E9' } };
  mockPlatform({
    ...sessionReplies,
    [identityPath]: (fields: object) => (sentFields.push(fields), { data: otherIdentity }),
  });
  userStore.setTokenId('T1');
  userStore.setEnterpriseInfo(enterprise);
  await userStore.goToRoleApp({ role: 'driver' });
  // The driver's page opens without waiting for menus and permissions, so they may arrive later.
  await waitFor(() => expect(authorityStore.hasPermission('王敏:edit')).toBe(true));
  // The menus and permissions are the same as for any other driver.
  expect(sentFields).toEqual([{ type: 'qyyh', modCode: 'servicedesk', choose: false }]);
  expect(authorityStore.authorityList[0].code).toBe('home');
  expect([userStore.role, userStore.enterpriseInfo]).toEqual(['driver', expectedEnterprise]);
});

const networkError = new Error('Network Error');
// The second column tells how the request for the driver's menus fails. Menus that belong to a
// driver may stay, because they are the same for both driver roles. Menus of an employee have to
// go, even if nothing replaces them.
test.each([
  [
    'a driver with the role `qyyh` keeps their menus',
    'refused',
    'qyyh',
    refuse('暂无'),
    menuTree[0].children,
    '暂无企业',
  ],
  ['a driver with the role `qyyh` keeps their menus', 'lost', 'qyyh', networkError, menuTree[0].children, '暂无企业'],
  ["an employee of a company loses the company's menus", 'refused', 'qyyg', refuse('暂无'), [], '暂无企业'],
  ["an employee of a company loses the company's menus", 'lost', 'qyyg', networkError, [], '企业加载失败'],
])(
  'after choosing 我是司机, %s (request for new menus: %s)',
  async (_, __, role, reply, expectedMenus, expectedName) => {
    let sendLateReply = (_reply: object) => {};
    const createLateReply = () => new Promise<object>((resolve) => (sendLateReply = resolve));
    // Tells the two requests apart: the reload for the previous identity has `choose` set and
    // stays open, while the request for the driver's menus fails at once.
    mockPlatform({ ...sessionReplies, [identityPath]: ({ choose }) => (choose ? createLateReply() : reply) });
    userStore.setTokenId('T1');
    userStore.setIdentity({ role, modCode: 'servicedesk' });
    authorityStore.setAuthorityList(menuTree[0].children);
    const menuReload = authorityStore.reloadMenusAndEnterprise();
    await userStore.goToRoleApp({ role: 'driver' });
    await waitFor(() => expect(authorityStore.hasPermission('王敏:edit')).toBe(true));
    // The reply for the previous identity arrives after the user has become a driver. It must not
    // bring back the old role, menus or company.
    sendLateReply({ data: { ...staffIdentity, type: role } });
    await menuReload;

    expect([userStore.role, userStore.enterpriseName]).toEqual(['driver', expectedName]);
    expect(authorityStore.authorityList).toEqual(expectedMenus);
    // Removed menus may be missing from the storage altogether, which counts as an empty list
    // here.
    expect((await AsyncStorage.getItem(cache.AUTHORITY_LIST)) ?? []).toEqual(expectedMenus);
    authorityStore.haveNoEnterprise();
    // The offer to join a company appears only if it is known that there is none. After a lost
    // request, the user may well have one, so there is no such button.
    expect(dialog?.okText).toBe(expectedName === '暂无企业' ? '加入企业' : undefined);
  },
);

// Each row holds a name, the role before the reply, the type in the reply, the company in the
// reply, and the expected company and membership. The user starts with company E1 in each case.
// Whether E1 survives a reply without a company depends on the new role: a driver keeps it as an
// applicant, and an employee loses it.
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
])(
  "the user's company after a menu reply: %s",
  async (_, role, type, returnedEnterprise, expectedId, expectedMembership) => {
    mockPlatform({
      ...sessionReplies,
      [identityPath]: { data: { ...staffIdentity, type, enterpriseInfo: returnedEnterprise } },
    });
    userStore.setTokenId('T1');
    userStore.setIdentity({ role, modCode: 'servicedesk' });
    userStore.setEnterpriseInfo(enterpriseInfo);
    // With an unchanged role, the reply comes from a plain reload. Otherwise it comes from a
    // switch to the new role.
    if (type === role) await authorityStore.reloadMenusAndEnterprise();
    else await userStore.goToRoleApp({ role: type });
    expect([userStore.enterpriseInfo.enterpriseId, userStore.membership]).toEqual([expectedId, expectedMembership]);
    // An applicant has a company id too, so the id alone does not show that the user belongs to
    // the company.
    expect(userStore.hasEnterprise).toBe(expectedMembership === 'member');
  },
);

test('a driver who joins a second company counts as a member until the platform says otherwise', async () => {
  mockPlatform({
    ...sessionReplies,
    [identityPath]: { data: { ...staffIdentity, type: 'qyyh', enterpriseInfo: { list: [] } } },
  });
  userStore.setTokenId('T1');
  userStore.setIdentity({ role: 'qyyh', modCode: 'servicedesk' });
  userStore.setEnterpriseInfo(enterpriseInfo);
  const getMembershipFields = () => [
    userStore.enterpriseInfo.enterpriseId,
    userStore.membership,
    userStore.hasEnterprise,
  ];
  userStore.setDriverEnterprise({ enterpriseId: 'E2' });
  // The choice itself counts as membership at first, without a reply from the platform.
  expect(getMembershipFields()).toEqual(['E2', 'member', true]);
  // The menu reply contains no company, so the new company may not have accepted the driver yet.
  await authorityStore.reloadMenusAndEnterprise();
  expect(getMembershipFields()).toEqual(['E2', 'applicant', false]);
});

// Until a driver is certified, the reply with the menus may not contain the driver's company.
test.each([
  ['the driver acts for it', 'qyyh', 'E1'],
  [
    'if the driver switches to the role of an employee before the reply arrives, the app ignores the company',
    'qyyg',
    undefined,
  ],
])('after a login, the app finds the company that a driver has applied to: %s', async (_, role, expectedId) => {
  // Changes the role at the moment when the list of companies is requested, as if the user had
  // switched meanwhile. In the first row, the role stays the same.
  const switchRoleAndReply = ({ entName }: { entName?: string }) => {
    userStore.setRole(role);
    // A search by name returns only the right company. Without the name, E2 comes first, so code
    // that simply takes the first entry would choose the wrong company.
    return { data: entName === '王敏的企业' ? [enterpriseInfo] : [{ enterpriseId: 'E2' }, enterpriseInfo] };
  };
  mockPlatform({
    ...sessionReplies,
    [paths.fleet.checkApply]: { data: { state: 3, enterpriseName: '王敏的企业' } },
    [paths.user.listDispatchEnterprise]: switchRoleAndReply,
  });
  userStore.setIdentity({ role: 'qyyh', modCode: 'servicedesk' });
  await userStore.getApplyEnterpriseStatus();
  expect(userStore.enterpriseInfo.enterpriseId).toBe(expectedId);
});

test.each([
  { role: 'qyyg', modCode: 'cargoOwner' },
  { role: 'salesman', modCode: 'servicedesk' },
])(
  'switching to another identity clears the messages and permissions of the previous one: %j',
  async (selectedIdentity) => {
    const badges: unknown[] = [];
    mockHost({ push: { setBadge: async ({ appBadge }) => void badges.push(appBadge) } });
    mockPlatform(sessionReplies);
    await finishLogin('T1');
    await waitFor(() => expect(badges.at(-1)).toBe(3));
    // Waits for the member data of the old identity, so that the check for an empty object at the
    // end proves that it was removed.
    await waitFor(() => expect(userStore.enterAuthority.type).toBeDefined());
    // The requests of the new identity for messages, permissions and member data time out. So the
    // old values can't be replaced by new ones, and only clearing them gives the expected result.
    mockPlatform({
      [identityPath]: { data: { type: 'qyyg', platform: 'cargoOwner' } },
      [paths.passport.getButtonByClientCode]: new Error('timeout'),
      [`${paths.message.getMessageGroup}U1`]: new Error('timeout'),
      [paths.user.listTodoGroup]: new Error('timeout'),
      [paths.home.getMember]: new Error('timeout'),
    });
    await userStore.goToRoleApp(selectedIdentity);
    // The badge on the app's icon has to drop from 3 to 0 together with the count in the store.
    expect([messageCenterStore.allCountNotReadTotal, badges.at(-1)]).toEqual([0, 0]);
    expect([authorityStore.hasPermission('王敏:edit'), userStore.enterAuthority]).toEqual([false, {}]);
  },
);

test('requests that were refused because the session had expired are repeated after the next login', async () => {
  const path = paths.supply.listDepositSourceEnterpriseId;
  const { requests } = mockPlatform({ ...sessionReplies, [path]: { success: false, code: 401 } });
  const countRequests = () => requests.filter(([requestPath]) => requestPath === path).length;
  await userStore.listDepositSourceEnterpriseId();
  store.retryFailedRequests();
  await new Promise((resolve) => setTimeout(resolve, 20));
  // As long as nobody has logged in again, a repeat would be refused too, so the request waits for
  // the next login.
  expect(countRequests()).toBe(1);
  const { requests: laterRequests } = mockPlatform({
    [path]: { data: [2001] },
    // Keeps the login from reaching the home page, so that the repeat can't depend on that page
    // having opened.
    [identityPath]: () => new Promise<never>(() => {}),
  });
  let controller = new AbortController();
  // `withPageLock` announces its task with a controller. The test keeps it in order to cancel the
  // wait, as a user would.
  msg.on('app:taskStarted', (task) => (controller = task.controller));
  withPageLock(() => finishLogin('T1')).catch(() => {});
  // The login has to get as far as the identity request before it is cancelled. An earlier abort
  // would test a different situation.
  await waitFor(() => expect(laterRequests.map(([requestPath]) => requestPath)).toContain(identityPath));
  // The home page is slow, and the user stops waiting for it.
  controller.abort();
  // The platform returned the number 2001, and the store holds it as a string.
  await waitFor(() => expect(userStore.specialEnterpriseIdList).toEqual(['2001']));
});

test.each([
  ['confirms the message at once', true],
  ['has not seen the message yet', false],
])('the message about an expired session does not end the next session: the user %s', async (_, isConfirmed) => {
  let continueLogin = () => {};
  const continuePromise = new Promise<void>((resolve) => (continueLogin = resolve));
  mockPlatform({ ...sessionReplies, [paths.salesman.getTruckType]: { success: false, code: 401 } });
  // The login already holds the page lock, but waits for `continueLogin`. This leaves time for a
  // request of the old session to be refused in between.
  const login = withPageLock(async () => {
    await continuePromise;
    await finishLogin('T2');
  });
  login.catch(() => {});
  await api.salesman.getTruckType();
  expect(dialog?.text).toBe('您的账号信息已失效，请登录');
  // Confirming the message normally belongs to the end of the old session. Here, a new login is
  // already running, and it must go on.
  if (isConfirmed) dialog?.okFn?.();
  continueLogin();
  await waitFor(() => expect(openedRoutes.at(-1)).toBe('CommonEnterpriseTab'));
  // The new token is still there, and the old message has disappeared by itself even if the user
  // did not confirm it.
  expect([userStore.tokenId, dialog?.isVisible, toasts]).toEqual(['T2', false, []]);
});

test('opens the home page as soon as a user without a role receives one', async () => {
  jest.useFakeTimers();
  let roles: object[] = [];
  mockPlatform({ ...sessionReplies, [paths.user.queryUserRoleType]: () => ({ data: roles }) });
  userStore.setTokenId('T1');
  const timer = userStore.loopCheckRole();
  // The role check runs during this minute but finds an empty list, so no page may open.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(openedRoutes).toEqual([]);
  // The reply reads this variable at each request, so the next check finds the new role.
  roles = [{ enterpriseId: 'E1' }];
  await jest.advanceTimersByTimeAsync(120_000);
  expect(openedRoutes).toEqual(['CommonEnterpriseTab']);
  // Stops the repeated check, which would otherwise go on after the test.
  clearInterval(timer);
});

test('the certification page opens only if the user has chosen the identity that requires it', async () => {
  jest.useFakeTimers();
  const certificationReply = { success: false, code: 1001, msg: '请先认证' };
  mockPlatform({ [identityPath]: certificationReply, [paths.user.queryUserRoleType]: { data: [{}] } });
  userStore.setTokenId('T1');
  userStore.setIdentity({ role: 'qyyh', modCode: 'servicedesk' });
  await userStore.goToRoleApp({ role: 'qyyh', modCode: 'servicedesk' });
  // `splice(0)` returns the opened pages and empties the list at the same time, so the second half
  // of the test starts without them.
  expect(openedRoutes.splice(0).slice(-2)).toEqual(['JoinSelectEntry', '+CertiProgressGlobal']);

  // Here, the app itself finds out that the user has a new role.
  userStore.setRole();
  const timer = userStore.loopCheckRole();
  await jest.advanceTimersByTimeAsync(120_000);
  // The check may run several times in two minutes and open the same page again, so duplicates are
  // removed. What matters is that the certification page is missing.
  expect([...new Set(openedRoutes)]).toEqual(['JoinSelectEntry']);
  clearInterval(timer);
});

test('if the platform refuses to switch to another company, the session keeps the previous one', async () => {
  mockPlatform(sessionReplies);
  await finishLogin('T1');
  mockPlatform({ [identityPath]: refuse('您已退出该企业') });
  expect(await userStore.switchEnterprise({ enterpriseId: 'E2' })).toBe(false);
  expect(userStore.enterpriseInfo).toEqual(enterpriseInfo);
  // The refused company must not reach the phone's storage either, or the stored company would
  // differ from the one in the session.
  expect(await AsyncStorage.getItem(cache.ENTERPRISE_INFO)).toEqual(enterpriseInfo);
});

// Each row holds a name, the reply to the login, the expected page, and the account data for the
// code. The platform returns the account's id either in an object or as a plain string, and both
// have to give the same `unionId`. A reply without a token means that the account is not linked
// yet.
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
])('login with WeChat: %s', async (_, loginReply, expectedRoute, accountData) => {
  mockPlatform({
    ...sessionReplies,
    // Only the code C1 is accepted, so the test also shows that `getUnionID` passes its argument
    // on to the platform.
    [paths.user.getUnionID]: ({ code }) => (code === 'C1' ? { data: accountData } : refuse('')),
    [paths.user.weixinLoginByCode]: loginReply,
  });
  isProgressVisible = true;
  await userStore.getUnionID('C1');
  // The id stays in the store in all four cases, even if the login itself fails, and the progress
  // message disappears each time.
  expect({ route: openedRoutes.at(-1), isProgressVisible, unionId: userStore.unionId }).toEqual({
    route: expectedRoute,
    isProgressVisible: false,
    unionId: 'of C1',
  });
});
