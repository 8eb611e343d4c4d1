/*
 * Renders the Shell screens against a mocked platform, and checks the visible texts, the request
 * bodies, the toasts and the navigation. Replies are set up before rendering, because pages send
 * requests as soon as they open. Some tests keep the reply in a variable that the mock reads on
 * every request, so that a later request can get a different answer. Taps go through one helper,
 * which can also tap twice in a row to show that an action runs once.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockHost } from '@/app/host';
import { sendDeviceEvent } from '@/app/navigation';
import { mockPlatform, paths, renderPage } from '@/test';

import { QvyhShellEntCardList } from './QvyhShellEntCardList';
import { QvyhShellEntCardListChengdu } from './QvyhShellEntCardListChengdu';
import { QvyhShellEntChangeRecord } from './QvyhShellEntChangeRecord';
import { QvyhShellEntChargeShellCard } from './QvyhShellEntChargeShellCard';
import { QvyhShellEntMain } from './QvyhShellEntMain';
import { QvyhShellEntOilTransfer } from './QvyhShellEntOilTransfer';
import { QvyhShellEntRecharge } from './QvyhShellEntRecharge';
import { QvyhShellEntRecordDetail } from './QvyhShellEntRecordDetail';

/**
 * Takes the last match, since the same text can occur more than once on a page. With `times` set
 * to 2, both clicks hit the same element without anything awaited in between, so the second comes
 * before a reply can be processed.
 */
async function tap(text: string, times = 1) {
  const element = (await screen.findAllByText(text)).at(-1) as HTMLElement;
  await act(async () => {
    for (let count = 0; count < times; count++) fireEvent.click(element);
  });
}

// Each case lists texts of its own account, which must appear, and texts of the other one, which
// must not. The two balances differ, so a mix-up would show.
test.each([
  [0, ['账户余额 (元)', '12,345.5', '企业拨油'], ['内部账户充值', '98765.4'], 'QvyhShellEntCardList'],
  [1, ['内部账户余额 (元)', '98765.4', '内部账户充值'], ['12,345.5', '企业拨油'], 'QvyhShellEntCardListChengdu'],
])(
  'shows the right account and menu on the home page (cur: %i)',
  async (cur, visibleContent, missingContent, cardsRoute) => {
    mockPlatform({
      [paths.energy.entAccountDetail]: { data: { entBalanceMoney: 12345.5, inEntBalanceMoney: 98765.4 } },
    });
    const { navigations } = renderPage(QvyhShellEntMain, { cur });
    for (const text of visibleContent) await screen.findByText(text);
    // This has to follow the awaited texts: before the balances load, the unwanted texts would be
    // absent in any case and the check would prove nothing.
    expect(missingContent.filter((text) => screen.queryByText(text))).toEqual([]);
    await tap('子卡管理');
    expect(navigations).toEqual([['goToNext', { routeName: cardsRoute, cur }]]);
  },
);

test('sends a top-up once, and only with all fields filled in; if no reply arrives, offers to open the records', async () => {
  // Stands for a request that gets no answer. The mock reads this variable at each request, so the
  // assignment further down changes the outcome of the next top-up.
  let reply: object | Error = new Error('timeout of 100000ms exceeded');
  const { requests } = mockPlatform({ [paths.energy.editRechargeRecord]: async () => reply });
  mockHost({ DataModule: { selectDate: async () => '2026-12-20 09:30:00' } });
  const { toasts, navigations } = renderPage(QvyhShellEntRecharge);
  const amountInput = screen.getByLabelText('充值金额');

  // Each tap stops at the first field that fails: the amount 0.00, then the missing name, then the
  // missing time. The amount 100.509 is accepted and later sent as '100.50', so extra decimals are
  // cut off; rounding would give 100.51.
  fireEvent.change(amountInput, { target: { value: '0.00' } });
  await tap('充值');
  fireEvent.change(amountInput, { target: { value: '100.509' } });
  await tap('充值');
  fireEvent.change(screen.getByPlaceholderText('请输入'), { target: { value: '孙会计' } });
  await tap('充值');
  expect(toasts).toEqual(['请输入有效金额', '请输入充值人', '请输入充值时间']);
  expect(requests).toEqual([]);

  await tap('请选择时间');
  await screen.findByText('2026-12-20 09:30:00');
  // The second tap must be ignored while the first request is under way, as the check below
  // expects a single body. The button to view the records appears after the timeout, when it is
  // unknown whether the top-up went through.
  await tap('充值', 2);
  await tap('查看记录');
  expect(requests.map(([, body]) => body)).toEqual([
    { rechargeUserName: '孙会计', rechargeMoney: '100.50', rechargeTime: '2026-12-20 09:30:00', entAccountType: 1 },
  ]);

  reply = {};
  await tap('充值');
  await waitFor(() => expect(toasts.at(-1)).toBe('充值成功'));
  // The first entry comes from viewing the records after the timeout. The successful retry then
  // refreshes the home page, and goes back after that.
  expect(navigations).toEqual([
    ['pushPage', { routeName: 'QvyhShellEntRechargeRecord' }],
    ['refreshRoute', { routeName: 'QvyhShellEntMain' }],
    ['back', undefined],
  ]);
});

/**
 * Carries both identifiers: `uniqueKey` goes into batch requests, and `userAccountId` into the
 * request for a single card.
 */
const card = { uniqueKey: 'k1', userAccountId: 'a1', cardNo: '9031', cardType: { code: 2 }, state: { code: 1 } };

test.each([
  [
    1,
    undefined,
    '¥800',
    paths.energy.distributionBatch,
    { detailRequests: [{ distributionMoney: '3.456', uniqueKey: 'k1' }], entAccountType: 1, remark: '' },
  ],
  [
    0,
    undefined,
    '¥500',
    paths.energy.distributionBatch,
    { detailRequests: [{ distributionMoney: '3.456', uniqueKey: 'k1' }], entAccountType: null, remark: '' },
  ],
  // The request for a single card does not say which account the money comes from.
  [
    1,
    card,
    '¥800',
    paths.energy.distributionByAccountId,
    { distributionMoney: '3.456', userAccountId: 'a1', remark: '' },
  ],
])(
  'shows the balance of the right account, and allocates money from it (cur: %i)',
  async (cur, presetCard, balance, path, body) => {
    // The balances differ, so '¥800' can come only from the internal account and '¥500' only from
    // the normal one.
    const { requests } = mockPlatform({
      [paths.energy.entAccountDetail]: { data: { entBalanceMoney: 500, inEntBalanceMoney: 800 } },
      [path]: {},
    });
    const { toasts } = renderPage(QvyhShellEntOilTransfer, {
      card: presetCard,
      routeFrom: 'QvyhShellEntCardList',
      oilType: presetCard ? 'one' : 'more',
      cur,
    });
    await screen.findByText(balance);
    // Without a preset card, the page has no amount field for 9031 until this event delivers the
    // card.
    if (!presetCard) act(() => sendDeviceEvent('oilCardList', [card]));
    // Three decimals are kept here: 3.456 is sent unchanged, whereas the top-up page cuts its
    // amount to two.
    fireEvent.change(await screen.findByLabelText('9031 拨油金额'), { target: { value: '3.456' } });
    await tap('确定', 2);
    await waitFor(() => expect(toasts).toEqual(['拨油成功']));
    // The filter leaves out the request for the balance. One body remains although the button was
    // tapped twice.
    expect(requests.filter(([requestPath]) => requestPath === path).map(([, fields]) => fields)).toEqual([body]);
  },
);

test("does not send a batch with a card that it can't identify, and says which card needs a separate allocation", async () => {
  const { requests } = mockPlatform({ [paths.energy.entAccountDetail]: { data: { entBalanceMoney: 500 } } });
  const { toasts } = renderPage(QvyhShellEntOilTransfer, {
    routeFrom: 'QvyhShellEntCardList',
    oilType: 'more',
    cur: 0,
  });
  await screen.findByText('¥500');
  // The other card in the batch is valid, so this also shows that the whole batch is held back,
  // rather than sent without the card that lacks a key.
  const cardWithoutKey = { ...card, uniqueKey: undefined, userAccountId: 'a2', cardNo: '9032' };
  act(() =>
    sendDeviceEvent(
      'oilCardList',
      [card, cardWithoutKey].map((item) => ({ ...item, money: '5' })),
    ),
  );
  await tap('确定', 2);
  await waitFor(() => expect(toasts).toEqual(['油卡“9032”不能批量拨油，请在子卡管理中单独拨油']));
  // This one request is the one for the balance, so no allocation was sent.
  expect(requests).toHaveLength(1);
});

test('allocates money to a Chengdu card without a user, but not to a disabled card', async () => {
  let state = { code: 2 };
  mockPlatform({
    [paths.energy.queryEnterpriseList]: { data: [] },
    // Builds the list at each request, so a refresh picks up the current value of `state`.
    [paths.energy.pageCarAccount]: () => ({ data: { pageInfo: { list: [{ ...card, state }] } } }),
  });
  const { navigations } = renderPage(QvyhShellEntCardListChengdu, { cur: 1 });
  await tap('拨油');
  await screen.findByText('油卡账户已被禁用，请先启用后再拨油');
  await tap('确定');
  // Without companies to select from, there is nothing to filter.
  expect(screen.queryByText('筛选')).toBeNull();

  state = { code: 1 };
  // Changing the variable alone does not affect the page; this event makes it load the list again.
  act(() => sendDeviceEvent('refreshOilCardList'));
  // Waits for a text that goes with an enabled card. Without it, the next tap could still hit the
  // disabled card from the old list.
  await screen.findByText('禁用');
  await tap('拨油');
  expect(navigations[0][1]).toMatchObject({ routeName: 'QvyhShellEntOilTransfer', oilType: 'one', cur: 1 });
});

test('says how many cards of the selected kind have a low balance', async () => {
  // The counts differ, 2 for drivers and 3 for vehicles, so the second text can't be left over
  // from the first list.
  const createReply = (warnCardNum: number) => ({ data: { warnCardNum, pageInfo: { list: [card] } } });
  mockPlatform({
    [lists.shell.pageDriverAccount.url]: createReply(2),
    [lists.shell.pageCarAccount.url]: createReply(3),
  });
  renderPage(QvyhShellEntCardList);
  await screen.findByText('司机油卡余额预警：2张');
  await tap('车辆油卡');
  await screen.findByText('车辆油卡余额预警：3张');
});

test('lets the user select several cards without a `uniqueKey` from one search, and then lists all cards again', async () => {
  // The cards differ in `userAccountId` but all lack a `uniqueKey`. If the selection relied on
  // that key alone, it could not tell them apart.
  const cards = ['9031', '9032', '9033'].map((cardNo) => ({
    ...card,
    cardNo,
    uniqueKey: undefined,
    userAccountId: `a${cardNo}`,
  }));
  const { requests } = mockPlatform({
    // Any search text leaves out 9031, and an empty one returns all three cards. The disappearance
    // of 9031 therefore shows that the search results have arrived.
    [paths.energy.queryDriverUnionUserListOil]: ({ authorizeUserOrCardNo: text }) => ({
      data: { list: text ? cards.slice(1) : cards },
    }),
  });
  renderPage(QvyhShellEntChargeShellCard, { cur: 0 });
  await screen.findByText('9031');
  fireEvent.change(screen.getByPlaceholderText('输入姓名/手机号/卡号'), { target: { value: '903' } });
  await tap('搜索');
  await waitFor(() => expect(screen.queryByText('9031')).toBeNull());
  await tap('9032');
  await tap('9033');
  await screen.findByText('9032,9033');
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(2);
  // Selecting a card empties the search field but leaves the results in place, which is why 9033
  // could be tapped right after 9032. The next search then runs with an empty text.
  expect(screen.queryByDisplayValue('903')).toBeNull();
  await tap('搜索');
  await tap('9031');
  await screen.findByText('9032,9033,9031');
  // Three lists were shown with two requests: the last search has the same empty text as the first
  // load, so its result is reused.
  expect(requests).toHaveLength(2);
});

test('an allocation that has been recalled since the list was loaded is shown as recalled', async () => {
  // The reply says the allocation was recalled, while the title passed below still says it was
  // made. The reply must win in both the heading and the state.
  mockPlatform({ [paths.energy.distributionDetail]: { data: { state: { code: 2, name: '已收回' } } } });
  renderPage(QvyhShellEntRecordDetail, { title: '已拨油', userDistributionRecordId: '7' });
  await screen.findByText('已收回详情');
  screen.getByText('已收回');
  expect(screen.queryByText(/已拨油/)).toBeNull();
});

test('hides the total if the records that belong to it did not load', async () => {
  let reply: object | Error = { data: { pageInfo: { list: [] }, entDistributionTotal: '12345.00' } };
  mockPlatform({
    [paths.energy.getBusinessTypeListShell]: { data: [{ code: 4, name: '拨油' }] },
    [lists.shell.pageEntAccountChangeOut.url]: async () => reply,
  });
  renderPage(QvyhShellEntChangeRecord, { cur: 0 });
  await screen.findByText('¥12,345.00');
  // From here on the request fails. The total of 12,345.00 belongs to the unfiltered records, so
  // it must give way to '--' once the filter has changed.
  reply = new Error('timeout of 100000ms exceeded');
  await tap('筛选');
  await tap('拨油');
  await tap('确定');
  await screen.findByText('重新加载');
  await screen.findByText('¥ --');
});

test('requests the balance history of the right account, with the selected types and order', async () => {
  const change = { enterpriseAccountChangeId: '1', businessType: { code: 4, name: '拨油' }, money: '-1234.50' };
  const { requests } = mockPlatform({
    [paths.energy.getBusinessTypeListShell]: {
      data: [
        { code: 4, name: '拨油' },
        { code: 1, name: '充值' },
      ],
    },
    [lists.shell.pageEntAccountChangeOut.url]: {
      data: { pageInfo: { list: [change] }, entDistributionTotal: '12345.00' },
    },
  });
  renderPage(QvyhShellEntChangeRecord, { cur: 1 });
  // Waits for the first list, so that the request with the filter is a separate, second one. The
  // money '-1234.50' appears with its sign before the currency symbol and with a thousands
  // separator.
  await screen.findByText('- ¥ 1,234.50');
  await screen.findByText('¥12,345.00');
  await tap('筛选');
  await tap('充值');
  await tap('确定');
  // The path ending keeps the requests for the balance history and leaves out the one for the
  // business types.
  const getSentBodies = () => requests.filter(([path]) => path.endsWith('Out')).map(([, body]) => body);
  await waitFor(() => expect(getSentBodies()).toHaveLength(2));
  // Without a selection, the types are null and the order is 1. Selecting 充值 sends its code in an
  // array, and the order becomes null.
  expect(getSentBodies()).toMatchObject([
    { entAccountType: 1, businessTypeList: null, orderByType: 1 },
    { entAccountType: 1, businessTypeList: [1], orderByType: null },
  ]);
  expect(requests.find(([path]) => path.endsWith('TypeList'))?.[1]).toMatchObject({ entAccountType: 1 });
});
