/*
 * Renders the waybill pages against a mocked platform and checks what users see, which requests
 * are sent and where the app navigates. `mockPlatform` maps each path to a reply, or to a function
 * when the reply has to change during a test; it records all requests, and separately those that
 * change data. Many tests therefore keep the server's state in a local variable and alter it
 * between two user actions. `markDataOutdated` makes an open page load again, which is how the
 * review tests bring in a driver's correction, a colleague's decision or the reviewer's own save
 * whose reply got lost.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';
import type { ComponentType } from 'react';

import { lists } from '@/app/api/tables/lists';
import type { RouteName, ScreenProps } from '@/app/navigation';
import { markDataOutdated } from '@/app/request';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { DriverWayOrder, ReceiptEdit, ReceiptUpload } from '../driver-waybill/screens';

import { CheckTheReceipt } from './CheckTheReceipt';
import { ModifyFreight } from './ModifyFreight';
import { TrandsportOrderDetail } from './TrandsportOrderDetail';
import { TransportOrderMain } from './TransportOrderMain';
import { TransportReview } from './TransportReview';
import { TransportReviewEdit } from './TransportReviewEdit';
import { TransportUpdate } from './TransportUpdate';

const unitReplies = { [paths.supply.unitList]: { data: [{ code: 'ton', name: '吨' }] } };
/**
 * Sets the whole text at once, as a single change event. Filling in the text that a field already
 * has changes nothing.
 */
const fill = (element: HTMLElement, value: string) => fireEvent.change(element, { target: { value } });

test('filters the waybills, and voids one of them', async () => {
  // The filter 只看我的 sends this user's ID, which is expected as `userId` further down.
  store.userStore.setUserBaseInfo({ userId: 'U1' });
  const row = { transportId: '7', waybillType: 1, status: { code: 0 }, carNo: '云A1' };
  let voidReply: object = { success: false, msg: '司机已装货' };
  const { requests } = mockPlatform({
    ...unitReplies,
    [lists.supply.pageWayBillAndStatisticsAll.url]: () => ({
      data: { total: 12, noWaybill: 3, pageInfo: { list: [row] } },
    }),
    [paths.dispatch.deleteTransportOrder]: () => voidReply,
  });
  const { toasts } = renderPage(TransportOrderMain);
  // Two paths are mocked for the list page besides the units, and only the list's path ends in
  // "All", so this picks out the parameters of each list load.
  const getListParams = () => requests.filter(([path]) => path.endsWith('All')).map(([, params]) => params);
  await screen.findByText('云A1');
  // Without any input, the list starts one month back at midnight. The user ID stays empty until
  // the user asks for their own waybills.
  const time1 = `${dayjs().subtract(1, 'month').format('YYYY-MM-DD')} 00:00:00`;
  expect(getListParams()).toEqual([
    expect.objectContaining({ status: '', userId: '', time1, receiptState: '', carNo: '' }),
  ]);

  // `getByRole` throws if nothing matches, so this line is itself a check: the total of 12 belongs
  // to the first tab and `noWaybill` to 待接单.
  screen.getByRole('tab', { name: /全部运单 *12/ });
  fireEvent.click(screen.getByRole('tab', { name: /待接单 *3/ }));
  await waitFor(() => expect(getListParams().at(-1)).toMatchObject({ status: 0, time1 }));
  fireEvent.click(screen.getByText('搜索'));
  fireEvent.click(await screen.findByText('重置'));
  fireEvent.click(screen.getByText('只看我的'));
  fireEvent.click(screen.getByText('确定'));
  // The reset clears both ends of the period, including the default start, but not the status,
  // which belongs to the tab and not to the search form.
  await waitFor(() => expect(getListParams().at(-1)).toMatchObject({ status: 0, userId: 'U1', time1: '', time2: '' }));

  fireEvent.click(await screen.findByText('作废'));
  // The text 作废 alone would be ambiguous, so the dialog is found through its question, two
  // elements up. Its last button is the one that confirms.
  const dialog = (await screen.findByText('确定要作废该运单吗？')).parentElement!.parentElement!;
  const confirmVoiding = () => fireEvent.click([...dialog.querySelectorAll('[role=button]')].at(-1)!);
  confirmVoiding();
  await waitFor(() => expect(toasts).toEqual(['司机已装货']));

  // After the refusal, the confirmation is still open.
  screen.getByText('确定要作废该运单吗？');
  // The reply is read at the time of each request, so the same dialog can now succeed. Staying
  // open after a refusal lets the user try again without starting over.
  voidReply = {};
  confirmVoiding();
  await waitFor(() => expect(screen.queryByText('确定要作废该运单吗？')).toBeNull());
});

// Both replies mean that the report can't go ahead. The second one must not show its own message
// 操作成功, since there is no data to open the form with; a general error appears instead.
test.each([
  [
    'refuses because the driver has reported everything',
    { success: false, msg: '该运单已全部报备' },
    '该运单已全部报备',
  ],
  ['sends no data', { data: null, msg: '操作成功' }, '请求错误'],
])('offers the next step if a report is no longer due: the platform %s', async (_, reply, toast) => {
  let status = 2;
  mockPlatform({
    ...unitReplies,
    // The status is read anew on each load. After the failed click the list has to load again, or
    // it would keep offering 卸货报备 although the waybill is already in state 3.
    [lists.supply.pageWayBillAndStatisticsAll.url]: () => ({
      data: { pageInfo: { list: [{ transportId: '7', waybillType: 1, status: { code: status } }] } },
    }),
    [paths.supply.getUploadTick]: reply,
  });
  const { toasts } = renderPage(TransportOrderMain);
  const reportButton = await screen.findByText('卸货报备');
  status = 3;
  fireEvent.click(reportButton);
  await screen.findByText('审核回单');
  expect(toasts).toEqual([toast]);
});

// Each row names a button, the waybill's state in which it appears, the list that shows it and the
// form it opens. The test carries the real navigation parameters from the list into the form, so a
// mismatch between the two pages shows up here.
test.each([
  ['改单', 1, TransportOrderMain, TransportUpdate],
  ['改运费', 3, TransportOrderMain, ModifyFreight],
  ['装货报备', 1, TransportOrderMain, ReceiptUpload],
  ['审核回单', 3, TransportOrderMain, TransportReview],
  ['查看回单', 4, DriverWayOrder, TransportReview],
  ['装/卸货报备', 3, DriverWayOrder, ReceiptEdit],
])('the form behind the button %s names the waybill in whose row it is', async (button, status, List, Form) => {
  // The permission is set for one row only, because with it the list offers 改运费, and 改单 is tested
  // without it.
  store.authorityStore.currentButtonPermissionList = button === '改运费' ? ['freight:update'] : [];
  // The two rows differ in ID, truck and creation time. With a single row, a button that always
  // used the first waybill would go unnoticed.
  const rows = ['云A11111', '云A22222'].map((carNo, index) => ({
    transportId: String(index),
    waybillType: 1,
    loadingStatus: 1,
    status,
    carNo,
    createTime: `2027-01-03 08:0${index}:00`,
  }));
  mockPlatform({
    ...unitReplies,
    [lists.supply.pageWayBillAndStatisticsAll.url]: { data: { pageInfo: { list: rows } } },
    [lists.supply.pageDriverWaybill.url]: { data: { pageInfo: { list: rows } } },
    [paths.supply.getUploadTick]: { data: { id: 'G1', loadingStatus: 1 } },
    [paths.supply.getAllTicks]: { data: { receiptList: [{ type: 1 }] } },
    [paths.expense.queryUploadConfigItem]: { data: [] },
    // These replies don't say which truck it is.
    [paths.dispatch.getWaybillDetail]: { data: { roadId: 'R1' } },
    [paths.dispatch.getWaybillDetailAll]: { data: {} },
    [paths.dispatch.getCallBackOrder]: { data: { startAddr: [], endAddr: [] } },
  });
  const { navigations, unmount } = renderPage(List);
  // Index 1 is the button in the second row, so the form must show 云A22222 and 08:01.
  fireEvent.click((await screen.findAllByText(button))[1]);
  await waitFor(() => expect(navigations).toHaveLength(1));
  // The list contains the same truck number. If it stayed on the screen, the search below could
  // find the number there instead of in the form.
  unmount();

  // The replies for the form lack the truck and the creation time, so both can only come from the
  // parameters that the list passed along.
  renderPage(Form as ComponentType<ScreenProps<RouteName>>, navigations[0][1] as never);
  await screen.findByText('云A22222');
  screen.getByText('创建时间：2027-01-03 08:01:00');
});

/**
 * Type 1 is a loading place and type 2 an unloading place, as the split into `loadAddress` and
 * `unLoadAddress` shows. The city doubles as the ID to keep the places distinct.
 */
const createPlace = (type: number, city: string) => ({ id: city, type, province: '云南省', provinceId: '53', city });

test("saves a new fuel consumption standard only after the dispatcher has confirmed the platform's warning", async () => {
  const { requests, changes } = mockPlatform({
    [paths.dispatch.getWaybillDetail]: {
      data: {
        waybillId: 'W7',
        roadId: 'R1',
        roads: [createPlace(2, '大理市'), createPlace(1, '昆明市'), createPlace(1, '安宁市')],
        standardFillWay: { value: 1, name: '输入油耗' },
        standardOilConsumption: 32,
        trailerCarNo: '云A1挂',
      },
    },
    [paths.supply.checkUpdateRoad]: { data: { flag: true, alterMessage: '油耗考核将重新计算' } },
    [paths.dispatch.updateTransportOrder]: {},
  });
  const { navigations } = renderPage(TransportUpdate, { transportId: '7' });

  // Only the consumption changes, from 32 to 30. That is enough to trigger the check with the
  // platform, whose `flag` leads to the warning.
  fill(await screen.findByLabelText('标准油耗'), '30');
  fireEvent.click(screen.getByText('确认'));
  await screen.findByText('油耗考核将重新计算');
  // The check is the latest request at this point, so nothing has been saved while the warning is
  // open. It uses `waybillId` (W7), not the `transportId` from the page's parameters.
  expect(requests.at(-1)).toEqual([
    paths.supply.checkUpdateRoad,
    { scene: 1, waybillOrGroupIdList: [{ id: 'W7', type: 1 }] },
  ]);
  fireEvent.click(screen.getByText('提交'));
  // The page goes back first and then refreshes the page it returned to.
  await waitFor(() => expect(navigations.map(([action]) => action)).toEqual(['back', 'refreshRoute']));
  // The reply lists the unloading place first, but the saved places are numbered along the trip:
  // loading places 1 and 2, then the unloading place 3. `standardFillWay` arrives as an object and
  // is sent as its bare value 1.
  expect(changes.at(-1)![1]).toMatchObject({
    transportId: '7',
    trailerCarNo: '云A1挂',
    loadAddress: [
      { city: '昆明市', sort: 1 },
      { city: '安宁市', sort: 2 },
    ],
    unLoadAddress: [{ city: '大理市', sort: 3 }],
    standardOilConsumption: '30',
    standardFillWay: 1,
  });
});

test.each([
  ['where the trailer is coupled also removes the trailer', 2, ''],
  ['where nothing happens to the trailer keeps the trailer', 1, '云A1挂'],
])('deleting a loading place %s', async (_, operation, trailerCarNo) => {
  // With `orderMode` 2, loading hours are compulsory. Without them the form would show an error
  // and the save would never be sent.
  const hours = { loadingStartTime: '08:00', loadingEndTime: '18:00' };
  const { changes } = mockPlatform({
    [paths.dispatch.getWaybillDetail]: {
      data: {
        orderMode: 2,
        roadId: 'R1',
        roads: [createPlace(1, '昆明市'), { ...createPlace(1, '安宁市'), operation }, createPlace(2, '大理市')].map(
          (item) => ({
            ...hours,
            ...item,
          }),
        ),
        trailerCarNo: '云A1挂',
      },
    },
    [paths.dispatch.updateTransportOrder]: {},
  });
  renderPage(TransportUpdate, { transportId: '7' });
  fireEvent.click(await screen.findByText('删除'));
  // Waiting for the second place to vanish ensures that 确认 submits the shortened list.
  await waitFor(() => expect(screen.queryByText('装货地2')).toBeNull());
  fireEvent.click(screen.getByText('确认'));
  await waitFor(() => expect(changes).toHaveLength(1));
  // `toMatchObject` compares the length of arrays too, so this proves that 昆明市 is the only loading
  // place left. The trailer is emptied only if the deleted place was the one where it was coupled
  // (operation 2).
  expect(changes[0][1]).toMatchObject({ trailerCarNo, loadAddress: [{ city: '昆明市' }] });
});

/**
 * The net weight is gross minus tare, 10 - 4 = 6. The tests below rely on it when they change one
 * of the weights and expect a new difference.
 */
const loadingReceipt = {
  id: 'P',
  createTime: '2026-12-22 08:00:00',
  weightUnit: 'ton',
  roughWeight: 10,
  tarWeight: 4,
  netWeight: 6,
};
/**
 * There is no unloading receipt, so each weight field appears once and can be found by its label
 * alone.
 */
const receipts = { waybillType: 1, isWeighing: 1, startAddr: [loadingReceipt], endAddr: [] };

// The page from which the review was opened decides where the decision is sent, although both
// reviewers use the same form.
test.each([
  ['the company', 'TransportOrderMain', paths.dispatch.checkCallBackOrder],
  ['the cargo owner', 'SupplySharingSourceWaybillOrder', paths.supply.finishWayBillCargOwner],
] as const)('%s rejects receipts, and sends a reason and the corrected weight', async (_, routerFrom, path) => {
  const { changes } = mockPlatform({
    ...unitReplies,
    [paths.dispatch.getCallBackOrder]: { data: receipts },
    [path]: {},
  });
  const { toasts, navigations } = renderPage(TransportReview, { transportId: '7', type: 1, routerFrom });

  const tareInput = await screen.findByLabelText('皮重');
  // A tare of 11 exceeds the gross weight of 10, and the message appears on input, before anything
  // is submitted.
  fill(tareInput, '11');
  expect(toasts).toEqual(['毛重不可小于皮重']);
  fill(tareInput, '3.5');
  fireEvent.click(screen.getByText('拒绝'));
  fill(await screen.findByPlaceholderText('选填，输入备注', { exact: false }), '磅单不清');
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(navigations).toEqual([['back', { key: 'shown' }]]));
  // Typed weights are sent as strings, and the net weight is calculated with three decimals: 10 -
  // 3.5 = '6.500'. The untouched gross weight remains the number 10.
  const startAddr = [{ ...loadingReceipt, tarWeight: '3.5', netWeight: '6.500' }];
  // The whole set of receipts is sent back with the decision, not just the changed field. State 3
  // stands for the rejection.
  expect(changes.at(-1)).toEqual([path, { ...receipts, startAddr, receiptState: 3, receiptVerifyRemark: '磅单不清' }]);
});

test('a missing tare weight is only an error while the gross weight differs from the saved one', async () => {
  // The driver reported a gross weight without a tare, so the net weight equals it. With
  // `isWeighing` 0 such a report is allowed to stand.
  const grossOnlyReceipt = { ...loadingReceipt, roughWeight: 49.5, tarWeight: undefined, netWeight: 49.5 };
  const data = { ...receipts, isWeighing: 0, startAddr: [grossOnlyReceipt], endAddr: [grossOnlyReceipt] };
  const { changes } = mockPlatform({
    ...unitReplies,
    [paths.dispatch.getCallBackOrder]: { data },
    [paths.dispatch.checkCallBackOrder]: {},
  });
  const { toasts, navigations } = renderPage(TransportReview, {
    transportId: '7',
    type: 1,
    routerFrom: 'TransportOrderMain',
  });
  // The first gross field belongs to the loading place and the second to the unloading place; only
  // the second is edited.
  const [, grossInput] = await screen.findAllByLabelText('毛重');
  fill(grossInput, '50');
  fireEvent.click(screen.getByText('提交'));
  expect(toasts).toEqual(['请同时填写毛重和皮重']);
  // The typed '49.5' is compared with the saved number 49.5 by value, so restoring it lifts the
  // error although the type differs.
  fill(grossInput, '49.5');
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(navigations).toEqual([['back', { key: 'shown' }]]));
  // The unloading net weight was recalculated on input and is now the string '49.500', while the
  // untouched loading weight is still a number. Both arrays must have exactly one entry.
  expect(changes.at(-1)?.[1]).toMatchObject({ startAddr: [{ netWeight: 49.5 }], endAddr: [{ netWeight: '49.500' }] });
});

test("does not approve receipts before the reviewer has seen the driver's corrections or a colleague's rejection", async () => {
  const receiptsPath = paths.dispatch.getCallBackOrder;
  const { changes } = mockPlatform({
    ...unitReplies,
    [receiptsPath]: { data: receipts },
    [paths.dispatch.checkCallBackOrder]: {},
  });
  renderPage(TransportReview, { transportId: '7', type: 1, routerFrom: 'TransportOrderMain' });
  fill(await screen.findByLabelText('皮重'), '3.5');
  // The driver corrects the gross weight to 9, while the reviewer has typed a tare of 3.5. The two
  // changes concern different fields, so both are kept, and the net weight becomes 9 - 3.5 =
  // 5.500.
  const correctedReceipts = { ...receipts, startAddr: [{ ...loadingReceipt, roughWeight: 9, netWeight: 5 }] };
  // Replaces just this reply. The test depends on the other replies staying in force and on later
  // requests still being recorded in the same `changes`.
  mockPlatform({ [receiptsPath]: { data: correctedReceipts } });
  // Submitting first loads the receipts again. Because they differ from those on the screen, the
  // page shows them and sends nothing.
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText('回单已更新，请重新核对');
  expect(screen.getByText('5.500')).toBeTruthy();
  fireEvent.click(screen.getByText('确定'));

  // Now the weights are the same, but a colleague's rejection has arrived. It also has to be shown
  // before this reviewer's approval may replace it.
  mockPlatform({
    [receiptsPath]: { data: { ...correctedReceipts, receiptState: { code: 3 }, receiptVerifyRemark: '磅单不清' } },
  });
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText('拒绝备注：磅单不清');
  expect(changes).toEqual([]);
  fireEvent.click(screen.getByText('确定'));

  // Nothing new has arrived since the last notice, so this attempt goes through, with the driver's
  // gross weight and the reviewer's tare in one receipt.
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(changes).toHaveLength(1));
  expect(changes[0][1].startAddr).toEqual([
    { ...loadingReceipt, roughWeight: 9, tarWeight: '3.5', netWeight: '5.500' },
  ]);
});

test('does not submit receipts if the page has loaded a new version of them during the check before sending', async () => {
  // Holds the unanswered loads, oldest first, so that the test decides in which order two
  // overlapping requests are answered.
  const pendingResolvers: ((reply: object) => void)[] = [];
  const { changes } = mockPlatform({
    ...unitReplies,
    [paths.dispatch.getCallBackOrder]: () => new Promise((resolve) => pendingResolvers.push(resolve)),
    [paths.dispatch.checkCallBackOrder]: {},
  });
  renderPage(TransportReview, { transportId: '7', type: 1, routerFrom: 'TransportOrderMain' });
  // Waits until `remainingCount` other loads are pending besides the one to answer, then answers
  // the oldest. `act` lets React process the reply before the test goes on.
  const sendReply = async (data: object, remainingCount = 0) => {
    await waitFor(() => expect(pendingResolvers).toHaveLength(remainingCount + 1));
    await act(async () => pendingResolvers.shift()!({ data }));
  };
  await sendReply(receipts);
  // Starts a reload that stays unanswered. The submission below then starts its own check, so two
  // loads are pending at once.
  act(markDataOutdated);
  await waitFor(() => expect(pendingResolvers).toHaveLength(1));
  fireEvent.click(screen.getByText('提交'));
  const correctedReceipts = { ...receipts, startAddr: [{ ...loadingReceipt, roughWeight: 9, netWeight: 5 }] };
  // The older request, the page's reload, brings the correction first. When the check then gets
  // the same data, it matches what the page holds, but the reviewer pressed 提交 while the old
  // version was displayed, so the approval must still stop.
  await sendReply(correctedReceipts, 1);
  await sendReply(correctedReceipts);
  fireEvent.click(screen.getByText('确定'));
  expect(changes).toEqual([]);

  // After the notice was closed, a new check with the same data finds no difference and the
  // receipts are sent.
  fireEvent.click(screen.getByText('提交'));
  await sendReply(correctedReceipts);
  await waitFor(() => expect(changes).toHaveLength(1));
});

test('warns the reviewer before an approval replaces a weight that the driver has just corrected', async () => {
  // Creates one weighing slip per ID. The names depend on the position, so a slip keeps its name
  // when its photo changes and can be matched between two versions.
  const createSlips = (...ids: string[]) =>
    ids.map((fileUrl, i) => ({ itemName: `磅单${i}`, itemType: 1, itemProperty: 1, fileUrl }));
  const firstReport = { ...loadingReceipt, mileage: 500, annexBusinessRelationList: createSlips('a', 'b') };
  let startAddr = [firstReport];
  const { changes } = mockPlatform({
    ...unitReplies,
    [paths.dispatch.getCallBackOrder]: () => ({ data: { ...receipts, startAddr } }),
    [paths.dispatch.checkCallBackOrder]: {},
  });
  renderPage(TransportReview, { transportId: '7', type: 1, routerFrom: 'TransportOrderMain' });
  // The reviewer enters a gross weight of 12 and deletes the second photo. The first photo and the
  // mileage are left alone.
  fill(await screen.findByLabelText('毛重'), '12');
  fireEvent.click(screen.getAllByText('删除')[1]);
  await screen.findByText('确认删除该图片？');
  // The rows of photos have buttons with the same text, so the last one is taken: it belongs to
  // the confirmation.
  fireEvent.click(screen.getAllByText('删除').at(-1)!);
  // The driver changes the gross weight to 11 (net 11 - 4 = 7), the mileage and the first photo.
  // Only the gross weight clashes with the reviewer's input, so only there does the notice have to
  // state both values.
  startAddr = [
    { ...firstReport, roughWeight: 11, netWeight: 7, mileage: 600, annexBusinessRelationList: createSlips('x', 'b') },
  ];
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText(/^回单已更新，请重新核对。毛重已被改为11，您填写的是12。/);
  expect(changes).toEqual([]);
  fireEvent.click(screen.getByText('确定'));

  // A new mileage alone doesn't hold up the approval: the reviewer has already been told about the
  // weight, and that conflict hasn't changed.
  startAddr = [{ ...startAddr[0], mileage: 700 }];
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(changes).toHaveLength(1));
  // The result merges both sides field by field: the reviewer's 12, the net weight 12 - 4 = 8.000,
  // the driver's photo x, and an empty URL for the photo that the reviewer deleted. The slip
  // itself stays in the list.
  const expectedFields = { roughWeight: '12', netWeight: '8.000', annexBusinessRelationList: createSlips('x', '') };
  // The driver's new photo and mileage are kept.
  expect(changes[0][1].startAddr).toEqual([{ ...firstReport, ...expectedFields, mileage: 700 }]);
});

test('if the reviewer rejects receipts a second time and no reply arrives, the rejection does not count as saved', async () => {
  // The receipts were already rejected, so their state doesn't show whether the second rejection was saved.
  const data = { ...receipts, receiptState: { code: 3 } };
  mockPlatform({
    ...unitReplies,
    [paths.dispatch.getCallBackOrder]: () => ({ data }),
    [paths.dispatch.checkCallBackOrder]: new Error('Network Error'),
  });
  const { toasts } = renderPage(TransportReview, { transportId: '7', type: 1, routerFrom: 'TransportOrderMain' });
  fireEvent.click(await screen.findByText('拒绝'));
  fireEvent.click(await screen.findByText('确定'));
  // The error message shows that the request has failed. Only then may the reload start, as
  // otherwise the decision would still be under way.
  await waitFor(() => expect(toasts).not.toEqual([]));
  // The driver's correction arrives while the state is still 3. If the page took that state as
  // proof of its own rejection, it would report success and hide the correction.
  data.startAddr = [{ ...loadingReceipt, roughWeight: 11, netWeight: 7 }];
  act(markDataOutdated);
  await screen.findByText('回单已更新，请重新核对');
});

test("an initially empty receipt form keeps the user's input when it reloads, even if the reload fails", async () => {
  const receiptsPath = paths.dispatch.getCallBackOrder;
  const pendingResolvers: ((reply: object) => void)[] = [];
  // Each load waits for the test's answer, so the input can be made between two loads.
  mockPlatform({ ...unitReplies, [receiptsPath]: () => new Promise((resolve) => pendingResolvers.push(resolve)) });
  renderPage(TransportReview, { transportId: '7', type: 1, routerFrom: 'TransportOrderMain' });
  const sendReply = async (reply: object) => {
    await waitFor(() => expect(pendingResolvers).toHaveLength(1));
    await act(async () => pendingResolvers.pop()!(reply));
  };
  // A reply without data leads to an empty form. Such a form has no loaded values to compare the
  // input with, which makes it easy to lose on a reload.
  await sendReply({});
  fill((await screen.findAllByLabelText('毛重'))[0], '48.6');
  // The first reload returns nothing again and the second one fails. Neither may rebuild the form,
  // or the 48.6 would be gone.
  for (const reply of [{}, new Error('Network Error')]) {
    act(markDataOutdated);
    await sendReply(reply);
  }
  expect(screen.getByDisplayValue('48.6')).toBeTruthy();
});

test.each([
  ['counts as saved if the reloaded receipts contain it', '10', '审核结果已提交：通过'],
  [
    'counts as saved, but a message says that what the reviewer changed afterwards was not submitted',
    '9',
    '审核结果已提交：通过。之后的修改未提交，可重新打开回单修改',
  ],
])('a decision without a reply %s', async (_, grossWeight, outcome) => {
  const receiptsPath = paths.dispatch.getCallBackOrder;
  // The state on the server. It becomes 4, approved, although the page only gets an error for its
  // request.
  let receiptState = { code: 2 };
  let isOffline = false;
  const { changes } = mockPlatform({
    ...unitReplies,
    // While offline, loading fails as well, so the page can't find out immediately whether its
    // decision was saved.
    [receiptsPath]: () => (isOffline ? new Error('Network Error') : { data: { ...receipts, receiptState } }),
    [paths.dispatch.checkCallBackOrder]() {
      receiptState = { code: 4 };
      isOffline = true;
      return new Error('Network Error');
    },
  });
  const { toasts, navigations } = renderPage(TransportReview, {
    transportId: '7',
    type: 1,
    routerFrom: 'TransportOrderMain',
  });
  fireEvent.click(await screen.findByText('提交'));
  await waitFor(() => expect(toasts).not.toEqual([]));
  // Filling in 10 leaves the weight as it was, while 9 is a change made after the decision was
  // sent. The approval still counts in the second case, but the 9 was never part of it, so the
  // message has to say so.
  fill(screen.getByLabelText('毛重'), grossWeight);
  isOffline = false;
  act(markDataOutdated);
  await screen.findByText(outcome);
  // The page stays open until the reviewer has closed the message; otherwise they might leave
  // without learning the outcome.
  expect(navigations).toEqual([]);
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(navigations).toEqual([['back', { key: 'shown' }]]));
  // A single request: the decision was recognised in the reloaded data and not sent again.
  expect(changes).toHaveLength(1);
});

test('a decision without a reply counts as saved if the reloaded receipts contain it, even if the weight was rounded', async () => {
  let data: object = receipts;
  const { changes } = mockPlatform({
    ...unitReplies,
    [paths.dispatch.getCallBackOrder]: () => ({ data }),
    [paths.dispatch.checkCallBackOrder]() {
      // The platform stores 12.346 as 12.35 and the net weight as 12.35 - 4 = 8.35. An exact
      // comparison with the sent values would take this for somebody else's change.
      const startAddr = [{ ...loadingReceipt, roughWeight: 12.35, netWeight: 8.35 }];
      data = { ...receipts, startAddr, receiptState: { code: 4 } };
      return new Error('Network Error');
    },
  });
  const { navigations } = renderPage(TransportReview, { transportId: '7', type: 1, routerFrom: 'TransportOrderMain' });
  fill(await screen.findByLabelText('毛重'), '12.346');
  fireEvent.click(screen.getByText('提交'));
  // The decision counts as saved, but the message names both weights so that the reviewer notices
  // the rounding.
  await screen.findByText('审核结果已提交：通过。毛重已被改为12.35，您填写的是12.346。');
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(navigations).toEqual([['back', { key: 'shown' }]]));
  expect(changes).toHaveLength(1);
});

test("does not show the reviewer's own decision as an update if the page reloads before the reply arrives", async () => {
  let receiptState = { code: 2 };
  // Is replaced by the resolver of the pending request, so that the reply can be sent after a
  // reload.
  let sendReply = (_: object) => {};
  mockPlatform({
    ...unitReplies,
    [paths.dispatch.getCallBackOrder]: () => ({ data: { ...receipts, receiptState } }),
    [paths.dispatch.checkCallBackOrder]() {
      // The decision is already stored while its reply is outstanding. A reload in between
      // therefore returns state 4, which the page must recognise as its own doing.
      receiptState = { code: 4 };
      return new Promise<object>((resolve) => (sendReply = resolve));
    },
  });
  const { navigations } = renderPage(TransportReview, { transportId: '7', type: 1, routerFrom: 'TransportOrderMain' });
  fireEvent.click(await screen.findByText('提交'));
  await waitFor(() => expect(receiptState.code).toBe(4));
  // The page reloads when the reviewer returns from another app.
  const returnToApp = () =>
    act(async () => void (markDataOutdated(), await new Promise((resolve) => setTimeout(resolve, 20))));
  // The first reload happens while the decision is unanswered, the second after the reply. Neither
  // may open a dialog, and the page must go back exactly once. The 20 ms within `returnToApp` give
  // each reload time to be processed.
  await returnToApp();
  await act(async () => sendReply({}));
  await returnToApp();
  expect(screen.queryByText('提示')).toBeNull();
  expect(navigations).toEqual([['back', { key: 'shown' }]]);
});

test('the reviewer can restore the old weight after a change that got no reply', async () => {
  let startAddr = [loadingReceipt];
  let isOffline = false;
  const { changes } = mockPlatform({
    ...unitReplies,
    [paths.dispatch.getCallBackOrder]: () =>
      isOffline ? new Error('Network Error') : { data: { ...receipts, startAddr } },
    [paths.supply.updateloadTick](body: object) {
      // The request is recorded before this function runs, so the length is 1 during the first
      // call. That call saves the data and loses the reply; later calls succeed.
      if (changes.length > 1) return {};
      startAddr = (body as typeof receipts).startAddr;
      isOffline = true;
      return new Error('Network Error');
    },
  });
  const { toasts, navigations } = renderPage(TransportReviewEdit, {
    transportId: '7',
    type: 1,
    routerFrom: 'TransportOrderMain',
  });
  fill(await screen.findByLabelText('毛重'), '12');
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(toasts).not.toEqual([]));
  // The weight is 10 again, as when the page was opened, but the server now has 12. Comparing the
  // form with the receipts from the start would find nothing to save and leave the 12 in place.
  fill(screen.getByLabelText('毛重'), '10');
  isOffline = false;
  // `waitFor` repeats the click until one of them leads to a navigation, so the test doesn't
  // depend on how many attempts that takes.
  await waitFor(() => {
    fireEvent.click(screen.getByText('提交'));
    expect(navigations).toHaveLength(1);
  });
  // The restored weight is really sent, as the typed '10' with a net weight of 10 - 4 = 6.000.
  expect(changes.at(-1)?.[1]).toMatchObject({ startAddr: [{ roughWeight: '10', netWeight: '6.000' }] });
  expect(screen.queryByText('回单已更新，请重新核对')).toBeNull();
});

test("a reviewer who restores a weight does not undo the driver's correction", async () => {
  let startAddr = [loadingReceipt];
  const { changes } = mockPlatform({
    ...unitReplies,
    [paths.dispatch.getCallBackOrder]: () => ({ data: { ...receipts, startAddr } }),
    [paths.supply.updateloadTick]: { success: false, msg: '系统繁忙' },
  });
  const { toasts } = renderPage(TransportReviewEdit, { transportId: '7', type: 1, routerFrom: 'TransportOrderMain' });
  fill(await screen.findByLabelText('毛重'), '12');
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(toasts).toEqual(['系统繁忙']));
  // Back at the loaded value, the field counts as unchanged. It then follows the driver's 11
  // instead of overwriting it with 10, and the update is shown before anything is sent.
  fill(screen.getByLabelText('毛重'), '10');
  startAddr = [{ ...loadingReceipt, roughWeight: 11, netWeight: 7 }];
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText('回单已更新，请重新核对');
  screen.getByDisplayValue('11');
  expect(changes).toHaveLength(1);
});

test("does not show the reviewer's own changes as an update if no reply arrived", async () => {
  let startAddr: object[] = [loadingReceipt];
  const { changes } = mockPlatform({
    ...unitReplies,
    [paths.dispatch.getCallBackOrder]: () => ({ data: { ...receipts, startAddr } }),
    [paths.supply.updateloadTick]() {
      if (changes.length > 1) return {};
      // The page sends these weights as strings, but the platform returns numbers.
      startAddr = [{ ...loadingReceipt, roughWeight: 12, netWeight: 8 }];
      return new Error('Network Error');
    },
  });
  const { toasts, navigations } = renderPage(TransportReviewEdit, {
    transportId: '7',
    type: 1,
    routerFrom: 'TransportOrderMain',
  });
  fill(await screen.findByLabelText('毛重'), '12');
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(toasts).not.toEqual([]));
  // The reload returns the reviewer's own 12 and 8 as numbers. They have to be compared by value
  // with the strings '12' and '8.000', or the page would announce an update. The empty `act` below
  // lets outstanding work finish before the dialog is ruled out.
  await act(async () => markDataOutdated());
  await act(async () => {});
  expect(screen.queryByText('回单已更新，请重新核对')).toBeNull();
  // The reviewer can submit again after the lost reply, and this time the reply arrives and the
  // page closes.
  fireEvent.click(screen.getByText('提交'));
  await waitFor(() => expect(navigations).toHaveLength(1));
});

test('does not allow changes to the receipts of a settled waybill', async () => {
  let canModify = false;
  mockPlatform({
    ...unitReplies,
    [paths.dispatch.getCallBackOrder]: { data: receipts },
    // True allows the change, despite the name of the path: false leads to the notice about
    // settled waybills, and true opens the editor. The answer is requested on every click, so an
    // earlier refusal doesn't stick.
    [paths.supply.isRecipeModified]: () => ({ data: canModify }),
  });
  const { navigations } = renderPage(TransportReview, {
    transportId: '7',
    type: 2,
    enterType: 'edit',
    routerFrom: 'SupplySharingSourceAndCarriageDetail',
  });
  fireEvent.click(await screen.findByText('编辑回单'));
  await screen.findByText('已结算运单不能修改回单');
  fireEvent.click(screen.getByText('确定'));
  expect(navigations).toEqual([]);

  canModify = true;
  fireEvent.click(screen.getByText('编辑回单'));
  const editorParams = {
    routeName: 'TransportReviewEdit',
    routerFrom: 'SupplySharingSourceAndCarriageDetail',
    type: 1,
  };
  // The page was opened with type 2, for viewing, but the editor gets type 1. `routerFrom` is
  // passed on, because it determines who reviews the receipts.
  await waitFor(() => expect(navigations).toEqual([['goToNext', expect.objectContaining(editorParams)]]));
});

test.each([
  ['drivers see their own price', 'DriverWayOrder', 1, '运费单价118 元/吨', 1, '30元'],
  [
    'drivers see their own price, even if the waybill comes from a cargo source',
    'DriverWayOrder',
    3,
    '运费单价118 元/吨 (不含税)',
    2,
    '30%',
  ],
  ["the company sees the cargo owner's price", 'TransportOrderMain', 1, '运费 (货主)126 元/吨 (不含税)', 2, '30%'],
  [
    "the company sees the cargo owner's price, even if the page was not opened from a list",
    undefined,
    1,
    '运费 (货主)126 元/吨 (不含税)',
    2,
    '30%',
  ],
])('in the details of a waybill, %s', async (_, routerFrom, waybillType, price, oilCardAmountTypeCode, oilCardText) => {
  // The amount 30 has no unit of its own. It means 30元 with `oilCardAmountType` 1 and 30% with 2,
  // which is what the last column checks.
  const terms = { freightConsignorPer: 126, freightUnit: 'ton', oilCardMoney: 30, isDaijie: 2 };
  const amounts = { totalFeightFee: 3780, goodsCostMoney: 200, messageCost: 8 };
  const data = { transportId: '7', waybillType, ...terms, ...amounts };
  // These fields are missing from the details. With `routerFrom` they come from the list as the
  // parameter `row`; without it, the page has to request them, so a second reply is mocked for
  // that case only.
  const row = { freightDriverPer: 118, oilCardAmountType: { code: oilCardAmountTypeCode } };
  mockPlatform({
    ...unitReplies,
    [paths.dispatch.getTransportDetaill]: { data },
    ...(!routerFrom && { [paths.dispatch.getWaybillDetailAll]: { data: row } }),
  });
  renderPage(TrandsportOrderDetail, { transportId: '7', routerFrom, ...(routerFrom && { row }) });
  // The parent's text contains both label and price, so one comparison shows whose price it is:
  // 118 for the driver or 126 for the cargo owner.
  expect((await screen.findByText(/元\/吨/)).parentElement?.textContent).toBe(price);
  await screen.findByText(oilCardText);
  for (const amount of ['3780 元', '200元', '8元']) screen.getByText(amount);
  expect(screen.getByText('司机代结运费').nextSibling?.textContent).toBe('否');
});

test.each([
  [30, '-', '30%'],
  [0, '0元', '0%'],
])(
  'shows the fuel card amount %s as %s until a reply says that it is a percentage',
  async (oilCardMoney, initialText, loadedText) => {
    // The first request for the terms fails and the second succeeds. The details themselves load
    // both times.
    const termsReplies = [new Error('Network Error'), { data: { oilCardAmountType: { code: 2 } } }];
    mockPlatform({
      ...unitReplies,
      [paths.dispatch.getTransportDetaill]: { data: { transportId: '7', waybillType: 1, oilCardMoney } },
      [paths.dispatch.getWaybillDetailAll]: () => termsReplies.shift()!,
    });
    renderPage(TrandsportOrderDetail, { transportId: '7' });
    const { parentElement: row } = await screen.findByText('应收油卡');
    // One reply left means that the failing one has been used, so the text below is what the page
    // shows without knowing the type.
    await waitFor(() => expect(termsReplies).toHaveLength(1));
    // A 30 could be yuan or percent, so a dash is shown instead of a guess. A zero is zero either
    // way and can be displayed at once.
    expect(row!.textContent).toBe(`应收油卡${initialText}`);
    await act(async () => markDataOutdated());
    await screen.findByText(loadedText);
  },
);

// A waybill in state 0 can be voided, but only by its dispatcher, and not from a record. The
// driver's page shows the same details without the button.
test.each([
  ['its dispatcher', 'TransportOrderMain', false, true],
  ['its dispatcher, if it was opened from a record', 'TransportOrderMain', true, false],
  ['its driver', 'DriverWayOrder', false, false],
])('the page of a waybill has the right buttons for %s', async (_, routerFrom, isRecord, canVoid) => {
  mockPlatform({
    ...unitReplies,
    [paths.dispatch.getTransportDetaill]: { data: { transportId: '7', waybillType: 1, statusNew: { code: 0 } } },
  });
  renderPage(TrandsportOrderDetail, {
    transportId: '7',
    routerFrom,
    isRecord,
    row: { oilCardAmountType: { code: 1 } },
  });
  // The absence of a button proves something only after the details have loaded, so the test waits
  // for the total freight first.
  await screen.findByText('总运费');
  expect(Boolean(screen.queryByText('作废'))).toBe(canVoid);
});

test.each([
  [1, '含税'],
  [2, '不含税'],
])('the list of waybills shows the agreed payment (tax code %i)', async (code, taxText) => {
  const amounts = { freightConsignorPer: 126, freightUnit: 'ton', totalFeightFee: 3780, deposit: 200 };
  // The fuel card amount comes without a type here and is shown as a share of the freight, 运费的30%.
  const row = {
    transportId: '7',
    waybillType: 3,
    isTax: { code },
    servicePercentStr: '2%',
    oilCardAmount: 30,
    ...amounts,
  };
  const list = [{ ...row, servicefeePayer: { code: 1, name: '托运方' } }];
  mockPlatform({ ...unitReplies, [lists.supply.pageWayBillAndStatisticsAll.url]: { data: { pageInfo: { list } } } });
  renderPage(TransportOrderMain);
  await screen.findByText('服务费：2%(托运方付)');
  for (const text of [taxText, '126元/吨', '¥3780', '订金:¥200']) screen.getByText(text);
  // The sentence is made up of several elements, so its beginning is searched for and the complete
  // text is compared.
  expect(screen.getByText(/^含油卡/).textContent).toBe('含油卡: 运费的30%');
});

test.each([
  ['the page for reviewers', TransportReview],
  ['the page with all receipts', CheckTheReceipt],
])('%s shows the reported weights', async (_, Page) => {
  // Takes the weights out of the report and puts them into its `details`, a nested form in which
  // the platform can send them. Both pages must find them there and show them with their unit.
  const { roughWeight, tarWeight, netWeight, ...report } = loadingReceipt;
  const tickAllResponses = [{ ...report, type: 1, details: [{ roughWeight, tarWeight, netWeight }] }];
  mockPlatform({ ...unitReplies, [paths.dispatch.getCallBackOrder]: { data: { ...receipts, tickAllResponses } } });
  renderPage(Page, { transportId: '7', type: 2, routerFrom: 'TransportOrderMain' });
  const getValue = (label: string) => screen.getByText(label).nextSibling?.textContent;
  await screen.findByText('毛重');
  expect(['毛重', '皮重', '净重'].map(getValue)).toEqual(['10 吨', '4 吨', '6 吨']);
});

test('saves the freight with its loss allowance, which needs a quantity or a percentage', async () => {
  // The first load is refused. The page must then offer a retry and no 确定, since saving without
  // the current terms would replace them with empty values.
  let waybillReply: object = { success: false, msg: '系统繁忙' };
  const { changes } = mockPlatform({
    ...unitReplies,
    [paths.dispatch.getWaybillDetailAll]: () => waybillReply,
    [paths.supply.updateWaybillCostInfo]: {},
  });
  const { toasts, navigations } = renderPage(ModifyFreight, { transportId: '7' });
  const errorMessage = '请输入正确的损耗免赔数量或者比例';

  const retryButton = await screen.findByText('重新加载');
  expect(screen.queryByText('确定')).toBeNull();
  // `splice(0)` returns the messages and empties the array, so the later checks see new messages
  // only.
  expect(toasts.splice(0)).toEqual(['系统繁忙']);
  waybillReply = {
    data: {
      freightConsignorPer: 120,
      freightUnit: 'ton',
      deductibleMode: 1,
      messageCost: 8,
      oilCardAmountType: { code: 2 },
      carNo: '云A1',
    },
  };
  fireEvent.click(retryButton);

  // The field drops letters and any second decimal point: 'a1.2.5' becomes '1.25'. The information
  // fee is cleared, and is sent as 0, not as an empty string.
  fill(await screen.findByLabelText('应收油卡'), 'a1.2.5');
  fill(screen.getByLabelText('信息费'), '');
  fireEvent.click(screen.getByText('确定'));
  // The waybill has allowance mode 1 but no number, so it can't be saved until the user completes
  // the loss terms.
  expect(toasts).toEqual([errorMessage]);

  fireEvent.click(screen.getByText('请选择'));
  const percentageOption = await screen.findByRole('radio', { name: '比例', checked: false });
  const allowanceField = screen.getByPlaceholderText('必填，请输入');
  // The unit beside the field follows the selected mode: 吨 for a quantity, and % after the switch.
  expect(allowanceField.parentElement!.textContent).toBe('吨');
  fireEvent.click(percentageOption);
  const selectedOptions = screen.getAllByRole('radio', { checked: true }).map(({ textContent }) => textContent);
  // The dialog has two groups of options, the kind of allowance and the unit of the charge. The
  // charge keeps a unit even when the allowance is a percentage.
  expect(selectedOptions).toEqual(['比例', '吨']);
  expect(screen.getAllByText('%')).toHaveLength(2); // the fuel card and the loss allowance
  expect(screen.getAllByText('元/吨')).toHaveLength(2); // the price and the charge for losses
  fill(screen.getByPlaceholderText('必填，请输入'), '0.3');
  // The page and the dialog both have a button 确定. The dialog's comes last, the page's first,
  // which is why the indexes differ below.
  fireEvent.click(screen.getAllByText('确定').at(-1)!);
  await screen.findByText('按比例:0.3%');
  // A colleague has changed the price.
  waybillReply = { data: { freightConsignorPer: 130, freightUnit: 'ton', deductibleMode: 1, messageCost: 8 } };
  fireEvent.click(screen.getAllByText('确定')[0]);
  await waitFor(() => expect(toasts).toEqual([errorMessage, '修改成功']));
  // Fields that the user didn't touch come from the latest reply: the colleague's 130 is sent, not
  // the 120 that was loaded at first. What the user entered, such as the 0.3 and the 1.25, takes
  // precedence.
  expect(changes.at(-1)![1]).toEqual({
    transportId: '7',
    freightConsignorPer: 130,
    freightUnit: 'ton',
    deductibleMode: 2,
    deductibleNum: '0.3',
    deductibleUnit: '%',
    lossesAmount: 0,
    lossesUnit: 'ton',
    oilCardMoney: '1.25',
    goodsCostMoney: '',
    messageCost: 0,
  });
  // Here the list is told to refresh before the page goes back, the reverse of the order used when
  // a waybill is changed.
  expect(navigations).toEqual([
    ['refreshRoute', { routeName: 'TransportOrderMain' }],
    ['back', undefined],
  ]);
});

test('keeps an agreed loss allowance of 0 when something else is changed', async () => {
  // Zero is a valid agreement, unlike the missing number that is refused in the test above. A
  // check for a falsy value would confuse the two and block the change of the fee.
  const lossTerms = { deductibleMode: 1, deductibleNum: 0, deductibleUnit: 'ton' };
  const { changes } = mockPlatform({
    ...unitReplies,
    [paths.dispatch.getWaybillDetailAll]: { data: { freightConsignorPer: 120, freightUnit: 'ton', ...lossTerms } },
    [paths.supply.updateWaybillCostInfo]: {},
  });
  const { toasts } = renderPage(ModifyFreight, { transportId: '7' });
  fill(await screen.findByLabelText('信息费'), '8');
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(toasts).toEqual(['修改成功']));
  expect(changes.at(-1)?.[1]).toMatchObject({ ...lossTerms, messageCost: '8' });
});

test('keeps the unit of a loss allowance if a colleague has changed it in the meantime', async () => {
  const lossTerms = { deductibleMode: 1, deductibleNum: 5, deductibleUnit: 'ton' };
  // The first version is for opening the page, the second for the load before saving. Between the
  // two, a colleague has switched from 5 tons to 300 kg.
  const lossTermsVersions = [lossTerms, { ...lossTerms, deductibleNum: 300, deductibleUnit: 'kg' }];
  const { changes } = mockPlatform({
    ...unitReplies,
    [paths.dispatch.getWaybillDetailAll]: () => ({ data: { freightUnit: 'ton', ...lossTermsVersions.shift() } }),
    [paths.supply.updateWaybillCostInfo]: { success: false, msg: '系统繁忙' },
  });
  const { toasts } = renderPage(ModifyFreight, { transportId: '7' });
  fireEvent.click(await screen.findByText('按数量:5吨'));
  fill(await screen.findByPlaceholderText('必填，请输入'), '6');
  expect(screen.getAllByRole('radio', { name: '吨', checked: true })).toHaveLength(2); // of the allowance and the charge
  fireEvent.click(screen.getAllByText('确定').at(-1)!);
  await screen.findByText('按数量:6吨');
  fireEvent.click(screen.getAllByText('确定')[0]);
  await waitFor(() => expect(toasts).toEqual(['系统繁忙']));
  // Number and unit belong together: the user typed 6 while 吨 was selected. Taking only the unit
  // from the newer terms would turn 6 tons into 6 kg. The request is recorded even though the
  // platform refuses it.
  expect(changes.at(-1)?.[1]).toMatchObject({ deductibleNum: '6', deductibleUnit: 'ton' });
});
