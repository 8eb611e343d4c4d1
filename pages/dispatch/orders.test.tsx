/*
 * Runs the dispatch pages in a rendered page and checks what they show, send and open. Replies are
 * given per API path, and a reply may be a function, which lets a test change the answer between
 * requests. Device events stand for what other pages send back, such as a chosen customer, route
 * line or address. The tests then look at the recorded requests, changes, navigations and toasts.
 * The `place` and `order` fixtures are shared, so tests override fields in a copy. Tables of
 * `test.each` are built while the module loads, so the constants they use must be declared above
 * them.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { connectHost, mockHost } from '@/app/host';
import { sendDeviceEvent, useDeviceEvent } from '@/app/navigation';
import { mockPlatform, paths, renderPage } from '@/test';

import { DispatchHomeTab } from './DispatchHomeTab';
import { DispatchOrderDetailAndWaybill } from './DispatchOrderDetailAndWaybill';
import { DispatchSelectAddress } from './DispatchSelectAddress';
import { EditOrderDetail } from './EditOrderDetail';

/**
 * The pages receive unit codes and show these names, so a price with the unit `ton` reads 元/吨 in
 * the tests below.
 */
const units = [
  { code: 'ton', name: '吨' },
  { code: 'car', name: '车' },
];
/**
 * Spread first into the replies of a test, so that entries written after it win if they use the
 * same path.
 */
const unitReplies = { [paths.supply.unitList]: { data: units } };
/**
 * Waits until the text appears and clicks its last match in the document. The choice matters when
 * a dialog repeats a text that the page behind it already shows.
 */
const tap = async (text: string) => fireEvent.click((await screen.findAllByText(text)).at(-1) as HTMLElement);

test('cancels an order only after the user confirms, and offers to dispatch vehicles as long as the order is open', async () => {
  // The subtraction 12.8 - 12.5 gives 0.3000000000000007 in floating point. `dispatchedWeightOf`
  // rounds it to three decimals, so the page must show 0.3.
  const goods = { goodsTypeName: '水泥', weight: 12.8, progress: 12.5 };
  const order = { orderId: '6101', orderMode: 2, status: 0, custName: '云岭建材', ...goods };
  const { requests } = mockPlatform({
    ...unitReplies,
    // The copy keeps the row already delivered apart from `order`, so the cancellation below
    // becomes visible only through a new reply.
    [paths.salesman.pageOrder]: () => ({ data: { list: [{ ...order }] } }),
    // The assignment changes the order that the next list reply copies, and its value 2 is also
    // the data of this reply. State 2 has the label 已取消.
    [paths.salesman.cancellationOfOrder]: () => ({ data: (order.status = 2) }),
  });
  const { navigations } = renderPage(DispatchHomeTab);
  await screen.findByText(/发货量：12.8/);
  screen.getByText('0.3'); // already transported
  await tap('立即派车');
  await waitFor(() =>
    expect(navigations[0][1]).toEqual({ routeName: 'ImmediateSendCar', orderId: '6101', orderMode: 2 }),
  );
  await tap('水泥');
  const detailsPage = { routeName: 'DispatchOrderDetailAndWaybill', orderId: '6101', cur: 0 };
  await waitFor(() => expect(navigations[1]?.[1]).toEqual(detailsPage));

  await tap('取消');
  await screen.findByText('确定要取消该订单吗？');
  // The dialog is open at this point, and the cancellation must not have been requested before the
  // user confirms it.
  expect(requests.some(([path]) => path.endsWith('cancellationOfOrder'))).toBe(false);
  await tap('确定');
  await screen.findByText('已取消');
  // `queryByText` returns null for a missing text, whereas `getByText` would throw.
  expect(screen.queryByText('立即派车')).toBeNull();
});

test('a selected place replaces the previous one in the right row of the form', async () => {
  const receivedEvents: unknown[] = [];
  const selectedPlace = {
    id: '5',
    addressId: 'a5',
    province: '云南省',
    city: '大理州',
    lat: 25,
    lgt: 100,
    name: '凤仪',
  };
  // The hook needs a component, so this wrapper listens for the event that the address page sends
  // when the user confirms.
  function Page({ route }: Parameters<typeof DispatchSelectAddress>[0]) {
    useDeviceEvent('addOrEditPage', (payload) => receivedEvents.push(payload));
    return <DispatchSelectAddress route={route} />;
  }
  // The page opens for the unloading address (flag 2) in row 1. Both flags must come back
  // unchanged, because they tell the form which row to replace.
  const { navigations } = renderPage(Page, {
    addressDetail: { province: '四川省', addressDetails: '旧址', loadingStartTime: '08:00' },
    addressTypeFlag: 2,
    indexFlag: 1,
  });
  expect(screen.getByText('卸货信息')).toBeTruthy();
  // The type equals the `addressTypeFlag` of the page. `act` applies the resulting state changes
  // before the test goes on.
  act(() => sendDeviceEvent('selectAddressDispatcher', { item: selectedPlace, type: 2 }));
  await screen.findByText('云南省大理州');
  await tap('确定');
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  // The place's `name` is expected under the key `AddressName`, and its other fields under their
  // own keys. `objectContaining` allows further fields in the address.
  const { name: AddressName, ...place } = selectedPlace;
  expect(receivedEvents).toEqual([
    { addressDetail: expect.objectContaining({ ...place, AddressName }), indexFlag: 1, addressTypeFlag: 2 },
  ]);
});

test.each([
  ['the coordinates of the place are known', { lat: 24.01, lgt: '97.85' }],
  ['only the name of the place is known', { lat: '', lgt: null }],
])('opens directions to the last unloading place of an order: %s', async (_, coordinates) => {
  // Receives the final destination. Both cases expect the numbers 24.01 and 97.85, although the
  // first one supplies the longitude as a string.
  const turn2MapApp = jest.fn();
  // Used only when the order has no coordinates. The search result has `latitude` and `longitude`,
  // while the stored place has `lat` and `lgt`.
  const search = jest.fn(async () => [{ latitude: 24.01, longitude: 97.85 } as never]);
  connectHost({ turn2MapApp });
  mockHost({ places: { search } });
  const lastPlace = {
    province: '云南省',
    city: '德宏州',
    district: '瑞丽市',
    addressDetails: '国门大道1号',
    ...coordinates,
  };
  // Two unloading places are given, so that opening the first one instead of the last would fail
  // the test.
  mockPlatform({
    ...unitReplies,
    [paths.dispatch.getContactOrderDetail]: { data: { ...order, unLoadAddress: [place, lastPlace] } },
    [paths.supply.getNavigationByRoadId]: { data: { id: '1', name: '昆明—瑞丽' } },
  });
  renderPage(DispatchOrderDetailAndWaybill, { orderId: '6101' });
  await tap('路线导航');
  const name = '云南省德宏州瑞丽市国门大道1号';
  await waitFor(() => expect(turn2MapApp).toHaveBeenCalledWith({ lat: 24.01, lon: 97.85, name }));
  // With known coordinates no search may run. Otherwise there is exactly one, whose keyword is the
  // province, city, district and details joined without separators.
  expect(search.mock.calls).toEqual(coordinates.lat ? [] : [[{ keyword: name }]]);
});

test.each([
  [
    { isTax: 1, oilCardAmountType: { code: 2 }, isDaijie: 1, messageCost: 8 },
    ['货主运费(收入)126 元/吨含税', '司机运费(支出)118 元/吨含税', '司机代结运费是', '应收油卡30%', '信息费8元'],
  ],
  [
    { isTax: 2, oilCardAmountType: { code: 1 }, isDaijie: 2 },
    ['货主运费(收入)126 元/吨不含税', '司机运费(支出)118 元/吨不含税', '司机代结运费否', '应收油卡30元', '信息费无'],
  ],
])('shows the agreed payment on the page of an order (case %$)', async (terms, rows) => {
  // The amounts are the same in both cases, so the terms alone make the difference: an oil card
  // amount of 30 reads 30% with code 2 and 30元 with code 1.
  const amounts = { freightConsignorPer: 126, freightDriverPer: 118, freightUnit: 'ton', oilCardMoney: 30 };
  mockPlatform({
    ...unitReplies,
    [paths.dispatch.getContactOrderDetail]: { data: { orderId: '6101', ...amounts, ...terms } },
    [paths.supply.getNavigationByRoadId]: { data: null },
  });
  renderPage(DispatchOrderDetailAndWaybill, { orderId: '6101' });
  await screen.findByText('应收油卡');
  const labels = ['货主运费(收入)', '司机运费(支出)', '司机代结运费', '应收油卡', '信息费'];
  // The parent's text is the label followed directly by its value, so one comparison covers both.
  // The labels must stay in the same order as the expected rows.
  expect(labels.map((label) => screen.getByText(label).parentElement?.textContent)).toEqual(rows);
});

test('loads the route line in advance, so that a tap opens the map immediately', async () => {
  const turn2MapApp = jest.fn();
  connectHost({ turn2MapApp });
  // The reply function reads this variable at each request, so assigning it later changes the next
  // answer without a new mock.
  let routeLineReply: object = { data: { id: '1' } };
  const { requests } = mockPlatform({
    ...unitReplies,
    [paths.dispatch.getContactOrderDetail]: { data: { ...order, unLoadAddress: [{ ...place, lat: 24, lgt: 97 }] } },
    [paths.supply.getNavigationByRoadId]: () => routeLineReply,
  });
  const expectRouteLineRequest = () =>
    expect(requests.some(([path]) => path === paths.supply.getNavigationByRoadId)).toBe(true);
  const { unmount } = renderPage(DispatchOrderDetailAndWaybill, { orderId: '6101' });
  await waitFor(expectRouteLineRequest);
  // The request has been seen, but its reply may still be on the way. This empty `act` lets
  // pending promises settle, so that the page has the route line before the tap.
  await act(async () => {});
  fireEvent.click(screen.getByText('路线导航'));
  // There is deliberately no waiting between the tap and this check. A page that began to load the
  // route line only on the tap would fail here.
  expect(turn2MapApp).toHaveBeenCalledTimes(1);
  // Removes the first page, so that the next one is the only page with a navigation button.
  unmount();

  routeLineReply = { success: false, msg: '系统繁忙' };
  // Without emptying the list, the request of the first page would satisfy the next wait at once.
  requests.length = 0;
  const { toasts } = renderPage(DispatchOrderDetailAndWaybill, { orderId: '6101' });
  await waitFor(expectRouteLineRequest);
  await act(async () => {});
  // A failure while loading in advance stays silent, since the user has not asked for directions
  // yet.
  expect(toasts).toEqual([]);
  routeLineReply = { data: { id: '1' } };
  // If the route line failed to load, the tap requests it again.
  await tap('路线导航');
  // The mock is shared by both pages, so the count of 2 is one call from the first page plus one
  // from this tap.
  await waitFor(() => expect(turn2MapApp).toHaveBeenCalledTimes(2));
});

/**
 * Has a province but no coordinates, alias or contact. Tests that need these add them to a copy.
 */
const place = { province: '云南省', provinceId: '53' };
/**
 * Holds the fields that `validateOrderForm` names: a province for each loading address, the goods
 * type, the packaging, the consignor type and the owner's price. Its two loading addresses and one
 * unloading address also let a test check numbering across both lists.
 */
const order = {
  orderId: '6101',
  orderMode: 2,
  loadAddress: [place, place],
  unLoadAddress: [place],
  roadId: '1',
  mileage: 742,
  oilConsumption: 33.5,
  roadAddressFromToDetail: '昆明 => 瑞丽',
  axisNumber: 6,
  expectedEmptyMileage: 20,
  expectedLoadMileage: 742,
  goodsTypeName: '水泥',
  packagingTypeName: '袋装',
  consignorType: 1,
  orderStartTime: '2026-12-23',
  orderEndTime: '2026-12-30',
  weight: 320,
  weightUnit: 'ton',
  freightConsignorPer: 126,
  freightCarownerPer: 118,
  deductibleMode: 3,
  remark: '进厂需穿反光背心',
};
/**
 * Answers the requests of the edit page. The order is returned as it stands and there is no cost
 * estimate. Tests override single paths after spreading this object.
 */
const editPageReplies = {
  ...unitReplies,
  [paths.salesman.getContractOrderDetail]: { data: order },
  [paths.salesman.updateOrder]: { data: null },
  [paths.salesman.getTruckType]: { data: [] },
  [paths.supply.allCarLength]: { data: [] },
  [paths.salesman.allGoods]: { data: [] },
  [paths.salesman.allPackageType]: { data: [] },
  [paths.dispatch.getExpectedCost]: { data: null },
};

test('saves an order with its new customer and route line, and keeps what a colleague has changed in the meantime', async () => {
  const { requests } = mockPlatform(editPageReplies);
  const { toasts, navigations } = renderPage(EditOrderDetail, { orderId: '6101' });
  fireEvent.change(await screen.findByLabelText('重载里程(km)'), { target: { value: '331' } });
  act(() => {
    sendDeviceEvent('custName', { id: '3002', name: '何永昌', ownerType: 1 });
    sendDeviceEvent('road', { id: '9', name: '昆明—大理', standardTime: 8, mileage: 330 });
  });
  // Replaces the stored order after the form has loaded it. The price 130 and the new remark exist
  // only in this reply, so they can reach the saved order only if the page reads the order again
  // when saving.
  mockPlatform({
    [paths.salesman.getContractOrderDetail]: { data: { ...order, freightConsignorPer: 130, remark: '走东门' } },
  });
  await tap('保存');
  await waitFor(() => expect(toasts).toEqual(['编辑成功']));
  expect(navigations).toEqual([
    ['closeFlowAndGoTo', { routeName: 'CarDispatchMain', preferredRoute: 'DispatchHomeTab' }],
  ]);
  // Fields that depend on the old route line are cleared unless the new one supplies them, as it
  // does with the mileage 330. The `sort` numbers run on from the loading addresses (1, 2) to the
  // unloading address (3).
  expect(requests.find(([path]) => path.endsWith('updateOrder'))?.[1]).toMatchObject({
    remark: '走东门',
    freightConsignorPer: 130,
    custId: '3002',
    custType: 1,
    roadId: '9',
    mileage: 330,
    oilConsumption: '',
    roadAddressFromToDetail: '',
    axisNumber: '',
    expectedEmptyMileage: '',
    expectedLoadMileage: '',
    loadAddress: [{ sort: 1 }, { sort: 2 }],
    unLoadAddress: [{ sort: 3, type: 2 }],
  });
});

test("selecting the order's route line again fills in its name, and keeps the axles, the mileage and the cost", async () => {
  const routeLineFields = { axisNumber: 6, mileage: 742, expectedCost: 900 };
  const { changes } = mockPlatform({
    ...editPageReplies,
    [paths.salesman.getContractOrderDetail]: { data: { ...order, ...routeLineFields } },
  });
  renderPage(EditOrderDetail, { orderId: '6101' });
  await screen.findByText('900元');
  // The id equals the order's `roadId`, so this is no change of line. The event carries no
  // mileage, and the stored 742 must not be lost because of that.
  act(() => sendDeviceEvent('road', { id: '1', name: '昆明—瑞丽' }));
  await tap('保存');
  await waitFor(() => expect(changes.at(-1)?.[1]).toMatchObject({ ...routeLineFields, roadName: '昆明—瑞丽' }));
});

test('if an order no longer has a route line, the form finds a new one', async () => {
  // An empty `roadId` makes the form ask for a matching line. The test waits for that line's name
  // before it saves.
  const { changes } = mockPlatform({
    ...editPageReplies,
    [paths.salesman.getContractOrderDetail]: { data: { ...order, roadId: '' } },
    [paths.salesman.matchingRoad]: { data: { id: '12', name: '昆明—大理' } },
  });
  renderPage(EditOrderDetail, { orderId: '6101' });
  await screen.findByText('昆明—大理');
  await tap('保存');
  // The expected mileage stays. The start and end points on the previous line are cleared.
  const expectedFields = { roadId: '12', roadAddressFromToDetail: '', expectedLoadMileage: 742 };
  await waitFor(() => expect(changes.at(-1)?.[1]).toMatchObject(expectedFields));
});

const contact = { name: '段玉梅', mobile: '13987650022' };
/**
 * The same contact as above under the other pair of field names, which the saved order is expected
 * to have.
 */
const linkMan = { linkMan: '段玉梅', linkMobile: '13987650022' };
/**
 * Such an order has data of a route line but no id for it, so the form has to look for a line.
 */
const fieldsWithoutRoadId = {
  roadId: null,
  roadName: '昆瑞专线',
  standardTime: 9,
  operateCost: 3100,
  expectedCost: 900,
};
const fieldsWithClearedRoad = { roadName: '', standardTime: '', operateCost: '', expectedCost: 900 };
test.each<[string, object, object, object | null]>([
  ['the contact of a place', { unLoadAddress: [{ ...place, ...contact }] }, { unLoadAddress: [linkMan] }, null],
  [
    'its number of axles if the app finds a route line',
    fieldsWithoutRoadId,
    { roadId: '12', axisNumber: 6 },
    { id: '12' },
  ],
  // The name and other data of the earlier route line are cleared.
  ['its expected cost if the app finds no route line', fieldsWithoutRoadId, fieldsWithClearedRoad, null],
])('an order that was created outside this app keeps %s', async (_, storedFields, expectedFields, matchedRoad) => {
  const { changes } = mockPlatform({
    ...editPageReplies,
    [paths.salesman.getContractOrderDetail]: { data: { ...order, ...storedFields } },
    [paths.salesman.matchingRoad]: { data: matchedRoad },
  });
  const { toasts } = renderPage(EditOrderDetail, { orderId: '6101' });
  await tap('保存');
  await waitFor(() => expect(toasts).toEqual(['编辑成功']));
  expect(changes.at(-1)?.[1]).toMatchObject(expectedFields);
});

test('keeps the number of axles if the user confirms the picker without selecting another number', async () => {
  // The order has 6 axles, which is the second option. A picker that started at the first one
  // would save 4 after a plain confirmation.
  const { changes } = mockPlatform({
    ...editPageReplies,
    [paths.dispatch.getAxisNumberByRoadId]: { data: [4, 6].map((code) => ({ code, allAxisNumber: `${code}轴` })) },
  });
  renderPage(EditOrderDetail, { orderId: '6101' });
  await tap('6轴');
  await tap('确定');
  await tap('保存');
  await waitFor(() => expect(changes.at(-1)?.[1]).toMatchObject({ axisNumber: 6 }));
});

test('saves an order with the expected cost for the last mileage that was typed', async () => {
  const costFields = { expectedEmptyMileage: 20, expectedLoadMileage: 90, expectedCost: 900 };
  const { changes } = mockPlatform({
    ...editPageReplies,
    [paths.salesman.getContractOrderDetail]: { data: { ...order, ...costFields } },
    // The cost follows from the requested mileage, which shows which value was sent: 150 gives
    // 1500, and the stored 90 corresponds to 900.
    [paths.dispatch.getExpectedCost]: ({ expectedLoadMileage }) => ({ data: Number(expectedLoadMileage) * 10 }),
  });
  const { toasts } = renderPage(EditOrderDetail, { orderId: '6101' });
  const typeText = async (label: string, value: string) =>
    fireEvent.change(await screen.findByLabelText(label), { target: { value } });
  await screen.findByText('900元');
  // Without a mileage the old estimate no longer applies, so 900元 must disappear immediately.
  await typeText('重载里程(km)', '');
  expect(screen.queryByText('900元')).toBeNull();
  await typeText('重载里程(km)', '150');
  // Saving follows directly after typing, so the page has to include the cost for 150 even if its
  // reply has not arrived yet.
  await tap('保存');
  await waitFor(() => expect(toasts).toEqual(['编辑成功']));
  expect(changes.at(-1)?.[1]).toMatchObject({
    expectedEmptyMileage: 20,
    expectedLoadMileage: '150',
    expectedCost: 1500,
  });
});

test('saves an order with the route line to its new destination, even if the line loads late', async () => {
  // Holds the `resolve` function of the pending route line request, so that the test decides when
  // the reply arrives. It stays undefined until that request is made.
  let sendRoadReply: ((_: object) => void) | undefined;
  let isOffline = true;
  const { changes } = mockPlatform({
    ...editPageReplies,
    [paths.salesman.getContractOrderDetail]: {
      data: { ...order, unLoadAddress: [{ ...place, addressAlias: '旧仓库' }] },
    },
    // The first request fails. Later ones remain open until `sendRoadReply` is called.
    [paths.salesman.matchingRoad]: () =>
      isOffline ? new Error('Network Error') : new Promise<object>((resolve) => (sendRoadReply = resolve)),
  });
  const { toasts } = renderPage(EditOrderDetail, { orderId: '6101' });
  fireEvent.change(await screen.findByLabelText('重载里程(km)'), { target: { value: '738' } });
  const addressDetail = { ...place, city: '大理州', addressDetails: '祥城镇1号' };
  // Replaces the first unloading address. The old alias described the former place and must be
  // saved as empty, and the typed mileage of 738 goes with the old route line.
  act(() => sendDeviceEvent('addOrEditPage', { addressDetail, indexFlag: 0, addressTypeFlag: 2 }));
  // Waits for the error toast before going online, so that the failure is certain to have
  // happened.
  await waitFor(() => expect(toasts).toHaveLength(1));
  isOffline = false;
  // Saving repeats the failed request for the route line.
  await tap('保存');
  await waitFor(() => expect(sendRoadReply).toBeDefined());
  sendRoadReply?.({ data: { id: '12', name: '昆明—大理' } });
  await waitFor(() => expect(toasts.at(-1)).toBe('编辑成功'));
  expect(changes.at(-1)?.[1]).toMatchObject({
    roadId: '12',
    mileage: '',
    roadAddressFromToDetail: '',
    axisNumber: '',
    expectedLoadMileage: '',
    expectedCost: '',
    unLoadAddress: [{ ...addressDetail, addressAlias: '' }],
  });
});

test('a new price unit clears the price for the driver only if the dispatcher agrees', async () => {
  // The driver's price of 116 is agreed per ton, so it loses its meaning when the unit changes.
  const storedOrder = { ...order, freightUnit: 'ton', freightDriverPer: 116 };
  const { changes } = mockPlatform({
    ...editPageReplies,
    [paths.salesman.getContractOrderDetail]: { data: storedOrder },
  });
  const { toasts } = renderPage(EditOrderDetail, { orderId: '6101' });
  // Enters the same unit and amount for the consignor's and the owner's price, confirming each
  // one, and then saves. A question from the page may still be open when it returns.
  async function saveWithPrices(unit: string, amount: string) {
    for (const label of ['运费(货主)', '运费(车主)']) {
      await tap(label);
      await tap(unit);
      fireEvent.change(screen.getByPlaceholderText('必填，请输入数量'), { target: { value: amount } });
      await tap('确定');
    }
    await tap('保存');
  }
  await saveWithPrices('车', '4800');
  await screen.findByText(/“元\/吨”改为“元\/车”，原定的司机运费116元\/吨会清空/);
  await tap('取消');
  await saveWithPrices('吨', '130');
  // Exactly one toast means that the attempt cancelled above saved nothing. Back at the unit 吨,
  // the driver's price of 116 is kept without a question.
  await waitFor(() => expect(toasts).toEqual(['编辑成功']));
  expect(changes.at(-1)?.[1]).toMatchObject({ freightUnit: 'ton', freightCarownerPer: '130', freightDriverPer: 116 });

  // Continues in the same form after a successful save. This time the user agrees, so the unit
  // becomes `car` and the driver's price is saved as empty.
  await saveWithPrices('车', '4800');
  await tap('确定修改');
  await waitFor(() => expect(toasts).toHaveLength(2));
  expect(changes.at(-1)?.[1]).toMatchObject({ freightUnit: 'car', freightCarownerPer: '4800', freightDriverPer: '' });
});
