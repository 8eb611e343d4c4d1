/*
 * Runs the buying pages against a mocked platform, from the order form through payment and
 * cancellation to inquiries and addresses. `mockPlatform` supplies the replies and records the
 * requests, while `renderPage` records toasts and navigations. Many replies are functions that
 * read local variables, so a test can change what the platform answers between two taps. The order
 * of the steps in these tests therefore matters.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { sendDeviceEvent } from '@/app/navigation';
import { markDataOutdated } from '@/app/request';
import { toPointAddress } from '@/business/places';
import { mockPlatform, paths, renderPage } from '@/test';

import { BuyOilRecord } from './BuyOilRecord';
import { InquiryProgress } from './InquiryProgress';
import { OilPurchase } from './OilPurchase';
import { WholesaleAddresAddEdit } from './WholesaleAddresAddEdit';
import { WholesaleAddTakeOil } from './WholesaleAddTakeOil';
import { WholesaleBuyOilDetail } from './WholesaleBuyOilDetail';
import { WholesaleBuyPayInfo } from './WholesaleBuyPayInfo';

/**
 * Clicks the last element with this text, since a label can occur more than once on the screen.
 * All clicks happen in one `act` without waiting in between, so with `times` = 2 the second click
 * comes before a reply can be processed.
 */
async function tap(text: string, times = 1) {
  const element = (await screen.findAllByText(text)).at(-1) as HTMLElement;
  await act(async () => {
    for (let i = 0; i < times; i++) fireEvent.click(element);
  });
}
const region = {
  province: '云南省',
  provinceId: 'm1',
  city: '昆明市',
  cityId: 'm2',
  district: '官渡区',
  districtId: 'm3',
};
/**
 * The alias equals the street address, so `customAddressOf` returns undefined for it.
 */
const address = { ...region, address: '物流园3号', addressAlias: '物流园3号' };
const savedAddress = { ...address, id: '1', isDefault: { code: 2 } };

// Follows one form through a missing price, a timeout, a success and a price change. The replies
// are reassigned along the way, so the steps cannot be reordered.
test('submits an order once, with the price of the current selection, and never without a price', async () => {
  let priceReply: object = { success: false, msg: '暂无报价' };
  let orderReply: object | Error = new Error('timeout of 100000ms exceeded');
  const { requests } = mockPlatform({
    [paths.wholesale.queryBrandList]: { data: [{ id: 'b1', brandName: '滇中石化' }] },
    [paths.wholesale.queryOilTypeList]: { data: [{ oilType: { code: 1, name: '0#柴油' } }] },
    // Only self-pickup (`takeType` 3) uses the variable reply. Any other type costs 999, which
    // makes a price left over from the delivery easy to recognize.
    [paths.wholesale.queryGuidancePrice]: ({ takeType }) =>
      takeType === 3 ? priceReply : { data: { guidancePrice: 999 } },
    [paths.wholesale.createSaleOrder]: async () => orderReply,
  });
  const { toasts, navigations } = renderPage(OilPurchase, {
    brandId: 'b1',
    brandName: '滇中石化',
    oilType: { code: 1, name: '0#柴油' },
  });
  // Filters the recorded requests anew at each call, so it includes the orders sent since the last
  // check.
  const getSentOrders = () => requests.filter(([path]) => path.endsWith('createSaleOrder')).map(([, body]) => body);

  await tap('请输入购买数量');
  act(() => sendDeviceEvent('getWholesaleAddress', { info: savedAddress, routeFrom: 'OilPurchase' }));
  await tap('请输入购买数量');
  fireEvent.change(await screen.findByLabelText('购买数量'), { target: { value: '2..5吨' } });
  await tap('提交');
  // The typed text "2..5吨" has been reduced to 2.5, and 2.5 × 999 = 2,497.5.
  await screen.findByText('¥2,497.5');
  screen.getByText('指导价：¥999/吨');

  // The previous price was for a delivery, so it must disappear.
  await tap('自提');
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('自提');
  // The refused price request shows the platform's message, and the amount becomes "--" instead of
  // keeping 2,497.5.
  await waitFor(() => expect(toasts).toContain('暂无报价'));
  screen.getByText('--');
  priceReply = { data: { guidancePrice: 400 } };
  // Submitting without a price sends no order but requests the price again. That now succeeds, so
  // the amount becomes 2.5 × 400 = 1,000.
  await tap('创建购油单');
  expect(toasts.at(-1)).toBe('暂未获取到指导价，请稍后再试');
  await screen.findByText('¥1,000');
  expect(getSentOrders()).toEqual([]);

  // The double tap must send a single order. Its reply is a timeout, so the page cannot know the
  // outcome and warns that the order may already exist.
  await tap('创建购油单', 2);
  await screen.findByText(/订单可能已经创建/);
  const order = { ...address, saleCount: '2.5', amount: 1000, takeType: 3, brandId: 'b1' };
  expect(getSentOrders()).toEqual([expect.objectContaining(order)]);
  await tap('知道了');
  orderReply = {};
  await tap('创建购油单');
  await waitFor(() => expect(navigations).toEqual([['closeAndGoTo', { routeName: 'BuyOilRecord' }]]));

  // The form was open overnight and does not show today's price yet.
  priceReply = { data: { guidancePrice: 420 } };
  // The price is now 420, so the tap only updates the amount to 2.5 × 420 = 1,050 and asks the
  // user to check it. The two orders counted below are the one that timed out and the one that
  // succeeded.
  await tap('创建购油单');
  expect(toasts.at(-1)).toBe('指导价已更新，请核对后再提交');
  await screen.findByText('¥1,050');
  expect(getSentOrders()).toHaveLength(2);

  // Prices depend on the address. Selecting another address clears the quantity, and no price is requested before the
  // user has entered a new quantity.
  act(() =>
    sendDeviceEvent('getWholesaleAddress', { info: { ...savedAddress, city: '大理州' }, routeFrom: 'OilPurchase' }),
  );
  await screen.findByText('请输入购买数量');
  screen.getByText('¥0');
});

// Goes through the outcomes of a payment in turn: refused preparation, missing contract, refused
// payment, success. Afterwards the same order is cancelled.
test('requires a signed contract before the payment, and can cancel an unpaid order', async () => {
  const order = {
    id: '7',
    saleNo: 'CG7',
    brandName: '滇中石化',
    oilType: { code: 1, name: '0#柴油' },
    saleCount: 30,
    salePrice: 7180,
    state: { code: 5, name: '未支付' },
  };
  let preparationReply: object = { success: false, msg: '订单已锁定' };
  let paymentReply: object = { success: false, msg: '支付渠道维护中' };
  const { requests } = mockPlatform({
    // Each reply holds a fresh copy of the order, so a later change of `order.state` reaches the
    // page only when it loads the list again.
    [lists.wholesale.pageSale.url]: () => ({ data: { list: [{ ...order }, { id: '8', saleNo: 'CG8' }] } }),
    [paths.wholesale.toPay]: () => preparationReply,
    [paths.wholesale.atOncePay]: () => paymentReply,
    [`${paths.wholesale.queryScanPayInfoByBusinessOrderNo}CG7`]: { data: { amount: 215400 } },
    // The assignment also changes the shared order, so the next list reply shows it as cancelled.
    [`${paths.wholesale.cancelSale}7`]: () => ({ data: (order.state = { code: 4, name: '已取消' }) }),
  });
  const { navigations } = renderPage(BuyOilRecord);

  // 30 × 7,180 = 215,400.
  await screen.findByText('¥215,400');
  // The platform does not return the price of the second order.
  expect(screen.getByText('售价：--')).toBeTruthy();
  // Missing numbers must not appear as a price of zero or as an empty price.
  expect(screen.queryByText(/¥0|¥\/吨/)).toBeNull();
  await tap('去支付');
  await screen.findByText('订单已锁定');
  // Without `jumpData`, the text in `jumpUrl` is shown as a message, with a button that leads to
  // the contracts.
  preparationReply = { data: { jumpUrl: '请先签署购油合同' } };
  await tap('去支付');
  await screen.findByText('请先签署购油合同');
  await tap('去签署合同');
  preparationReply = { data: { jumpData: { sign: 'S' } } };
  await tap('去支付');
  await screen.findByText('支付渠道维护中');
  paymentReply = { data: { tradeTransactionNo: 'T7' } };
  // A double tap must start one payment only. The two navigations are the earlier one to the
  // contracts and this one.
  await tap('去支付', 2);
  await waitFor(() => expect(navigations).toHaveLength(2));
  expect(navigations).toEqual([
    ['goToNext', { routeName: 'WholesaleContractList' }],
    [
      'goToNext',
      { routeName: 'WholesaleBuyPayInfo', resultData: { amount: 215400 }, tradeTransactionNo: 'T7', id: '7' },
    ],
  ]);
  // One request is the refused payment and the other is the successful one, so the double tap
  // added just one.
  expect(requests.filter(([path]) => path.endsWith('atOncePay'))).toEqual(
    Array(2).fill([paths.wholesale.atOncePay, { sign: 'S', channelCode: 'BOCM_SCAN_PAY' }]),
  );

  await tap('取消订单');
  await tap('确定');
  await screen.findByText('已取消');
  expect(screen.queryByText('去支付')).toBeNull();
});

// Each row gives the state that the platform reports after the page has opened, the expected
// toast, and the number of navigations. Only the unpaid state keeps the user on the page.
test.each([
  [{ code: 5, name: '未支付' }, '暂未收到款项，到账后订单状态会自动更新', 0],
  [{ code: 1, name: '待提油' }, '款项已到账', 1],
  [{ code: 4, name: '已取消' }, '订单已取消', 1],
])('shows whether a transfer has arrived according to the platform: %j', async (newState, toast, navigationCount) => {
  // The order starts as unpaid, so that the new state is first seen through the tap on the query
  // button.
  let state = { code: 5, name: '未支付' };
  mockPlatform({ [`${paths.wholesale.saleDetail}7`]: () => ({ data: { state } }) });
  const { toasts, navigations } = renderPage(WholesaleBuyPayInfo, {
    resultData: { amount: 1 },
    tradeTransactionNo: 'T7',
    id: '7',
  });
  await act(async () => screen.getByText(/通过短信获取/)); // no account number, so the page offers to send it by SMS
  state = newState;
  await tap('查询到账结果');
  await waitFor(() => expect(toasts).toEqual([toast]));
  expect(navigations).toHaveLength(navigationCount);
});

test.each([
  ['the detail page of an order', WholesaleBuyOilDetail],
  ['the pickup form of an order', WholesaleAddTakeOil],
])('shows the brand, which only the list returns, on %s', async (_, Page) => {
  // The detail reply has neither a brand nor an oil type, so both texts can only come from the
  // `item` in the route parameters.
  mockPlatform({ [`${paths.wholesale.saleDetail}7`]: { data: { id: '7', saleNo: 'CG7', saleCount: 30 } } });
  renderPage(Page, { item: { id: '7', brandName: '滇中石化', oilType: { code: 1, name: '0#柴油' } } });
  await screen.findByText(/滇中石化/);
  expect(screen.getByText(/0#柴油/)).toBeTruthy();
});

// The details must disappear once the order is paid, or the user might transfer the money a second
// time.
test('hides the transfer details if the order is paid while the page is open', async () => {
  let state = { code: 5, name: '未支付' };
  mockPlatform({ [`${paths.wholesale.saleDetail}7`]: () => ({ data: { state } }) });
  const resultData = { amount: 215400, payeeAccount: '5310 6688' };
  const { navigations } = renderPage(WholesaleBuyPayInfo, { resultData, tradeTransactionNo: 'T7', id: '7' });
  await act(async () => screen.getByText('5310 6688'));
  state = { code: 1, name: '待提油' };
  // Makes the page load the order again without a tap, which brings in the paid state.
  act(() => markDataOutdated());
  await screen.findByText('待提油');
  expect(screen.queryByText(/5310|215,400|发送至手机/)).toBeNull();
  await tap('查询到账结果');
  await waitFor(() => expect(navigations).toEqual([['goToNext', { routeName: 'BuyOilRecord' }]]));
});

test('a search includes the options that are selected in the filter, even before they are confirmed', async () => {
  const { requests } = mockPlatform({
    [lists.wholesale.pageSale.url]: { data: { list: [] } },
    [paths.wholesale.queryBrandList]: { data: [] },
  });
  renderPage(BuyOilRecord);
  await tap('搜索');
  await tap('已完成');
  await tap('未支付');
  fireEvent.change(screen.getByPlaceholderText('请输入油库名称查询'), { target: { value: '安宁' } });
  // No confirm button has been tapped. The codes do not follow the order of the taps: "已完成" (3)
  // was tapped first, yet the request has "5,3".
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ name: '安宁', state: '5,3' }));
});

test.each([
  ['its street as the address', '货场路6号', '货场路6号'],
  ['its name as the address if it has no street', '', '官渡物流园'],
])('saves a place with %s', async (_, street, address) => {
  const { changes } = mockPlatform({ [paths.wholesale.editCustomerAddress]: { success: false, msg: '地址已存在' } });
  renderPage(WholesaleAddresAddEdit, { type: 'add' });
  // These codes differ from the ids in `region`, so the expected `districtId` "530111" proves that
  // the id is taken from `adCode` and not from "m3".
  const codes = { provinceCode: '53', cityCode: '5301', adCode: '530111' };
  const place = { name: '官渡物流园', street, latitude: 25, longitude: 102.7, ...region, area: '官渡区', ...codes };
  act(() => sendDeviceEvent('WholesaleAddOrEdit', toPointAddress(place)));
  await tap('保存');
  // The alias starts out equal to the address, whether that came from the street or from the name.
  // The save is refused, so the platform's message must appear.
  await waitFor(() => expect(changes[0]?.[1]).toMatchObject({ address, addressAlias: address, districtId: '530111' }));
  await screen.findByText('地址已存在');
});

// The same field, `guidancePrice`, is labelled as the guide price in state 1 and as the agreed
// price in state 2. The amount is 30 × 7,180 = 215,400 in both.
test.each([
  [1, '指导价', '取消询价'],
  [2, '成交价', '查看订单'],
])('shows whether the price of an inquiry is agreed (state %i)', async (code, priceLabel, button) => {
  const inquiry = { id: '7', state: { code }, guidancePrice: 7180, saleCount: 30 };
  mockPlatform({ [lists.wholesale.pageInquiry.url]: { data: { list: [inquiry] } } });
  renderPage(InquiryProgress);
  await screen.findByText(`${priceLabel}：¥7,180/吨`);
  screen.getByText('¥215,400');
  screen.getByText(button);
});

test.each([
  [5, ['取消订单', '去支付']],
  [1, []],
])('offers to pay or cancel an order only while it is unpaid (state %i)', async (code, buttons) => {
  mockPlatform({
    [`${paths.wholesale.saleDetail}7`]: { data: { id: '7', state: { code }, salePrice: 7180, saleCount: 30 } },
  });
  renderPage(WholesaleBuyOilDetail, { item: { id: '7' } });
  // Waits for the loaded amount first. Otherwise the expectation of no buttons in state 1 could
  // pass before the order has arrived.
  await screen.findByText('215,400');
  // The pattern is anchored so that it matches whole button labels only, and `queryAllByText`
  // returns an empty array where a `getAllByText` would throw.
  expect(screen.queryAllByText(/^(取消订单|去支付)$/).map(({ textContent }) => textContent)).toEqual(buttons);
});
