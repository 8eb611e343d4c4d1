/*
 * Renders the pages for Shell stations against a mocked host and platform, then checks what the
 * driver sees and which requests and page changes follow. A mocked path has either a fixed reply
 * or a function that is called for the reply, which lets a test change the answer halfway through.
 * An `Error` as the reply means that none arrives. Most checks read the `requests`, `toasts` and
 * `navigations` that the helpers record. Queries such as `getByText` throw unless exactly one
 * element matches, so they also serve as assertions without `expect`.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockHost } from '@/app/host';
import { markDataOutdated } from '@/app/request';
import { mockPlatform, paths, renderPage } from '@/test';

import { OilDriverShell } from './OilDriverShell';
import { OilDriverShellCard } from './OilDriverShellCard';
import { OilDriverShellFeedback } from './OilDriverShellFeedback';
import { QvyhSriverShellOrder } from './QvyhSriverShellOrder';

const payPath = paths.energy.payOrder;
/**
 * The two fuels share no code, price or nozzle, so an order that mixes them up can't pass. Nozzle
 * 1 belongs to diesel only, and nozzle 5 to petrol only.
 */
const [diesel, petrol] = [
  { goodsCode: '0', goodsPrice: { amount: 7.2 }, oilGunNoList: ['1'] },
  { goodsCode: '92', goodsPrice: { amount: 7.9 }, oilGunNoList: ['5'] },
];

// Each row holds a name, the reply to the payment, a text to wait for (empty skips that check) and
// the expected number of page changes. A refusal from the platform still leads to another page,
// but a lost reply doesn't.
test.each([
  ['the platform replies', { success: false, msg: '余额不足' }, '', 1],
  ['no reply arrives', new Error('Network Error'), '查看油卡', 0],
])(
  'after two taps, pays only once, at the price of the selected fuel (%s)',
  async (_, reply, expectedText, navigationCount) => {
    mockHost({ MapModule: { getCurrentPosition: async () => ({ latitude: 26, longitude: 101 }) } });
    // The unusable card (state 2) comes first in the list, so the order below contains account B
    // only if the page skips cards that can't pay.
    const { requests } = mockPlatform({
      [paths.energy.singleStation]: { data: { oilPriceList: [diesel, petrol] } },
      [paths.energy.queryCurrentOilCardInfo]: { data: null },
      [paths.energy.queryEnableCard]: {
        data: [
          { userAccountId: 'off', state: 2 },
          { userAccountId: 'B', state: 1 },
        ],
      },
      [paths.energy.chooseCard]: { data: null },
      [payPath]: reply,
    });
    const { navigations, toasts } = renderPage(OilDriverShell, { curStation: { stationCode: 'S', stationName: '站' } });
    // Nozzle 1 is selected before the fuel changes to 92, to check that the change clears it.
    fireEvent.click(await screen.findByText('1'));
    fireEvent.click(screen.getByText(/^92#/));
    fireEvent.click(screen.getByText('去支付'));
    expect(toasts).toEqual(['请选择枪号']); // a nozzle for the other fuel does not stay selected
    fireEvent.click(screen.getByText('5'));
    const selectedTiles = screen.getAllByRole('radio', { checked: true });
    expect(selectedTiles.map(({ textContent }) => textContent)).toEqual(['92#  ¥7.9/L', '5']);
    // The letter and the second decimal point must be dropped: `1a2.3.4` becomes `12.34`, the
    // amount expected in the order.
    fireEvent.change(screen.getByPlaceholderText('请输入金额'), { target: { value: '1a2.3.4' } });
    fireEvent.click(screen.getByText('去支付'));
    // The selector accepts this text only inside a button, so the same words elsewhere on the
    // sheet don't match.
    const confirmButton = await screen.findByText('确认支付', { selector: '[role=button] *' });
    fireEvent.click(confirmButton);
    // Nothing is awaited between the two taps, so the page can't have handled a reply before the
    // second one.
    fireEvent.click(confirmButton);

    if (expectedText) expect(await screen.findByText(expectedText)).toBeTruthy();
    // With an expected count of 0 this passes at once. In that row, the wait for the text above is
    // what gives the payment time to finish.
    await waitFor(() => expect(navigations).toHaveLength(navigationCount));
    const tradeOilOrder = { amount: '12.34', code: '92', goodsPrice: 7.9, oilGun: '5' };
    const order = { stationCode: 'S', stationName: '站', tradeOilOrder, userAccountId: 'B' };
    // Comparing the whole filtered list checks the content of the order and also that it was sent
    // once.
    expect(requests.filter(([path]) => path === payPath)).toEqual([[payPath, order]]);
  },
);

const [usableCardsReply, refusal, networkError] = [
  { data: ['A', 'B'].map((userAccountId) => ({ userAccountId, cardNo: userAccountId, state: 1 })) },
  { success: false, msg: '暂无' },
  new Error('Network Error'),
];
/**
 * Card A is also in the list of usable cards, so the expected labels show that it must not be
 * offered twice.
 */
const currentCardReply = { data: usableCardsReply.data[0] };
// Each row gives the first and the later reply for the list, the expected labels and, optionally,
// the reply for the current card. Without that last item, the current card is A.
test.each([
  ['only the current card if the request for the list is always refused', [refusal, refusal], ['(A)']],
  ['all cards if the request for the list was refused at first', [refusal, usableCardsReply], ['(A)', '(B)']],
  ['all cards if the request for the list got no reply at first', [networkError, usableCardsReply], ['(A)', '(B)']],
  ['no cards if the request for the list never gets a reply', [networkError, networkError], []],
  [
    'all cards if the request for the current card is refused',
    [usableCardsReply, usableCardsReply],
    ['(A)', '(B)'],
    refusal,
  ],
  [
    'no cards if the request for the current card gets no reply',
    [usableCardsReply, usableCardsReply],
    [],
    networkError,
  ],
  ['no cards before certification', [usableCardsReply, usableCardsReply], [], { ...refusal, code: 1001 }],
])(
  'at the pump, offers %s',
  async (_, [initialListReply, laterListReply], cardLabels, replyForCurrentCard: object = currentCardReply) => {
    mockHost({ MapModule: { getCurrentPosition: async () => ({ latitude: 26, longitude: 101 }) } });
    // The mock below reads this variable at each request, so assigning a new value changes the
    // later replies only.
    let reply = initialListReply;
    mockPlatform({
      [paths.energy.singleStation]: { data: { oilPriceList: [diesel] } },
      [paths.energy.queryCurrentOilCardInfo]: replyForCurrentCard,
      [paths.energy.queryEnableCard]: () => reply,
    });
    const { toasts } = renderPage(OilDriverShell, { curStation: { stationCode: 'S', stationName: '站' } });
    // Every row starts with at least one failed request. Waiting for its toast makes sure that the
    // page has met the failure before the reply changes.
    await waitFor(() => expect(toasts).not.toEqual([]));
    reply = laterListReply;
    fireEvent.click(await screen.findByText('1'));
    fireEvent.change(screen.getByPlaceholderText('请输入金额'), { target: { value: '100' } });
    // Empties the recorded array in place, so that the wait below can only be satisfied by a toast
    // that follows the tap on the pay button.
    toasts.length = 0;
    fireEvent.click(screen.getByText('去支付'));
    // If cards are expected, the list has to be opened first. Otherwise a toast shows that the
    // attempt has ended, and only then does the absence of labels mean anything.
    if (cardLabels.length) fireEvent.click(await screen.findByText('换卡'));
    else await waitFor(() => expect(toasts).not.toEqual([]));
    // These cards have no type, so their labels consist of the number alone, such as `(A)`. The
    // comparison also covers their order.
    expect(screen.queryAllByText(/^\([AB]\)$/).map(({ textContent }) => textContent)).toEqual(cardLabels);
    // The current card is selected, both for screen readers and with a check mark.
    for (const name of cardLabels.slice(0, 1))
      within(screen.getByRole('radio', { name, checked: true })).getByRole('checkbox', { hidden: true, checked: true });
  },
);

test('the payment sheet says which company pays if a truck has cards of two companies', async () => {
  mockHost({ MapModule: { getCurrentPosition: async () => ({ latitude: 26, longitude: 101 }) } });
  // Both cards have the same type and plate, so both get the label `车辆油卡 (5821)`. Only the company
  // name tells them apart.
  const data = ['顺达物流', '滇东建材'].map((entName) => ({
    userAccountId: entName,
    cardType: 1,
    carNo: '云AD5821',
    entName,
    state: 1,
  }));
  mockPlatform({
    [paths.energy.singleStation]: { data: { oilPriceList: [diesel] } },
    [paths.energy.queryCurrentOilCardInfo]: { data: null },
    [paths.energy.queryEnableCard]: { data },
  });
  renderPage(OilDriverShell, { curStation: { stationCode: 'S', stationName: '站' } });
  fireEvent.click(await screen.findByText('1'));
  fireEvent.change(screen.getByPlaceholderText('请输入金额'), { target: { value: '100' } });
  fireEvent.click(screen.getByText('去支付'));
  // There is no current card, so the first usable card in the list is preselected.
  await screen.findByText('顺达物流');
  fireEvent.click(screen.getByText('换卡'));
  fireEvent.click(screen.getByRole('radio', { name: /滇东建材/, checked: false }));
  screen.getByText('滇东建材');
  expect(screen.queryByText('顺达物流')).toBeNull();
});

test('shows a refused payment as failed, with the reason', () => {
  renderPage(OilDriverShellFeedback, { data: { success: false, msg: '余额不足' } });
  screen.getByText('支付失败');
  screen.getByText('余额不足');
});

test('does not charge for a different fuel if the station has stopped selling the selected one', async () => {
  mockHost({ MapModule: { getCurrentPosition: async () => ({ latitude: 26, longitude: 101 }) } });
  // The mock reads this variable at each request, so the station can stop selling petrol while the
  // payment sheet is open.
  let oilPriceList = [diesel, petrol];
  const { requests } = mockPlatform({
    [paths.energy.singleStation]: () => ({ data: { oilPriceList } }),
    [paths.energy.queryCurrentOilCardInfo]: { data: null },
    [paths.energy.queryEnableCard]: { data: [{ userAccountId: 'B', state: 1 }] },
  });
  const { toasts } = renderPage(OilDriverShell, { curStation: { stationCode: 'S', stationName: '站' } });
  fireEvent.click(await screen.findByText(/^92#/));
  fireEvent.click(screen.getByText('5'));
  fireEvent.change(screen.getByPlaceholderText('请输入金额'), { target: { value: '100' } });
  fireEvent.click(screen.getByText('去支付'));
  const confirmButton = await screen.findByText('确认支付', { selector: '[role=button] *' });
  oilPriceList = [diesel];
  act(() => markDataOutdated());
  // Nozzle 5 disappears only when the new list has been rendered. Tapping the button earlier would
  // test the old list.
  await waitFor(() => expect(screen.queryByText('5')).toBeNull());
  fireEvent.click(confirmButton);
  await waitFor(() => expect(toasts).toEqual(['请选择枪号']));
  expect(requests.filter(([path]) => path === payPath)).toEqual([]);
});

test("offers to report payments with a vehicle's card as vehicle expenses, and returns to the orders afterwards", async () => {
  const order = { payStatus: { code: 1 }, cardType: { code: 1 }, amount: '150.00', oilCount: 20.89, oilPrice: 7.18 };
  // The second and third orders each differ from the first in one condition, the payment status or
  // the card type, so each condition is tested separately.
  const list = [
    { ...order, verificationRecordId: '1', stationName: '仁和' },
    { ...order, verificationRecordId: '2', payStatus: { code: 3, name: '支付失败' } },
    { ...order, verificationRecordId: '3', cardType: { code: 2 } },
  ];
  mockPlatform({
    [lists.shell.pageDriverVerification.url]: { data: { verificationRecordListVOS: { list } } },
    [paths.fleet.getOilCostType]: { data: { costTypeId: '9', typeName: '油费' } },
  });
  const { navigations } = renderPage(QvyhSriverShellOrder);
  fireEvent.click(await screen.findByText('仁和'));
  fireEvent.click(screen.getByText('费用上报')); // only one order has this button
  // Tapping the order opens its details and tapping the button opens the report. Page changes are
  // only recorded, so the list stays rendered for the second tap.
  await waitFor(() => expect(navigations).toHaveLength(2));
  expect(navigations[0][1]).toMatchObject({ routeName: 'ShellCardOrderDetail', verificationRecordId: '1' });
  // The order's `oilPrice` is passed on as `price`, and `costTypeId` comes from the reply about
  // cost types.
  expect(navigations[1][1]).toMatchObject({
    routeName: 'DriverAddOilReport',
    routerFrom: 'QvyhSriverShellOrder',
    data: { code: 'oilCost', costTypeId: '9' },
    oilInfo: { oilCount: 20.89, amount: '150.00', price: 7.18 },
  });
});

test("shows a card's number before the company name, which may be cut off, so that the cards can be told apart", async () => {
  const entName = '西双版纳傣族自治州磨憨顺达国际物流有限责任公司景洪分公司';
  mockPlatform({
    [paths.energy.queryUserAccountList]: {
      data: ['云AD5821', '云AD5822'].map((carNo) => ({ userAccountId: carNo, entName, cardType: 1, carNo })),
    },
  });
  renderPage(OilDriverShellCard);
  // The `^` requires the label to come first in the text, ahead of the company name. Without a
  // card number, the label uses the last four characters of the plate: `云AD5821` gives `5821`.
  expect(await screen.findByText(/^车辆油卡 \(5821\)/)).toBeTruthy();
  expect(screen.getByText(/^车辆油卡 \(5822\)/)).toBeTruthy();
});

test('shows a message if a station sells no fuel at the moment', async () => {
  mockHost({ MapModule: { getCurrentPosition: async () => ({ latitude: 26, longitude: 101 }) } });
  mockPlatform({
    [paths.energy.singleStation]: { data: { oilPriceList: [] } },
    [paths.energy.queryCurrentOilCardInfo]: { data: null },
    [paths.energy.queryEnableCard]: { data: [] },
  });
  renderPage(OilDriverShell, { curStation: { stationCode: 'S', stationName: '站' } });
  await screen.findByText('该油站暂无油品');
});

test("if the platform refuses to list a station's fuels, shows the reason and a button to reload them", async () => {
  mockHost({ MapModule: { getCurrentPosition: async () => ({ latitude: 26, longitude: 101 }) } });
  let stationReply: object = { success: false, code: 500, msg: '该油站已停业' };
  mockPlatform({
    [paths.energy.singleStation]: () => stationReply,
    [paths.energy.queryCurrentOilCardInfo]: { data: null },
    [paths.energy.queryEnableCard]: { data: [] },
  });
  renderPage(OilDriverShell, { curStation: { stationCode: 'S', stationName: '站' } });
  // The reason appears in a toast and on the page.
  await waitFor(() => expect(screen.getAllByText('该油站已停业')).toHaveLength(2));
  // The reply has to change before the tap, because the tap triggers the new request.
  stationReply = { data: { oilPriceList: [diesel] } };
  fireEvent.click(screen.getByText('重新加载'));
  await screen.findByText('请选择油号');
});
