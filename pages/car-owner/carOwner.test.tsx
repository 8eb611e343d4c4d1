/*
 * Runs the vehicle owner's pages against a mocked platform, and checks some of their helper
 * functions directly. `mockPlatform` maps paths to replies, either fixed or computed for each
 * request, and records the requests. `renderPage` gives back the toasts and navigations that the
 * page caused. Many tests keep a reply in a variable and change it midway, so that the same page
 * first meets a refusal or an empty list and then a success.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockPlatform, paths, renderPage } from '@/test';

import { CarOrderDetail } from './CarOrderDetail';
import { CarOwnerMain } from './CarOwnerMain';
import { CarOwnerTruckList } from './CarOwnerTruckList';
import { CarOwnerWayOrder } from './CarOwnerWayOrder';
import { DriverDetail } from './DriverDetail';
import { MyDrive } from './MyDrive';
import { OwnerCarDetail } from './OwnerCarDetail';
import { SetDriver } from './SetDriver';
import { isInMaintenance } from './vehicles';
import { formatLoadingTime, formatPricePerUnit, getWaybillState, receiptPicturesOf } from './waybills';

const unitReplies = { [paths.supply.unitList]: { data: [{ code: 'ton', name: '吨' }] } };
/**
 * The async `act` lets the promises that a tap starts make progress before the test goes on.
 * `getByText` throws unless exactly one element matches, so a tap also proves that its target is
 * there.
 */
const tap = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));
/**
 * Keeps the order of the requests, so `.at(-1)` on the result is the latest one.
 */
const getParamsSentTo = (requests: [string, unknown][], path: string) =>
  requests.filter(([requestPath]) => requestPath === path).map(([, params]) => params);

test('shows the number of waybills for a period or a vehicle', async () => {
  // The mock reads this variable at each request. Setting it to undefined later makes the same
  // path succeed.
  let refusal: object | undefined = { success: false, msg: '系统繁忙' };
  const { requests } = mockPlatform({
    [paths.supply.getCarNew]: { data: [{ carNo: '云A1' }, { carNo: '云A2' }] },
    // The amount reveals which parameters were sent: 7 for a single vehicle, otherwise ten times
    // the period, so this week (3) gives 30 and this year (1) gives 10.
    [paths.supply.getWaybillAmountNew]: ({ carNo, time }) =>
      refusal ?? { data: { amount: carNo ? 7 : Number(time) * 10 } },
  });
  const { toasts } = renderPage(CarOwnerMain);
  await waitFor(() => expect(toasts).toEqual(['系统繁忙']));
  refusal = undefined;
  // A tap on the selected period repeats the refused request.
  await tap('本周');
  await screen.findByText('30');
  await tap('本年');
  await screen.findByText('10');

  await tap('全部车辆');
  await tap('云A2');
  await tap('确定');
  await screen.findByText('7');
  // The period is 3 again although 本年 was tapped before: choosing a vehicle returns the page to
  // this week.
  expect(getParamsSentTo(requests, paths.supply.getWaybillAmountNew).at(-1)).toEqual({ carNo: '云A2', time: 3 });
});

test('asks an owner to add a vehicle only if they have none', async () => {
  let vehiclesReply: object = { success: false, msg: '服务繁忙' };
  mockPlatform({
    [paths.supply.getCarNew]: () => vehiclesReply,
    [paths.supply.getWaybillAmountNew]: { data: { amount: 0 } },
  });
  const { navigations } = renderPage(CarOwnerMain);
  const retryButton = await screen.findByText('重新加载');
  // The reason is shown twice: in a toast, which soon disappears, and on the page, where it stays.
  expect(screen.getAllByText('服务繁忙')).toHaveLength(2);
  // A failed request must not look like an empty list, or owners who have vehicles would be asked
  // to add one.
  expect(screen.queryByText('+ 添加车辆')).toBeNull();
  vehiclesReply = { data: [] };
  fireEvent.click(retryButton);
  fireEvent.click(await screen.findByText('+ 添加车辆'));
  expect(navigations).toEqual([['goToNext', { routeName: 'TruckCert', type: 'add' }]]);
});

test('asks the owner to wait if the vehicles for the filter are still loading, and requests them only once', async () => {
  // The mock replaces this function when the page requests the vehicles. Until the test calls it,
  // the request stays pending.
  let sendReply = (_: object) => {};
  const { requests } = mockPlatform({
    ...unitReplies,
    [lists.supply.pageCarOwnerWaybillDriver.url]: { data: { list: [] } },
    [paths.supply.getCarNew]: () => new Promise<object>((resolve) => (sendReply = resolve)),
  });
  const { toasts } = renderPage(CarOwnerWayOrder);
  await tap('全部车辆');
  await tap('全部车辆');
  // Both taps are answered with a toast, but the second one must not start another request while
  // the first is pending.
  expect(toasts).toEqual(['正在加载选项，请稍后再点', '正在加载选项，请稍后再点']);
  expect(getParamsSentTo(requests, paths.supply.getCarNew)).toHaveLength(1);
  // Once the reply has arrived, the next tap opens the options instead of showing a toast.
  await act(async () => sendReply({ data: [{ carNo: '云A1' }] }));
  await tap('全部车辆');
  await screen.findByText('云A1');
});

test('opens the details of a vehicle; the back button of the vehicle list returns to the page that opened the list', async () => {
  const vehicle = { id: '1', carNo: '云A1', state: { code: 1, name: '运营中' } };
  mockPlatform({ [paths.supply.getCarList]: { data: [vehicle] } });
  const { navigations } = renderPage(CarOwnerTruckList, { routerFrom: 'CarOwnerUser' });
  await screen.findByText('运营中');
  await tap('车辆详情');
  await act(async () => void fireEvent.click(screen.getByLabelText('返回')));
  // The last two entries belong to the back button: it remounts the page named by `routerFrom` and
  // goes there, rather than just going back one step.
  expect(navigations).toEqual([
    ['goToNext', { routeName: 'OwnerCarDetail', routerFrom: 'CarOwnerTruckList', data: vehicle }],
    ['refreshRoute', { routeName: 'CarOwnerUser' }],
    ['goToNext', { routeName: 'CarOwnerUser' }],
  ]);
});

test.each([
  [2, true],
  [1, false],
  // In the owner's list, this code means that the vehicle is under review.
  [{ code: 2, name: '审核中' }, false],
])('a vehicle with the state %j is in maintenance: %s', (state, expected) =>
  expect(isInMaintenance({ state })).toBe(expected),
);

test('shows the device and the two drivers of a vehicle; the button next to each driver opens the list of drivers', async () => {
  // Only the main driver is filled in, with the status for a ban. The second seat stays empty, so
  // the page has to show one button for changing and one for setting a driver.
  const driverFields = { ownerDriverName: '李建国', ownerDriverMobile: '138', ownerDriverStatus: 3 };
  mockPlatform({
    [paths.supply.getCarinfo]: { data: { id: '1', age: 0, obdStatus: 2, obdInfo: '3天', ...driverFields } },
  });
  // The maintenance tag depends on this `state` from the list row; the mocked reply contains none.
  const { navigations } = renderPage(OwnerCarDetail, { data: { id: '1', state: 2 } });
  await screen.findByText('离线3天');
  for (const text of ['检修保养中', '李建国 138', '封禁中', '暂无司机']) expect(screen.getByText(text)).toBeTruthy();
  await tap('更换司机>');
  await tap('设置司机');
  const createNavigation = (type: number, routerFrom: string) => [
    'goToNext',
    { routeName: 'SetDriver', routerFrom, driverData: { type, carId: '1' } },
  ];
  expect(navigations).toEqual([createNavigation(1, 'changeDriver'), createNavigation(2, 'setDriver')]);
});

/**
 * One driver who can be assigned and one who is banned. Several tests share this list, so they
 * must copy it rather than change it.
 */
const drivers = [
  { driverId: 'd1', driverName: '张伟', driverMobile: '139', state: 1 },
  { driverId: 'd2', driverName: '李春生', driverMobile: '137', state: 3 },
];

test('assigns a driver to a vehicle, unless the driver is banned', async () => {
  let assignmentReply: object = { success: false, msg: '该司机已有车辆' };
  const { requests } = mockPlatform({
    [paths.supply.getCustDriverList]: { data: drivers },
    [paths.supply.setDriver]: () => assignmentReply,
  });
  const { toasts, navigations } = renderPage(SetDriver, { driverData: { type: 2, carId: '1' } });
  // The tap on the banned driver must end in a toast alone. The count of requests at the end of
  // the test confirms that nothing was sent for him.
  fireEvent.click(await screen.findByText('李春生'));
  await tap('张伟');
  expect(toasts).toEqual(['该司机在封禁中', '该司机已有车辆']);
  // The page also closes after a refusal.
  expect(navigations.splice(0)).toEqual([['back', undefined]]);

  // A reply without a `success` field counts as a success. The page is still rendered, because the
  // recorded 'back' doesn't remove it here.
  assignmentReply = {};
  await tap('张伟');
  await waitFor(() => expect(navigations).toHaveLength(2));
  expect(navigations).toEqual([
    ['refreshRoute', { routeName: 'OwnerCarDetail' }],
    ['goToNext', { routeName: 'OwnerCarDetail' }],
  ]);
  const expectedParams = { carId: '1', driverId: 'd1', type: 2 };
  // Two equal requests, one refused and one accepted, both for the driver who isn't banned.
  expect(getParamsSentTo(requests, paths.supply.setDriver)).toEqual([expectedParams, expectedParams]);
});

test("identifies drivers who have no name yet by their phone number, both in the list and in the vehicle's details", async () => {
  // The third driver lacks a name in the list, and the vehicle's reply has null for it. Both cases
  // must lead to the placeholder.
  mockPlatform({
    [paths.supply.getCustDriverList]: { data: [...drivers, { driverId: 'd3', driverMobile: '136', state: 1 }] },
    [paths.supply.getCarinfo]: { data: { id: '1', ownerDriverName: null, ownerDriverMobile: '136' } },
  });
  const listPage = renderPage(MyDrive);
  await screen.findByText('136');
  screen.getByText('--');
  // `screen` searches the whole document, so the first page has to go before the second is
  // rendered.
  listPage.unmount();

  const { navigations } = renderPage(OwnerCarDetail, { data: { id: '1' } });
  await screen.findByText('-- 136');
  await tap('更换司机>');
  // A driver without a name still occupies the seat, so this is a change and not a first
  // assignment.
  expect(navigations.at(-1)?.[1]).toMatchObject({ routerFrom: 'changeDriver', driverData: { type: 1 } });
});

test("adds the owner's first driver, and then offers a search", async () => {
  // Acts as the service's storage: adding a driver fills it, and each list request filters its
  // current content by name. An empty `parm` matches every driver.
  const currentDrivers: typeof drivers = [];
  const { requests } = mockPlatform({
    [paths.supply.getCustDriverList]: ({ parm }) => ({
      data: currentDrivers.filter((driver) => driver.driverName.includes(`${parm}`)),
    }),
    [paths.supply.addCustDriver]: () => ({ data: currentDrivers.push(...drivers) }),
  });
  const { toasts } = renderPage(MyDrive);
  await screen.findByText('您暂时还没有司机噢~');
  // There is nothing to search yet, so the field is hidden until the owner has a driver.
  expect(screen.queryByPlaceholderText('搜索姓名、手机号')).toBeNull();
  await tap('+ 添加司机');
  fireEvent.change(screen.getByLabelText('司机'), { target: { value: '139 0000-0000' } });
  await tap('确定');
  expect(toasts).toEqual(['添加成功']);
  // The space and the hyphen that were typed must not reach the service.
  expect(getParamsSentTo(requests, paths.supply.addCustDriver)).toEqual([{ mobile: '13900000000' }]);

  await screen.findByText('张伟');
  fireEvent.change(screen.getByPlaceholderText('搜索姓名、手机号'), { target: { value: '王' } });
  await screen.findByText('暂未搜索到相关司机');
  // A number pasted from a contact list may carry a country code. The request must contain only
  // the 11 digits after it, while the field keeps the text as entered.
  const copiedNumber = '+86 139-0000-0000';
  fireEvent.change(screen.getByPlaceholderText('搜索姓名、手机号'), { target: { value: copiedNumber } });
  await waitFor(() =>
    expect(getParamsSentTo(requests, paths.supply.getCustDriverList).at(-1)).toEqual({ parm: '13900000000' }),
  );
  screen.getByDisplayValue(copiedNumber);
  fireEvent.change(screen.getByPlaceholderText('搜索姓名、手机号'), { target: { value: '' } });
  await screen.findByText('张伟');
});

test('shows why a driver is banned and when the ban ends; a person without a phone number cannot be called', async () => {
  // Has no phone number, so the call button can only answer with a toast.
  const person = {
    name: '李春生',
    status: 3,
    banReason: '超速',
    relieveTime: '2027-01-01',
    joinTime: '2021-03-05 08:30',
  };
  const { toasts } = renderPage(DriverDetail, { isDriver: true, data: person });
  expect(screen.getByText('入驻时间：2021.03.05')).toBeTruthy();
  await tap('联系司机');
  expect(toasts).toEqual(['联系电话无效']);
  await tap('封禁中');
  // `[^]*` also matches line breaks, which `.` would not; the reason and the end of the ban are on
  // separate lines.
  expect(screen.getByText(/超速[^]*2027-01-01/)).toBeTruthy();
});

test('shows the route of a waybill and opens the details of its driver; goes back if the waybill no longer exists', async () => {
  const loadingPoint = {
    type: 1,
    city: '昆明市',
    linkMan: '周海波',
    loadingStartTime: '08:00',
    loadingEndTime: '18:00',
  };
  // For the vehicle owner, state 2 reads 未完成. The only receipt has no file, so the page must say
  // that there are no receipts.
  const waybill = {
    waybillNo: 'YD1',
    status: 2,
    weightUnit: 'ton',
    weight: 32,
    freightCarownerPer: 118,
    lossesAmount: 5,
    roads: [loadingPoint, { type: 2, city: '大理市' }],
    drivers: [{ driverId: 'd1', name: '张伟' }],
    ticks: [{ type: 1, fileUrl: null }],
  };
  mockPlatform({
    ...unitReplies,
    // Any number but 'YD1' is refused, which the second half of the test uses for a waybill that
    // is gone.
    [paths.supply.info]: ({ businessNo }) =>
      businessNo === 'YD1' ? { data: waybill } : { success: false, msg: '没有' },
    [paths.supply.driverInfo]: { data: { name: '张伟' } },
  });
  const waybillPage = renderPage(CarOrderDetail, { businessNo: 'YD1', plat: 2 });
  await screen.findByText('32吨');
  for (const text of ['未完成', '08:00 - 18:00 可装货', '暂无回单信息']) expect(screen.getByText(text)).toBeTruthy();
  await tap('张伟');
  // `data` equals the reply of `driverInfo`, without the `driverId` of the waybill's own entry, so
  // the details are requested before the page opens.
  const driverParams = { routeName: 'DriverDetail', isDriver: true, data: { name: '张伟' } };
  expect(waybillPage.navigations).toEqual([['goToNext', driverParams]]);
  waybillPage.unmount();

  const { toasts, navigations } = renderPage(CarOrderDetail, { businessNo: 'YD2', plat: 2 });
  await waitFor(() => expect(navigations).toEqual([['back', { key: 'shown' }]]));
  expect(toasts).toEqual(['没有']);
});

// The first column is the viewer: 1 = the carrier, 2 = the vehicle owner.
test.each([
  [2, 1, '未完成'],
  [2, 3, '已完成'],
  [2, 5, undefined],
  [1, 2, '运输中'],
  [1, 5, '已取消'],
])("the name of a waybill's state depends on who is viewing it (viewer %i, state %i)", (plat, status, name) =>
  expect(getWaybillState(plat, status)?.name).toBe(name),
);

test('a receipt with two photos yields two pictures, and one without photos yields none', () => {
  const ticks = [
    { type: 1, fileUrl: 'f1,f2', addr: '昆明' },
    { type: 2, fileUrl: null },
  ];
  // `fileUrl` holds the ids of the photos separated by commas: 'f1,f2' becomes two pictures that
  // repeat the receipt's other fields, and null becomes none.
  const sharedFields = { type: 1, addr: '昆明' };
  expect(receiptPicturesOf({ ticks })).toEqual([
    { id: 'f1', ...sharedFields },
    { id: 'f2', ...sharedFields },
  ]);
});

test('missing times and units leave no stray characters in the text', () => {
  // The year and the seconds are dropped. If the end is missing, the dash goes with it, and
  // without any time the whole text is empty.
  const [loadingBeginTime, loadingEndTime] = ['2024-05-01 08:00:00', '2024-05-01 18:00:00'];
  expect(formatLoadingTime({ loadingBeginTime, loadingEndTime })).toBe('05-01 08:00 - 05-01 18:00 可装货');
  expect(formatLoadingTime({ loadingBeginTime, loadingEndTime: null })).toBe('05-01 08:00 可装货');
  expect(formatLoadingTime({})).toBe('');
  // Without a unit the price stands alone, without 元 as well. Without a price the placeholder
  // appears even if the unit is known.
  expect([formatPricePerUnit(118, '吨'), formatPricePerUnit(118), formatPricePerUnit(undefined, '吨')]).toEqual([
    '118元/吨',
    '118',
    '--',
  ]);
});
