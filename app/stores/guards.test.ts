import { waitFor } from '@testing-library/react';
import { autorun } from 'mobx';

import { msg } from '@/app/navigation';
import { driverHomeReplies, mockPlatform, paths } from '@/test';

import { type AuthorityStore, type MenuEntry, store } from '.';

const joinFirst = '您暂无所属企业，请先加入企业';
const certifyFirst = '您还未完成实名认证，请先认证';
const mayNot = '您暂无该功能权限';

let seen: unknown[] = [];
msg.on('router: goToNext', ({ routeName }) => seen.push(routeName));
let accept: (() => unknown) | undefined;
msg.on('app:messageBox', ({ text, okFn }) => {
  seen.push(text);
  accept = okFn;
});
msg.on('app:tip', ({ text }) => seen.push(text));

const list = [{ type: 'qyyg', platform: 'servicedesk' }];
const people = {
  nobody: { tokenId: '', enterpriseInfo: {}, isRealName: true },
  newcomer: { tokenId: 'T', enterpriseInfo: {}, isRealName: true },
  unverified: { tokenId: 'T', enterpriseInfo: { list }, isRealName: false },
  member: { tokenId: 'T', enterpriseInfo: { list }, isRealName: true },
};
const oil: MenuEntry = { url: 'OilMain', authority: true };
const forbidden: MenuEntry = { url: 'OilMain', authority: false };

type Way = (authority: AuthorityStore) => unknown;
test.each<[string, Way, Record<keyof typeof people, string>]>([
  [
    'goToAndLogin',
    (authority) => authority.goToAndLogin('OilMain'),
    { nobody: 'LoginView', newcomer: 'OilMain', unverified: 'OilMain', member: 'OilMain' },
  ],
  [
    'goToAndLoginAndEnterprise',
    (authority) => authority.goToAndLoginAndEnterprise('OilMain'),
    { nobody: 'LoginView', newcomer: joinFirst, unverified: 'OilMain', member: 'OilMain' },
  ],
  [
    'goToAndLoginAndRealNameAndEnterprise',
    (authority) => authority.goToAndLoginAndRealNameAndEnterprise('OilMain'),
    { nobody: 'LoginView', newcomer: joinFirst, unverified: certifyFirst, member: 'OilMain' },
  ],
  [
    'goToAndAuthority',
    (authority) => authority.goToAndAuthority(oil),
    { nobody: 'OilMain', newcomer: 'OilMain', unverified: 'OilMain', member: 'OilMain' },
  ],
  [
    'goToAndAuthority without the permission',
    (authority) => authority.goToAndAuthority(forbidden),
    { nobody: 'LoginView', newcomer: mayNot, unverified: mayNot, member: mayNot },
  ],
  [
    'goToAndAuthorityAndRealName',
    (authority) => authority.goToAndAuthorityAndRealName(oil),
    { nobody: 'LoginView', newcomer: 'OilMain', unverified: certifyFirst, member: 'OilMain' },
  ],
])('%s opens the route or explains what is missing', (_, go, expected) => {
  for (const [name, person] of Object.entries(people)) {
    seen = [];
    Object.assign(store.userStore, person);
    go(store.authorityStore);
    expect({ [name]: seen }).toEqual({ [name]: [expected[name as keyof typeof people]] });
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
    { routeName: 'H5Page', url: 'https://shop.example/a?b=1', title: '商城', isOwn: true },
  ],
  [
    'an unencrypted web page as a third-party page',
    { url: 'http://old.example' },
    { routeName: 'H5Page', url: 'http://old.example', isOwn: undefined },
  ],
])('a menu entry opens %s', (_, entry, expected) => {
  const moves: unknown[] = [];
  const note = (move: unknown) => moves.push(move);
  msg.on('router: goToNext', note);
  store.authorityStore.goToAndAuthority({ ...entry, authority: true });
  msg.off('router: goToNext', note);
  expect(moves).toEqual([expected]);
});

test.each([
  ['opens if nothing is missing', { need_do: [] }, ['OilMain']],
  ['opens the wizard if steps are missing', { need_do: [{ checkCode: 'DRIVER' }] }, ['CertiProgressGlobal']],
  ['shows the reason if the platform refuses', { refusal: '系统繁忙' }, ['系统繁忙']],
])('a menu entry that requires certifications %s', async (_, answer, expected) => {
  Object.assign(store.userStore, people.member);
  const failure = 'refusal' in answer && { success: false, msg: answer.refusal };
  const { requests } = mockPlatform({ [paths.user.businessPrepareFromScene]: failure || { data: answer } });
  seen = [];
  await store.authorityStore.goToGlobalErrorCode('driverScene', oil);
  expect(seen).toEqual(expected);
  expect(requests[0][1]).toEqual({ sceneCode: 'driverScene' });
});

test('a driver who has applied to a company can join another one only after withdrawing the application', async () => {
  let answer: object = { data: { state: 1, enterpriseName: '顺达物流' } };
  mockPlatform({ [paths.fleet.checkApply]: () => answer, [paths.fleet.cancelApply]: {} });
  Object.assign(store.userStore, people.newcomer, { role: 'qyyh' });
  seen = [];
  store.authorityStore.goToAndAuthorityAndEnterprise(oil);
  await accept?.();
  expect(seen).toEqual([joinFirst, expect.stringContaining('请联系企业人员审核')]);
  await accept?.();
  expect(seen.slice(2)).toEqual(['撤销申请成功', 'JoinEnterpriseEntry']);

  answer = { success: false, msg: '系统维护中' };
  await store.authorityStore.joinEnterprise();
  expect(seen.slice(4)).toEqual(['系统维护中']);
});

test('an observer that reads a permission runs again when the permission changes', () => {
  const drawn: boolean[] = [];
  const stop = autorun(() => drawn.push(store.authorityStore.hasPermission('cost:edit', 'cost:add')));
  store.authorityStore.currentButtonPermissionList = ['cost:add'];
  store.clearStore();
  stop();
  expect(drawn).toEqual([false, true, false]);
});

test('withdrawing an application removes the company, unless the driver already belongs to it', async () => {
  let withdrawal: object = { success: false, msg: '系统维护中' };
  mockPlatform({ [paths.fleet.checkApply]: { data: { state: 1 } }, [paths.fleet.cancelApply]: () => withdrawal });
  const { userStore } = store;
  const withdraw = async () => {
    let free = false;
    let ok: (() => unknown) | undefined;
    const stop = msg.listen({ 'app:messageBox': ({ okFn }) => void (ok = okFn) });
    await userStore.checkApplyEnterprise(() => void (free = true));
    stop();
    await ok?.();
    return [free, userStore.membership];
  };
  userStore.setEnterpriseInfo({ enterpriseId: 'E1', isAppliedFor: true });
  expect(await withdraw()).toEqual([false, 'applicant']);
  withdrawal = { data: null };
  expect(await withdraw()).toEqual([true, 'none']);
  userStore.setEnterpriseInfo({ enterpriseId: 'E1' });
  expect(await withdraw()).toEqual([true, 'member']);
});

test('a driver keeps the company until the platform confirms that the application was withdrawn', async () => {
  let answer: object = new Error('Network Error');
  mockPlatform({
    ...driverHomeReplies,
    [paths.passport.listModSysByUserId]: () => answer,
    [paths.fleet.checkApply]: { data: { state: 1 } },
    [paths.fleet.cancelApply]: new Error('Network Error'),
  });
  const { userStore, authorityStore } = store;
  Object.assign(userStore, people.newcomer, { role: 'qyyh' });
  userStore.setEnterpriseInfo({ enterpriseId: 'E1', isAppliedFor: true });
  const free = jest.fn();
  await userStore.checkApplyEnterprise(free);
  await accept?.();
  await authorityStore.reloadMenus();
  expect(userStore.membership).toBe('applicant');

  mockPlatform({ [paths.fleet.checkApply]: { data: null } });
  answer = { data: { type: 'qyyh', platform: 'servicedesk' } };
  await authorityStore.reloadMenus();
  await authorityStore.reloadMenus();
  expect(userStore.membership).toBe('none');
  expect(free).not.toHaveBeenCalled();
});

test('a driver can withdraw new documents that are under review without losing the company', async () => {
  let application = { state: 1, enterpriseName: '顺达物流' };
  mockPlatform({
    [paths.fleet.checkApply]: () => ({ data: application }),
    [paths.fleet.cancelApply]: () => ({ data: (application = { ...application, state: 2 }) }),
    [paths.user.listDispatchEnterprise]: { data: [{ enterpriseId: 'E1', entName: '顺达物流' }] },
  });
  const { userStore } = store;
  userStore.setEnterpriseInfo({ enterpriseId: 'E1', isAppliedFor: true });
  await userStore.checkApplyEnterprise(() => {});
  await accept?.();
  await waitFor(() => expect(userStore.enterpriseInfo).toMatchObject({ enterpriseId: 'E1', isAppliedFor: true }));

  // If the check after the withdrawal gets no reply, the driver still sees that the application was withdrawn.
  application.state = 1;
  await userStore.checkApplyEnterprise(() => {});
  mockPlatform({ [paths.fleet.checkApply]: new Error('Network Error') });
  store.replies.forget('application');
  seen = [];
  await accept?.();
  await waitFor(() => expect(store.replies.loadStateOf('application')).toBe('failed'));
  expect(seen).toEqual(['撤销申请成功']);
});
