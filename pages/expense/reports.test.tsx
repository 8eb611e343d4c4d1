/*
 * Drives the report forms, the detail page and the records page through their visible text, and
 * checks the requests and navigations that result. `mockPlatform` answers by request path and
 * collects what was sent, while `renderPage` returns the toasts and navigations of a page. Each
 * test starts with the same host position, and a later `mockHost` call replaces a host answer
 * midway. Tests that fake the clock restore the real timers as their last step.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { msg } from '@/app/navigation';
import { mockPlatform, paths, renderPage } from '@/test';

import { DriverAddOilReport } from './DriverAddOilReport';
import { DriverExpenseReport } from './DriverExpenseReport';
import { DriverExpenseReportDetail } from './DriverExpenseReportDetail';
import { DriverExpenseReportRecord } from './DriverExpenseReportRecord';

const { fleet, supply } = paths;

/**
 * A required picture. It makes a submit without photos fail, and its `itemId` returns in the sent
 * report as `annexUploadConfigItemId`.
 */
const receiptItem = {
  itemId: 'a1',
  itemName: '票据',
  itemType: { code: 1, name: '图片' },
  itemProperty: { code: 2, name: '必填' },
};
const tollCostType = { code: 'otherCost', name: '通行费', costTypeId: '6001' };
const position = { city: '昆明市', latitude: 25, longitude: 102, addressDetail: '碧鸡关收费站' };
// `void` drops the result of `mockHost`, because a Jest hook should return nothing or a promise.
beforeEach(() => void mockHost({ MapModule: { getCurrentPosition: async () => position } }));

const submit = () => fireEvent.click(screen.getByText('提交'));
/**
 * The click alone yields no photos: the test emits the `WaterCameraFile` message in place of the
 * camera. Each step has its own `act`, so the effects of the click are finished before the photos
 * arrive.
 */
async function takePhotos(...photos: object[]) {
  await act(async () => fireEvent.click(screen.getByText('添加图片')));
  await act(async () => msg.emit('WaterCameraFile', photos as never));
}

test('keeps everything in the form until the report has arrived', async () => {
  // Each send takes the next reply, so the attempts meet a lost connection, a refusal and a
  // success in this order. A further send would get undefined.
  const replies: (object | Error)[] = [new Error('Network Error'), { success: false, msg: '系统繁忙' }, {}];
  const { requests } = mockPlatform({
    [fleet.listCostTypeConfig]: { data: [receiptItem] },
    [supply.addCostVerifyRecord]: () => replies.shift()!,
  });
  const { toasts, navigations } = renderPage(DriverExpenseReport, {
    data: tollCostType,
    routerFrom: 'DriverExpenseTpyeList',
  });
  const getReportRequests = () => requests.filter(([path]) => path === supply.addCostVerifyRecord);

  const amountInput = await screen.findByPlaceholderText('请输入金额');
  submit();
  // The report further down carries '186.50', so the third decimal of this input is dropped.
  fireEvent.change(amountInput, { target: { value: '186.505' } });
  // The photo and the date are still missing, so neither of these two attempts may reach the
  // platform.
  submit();
  await waitFor(() => expect(toasts).toEqual(['票据的图片必填', '请完善必填项']));
  expect(getReportRequests()).toHaveLength(0);

  // A cost can't be in the future, so the second date is rejected.
  for (const day of ['2020-01-05', '2999-01-05']) {
    // The picker's answer has to be replaced before the field is pressed. The rejected day must
    // not overwrite the first one: the final report still has 2020-01-05.
    mockHost({ DataModule: { selectDate: async () => day } });
    await act(async () => fireEvent.click(screen.getByText('费用产生日期')));
  }
  expect(toasts.at(-1)).toBe('费用产生日期不能大于当天');
  // Two separate deliveries show that new photos are added to the earlier ones, which gives
  // 'p1,p2' in the report.
  await takePhotos({ pictureId: 'p1' });
  await takePhotos({ pictureId: 'p2' });
  // If no reply arrives, the records show whether the platform has received the report. The form stays open below them,
  // ready to be sent again.
  submit();
  fireEvent.click(await screen.findByText('查看记录'));
  expect(navigations.at(-1)![1]).toMatchObject({ routeName: 'DriverExpenseReportRecord', isFormOpenBelow: true });
  // A refusal may be temporary, so the driver can try again.
  submit();
  await waitFor(() => expect(toasts.at(-1)).toBe('系统繁忙'));
  submit();
  await waitFor(() => expect(toasts.at(-1)).toBe('上报成功'));

  // Counts the two failed attempts as well. The content of the third proves that neither failure
  // emptied the form.
  expect(getReportRequests()).toHaveLength(3);
  expect(getReportRequests()[2][1]).toMatchObject({
    costTypeId: '6001',
    money: '186.50',
    costTime: '2020-01-05',
    lgt: 102,
    address: '碧鸡关收费站',
    annexBusinessRelationList: [{ fileUrl: 'p1,p2', annexBusinessRelationId: '', annexUploadConfigItemId: 'a1' }],
  });
  // `DriverExpenseTpyeList` has no entry in `returnActions`, so the form leaves to the records.
  // The `pageType` is 1 because this is not a fuel or urea cost.
  const recordsParams = { routeName: 'DriverExpenseReportRecord', pageType: 1, pageCode: 'otherCost' };
  expect(navigations.at(-1)).toMatchObject(['goToNext', recordsParams]);
});

test('fills in a fuel purchase that was just paid for, and takes its time and place from the photo', async () => {
  const { changes } = mockPlatform({
    [fleet.listCostTypeConfig]: { data: [receiptItem] },
    [supply.addCostOilRecord]: {},
  });
  // The figures agree, as 320 × 7.225 = 2312. The report below has the count and the amount as
  // text but the price as a number.
  const { navigations } = renderPage(DriverAddOilReport, {
    data: { code: 'oilCost', name: '油费', costTypeId: '6004' },
    routerFrom: 'OilPlatformQVAddOilDriver',
    oilInfo: { oilCount: 320, amount: 2312, price: 7.225 },
  });
  await screen.findByDisplayValue('2312');
  expect(screen.queryByText('上报记录')).toBeNull();
  // Both photos come in one message. The second is the last in the list and also the latest, and
  // the report must take its time and place.
  await takePhotos(
    { pictureId: 'p1', uploadTime: '2026-12-22 08:00:00', address: '甲站' },
    // Photos from the watermark album may have the time in this format.
    { pictureId: 'p2', uploadTime: '2026年12月22日  08:05:00', address: '乙站' },
  );
  submit();
  // This `routerFrom` is listed in `returnActions`, so the app returns to that page with `current:
  // 0` instead of opening the records.
  await waitFor(() => expect(navigations.at(-1)?.[1]).toEqual({ routeName: 'OilPlatformQVAddOilDriver', current: 0 }));
  const report = { oilCount: '320', money: '2312', price: 7.225, costTime: '2026-12-22 08:05:00', costAddress: '乙站' };
  expect(changes.at(-1)?.[1]).toMatchObject(report);
});

// The columns are the case name, the amount typed before the phone sleeps, the expected time and
// the expected longitude.
test.each([
  ['an empty report form uses the current time and place', '', '2026-12-23 08:00:00', 100],
  ['a form that was already filled in keeps its earlier time and place', '300', '2026-12-22 20:00:00', 102],
])('after the phone has been asleep, %s', async (_, typedAmount, costTime, lgt) => {
  // `advanceTimers` lets the faked clock run on with real time, so that waiting for elements still
  // works.
  jest.useFakeTimers({ now: new Date('2026-12-22T20:00:00'), advanceTimers: true });
  const { changes } = mockPlatform({ [fleet.listCostTypeConfig]: { data: [] }, [supply.addCostOilRecord]: {} });
  renderPage(DriverAddOilReport, { data: { code: 'oilCost', name: '油费', costTypeId: '6004' } });
  const amountInput = await screen.findByPlaceholderText('请输入加注金额');
  fireEvent.change(amountInput, { target: { value: typedAmount } });
  // The clock and the position must both change before `app:returned` is emitted, since that
  // message is the form's cue to update an empty report.
  jest.setSystemTime(new Date('2026-12-23T08:00:00'));
  mockHost({ MapModule: { getCurrentPosition: async () => ({ ...position, longitude: 100 }) } });
  await act(async () => msg.emit('app:returned'));
  // Both cases are sent with the amount 300, so they differ only in what the form held when the
  // app returned.
  fireEvent.change(amountInput, { target: { value: '300' } });
  fireEvent.change(screen.getByPlaceholderText('请输入加注量'), { target: { value: '50' } });
  submit();
  await waitFor(() => expect(changes).toHaveLength(1));
  // The first 16 characters end at the minute, as in '2026-12-22 20:00'. The seconds are left out
  // because the clock keeps running.
  expect(changes[0][1]).toMatchObject({ costTime: expect.stringContaining(costTime.slice(0, 16)), lgt });
  jest.useRealTimers();
});

test('resubmits a rejected report with its earlier content', async () => {
  // `money` and `oldMoney` differ so that the checks can tell them apart: the detail page and the
  // form must both use 80.
  const storedReport = {
    costVerifyId: '9',
    applyState: { code: 3, name: '已拒绝' },
    verifyRemark: '票据不清晰',
    typeName: '通行费',
    money: 80,
    oldMoney: 90,
    costTime: '2026-12-20',
    code: 'otherCost',
    costTypeId: '6001',
    annexBusinessRelationList: [{ ...receiptItem, fileUrl: 'old' }],
  };
  const { changes } = mockPlatform({
    [supply.queryCostVerifyRecordDetatil]: { data: storedReport }, // sic
    [fleet.listCostTypeConfig]: { data: [receiptItem] },
    [supply.addCostVerifyRecord]: {},
  });
  const detailPage = renderPage(DriverExpenseReportDetail, {
    detail: { costVerifyId: '9' },
    routerFrom: 'MessageCenterList',
  });
  await screen.findByText('票据不清晰');
  screen.getByText('金额：¥80');
  fireEvent.click(screen.getByText('重新上报'));
  // The detail page builds `data` from the record's `code`, `typeName` and `costTypeId`, and
  // passes its own `routerFrom` on. `isResubmission` needs that value to recognise that an earlier
  // report has to be loaded.
  const formParams = { costVerifyId: '9', routerFrom: 'MessageCenterList', data: tollCostType };
  expect(detailPage.navigations[0]).toEqual(['goToNext', { routeName: 'DriverExpenseReport', ...formParams }]);
  // Removes the detail page first, so that the queries below can only find elements of the form.
  detailPage.unmount();

  const { navigations } = renderPage(DriverExpenseReport, formParams);
  await screen.findByDisplayValue('80');
  submit();
  // `MessageCenterList` maps to `goBack` in `returnActions`, hence a plain step back without
  // params.
  await waitFor(() => expect(navigations.at(-1)).toEqual(['back', undefined]));
  expect(changes.at(-1)?.[1]).toMatchObject({
    money: '80',
    costTime: '2026-12-20',
    annexBusinessRelationList: [{ fileUrl: 'old' }],
  });
});

test('filters the records by date and by state', async () => {
  jest.useFakeTimers({ now: new Date('2026-12-10T09:00:00'), advanceTimers: true });
  // The codes are 1, 2 and 2, so only the first record counts as reimbursed and exactly one 已报销
  // tag is expected.
  const list = [1, 2, 2].map((code, index) => ({ costVerifyId: String(index), isReimburse: { code } }));
  const { requests } = mockPlatform({
    [supply.pageVerifyRecord]: { data: { moneyTotal: 226, page: { list } } },
  });
  // If the page is opened after a report, the list starts with the day of the reported cost.
  const firstPage = renderPage(DriverExpenseReportRecord, { pageType: 1, pageCode: 'repairCost', since: '2026-12-05' });
  await waitFor(() => expect(requests[0]?.[1]).toMatchObject({ time1: '2026-12-05', time2: '2026-12-10' }));
  firstPage.unmount();
  renderPage(DriverExpenseReportRecord, { pageType: 1, pageCode: 'repairCost' });
  await screen.findByText('总计：¥226');
  expect(screen.getAllByText('已报销')).toHaveLength(1);
  fireEvent.click(screen.getByText('筛选'));
  fireEvent.click(await screen.findByText('已拒绝'));
  fireEvent.click(screen.getByText('确定'));
  // Without `since` the range begins at the faked today, 2026-12-10. Choosing 已拒绝 must send code
  // 3.
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ time1: '2026-12-10', applyState: 3 }));
  await screen.findByText('总计：¥226');
  // The parent's text is the label followed by the number of filters in use, here one.
  expect(screen.getByText('筛选').parentElement?.textContent).toBe('筛选1');
  // A tab with a date range also clears the state filter.
  fireEvent.click(screen.getByRole('tab', { name: '近3天' }));
  // The totals from the previous search must not be shown with the new one.
  screen.getByText('总计：¥--');
  expect(screen.getByText('筛选').parentElement?.textContent).toBe('筛选');
  await screen.findByText('2026年12月08日~2026年12月10日');
  // The three days include today: 8, 9 and 10 December.
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ time1: '2026-12-08', time2: '2026-12-10' }));
  expect(requests.at(-1)?.[1].applyState).toBeUndefined();
  jest.useRealTimers();
});

test('keeps a report open if the platform refuses to withdraw it', async () => {
  mockPlatform({
    [supply.queryCostVerifyRecordDetatil]: { data: { applyState: { code: 1, name: '待审核' } } },
    [supply.cancelCostVerifyRecord]: { success: false, msg: '费用正在审核' },
  });
  const { navigations } = renderPage(DriverExpenseReportDetail, { detail: { costVerifyId: '8' } });
  fireEvent.click(await screen.findByText('撤销上报'));
  // Waiting for the message comes first, because right after the click the list of navigations
  // would be empty whatever the reply was.
  await screen.findByText('费用正在审核');
  expect(navigations).toEqual([]);
});
