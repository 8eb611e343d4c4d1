/*
 * Tests the pages of this folder through what a user sees and taps, against a mocked platform. The
 * tests follow one pattern: set up the company if the page needs it, map URLs to replies, render a
 * page, then check texts, toasts, navigations or the recorded requests. A reply given as a
 * function is evaluated per request, which lets a test change the answer midway. Since the pages
 * load asynchronously, a test first waits for a text from the reply before it checks that
 * something is absent.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';

import { lists } from '@/app/api/tables/lists';
import { mockHost } from '@/app/host';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { SupplySharingMyCarriage } from './SupplySharingMyCarriage';
import { SupplySharingPublishSourceSummary } from './SupplySharingPublishSourceSummary';
import { SupplySharingSourceAndCarriageDetail } from './SupplySharingSourceAndCarriageDetail';
import { SupplySharingSourceWaybillOrder } from './SupplySharingSourceWaybillOrder';
import { SupplySharingWayOrderDetail } from './SupplySharingWayOrderDetail';

const setUpCompany = () => store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', list: [{ name: '物流公司' }] });
/**
 * Waits until the text appears, so a click can directly follow a step that loads data or opens a
 * dialog. It fails if several elements have the same text.
 */
const click = async (text: string) => fireEvent.click(await screen.findByText(text));

test('refunds a deposit after the user confirms; if the platform refuses, shows the reason and changes nothing', async () => {
  setUpCompany();
  const row = { id: '7', carNo: '云A1', status: { code: 5 }, deposit: 200, depositStatus: { code: 1 }, applyId: 'T7' };
  // Starts with a refusal and is replaced later, which is why the mock below reads it through a
  // function.
  let refundReply: object = { success: false, msg: '余额不足' };
  const { requests } = mockPlatform({
    [lists.supply.pageSourceOrderWaybillByPublishEnterprise.url]: () => ({
      data: { invalid: 1, pageInfo: { list: [row] } },
    }),
    [paths.supply.depositRefund]: () => refundReply,
    [paths.supply.queryDepositBackDetail]: { data: { deposit: 200, refundAmount: 0, businessOrderNo: 'DJ7' } },
  });
  const { toasts } = renderPage(SupplySharingSourceWaybillOrder);
  // The first round is cancelled and must send nothing. The count of refund requests at the end
  // proves this.
  await click('退还订金');
  await click('取消');
  await click('退还订金');
  await click('确定');
  await waitFor(() => expect(toasts).toEqual(['余额不足']));

  // Now the platform accepts. The row changes as well, because the list is loaded again after the
  // refund and has to come back with the new deposit status, which brings up 退款详情.
  refundReply = {};
  row.depositStatus.code = 2;
  await click('退还订金');
  await click('确定');
  await click('退款详情');
  expect(toasts.at(-1)).toBe('退款成功');
  // Two requests for three taps on 退还订金: the refused one and the accepted one, but none for the
  // cancelled one. Both carry the applyId of the waybill, not its id.
  expect(requests.filter(([path]) => path.endsWith('depositRefund')).map(([, params]) => params)).toEqual([
    { applyId: 'T7' },
    { applyId: 'T7' },
  ]);
  // The mocked refundAmount is 0, and the sheet shows it as a dash.
  expect((await screen.findByText('退款金额(元）')).nextSibling?.textContent).toBe('-');
});

test('the cards of waybills show a total freight of "0.00", but not one of 0', async () => {
  setUpCompany();
  // The ids come from the index, so the four cards stay in the order of the amounts and can be
  // compared by position.
  const list = ['0.00', 0, '0', null].map((amount, index) => ({ id: String(index), status: { code: 1 }, amount }));
  mockPlatform({
    [lists.supply.pageSourceOrderWaybillByPublishEnterprise.url]: { data: { pageInfo: { list } } },
  });
  renderPage(SupplySharingSourceWaybillOrder);
  const totals = (await screen.findAllByText(/^总运费/)).map(({ textContent }) => textContent);
  expect(totals).toEqual(['总运费：¥0.00', '总运费：--', '总运费：--', '总运费：--']);
});

test('searches sources by place as the user types, and applies the filter after a tap on 确定', async () => {
  // A price of 118 is present, but pricingType 2 stands for a price agreed by phone. The list
  // therefore has to show 电话议价, and the forwarding page must get an empty price.
  const consignorPrice = { pricingType: 2, freightConsignorPer: 118 };
  // Status 2 together with a forwardSourceId is what canChangePrices asks for, so that 修改运价 is
  // offered.
  const source = {
    id: '1',
    status: 2,
    forwardSourceId: 'F1',
    enterpriseName: '云岭建材',
    driverJmPer: 9,
    ...consignorPrice,
  };
  const { requests } = mockPlatform({ [lists.supply.pageCyOrderSource.url]: { data: { list: [source] } } });
  const { navigations } = renderPage(SupplySharingMyCarriage);
  const getLastParams = () => requests.at(-1)?.[1];
  await screen.findByText('云岭建材');
  screen.getByText('电话议价');
  screen.getByText(/^加盟车: ¥9/);

  const placeInput = screen.getByPlaceholderText('装货地');
  // Two changes in quick succession, as when typing.
  for (const value of ['昆', '昆明']) fireEvent.change(placeInput, { target: { value } });
  await waitFor(() => expect(getLastParams()).toMatchObject({ startAddress: '昆明', isForward: '' }));
  // One request for the first load and one for the final text. A third would mean that the
  // intermediate "昆" was sent too.
  expect(requests).toHaveLength(2);

  await click('筛选');
  await click('今天');
  fireEvent.click(screen.getByRole('radio', { name: '已转发货源' }));
  await click('确定');
  const today = dayjs().format('YYYY-MM-DD');
  const range = { cyTime1: `${today} 00:00:00`, cyTime2: `${today} 23:59:59` };
  // The place typed earlier must survive when the filter is applied.
  await waitFor(() => expect(getLastParams()).toMatchObject({ ...range, isForward: 1, startAddress: '昆明' }));

  await click('修改运价');
  const forwardingParams = { routeName: 'ForwardingSource', title: '修改运价', freightConsignorPer: '' };
  expect(navigations).toEqual([['goToNext', expect.objectContaining(forwardingParams)]]);
});

test('a source that is opened with a waybill status shows only waybills with this status until the filter is reset', async () => {
  // The source has status 2 as well, so that the last check can tell whether the page confuses the
  // two meanings of this number.
  const { requests } = mockPlatform({
    [paths.supply.queryCyOrderSourceDetailById]: { data: { id: '1', status: 2 } },
    [lists.supply.pageSourceOrderWaybill.url]: { data: { list: [{ id: '7', carNo: '云A1', status: { code: 2 } }] } },
  });
  renderPage(SupplySharingSourceAndCarriageDetail, { id: '1', cur: 1, status: [2] });
  const getLastParams = () => requests.filter(([path]) => path === lists.supply.pageSourceOrderWaybill.url).at(-1)?.[1];
  await screen.findByText('云A1');
  // The array from the route arrives at the list service as text joined by commas, here "2" for
  // [2].
  expect(getLastParams()).toMatchObject({ sourceId: '1', status: '2' });
  // The page was opened neither for the carrier nor for the publisher, so it does not offer their actions.
  expect(screen.queryByText('作废')).toBeNull();
  expect(screen.queryByText('复制承运车辆信息')).toBeNull();

  fireEvent.click(screen.getByRole('button', { name: '搜索 1' }));
  await click('重置');
  // A reset also drops the status that came from the route, not just what the user has picked.
  await waitFor(() => expect(getLastParams()).toMatchObject({ status: '' }));

  await click('货源详情');
  await screen.findByText('装卸地址');
  // Here 2 means that the carrier has vehicles on the road. As the status of a source, it would mean "cancelled".
  expect(screen.queryByText('已取消')).toBeNull();
});

test('shows statistics for the last seven days and the ranking for today', async () => {
  setUpCompany();
  const today = dayjs().format('YYYY-MM-DD');
  // The mocked date picker hands these out one by one: yesterday, which lies before the start date
  // of today and must be refused, then tomorrow, which is valid.
  const selectedDates = [dayjs().subtract(1, 'day').format('YYYY-MM-DD'), dayjs().add(1, 'day').format('YYYY-MM-DD')];
  mockHost({ DataModule: { selectDate: async () => selectedDates.shift() } });
  const { requests } = mockPlatform({
    [paths.supply.listTyOrderSourceStatistics]: { data: [{ startAddress: '昆明', cyWaybillNum: 3 }] },
    [paths.supply.statisticsForEnterpriseWaybillFreight]: { data: { total: 1.2345, x: [], value: {} } },
    [paths.supply.statisticsForService]: { success: false, msg: '暂无权限' },
  });
  const { toasts } = renderPage(SupplySharingPublishSourceSummary);
  const getParamsPerRequest = (name: string) =>
    requests.filter(([path]) => path.endsWith(name)).map(([, params]) => params);
  await screen.findByText('1.2345');
  expect(toasts).toEqual(['暂无权限']);
  // Seven days including today, so the start is six days back: on the 10th, the range begins on
  // the 4th.
  const week = {
    startTime: `${dayjs().subtract(6, 'day').format('YYYY-MM-DD')} 00:00:00`,
    endTime: `${today} 23:59:59`,
  };
  expect(getParamsPerRequest('WaybillFreight')).toEqual([{ type: 'daterange', ...week }]);

  const changeEndDate = () => fireEvent.click(screen.getByRole('button', { name: /^结束日期/ }));
  changeEndDate();
  await waitFor(() => expect(toasts.at(-1)).toBe('结束日期不能早于开始日期'));
  // Still the single request of the first load, so the refused date has not reached the server.
  expect(getParamsPerRequest('listTyOrderSourceStatistics')).toHaveLength(1);
  changeEndDate();
  await waitFor(() => expect(getParamsPerRequest('listTyOrderSourceStatistics')).toHaveLength(2));
  // Changing the end date leaves the start date and the kind of ranking as they were.
  expect(getParamsPerRequest('listTyOrderSourceStatistics').at(-1)).toMatchObject({
    groupType: 1,
    time1: `${today} 00:00:00`,
  });
});

test('copies the vehicle list even in browsers that allow copying only during a tap', async () => {
  const copiedSizes: number[] = [];
  let writeCount = 0;
  // Counts the call before awaiting the content, so a write that starts with a pending text is
  // already visible in writeCount.
  const write = async ([item]: Record<string, Promise<Blob>>[]) => {
    writeCount++;
    copiedSizes.push((await item['text/plain']).size);
  };
  Object.assign(globalThis, {
    ClipboardItem: function Item(this: object, item: object) {
      Object.assign(this, item);
    },
  });
  Object.assign(navigator, { clipboard: { write } });
  let copyReply: object = { data: 'A1 13800000001' };
  setUpCompany();
  mockPlatform({
    [lists.supply.pageSourceOrderWaybill.url]: { data: { list: [] } },
    [paths.supply.queryCyOrderSourceDetailById]: { data: { id: '7' } },
    [paths.supply.waybillDataCopy]: () => copyReply,
  });
  const { toasts } = renderPage(SupplySharingSourceAndCarriageDetail, { id: '7', cur: 1, routerFrom: 'Carriage' });
  await click('复制承运车辆信息');
  // Checked without waitFor: the write has to begin during the tap, not after the text has arrived
  // from the server.
  expect(writeCount).toBe(1);
  await waitFor(() => expect(toasts).toEqual(['复制成功']));
  copyReply = { success: false, msg: '暂无承运车辆' };
  await click('复制承运车辆信息');
  await waitFor(() => expect(toasts).toEqual(['复制成功', '暂无承运车辆']));
  // "A1 13800000001" has 2 + 1 + 11 = 14 characters of one byte each. The failed second copy adds
  // no entry, because its text never resolves.
  expect(copiedSizes).toEqual([14]);
});

// The first case has a fixed price and an oil card amount in yuan. In the second, the same 118 is
// hidden behind 电话议价, the same 30 is read as a percentage, and no row for the service fee is
// expected.
test.each([
  [
    { pricingType: 1, isTax: { code: 2 }, oilCardAmountType: { code: 1 } },
    ['运费单价不含税118元/吨', '含油卡30元', '服务费2%(承运方付)'],
  ],
  [{ pricingType: 2, oilCardAmountType: { code: 2 } }, ['运费单价电话议价', '含油卡运费的30%', undefined]],
])('shows the agreed payment on the page of a waybill (case %$)', async (terms, rows) => {
  const amounts = { freightDriverPer: 118, freightUnit: { name: '吨' }, oilCardAmount: 30, servicePercentStr: '2%' };
  const data = { waybillNo: 'YD7', servicefeePayer: { code: 2, name: '承运方' }, ...amounts, ...terms };
  mockPlatform({ [paths.supply.getTransportDetaill]: { data }, [paths.supply.unitList]: { data: [] } });
  renderPage(SupplySharingWayOrderDetail, { id: '7' });
  await screen.findByText('含油卡');
  // The parent's text is the label followed by its value. A row that is not on the page gives
  // undefined, which the second case relies on.
  const getRowText = (label: string) => screen.queryByText(label)?.parentElement?.textContent;
  expect(['运费单价', '含油卡', '服务费'].map(getRowText)).toEqual(rows);
});

// The waybill is the same in all three cases, with a paid deposit and status 0, so the differences
// come from modCode and routerFrom alone.
test.each([
  ['cargo owner', 'cargoOwner', 'Publish', ['退还订金']],
  ['logistics company that has published the cargo', 'servicedesk', 'Publish', []],
  ['carrier', 'servicedesk', 'Carriage', ['作废']],
] as const)(
  'for the waybills of a source, offers the %s only what they may do',
  async (_, modCode, routerFrom, buttons) => {
    setUpCompany();
    store.userStore.setModCode(modCode);
    const waybill = { id: '7', carNo: '云A1', status: { code: 0 }, deposit: 200, depositStatus: { code: 1 } };
    mockPlatform({
      [lists.supply.pageSourceOrderWaybill.url]: { data: { list: [waybill] } },
      [paths.supply.queryCyOrderSourceDetailById]: { data: { id: '1' } },
      [paths.supply.queryOrderSourceDetailById]: { data: { id: '1' } },
    });
    renderPage(SupplySharingSourceAndCarriageDetail, { id: '1', cur: 1, routerFrom });
    await screen.findByText('云A1');
    // The anchors match whole texts only, and an empty result is a valid outcome for the logistics
    // company.
    expect(screen.queryAllByText(/^(退还订金|作废)$/).map(({ textContent }) => textContent)).toEqual(buttons);
  },
);

test('the list of waybills shows the tax, and who has paid the service fee', async () => {
  setUpCompany();
  // The payer's name is put into the text of the fee, and isTax code 2 is shown as 不含税.
  const payment = { serviceCost: 75, servicefeePayer: { code: 2, name: '承运方' }, isTax: { code: 2 } };
  const list = [{ id: '7', appWaybillStatus: { code: 6 }, ...payment }];
  mockPlatform({ [lists.supply.pageSourceOrderWaybillByPublishEnterprise.url]: { data: { pageInfo: { list } } } });
  renderPage(SupplySharingSourceWaybillOrder);
  await screen.findByText('服务费：¥75(承运方付)');
  screen.getByText('不含税');
});
