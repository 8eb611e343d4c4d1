/*
 * Tests the vehicle statistics at two levels: tables of inputs for the pure functions, and whole
 * pages rendered against a mocked platform. The page tests follow a user's taps and check both the
 * visible text and the requests that were recorded. Bare getByText calls are assertions too, since
 * they throw if the text is missing.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { markDataOutdated } from '@/app/request';
import { mockPlatform, paths, renderPage } from '@/test';

import { toShortAmount } from './amounts';
import { costKinds } from './costKinds';
import { parseDifference } from './parts/FuelStats';
import { VehicleOperationStatistics } from './VehicleOperationStatistics';
import { VehMinIncomeDetail } from './VehMinIncomeDetail';

/**
 * Taps the last match, because the same text can appear more than once on a page. The async act
 * lets React process the updates that the tap causes before the test goes on.
 */
const tap = (text: string) => act(async () => void fireEvent.click(screen.getAllByText(text).at(-1)!));

// Amounts from 10000 are divided by 10000: 12345.678 gives 1.23万. The value 9999.996 lies just
// below but would round to 10000.00, so it is expected as 1.00万. Losses are shortened only when
// the flag is set.
test.each([
  [9876.5, false, '9876.50'],
  [12345.678, false, '1.23万'],
  ['9999.996', false, '1.00万'],
  [-23456, true, '-2.35万'],
  [-23456, false, '-23456.00'],
  [0, true, '0'],
  [null, true, ''],
])('shows the amount %s (shortens losses: %s) as %s', (value, shortensLosses, expected) => {
  const { text, unit } = toShortAmount(value, shortensLosses);
  expect(text + unit).toBe(expected);
});

// An empty difference gives undefined, while a zero is a real result and counts as not less.
test.each([
  ['-0.85', { isLess: true, amount: '0.85' }],
  ['1.20', { isLess: false, amount: '1.20' }],
  ['0', { isLess: false, amount: '0' }],
  ['', undefined],
  [-0.85, { isLess: true, amount: '0.85' }],
])('splits a difference of %s from the standard consumption into direction and amount', (value, difference) => {
  expect(parseDifference(value)).toEqual(difference);
});

test('the filter applies to both the list and the totals', async () => {
  const { requests } = mockPlatform({
    [lists.fleet.pageFleetCarStatics.url]: { data: { list: [] } },
    [paths.fleet.queryFleetCarStaticsTotal]: { data: { carNumTotal: 7 } },
    [paths.fleet.getFleetSelect]: {
      data: [
        { fleetId: 'f0', name: '顺达', fleetTreeRespons: [{ fleetId: 'f1', name: '一队' }] },
        { fleetId: 'f2', name: '滇西', fleetTreeRespons: [{ fleetId: 'f3', name: '二队' }] },
      ],
    },
  });
  renderPage(VehicleOperationStatistics);
  await screen.findByText('7');
  // Leaves out the request for the fleet choices, so that only the list and the totals count: two
  // on opening, and two more after each search.
  const getStatisticsRequests = () => requests.filter(([path]) => !path.endsWith('getFleetSelect'));
  expect(getStatisticsRequests()).toHaveLength(2);

  await tap('搜索');
  await tap('自营');
  await tap('选择车队');
  await screen.findByText('一队');
  // Select a whole group of fleets.
  await tap('全部');
  await tap('确定');
  await waitFor(() => expect(getStatisticsRequests()).toHaveLength(4));
  // The requests made on opening have no fleet, so the test for a truthy fleetId finds the one
  // sent after confirming.
  const body = requests.find(
    ([path, fields]) => path.endsWith('Statics') && 'fleetId' in fields && fields.fleetId,
  )?.[1];
  // Choosing "全部" in the group 顺达 sends the group's own id f0, not the id f1 of the fleet inside
  // it.
  expect(body).toMatchObject({ fleetId: 'f0', coos: [], isDelete: 1 });

  await tap('搜索');
  // A reset alone sends no request.
  await tap('重置');
  await screen.findByText('选择车队');
  expect(getStatisticsRequests()).toHaveLength(4);

  // When the user opens the list of fleets again, it shows the group of the selected fleet.
  await tap('选择车队');
  // 滇西 is not the group that opens first, as 一队 was visible earlier without choosing a group.
  // Finding 二队 after reopening therefore proves that the group was remembered.
  await tap('滇西');
  await tap('二队');
  await tap('所属车队');
  await screen.findByText('滇西');
  screen.getByText('二队');
});

// Fuel gives 600.1 + 99.9 = 700 and wages add 300, hence 1000. One amount is a string, so adding
// without converting to numbers would fail here.
test('the cost of a trip is the sum of its cost records of all kinds', async () => {
  const costs: Record<string, object[]> = {
    oilCost: [{ money: 600.1 }, { money: '99.9' }],
    gongzi: [{ driverName: '李师傅', waybillPayroll: 300 }],
  };
  mockPlatform({
    // Kinds that are missing from costs get an undefined list, and the second entry has no list at
    // all. Both must count as no records.
    [paths.fleet.listGroupOilDetails]: ({ parentCode }) => ({
      data: [{ list: costs[String(parentCode)] }, {}],
    }),
    [paths.supply.unitList]: { data: [] },
  });
  // Three waybills are one more than the collapsed list shows, so the third is hidden until the
  // list is expanded.
  const waybillList = ['昆明', '大理', '瑞丽'].map((startAddress) => ({ startAddress, carNo: '云A1' }));
  renderPage(VehMinIncomeDetail, { item: { recordType: 1, costWaybillGroupId: 'G1', waybillList } });
  await screen.findByText('1000');
  screen.getByText('合计金额(元)：700');
  expect(screen.queryByText('3.瑞丽')).toBeNull();
  await tap('展开');
  screen.getByText('3.瑞丽');
  await tap('司机工资');
  screen.getByText('李师傅 --');
  await tap('尿素');
  screen.getByText('无记录');
});

// With the wages refused, a sum of the other kinds would be too low, so the page is expected to
// show the trip's own expenditure of 950.
test('if the platform refuses to return one kind of cost, still shows the others', async () => {
  // The mock reads this variable at each request, so assigning it later changes the reply to the
  // refetch.
  let oilReply: object = { data: [{ list: [{ money: 80 }] }] };
  const { requests } = mockPlatform({
    [paths.fleet.listGroupOilDetails]: ({ parentCode }) => {
      if (parentCode === 'gongzi') return { success: false, code: 500, msg: '无权查看工资' };
      return parentCode === 'oilCost' ? oilReply : { data: [{ list: [{ money: 70 }] }] };
    },
    [paths.supply.unitList]: { data: [] },
  });
  const { toasts } = renderPage(VehMinIncomeDetail, {
    item: { recordType: 1, costWaybillGroupId: 'G1', expenditure: 950 },
  });
  await screen.findByText('合计金额(元)：80');
  screen.getByText('950');
  const countBefore = requests.length;
  // If a refetch gets no reply, the old costs stay on the page.
  oilReply = new Error('Network Error');
  act(markDataOutdated);
  // Waits until each kind of cost has been requested again.
  await waitFor(() => expect(requests).toHaveLength(countBefore + costKinds.length));
  // The requests are recorded before their replies are handled. This lets the failure reach the
  // page, as the old text would otherwise be found too early to prove anything.
  await act(async () => {});
  screen.getByText('合计金额(元)：80');
  // The wages are refused again on the refetch, yet the message is expected once, and the network
  // error adds no toast.
  expect(toasts).toEqual(['无权查看工资']);
  fireEvent.click(screen.getByText('司机工资'));
  // The message is in the toast and on the page, where it stays after the toast has disappeared.
  expect(screen.getAllByText('无权查看工资')).toHaveLength(2);
});
