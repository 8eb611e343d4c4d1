/*
 * Follows the driver from the waybill list to the pages that it opens: the report form, the
 * settlement and the exception records. Platform replies are mocked by path, and the tests check
 * toasts, dialogs, requests and recorded navigations. Two tests render one page after another,
 * because the second depends on what the first has passed on or left behind.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockPlatform, paths, renderPage } from '@/test';

import { DriverOrderSettlementDetail } from './DriverOrderSettlementDetail';
import { DriverWayOrder } from './DriverWayOrder';
import { ReceiptUpload } from './ReceiptUpload';

const { supply } = paths;
const listPath = lists.supply.pageDriverWaybill.url;

/**
 * With `loadingStatus` 1, the card offers the loading report, 装货报备.
 */
const waybill = { transportId: '7', transportNo: 'YD7', status: 1, waybillType: 3, loadingStatus: 1, carNo: '云A1' };

test('asks the platform which report is due before it opens the form, and filters the list by state', async () => {
  // The driver's company has already reported the loading.
  const guideData = { id: 'G1', loadingStatus: 2 };
  // Each click on the report button takes the next reply: a refusal with a reason, a success
  // without data, and finally a due report.
  const dueReportReplies: object[] = [
    { success: false, msg: '运单已作废' },
    { data: null, msg: '操作成功' },
    { data: guideData },
  ];
  // The failing `autoCheckTransports` serves the last step, where a refresh must show the network
  // error.
  const { requests } = mockPlatform({
    [supply.unitList]: { data: [] },
    [listPath]: { data: { total: 12, waitLoading: 5, pageInfo: { list: [waybill] } } },
    [supply.getUploadTick]: () => dueReportReplies.shift()!,
    [supply.autoCheckTransports]: { success: false, msg: '' },
  });
  const { toasts, navigations } = renderPage(DriverWayOrder);
  fireEvent.click(await screen.findByText('装货报备'));
  await waitFor(() => expect(toasts).toEqual(['运单已作废']));
  fireEvent.click(screen.getByText('装货报备'));
  // The first toast is from the refusal, so it is skipped. The platform's success message must not
  // appear as the error, hence the general text 请求错误.
  await waitFor(() => expect(toasts.slice(1)).toEqual(['请求错误']));
  fireEvent.click(screen.getByText('装货报备'));
  await screen.findByText('上一份报备已提交，现在填写下一份（卸货报备）吗？');
  // The form must not open until the driver has confirmed, because the due report differs from the
  // one that was clicked.
  expect(navigations).toEqual([]);
  fireEvent.click(screen.getByText('填写'));
  // The form gets status 2 from the due report, not the outdated 1 from the list. Otherwise it
  // would open as a loading report.
  const data = { ...waybill, loadingStatus: 2 };
  const params = { routerFrom: 'DriverWayOrder', data, transportNo: 'YD7', guideData };
  await waitFor(() => expect(navigations).toEqual([['goToNext', { routeName: 'ReceiptUpload', ...params }]]));

  screen.getByText('12');
  fireEvent.click(screen.getByText('运输中'));
  fireEvent.click(screen.getByText('搜索'));
  fireEvent.click(await screen.findByText('重置'));
  fireEvent.click(screen.getByText('已拒绝'));
  fireEvent.click(screen.getByText('确定'));
  // Status 2 comes from the tab 运输中 and `receiptState` 3 from 已拒绝. The reset has emptied the
  // dates, which start with the past month.
  const filter = { status: 2, startTime: '', endTime: '', receiptState: 3, carNo: '' };
  await waitFor(() => expect(requests.at(-1)).toEqual([listPath, expect.objectContaining(filter)]));
  fireEvent.click(screen.getByLabelText('刷新'));
  await waitFor(() => expect(toasts.at(-1)).toBe('遇到网络错误，请重试'));
});

test("reports an exception from the settlement page, even though the settlement data lacks the waybill's id and plate", async () => {
  mockPlatform({
    [supply.unitList]: { data: [] },
    [listPath]: { data: { pageInfo: { list: [{ ...waybill, waybillType: 1, status: 4 }] } } },
    [supply.getSettlementDetails]: { data: { waybillType: 1, transports: [{ transportNo: 'YD7' }] } },
  });
  const waybillsPage = renderPage(DriverWayOrder);
  fireEvent.click(await screen.findByText('结算详情'));
  await waitFor(() => expect(waybillsPage.navigations).toHaveLength(1));
  // The parameters are taken from the real navigation, so the test also covers what the list page
  // adds to the settlement reply.
  const { details } = waybillsPage.navigations[0][1] as Parameters<
    typeof DriverOrderSettlementDetail
  >[0]['route']['params'];
  // Without this, both pages would be in the document and the queries could match either of them.
  waybillsPage.unmount();

  const { navigations } = renderPage(DriverOrderSettlementDetail, { details });
  fireEvent.click(await screen.findByText('上报异常'));
  // The id and the plate are absent from the settlement reply, so they must have come from the
  // waybill in the list.
  const data = { transportId: '7', transportNo: 'YD7', carNo: '云A1' };
  expect(navigations).toEqual([
    ['goToNext', { routeName: 'DriverExceptionReportRecord', data: expect.objectContaining(data) }],
  ]);
});

test('the settlement page shows the price, the freight, each cost and what was paid, even if that is 0', async () => {
  mockPlatform({ [supply.unitList]: { data: [{ code: 'ton', name: '吨' }] } });
  const costList = [{ costTypeName: '过路费', amount: 300 }];
  // `payAmount` is 0 to prove that a zero is shown as 0元 and not as dashes.
  const amounts = { freightDriverPer: 118, freightUnit: 'ton', totalFeightFee: 3717, costList, payAmount: 0 };
  renderPage(DriverOrderSettlementDetail, { details: { transportId: '7', ...amounts } });
  await screen.findByText('118元/吨');
  // The value is the element right after its label.
  const getAmount = (label: string) => screen.getByText(label).nextSibling?.textContent;
  expect(['运费总价', '过路费', '实付运费'].map(getAmount)).toEqual(['3717元', '300元', '0元']);
});

test('if a report got no reply but was submitted, the driver sees this before the next form opens', async () => {
  mockPlatform({
    [supply.unitList]: { data: [] },
    [supply.uploadTick]: new Error('Network Error'),
    [supply.getUploadTick]: { data: { id: 'G2', loadingStatus: 1 } },
    // The driver's company has submitted this report instead of the driver.
    [supply.getAllTicks]: { data: { receiptList: [{ id: 'G1', details: [{ roughWeight: '48.62' }] }] } },
    [listPath]: { data: { pageInfo: { list: [waybill] } } },
  });
  // The submitted report is G1, which is also in the `getAllTicks` reply. The report due
  // afterwards is G2.
  const guideData = { id: 'G1', waybillType: 3 };
  const form = renderPage(ReceiptUpload, {
    data: waybill,
    guideData,
    transportNo: 'YD7',
    routerFrom: 'DriverWayOrder',
  });
  fireEvent.click(screen.getByText('提交'));
  await screen.findByText('网络不稳定，填写的内容已保留，请稍后再次提交');
  // The form closes after the failed submission, so the list page has to learn of the lost reply
  // from something that outlives the form.
  form.unmount();

  const { navigations } = renderPage(DriverWayOrder);
  fireEvent.click(await screen.findByText('装货报备'));
  // The gross weight of 48.62 comes from the stored report, so the driver can see what was
  // submitted.
  await screen.findByText('上一份报备已提交（毛重48.62），现在填写下一份（装货报备）吗？');
  expect(navigations).toEqual([]);
  fireEvent.click(screen.getByText('取消'));
  // The notice has been shown once, so the second click opens the form without asking again.
  fireEvent.click(screen.getByText('装货报备'));
  await waitFor(() => expect(navigations).toHaveLength(1));
});
