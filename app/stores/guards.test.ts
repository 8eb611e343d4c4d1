/*
 * Checks where the store sends a user who opens a page or menu entry, which text appears instead
 * if a login, company, certification or permission is missing, and how an application to join a
 * company is withdrawn. The tests call the shared `store`, while `mockPlatform` supplies the
 * platform's replies. Listeners on `msg` collect route names, dialog texts and tips in `events`,
 * in the order in which they occur. The store, `events` and the last dialog's handlers live on
 * between tests, so a test has to set the user fields it relies on and reset or slice `events`
 * before comparing.
 */
import { waitFor } from '@testing-library/react';
import { autorun } from 'mobx';

import { msg } from '@/app/navigation';
import { driverSessionReplies, mockPlatform, paths } from '@/test';

import { type AuthorityStore, type MenuEntry, store } from '.';

const joinText = '您暂无所属企业，请先加入企业';
const certifyText = '您还未完成实名认证，请先认证';
const forbiddenText = '您暂无该功能权限';

/**
 * Tests empty this by assigning a new array. That works because the listeners look up the variable
 * on each push instead of holding on to one array.
 */
let events: unknown[] = [];
msg.on('router: goToNext', ({ routeName }) => events.push(routeName));
/** The handlers of the last dialog's coloured button, and of the other one. */
let confirmDialog: (() => unknown) | undefined;
let tapSecondButton: (() => unknown) | undefined;
msg.on('app:messageBox', ({ text, okFn, cancelFn }) => {
  events.push(text);
  // Each dialog replaces both handlers, possibly with `undefined`, hence the `?.()` calls. If a
  // handler opens another dialog, calling `confirmDialog` again presses the button of the new one.
  [confirmDialog, tapSecondButton] = [okFn, cancelFn];
});
msg.on('app:tip', ({ text }) => events.push(text));

const list = [{ type: 'qyyg', platform: 'servicedesk' }];
/**
 * `nobody` lacks both token and company, `newcomer` only the company, `unverified` only the
 * certification. As `nobody` gets `LoginView` even where a company is required too, the table also
 * fixes the order: login comes before company.
 */
const users = {
  nobody: { tokenId: '', enterpriseInfo: {}, isRealName: true },
  newcomer: { tokenId: 'T', enterpriseInfo: {}, isRealName: true },
  unverified: { tokenId: 'T', enterpriseInfo: { list }, isRealName: false },
  member: { tokenId: 'T', enterpriseInfo: { list }, isRealName: true },
};
const oilEntry: MenuEntry = { url: 'OilMain', authority: true };
const forbiddenEntry: MenuEntry = { url: 'OilMain', authority: false };

type EntryOpener = (authority: AuthorityStore) => unknown;
// The `Record` type makes a row fail type checking unless it names an outcome for each user in
// `users`.
test.each<[string, EntryOpener, Record<keyof typeof users, string>]>([
  [
    'goToAndLogin',
    (authority) => authority.goToAndLogin('OilMain'),
    { nobody: 'LoginView', newcomer: 'OilMain', unverified: 'OilMain', member: 'OilMain' },
  ],
  [
    'goToAndLoginAndEnterprise',
    (authority) => authority.goToAndLoginAndEnterprise('OilMain'),
    { nobody: 'LoginView', newcomer: joinText, unverified: 'OilMain', member: 'OilMain' },
  ],
  [
    'goToAndLoginAndRealNameAndEnterprise',
    (authority) => authority.goToAndLoginAndRealNameAndEnterprise('OilMain'),
    { nobody: 'LoginView', newcomer: joinText, unverified: certifyText, member: 'OilMain' },
  ],
  [
    'goToAndAuthority',
    (authority) => authority.goToAndAuthority(oilEntry),
    { nobody: 'OilMain', newcomer: 'OilMain', unverified: 'OilMain', member: 'OilMain' },
  ],
  [
    'goToAndAuthority without the permission',
    (authority) => authority.goToAndAuthority(forbiddenEntry),
    { nobody: 'LoginView', newcomer: forbiddenText, unverified: forbiddenText, member: forbiddenText },
  ],
  [
    'goToAndAuthorityAndRealName',
    (authority) => authority.goToAndAuthorityAndRealName(oilEntry),
    { nobody: 'LoginView', newcomer: 'OilMain', unverified: certifyText, member: 'OilMain' },
  ],
])('%s opens the route or explains what is missing', (_, openEntry, expected) => {
  for (const [name, user] of Object.entries(users)) {
    events = [];
    Object.assign(store.userStore, user);
    openEntry(store.authorityStore);
    // The one-element array also proves that nothing else happened, such as a dialog followed by
    // navigation. Nothing is awaited, so the store must emit the event synchronously. The name is
    // included so that a failure shows which user it concerns.
    expect({ [name]: events }).toEqual({ [name]: [expected[name as keyof typeof users]] });
  }
});

test.each([
  [
    "a page, with the entry's fields except `url` and `id` as params",
    { id: 'menu-7', url: 'Sources', sourceType: 1 },
    { routeName: 'Sources', sourceType: 1, authority: true },
  ],
  [
    'a web page',
    { url: 'https://shop.example/a?b=1', name: '商城' },
    { routeName: 'H5Page', url: 'https://shop.example/a?b=1', title: '商城', isTrusted: true },
  ],
  [
    'an unencrypted web page as a third-party page',
    { url: 'http://old.example' },
    { routeName: 'H5Page', url: 'http://old.example', isTrusted: undefined },
  ],
])('a menu entry opens %s', (_, entry, expected) => {
  // The listener at the top keeps only `routeName`, so this one records the whole message. `off`
  // needs the same function reference to remove it again.
  const navigations: unknown[] = [];
  const listener = (navigation: unknown) => navigations.push(navigation);
  msg.on('router: goToNext', listener);
  store.authorityStore.goToAndAuthority({ ...entry, authority: true });
  msg.off('router: goToNext', listener);
  // `toEqual` ignores properties that are `undefined`, so the third row passes whether `isTrusted`
  // is absent or `undefined`, but fails if it is `true`.
  expect(navigations).toEqual([expected]);
});

test.each([
  ['opens if nothing is missing', { need_do: [] }, ['OilMain']],
  ['opens the wizard if steps are missing', { need_do: [{ checkCode: 'DRIVER' }] }, ['CertiProgressGlobal']],
  ['shows the reason if the platform refuses', { refusal: '系统繁忙' }, ['系统繁忙']],
])('a menu entry that requires certifications %s', async (_, reply, expected) => {
  Object.assign(store.userStore, users.member);
  const failure = 'refusal' in reply && { success: false, msg: reply.refusal };
  const { requests } = mockPlatform({ [paths.user.businessPrepareFromScene]: failure || { data: reply } });
  events = [];
  await store.authorityStore.goToGlobalErrorCode('driverScene', oilEntry);
  expect(events).toEqual(expected);
  expect(requests[0][1]).toEqual({ sceneCode: 'driverScene' });
});

test('a driver who has applied to a company can join another one only after withdrawing the application', async () => {
  let applicationReply: object = { data: { state: 1, enterpriseName: '顺达物流' } };
  mockPlatform({ [paths.fleet.checkApply]: () => applicationReply, [paths.fleet.cancelApply]: {} });
  Object.assign(store.userStore, users.newcomer, { role: 'qyyh' });
  events = [];
  store.authorityStore.goToAndAuthorityAndEnterprise(oilEntry);
  // Accepts the invitation to join. The handler is awaited because it first asks the platform
  // about an application, and only then does the second dialog replace `confirmDialog`.
  await confirmDialog?.();
  // The coloured button only closes the dialog, because drivers in a hurry tap it without reading.
  await confirmDialog?.();
  expect(events).toEqual([joinText, expect.stringContaining('请联系企业人员审核')]);
  await tapSecondButton?.();
  expect(events.slice(2)).toEqual(['撤销申请成功', 'JoinEnterpriseEntry']);

  applicationReply = { success: false, msg: '系统维护中' };
  await store.authorityStore.goToJoinEnterprise();
  expect(events.slice(4)).toEqual(['系统维护中']);
});

test('an observer that reads a permission runs again when the permission changes', () => {
  const values: boolean[] = [];
  // `autorun` runs at once and again after a change to what it read: first neither code is in the
  // list, then `cost:add` is, then the list is cleared. One of the two codes is enough for `true`.
  const unsubscribe = autorun(() => values.push(store.authorityStore.hasPermission('cost:edit', 'cost:add')));
  store.authorityStore.currentButtonPermissionList = ['cost:add'];
  store.clearStore();
  unsubscribe();
  expect(values).toEqual([false, true, false]);
});

test('withdrawing an application removes the company, unless the driver already belongs to it', async () => {
  let withdrawalReply: object = { success: false, msg: '系统维护中' };
  mockPlatform({ [paths.fleet.checkApply]: { data: { state: 1 } }, [paths.fleet.cancelApply]: () => withdrawalReply });
  const { userStore } = store;
  // Returns whether the caller was allowed to go on, and the membership afterwards. A refused
  // withdrawal gives `false` and `applicant`, an accepted one `true` and `none`.
  const withdraw = async () => {
    let isAllowed = false;
    await userStore.checkApplyEnterprise(() => void (isAllowed = true));
    await tapSecondButton?.();
    return [isAllowed, userStore.membership];
  };
  userStore.setEnterpriseInfo({ enterpriseId: 'E1', isAppliedFor: true });
  expect(await withdraw()).toEqual([false, 'applicant']);
  expect(events.at(-1)).toBe('系统维护中');
  withdrawalReply = { data: null };
  expect(await withdraw()).toEqual([true, 'none']);
  userStore.setEnterpriseInfo({ enterpriseId: 'E1' });
  expect(await withdraw()).toEqual([true, 'member']);
});

test('a driver keeps the company until the platform confirms that the application was withdrawn', async () => {
  let menuReply: object = new Error('Network Error');
  mockPlatform({
    ...driverSessionReplies,
    [paths.passport.listModSysByUserId]: () => menuReply,
    [paths.fleet.checkApply]: { data: { state: 1 } },
    [paths.fleet.cancelApply]: new Error('Network Error'),
  });
  const { userStore, authorityStore } = store;
  Object.assign(userStore, users.newcomer, { role: 'qyyh' });
  userStore.setEnterpriseInfo({ enterpriseId: 'E1', isAppliedFor: true });
  const onAllowed = jest.fn();
  await userStore.checkApplyEnterprise(onAllowed);
  // Neither the withdrawal nor the reload gets a proper reply, so the outcome is unknown and the
  // company must stay.
  await tapSecondButton?.();
  await authorityStore.reloadMenusAndEnterprise();
  expect(userStore.membership).toBe('applicant');

  // The platform now reports no application, so a reload may remove the company. `onAllowed` still
  // must not run, because the withdrawal itself was never confirmed.
  mockPlatform({ [paths.fleet.checkApply]: { data: null } });
  menuReply = { data: { type: 'qyyh', platform: 'servicedesk' } };
  await authorityStore.reloadMenusAndEnterprise();
  await authorityStore.reloadMenusAndEnterprise();
  expect(userStore.membership).toBe('none');
  expect(onAllowed).not.toHaveBeenCalled();
});

test('a driver can withdraw new documents that are under review without losing the company', async () => {
  let application = { state: 1, enterpriseName: '顺达物流' };
  mockPlatform({
    [paths.fleet.checkApply]: () => ({ data: application }),
    // Withdrawing puts state 2 into the variable that `checkApply` reads, so the next check finds
    // a record with a new state instead of `null`.
    [paths.fleet.cancelApply]: () => ({ data: (application = { ...application, state: 2 }) }),
    [paths.user.listDispatchEnterprise]: { data: [{ enterpriseId: 'E1', entName: '顺达物流' }] },
  });
  const { userStore } = store;
  userStore.setEnterpriseInfo({ enterpriseId: 'E1', isAppliedFor: true });
  await userStore.checkApplyEnterprise(() => {});
  await tapSecondButton?.();
  await waitFor(() => expect(userStore.enterpriseInfo).toMatchObject({ enterpriseId: 'E1', isAppliedFor: true }));

  // If the check after the withdrawal gets no reply, the driver still sees that the application was withdrawn.
  application.state = 1;
  await userStore.checkApplyEnterprise(() => {});
  // Replaced only now, because the check before it must succeed to open the dialog whose second
  // button is tapped below.
  mockPlatform({ [paths.fleet.checkApply]: new Error('Network Error') });
  store.requestTracker.forget('application');
  events = [];
  await tapSecondButton?.();
  // Waiting for `failed` makes sure that the check has ended, so the comparison below also proves
  // that its failure added no message.
  await waitFor(() => expect(store.requestTracker.loadStateOf('application')).toBe('failed'));
  expect(events).toEqual(['撤销申请成功']);
});
