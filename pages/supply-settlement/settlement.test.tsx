/*
 * Runs the settlement pages against a simulated platform, from selecting waybills to confirming
 * the freight and listing bills and service fees. Each test puts the company E1 into the shared
 * user store, maps paths to replies, renders one page and checks its texts, toasts, navigations or
 * requests. Where a reply is a function, it reads a variable or the request's params, so one test
 * can go through refusals, failures and successes in turn. The order of the taps matters, because
 * later steps build on the selection and filters left by earlier ones.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockHost } from '@/app/host';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { SupplySharingFreightDetailList } from './SupplySharingFreightDetailList';
import { SupplySharingFreightSettle } from './SupplySharingFreightSettle';
import { SupplySharingFreightSettleList } from './SupplySharingFreightSettleList';
import { SupplySharingServiceChargeDetailList } from './SupplySharingServiceChargeDetailList';
import { SupplySharingServiceChargeSettle } from './SupplySharingServiceChargeSettle';
import { SupplySharingSettleConfirm } from './SupplySharingSettleConfirm';

const setUpCompany = () => store.userStore.setEnterpriseInfo({ enterpriseId: 'E1' });
/** Taps a button and waits until its task is done. */
const clickAndWait = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));
/**
 * Waits for the text to appear before tapping it, whereas `clickAndWait` needs it on the screen
 * already.
 */
const click = async (text: string) => fireEvent.click(await screen.findByText(text));

test('pays exactly the selected waybills, and none that the filter has hidden', async () => {
  setUpCompany();
  const rows = ['W1', 'W2'].map((waybillId) => ({
    waybillId,
    carNo: waybillId,
    freightState: 1,
    netWeight: 32.5,
    weightUnit: { code: 'Trip', name: '车' },
  }));
  // Read anew for each request, so the test can turn this refusal into a success between two taps.
  let settlementReply: object = { success: false, msg: '运单正在结算' };
  const { requests } = mockPlatform({
    // Fails as soon as a carrier is chosen in the filter. The rows of the filtered list then never
    // arrive, though W2 is still selected from before.
    [lists.supply.queryWaybillFreight.url]: ({ carryEnterpriseId }) =>
      carryEnterpriseId
        ? { success: false, msg: '系统繁忙' }
        : { data: { waybillAppVOList: { list: rows }, totalFreightMoney: 70 } },
    [paths.supply.queryCarryEnterpriseId]: { data: [{ enterpriseId: 'E2', enterpriseName: '顺达物流' }] },
    [paths.supply.applySettlement]: () => settlementReply,
  });
  const { toasts, navigations } = renderPage(SupplySharingFreightSettle, { routerFrom: 'Publish' });
  // Skips requests to other paths, such as the one for the carriers, and gives undefined if the
  // list hasn't been requested yet.
  const getLastParams = () => requests.filter(([path]) => path === lists.supply.queryWaybillFreight.url).at(-1)?.[1];
  await screen.findByText('W2');
  // The rows have the unit 车, but the net weight must still be shown in 吨.
  expect(screen.getAllByText('32.5吨')).toHaveLength(2);
  expect(getLastParams()).toMatchObject({ freightState: 1, consignEnterpriseId: 'E1' });
  await clickAndWait('结算确认');
  expect(toasts).toEqual(['请选择要结算的运单']);

  await click('全选');
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(3); // with 全选 itself
  // Deselects W1, the first row, so that only W2 is left.
  fireEvent.click(screen.getAllByRole('checkbox')[0]);
  await clickAndWait('结算确认');
  // A refusal shows the platform's message and opens nothing. The selection stays, so the next tap
  // can try again without selecting anything.
  expect([navigations, toasts.at(-1)]).toEqual([[], '运单正在结算']);
  settlementReply = { data: { freightTotal: 40 } };
  await clickAndWait('结算确认');
  // The total is the 40 from the reply to `applySettlement`, not the list's `totalFreightMoney` of
  // 70.
  const confirmPage = { routeName: 'SupplySharingSettleConfirm', waybillIds: ['W2'], freightTotal: 40 };
  expect(navigations).toEqual([['goToNext', confirmPage]]);

  await click('筛选');
  await click('顺达物流');
  await click('确定');
  await waitFor(() => expect(getLastParams()).toMatchObject({ carryEnterpriseId: 'E2' }));
  await click('全选');
  await clickAndWait('结算确认');
  // With no rows loaded, 全选 has nothing to select, and the hidden W2 must not be settled either.
  // The single navigation is the earlier one.
  expect([navigations.length, toasts.at(-1)]).toEqual([1, '请选择要结算的运单']);
});

test('settles a waybill only once if the list contains it twice', async () => {
  setUpCompany();
  // Three rows but two different ids. Selecting all of them must pass on W1 and W2 once each.
  const list = ['W1', 'W2', 'W2'].map((waybillId) => ({ waybillId, carNo: '云A12345' }));
  mockPlatform({
    [lists.supply.queryWaybillFreight.url]: { data: { waybillAppVOList: { list } } },
    [paths.supply.applySettlement]: { data: { freightTotal: 40 } },
  });
  const { navigations } = renderPage(SupplySharingFreightSettle, { routerFrom: 'Publish' });
  await screen.findAllByText('云A12345');
  await click('全选');
  await clickAndWait('结算确认');
  expect(navigations).toMatchObject([['goToNext', { waybillIds: ['W1', 'W2'] }]]);
});

test('opens the freight list only after the platform has accepted the settlement', async () => {
  setUpCompany();
  // An `Error` as the reply stands for a request that fails, unlike an object with `success:
  // false`, which is a refusal by the platform.
  let settlementReply: object | Error = { success: false, msg: '请上传付款凭证' };
  mockPlatform({
    [paths.supply.applySettlement]: { data: { freightTotal: '40.50' } },
    [paths.supply.confirmSettlement]: () => settlementReply,
  });
  const { toasts, navigations } = renderPage(SupplySharingSettleConfirm, { waybillIds: ['W2'], freightTotal: '40.50' });
  // A total passed as a string is shown unchanged, with its last zero.
  expect(screen.getByText('40.50')).toBeTruthy();
  await click('确认结算');
  await waitFor(() => expect(toasts).toEqual(['请上传付款凭证']));
  expect(navigations).toEqual([]);
  settlementReply = new Error('Network Error');
  await clickAndWait('确认结算');
  // After a failed request nobody knows whether the freight was settled, so the page offers the
  // bills, where the user can look it up.
  await click('查看记录');
  const billsPage = { routeName: 'SupplySharingFreightSettleList', routerFrom: 'Publish' };
  expect(navigations).toEqual([['pushPage', billsPage]]);
  // A reply without `success: false` counts as accepted, even if it has no data.
  settlementReply = {};
  await clickAndWait('确认结算');
  const freightListPage = { routeName: 'SupplySharingFreightDetailList', routerFrom: 'Publish' };
  // Success closes the page on the way to the freight list, while the look at the bills above was
  // only pushed on top of it.
  expect(navigations.at(-1)).toEqual(['closeAndGoTo', freightListPage]);
});

test('settles the freight only if the total is still the one that the publisher sees', async () => {
  setUpCompany();
  let totalReply: object = { data: { freightTotal: 3846.8 } };
  const { changes } = mockPlatform({
    [paths.supply.applySettlement]: () => totalReply,
    [paths.supply.confirmSettlement]: {},
  });
  const { toasts } = renderPage(SupplySharingSettleConfirm, { waybillIds: ['W2'], freightTotal: '3787.80' });
  // Picks out the requests that really settle. `applySettlement` also runs on each attempt, but
  // here it only supplies the current total.
  const getSettlements = () => changes.filter(([path]) => path === paths.supply.confirmSettlement);
  await clickAndWait('确认结算');
  // 3787.80 was passed to the page and the platform now says 3846.8, so the attempt ends in this
  // message. `getByText` throws if the text is missing, so it needs no `expect`.
  screen.getByText('应付运费已由3787.80元变更为3846.8元，请重新核对');
  screen.getByText('3846.8');
  // This only closes the message. Settling takes another tap on 确认结算, now with 3846.8 as the total
  // that the user has seen.
  await clickAndWait('确定');

  totalReply = { success: false, msg: '运单已作废' };
  await clickAndWait('确认结算');
  expect(toasts).toEqual(['运单已作废']);
  // Nothing was settled, so the usual warning that the change may have been made would be wrong.
  totalReply = new Error('Network Error');
  await clickAndWait('确认结算');
  expect(toasts.slice(1)).toEqual(['网络异常，本次结算未提交，请稍后重试']);
  // Three attempts have ended before the settlement itself: one with a changed total, one refused
  // and one without a reply.
  expect(getSettlements()).toEqual([]);

  // The same amount as the one now on the page, so this attempt goes through without another
  // message.
  totalReply = { data: { freightTotal: 3846.8 } };
  await clickAndWait('确认结算');
  expect(toasts.at(-1)).toBe('结算成功');
  expect(getSettlements()).toHaveLength(1);
});

test('after a lost reply, never says that nothing has been settled', async () => {
  setUpCompany();
  mockPlatform({
    [paths.supply.applySettlement]: { data: { freightTotal: 40 } },
    [paths.supply.confirmSettlement]: new Error('Network Error'),
  });
  renderPage(SupplySharingSettleConfirm, { waybillIds: ['W2'], freightTotal: 40 });
  await clickAndWait('确认结算');
  await clickAndWait('知道了');
  // Now even the request for the total fails. On its own that would mean that nothing was
  // submitted, but the first attempt may have reached the platform, so the message must leave this
  // open.
  mockPlatform({ [paths.supply.applySettlement]: new Error('Network Error') });
  await clickAndWait('确认结算');
  screen.getByText(/运费可能已经结算/);
});

// Each case gives the user's platform, the company that the row must name, and whether the user is
// the payer. A cargo owner pays and sees the carrier; `servicedesk` falls under the carriers and
// sees the publisher.
test.each([
  ['cargoOwner', '顺达物流', true],
  ['servicedesk', '云岭建材', false],
])(
  'names the other company of a waybill, and only lets the payer settle it (%s)',
  async (modCode, company, isPayer) => {
    setUpCompany();
    store.userStore.setModCode(modCode);
    const companies = { carryEnterpriseName: '顺达物流', consignEnterpriseName: '云岭建材' };
    const waybill = { waybillId: 'W1', ...companies, isTax: { code: 1, name: '含税' } };
    mockPlatform({ [lists.supply.queryWaybillFreight.url]: { data: { waybillAppVOList: { list: [waybill] } } } });
    // Rendered without `routerFrom`, so that the role has to come from `modCode`.
    renderPage(SupplySharingFreightDetailList);
    await screen.findByText(company);
    screen.getByText('含税');
    // `queryByText` returns null where `getByText` would throw, so the case without the button can
    // be checked too.
    expect(Boolean(screen.queryByText('去结算'))).toBe(isPayer);
  },
);

test.each([
  ['Publish', '收款方：顺达物流', '已付运费', { consignEnterpriseId: 'E1' }],
  ['Carriage', '付款方：云岭建材', '应收运费', { carryEnterpriseId: 'E1' }],
] as const)(
  "a bill names the other company, not the user's own (role: %s)",
  async (routerFrom, partyText, amountCaption, companyParams) => {
    setUpCompany();
    // Has no amount and no settlement time, and its state code 5 is not among the
    // `settlementStates`, so the page has to cope with gaps.
    const bill = { id: 'B1', enterpriseName: '顺达物流', enterpriseNamePay: '云岭建材', state: { code: 5 } };
    const { requests } = mockPlatform({
      [lists.supply.pageWaybillFreightBill.url]: { data: { list: { list: [bill] } } },
    });
    renderPage(SupplySharingFreightSettleList, { routerFrom });
    expect(await screen.findByText(partyText)).toBeTruthy();
    expect(screen.getByText(amountCaption)).toBeTruthy();
    expect(screen.getByText('-')).toBeTruthy();
    // The user's own company is sent under the field for its role, and dates that haven't been
    // chosen are sent as empty strings.
    expect(requests[0][1]).toMatchObject({ ...companyParams, startTime: '', endTime: '' });
  },
);

test('lists service fees by state, with the total for that state', async () => {
  setUpCompany();
  const { requests } = mockPlatform({
    // Sends a total only if a state is chosen. The first tab sends none, so its missing total must
    // appear as 0.
    [lists.supply.queryWaybillService.url]: ({ serviceState }) => ({
      data: { waybillAppVOList: { list: [{ waybillId: 'W1' }] }, totalService: serviceState ? 12.5 : undefined },
    }),
  });
  renderPage(SupplySharingServiceChargeDetailList, { routerFrom: 'Carriage' });
  expect(await screen.findByText('完成时间：-')).toBeTruthy();
  expect(screen.getByText('0')).toBeTruthy();
  await click('待结算');
  expect(await screen.findByText('12.5')).toBeTruthy();
  expect(requests.at(-1)?.[1]).toMatchObject({ serviceState: 1, carryEnterpriseId: 'E1' });
});

test('adds up the selected service fees, and filters them by carrier and day until a reset', async () => {
  setUpCompany();
  // Selecting the first and the third fee gives 12.3 + 0.4, which must be shown with two decimals
  // as ¥12.70.
  const list = [12.3, 5, 0.4].map((serviceMoney, i) => ({ waybillId: `W${i}`, carNo: `云A${i}`, serviceMoney }));
  const { requests } = mockPlatform({
    [lists.supply.queryWaybillService.url]: { data: { waybillAppVOList: { list }, totalService: 12.5 } },
    [paths.supply.queryCarryEnterpriseId]: { data: [{ enterpriseId: 'E2', enterpriseName: '顺达物流' }] },
    [paths.supply.queryAllFleet]: { data: [] },
    [paths.supply.getCarStateCarManager]: { data: [] },
    [paths.supply.getEquipmentStateCarManager]: { data: [] },
  });
  // Both date fields get this same day, which makes a range of one day.
  mockHost({ DataModule: { selectDate: async () => '2026-12-01' } });
  renderPage(SupplySharingServiceChargeSettle);
  const getLastParams = () => requests.filter(([path]) => path === lists.supply.queryWaybillService.url).at(-1)?.[1];
  // This is the platform's total for the list, not the sum of the three rows, which would be 17.7.
  expect(await screen.findByText('12.5')).toBeTruthy();
  await click('云A0');
  await click('云A2');
  expect(screen.getByText('¥12.70')).toBeTruthy();
  await click('筛选');
  await click('全部');
  await click('顺达物流');
  fireEvent.click(screen.getByLabelText('开始日期'));
  await screen.findByText('2026-12-01');
  // A range with only one date can't be submitted.
  await click('确定');
  fireEvent.click(screen.getByLabelText('结束日期'));
  await waitFor(() => expect(screen.getAllByText('2026-12-01')).toHaveLength(2));
  // The carrier has been tapped, but choices reach the list only once the filter is submitted with
  // a complete range.
  expect(getLastParams()?.carryEnterpriseId).toBeUndefined();
  await click('确定');
  const dates = { startTime: '2026-12-01', endTime: '2026-12-01' };
  const filteredParams = { consignEnterpriseId: 'E1', carryEnterpriseId: 'E2', ...dates };
  await waitFor(() => expect(getLastParams()).toMatchObject(filteredParams));

  await click('筛选');
  await click('重置');
  // A reset applies at once, without 确定, and clears the carrier as well as the dates.
  await waitFor(() => expect(getLastParams()).toMatchObject({ startTime: '' }));
  expect(getLastParams()?.carryEnterpriseId).toBeUndefined();
});
