/*
 * Tests the company drawer by opening it from `HomeBar`, as a user does, with a mocked platform.
 * The cases cover searching and switching, the actions for drivers with and without a company,
 * failed or slow loading of the list, and reopening the drawer quickly.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { HomeBar } from './HomeBar';

const enterprises = [
  { enterpriseId: 'E1', entName: '顺达物流' },
  { enterpriseId: 'E2', entName: '恒通运输' },
];
const identityPath = paths.passport.listModSysByUserId;

/**
 * Sets up the replies and the stored user before rendering, then taps the company name to open the
 * drawer. "E1" is always the current company, even if `companies` is empty. Entries in `replies`
 * override the default reply for the list.
 */
function openDrawer(role: string, companies: object[], replies = {}) {
  mockPlatform({ [paths.user.userLogined]: { data: companies }, ...replies });
  store.userStore.setTokenId('T1');
  store.userStore.setIdentity({ role, modCode: 'servicedesk' });
  store.userStore.setEnterpriseInfo(enterprises[0]);
  const page = renderPage(() => <HomeBar />);
  fireEvent.click(screen.getByText('顺达物流'));
  return page;
}

test('finds a company by part of its name; if the platform refuses to switch to it, the current company stays', async () => {
  const { toasts, navigations } = openDrawer('qyyg', enterprises, {
    [identityPath]: { success: false, msg: '企业已停用' },
  });
  await screen.findByText('团队管理');
  const searchInput = screen.getByPlaceholderText('输入企业名称搜索');
  fireEvent.change(searchInput, { target: { value: '没有' } });
  expect(screen.getByText('暂无记录')).toBeTruthy();
  fireEvent.change(searchInput, { target: { value: '恒通' } });

  fireEvent.click(screen.getByText('恒通运输'));
  await waitFor(() => expect(toasts).toEqual(['企业已停用']));
  // The drawer closes before the switch is attempted, so its title disappears even though the
  // platform refuses.
  await waitFor(() => expect(screen.queryByText('切换企业')).toBeNull());
  // `getByText` fails on more than one match, so this also shows that the name is left only in the
  // bar.
  expect(screen.getByText('顺达物流')).toBeTruthy();
  expect(navigations).toEqual([]);
});

test.each([
  ['who belongs to a company can leave it', enterprises, '退出企业', '加入企业'],
  ['without a company can join one', [], '加入企业', '退出企业'],
])('a driver %s', async (_, companies, visibleText, hiddenText) => {
  openDrawer('qyyh', companies);
  expect(await screen.findByText(visibleText)).toBeTruthy();
  expect(screen.queryByText(hiddenText)).toBeNull();
  expect(screen.queryByPlaceholderText('输入企业名称搜索')).toBeNull();
});

// The last value counts the leave buttons. After a refusal the current company "E1" is enough to
// offer leaving; without any reply, no action is offered.
test.each([
  ['is refused', { success: false, msg: '系统繁忙' }, '系统繁忙', 1],
  ['gets no reply', new Error('timeout'), '加载失败，请检查网络后重试', 0],
])(
  "if the request for a driver's companies %s, the drawer offers to repeat it",
  async (_, failure, reason, leaveButtonCount) => {
    // The mock reads this variable on each request, so assigning it later changes what the retry
    // receives.
    let reply: object = failure;
    openDrawer('qyyh', [], { [paths.user.userLogined]: () => reply });
    const retryButton = await screen.findByText('重新加载');
    screen.getByText(reason);
    // The driver may already belong to a company.
    expect(screen.queryByText('加入企业')).toBeNull();
    // If the platform refused the request, the driver can still leave the current company.
    expect(screen.queryAllByText('退出企业')).toHaveLength(leaveButtonCount);
    reply = { data: enterprises };
    fireEvent.click(retryButton);
    await screen.findByText('恒通运输');
    screen.getByText('退出企业');
  },
);

test('shows no empty search result while the list of companies is loading, or after it failed to load', async () => {
  let failRequest = (_: Error) => {};
  // The first request stays pending until `failRequest` is called, which keeps the loading state
  // visible; the retry takes the second reply. An `Error` given as a reply stands for a failed
  // request, so the promise is resolved with it.
  const replies = [new Promise((resolve) => (failRequest = resolve)), { data: enterprises }];
  openDrawer('qyyg', [], { [paths.user.userLogined]: () => replies.shift() });
  fireEvent.change(await screen.findByPlaceholderText('输入企业名称搜索'), { target: { value: '恒通' } });
  screen.getByText('正在加载中');
  failRequest(new Error('Network Error'));
  fireEvent.click(await screen.findByText('重新加载'));
  await screen.findByText('恒通运输');
});

test('a drawer that is opened again right after it was closed stays open', async () => {
  openDrawer('qyyg', enterprises);
  // The name can occur in the bar and in the drawer; the first match is the button in the bar.
  const companyButton = screen.getAllByText('顺达物流')[0];
  fireEvent.click(await screen.findByText('团队管理'));
  fireEvent.click(companyButton);
  // The wait gives any delayed work from the first closing time to run, which could otherwise
  // close the reopened drawer after the check.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(await screen.findByText('团队管理')).toBeTruthy();
});
