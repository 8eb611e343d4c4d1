/*
 * Renders the factoring pages against a mocked platform and follows a premium from selection
 * through order creation to the cashier, then covers cancelling orders and uploading vouchers.
 * Each test maps request paths to replies. Where a reply is a function, it reads a variable of the
 * test, so assigning that variable changes what the next request gets. The results are read from
 * the recorded requests, navigations and toasts, and from the text on the page.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockHost } from '@/app/host';
import { store } from '@/app/stores';
import { trackPayment } from '@/app/stores/payments';
import { mockPlatform, paths, renderPage } from '@/test';

import { FactoringApplyList } from './FactoringApplyList';
import { FactoringPaymentVoucher } from './FactoringPaymentVoucher';
import { FactoringRequestedPayDetails } from './FactoringRequestedPayDetails';
import { FactoringRequestedPayList } from './FactoringRequestedPayList';
import { FactoringSeeApply } from './FactoringSeeApply';
import { FactoringWaitPayList } from './FactoringWaitPayList';

const filterOptionReplies = {
  [paths.logisticsInsuranceApi.queryAllInsuranceCompany]: { data: [] },
  [paths.logisticsInsuranceApi.getHoldName]: { data: ['顺达物流'] },
};
/**
 * All applications have the same policy holder, so the insurer alone decides whether they can
 * share an order. With 100.1 each, a displayed total reveals how many are selected.
 */
const createApplication = (applyNo: string, insuranceEnterpriseName: string) => ({
  applyNo,
  insuranceEnterpriseName,
  holdRefName: '顺达物流',
  totalAmount: 100.1,
});
/**
 * Keeps the order in which the requests were sent. An empty result means that no request went to
 * this path.
 */
const fieldsSentTo = (requests: [string, unknown][], path: string) =>
  requests.filter(([requestPath]) => requestPath === path).map(([, fields]) => fields);

// The order requests and some mocked paths contain this company id, so it must be set before a
// page renders.
beforeEach(() => store.userStore.setEnterpriseInfo({ enterpriseId: 'E1' }));

test('creates one payment order for the selected applications, but only if they all have the same insurer', async () => {
  // A2 is the odd one out: with it `canPayTogether` returns false, without it true.
  const rows = [
    createApplication('A1', '安途保险'),
    createApplication('A2', '滇安财险'),
    createApplication('A3', '安途保险'),
  ];
  let jumpReply: object = { data: { jumpData: { sign: 'S' } } };
  const { requests } = mockPlatform({
    ...filterOptionReplies,
    [lists.factoring.queryToBePayApply.url]: { data: { list: rows, total: rows.length } },
    [paths.logisticsInsuranceApi.querySubmitPay]: { data: 'ZF1' },
    [paths.logisticsInsuranceApi.queryJumpToPay]: () => jumpReply,
  });
  const { navigations } = renderPage(FactoringWaitPayList);
  await screen.findByText('共有3条数据');
  fireEvent.click(screen.getByText('全选'));
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(4); // with 全选 itself
  // 3 × 100.1: `totalAmountOf` adds 10,010,000 three times, divides 30,030,000 by 1,000 and then
  // by 100, which gives 300.3.
  screen.getByText('￥300.30');
  fireEvent.click(screen.getByText('去支付'));
  fireEvent.click(await screen.findByText('我知道了'));
  // The different insurers are noticed on the phone, before any order is requested.
  expect(fieldsSentTo(requests, paths.logisticsInsuranceApi.querySubmitPay)).toEqual([]);

  // Everything is selected at this point, so this click clears the selection.
  fireEvent.click(screen.getByText('全选'));
  const checkboxes = screen.getAllByRole('checkbox');
  // A3 is selected before A1 on purpose: the request below must list the numbers in the order of
  // selection, not in the order of the list.
  fireEvent.click(checkboxes[2]);
  fireEvent.click(checkboxes[0]);
  fireEvent.click(screen.getByText('去支付'));
  // This second click comes before any reply to the first one. It must not lead to a second order
  // or a second navigation.
  fireEvent.click(screen.getByText('去支付'));
  const cashierPage = {
    routeName: 'FactoringCashier',
    payParam: { sign: 'S' },
    routerForm: 'ApplyList',
    subject: 'ZF1',
  };
  await waitFor(() => expect(navigations).toEqual([['goToNext', cashierPage]]));
  expect(fieldsSentTo(requests, paths.logisticsInsuranceApi.querySubmitPay)).toEqual([
    { clientType: 'APP', enterpriseId: 'E1', applyNos: ['A3', 'A1'] },
  ]);
  // The order number comes from the reply to `querySubmitPay`, so this request can only follow
  // that one.
  expect(fieldsSentTo(requests, paths.logisticsInsuranceApi.queryJumpToPay)).toMatchObject([{ payOrderNo: 'ZF1' }]);
  // The mocked list still contains all three applications, so the total drops to zero because the
  // selection was cleared, not because the rows are gone.
  await screen.findByText('￥0.00');

  // From here on, an order can still be created, but opening its payment page is refused.
  jumpReply = { success: false, msg: '订单已关闭' };
  fireEvent.click(screen.getAllByRole('checkbox')[0]);
  fireEvent.click(screen.getByText('去支付'));
  await screen.findByText('订单已关闭');
  expect(navigations).toHaveLength(1);
});

test('pays only once for an application that is listed twice, and uses its latest premium', async () => {
  // A2 appears twice with different premiums. The later row counts: 100.1 + 120 = 220.10, not
  // 200.20 or 320.20.
  const rows = [
    createApplication('A1', '安途保险'),
    createApplication('A2', '安途保险'),
    { ...createApplication('A2', '安途保险'), totalAmount: 120 },
  ];
  const { requests } = mockPlatform({
    ...filterOptionReplies,
    [lists.factoring.queryToBePayApply.url]: { data: { list: rows, total: 3 } },
    [paths.logisticsInsuranceApi.querySubmitPay]: { success: false, code: 500, msg: '申请不存在' },
  });
  renderPage(FactoringWaitPayList);
  await screen.findByText('共有3条数据');
  fireEvent.click(screen.getByText('全选'));
  screen.getByText('￥220.10');
  // The asynchronous `act` lets the work started by the click settle before the requests are read.
  await act(async () => void fireEvent.click(screen.getByText('去支付')));
  expect(fieldsSentTo(requests, paths.logisticsInsuranceApi.querySubmitPay)).toMatchObject([
    { applyNos: ['A1', 'A2'] },
  ]);
});

test('a refresh deselects only the applications that were paid elsewhere', async () => {
  // A0 to A11, with a total of 12 × 100.1 = 1,201.20 once all are selected.
  let unpaidApplications = Array.from({ length: 12 }, (_, index) => createApplication(`A${index}`, '安途保险'));
  // The reply can contain fewer rows than its `total` states, as when only the first pages are
  // loaded.
  let loadedCount = 12;
  mockPlatform({
    ...filterOptionReplies,
    [lists.factoring.queryToBePayApply.url]: () => ({
      data: { list: unpaidApplications.slice(0, loadedCount), total: unpaidApplications.length },
    }),
    [paths.logisticsInsuranceApi.querySubmitPay]: { success: false, code: 500, msg: '申请不存在' },
  });
  const { toasts } = renderPage(FactoringWaitPayList);
  await screen.findByText('共有12条数据');
  fireEvent.click(screen.getByText('全选'));
  // The first application has been paid elsewhere. The refresh loads only 10 of the other 11.
  [unpaidApplications, loadedCount] = [unpaidApplications.slice(1), 10];
  fireEvent.click(screen.getByLabelText('刷新'));
  await screen.findByText('共有11条数据');
  // 11 × 100.1. A11 is not among the ten loaded rows but stays selected; only A0 is dropped.
  screen.getByText('￥1,101.10');

  // If the platform refuses the order, the page deselects the applications that are not loaded. One of them may be the
  // reason for the refusal, and the user could not deselect it.
  fireEvent.click(screen.getByText('去支付'));
  // 10 × 100.1: now A11 is deselected as well, which leaves the loaded rows A1 to A10.
  await screen.findByText('￥1,001.00');
  expect(toasts).toEqual(['申请不存在']);
});

test('offers to check the payment orders instead of creating a second one if no reply arrives', async () => {
  let rows = [createApplication('A1', '安途保险')];
  mockPlatform({
    ...filterOptionReplies,
    [lists.factoring.queryToBePayApply.url]: () => ({ data: { list: rows, total: rows.length } }),
    [paths.logisticsInsuranceApi.querySubmitPay]: () => {
      // The order exists on the platform although its reply gets lost, so the application is no
      // longer offered for payment.
      rows = [];
      return new Error('Network Error');
    },
  });
  const { navigations } = renderPage(FactoringWaitPayList);
  fireEvent.click((await screen.findAllByRole('checkbox'))[0]);
  fireEvent.click(screen.getByText('去支付'));
  fireEvent.click(await screen.findByText('查看记录'));
  expect(navigations).toEqual([['pushPage', { routeName: 'FactoringRequestedPayList' }]]);
  // The list must have been loaded again after the failure, because the first reply still
  // contained A1.
  await screen.findByText('共有0条数据');
});

test('shows "--" for a total that failed to load, and retries it when the list reloads', async () => {
  let reply: object = new Error('Network Error');
  // The total and the rows arrive in one reply, so a single failed request leaves the page without
  // both.
  const pageReply = { data: { allAmount: 1234.5, pageInfo: { list: [{ id: '1', costType: '保费' }] } } };
  mockPlatform({
    [paths.logisticsInsuranceApi.appPageTradeTransaction]: () => reply,
    [paths.logisticsInsuranceApi.getCostType]: { data: [] },
  });
  renderPage(FactoringPaymentVoucher);
  const reloadButton = await screen.findByText('重新加载');
  screen.getByText('--');
  reply = pageReply;
  fireEvent.click(reloadButton);
  await screen.findByText('1,234.50');
});

// The last column is the `routerForm` that each page hands to the cashier.
test.each([
  [FactoringRequestedPayList, '继续支付', 'RequestedPayList'],
  [FactoringApplyList, '去支付', 'ApplyList'],
  [FactoringSeeApply, '去支付', 'ApplyWaitPay'],
] as const)(
  'asks for confirmation before paying a premium that may already have been paid: %p',
  async (Page, buttonText, routerForm) => {
    const service = paths.logisticsInsuranceApi;
    // The same record serves as list row, detail reply and page parameter. It already has an order
    // number, so paying starts with that order instead of creating one.
    const record = { id: '1', applyNo: 'A1', payOrderNo: 'ZF1', applyState: { code: 13, name: '待支付' } };
    let jumpReply: object = { success: false, msg: '订单已关闭' };
    // The list of orders contains ZF1, so the refused order does not count as cancelled and is not
    // replaced. Its detail reply has one entry, which makes the vehicle count 1 and avoids the
    // question about paying for several vehicles together.
    mockPlatform({
      ...filterOptionReplies,
      [service.getBxCustomerByEnterpriseId]: { data: { code: 2 } },
      [`${service.getAppStatics}E1`]: { data: null },
      [service.pageApplyRecord]: { data: { list: [record] } },
      [`${service.queryAppApplyDetail}A1`]: { data: { applyResponse: record } },
      [service.queryPaymentApplyNos]: { data: { list: [{ payOrderNo: 'ZF1', payState: { code: 'WAIT_PAY' } }] } },
      [`${service.queryPaymentDetail}ZF1`]: { data: [{}] },
      [service.jumpToPay]: () => jumpReply,
      // The pages use different requests to open the payment page, so both paths give the same
      // reply.
      [service.queryJumpToPay]: () => jumpReply,
    });
    const { navigations } = renderPage(Page as typeof FactoringSeeApply, { applyItem: record });
    const pay = async () => fireEvent.click(await screen.findByText(buttonText));
    const cashierPage = { routeName: 'FactoringCashier', payParam: { sign: 'S' }, routerForm, subject: 'ZF1' };
    await pay();
    await screen.findByText('订单已关闭');
    jumpReply = { data: { jumpData: { sign: 'S' } } };
    await pay();
    await waitFor(() => expect(navigations).toEqual([['goToNext', cashierPage]]));

    // Marks the order as possibly paid. The earlier visit to the cashier alone does not do that.
    await trackPayment({ subject: 'ZF1' }).sent();
    await pay();
    await screen.findByText('请先核实是否已扣款：已扣款请等待银行处理，未扣款可重新支付');
    // The question must hold back the navigation until the user answers it.
    expect(navigations).toHaveLength(1);
    fireEvent.click(screen.getByText('重新支付'));
    await waitFor(() => expect(navigations).toHaveLength(2));
  },
);

test('the amount to pay for a vehicle in an order includes the vehicle tax', async () => {
  // 4200.5 + 480 = 4680.5, so a page that left out the tax would show 4,200.50.
  const vehicle = { quotationId: 'Q1', totalAmount: 4200.5, vehicleVesselTax: 480 };
  mockPlatform({ [`${paths.logisticsInsuranceApi.queryPaymentDetail}ZF1`]: { data: [vehicle] } });
  renderPage(FactoringRequestedPayDetails, { requestedPayData: { payOrderNo: 'ZF1' } });
  await screen.findByText('￥4,680.50');
});

test('cancels an order once the user has confirmed, and keeps it if the platform refuses', async () => {
  const payState = { code: 'WAIT_PAY', name: '待支付' };
  const order = { payOrderNo: 'ZF1', payState, holderType: { code: 2 }, holderEnterpriseName: '顺达物流' };
  let reply: object = { success: false, msg: '该订单已支付' };
  let list = [order];
  mockPlatform({
    ...filterOptionReplies,
    [paths.logisticsInsuranceApi.queryPaymentApplyNos]: () => ({ data: { list } }),
    [`${paths.logisticsInsuranceApi.queryCancelPay}ZF1`]: () => reply,
  });
  const { toasts } = renderPage(FactoringRequestedPayList);
  const cancel = async () => {
    fireEvent.click(await screen.findByText('取消订单'));
    await act(async () => void fireEvent.click(screen.getByText('是')));
  };
  await screen.findByText('顺达物流');
  // `possibleActionsOf` allows revoking only in the state WAIT_AUDIT with the channel ENTPAY. This
  // order is in WAIT_PAY and has no channel.
  expect(screen.queryByText('撤销申请')).toBeNull();
  await cancel();
  await waitFor(() => expect(toasts).toEqual(['该订单已支付']));
  // The second `cancel` needs the button of the same order again, which shows that the refusal
  // kept it. This time the platform agrees and the reloaded list is empty.
  [reply, list] = [{ data: null }, []];
  await cancel();
  await screen.findByText('暂无相关信息');
});

test('says so if the platform refuses the vouchers for a premium', async () => {
  const service = paths.logisticsInsuranceApi;
  const record = { id: '1', applyNo: 'A1', applyState: { code: 'AGENCY_PROCESSING', name: '待到账' } };
  // For this channel, without any voucher files and in this state, `vouchersOf` returns 'wanted'.
  const payment = { payOrderNo: 'ZF1', channelTypeCode: { code: 'XXZF', name: '线下转账' } };
  // The upload of the file itself succeeds. Only the request that attaches it to the payment is
  // refused.
  mockPlatform({
    [service.getBxCustomerByEnterpriseId]: { data: { code: 2 } },
    [`${service.queryAppApplyDetail}A1`]: { data: { applyResponse: record, paymentDTO: payment } },
    [`${paths.files.upload}upload`]: { data: { localId: 'f1' } },
    [service.PaymentVoucher]: { success: false, msg: '' },
  });
  // Replaces the phone's image picker with one that selects an image at once.
  mockHost({ DataModule: { chooseImage: async (onSelect) => onSelect('a') }, filePart: () => 'file' as never });
  const { navigations } = renderPage(FactoringSeeApply, { applyItem: record });
  fireEvent.click(await screen.findByLabelText('添加支付凭证'));
  fireEvent.click(await screen.findByText('上传'));
  await screen.findByText('上传失败!');
  // The user stays on the page and can try again.
  expect(navigations).toEqual([]);
});
