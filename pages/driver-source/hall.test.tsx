/*
 * Runs the driver's hall of cargo sources against a mocked platform and phone. `openHall` logs the
 * driver in, sets their company and renders the page; the tests then tap, change replies or update
 * the user store, and check what is shown, requested and opened. They cover grabbing, filtering,
 * and the states in which the hall shows something else than sources. Several tests keep the next
 * reply in a variable that a function reads at each request, so an assignment changes what the
 * platform says from then on.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockHost } from '@/app/host';
import { sendDeviceEvent } from '@/app/navigation';
import { store } from '@/app/stores';
import { driverSessionReplies, mockPlatform, paths, renderPage } from '@/test';

import { DriverSourceMain } from './DriverSourceMain';

const hallPath = lists.supply.sourceHall.url;
const source = {
  id: 'S1',
  startAddress: '昆明市',
  endAddress: '大理市',
  status: { code: 4 },
  carQuotaSurplus: 3,
  electronicFenceRadius: 3,
};

/** Opens the hall as a driver of the company `enterpriseId`, or of no company if it is empty. */
function openHall(replies: Parameters<typeof mockPlatform>[0] = {}, enterpriseId = 'E1') {
  // S2 differs from S1 only in having no vehicles left to assign, so its button is disabled. A
  // vehicle length and a vehicle type are both called "13米", which lets the filter test check
  // removal by name. `replies` is spread last and can override each default.
  const { requests } = mockPlatform({
    [hallPath]: { data: { list: [source, { ...source, id: 'S2', carQuotaSurplus: 0 }] } },
    [paths.supply.allCarLength]: { data: [{ id: 'l1', name: '13米' }] },
    [paths.supply.allCarModel]: { data: [{ id: 't1', name: '13米' }] },
    [paths.salesman.allGoods]: { data: [{ id: 'g1', name: '水泥' }] },
    ...replies,
  });
  store.userStore.setTokenId('T1');
  store.userStore.setEnterpriseInfo({ enterpriseId, entName: '顺达物流' });
  return {
    ...renderPage(DriverSourceMain, { isTab: true }),
    // Reads the log at the time of the call, so a test can keep this function and count requests
    // later.
    getListRequests: () => requests.filter(([path]) => path === hallPath),
  };
}
const mockPosition = (position: object) =>
  mockHost({ MapModule: { getCurrentPosition: () => Promise.resolve(position) } });

test('a source can be grabbed only inside its geofence, and only while it still needs vehicles', async () => {
  let reply: object = { data: false };
  const { navigations, toasts } = openHall({ [paths.supply.checkElectricFence]: () => reply });
  const [grabButton, soldOutButton] = await screen.findAllByRole('button', { name: '立即抢单' });
  expect(screen.getByText('已抢完')).toBeTruthy();
  expect(soldOutButton.getAttribute('aria-disabled')).toBe('true');

  // A coordinate of 0 counts as no position. The driver then gets the reason, and the platform is
  // not asked about the geofence.
  mockPosition({ latitude: 0, longitude: 102 });
  fireEvent.click(grabButton);
  await screen.findByText('获取定位失败，请检测手机是否开启Gps');
  fireEvent.click(screen.getByText('确定'));

  // There is still no usable position, but the reason is now the missing permission, so the text
  // differs.
  mockHost({ MapModule: { requestLocationPermission: () => Promise.resolve(false) } });
  fireEvent.click(grabButton);
  await screen.findByText('没有定位权限，请在系统设置中开启');
  fireEvent.click(screen.getByText('确定'));

  mockPosition({ latitude: 25, longitude: 102 });
  fireEvent.click(grabButton);
  // The 3 comes from the source's `electronicFenceRadius`.
  await screen.findByText('需在装货地3km范围内抢单');
  fireEvent.click(screen.getByText('确定'));

  // With an approximate position the driver may be inside the area without the phone knowing, so
  // the text also asks for the exact position.
  mockHost({ MapModule: { isLocationApproximate: () => Promise.resolve(true) } });
  fireEvent.click(grabButton);
  await screen.findByText('需在装货地3km范围内抢单，请开启精确位置');
  fireEvent.click(screen.getByText('确定'));

  // A refused request gives no answer about the area, so its message appears as a toast instead of
  // the geofence box.
  reply = { success: false, msg: '货源已停止' };
  fireEvent.click(grabButton);
  await waitFor(() => expect(toasts).toEqual(['货源已停止']));
  // None of the five taps so far has opened the next page.
  expect(navigations).toEqual([]);

  reply = { data: true };
  fireEvent.click(grabButton);
  const submitPage = { routeName: 'SubmitCar', itemSource: source, startAddress: '昆明市', endAddress: '大理市' };
  await waitFor(() => expect(navigations).toEqual([['goToNext', submitPage]]));
});

test('applies the filter with "确定", and removes values with a tap in the filter bar', async () => {
  const { getListRequests } = openHall();
  await screen.findAllByText('立即抢单');
  // The hall has loaded its list once; the counts below are compared with this.
  expect(getListRequests()).toHaveLength(1);
  fireEvent.click(screen.getByText('筛选'));
  // The chips for lengths come before those for types, so the first match is the length and the
  // second the type.
  const [lengthChip, typeChip] = await screen.findAllByText('13米');
  for (const chip of [lengthChip, typeChip, screen.getByText('今天'), screen.getByText('水泥')]) fireEvent.click(chip);
  // A second tap does not deselect the day.
  fireEvent.click(screen.getByText('今天'));
  fireEvent.click(screen.getByLabelText('关闭筛选'));
  // Closing the filter without confirming must not reload the list.
  expect(getListRequests()).toHaveLength(1);

  fireEvent.click(screen.getByText('筛选'));
  // Nothing is selected again after reopening, yet the request contains the earlier choices:
  // closing the filter keeps them, and only this button applies them.
  fireEvent.click(screen.getByText('确定'));
  const selectedIds = { truckLengthIds: ['l1'], truckTypeIds: ['t1'], goodsTypeIds: ['g1'] };
  await waitFor(() => expect(getListRequests().at(-1)?.[1]).toMatchObject(selectedIds));
  // The selected day is sent as a time range that ends with the last second of the day.
  expect(getListRequests().at(-1)?.[1].endTime).toMatch(/23:59:59$/);

  // The bar removes values by name, so this also removes the vehicle type with the same name.
  fireEvent.click(screen.getAllByLabelText('取消13米')[0]);
  await waitFor(() =>
    expect(getListRequests().at(-1)?.[1]).toMatchObject({ ...selectedIds, truckLengthIds: [], truckTypeIds: [] }),
  );
  // The bar never lists types of goods, but they can still be removed there.
  fireEvent.click(screen.getByLabelText('取消今天'));
  // No chip is left in the bar, but the goods type g1 still filters the list, so the title must
  // keep saying so.
  await screen.findByText('已筛选货源');
  fireEvent.click(screen.getByText('清空'));
  await screen.findByText('全部货源');
  await waitFor(() => expect(getListRequests().at(-1)?.[1]).toMatchObject({ goodsTypeIds: [], startTime: '' }));
});

test("if one of the filter's lists fails to load, still offers the others", async () => {
  openHall({ [paths.salesman.allGoods]: new Error('Network Error') });
  fireEvent.click(screen.getByText('筛选'));
  // One match is the vehicle length, the other the vehicle type.
  expect(await screen.findAllByText('13米')).toHaveLength(2);
  expect(screen.queryByText('水泥')).toBeNull();
});

test("a driver who has applied to a company sees the state of the application instead of the company's sources", async () => {
  let reply: object = new Error('Network Error');
  const { userStore } = store;
  const missingSteps = [{ checkCode: 'selfCheck' }];
  // `splice(0)` returns the missing steps and empties the array, so the first request reports
  // `selfCheck` and later ones report nothing.
  const replyWithStepsOnce = () => ({ data: { need_do: missingSteps.splice(0) } });
  const replies = { [paths.fleet.checkApply]: () => reply, [paths.user.businessPrepareFromScene]: replyWithStepsOnce };
  const { getListRequests, navigations } = openHall(replies, '');
  // The driver has no company of their own here, only the one they have applied to.
  act(() => userStore.setDriverEnterprise({ enterpriseId: 'E1', entName: '顺达物流' }));
  await act(userStore.getApplyEnterpriseStatus);
  const retryButton = await screen.findByText('重新加载');
  reply = { success: false, msg: '系统维护中' };
  fireEvent.click(retryButton);
  await screen.findByText('系统维护中');
  // The states lead to different pages: 1 is under review, 3 offers to certify again, and 2 sends
  // the driver to their documents.
  reply = { data: { state: 1 } };
  fireEvent.click(screen.getByText('重新加载'));
  await screen.findByText('正在审核中');
  reply = { data: { state: 3 } };
  await act(userStore.getApplyEnterpriseStatus);
  expect(screen.getByText('重新认证')).toBeTruthy();
  reply = { data: { state: 2 } };
  await act(userStore.getApplyEnterpriseStatus);
  // The driver's documents come after everything else that still has to be certified.
  for (const routeName of ['CertiProgressGlobal', 'DriverCer']) {
    // The first tap finds the missing step and opens the certification progress. The second finds
    // none and opens the driver's documents.
    fireEvent.click(screen.getByText('去认证司机'));
    await waitFor(() => expect(navigations.at(-1)).toEqual(['goToNext', { routeName }]));
  }
  // Checked at the end, so it covers each state above: the sources are not even requested.
  expect(getListRequests()).toEqual([]);

  // Once the driver belongs to the company, the hall switches to the sources without being
  // reopened.
  act(() => userStore.updateEnterprise({ enterpriseId: 'E1' }, 'qyyh'));
  expect(await screen.findAllByText('立即抢单')).toBeTruthy();
});

test("shows an error if the driver's company fails to load, and the company's sources after a successful reload", async () => {
  store.userStore.setIdentity({ role: 'qyyh', modCode: 'servicedesk' });
  const companyData = { type: 'qyyh', platform: 'servicedesk', enterpriseInfo: { enterpriseId: 'E1', list: [{}] } };
  let reply: object = { success: false, msg: '系统维护中' };
  // The override has to follow `driverSessionReplies`, or the failing reply would not take effect.
  openHall({ ...driverSessionReplies, [paths.passport.listModSysByUserId]: () => reply }, '');
  const retryButton = await screen.findByText('重新加载');
  // The reason is in the toast and on the page, where it stays after the toast has disappeared.
  expect(screen.getAllByText('系统维护中')).toHaveLength(2);
  reply = { data: companyData };
  fireEvent.click(retryButton);
  expect(await screen.findAllByText('立即抢单')).toBeTruthy();
});

test("shows the sources of another of the driver's companies, and asks a driver without a company to join one", async () => {
  const { getListRequests, unmount } = openHall();
  await screen.findAllByText('立即抢单');
  act(() => sendDeviceEvent('refrashDriverSourceList', { enterpriseId: 'E2', entName: '滇西恒通' }));
  await screen.findByText('滇西恒通');
  await waitFor(() => expect(getListRequests().at(-1)?.[1]).toMatchObject({ enterpriseId: 'E2' }));
  // Viewing another company must not change the one stored for the driver.
  expect(store.userStore.enterpriseInfo.enterpriseId).toBe('E1');

  // The driver has applied to join company E1, but does not belong to it yet.
  act(() => store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', isAppliedFor: true }));
  expect(screen.getAllByText('立即抢单')).toBeTruthy();
  act(() => store.userStore.setDriverCert({ state: 'toApply' }));
  expect(screen.getByText('加入企业')).toBeTruthy();
  act(() => store.userStore.setDriverCert({ state: 'certified' }));
  expect(await screen.findAllByText('立即抢单')).toBeTruthy();
  act(() => sendDeviceEvent('refrashDriverSourceList', { enterpriseId: 'E1' }));
  expect(screen.getByText('加入企业')).toBeTruthy();
  // Removes the first page, so that the queries below find only the second one.
  unmount();

  // The request log carries on when the platform is mocked again, so the second page is checked
  // against this count instead of zero.
  const countBefore = getListRequests().length;
  openHall({ [paths.fleet.checkApply]: { data: { state: 2 } }, [paths.user.listDispatchEnterprise]: { data: [] } }, '');
  expect(screen.getByText('加入企业')).toBeTruthy();
  expect(getListRequests()).toHaveLength(countBefore);
  // The platform replies that the driver still has to submit documents. Documents are submitted to a company, so a
  // driver without a company has to join one first.
  await act(store.userStore.getApplyEnterpriseStatus);
  expect(screen.getByText('加入企业')).toBeTruthy();
});
