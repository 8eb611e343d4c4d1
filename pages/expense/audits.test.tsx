/*
 * Tests the pages on which costs are reviewed, and the driver's view of a reviewed cost, by
 * operating them against a mocked platform. Each test gives `mockPlatform` its replies by service
 * path: a fixed object, or a function if the reply depends on the request or changes during the
 * test. `changes` and `requests` record pairs of path and request, while `toasts` and
 * `navigations` record how the page reacted. Device events replace a visit to the waybill page,
 * and `markDataOutdated` makes the open page load its data again.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { DeviceEventEmitter } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { sendDeviceEvent } from '@/app/navigation';
import { markDataOutdated } from '@/app/request';
import { mockPlatform, paths, renderPage } from '@/test';

import { CarManagementContact } from './CarManagementContact';
import { CarManagementExpenseAudit } from './CarManagementExpenseAudit';
import { CarManagementExpenseDetail } from './CarManagementExpenseDetail';
import { CarManagementExpenseEdit } from './CarManagementExpenseEdit';
import { CarManagementOilEdit } from './CarManagementOilEdit';
import { DriverExpenseReportDetail } from './DriverExpenseReportDetail';

const { expense, fleet, supply } = paths;

/**
 * Used both for the stored photo and for the attachment that another cost type asks for in the
 * first test. Both have the same `itemId`, so the page tells them apart there by more than the id.
 */
const receiptItem = { itemId: 'a1', itemName: '票据', itemType: { code: 1, name: '图片' }, itemProperty: { code: 2 } };
/**
 * A cost that is still under review; tests that need an approved one override `applyState` with
 * code 2. It has no `whetherReimburse`, so tests that approve it tap "需要报销" first. `money` is a
 * number here, whereas an amount typed into the form is sent as a string, which is why some
 * expectations say 75 and others '75'.
 */
const storedCost = {
  costVerifyId: '9',
  applyState: { code: 1, name: '审核中' },
  carNo: '云A1',
  driverName: '李建国',
  driverMobile: '138',
  code: 'otherCost',
  costTypeId: '1',
  typeName: '通行费',
  costTime: '2026-12-20',
  money: 80,
  annexBusinessRelationList: [{ ...receiptItem, fileUrl: 'p1' }],
};
const types = [
  { costTypeId: '1', typeName: '通行费' },
  { costTypeId: '2', typeName: '停车费' },
];
/**
 * Tests spread this first, so that an entry of their own for the same path, such as a list with
 * labels, replaces the one here.
 */
const sharedReplies = {
  [expense.queryCostTypeList]: { data: types },
  [fleet.pageVerifyLabelValue]: { data: { list: [] } },
};
/**
 * `getByText` throws unless exactly one element has this text, so each tap also checks that its
 * target is there.
 */
const tap = (text: string) => fireEvent.click(screen.getByText(text));

test("rejects an expense only with a reason, and approves it with the reviewer's corrections", async () => {
  const { changes } = mockPlatform({
    ...sharedReplies,
    [supply.queryCostVerifyRecordDetatil]: { data: storedCost }, // sic
    [fleet.listCostTypeConfig]: { data: [{ ...receiptItem, itemName: '小票' }] },
    [expense.refuseVerify]: { success: false, msg: '司机已撤销' },
    [expense.passVerify]: {},
  });
  // Counts the event on which the audit list reloads. The refused rejection must not send it, so
  // the count is still 1 after the approval.
  let reloadCount = 0;
  const subscription = DeviceEventEmitter.addListener('refexpList', () => reloadCount++);
  const { toasts, navigations } = renderPage(CarManagementExpenseEdit, {
    costVerifyId: '9',
    costTypeParentCodes: 'otherCost',
  });
  const amountInput = await screen.findByDisplayValue('80');

  // The first attempt stops at the missing reason. The second has a reason, but the platform
  // refuses it and its own message is shown. The form must stay open after both, because the test
  // goes on with it.
  tap('拒绝');
  await waitFor(() => expect(toasts).toEqual(['请填写审核备注']));
  fireEvent.change(screen.getByLabelText('审核备注'), { target: { value: '不清晰' } });
  tap('拒绝');
  await waitFor(() => expect(toasts.at(-1)).toBe('司机已撤销'));
  expect(changes.at(-1)?.[1]).toMatchObject({ costVerifyId: '9', verifyRemark: '不清晰' });

  // A different cost type requires different attachments. Changing back to the first type restores the driver's photo.
  fireEvent.change(amountInput, { target: { value: '75' } });
  for (const [type, item] of [
    ['停车费', '小票'],
    ['通行费', '票据'],
  ]) {
    tap('费用项');
    fireEvent.click(await screen.findByText(type));
    tap('确定');
    // Each round waits for its own attachment, first "小票" and then "票据", so the second change
    // starts only after the first has taken effect.
    await screen.findByText(item);
  }
  // The same event that `CarManagementContact` sends on confirming. `act` is needed because the
  // event changes the form's state outside of a `fireEvent` call.
  act(() => sendDeviceEvent('transportNo', { transportNo: 'YD1' }));
  await screen.findByText('YD1');
  tap('需要报销');
  tap('通过');
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  // `p1` shows that the driver's photo has survived both type changes, and '75' that the corrected
  // amount is sent instead of the stored 80.
  expect(changes.at(-1)?.[1]).toMatchObject({
    costVerifyId: '9',
    costTypeId: '1',
    money: '75',
    transportNo: 'YD1',
    whetherReimburse: { code: 1, name: '报销' },
    annexBusinessRelationList: [{ fileUrl: 'p1' }],
  });
  expect(reloadCount).toBe(1);
  subscription.remove();
});

test("each tab's filter offers only the cost types of that tab", async () => {
  // There is no entry for the fuel and urea tab, so its request fails while those for these two
  // kinds succeed.
  const typesByKind: Record<string, object[]> = { otherCost: [types[0]], repairCost: [types[1]] };
  const { requests } = mockPlatform({
    // `String` turns the list of kinds into a key: ['repairCost'] becomes "repairCost". A list of
    // two, such as ['ureaCost', 'oilCost'], becomes "ureaCost,oilCost", finds no entry, and gets
    // `success: false`.
    [expense.queryCostTypeList]: ({ costTypeParentCodes: kinds }) => {
      const data = typesByKind[String(kinds)];
      return { success: Boolean(data), data };
    },
    [expense.pageCostVerifyRecord]: { data: { moneyTotal: 226, page: { list: [] } } },
    [expense.pageAlreadyVerifyRecord]: { data: { page: { records: [] } } },
  });
  renderPage(CarManagementExpenseAudit);
  await screen.findByText('￥226');
  tap('筛选');
  await screen.findByText('通行费');
  expect(screen.queryByText('停车费')).toBeNull();
  // The platform refuses to return the types of this tab.
  tap('油费尿素');
  // The filter was not reopened after the tab change, so its open content must follow the tab. The
  // failure must also stay within this tab: the next one still offers "停车费".
  await screen.findByText('加载失败，点击重试');
  tap('维修费用');
  fireEvent.click(await screen.findByText('停车费'));
  tap('确定');
  const fields = { costTypeIds: '2', costTypeParentCode: 'repairCost' };
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject(fields));
});

test("lets the reviewer select from all of the company's vehicles", async () => {
  const { requests } = mockPlatform({
    ...sharedReplies,
    [supply.queryCostVerifyRecordDetatil]: { data: storedCost }, // sic
    [expense.queryInfoByCarNo]: { data: [{ carNo: '云A2', carId: '2' }] },
  });
  renderPage(CarManagementExpenseEdit, { costVerifyId: '9', costTypeParentCodes: 'otherCost' });
  fireEvent.click(await screen.findByText('云A1'));
  fireEvent.click(await screen.findByText('云A2'));
  await screen.findByText('云A2');
  // The search starts with an empty plate number. With the cost's own "云A1", the platform would be
  // asked for that vehicle and not for all of them.
  expect(requests).toContainEqual([expense.queryInfoByCarNo, { carNo: '' }]);
});

test('links a cost to the waybill that is shown as selected', async () => {
  // Creates rows such as { transportId: '昆明', transportNo: '昆明1' }. Because the two values differ,
  // the test would notice if the page sent the id instead of the number.
  const rows = ['昆明', '大理'].map((place) => ({ transportId: place, transportNo: `${place}1`, startAddress: place }));
  mockPlatform({ [lists.supply.pageWayBillAndStatisticsAll.url]: { data: { pageInfo: { list: rows } } } });
  const onSelect = jest.fn();
  const subscription = DeviceEventEmitter.addListener('transportNo', onSelect);
  renderPage(CarManagementContact, { carNo: '云A1' });
  fireEvent.click(await screen.findByText('昆明'));
  tap('大理');
  // The second tap must move the selection, not add to it: `getByRole` throws if two checkboxes
  // are checked. Index 1 is the row of "大理".
  expect(screen.getByRole('checkbox', { checked: true })).toBe(screen.getAllByRole('checkbox')[1]);
  tap('确定');
  await waitFor(() => expect(onSelect).toHaveBeenCalledWith({ transportNo: '大理1' }));
  subscription.remove();
});

test("keeps the reviewer's corrections if the review gets no reply, unless the platform has received the review", async () => {
  // The reply below is a function that reads this variable on each request, so assigning another
  // object changes what the platform returns from then on.
  let currentCost: object = storedCost;
  mockPlatform({
    ...sharedReplies,
    [supply.queryCostVerifyRecordDetatil]: () => ({ data: currentCost }), // sic
    // An `Error` stands for a request without a reply, where the outcome is unknown. A refusal by
    // the platform would be `success: false`.
    [expense.passVerify]: () => new Error('Network Error'),
  });
  const { navigations } = renderPage(CarManagementExpenseEdit, { costVerifyId: '9', costTypeParentCodes: 'otherCost' });
  fireEvent.change(await screen.findByDisplayValue('80'), { target: { value: '75' } });
  act(() => sendDeviceEvent('transportNo', { transportNo: 'YD1' }));
  tap('需要报销');
  tap('通过');
  // The form can't know whether the approval was stored, so it offers the list for checking. The
  // list is pushed on top, and the form below must keep the typed 75.
  fireEvent.click(await screen.findByText('查看记录'));
  expect(navigations).toEqual([['pushPage', { routeName: 'CarManagementExpenseAudit' }]]);
  screen.getByDisplayValue('75');

  // From now on, the platform reports the cost as approved with 70. The next "通过" must therefore
  // not overwrite it: the form switches to editing and shows 70 instead of the reviewer's 75.
  currentCost = { ...storedCost, money: 70, applyState: { code: 2, name: '已通过' } };
  tap('通过');
  await screen.findByText('费用已通过，现显示平台保存的内容，请重新核对');
  screen.getByText('编辑费用');
  screen.getByDisplayValue('70');
});

test('if the page reloads before the reply to an approval arrives, does not say that the cost was already reviewed', async () => {
  let currentCost: object = storedCost;
  // Does nothing until the approval request arrives and puts the `resolve` of its promise here.
  let sendReply = (_: object) => {};
  mockPlatform({
    ...sharedReplies,
    [supply.queryCostVerifyRecordDetatil]: () => ({ data: currentCost }), // sic
    [expense.passVerify]() {
      // The approval is stored at once while its reply is held back. This creates the moment in
      // which a reload already sees code 2, although the form is still waiting.
      currentCost = { ...storedCost, applyState: { code: 2, name: '已通过' } };
      return new Promise<object>((resolve) => (sendReply = resolve));
    },
  });
  const { toasts } = renderPage(CarManagementExpenseEdit, { costVerifyId: '9', costTypeParentCodes: 'otherCost' });
  await screen.findByDisplayValue('80');
  tap('需要报销');
  tap('通过');
  // Reloading earlier would still return the pending cost, and `sendReply` would have no effect
  // yet.
  await waitFor(() => expect(currentCost).not.toBe(storedCost));
  await act(async () => markDataOutdated());
  await screen.findByText('编辑费用');
  // The reply arrives only after the form has already switched to the approved cost. The form must
  // still recognise this approval as its own and report success.
  await act(async () => sendReply({}));
  await waitFor(() => expect(toasts).toEqual(['审核成功']));
  expect(screen.queryByText(/请重新核对/)).toBeNull();
});

test('corrects an approved expense without undoing what another reviewer has corrected in the meantime', async () => {
  let currentCost: object = {
    ...storedCost,
    applyState: { code: 2, name: '已通过' },
    whetherReimburse: { code: 1, name: '报销' },
  };
  const { changes } = mockPlatform({
    ...sharedReplies,
    [supply.queryCostVerifyRecordDetatil]: () => ({ data: currentCost }), // sic
    [expense.updateCostVerifyRecord]: {},
  });
  const { navigations } = renderPage(CarManagementExpenseEdit, { costVerifyId: '9', costTypeParentCodes: 'otherCost' });
  await screen.findByDisplayValue('80');
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('需要报销');
  // Another reviewer corrects 80 to 75. The open form learns of this through the reload that
  // `markDataOutdated` causes.
  currentCost = { ...currentCost, money: 75 };
  await act(async () => markDataOutdated());
  act(() => sendDeviceEvent('transportNo', { transportNo: 'YD1' }));
  tap('保存');
  await waitFor(() => expect(navigations).toEqual([['closeAndGoTo', { routeName: 'CarManagementExpenseAudit' }]]));
  // This reviewer has changed only the waybill, so the amount must be the platform's current 75,
  // as a number, and not the 80 that the form showed first.
  const expectedFields = { costVerifyId: '9', money: 75, transportNo: 'YD1', transportNoList: ['YD1'] };
  expect(changes.at(-1)?.[1]).toMatchObject(expectedFields);
});

test.each([
  // The platform may have saved the change, so the original amount is sent.
  ['the change got no reply', new Error('Network Error'), 75, '80'],
  // A colleague has corrected the amount in the meantime, and this correction is kept.
  ['the change was refused', { success: false, msg: '系统繁忙' }, 70, 70],
])(
  'a reviewer can undo a change to the amount of an approved expense: %s',
  async (_, firstReply, currentMoney, sentMoney) => {
    // In both cases the reviewer changes 80 to 75, saves without success, and types 80 again. The
    // input then equals the amount loaded first, so the form must remember how the first save
    // ended. A sent '80' is the typed string, while 70 is the platform's number.
    let currentCost = {
      ...storedCost,
      applyState: { code: 2, name: '已通过' },
      whetherReimburse: { code: 1, name: '报销' },
    };
    // Each save takes the next reply: first the failure of this case, then a success.
    const replies: object[] = [firstReply, {}];
    const { changes } = mockPlatform({
      ...sharedReplies,
      [supply.queryCostVerifyRecordDetatil]: () => ({ data: currentCost }), // sic
      [expense.updateCostVerifyRecord]: () => replies.shift()!,
    });
    const { navigations } = renderPage(CarManagementExpenseEdit, {
      costVerifyId: '9',
      costTypeParentCodes: 'otherCost',
    });
    fireEvent.change(await screen.findByDisplayValue('80'), { target: { value: '75' } });
    await act(async () => tap('保存'));
    // One remaining reply means that the first save has reached the platform. The stored amount
    // may change only after that, or the first save could already meet the new one.
    await waitFor(() => expect(replies).toHaveLength(1));
    currentCost = { ...currentCost, money: currentMoney };
    fireEvent.change(screen.getByDisplayValue('75'), { target: { value: '80' } });
    // The tap is inside the repeated block, so a tap that has no effect yet is tried again until
    // the page closes.
    await waitFor(() => {
      tap('保存');
      expect(navigations).toEqual([['closeAndGoTo', { routeName: 'CarManagementExpenseAudit' }]]);
    });
    expect(changes.at(-1)?.[1]).toMatchObject({ money: sentMoney });
  },
);

test.each([
  ['是', 1],
  ['否', 2],
])('tells driver and reviewer whether the driver gets an approved expense back: %s', async (text, code) => {
  // `whetherReimburse` has no `name` here, so the pages must derive "是" or "否" from the code.
  // `oldMoney` differs from `money`, 90 against 80, so that the last check can tell the two
  // amounts apart.
  const cost = { ...storedCost, applyState: { code: 2, name: '已通过' }, oldMoney: 90, whetherReimburse: { code } };
  mockPlatform({ [supply.queryCostVerifyRecordDetatil]: { data: cost } }); // sic
  const params = { detail: { costVerifyId: '9' } };
  const reviewerPage = renderPage(CarManagementExpenseDetail, params);
  await screen.findByText(text);
  expect(screen.queryByText('编辑')).toBeNull(); // This reviewer has no permission to correct approved expenses.
  // Without this, the text found next could still be the one on the reviewer's page.
  reviewerPage.unmount();
  renderPage(DriverExpenseReportDetail, params);
  await screen.findByText(text);
  // `getByText` matches an element by its own text only, whereas `textContent` also includes
  // nested elements, here the amount.
  expect(screen.getByText('原金额：').textContent).toBe('原金额：¥90');
});

test('selecting a label (分类标签) that has only one fuel card also selects that card', async () => {
  // The stored label "L0" is missing from the platform's list, which contains only "L1". The form
  // must offer it all the same, together with its card 7001.
  const fuelCost = {
    ...storedCost,
    costOilId: '8',
    code: 'oilCost',
    typeName: '油费',
    labelValue: '旧标签',
    labelValueId: 'L0',
    cardNo: '7001',
  };
  mockPlatform({
    ...sharedReplies,
    [expense.queryCostOilRecordDetail]: { data: fuelCost },
    [fleet.pageVerifyLabelValue]: {
      data: { list: [{ labelValue: '油卡', labelValueCode: 'C1', costVerifyLabelValueId: 'L1' }] },
    },
    [fleet.queryCardByLabelValue]: { data: [{ cardNo: '9030' }] },
  });
  renderPage(CarManagementOilEdit, { costOilId: '8' });
  fireEvent.click(await screen.findByText('油卡'));
  await screen.findByText('9030');
  // A second tap deselects the label, and the card that was selected with it must go too.
  tap('油卡');
  await waitFor(() => expect(screen.queryByText('9030')).toBeNull());
  // The original label brings back the original card.
  tap('旧标签');
  await screen.findByText('7001');
});

test('approves a fuel purchase only with a card of the same vehicle, and only after the card has loaded', async () => {
  // The other details are already filled in, so the test has to change only the vehicle, the cost
  // type and the card.
  const fuelCost = {
    ...storedCost,
    costOilId: '8',
    code: 'oilCost',
    typeName: '尿素费',
    oilCount: 200,
    costAddress: '安宁',
    mileage: 900,
    isFull: { code: 1 },
    whetherReimburse: { code: 1 },
    labelValue: '油卡',
    labelValueCode: 'C1',
    labelValueId: 'L1',
    cardNo: '7001',
  };
  let sendReply = (_: object) => {};
  const { changes } = mockPlatform({
    ...sharedReplies,
    [expense.queryCostOilRecordDetail]: { data: fuelCost },
    [expense.queryInfoByCarNo]: { data: ['云A1', '云A2', '云A3'].map((carNo) => ({ carNo, carId: carNo })) },
    [fleet.listCostTypeConfig]: { data: [] },
    // Each vehicle covers one case: "云A2" gets its reply only when the test calls `sendReply`,
    // "云A3" has two cards to choose from, and "云A1" has none, so its 7001 can come only from the
    // stored cost.
    [fleet.queryCardByLabelValue]: ({ carNo }) =>
      carNo === '云A2'
        ? new Promise<object>((resolve) => (sendReply = resolve))
        : { data: carNo === '云A3' ? [{ cardNo: '8001' }, { cardNo: '8002' }] : null },
    [expense.queryPassVerify]: {},
  });
  const { toasts, navigations } = renderPage(CarManagementOilEdit, { costOilId: '8' });
  const selectOption = async (rowText: string, optionText: string) => {
    fireEvent.click(await screen.findByText(rowText));
    // The same text may also be on the form behind the picker, so the last match is the one to
    // tap.
    const options = await screen.findAllByText(optionText);
    await act(async () => fireEvent.click(options.at(-1)!));
  };
  const selectType = async (type: string) => {
    await selectOption('费用项', type);
    await act(async () => tap('确定'));
  };
  await screen.findByText('7001');
  await selectOption('云A1', '云A3');
  await selectOption('卡号', '8002');
  await screen.findByText('8002');
  await selectOption('云A3', '云A2');
  // 8002 belongs to "云A3", so it must disappear although the cards of "云A2" have not arrived yet.
  await waitFor(() => expect(screen.queryByText('8002')).toBeNull());
  await selectOption('云A2', '云A1');
  // Returning to the original vehicle restores the original card.
  await screen.findByText('7001');

  await selectType('停车费');
  await waitFor(() => expect(screen.queryByText('7001')).toBeNull());
  await selectOption('云A1', '云A2');
  await selectType('通行费');
  // While the card is loading, approving must show only the notice. The empty `changes` proves
  // that nothing was sent.
  tap('通过');
  await waitFor(() => expect(toasts).toEqual(['正在加载，请稍候']));
  expect(changes).toEqual([]);
  await act(async () => sendReply({ data: [{ cardNo: '9030' }] }));
  // The only card of the vehicle is selected without a tap, and the approval can then go ahead.
  await screen.findByText('9030');
  tap('通过');
  await waitFor(() => expect(navigations).toHaveLength(1));
  // `toMatchObject` also compares the length of arrays, so exactly one approval was sent, with the
  // card of "云A2" and neither 7001 nor 8002.
  expect(changes).toMatchObject([[expense.queryPassVerify, { carNo: '云A2', labelValueId: 'L1', cardNo: '9030' }]]);
});
