/*
 * Tests the fleet's vehicle and device pages by rendering them against a mocked platform. Each
 * test sets replies by path, presses visible texts, then checks toasts, navigations and the
 * requests that were sent. Replies that must change midway are functions reading a local variable,
 * so an assignment between two presses affects the next request.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { useDeviceEvent } from '@/app/navigation';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { CarManagerCarConfiguration } from './CarManagerCarConfiguration';
import { CarManagerCarDetail } from './CarManagerCarDetail';
import { CarManagerCarManagement } from './CarManagerCarManagement';
import { CarManagerCarManagementEdit } from './CarManagerCarManagementEdit';
import { CarManagerCarNoPosition } from './CarManagerCarNoPosition';
import { CarManagerDeviceAddandEdit } from './CarManagerDeviceAddandEdit';
import { CarManagerTransportationCapacityDetail } from './CarManagerTransportationCapacityDetail';
import { toUpdateFields } from './configuration';
import { emptyDevice } from './devices';
import type { FleetVehicle } from './fleet';
import { CapacityVehicleCard } from './parts/CapacityVehicleCard';

const vehicleListUrl = lists.fleet.pageEntOrFleetCar.url;
/**
 * Takes the last match, so a dialog's button rendered after the page wins over the same text
 * beneath it. The async `act` lets promise callbacks and state updates settle before the next
 * step. A text that is absent makes the helper throw.
 */
const tap = (text: string) => act(async () => void fireEvent.click(screen.getAllByText(text).at(-1)!));
/**
 * The codes equal the names, so a test can press `A` and find the same `A` in the request.
 */
const tagReplies = { [paths.fleet.getFinderVO]: { data: ['A', 'B', 'C'].map((name) => ({ bizCode: name, name })) } };

test('deletes a vehicle or puts it back into operation only if the platform allows it', async () => {
  const rows: FleetVehicle[] = [{ id: '7', carNo: '云A1', isDelete: 2 }];
  let notice = '该车辆有进行中的运单';
  let checkReply: object = { success: false, msg: '车辆已在其他企业运营' };
  const { requests } = mockPlatform({
    [vehicleListUrl]: () => ({ data: { pageInfo: { list: rows }, total: rows.length } }),
    [paths.fleet.preDelCar]: () => ({ data: { notice } }),
    // `splice(0)` empties the shared `rows`, so a list request after the deletion finds no
    // vehicle.
    [paths.fleet.delCar]: () => ({ data: rows.splice(0) }),
    [paths.fleet.checkCarOperation]: () => checkReply,
    [paths.fleet.takeEffectCarOperationRela]: { success: false, msg: '系统繁忙' },
  });
  const { toasts } = renderPage(CarManagerCarManagement);
  await screen.findByText('云A1');
  // The list is the first thing requested, with these filter values before the user has chosen
  // anything.
  expect(requests[0][1]).toMatchObject({ isDelete: 1, typeList: [] });

  await tap('恢复运营');
  await screen.findByText('车辆已在其他企业运营');
  // A refusal can only be acknowledged, so the alert has no cancel button.
  expect(screen.queryByText('取消')).toBeNull();
  await tap('确定');
  // A reply without `success: false` passes the check. Confirming then sends the real request,
  // whose own failure must also reach the user.
  checkReply = {};
  await tap('恢复运营');
  await tap('确定');
  await screen.findByText('系统繁忙');
  await tap('确定');

  await tap('删除');
  await tap('确定');
  // The platform's notice about a running waybill ends up as a toast, and the vehicle stays.
  await waitFor(() => expect(toasts).toEqual([notice]));
  notice = '确定删除该车辆？';
  await tap('删除');
  await tap('确定');
  await waitFor(() => expect(screen.queryByText('云A1')).toBeNull());
  // Deletion was confirmed twice, but only one request may have gone out: the first attempt must
  // stop before `delCar`.
  expect(requests.filter(([path]) => path.endsWith('/delCar'))).toEqual([[paths.fleet.delCar, { carId: '7' }]]);
});

test('passes the ids of both cameras to the video page, and encodes the plates in its URL', async () => {
  mockPlatform({ [paths.user.getConfigValue]: { data: { keys: 'https://video.example/live' } } });
  const onlineFields = { deviceStatus: 1, tractorDeviceStatus: 1, trailerDeviceStatus: 1 };
  // The `&` in the trailer's plate is deliberate: unencoded, it would end the parameter and leave
  // `trailerNo=B`. The expected URL has `B%262`.
  const vehicle = { id: '7', carNo: '云A1', trailerNo: 'B&2', tractorEquId: '11', trailerEquId: '12', ...onlineFields };
  const { navigations } = renderPage(() => <CapacityVehicleCard detail={vehicle} onReturnToService={() => {}} />);
  await tap('视频监控');
  expect(navigations.at(-1)?.[1]).toMatchObject({
    routeName: 'H5Page',
    url: 'https://video.example/live?id=11,12&carNo=%E4%BA%91A1&trailerNo=B%262',
  });
});

test('passes the device type to the video page as JSON, in which only the colons are not encoded', async () => {
  mockPlatform({
    [paths.user.getConfigValue]: { data: { keys: 'https://video.example/live' } },
    [paths.fleet.getCapacityInfo]: { data: {} },
    [paths.fleet.getDeviceInfoByCarId]: { data: { equId: '11', equNo: 'D#1', equType: 2 } },
    [paths.fleet.getRealTimeVideoByEquId]: {},
  });
  const item = { id: '7', carNo: 'A1', deviceStatus: 1 };
  const { navigations } = renderPage(CarManagerTransportationCapacityDetail, { item });
  await tap('视频监控');
  expect(navigations.at(-1)?.[1]).toMatchObject({
    url: 'https://video.example/live?id=11&equNo=D%231&equType=%7B%22code%22:2,%22name%22:%22DVR2%22,%22value%22:2%7D&carNo=A1&status=1',
  });
});

// Type 2 selects the `tarcar` part of the reply. The expired licence belongs to `car`, so the
// expiry tip must not appear for the trailer.
test("shows the trailer's own documents; renews an expiring policy for the manager's company", async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', entName: '顺达物流' });
  // The statuses are a string, a number and a missing value, and the three cards must show three
  // different states.
  const policies = [
    { id: '1', status: '1', insuranceCompanyNo: 'P1' },
    { id: '2', status: 2, insuranceCompanyNo: 'P2', vin: 'V2' },
    { id: '3', insuranceCompanyNo: 'P3' },
  ];
  mockPlatform({
    [paths.supply.getArchivesCarInsurancePolicyByCarId]: { data: policies },
    [paths.supply.getArchivesCarLicense]: { data: { car: { licenseStatus: 1 }, tarcar: { frontPhotoId: 'f1' } } },
    [paths.supply.getCarRoadTransPermit]: { success: false, msg: '道路运输证查询失败' },
  });
  const { toasts, navigations } = renderPage(CarManagerCarDetail, { data: { id: '7', carNo: '云A1挂' }, type: 2 });
  await screen.findByLabelText('下载主页正面');
  expect(screen.queryByText(/证件已过期/)).toBeNull();
  expect(toasts).toEqual(['道路运输证查询失败']);
  // Three photos of the licence are missing. The permit did not load, so none of its photos counts as missing.
  expect(screen.getAllByText('暂无资料')).toHaveLength(3);

  await tap('保险信息');
  for (const stateText of ['保障中', '即将逾期', '已逾期']) screen.getByText(stateText);
  // `tap` presses the last such button, yet policy 2 is expected below. Policy 3, which has no
  // status, must therefore not offer one.
  await tap('保险申请');
  // `vehicleNo` repeats the policy's `vin`, while `carNo` is the plate of the vehicle whose page
  // is open.
  const expireItem = { ...policies[1], vehicleNo: 'V2', carNo: '云A1挂' };
  expect(navigations.at(-1)?.[1]).toEqual({
    routeName: 'FactoringApply',
    queryParams: { type: 'expireAdd', deleteApplyNo: true, params: { expireItem, vin: 'V2', entId: 'E1' } },
  });
});

test('requires a new body type after a vehicle is changed from a trailer to a truck', async () => {
  const { changes } = mockPlatform({
    ...tagReplies,
    // `detail` is declared further down, which works because this function runs only on a request.
    // Only this row has `axisNumber`, so finding it among the sent fields shows that the page uses
    // the list's data and not just its parameters.
    [vehicleListUrl]: () => ({ data: { pageInfo: { list: [{ ...detail, axisNumber: '6轴' }] } } }),
    [paths.fleet.getCarType]: {
      data: [
        { code: 1, name: '牵引车' },
        { code: 3, name: '整车' },
      ],
    },
    // `Number` accepts the kind as text or as a number. Kind 3 offers `厢式` and other kinds `平板`,
    // so the old body type is not in the truck's list.
    [paths.fleet.getCarTypes]: ({ type }) => ({ data: [{ name: Number(type) === 3 ? '厢式' : '平板' }] }),
    [paths.fleet.carLengths]: { data: [] },
    [paths.fleet.valueLabel]: { data: [] },
    [paths.fleet.updateArchivesCarInfo]: { data: null },
  });
  const events: string[] = [];
  // The wrapper listens for `rCarlist` next to the page, which lets the test count how often the
  // event is sent.
  function Page(props: Parameters<typeof CarManagerCarConfiguration>[0]) {
    useDeviceEvent('rCarlist', () => events.push('rCarlist'));
    return <CarManagerCarConfiguration {...props} />;
  }
  const detail = {
    id: '7',
    carTypes: { code: 2 },
    coo: { code: 5 },
    trailerType: '平板',
    vehicleLength: '13米',
    bizCodeToName: [{ bizCode: 'C', name: 'C' }],
  };
  const { toasts, navigations } = renderPage(Page, { detail });
  await screen.findByText('整车');
  await tap('整车');
  await tap('提交');
  // Changing the kind must drop `平板`; otherwise this submission would go through with a trailer's
  // body type.
  expect(toasts).toEqual(['请选择车辆运输类型']);

  await tap('请选择类型');
  fireEvent.click(await screen.findByText('厢式'));
  await tap('A');
  await tap('提交');
  // The page goes back only after the update has succeeded, and the event is sent exactly once.
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  expect(events).toEqual(['rCarlist']);
  // The tags are sent in the platform's order, not in the order in which they were selected.
  const sentFields = {
    type: 3,
    trailerType: '厢式',
    carLength: '13米',
    bizCodes: 'A,C',
    joinType: 5,
    axisNumber: '6轴',
  };
  expect(changes.at(-1)?.[1]).toMatchObject(sentFields);
});

test('editing a device keeps the vehicle that somebody else has assigned it to', async () => {
  const device = { ...emptyDevice, id: '3', equNo: 'D3', equType: { code: 1, name: 'DVR1', value: 1 } };
  // The form is opened with `device`, so the assignment to vehicle 8 is known only from the list's
  // reply.
  const assignedDevice = { ...device, carId: '8', carNo: '云A8' };
  let listReply: object = { success: false, msg: '系统繁忙' };
  const { changes } = mockPlatform({
    [lists.fleet.pageArchivesCarEquipment.url]: () => listReply,
    [paths.fleet.insertOrUpdateCarEquipment]: { data: null },
  });
  const { toasts } = renderPage(CarManagerDeviceAddandEdit, { detail: device });
  fireEvent.change(screen.getByLabelText('备注'), { target: { value: '已检修' } });
  await tap('提交');
  await waitFor(() => expect(toasts).toEqual(['系统繁忙']));
  // If the current record cannot be fetched, nothing may be saved, as that could overwrite the
  // assignment.
  expect(changes).toEqual([]);

  // The decoy with id `30` shares the device number and comes first, so only an exact comparison
  // of ids finds the right record.
  listReply = { data: { list: [{ ...device, id: '30' }, assignedDevice] } };
  await tap('提交');
  await waitFor(() => expect(toasts.at(-1)).toBe('提交成功'));
  expect(changes.map(([, fields]) => fields)).toEqual([{ ...assignedDevice, equNote: '已检修' }]);
});

test('a vehicle keeps its tags if the list of tags did not load', () => {
  // With no tags loaded, both selected codes are sent as they are. In the next call the list
  // contains only C, so A is dropped.
  expect(toUpdateFields({ id: '7' }, [], ['A', 'C']).bizCodes).toBe('A,C');
  expect(toUpdateFields({ id: '7' }, [{ bizCode: 'C', name: '' }], ['A', 'C']).bizCodes).toBe('C');
});

test('assigns the selected trailer, and keeps the sheet open if the platform refuses it', async () => {
  const binding = { id: '7', carNo: '云A1', trailerNo: '', drivers: [] };
  let bindReply: object = { success: false, msg: '该挂车已被绑定' };
  const { changes } = mockPlatform({
    // Copies `binding` for each request, so the later change to `trailerNo` reaches the page only
    // through a new reply.
    [paths.supply.queryCarAndTrailerCarByCarNo]: () => ({ data: { ...binding } }),
    [lists.fleet.getNotBindTrailer.url]: { data: { list: [{ carNo: '云A9挂' }] } },
    [paths.supply.updateBindDriverAndTrailer]: () => bindReply,
  });
  const { toasts } = renderPage(CarManagerCarManagementEdit, { data: { id: '7' } });
  fireEvent.click(await screen.findByText('+ 绑定挂车'));
  await screen.findByText('云A9挂');
  await tap('确定');
  // Confirming without a choice is stopped with a toast.
  expect(toasts).toEqual(['请选择挂车']);
  await tap('云A9挂');
  await tap('确定');
  expect(toasts.at(-1)).toBe('该挂车已被绑定');

  bindReply = { data: null };
  // Set before the press, so that loading after the successful assignment already returns the
  // trailer.
  binding.trailerNo = '云A9挂';
  // Nothing is selected again here: the sheet must have stayed open with the trailer still chosen.
  await tap('确定');
  await screen.findByText('解绑');
  expect(screen.queryByText('暂无挂车')).toBeNull();
  // `bindCarNo` is the truck and `carNo` the trailer, which is easy to swap.
  expect(changes.at(-1)?.[1]).toEqual({
    bindCarNo: '云A1',
    carNo: '云A9挂',
  });
});

test('renders only the visible part of a long list of vehicles without a position', () => {
  // The list has 201 entries. The first has no plate and must show `--`; it comes first so that it
  // is within the rendered part.
  renderPage(CarManagerCarNoPosition, {
    carListNoAddress: [{}, ...Array.from({ length: 200 }, () => ({ carNo: '云A1' }))],
  });
  expect(screen.getByText('--')).toBeTruthy();
  expect(screen.getAllByText('无定位').length).toBeLessThan(50);
});
