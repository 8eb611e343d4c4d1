/*
 * Renders the driver's home page against a mocked platform and checks what the driver sees, which
 * requests go out and where taps lead. Each test starts with `openHomePage`, which registers the
 * replies, fills the shared `store` and then renders. A reply can be a fixed object, an `Error` or
 * a function of the request. Where the platform has to change its answer midway, the reply is a
 * function that reads a local variable, and the test reassigns that variable between two steps.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';

import { type MenuNode, store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';
import { driverSessionReplies } from '@/test/startReplies';

import { DriverMain } from './DriverMain';

/**
 * The default replies and the overrides in the tests use this same key, so an override replaces
 * the default menus when the two objects are spread together.
 */
const menusPath = paths.passport.listModSysByUserId;

/**
 * The code also serves as the name and as the stem of the page: `RepairCard` gets the url
 * `RepairCardPage`, which is the route that the last test expects. `fields` is spread last, so the
 * camera entry's own `url` wins over the derived one.
 */
const createMenuEntry = (code: string, fields: MenuNode = {}): MenuNode => ({
  code,
  name: code,
  url: `${code}Page`,
  authority: true,
  isRender: 1,
  ...fields,
});
/**
 * The page looks up its sections by the codes `kingKongArea`, `serviceList` and `myOrder`, so
 * these must stay as they are. `myOrder` gets `isRender: 1` from the helper, without which the
 * page would hide the waybills.
 */
const menus = [
  createMenuEntry('home', {
    children: [
      createMenuEntry('kingKongArea', {
        children: [createMenuEntry('费用'), createMenuEntry('相机', { url: 'WatermarkCamera' })],
      }),
      createMenuEntry('serviceList', {
        children: [
          createMenuEntry('RepairCard'),
          createMenuEntry('司机贷'),
          createMenuEntry('add_oil_qvapp_home_2', { name: '加油', url: '' }),
        ],
      }),
      createMenuEntry('myOrder', { children: [createMenuEntry('全部')] }),
    ],
  }),
];

/**
 * By default the driver has no waybills and no cost notices, and isn't in the queue for dispatch
 * (`status: 2`). The value `120` is the wait in minutes after a cancellation. The session replies
 * are spread first, so the entries below them win.
 */
const replies = {
  ...driverSessionReplies,
  [menusPath]: {
    data: { modSysTree: [{ children: menus }], enterpriseInfo: {}, type: 'qyyh', platform: 'servicedesk' },
  },
  [paths.message.costVerifyNotice]: { data: [] as object[] },
  [paths.basicdata.getKeysByCode]: { data: { keys: '120' } },
  [paths.supply.queryWaybillList]: { data: [] as object[] },
  [paths.supply.myCarList]: { data: [{ carId: 'C1' }] },
  [paths.supply.getCarProgress]: { data: { certificationState: 2 } },
  [paths.supply.unitList]: { data: [{ code: 'ton', name: '吨' }] },
  [paths.user.getSupplyCarDistribution]: { data: { status: 2 } },
};

/**
 * Opens the home page of a driver who belongs to a company. The platform sends the replies above, unless `overrides`
 * overrides them.
 */
function openHomePage(overrides: Parameters<typeof mockPlatform>[0] = {}) {
  // The replies have to be in place before the page is rendered, because it sends requests while
  // it loads.
  const { requests } = mockPlatform({ ...replies, ...overrides });
  // The store is shared by the tests in this file, so the session, role, company and menus are set
  // anew each time. Setting the menus here gives the page its entries from the first render, even
  // in tests where the menu request fails.
  const { userStore, authorityStore } = store;
  userStore.setTokenId('T1');
  userStore.setUserBaseInfo({ userId: 'U1' });
  userStore.setIdentity({ role: 'qyyh', modCode: 'servicedesk' });
  userStore.setEnterpriseInfo({ enterpriseId: 'E1', entName: '顺达物流', list: [{}] });
  authorityStore.setAuthorityList(menus);
  return { requests, ...renderPage(DriverMain) };
}

/**
 * The driver hasn't decided on this waybill yet: `getHomeActions` offers to accept it at
 * `driverStatus.code` 1, and to cancel or report only at code 2. Tests that need an accepted
 * waybill override that code.
 */
const grabbedWaybill = {
  transportId: 'W1',
  transportNo: 'YD1',
  waybillType: 3,
  waybillTypeFlag: 2,
  status: 0,
  loadingStatus: 1,
  driverStatus: { code: 1 },
  carNo: '云AD5821',
};

test("accepts a waybill; before cancelling it, shows how long the driver won't be able to grab another one", async () => {
  // Stands for the platform's own records. Accepting and cancelling change it, and the list query
  // returns whatever it holds at that moment.
  let waybills = [grabbedWaybill];
  const { toasts } = openHomePage({
    [paths.supply.queryWaybillList]: () => ({ data: waybills }),
    [paths.supply.acceptWaybill]: ({ transportId }) => {
      waybills = [{ ...grabbedWaybill, status: 1, driverStatus: { code: 2 } }];
      return transportId === 'W1' ? { data: null } : { success: false, msg: '没有这张运单' };
    },
    // The list is emptied only if the right waybill is cancelled after it was accepted. Otherwise
    // the waybill stays, and the wait for the message that there are none fails.
    [paths.supply.cancelWaybill]: ({ transportId }) => {
      if (transportId === 'W1' && waybills[0].status === 1) waybills = [];
      return { data: null };
    },
  });
  fireEvent.click(await screen.findByText('接单'));
  fireEvent.click(await screen.findByText('取消'));
  const dialog = within(screen.getByRole('alert'));
  // The default reply of 120 minutes becomes 2 hours: 120 / 6 = 20, rounded and divided by 10.
  expect(dialog.getByText(/确定取消/).textContent).toBe('确定取消该运单吗？取消后过2小时才能重新抢单');
  fireEvent.click(dialog.getByText('确定'));
  expect(await screen.findByText('暂无进行中的运单')).toBeTruthy();
  expect(toasts).toEqual([]);
});

// The last column is matched against the text of the dialog. In the second case the pattern is
// anchored at both ends, so nothing may follow the question when the waiting time is unknown.
test.each([
  ['the waybill has a deposit', { deposit: 200 }, { data: { keys: '120' } }, /订金不会自动退还/],
  [
    'the time until the driver can grab another one is unknown',
    {},
    { success: false, msg: '' },
    /^确定取消该运单吗？$/,
  ],
])('asks for confirmation before cancelling a grabbed waybill: %s', async (_, fields, coolDownReply, expectedText) => {
  // Already accepted, so the button to cancel is there without accepting first.
  const waybill = { ...grabbedWaybill, status: 1, driverStatus: { code: 2 }, ...fields };
  const { requests } = openHomePage({
    [paths.supply.queryWaybillList]: { data: [waybill] },
    [paths.basicdata.getKeysByCode]: coolDownReply,
  });
  fireEvent.click(await screen.findByText('取消'));
  const dialog = within(screen.getByRole('alert'));
  expect(dialog.getByText(expectedText)).toBeTruthy();
  // The waybill's own button has the same text, so the query is limited to the dialog. Here this
  // button declines, and the waybill must be left alone.
  fireEvent.click(dialog.getByText('取消'));
  expect(requests.some(([path]) => path.endsWith('cancelWaybill'))).toBe(false);
});

test('fetches the requirements of the due report before opening it; shows an error if the platform refuses', async () => {
  let requirementsReply: object = { success: false, msg: '' };
  // `getHomeActions` offers a report only for an accepted waybill, hence code 2, and only if
  // `loadingStatus` has an entry in `reportKindsByLoadingStatus`.
  const waybill = { ...grabbedWaybill, waybillType: 4, loadingStatus: 7, driverStatus: { code: 2 } };
  const { toasts, navigations } = openHomePage({
    [paths.supply.queryWaybillList]: { data: [waybill] },
    [paths.supply.getUploadTick]: () => requirementsReply,
  });
  fireEvent.click(await screen.findByText('回箱报备'));
  await waitFor(() => expect(toasts).toEqual(['请求错误']));
  // The report page receives the requirements as `guideData`, so it must not open while they are
  // missing.
  expect(navigations).toEqual([]);

  // The same button is tapped again after this change, which shows that a refusal doesn't block a
  // later attempt.
  requirementsReply = { data: { id: 'G1' } };
  fireEvent.click(screen.getByText('回箱报备'));
  const params = { routerFrom: 'DriverMain', data: waybill, transportNo: 'YD1', guideData: { id: 'G1' } };
  await waitFor(() => expect(navigations).toEqual([['goToNext', { routeName: 'ReceiptBoxUpload', ...params }]]));
});

test('a driver without waybills can ask to be dispatched, see their place in the queue, and leave the queue', async () => {
  // While this is set, requests to join or leave are refused and the queue state stays as it was.
  let refusal: object | undefined = { success: false, msg: '今日配货已结束' };
  let queueState: object = { status: 2 };
  const { requests, toasts } = openHomePage({
    [paths.user.getSupplyCarDistribution]: () => ({ data: queueState }),
    // The request can be stored as the new state as it is, because both use the same codes: 1 = in
    // the queue, 2 = not in it.
    [paths.user.saveSupplyCarDistribution]: (newQueueState) => {
      if (!refusal) queueState = newQueueState;
      return refusal ?? { data: null };
    },
    [paths.supply.getPosition]: { data: 3 },
  });
  fireEvent.click(await screen.findByText('申请配货'));
  await waitFor(() => expect(toasts).toEqual(['今日配货已结束']));
  expect(screen.getByText('暂无进行中的运单')).toBeTruthy();

  refusal = undefined;
  fireEvent.click(screen.getByText('申请配货'));
  expect((await screen.findByText(/您前面还有/)).textContent).toBe('您前面还有 3 辆同路线车辆等待配货');
  fireEvent.click(screen.getByText('取消配货'));
  fireEvent.click(screen.getByText('确定'));
  // Once the button to apply is back, the request to leave has been answered, so the requests can
  // be compared.
  await screen.findByText('申请配货');
  const sentParams = requests
    .filter(([path]) => path.endsWith('saveSupplyCarDistribution'))
    .map(([, params]) => params);
  // The refused attempt counts too, which is why joining appears twice.
  expect(sentParams).toEqual([{ status: 1 }, { status: 1 }, { status: 2 }]);
});

test("shows why a driver's vehicle was rejected", async () => {
  openHomePage({
    [paths.supply.myCarList]: {
      data: [{ carId: 'C1', carNo: '云A1' }, { carId: 'C2', carNo: '云A2' }, { carId: 'C3' }],
    },
    // The three vehicles cover three cases: C1 has a plate and a reason, C2 has a plate but no
    // reason, and C3 has a reason but no plate.
    [paths.supply.getCarProgress]: ({ carId }) => ({
      data: { certificationState: 3, reason: carId === 'C2' ? null : '行驶证不清晰' },
    }),
  });
  await screen.findByText('云A1：行驶证不清晰');
  // A string has to match the whole text, so this finds only the line for C3, which shows the
  // reason without a plate. The line for C1 begins with its plate.
  screen.getByText('行驶证不清晰');
  expect(screen.queryByText(/^云A2/)).toBeNull();
});

test('offers to reload if the waybills failed to load, instead of showing that there are none', async () => {
  let reply: object = { success: false, msg: '服务繁忙' };
  openHomePage({ [paths.supply.queryWaybillList]: () => reply });
  const reloadButton = await screen.findByText('刷新页面');
  // Changed before the tap, so that the reload gets the waybill.
  reply = { data: [grabbedWaybill] };
  fireEvent.click(reloadButton);
  expect(await screen.findByText('云AD5821')).toBeTruthy();
});

test('forgets the company and its menus once the driver has left it, even if the network fails right afterwards', async () => {
  const handleQuitRequest = jest.fn(() => ({ data: null }));
  // The menu request fails from the start, so the menus on the page are those that `openHomePage`
  // put in the store. Only leaving the company can empty them.
  openHomePage({
    [paths.user.userLogined]: { data: [{ enterpriseId: 'E1', entName: '顺达物流' }] },
    [paths.fleet.quitEnterprise]: handleQuitRequest,
    [menusPath]: new Error('Network Error'),
  });
  await screen.findByText('申请配货');
  fireEvent.click(screen.getByText('顺达物流'));
  fireEvent.click(await screen.findByText('退出企业'));
  fireEvent.click(await screen.findByText('确定退出'));
  // The app can't tell whether the driver belongs to another company, so the page shows an error instead of asking the
  // driver to join one.
  await screen.findByText('功能加载失败');
  expect(handleQuitRequest).toHaveBeenCalledWith(expect.objectContaining({ enterpriseId: 'E1' }));
  expect(store.userStore.enterpriseInfo).toEqual({});
  expect(store.authorityStore.authorityList).toEqual([]);
  expect(screen.queryByText('加入企业')).toBeNull();
});

const storedApplication = { state: 2, enterpriseName: '顺达物流' };
// The columns are the case, the role, the reply about the application, and the company id expected
// at the end. No application means that the driver has left, so the id becomes undefined.
test.each([
  ['the driver has left', 'qyyh', null, undefined],
  ['a driver with the older role type `driver` has left', 'driver', null, undefined],
  // The platform still has the driver's application to this company. Leaving would have deleted it.
  ['the driver is still a member', 'qyyh', storedApplication, 'E1'],
])(
  'if the request to leave the company gets no reply, the app finds out later what happened: %s',
  async (_, role, application, expectedCompanyId) => {
    let menusReply: object = new Error('Network Error');
    openHomePage({
      [paths.user.userLogined]: { data: [{ enterpriseId: 'E1', entName: '顺达物流' }] },
      [paths.fleet.quitEnterprise]: new Error('Network Error'),
      [paths.fleet.checkApply]: { data: application },
      [paths.user.listDispatchEnterprise]: { data: [{ enterpriseId: 'E1', entName: '顺达物流' }] },
      [menusPath]: () => menusReply,
      [paths.basicdata.getKeysByCode]: driverSessionReplies[paths.basicdata.getKeysByCode],
    });
    const { userStore, authorityStore } = store;
    // Replaces the role `qyyh` that `openHomePage` has set, so that the older role is covered as
    // well.
    userStore.setRole(role);
    fireEvent.click((await screen.findAllByText('顺达物流'))[0]);
    fireEvent.click(await screen.findByText('退出企业'));
    fireEvent.click(await screen.findByText('确定退出'));
    // Without a reply to the request, one more dialog has to be confirmed.
    fireEvent.click(await screen.findByText('确定'));
    // While the phone is offline, the app can't tell whether the driver has left the company, so it keeps the company.
    await act(authorityStore.reloadMenusAndEnterprise);
    expect(userStore.enterpriseInfo.enterpriseId).toBe('E1');

    // The phone is online again. The menus load, and the reply about the application can settle
    // whether the driver has left.
    menusReply = replies[menusPath];
    await act(authorityStore.reloadMenusAndEnterprise);
    await waitFor(() => expect(userStore.enterpriseInfo.enterpriseId).toBe(expectedCompanyId));
    // Loading the menus once more changes nothing.
    await act(authorityStore.reloadMenusAndEnterprise);
    expect(userStore.enterpriseInfo.enterpriseId).toBe(expectedCompanyId);
  },
);

// The first group has `waitReadNum: 0` and must be skipped, although it comes first in the reply.
test('tapping the unread cost reviews opens the messages in the first unread group', async () => {
  const { navigations } = openHomePage({
    [paths.message.costVerifyNotice]: {
      data: [
        { alterMessage: '已读', waitReadNum: 0, groupCode: 'BXBX' },
        { alterMessage: '有2条费用未通过', waitReadNum: 2, groupCode: 'VERIFY_NOTICE' },
      ],
    },
  });
  fireEvent.click(await screen.findByText('有2条费用未通过'));
  expect(navigations).toEqual([['goToNext', { routeName: 'MessageCenterList', groupCode: 'VERIFY_NOTICE' }]]);
});

// The reminder needs both an application with state 2 and a check that is still to be done. The
// company name in the dialog comes from the store.
test('reminds a driver whose certification at the new company is unfinished, and lets them continue it', async () => {
  const { navigations } = openHomePage({
    [paths.fleet.checkApply]: { data: { state: 2 } },
    [paths.user.businessPrepareFromScene]: { data: { need_do: [{ checkCode: 'driverCheck' }] } },
  });
  const dialog = within(await screen.findByRole('alert'));
  expect(dialog.getByText('顺达物流')).toBeTruthy();
  fireEvent.click(dialog.getByText('继续'));
  await waitFor(() => expect(navigations).toEqual([['goToNext', { routeName: 'CertiProgressGlobal' }]]));
});

test.each([
  ['the certification state', '顺达物流'],
  ['first the certification state, then the company', undefined],
])(
  'reminds the driver to finish the certification, even if data arrives after the home page has loaded: %s',
  async (_, entName) => {
    // There is no application while the page loads, so the reminder can't come from the first
    // load. It has to appear once the later data is in the store.
    let application: object | null = null;
    openHomePage({ [paths.fleet.checkApply]: () => ({ data: application }) });
    await screen.findByText('申请配货');
    act(() => store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', entName }));
    application = { state: 2 };
    await act(store.userStore.getApplyEnterpriseStatus);
    // In the second case the name arrives last, so the reminder has to wait for it.
    if (!entName) act(() => store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', entName: '顺达物流' }));
    expect(screen.getByText('认证流程未完成，是否继续操作？')).toBeTruthy();
  },
);

test("the fuel entry opens the fuel page, even if the platform's menu specifies no page", async () => {
  const { navigations } = openHomePage();
  fireEvent.click(await screen.findByText('加油'));
  // Only the route matters here, so other parameters are allowed.
  expect(navigations).toEqual([['goToNext', expect.objectContaining({ routeName: 'OilPlatformQVAddOil' })]]);
});

test('drivers without a verified name can open the camera and repairs, but not loans', async () => {
  const { navigations } = openHomePage({
    [paths.user.getUserAuthInBusiness]: { data: [{ validateCode: 'REAL_NAME_AUTHENTICATION', state: 2 }] },
  });
  await screen.findByText('去认证');
  fireEvent.click(screen.getByText('相机'));
  fireEvent.click(screen.getByText('RepairCard'));
  fireEvent.click(screen.getByText('司机贷'));
  expect(screen.getByText('您还未完成实名认证，请先认证')).toBeTruthy();
  // Three entries were tapped but only two pages opened: the loan entry led to the message
  // instead.
  expect(navigations.map(([, params]) => (params as { routeName: string }).routeName)).toEqual([
    'WatermarkCamera',
    'RepairCardPage',
  ]);
});
