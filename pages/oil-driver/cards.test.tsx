/*
 * Tests the fuel card pages by rendering them against a mocked platform and checking what the user
 * sees, which requests go out and where the app navigates. `mockPlatform` maps service paths to
 * replies: a plain object, an `Error` for a request that gets no reply, or a function that picks
 * the reply per request. Many cases turn on the difference between a refusal, which is an answer,
 * and a lost reply. Several tests send app events through `msg` to trigger reloads, and some wait
 * briefly before checking that nothing has changed.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockHost, type Place } from '@/app/host';
import { msg, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { markDataOutdated } from '@/app/request';
import { store } from '@/app/stores';
import { StaleNoticeFrame } from '@/common/page/StaleNotice';
import { mockPlatform, paths, renderPage } from '@/test';

import { DirverTransactionDetails } from './DirverTransactionDetails';
import { OilCardPlatform } from './OilCardPlatform';
import { OilCardRecharge } from './OilCardRecharge';
import { OilOrderDetail } from './OilOrderDetail';
import { OilPlatformEnterpriseSelect } from './OilPlatformEnterpriseSelect';
import { OilPlatformQVYHMainLeaflet } from './OilPlatformQVYHMainLeaflet';
import { OilPlatformStationNavigation } from './OilPlatformStationNavigation';
import { OliCardDetails } from './OliCardDetails';
import { Order } from './Order';
import { WriteOffDetails } from './WriteOffDetails';

const accountsPath = paths.rebate.queryUserAccountList;
const chooseCardPath = paths.fuel.chooseCard;
/**
 * The id doubles as the plate number, so tests can find a card on the page by the text "A" or "B".
 * State 1 is usable and 2 is disabled.
 */
const createCard = (userAccountId: string, state: number) => ({
  userAccountId,
  state,
  cardType: 1,
  carNo: userAccountId,
});

test('switches to another card only if the platform accepts it, and notifies the refuelling page', async () => {
  let reply: object = { success: false, msg: '油卡已冻结' };
  const { changes } = mockPlatform({
    [accountsPath]: { data: [createCard('A', 1), createCard('B', 1)] },
    // A function, so that each request reads the current value of `reply`, which changes halfway
    // through the test.
    [chooseCardPath]: () => reply,
  });
  const listener = jest.fn();
  msg.on('currentEnterpriseSelect', listener);
  const { toasts, navigations } = renderPage(OilPlatformEnterpriseSelect, {
    current: 0,
    currentEnterprise: { userAccountId: 'A' },
  });
  fireEvent.click(await screen.findByText('B'));
  expect(screen.getByRole('radio', { checked: true }).textContent).toContain('B');
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(toasts).toEqual(['油卡已冻结']));
  // After the refusal, neither the event nor a navigation may have happened. The page is still
  // open, so the second tap on the button below can try again.
  expect([listener.mock.calls, navigations]).toEqual([[], []]);

  reply = { data: null };
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  expect(listener).toHaveBeenCalledWith(createCard('B', 1));
  expect(changes.at(-1)).toEqual([chooseCardPath, { userAccountId: 'B' }]);
  // `msg` is shared by all tests in this file, so a listener left behind would also receive events
  // from later ones.
  msg.off('currentEnterpriseSelect', listener);
});

// The only card is disabled, so the message says that there is no usable card. The next test has a
// second, usable card and expects a request to select one instead.
test('a disabled card cannot be selected for payment', async () => {
  mockPlatform({ [accountsPath]: { data: [createCard('A', 2)] } });
  const { toasts } = renderPage(OilPlatformEnterpriseSelect, { current: 0, currentEnterprise: { userAccountId: 'A' } });
  fireEvent.click(await screen.findByText('A'));
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(toasts).toEqual(['没有可用油卡']));
});

test('asks the driver to select another card if the current one was disabled', async () => {
  const { changes } = mockPlatform({ [accountsPath]: { data: [createCard('A', 2), createCard('B', 1)] } });
  const { toasts } = renderPage(OilPlatformEnterpriseSelect, { current: 0, currentEnterprise: { userAccountId: 'A' } });
  await screen.findByText('A');
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(toasts).toEqual(['请选择油卡']));
  // No change was sent: the page has to stop the disabled card itself, without asking the
  // platform.
  expect(changes).toEqual([]);
});

// Status 4 means paid and 6 means not enough money. The expected navigations are "action
// routeName" strings; "back " ends in a space because that action has no route name.
test.each([
  [4, '核销成功', '确定', ['refreshRoute OilCardPlatform', 'goToNext WriteOffDetails']],
  [6, '账户余额不足', '我知道了', ['back ']],
])(
  'shows the result of a payment on the page for the card that was used: status %s',
  async (status, title, buttonText, expectedNavigations) => {
    // The page first gets a pay code and then asks for the state of that code, so both services
    // need a reply.
    mockPlatform({
      [paths.oil.qccodeForAgreement]: { data: { qccode: 'Q', no: '7' } },
      [paths.oil.getVerificationResult]: { data: { status, amount: 5 } },
    });
    const { navigations } = renderPage(OliCardDetails, {
      cardData: { id: '1', legalCustName: '云岭建材' },
      oilCardType: 2,
    });
    expect(screen.getByText('挂账卡')).toBeTruthy();
    expect(await screen.findByText(title)).toBeTruthy();
    fireEvent.click(screen.getByText(buttonText));
    expect(
      navigations.map(
        ([action, target]) => `${action} ${(target as { routeName?: string } | undefined)?.routeName ?? ''}`,
      ),
    ).toEqual(expectedNavigations);
  },
);

/**
 * Replies shared by the cases below. `refusal` is an answer from the platform, whereas
 * `networkError` stands for no answer at all; the page must treat the two differently.
 */
const [agreementCardsReply, ownCardsReply, refusal, networkError] = [
  { data: { records: [{ id: '1' }] } },
  { data: [{ id: '2', ownerBalance: 40 }] },
  { success: false, msg: '暂无' },
  new Error('Network Error'),
];
// Each case lists the replies for the driver's own cards (first load, then reload), the content
// expected after each, and optionally the replies for the agreement cards. A refusal hides just
// the cards concerned on the first load, while a lost reply shows the load error. On reload, cards
// that are already visible stay: ¥40 remains after `[ownCardsReply, refusal]`.
test.each([
  ["the request for the driver's own cards is always refused", [refusal, refusal], ['挂账卡'], ['挂账卡']],
  [
    "the request for the driver's own cards is refused at first",
    [refusal, ownCardsReply],
    ['挂账卡'],
    ['挂账卡', '¥40'],
  ],
  [
    "the request for the driver's own cards is refused on reload",
    [ownCardsReply, refusal],
    ['挂账卡', '¥40'],
    ['挂账卡', '¥40'],
  ],
  [
    "the request for the driver's own cards gets no reply at first",
    [networkError, ownCardsReply],
    ['油卡加载失败'],
    ['挂账卡', '¥40'],
  ],
  [
    "the request for the driver's own cards is refused, and gets no reply on reload",
    [refusal, networkError],
    ['挂账卡'],
    ['挂账卡'],
  ],
  [
    'the request for the agreement cards is always refused',
    [ownCardsReply, ownCardsReply],
    ['¥40'],
    ['¥40'],
    [refusal, refusal],
  ],
  [
    'each of the two card requests is refused once',
    [ownCardsReply, refusal],
    ['¥40'],
    ['挂账卡', '¥40'],
    [refusal, agreementCardsReply],
  ],
])(
  'shows the right fuel cards before and after a reload: %s',
  async (
    _,
    replies,
    contentBefore,
    contentAfter,
    agreementReplies: object[] = [agreementCardsReply, agreementCardsReply],
  ) => {
    // Selects the reply for both services at once. It must change before `markDataOutdated`, or
    // the reload could still get the first replies.
    let replyIndex = 0;
    const { requests } = mockPlatform({
      [paths.oil.getAgreementOilCard]: () => agreementReplies[replyIndex],
      [paths.oil.listDriverCard]: () => replies[replyIndex],
    });
    renderPage(OilCardPlatform);
    // Returns the card label, the balances and the load error in page order, so one comparison
    // also shows that nothing extra is visible.
    const getVisibleContent = () =>
      screen.queryAllByText(/^(挂账卡|¥.*|油卡加载失败)$/).map(({ textContent }) => textContent);
    await waitFor(() => expect(getVisibleContent()).toEqual(contentBefore));
    replyIndex = 1;
    const countBefore = requests.length;
    act(() => markDataOutdated());
    // A reload asks for both kinds of card, so at least two more requests must go out before the
    // result means anything.
    await waitFor(() => expect(requests.length).toBeGreaterThan(countBefore + 1));
    // In several cases the content should stay the same, so waiting for the expected content would
    // succeed before the replies are processed. The pause gives a wrong update time to appear.
    await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
    expect(getVisibleContent()).toEqual(contentAfter);
  },
);

test('updates the balance when the driver returns to a pay code that was left open overnight', async () => {
  // The matching card comes second and the first has no balance, so the test fails if the page
  // takes the first card instead of looking for id 1.
  mockPlatform({
    [paths.oil.getFictitiousCardQrCode]: { data: { qccode: 'Q', no: '7' } },
    [paths.oil.getVerificationResult]: { data: { status: 0 } },
    [paths.oil.listDriverCard]: { data: [{ id: '2' }, { id: '1', ownerBalance: 40 }] },
  });
  renderPage(OliCardDetails, { cardData: { id: '1', ownerBalance: 900 }, oilCardType: 1 });
  expect(screen.getByText('¥900')).toBeTruthy();
  // The ¥900 came from the route parameters. This event makes the page ask for the current
  // balance.
  act(() => msg.emit('app:returned'));
  expect(await screen.findByText('¥40')).toBeTruthy();
});

test('applies for an allocation to a card only once; if no reply arrives, offers to check the orders', async () => {
  const applyPath = paths.oil.allotApply;
  const { requests } = mockPlatform({ [applyPath]: new Error('Network Error') });
  const { navigations } = renderPage(OilCardRecharge, {
    cardData: { id: '1', accountCarownerId: '1', legalCustId: 'E' },
  });
  fireEvent.click(screen.getByText('¥500'));
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('¥500');
  fireEvent.click(screen.getByText('下一步'));
  // The selector accepts the text only inside a button, so the same words elsewhere on the page
  // don't make the query ambiguous.
  const submitButton = await screen.findByText('申请拨油', { selector: '[role=button] *' });
  fireEvent.click(submitButton);
  // The second tap comes while the first request is still open. The check at the end expects a
  // single request, with the chosen ¥500 as the string "500".
  fireEvent.click(submitButton);
  fireEvent.click(await screen.findByText('查看记录'));
  expect(navigations).toEqual([['pushPage', { routeName: 'Order' }]]);
  expect(requests).toEqual([[applyPath, { accountCarownerId: '1', legalCustId: 'E', oilPumpAmount: '500' }]]);
});

test("keeps the result of a fuel purchase if it can't be reloaded, and says that the result may be outdated", async () => {
  // Replaced as soon as the `replies` array is built, since a promise runs its executor at once.
  // Despite its name it resolves the promise, but with an `Error`, which the mock treats like the
  // plain errors in the list.
  let rejectReply = (_: Error) => {};
  const replies = [
    { data: { writeOffStatus: 1 } },
    new Error('Network Error'),
    { data: { writeOffStatus: 2 } },
    new Promise<Error>((resolve) => (rejectReply = resolve)),
    { data: { writeOffStatus: 1 } },
  ];
  const { requests } = mockPlatform({ [paths.oil.getVerificationDetail]: () => replies.shift() ?? {} });
  renderPage(
    ({ route }: ScreenProps<'WriteOffDetails'>) => (
      <StaleNoticeFrame>
        <WriteOffDetails route={route} />
      </StaleNoticeFrame>
    ),
    { pumpOilNo: 'H1' },
  );
  await screen.findByText('已核销');
  // Triggers a reload that takes the second reply, the network error. The result stays visible and
  // the refresh button appears; tapping it takes the third reply.
  act(() => msg.emit('app:changed'));
  fireEvent.click(await screen.findByText('刷新'));
  await screen.findByText('已退款');
  await waitFor(() => expect(screen.queryByText('刷新')).toBeNull());

  // The first of two requests fails after the second one has already succeeded.
  act(() => msg.emit('app:changed'));
  // The fourth request must be out before the next event, so that it gets the pending promise and
  // the fifth gets the successful reply.
  await waitFor(() => expect(requests).toHaveLength(4));
  act(() => msg.emit('app:changed'));
  await screen.findByText('已核销');
  // Request 4 now fails after request 5 has loaded. `load` must drop it, or the notice would call
  // a current result outdated.
  await act(async () => rejectReply(new Error('Network Error')));
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  expect(screen.queryByText('刷新')).toBeNull();
});

test('keeps polling a fuel purchase after the scan, even if the first requests fail, are refused or return no data', async () => {
  // Fake timers let the test step through the polling without waiting. They are switched back at
  // the end, because later tests wait for real time.
  jest.useFakeTimers();
  const replies = [
    new Error('Network Error'),
    { data: null },
    { success: false, msg: '系统繁忙' },
    { data: { writeOffStatus: 1, writeOffAmount: 300 } },
  ];
  mockPlatform({ [paths.oil.getVerificationDetail]: () => replies.shift() ?? {} });
  const { navigations } = renderPage(WriteOffDetails, { pumpOilNo: 'H1', scannedAt: Date.now() });
  // One polling interval of `WriteOffDetails`. The first load takes the network error, and each
  // wait uses up one more reply, so the paid state shows after the third.
  const waitForPoll = () => act(() => jest.advanceTimersByTimeAsync(2500));
  await waitForPoll();
  screen.getByText(/正在查询付款结果/);
  await waitForPoll();
  screen.getByText(/系统繁忙/);
  await waitForPoll();
  screen.getByText('已核销');
  // None of the failed requests may have closed the page, as a failed first load does without
  // `scannedAt`.
  expect(navigations).toEqual([]);
  jest.useRealTimers();
});

test('a fuel purchase that is opened minutes after the scan is shown as unpaid until the driver pays', async () => {
  const detail = { writeOffStatus: 0 };
  // Replies with a copy each time. If the page held this very object, changing the status below
  // could alter its state directly, and React skips a render when it is given the same object
  // again.
  mockPlatform({ [paths.oil.getVerificationDetail]: () => ({ data: { ...detail } }) });
  // 180 seconds is beyond the 60 seconds for which an unpaid purchase is shown as in progress.
  renderPage(WriteOffDetails, { pumpOilNo: 'H1', scannedAt: Date.now() - 180_000 });
  await screen.findByText('未核销');
  detail.writeOffStatus = 1;
  // The next poll can take 2.5 seconds, longer than the default timeout of one second.
  await screen.findByText('已核销', {}, { timeout: 4000 });
});

test.each([
  [
    'can apply for an account even if the platform refuses to say whether it already has one',
    { success: false, msg: '无权限' },
    true,
  ],
  [
    "can't apply for an account if the check for an existing account gets no reply",
    new Error('timeout of 100000ms exceeded'),
    false,
  ],
])('a company %s', async (_, reply, canApply) => {
  mockPlatform({ [paths.rebate.entAccountIsOpen]: reply, [paths.user.getConfigValue]: { data: { keys: '400' } } });
  store.userStore.setTokenId('T1');
  const { toasts } = renderPage(OilPlatformQVYHMainLeaflet);
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  // Drops messages from loading the page, so that the count below includes only what the tap
  // causes.
  toasts.length = 0;
  fireEvent.click(screen.getByText('立即申请'));
  // The tap leads to either a message or the confirmation dialog. Waiting for one of them keeps
  // the check below from passing just because nothing has happened yet.
  await waitFor(() => expect(toasts.length + screen.queryAllByText('确认申请').length).toBeGreaterThan(0));
  expect(Boolean(screen.queryByText('确认申请'))).toBe(canApply);
});

// The station is at 25.6, 100.2. A phone at 25.6004, 100.2 is 0.0004 degrees of latitude away,
// roughly 45 metres. Without a phone position, no distance may be shown.
test.each([
  ['the driver is far away', { latitude: 25, longitude: 102 }, '距您:193.07公里'],
  ['the driver is a few metres away', { latitude: 25.6004, longitude: 100.2 }, '距您:45.00米'],
  ["the driver's position is unknown", {}, ''],
])(
  "shows a station's distance from the driver, not from the town that the driver searched for (%s)",
  async (_, phonePosition, distance) => {
    // The test DOM has no layout, so elements would measure 0. A fixed size gives the map an area
    // in which to show markers.
    for (const dimension of ['clientWidth', 'clientHeight'] as const)
      jest.spyOn(Element.prototype, dimension, 'get').mockReturnValue(400);
    mockHost({ MapModule: { getCurrentPosition: async () => phonePosition } });
    const stationPosition = { gdLatitude: 25.6, gdLongitude: 100.2 };
    const station = { stationName: '下关站', distince: 0.5, stationType: { code: 1 } };
    const { requests } = mockPlatform({
      [paths.rebate.pageOilStation]: { data: { list: [{ ...station, ...stationPosition }] } },
    });
    renderPage(OilPlatformStationNavigation, { current: 1 });
    await act(async () => {});
    // The town has the same coordinates as the station, so a distance measured from the town would
    // be 0. The `distince` of 0.5 in the reply must not be shown either.
    const town = { name: '大理站', latitude: 25.6, longitude: 100.2 };
    await act(async () => sendDeviceEvent('getSearchName', town as Place));
    // Waits for the stations around the town, because the page may already have asked for those
    // around the phone.
    await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ latitude: 25.6 }));
    const queryMarker = () => document.querySelector('.leaflet-marker-icon.leaflet-interactive');
    await waitFor(() => expect(queryMarker()).toBeTruthy());
    fireEvent.click(queryMarker()!);
    const nameElement = await screen.findByText('下关站');
    expect(nameElement.nextSibling?.textContent).toBe(distance);
  },
);

test('tapping the selected tab reloads its orders', async () => {
  const { requests } = mockPlatform({ [lists.trade.orderPage.url]: { data: { result: [] } } });
  renderPage(Order, { cardType: 1 });
  await screen.findByText('暂无数据');
  // The page opens with status 0, which is also the status of the first tab tapped here. Together
  // with the first load, the three taps therefore give 0, 0, 4, 4, with both repeated taps sending
  // a request.
  for (const tab of ['待支付', '已完成', '已完成']) {
    const countBefore = requests.length;
    fireEvent.click(screen.getByText(tab));
    await waitFor(() => expect(requests).toHaveLength(countBefore + 1));
    await screen.findByText('暂无数据');
  }
  expect(requests.map(([, fields]) => fields)).toEqual(
    [0, 0, 4, 4].map((status) => ({ status, pageNo: 1, pageSize: 4 })),
  );
});

// The columns are the order's fields, the label of the amount and the buttons. Payment channel 6
// removes the pay button but keeps the cancel button.
test.each([
  ['unpaid', { status: 0 }, '应付金额', ['取消', '去支付']],
  ['unpaid, and will be paid outside the app', { status: 0, payChannel: 6 }, '应付金额', ['取消']],
  ['paid', { status: 4 }, '实付金额', []],
])(
  'shows whether a top-up is still to be paid, in the list and on its own page: it is %s',
  async (_, fields, label, buttons) => {
    const order = { orderNo: 'YK1', amount: 490, integral: 10, ...fields };
    mockPlatform({
      [lists.trade.orderPage.url]: { data: { result: [order] } },
      [paths.order.orderDetail]: { data: order },
    });
    const getButtons = () => screen.queryAllByText(/^(取消|去支付)$/).map(({ textContent }) => textContent);
    const { unmount } = renderPage(Order, { cardType: 1 });
    await screen.findByText(`${label} ¥490.00`);
    expect(getButtons()).toEqual(buttons);
    // Both pages show the same label and buttons, so leaving the list mounted would make the
    // queries below match twice.
    unmount();

    renderPage(OilOrderDetail, { orderNo: 'YK1' });
    const labelElement = await screen.findByText(new RegExp(`^${label}`));
    expect(labelElement.nextSibling?.textContent).toBe('¥490.00');
    screen.getByText('¥500.00'); // including the part that is paid in points
    expect(getButtons()).toEqual(buttons);
  },
);

test('shows how much each card has paid for a fuel purchase', async () => {
  // The purchase was paid from a card, and the line next to the company's name must combine its
  // litres and amount.
  const detailAPPVOList = [{ entName: '顺达物流', oilCount: 40, writeOffAmount: 300 }];
  const data = { businessType: { code: 3 }, money: '300.00', businessDetailVO: { detailAPPVOList } };
  mockPlatform({ [paths.energy.DriverQueryTransactionDetail]: { data } });
  renderPage(DirverTransactionDetails, { id: '7', backRouteName: 'OliCardTransactionsRecordPro' });
  await screen.findByText('¥300.00');
  expect(screen.getByText('顺达物流').nextSibling?.textContent).toBe('40升  |  ¥300');
});

test('opens any of the vouchers for an allocation', async () => {
  // `picUrl` holds two values separated by a comma, so two pictures are expected. Tapping the
  // second must open the viewer at 2/2 and not at the first.
  const data = { businessType: { code: 1, name: '拨油' }, businessDetailVO: { picUrl: '12,13' } };
  mockPlatform({ [paths.energy.DriverQueryTransactionDetail]: { data } });
  const { container } = renderPage(DirverTransactionDetails, {
    id: '7',
    backRouteName: 'OliCardTransactionsRecordPro',
  });
  await waitFor(() => expect(container.querySelectorAll('img')).toHaveLength(2));
  fireEvent.click(container.querySelectorAll('img')[1]);
  await screen.findByText('2/2');
});

test('shows the reason if a company may not apply for fuel cards', async () => {
  // The account check answers "no", so applying is allowed, but the application itself is refused.
  // The refused configuration value must not prevent the dialog from opening.
  mockPlatform({
    [paths.rebate.entAccountIsOpen]: { data: false },
    [paths.rebate.applyOpenEntAccount]: { success: false, msg: '企业未认证' },
    [paths.user.getConfigValue]: { success: false, msg: '' },
  });
  store.userStore.setTokenId('T');
  const { navigations } = renderPage(OilPlatformQVYHMainLeaflet);
  fireEvent.click(await screen.findByText('立即申请'));
  fireEvent.click(await screen.findByText('确定'));
  await screen.findByText('企业未认证');
  expect(navigations).toEqual([]);
});

test('shows the reason if the platform refuses another plate number for a fuel purchase', async () => {
  mockPlatform({
    [paths.oil.getVerificationDetail]: { data: { writeOffStatus: 1 } },
    [paths.oil.resetCar]: { success: false, msg: '已超过修改时间' },
  });
  // The edit button needs both a driver's role and status 1. It reads "添加" because the reply has
  // no `carNoNew`.
  store.userStore.setRole('qyyh');
  renderPage(WriteOffDetails, { pumpOilNo: 'H1' });
  fireEvent.click(await screen.findByText('添加'));
  fireEvent.change(screen.getByPlaceholderText('请输入车牌号'), { target: { value: '云A12345' } });
  fireEvent.click(screen.getByText('确定'));
  await screen.findByText('已超过修改时间');
});
