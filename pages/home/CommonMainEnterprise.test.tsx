/*
 * Renders the company home page and the page for choosing its links against a mocked platform. The
 * tests prepare state directly in the shared store, then check texts, toasts, navigations and
 * requests. Many of them wait for a text that starts with 36, because it shows that the statistics
 * have arrived. The test without a session relies on a store that holds no token from an earlier
 * test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { markDataOutdated } from '@/app/request';
import { type MenuNode, store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { ApplicationCenter } from './ApplicationCenter';
import { CommonMainEnterprise } from './CommonMainEnterprise';

/**
 * The defaults describe an entry that is visible and permitted. The id is also the label and the
 * start of the route, so '派车' opens '派车Page'. The given fields come last and override the
 * defaults.
 */
const createEntry = (id: string, fields: MenuNode = {}): MenuNode => ({
  id,
  name: id,
  url: `${id}Page`,
  authority: true,
  isRender: 1,
  ...fields,
});
/**
 * This code makes the entry a fixed link: the test for saving taps it in edit mode and still
 * expects it among the links.
 */
const cameraEntry = createEntry('水印相机', { code: 'watermark_camera_qvapp_home_qyyg' });
/**
 * Builds the nesting that the home page reads: a node 'home', below it one node per key, and below
 * that the entries. The sections keep the order of the keys.
 */
const createHomeMenu = (nodes: Record<string, MenuNode[]>): MenuNode[] => [
  { code: 'home', children: Object.entries(nodes).map(([code, children]) => ({ code, children })) },
];
const identityPath = paths.passport.listModSysByUserId;
const enterpriseInfo = { enterpriseId: 'E1', entName: '顺达物流', list: [{}] };

/** Logs in a company user with these menus. */
function logIn(menus: MenuNode[]) {
  // The home page requests statistics only if there are both a token and a company id, so both are
  // set here.
  store.userStore.setTokenId('T1');
  store.userStore.setIdentity({ role: 'qyyg', modCode: 'servicedesk' });
  store.userStore.setEnterpriseInfo(enterpriseInfo);
  store.authorityStore.setAuthorityList(menus);
}

const counts = { waitGetSourceNum: 36, goingWaybillNum: 2, waitForFreight: 4, sourceTotal: 0 };
const statisticsReplies = { [paths.supply.getStatisticsLogisticsHome]: { data: counts } };

test('shows what the menus contain, and opens an entry only if the user has permission', async () => {
  mockPlatform({ ...statisticsReplies, [paths.user.listTodoGroup]: { data: [] } });
  logIn(
    createHomeMenu({
      QUICK_LINK: [
        createEntry('派车'),
        createEntry('隐藏', { isRender: 0 }),
        createEntry('油卡', { authority: false }),
      ],
      szSeviceList: [createEntry('统计')], // sic
      supplyHall: [createEntry('抢货源')],
      sourceRelease: [createEntry('发布')],
    }),
  );
  const { toasts, navigations } = renderPage(CommonMainEnterprise);
  await screen.findByText(/^36/);
  // The two flags differ: an entry with isRender 0 is not shown at all, while one with authority
  // false is shown but answers a tap with a toast.
  expect(screen.queryByText('隐藏')).toBeNull();
  // The later tests without menus do find this text. Here the menus name their sections, so the
  // page does not fall back to showing all of them.
  expect(screen.queryByText('电子油卡')).toBeNull();
  expect(screen.getByText('--')).toBeTruthy();

  fireEvent.click(screen.getByText('油卡'));
  expect(toasts).toEqual(['您暂无该功能权限']);
  fireEvent.click(screen.getByText('派车'));
  fireEvent.click(screen.getByLabelText('立即发布'));
  // The array must have exactly two items, which also proves that the tap on '油卡' did not
  // navigate.
  expect(navigations).toMatchObject([
    ['goToNext', { routeName: '派车Page' }],
    ['goToNext', { routeName: '发布Page', sourceType: 1 }],
  ]);
});

test("shows only message groups with unread messages that need the company's attention", async () => {
  mockPlatform(statisticsReplies);
  logIn([]);
  store.messageCenterStore.setGroupListMessage([
    { groupCode: 'soure', notReadCount: 0 },
    { groupCode: 'BLZW', notReadCount: 9 },
  ]);
  // Of the three groups, the first has nothing unread and the second is left out despite its 9
  // unread messages. Only this one leads to a message.
  store.messageCenterStore.setGroupListToDo([{ groupCode: '4', notReadCount: 3 }]);
  const { navigations } = renderPage(CommonMainEnterprise);
  const [message, ...otherMessages] = screen.getAllByText(/请及时关注/);
  expect(message.textContent).toBe('你有 3 条审批消息，请及时关注');
  expect(otherMessages).toEqual([]);
  fireEvent.click(message);
  expect(navigations).toEqual([['goToNext', { routeName: 'ToDoCenterList', groupCode: '4' }]]);
  await screen.findByText(/^36/);
});

test('loads messages and to-dos only if they have not just been loaded, or if something has changed', async () => {
  // The path for message groups ends with the user's id, so the id must be in the store before the
  // groups are loaded.
  const groupPaths = [`${paths.message.getMessageGroup}U1`, paths.user.listTodoGroup];
  const { requests } = mockPlatform({
    ...statisticsReplies,
    ...Object.fromEntries(groupPaths.map((path) => [path, { data: [] }])),
  });
  logIn([]);
  store.userStore.setUserBaseInfo({ userId: 'U1' });
  store.messageCenterStore.loadGroups();
  // In the first round, the only request per path is the one from loadGroups, because the page
  // finds the groups current. Marking the data as outdated makes the second mount request them
  // again, which gives 2.
  for (const expectedCount of [1, 2]) {
    const { unmount } = renderPage(CommonMainEnterprise);
    await screen.findByText(/^36/);
    for (const groupPath of groupPaths)
      expect(requests.filter(([path]) => path === groupPath)).toHaveLength(expectedCount);
    unmount();
    markDataOutdated();
  }
});

test('without a session, every entry leads to the login page', async () => {
  mockPlatform();
  const { navigations } = renderPage(CommonMainEnterprise);
  // Lets pending promises and state updates finish before the taps.
  await act(async () => {});
  for (const text of ['请登录', '更多', '去登录', '查看全部', '电子油卡']) fireEvent.click(screen.getByText(text));
  expect(navigations).toEqual(Array(5).fill(['goToNext', { routeName: 'LoginView' }]));
});

// Unlike a visitor without a session, this user has a token and a company but no menus. All
// sections are shown, and their entries lead to the toast instead of the login page.
test('shows a message if an employee without permissions taps an entry', async () => {
  mockPlatform(statisticsReplies);
  logIn([]);
  const { toasts } = renderPage(CommonMainEnterprise);
  await screen.findByText(/^36/);
  for (const name of ['去抢单', '立即发布']) fireEvent.click(screen.getByLabelText(name));
  for (const text of ['查看全部', '电子油卡']) fireEvent.click(screen.getByText(text));
  expect(toasts).toEqual(Array(4).fill('您暂无该功能权限'));
});

test('saves the changed links in the chosen order, and then reloads the menus, which contain the links', async () => {
  // The mock reads this variable on each request, so the same handler refuses the first save and
  // accepts the second.
  let refusal: object | undefined = { success: false, msg: '保存失败' };
  let savedLinks: MenuNode[] = [];
  const { requests } = mockPlatform({
    [paths.passport.listAppKongSys]: {
      data: { CORE_SERVICE: [createEntry('派车'), cameraEntry, createEntry('统计')], VALUE_SERVICE: null },
    },
    [paths.passport.customizeSysMenu]: (body) => {
      savedLinks = body as unknown as MenuNode[];
      return refusal ?? { data: null };
    },
    // This reply is a function so that it contains the links saved by then, not the empty list
    // from the start of the test.
    [identityPath]: () => ({
      data: { modSysTree: [{ children: createHomeMenu({ QUICK_LINK: savedLinks }) }], enterpriseInfo, type: 'qyyg' },
    }),
    [paths.passport.getButtonByClientCode]: { data: [] },
    [paths.home.getMember]: { data: {} },
  });
  logIn(createHomeMenu({ QUICK_LINK: [createEntry('派车'), cameraEntry] }));
  const { toasts } = renderPage(ApplicationCenter);
  await screen.findByText('统计');

  fireEvent.click(screen.getByText('编辑'));
  fireEvent.click(screen.getByText('统计'));
  // '派车' is now both a link and a service. The link section is rendered first, so index 0 is the
  // link, and tapping it removes it. The draft goes from 2 links to 3 with '统计', then back to 2,
  // and the tap on the fixed link changes nothing.
  fireEvent.click(screen.getAllByText('派车')[0]);
  fireEvent.click(screen.getAllByText('水印相机')[0]);
  expect(screen.getByText('（2/11）')).toBeTruthy();

  fireEvent.click(screen.getByText('保存'));
  await waitFor(() => expect(toasts).toEqual(['保存失败']));
  // The cancel button exists only in edit mode, so the refused save has not ended it.
  expect(screen.getByText('取消')).toBeTruthy();

  refusal = undefined;
  fireEvent.click(screen.getByText('保存'));
  await screen.findByText('编辑');
  expect(savedLinks.map(({ id, sort }) => [id, sort])).toEqual([
    ['水印相机', 2],
    ['统计', 1],
  ]);
  await waitFor(() => expect(requests.map(([path]) => path)).toContain(identityPath));
  await waitFor(() => expect(store.authorityStore.authorityList[0].children?.[0].children).toHaveLength(2));
});

test('does not add another link if the home page is full', async () => {
  const services = Array.from({ length: 12 }, (_, i) => createEntry(`服务${i}`));
  mockPlatform({ [paths.passport.listAppKongSys]: { data: { VALUE_SERVICE: services } } });
  logIn(createHomeMenu({ QUICK_LINK: services.slice(0, 11) }));
  const { toasts } = renderPage(ApplicationCenter);
  fireEvent.click(await screen.findByText('编辑'));
  // The first 11 of the 12 services, numbers 0 to 10, are already linked. Number 11 is the only
  // one left to add, so its name occurs once on the page.
  fireEvent.click(await screen.findByText('服务11'));
  expect(toasts).toEqual(['首页区块最多添加11个应用']);
  expect(screen.getByText('（11/11）')).toBeTruthy();
});
