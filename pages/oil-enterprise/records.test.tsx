/*
 * Renders whole pages of the company's fuel section against a mocked platform and host. Each test
 * supplies replies by request path, acts as a user where needed, and then checks the visible text,
 * the recorded requests, the toasts or the navigations. Replies that must change during a test are
 * read from a variable when the request or the host call happens.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockHost } from '@/app/host';
import { mockPlatform, paths, renderPage } from '@/test';

import { DriverAccountChangeRecordQvyz } from './DriverAccountChangeRecordQvyz';
import { OilPlatformBalanceChangeDetailQvyz } from './OilPlatformBalanceChangeDetailQvyz';
import { OilPlatformOilTransferRecordEnterpriseDetail } from './OilPlatformOilTransferRecordEnterpriseDetail';
import { OilPlatformTransactionRecord } from './OilPlatformTransactionRecord';
import { OilPlatformWriteOffRecordEnterprise } from './OilPlatformWriteOffRecordEnterprise';
import { OilQvyhMiddle } from './OilQvyhMiddle';
import { OilTransferDetailsQvyz } from './OilTransferDetailsQvyz';

/**
 * Waits for the text and clicks its last occurrence in the document, which matters when a label
 * occurs more than once.
 */
async function tap(text: string | RegExp) {
  const element = (await screen.findAllByText(text)).at(-1) as HTMLElement;
  // The asynchronous act lets updates that the click has started settle before the test continues.
  await act(async () => void fireEvent.click(element));
}

test('the filter panel keeps the selected types when it is closed, but applies them only after a tap on "确定"', async () => {
  const path = lists.fuel.queryUserAccountChange.url;
  const { requests } = mockPlatform({ [path]: { data: { list: [] } } });
  mockHost({ DataModule: { selectDate: async () => '2024-04' } });
  renderPage(OilPlatformTransactionRecord, { enterpriseId: '1', userAccountId: '2' });
  await screen.findByText('您暂时还没有明细噢~');
  // The label shows the current month at first, so it is matched by its pattern. The mocked date
  // picker then answers with April 2024.
  await tap(/^\d{4}年\d\d月$/);
  // The first request was for the initial month, and the second one follows from the new choice.
  await waitFor(() => expect(requests).toHaveLength(2));
  // The month is sent as a range from its first to its last second, so the end depends on its
  // length: 30 days for April.
  expect(requests[1][1]).toMatchObject({
    startTime: '2024-04-01 00:00:00',
    endTime: '2024-04-30 23:59:59',
    userAccountId: '2',
  });

  await tap('筛选');
  await tap('余额收回');
  fireEvent.click(screen.getAllByLabelText('关闭')[0]);
  // Still two requests, so neither the selection nor closing the panel has reloaded the list.
  expect(requests).toHaveLength(2);
  // The type is not tapped again here, so the codes in the next request can only come from the
  // selection that was kept.
  await tap('筛选');
  await tap('确定');
  // Recalls by organisations have a separate code.
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ userBusinessTypeList: [4, 6] }));
});

test('rejects an end date before the start date', async () => {
  const { requests } = mockPlatform({ [lists.fuel.pageVerification.url]: { data: { pageInfo: { list: [] } } } });
  // The mocked picker reads this variable on each call, so assigning a new date changes the next
  // pick.
  let selectedDate = '2020-01-01';
  mockHost({ DataModule: { selectDate: async () => selectedDate } });
  const { toasts } = renderPage(OilPlatformWriteOffRecordEnterprise);
  await screen.findByText('您暂时还没有核销记录噢~');
  const selectEndDate = () => act(async () => void fireEvent.click(screen.getByLabelText(/^结束日期/)));
  // This date lies before the start date that the page has set by itself, so the pick must cause a
  // toast and no second request.
  await selectEndDate();
  expect(toasts).toEqual(['结束日期不能早于开始日期']);
  expect(requests).toHaveLength(1);

  // Picks the start date itself, which must be accepted because a range of one day is valid.
  // Reading it from the first request keeps the test independent of today's date.
  selectedDate = (requests[0][1].startTime as string).slice(0, 10);
  await selectEndDate();
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ endTime: `${selectedDate} 23:59:59` }));
});

test('without an open account, every menu entry leads to the page where the company can apply for one', async () => {
  // The account status starts as a failed request and is replaced before each later one.
  let accountReply: object | Error = new Error('timeout of 100000ms exceeded');
  mockPlatform({
    [paths.rebate.entAccountIsOpen]: () => accountReply,
    [paths.rebate.entAccountDetail]: { data: { entBalanceMoney: 5000 } },
  });
  const { navigations } = renderPage(OilQvyhMiddle, { cur: 0 });
  await screen.findByText('重新加载');
  // The menu stays hidden while it is unknown whether the company has an account.
  expect(screen.queryByText('拨油管理')).toBeNull();

  accountReply = { data: false };
  await tap('重新加载');
  await tap('拨油管理');
  // The tap above was made without an account. After this reply, the same entry must open its own
  // page.
  accountReply = { data: true };
  await act(async () => void fireEvent.click(screen.getByLabelText('刷新')));
  await screen.findByText('5,000');
  screen.getByText('账户余额 (元)');
  await tap('拨油管理');
  // The two taps on the same entry must have led to different routes, in this order.
  expect(navigations.map(([, params]) => (params as { routeName: string }).routeName)).toEqual([
    'OilPlatformQVYHMainLeaflet',
    'OilPlatformOilTransferRecordEnterprise',
  ]);
});

test('an allocation that has been approved since the list was loaded is no longer shown as waiting for approval', async () => {
  mockPlatform({
    [paths.energy.queryPumpOilDetail]: { data: { status: { code: 2, name: '已拨油' }, oilPumpAmount: '77.70' } },
  });
  renderPage(OilTransferDetailsQvyz, { title: '待审核', id: '7' });
  // Until the reply arrives, the page has only the title from the list to show.
  screen.getByText('待审核详情');
  await screen.findByText('已拨油详情');
  screen.getByText('已拨油');
  // Runs after the new title has appeared, so it proves that the old state has been replaced
  // everywhere on the page.
  expect(screen.queryByText(/待审核/)).toBeNull();
});

test('a sub-card allocation that has been recalled since the list was loaded is shown as recalled', async () => {
  // The reply's state contradicts the title that the page is opened with.
  mockPlatform({ [paths.rebate.distributionDetail]: { data: { state: { code: 2, name: '已收回' } } } });
  renderPage(OilPlatformOilTransferRecordEnterpriseDetail, { title: '已拨油', userDistributionRecordId: '7' });
  await screen.findByText('已收回详情');
  screen.getByText('已收回');
  expect(screen.queryByText(/已拨油/)).toBeNull();
});

test("hides the minus sign of a refund to a driver's account, both in the list and on its page", async () => {
  // One record serves both pages, so that they are compared on the same negative amount.
  const refund = { id: '7', businessType: { code: 4, name: '核销退款' }, money: '-25.50' };
  mockPlatform({
    [lists.energy.pageTransactionRecord.url]: { data: { pageInfo: { list: [refund] } } },
    [paths.energy.queryTransactionDetail]: { data: refund },
  });
  const listPage = renderPage(DriverAccountChangeRecordQvyz, { accountCarownerId: '3' });
  await screen.findByText('+ ¥25.50');
  // Removes the list first, so that the next query sees only the detail page.
  listPage.unmount();
  renderPage(OilPlatformBalanceChangeDetailQvyz, { title: '核销退款', transactionId: '7' });
  await screen.findByText('¥25.50');
});

test('shows the balance after a change only if it is known', async () => {
  // The empty string and null are unknown balances, while 0 is a known one. The field name is a
  // parameter because the two pages read the balance from different fields.
  const createChanges = (name: string) => ['', null, 0, '8.50'].map((balance, id) => ({ id, [name]: balance }));
  mockPlatform({
    [lists.energy.pageTransactionRecord.url]: { data: { pageInfo: { list: createChanges('balance') } } },
    [lists.fuel.queryUserAccountChange.url]: { data: { list: createChanges('afterBalanceMoney') } },
  });
  const getBalances = () => screen.getAllByText(/余额/).map(({ textContent }) => textContent);
  const listPage = renderPage(DriverAccountChangeRecordQvyz, { accountCarownerId: '3' });
  await screen.findByText('余额:¥8.50');
  // Four changes give only two balance texts: the unknown ones have none, and 0 is not mistaken
  // for unknown.
  expect(getBalances()).toEqual(['余额:¥0', '余额:¥8.50']);
  listPage.unmount();
  renderPage(OilPlatformTransactionRecord, { enterpriseId: '1', userAccountId: '2' });
  await screen.findByText('余额:¥8.50');
  expect(getBalances()).toEqual(['余额:¥0', '余额:¥8.50']);
});
