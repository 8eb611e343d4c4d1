/*
 * Tests the order form through what the user sees and what the platform receives. `renderForm`
 * sets up the replies and opens the form. Device events then deliver what other pages return to
 * it, such as a contract, a route line or an address. Tests about timing keep a reply back in
 * `sendReply` and release it at a chosen moment, after the form has sent the request. The last
 * test renders the packaging dialog without the form.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';

import { msg, type RouteParams, sendDeviceEvent } from '@/app/navigation';
import { PageLock } from '@/common/page/PageLock';
import { mockPlatform, paths, renderPage } from '@/test';

import { AddOrEditOrder } from './AddOrEditOrder';
import { GoodsPackagingModal } from './parts/GoodsPackagingModal';

/**
 * These two places have no loading times. The stored order adds them to its loading place, where
 * they are needed.
 */
const anning = { province: '云南省', provinceId: '53', city: '昆明市', district: '安宁市', addressDetails: '钢城大道' };
const chuxiong = { province: '云南省', provinceId: '53', city: '楚雄州', district: '楚雄市' };
/**
 * Complete enough to be submitted without changes. The dates are far in the future so that they
 * pass the check against the current day. The `roadId` is set because the form looks up a route
 * line on opening if it is missing. Two unloading places let a test tell the last one from one on
 * the way.
 */
const storedOrder = {
  orderId: '6101',
  orderMode: 2,
  custId: '3001',
  custName: '昆明钢铁',
  businessName: '周海波',
  contractNo: 'HT1',
  contractName: '钢材合同',
  roadId: '9001',
  roadName: '昆明—瑞丽',
  loadAddress: [{ ...anning, loadingStartTime: '08:00', loadingEndTime: '18:00' }],
  unLoadAddress: [{ ...chuxiong, city: '大理州' }, chuxiong],
  goodsTypeName: '钢材',
  packagingTypeName: '捆装',
  orderStartTime: '2099-01-01',
  orderEndTime: '2099-01-09',
  weight: 96,
  weightUnit: 'ton',
  freightConsignorPer: 126,
  freightDriverPer: 118,
  deductibleMode: 3,
};

const units = [
  { code: 'ton', name: '吨' },
  { code: 'car', name: '车' },
];
/**
 * The replies of a test come last and so replace the defaults. By default no route line is found,
 * and the platform returns the same order that the form was opened with, as if nobody had changed
 * it meanwhile.
 */
function renderForm(params: RouteParams['AddOrEditOrder'], replies: Parameters<typeof mockPlatform>[0] = {}) {
  const { requests } = mockPlatform({
    [paths.supply.unitList]: { data: units },
    [paths.supply.allCarLength]: { data: [] },
    [paths.salesman.getTruckType]: { data: [] },
    [paths.salesman.matchingRoad]: { data: null },
    [paths.salesman.getContractOrderDetail]: { data: params.detail },
    ...replies,
  });
  return {
    ...renderPage(AddOrEditOrder, params),
    // Each result is a pair of path and request body, so `[0][1]` is the body of the first
    // request.
    getRequestsTo: (pathEnd: string) => requests.filter(([path]) => path.endsWith(pathEnd)),
  };
}

/**
 * Replaces the whole value in one step, so an empty text clears the field.
 */
const fillIn = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

test('sends a new order once, then closes the form and opens the page for dispatching a vehicle', async () => {
  const { getRequestsTo, navigations, toasts } = renderForm(
    { detail: storedOrder, type: 'add', addType: 'align' },
    { [paths.salesman.createOrder]: { data: { id: '77', state: true } } },
  );
  fireEvent.click(screen.getByText('提交'));
  fireEvent.click(await screen.findByText('立即派车'));
  // The id comes from the platform's reply, and the mode from the order in the form.
  const params = { orderId: '77', orderMode: 2, routerFrom: 'CarDispatchMain' };
  // The order of the two steps matters: the form is closed in favour of the dispatch list first,
  // and the dispatch page opens on top of that list.
  expect(navigations).toEqual([
    ['closeAndGoTo', { routeName: 'CarDispatchMain' }],
    ['goToNext', { routeName: 'ImmediateSendCar', ...params }],
  ]);
  expect(getRequestsTo('/createOrder')).toHaveLength(1);
  const orderFields = { custId: '3001', custName: '昆明钢铁', freightDriverPer: 118, orderEndTime: '2099-01-09' };
  expect(getRequestsTo('/createOrder')[0][1]).toMatchObject(orderFields);
  // The copied order brings its own id along. Sending it would refer to the existing order instead
  // of a new one.
  expect(getRequestsTo('/createOrder')[0][1]).not.toHaveProperty('orderId');
  expect(toasts).toEqual([]);
});

test('does not send a new order if its dates passed while the form was open', async () => {
  const { getRequestsTo, toasts } = renderForm({ detail: storedOrder, type: 'add', addType: 'align' });
  // The clock moves only after the form has opened with valid dates. On 2 January the start date
  // has passed but the end date, 9 January, has not. Only `Date.now` is replaced, so the check has
  // to read the time through it.
  const dateSpy = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2099-01-02T08:00:00'));
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(toasts).toEqual(['发货日期不能早于当前']));
  dateSpy.mockRestore();
  expect(getRequestsTo('/createOrder')).toEqual([]);
});

test('if no reply to a new order arrives, offers to check the list of orders before the order is sent again', async () => {
  // After a network error nobody knows whether the order was stored, and sending it again could
  // create it twice.
  const { navigations } = renderForm(
    { detail: storedOrder, type: 'add', addType: 'align' },
    { [paths.salesman.createOrder]: () => new Error('Network Error') },
  );
  fireEvent.click(screen.getByText('提交'));
  fireEvent.click(await screen.findByText('查看记录'));
  // The list is opened with `pushPage`, not with `closeAndGoTo` as after a successful order.
  expect(navigations).toEqual([['pushPage', { routeName: 'SalesmanTransport' }]]);
});

test("asks before a new price unit clears the vehicle owner's price, which this form does not show", async () => {
  // The owner's price of 110 applies per ton. Kept with the unit 车, it would mean 110 per vehicle.
  const { getRequestsTo } = renderForm(
    { detail: { ...storedOrder, freightUnit: 'ton', freightCarownerPer: 110 }, type: 'add', addType: 'align' },
    { [paths.salesman.createOrder]: { data: { id: '77', state: true } } },
  );
  // Takes the last match, because a unit or a button text can occur more than once while a dialog
  // is open.
  const tap = async (text: string) => fireEvent.click((await screen.findAllByText(text)).at(-1) as HTMLElement);
  // Changes the unit of both prices that the form shows, so that they agree when the order is
  // submitted.
  async function submitWithPriceUnit(unitName: string) {
    for (const label of ['运费（货主）', '运费（司机）']) {
      await tap(label);
      await tap(unitName);
      fireEvent.change(screen.getByPlaceholderText('必填，请输入数量'), { target: { value: '4800' } });
      await tap('确定');
    }
    await tap('提交');
  }
  await submitWithPriceUnit('车');
  await screen.findByText(/原定的车主运费110元\/吨会清空/);
  await tap('取消');
  // Declining the question must not send anything, neither with the old price nor without it.
  expect(getRequestsTo('/createOrder')).toEqual([]);
  await tap('提交');
  await tap('确定修改');
  await screen.findByText('立即派车');
  // Comparing the whole list proves that the two attempts led to one request, with the owner's
  // price empty.
  expect(getRequestsTo('/createOrder')).toEqual([
    [expect.anything(), expect.objectContaining({ freightUnit: 'car', freightCarownerPer: '' })],
  ]);
});

test('shows the agreed payment in the form, and can switch tax on', async () => {
  // Mode 2 is a free allowance as a percentage, so the loss dialog must show 按比例 and label its
  // field with (%).
  const lossTerms = { deductibleMode: 2, deductibleNum: 0.3, lossesUnit: 'ton' };
  // For the switches 1 means on and 2 means off: tax starts off, and paying the driver's freight
  // starts on.
  const terms = { isTax: 2, isDaijie: 1, freightUnit: 'ton', oilCardAmountType: { code: 2 }, ...lossTerms };
  renderForm({ detail: { ...storedOrder, ...terms }, type: 'edit' });
  for (const text of ['126元/吨', '118元/吨', '应收油卡(%)']) await screen.findByText(text);
  const getActiveSwitches = () =>
    screen.getAllByRole('switch', { checked: true }).map((element) => element.getAttribute('aria-label'));
  expect(getActiveSwitches()).toEqual(['司机代结运费']);
  fireEvent.click(screen.getByRole('switch', { name: '是否含税' }));
  // The names follow the order of the switches on the page, not the order in which they were
  // turned on.
  expect(getActiveSwitches()).toEqual(['是否含税', '司机代结运费']);

  fireEvent.click(screen.getByText('损耗费'));
  await screen.findByLabelText('免赔比例(%)');
  const selectedOptions = screen.getAllByRole('radio', { checked: true }).map(({ textContent }) => textContent);
  // These come from `orderMode` 2, `deductibleMode` 2 and `lossesUnit` ton, in this order.
  expect(selectedOptions).toEqual(['甩挂', '按比例', '吨']);
});

test('shows the reason and keeps the form if the platform refuses a change', async () => {
  const { navigations, toasts } = renderForm(
    { detail: storedOrder, type: 'edit' },
    { [paths.salesman.updateOrder]: { success: false, msg: '该订单已派车' } },
  );
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(toasts).toEqual(['该订单已派车']));
  // Closing the form here would lose the user's changes.
  expect(navigations).toEqual([]);
  expect(screen.getByText('昆明钢铁')).toBeTruthy();
});

test('fills in the order from a new contract, but keeps what was typed if the current contract is confirmed again', async () => {
  const contract = { contractNo: 'HT2', contractName: '水泥合同', provinceFrom: '云南省', cityFrom: '玉溪市' };
  renderForm({ detail: storedOrder, type: 'edit' });
  // The number equals that of the order's contract, so the form keeps its places although this
  // event contains none.
  act(() => sendDeviceEvent('associatedContract', { contractNo: 'HT1', contractName: '钢材合同' }));
  // An event without a contract, as when nothing was selected, must not clear the form either.
  act(() => sendDeviceEvent('associatedContract', {}));
  expect(screen.getByText(/昆明市安宁市/)).toBeTruthy();

  // A different number replaces the places, the customer and the goods.
  act(() => sendDeviceEvent('associatedContract', { ...contract, custName: '何永昌', goodsName: '水泥' }));
  await screen.findByText(/云南省玉溪市/);
  expect(screen.getByText('何永昌')).toBeTruthy();

  fireEvent.click(screen.getByLabelText('清除合同'));
  await waitFor(() => expect(screen.queryByText(/云南省玉溪市/)).toBeNull());
  // Removing the contract clears its places, but the customer stays.
  expect(screen.getByText('何永昌')).toBeTruthy();
});

test("loads the customer's contacts if the contract does not include them", async () => {
  // The detail has an `ownerId` but no contacts, which makes the form request the customer.
  renderForm(
    { detail: { contractNo: 'HT3', ownerId: '3003', custName: '何永昌' }, type: 'add', addType: 'contract' },
    { [paths.salesman.getOwner]: ({ id }) => ({ data: { id, businessName: '普丽华' } }) },
  );
  await screen.findByText(/普丽华/);
});

const businessContact = { businessName: '普丽华', businessMobile: '13987650011' };
const customerContacts = { ...businessContact, followerVOList: [{ name: '孙丽' }] };
const noContacts = { businessName: '', businessMobile: '', followerVOList: [] };
// The third element lists what the form has to add to the stored contacts. It is absent in the
// first case: a phone number alone counts as a contact, so the customer's contact must not replace
// it.
test.each<[string, object, object?]>([
  ['keeps a contact that has only a phone number', { ...noContacts, businessMobile: '13987650022' }],
  [
    'keeps its shipment contacts (跟进人) and gets the missing business contact',
    { ...noContacts, followerVOList: [{ name: '周海波' }] },
    businessContact,
  ],
  ["gets the customer's contacts if it has none", noContacts, customerContacts],
])("an order that was not created with the app's own forms %s", async (_, storedContacts, addedContacts) => {
  // The customer's record has a different name from the order. The check of `custName` below shows
  // that only contacts are taken from it.
  const { getRequestsTo } = renderForm(
    { detail: { ...storedOrder, ...storedContacts }, type: 'edit' },
    {
      [paths.salesman.getOwner]: { data: { id: '3001', name: '昆钢', ...customerContacts } },
      [paths.salesman.updateOrder]: { data: null },
    },
  );
  // Lets the replies that are already waiting arrive, so that the contacts are in the form before
  // it is submitted.
  await act(async () => {});
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(getRequestsTo('/updateOrder')).toHaveLength(1));
  // Later entries win, so an added contact replaces the empty stored one.
  expect(getRequestsTo('/updateOrder')[0][1]).toMatchObject({
    custName: '昆明钢铁',
    ...storedContacts,
    ...addedContacts,
  });
});

test.each([undefined, ''])(
  'if no route line is found for an order, it keeps its own travel time and cost (roadId: %j)',
  async (roadId) => {
    // These values exist only in the order. The lookup finds no line, and an empty result must not
    // overwrite them.
    const roadFields = { roadName: '昆瑞专线', standardTime: 9, operateCost: 3100, mileage: 740, expectedCost: 900 };
    const { getRequestsTo } = renderForm(
      { detail: { ...storedOrder, ...roadFields, roadId }, type: 'edit' },
      { [paths.salesman.updateOrder]: { data: null } },
    );
    // Without this wait, the form could be submitted before the lookup that might clear the
    // fields.
    await waitFor(() => expect(getRequestsTo('/matchRoadLine')).toHaveLength(1));
    fireEvent.click(screen.getByText('提交'));
    await waitFor(() => expect(getRequestsTo('/updateOrder')).toHaveLength(1));
    expect(getRequestsTo('/updateOrder')[0][1]).toMatchObject(roadFields);
  },
);

test('confirming the same fuel card type keeps the amount, even if the order has only the code of the type', async () => {
  // The name of the type is missing, so the form can recognise the same type only by its code.
  // Comparing whole objects would report a change and clear the 30.
  const fuelCardFields = { oilCardAmountType: { code: 2 }, oilCardMoney: 30 };
  const { getRequestsTo } = renderForm(
    { detail: { ...storedOrder, ...fuelCardFields }, type: 'edit' },
    { [paths.salesman.updateOrder]: { data: null } },
  );
  fireEvent.click(screen.getByText('占运费比例'));
  fireEvent.click(await screen.findByText('确定'));
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(getRequestsTo('/updateOrder')).toHaveLength(1));
  expect(getRequestsTo('/updateOrder')[0][1]).toMatchObject(fuelCardFields);
});

test.each([
  ['locks the form until the contacts have loaded', false],
  ['adds the contacts even if the user stops waiting', true],
])("if a contract does not include the customer's contacts, %s", async (_, cancelsWaiting) => {
  // Does nothing until the form requests the customer. Then the mock replaces it with the function
  // that completes that request.
  let sendReply: (reply: object) => void = () => {};
  renderForm(
    { detail: storedOrder, type: 'edit' },
    { [paths.salesman.getOwner]: () => new Promise((resolve) => (sendReply = resolve)) },
  );
  // The lock is a separate component, so the test renders it in addition to the form.
  render(<PageLock />);
  let cancelWaiting = () => {};
  // Captures the controller of the task that the next event starts. The listener is removed right
  // after the event, so the task has to start while the event is being handled.
  const unsubscribe = msg.listen({ 'app:taskStarted': ({ controller }) => (cancelWaiting = () => controller.abort()) });
  act(() => sendDeviceEvent('associatedContract', { contractNo: 'HT3', ownerId: '3003', custName: '何永昌' }));
  unsubscribe();
  await screen.findByLabelText('正在处理');
  if (cancelsWaiting) {
    act(cancelWaiting);
    // The lock disappears although the platform has not replied yet.
    await waitFor(() => expect(screen.queryByLabelText('正在处理')).toBeNull());
  }
  // In the second case this reply arrives after the user has stopped waiting, and its contacts
  // must still appear.
  await act(async () => sendReply({ data: { id: '3003', businessName: '普丽华' } }));
  await screen.findByText(/普丽华/);
  await waitFor(() => expect(screen.queryByLabelText('正在处理')).toBeNull());
});

test('looks up the route line between the first and the last place, then the expected cost', async () => {
  const matchedRoad = {
    roadId: '9003',
    roadAddressFromToId: 'p1',
    roadAddressFromToDetail: '安宁 => 楚雄',
    standardTime: 4,
  };
  // The mileages and the number of axles are set from the start, so a missing cost later on is due
  // to the cleared mileage.
  const { getRequestsTo } = renderForm(
    { detail: { ...storedOrder, axisNumber: 6, expectedEmptyMileage: 20, expectedLoadMileage: 158 }, type: 'edit' },
    {
      [paths.salesman.matchingRoad]: { data: matchedRoad },
      [paths.salesman.queryRoad]: { data: { id: '9003', name: '昆明—楚雄', operateCost: 920 } },
      // Only the new line costs 789. If the form asked with the previous line's id, it would show
      // 1.
      [paths.dispatch.getExpectedCost]: ({ roadLineId }) => ({ data: roadLineId === '9003' ? 789 : 1 }),
    },
  );
  // The order already has a route line, so opening it causes no lookup.
  expect(getRequestsTo('/matchRoadLine')).toHaveLength(0);
  // Changes the first of two unloading places. The lookup must still use the last one, 楚雄市, as its
  // end.
  act(() => sendDeviceEvent('sourceAddOrEdit', { item: { ...chuxiong, district: '禄丰市' }, index: 0, type: 2 }));

  await screen.findByText('昆明—楚雄');
  expect(screen.getByText('安宁 => 楚雄')).toBeTruthy();
  const [[, requestedPlaces]] = getRequestsTo('/matchRoadLine');
  // Type 1 is the loading place and type 2 the unloading place.
  expect(Object.values(requestedPlaces)).toMatchObject([
    { district: '安宁市', type: 1 },
    { district: '楚雄市', type: 2 },
  ]);
  // The mileage is cleared, because it belonged to the previous route line.
  expect(screen.queryByDisplayValue('158')).toBeNull();
  fillIn('预估放空里程(km)', '20');
  fillIn('预估装货里程(km)', '158');
  await screen.findByText('789元');
  // The cost needs both mileages. With one of them empty it is removed, and no request is sent.
  fillIn('预估放空里程(km)', '');
  await waitFor(() => expect(screen.queryByText('789元')).toBeNull());
  // One request in total: typing the first mileage alone did not cause one either.
  expect(getRequestsTo('/getExpectedCost')).toHaveLength(1);
});

test.each([
  ['keeps the mileage', '9001', '25'],
  // The form looks up the missing route line when it opens.
  ['keeps the mileage, even if this line was missing from the saved order', '', '25'],
  ['does not restore mileage that was cleared', '9001', ''],
])('selecting another place on the same route line %s', async (_, roadId, enteredMileage) => {
  const { getRequestsTo } = renderForm(
    { detail: { ...storedOrder, roadId, expectedEmptyMileage: 20, expectedLoadMileage: 158 }, type: 'edit' },
    {
      [paths.salesman.matchingRoad]: { data: { roadId: '9001' } },
      [paths.salesman.queryRoad]: { data: { id: '9001', name: '昆明—安宁' } },
      [paths.salesman.updateOrder]: { data: null },
    },
  );
  // If the line was missing, the lookup has to finish first. Otherwise the next change of place
  // would find no earlier line to compare with.
  if (!roadId) await screen.findByText('昆明—安宁');
  // In the last case this clears a mileage of 20, and the stored value must not come back when the
  // same line is found again.
  fillIn('预估放空里程(km)', enteredMileage);
  act(() => sendDeviceEvent('sourceAddOrEdit', { item: { ...chuxiong, districtId: '532331' }, index: 1, type: 2 }));
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(getRequestsTo('/updateOrder')).toHaveLength(1));
  // The typed mileage is text, whereas the other one is still the number from the stored order.
  const mileageFields = { expectedEmptyMileage: enteredMileage, expectedLoadMileage: 158 };
  expect(getRequestsTo('/updateOrder')[0][1]).toMatchObject({ roadId: '9001', ...mileageFields });
});

test('clears the mileage when the route line changes, and restores it when the earlier line is found again', async () => {
  renderForm(
    { detail: storedOrder, type: 'edit' },
    {
      // Uses the district of the last place as the id of the line, so each district leads to a
      // line of its own.
      [paths.salesman.matchingRoad]: (places) => ({
        data: { roadId: (Object.values(places) as { district: string }[])[1].district },
      }),
      [paths.salesman.queryRoad]: ({ id }) => ({ data: { id, name: `到${String(id)}` } }),
    },
  );
  const selectDistrict = (district: string) =>
    act(() => sendDeviceEvent('sourceAddOrEdit', { item: { ...chuxiong, district }, index: 1, type: 2 }));
  selectDistrict('禄丰市');
  await screen.findByText('到禄丰市');
  // This mileage belongs to the line to 禄丰市. It has to disappear with that line and return with
  // it.
  fillIn('预估装货里程(km)', '158');
  selectDistrict('南华县');
  await screen.findByText('到南华县');
  // The mileage of one line would give a wrong cost for another.
  expect(screen.queryByDisplayValue('158')).toBeNull();
  selectDistrict('禄丰市');
  await screen.findByDisplayValue('158');
});

test('saving an order keeps the coordinates of an unchanged place, and a price that a colleague has changed', async () => {
  const placeWithCoordinates = { ...anning, lat: 24.9, lgt: 102.4, loadingStartTime: '08:00', loadingEndTime: '18:00' };
  const { getRequestsTo } = renderForm(
    { detail: { ...storedOrder, loadAddress: [placeWithCoordinates] }, type: 'edit' },
    { [paths.salesman.updateOrder]: { data: null } },
  );
  // Returns the place unchanged, as if the user had opened the address page and confirmed it.
  act(() => sendDeviceEvent('setAddress', { detail: placeWithCoordinates, index: 0 }));
  // From now on the platform has a driver's price of 120, while the open form still shows 118.
  mockPlatform({
    [paths.salesman.getContractOrderDetail]: {
      data: { ...storedOrder, loadAddress: [placeWithCoordinates], freightDriverPer: 120 },
    },
  });
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(getRequestsTo('/updateOrder')).toHaveLength(1));
  // The user did not touch the price, so the newer value is sent. Sending the form's 118 would
  // undo the colleague's change.
  expect(getRequestsTo('/updateOrder')[0][1]).toMatchObject({
    loadAddress: [{ lat: 24.9, lgt: 102.4 }],
    freightDriverPer: 120,
  });
});

test('an order that is submitted while its route line is still being looked up is sent with the line and its cost', async () => {
  let sendReply: (reply: object) => void = () => {};
  const { getRequestsTo } = renderForm(
    {
      detail: { ...storedOrder, axisNumber: 6, expectedEmptyMileage: 20, expectedLoadMileage: 158 },
      type: 'add',
      addType: 'align',
    },
    {
      // The lookup stays open until the test calls `sendReply`, so the order can be submitted in
      // between.
      [paths.salesman.matchingRoad]: () => new Promise<object>((resolve) => (sendReply = resolve)),
      [paths.salesman.queryRoad]: { data: { id: '9003', name: '昆明—楚雄', operateCost: 920 } },
      [paths.dispatch.getExpectedCost]: ({ roadLineId }) => ({ data: roadLineId === '9003' ? 789 : 1 }),
      [paths.salesman.createOrder]: { data: { id: '77', state: false } },
    },
  );
  act(() => sendDeviceEvent('sourceAddOrEdit', { item: { ...chuxiong, district: '禄丰市' }, index: 1, type: 2 }));
  // The mileage is entered for the new places before their line is known, and it is needed for the
  // cost.
  fillIn('预估放空里程(km)', '21');
  fillIn('预估装货里程(km)', '90');
  // `sendReply` does nothing before this request arrives, so the test has to wait for it.
  await waitFor(() => expect(getRequestsTo('/matchRoadLine')).toHaveLength(1));
  fireEvent.click(screen.getByText('提交'));
  await act(async () => sendReply({ data: { roadId: '9003', standardTime: 4 } }));
  // The order goes out only after the line and then its cost have been loaded. That can take
  // longer than the default limit of one second.
  await waitFor(() => expect(getRequestsTo('/createOrder')).toHaveLength(1), { timeout: 3000 });
  expect(getRequestsTo('/createOrder')[0][1]).toMatchObject({ roadId: '9003', standardTime: 4, expectedCost: 789 });
});

test.each(['has already been found', 'is still being looked up'])(
  'removing a contract also removes the route line between its places, even if that line %s',
  async (state) => {
    let sendReply: (reply: object) => void = () => {};
    // The order starts without a contract, so the next event adds one.
    const { getRequestsTo } = renderForm(
      { detail: { ...storedOrder, contractNo: '' }, type: 'edit' },
      {
        [paths.salesman.matchingRoad]: () => new Promise<object>((resolve) => (sendReply = resolve)),
        [paths.salesman.queryRoad]: { data: { id: '9003', name: '玉溪—楚雄' } },
      },
    );
    const contractPlaces = { provinceFrom: '云南省', provinceIdFrom: '53', cityIdFrom: '5304', provinceIdTo: '53' };
    act(() => sendDeviceEvent('associatedContract', { contractNo: 'HT2', ...contractPlaces }));
    // The stored line does not fit the contract's places, so it disappears before the new lookup
    // has a result.
    expect(screen.queryByText('昆明—瑞丽')).toBeNull();
    await waitFor(() => expect(getRequestsTo('/matchRoadLine')).toHaveLength(1));
    // Completing the same promise a second time has no effect, so the call after the contract is
    // removed matters only if the search is still open.
    const finishSearch = () => act(async () => sendReply({ data: { roadId: '9003' } }));
    if (state === 'has already been found') {
      await finishSearch();
      await screen.findByText('玉溪—楚雄');
    }
    fireEvent.click(screen.getByLabelText('清除合同'));
    await finishSearch();
    // The details of the line are requested even if the reply comes too late. Waiting for that
    // request keeps the next check from passing merely because nothing has arrived yet.
    await waitFor(() => expect(getRequestsTo('/queryRoad')).toHaveLength(1));
    expect(screen.queryByText('玉溪—楚雄')).toBeNull();
  },
);

test('a route line that the user selects replaces one that the form found while the list of lines was open', async () => {
  renderForm({ detail: storedOrder, type: 'edit' });
  act(() => {
    // The form does not render between these events, because the list covers it.
    sendDeviceEvent('road', { id: '9003', name: '昆明—楚雄' });
    sendDeviceEvent('road', { id: '9001', name: '昆明—瑞丽' });
  });
  await screen.findByText('昆明—瑞丽');
  const selectPoints = (roadId: string, roadAddressFromToDetail: string) =>
    act(() => sendDeviceEvent('roadPoint', { roadId, roadAddressFromToDetail }));
  // These points belong to the current line, so they are accepted.
  selectPoints('9001', '安宁 => 瑞丽');
  // Points of the replaced line are ignored.
  selectPoints('9003', '安宁 => 楚雄');
  expect(screen.getByText('安宁 => 瑞丽')).toBeTruthy();
});

test("selecting the same route line again adds its name if the order lacks it, and keeps the order's travel time", async () => {
  renderForm({ detail: { ...storedOrder, roadName: undefined, standardTime: 6 }, type: 'edit' });
  // The event has no name, so the form joins the two cities to 昆明—瑞丽. Its travel time of 9 hours
  // must not replace the order's 6, because the line is the same.
  act(() => sendDeviceEvent('road', { id: '9001', cityFrom: '昆明', cityTo: '瑞丽', standardTime: 9 }));
  await screen.findByText('昆明—瑞丽');
  expect(screen.getByText('6h')).toBeTruthy();
});

test('if the user selects another region while the form looks up the route line, ignores the reply for the previous region', async () => {
  let sendReply: (reply: object) => void = () => {};
  const { getRequestsTo } = renderForm(
    { detail: storedOrder, type: 'edit' },
    {
      // Keeps the lookup for 禄丰市 open while the user selects another region.
      [paths.salesman.matchingRoad]: () => new Promise<object>((resolve) => (sendReply = resolve)),
      [paths.salesman.queryRoad]: { data: { id: '9003', name: '昆明—楚雄' } },
      'api/data-view/public/address/parent-code': [{ code: '532900', name: '大理州' }],
    },
  );
  act(() => sendDeviceEvent('sourceAddOrEdit', { item: { ...chuxiong, district: '禄丰市' }, index: 1, type: 2 }));
  await waitFor(() => expect(getRequestsTo('/matchRoadLine')).toHaveLength(1));
  fireEvent.click(screen.getByText(/禄丰市/));
  // The mock returns the same region for every parent, so province, city and district all become
  // 大理州.
  for (let level = 0; level < 3; level++) {
    fireEvent.click(await screen.findByRole('radio', { name: '大理州' }));
  }
  fireEvent.click(screen.getByText('确定'));
  await screen.findByText(/大理州大理州大理州/);
  // This reply answers the lookup for the previous region, which no longer matches the form.
  await act(async () => sendReply({ data: { roadId: '9003' } }));
  // The outdated line is still requested, so the check for its name has to wait until then.
  await waitFor(() => expect(getRequestsTo('/queryRoad')).toHaveLength(1));
  expect(screen.queryByText('昆明—楚雄')).toBeNull();
});

test('shows that more packaging options are still loading', async () => {
  let sendReply: (reply: object) => void = () => {};
  mockPlatform({
    [paths.supply.listGoodsTypeVoByGoodsName]: { data: [] },
    // Only the packaging options are held back. The list of goods has already been answered, so
    // the loading text refers to the packaging.
    [paths.supply.hotPackageTypeByGoods]: () => new Promise((resolve) => (sendReply = resolve)),
  });
  const detail = { goodsTypeId: '1', goodsTypeName: '水泥' };
  renderPage(() => <GoodsPackagingModal visible changeVisible={() => {}} detail={detail} getData={() => {}} />);
  await screen.findByText('（加载中...）');
  await act(async () => sendReply({ data: { packagingVOList: [{ id: '5', name: '袋装' }] } }));
  await screen.findByText('袋装');
  // The loading text has to disappear once the options are there.
  expect(screen.queryByText('（加载中...）')).toBeNull();
});
