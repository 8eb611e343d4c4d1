import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';

import { mockHost, sendHostEvent } from '@/app/host';
import { markDataOutdated } from '@/app/request';
import { mockPlatform, paths, renderPage } from '@/test';

import { SupplySharingMapViewLine } from './SupplySharingMapViewLine';
import { SupplySharingSourceTransportTrajectory } from './SupplySharingSourceTransportTrajectory';

test("can reload the vehicle's data after a failure, and then shows its waybill", async () => {
  let vehicleReply: object = { success: false, msg: '系统繁忙' };
  const { requests } = mockPlatform({
    [paths.fleet.getSourceCarManagementDetail]: () => vehicleReply,
    [paths.supply.getWaybillAddress]: { data: [] },
    [paths.supply.getOrderSourceTrajectoryByTransId]: { data: { trajectoryInfo: [] } },
    [paths.fleet.getTransportStatusById]: { data: { transportStatus: { code: 2, name: '已装货' } } },
    [paths.fleet.getDeviceInfoByCarAndTrailer]: {
      data: { deviceStatus: 1, trailerEquId: '12', trailerDeviceStatus: 1 },
    },
  });
  const { toasts } = renderPage(SupplySharingSourceTransportTrajectory, { carNo: '云AD5821', enterpriseId: 'E1' });
  const reloadButton = await screen.findByText('重新加载');
  expect(toasts).toEqual(['系统繁忙']);
  // The map shows the reason, too, and keeps it after the toast has disappeared.
  expect(screen.getAllByText('系统繁忙')).toHaveLength(2);

  const newestWaybillOnTransitVO = { waybillTransportId: '7', carId: 'C1', status: 2 };
  vehicleReply = { data: { carNo: '云AD5821', carTypes: { code: 1 }, trailerId: 'T1', newestWaybillOnTransitVO } };
  fireEvent.click(reloadButton);
  await screen.findByText('已装货');
  expect(requests).toContainEqual([paths.fleet.getDeviceInfoByCarAndTrailer, { carId: 'C1', trailerId: 'T1' }]);
  fireEvent.click(screen.getByText('视频监控'));
  expect(toasts.at(-1)).toBe('无设备信息');

  for (const event of ['MARKER_CLICK_RESULT', 'MAP_MONITOR_MARKER_CLCIK'] as const) {
    fireEvent.click(screen.getByLabelText('收起'));
    expect(screen.queryByText('已装货')).toBeNull();
    act(() => sendHostEvent(event, {}));
    screen.getByText('已装货');
  }
});

test.each([
  ['the current waybill of a vehicle that already has its next one', undefined, '7', '昆明 - 大理 化肥'],
  ['the requested waybill, if it is also the current one', '7', '7', '昆明 - 大理 化肥'],
  ['the requested waybill, and not the goods that the vehicle carries now', '6', '6', ''],
])('shows, shares and replays %s', async (_case, requestedId, transportId, routeAndGoodsText) => {
  const routeAndGoods = { startCity: '昆明', endCity: '大理', goodsName: '化肥' };
  let linkReply: object = { success: false, msg: '无权限' };
  const { requests } = mockPlatform({
    [paths.fleet.getSourceCarManagementDetail]: {
      data: {
        carNo: '云AD5821',
        carTypes: { code: 1 },
        newestWaybillOnTransitVO: { waybillTransportId: '7', status: 2, ...routeAndGoods },
        carLastWaybillVO: { transportId: '8', status: 1 },
      },
    },
    [paths.supply.getWaybillAddress]: { data: [] },
    [paths.supply.getOrderSourceTrajectoryByTransId]: { data: { trajectoryInfo: [] } },
    [paths.fleet.getTransportStatusById]: { data: {} },
    [paths.supply.getShareTransportUrl]: () => linkReply,
  });
  const shareWebpage = jest.fn(async () => {});
  mockHost({ wechat: { shareWebpage } });
  const { toasts, navigations } = renderPage(SupplySharingSourceTransportTrajectory, {
    carNo: '云AD5821',
    transportId: requestedId,
  });
  fireEvent.click(await screen.findByText('运单分享'));
  await waitFor(() => expect(toasts).toEqual(['无权限']));
  linkReply = { data: 'https://tarnvik.test/share' };
  fireEvent.click(screen.getByText('运单分享'));
  const description = `${routeAndGoodsText}（本链接48小时内有效）`;
  await waitFor(() => expect(shareWebpage).toHaveBeenCalledWith(expect.objectContaining({ description })));
  const sentIds = requests.flatMap(([path, params]) =>
    path === paths.fleet.getSourceCarManagementDetail ? [] : [(params as { transportId?: string }).transportId],
  );
  expect(sentIds).toEqual(Array(5).fill(transportId)); // places, track, states, and the link twice
  expect(screen.queryAllByText('化肥')).toHaveLength(routeAndGoodsText ? 1 : 0);
  screen.getByText('运输中'); // the state of the vehicle itself
  fireEvent.click(screen.getByText('轨迹回放'));
  expect(navigations).toEqual([['goToNext', { routeName: 'SupplySharingMapViewLine', transportId }]]);
});

test('shows the requested waybill even if the vehicle no longer carries anything', async () => {
  const { requests } = mockPlatform({
    [paths.fleet.getSourceCarManagementDetail]: { data: { carNo: '云AD5821', carTypes: { code: 1 } } },
    [paths.supply.getWaybillAddress]: { success: false, msg: '无权限' },
    [paths.supply.getOrderSourceTrajectoryByTransId]: { data: { trajectoryInfo: [] } },
    [paths.fleet.getTransportStatusById]: { data: { transportStatus: { code: 4, name: '已完成' } } },
  });
  const routeParams = { carNo: '云AD5821', transportId: '9', enterpriseId: 'E1' };
  const { toasts } = renderPage(SupplySharingSourceTransportTrajectory, routeParams);
  await screen.findByText('已完成');
  await waitFor(() => expect(toasts).toEqual(['无权限']));
  expect(screen.queryByText('重新加载')).toBeNull();
  const [, trackParams] = requests.find(([path]) => path === paths.supply.getOrderSourceTrajectoryByTransId) ?? [];
  expect(trackParams).toMatchObject({ transportId: '9' });
});

test("keeps the user's zoom while the vehicle drives on, but shows the whole track of its next waybill", async () => {
  for (const dimension of ['clientWidth', 'clientHeight'] as const)
    jest.spyOn(Element.prototype, dimension, 'get').mockReturnValue(400);
  let [waybillTransportId, longitudeOffset] = ['7', 1];
  const createPoints = () =>
    [longitudeOffset, 0].map((offset) => ({ location: { latitude: 25, longitude: 100 + offset } }));
  mockPlatform({
    [paths.fleet.getSourceCarManagementDetail]: () => ({
      data: {
        carNo: '云AD5821',
        lat: 25,
        lgt: 100 + longitudeOffset,
        newestWaybillOnTransitVO: { waybillTransportId },
      },
    }),
    [paths.supply.getWaybillAddress]: { data: [] },
    [paths.supply.getOrderSourceTrajectoryByTransId]: () => ({ data: { trajectoryInfo: createPoints(), status: 2 } }),
    [paths.fleet.getTransportStatusById]: { data: {} },
  });
  renderPage(SupplySharingSourceTransportTrajectory, { carNo: '云AD5821' });
  const getTrackPath = () => document.querySelector('.leaflet-overlay-pane path')?.getAttribute('d');
  await waitFor(() => expect(getTrackPath()).toBeTruthy());
  const getMapView = () => {
    const { style } = document.querySelector<HTMLElement>('.leaflet-map-pane')!;
    return [document.querySelector('.leaflet-control-scale-line')?.textContent, style.top, style.left];
  };
  async function refetch() {
    const previousPath = getTrackPath();
    act(markDataOutdated);
    await waitFor(() => expect(getTrackPath()).not.toBe(previousPath));
  }
  // As long as the user hasn't moved or zoomed the map, it keeps the vehicle in view.
  const initialView = getMapView();
  longitudeOffset = 3;
  await refetch();
  const fullTrackView = getMapView();
  expect(fullTrackView).not.toEqual(initialView);
  fireEvent.click(screen.getByTitle('放大'));
  const zoomedView = getMapView();
  expect(zoomedView).not.toEqual(fullTrackView);

  longitudeOffset = 3.2;
  await refetch();
  expect(getMapView()).toEqual(zoomedView);
  [waybillTransportId, longitudeOffset] = ['8', 1];
  await refetch();
  expect(getMapView()).not.toEqual(zoomedView);
});

test('removes the data of the previous waybill when the vehicle takes its next one', async () => {
  for (const dimension of ['clientWidth', 'clientHeight'] as const)
    jest.spyOn(Element.prototype, dimension, 'get').mockReturnValue(400);
  let waybillTransportId = '7';
  const createReplyForWaybill7 =
    (data: object) =>
    ({ transportId }: { transportId?: string }) =>
      transportId === '7' ? { data } : { success: false, msg: '无权限' };
  const trajectoryInfo = [102, 101].map((longitude) => ({ location: { latitude: 25, longitude } }));
  mockPlatform({
    [paths.fleet.getSourceCarManagementDetail]: () => ({
      data: { carNo: '云AD5821', carTypes: { code: 1 }, newestWaybillOnTransitVO: { waybillTransportId } },
    }),
    [paths.supply.getWaybillAddress]: createReplyForWaybill7([{ type: 1, lat: 25, lgt: 101 }]),
    [paths.supply.getOrderSourceTrajectoryByTransId]: createReplyForWaybill7({ trajectoryInfo, status: 2 }),
    [paths.fleet.getTransportStatusById]: createReplyForWaybill7({ transportStatus: { code: 2, name: '已装货' } }),
  });
  renderPage(SupplySharingSourceTransportTrajectory, { carNo: '云AD5821' });
  const getDataVisibility = () => [
    document.querySelectorAll('.leaflet-marker-icon').length > 0,
    document.querySelectorAll('.leaflet-overlay-pane path').length > 0,
    screen.queryAllByText('已装货').length > 0,
  ];
  await waitFor(() => expect(getDataVisibility()).toEqual([true, true, true]));
  waybillTransportId = '8';
  act(markDataOutdated);
  await waitFor(() => expect(getDataVisibility()).toEqual([false, false, false]));
});

test('removes the previous track if the selected time range fails to load, and can load it again', async () => {
  let trackReply: object = { data: { mileage: 312, trajectoryInfo: [] } };
  mockPlatform({
    [paths.supply.listWayBillTrajectory]: () => trackReply,
    [paths.supply.queryActualParking]: { data: null },
  });
  mockHost({ DataModule: { selectDate: async () => dayjs().subtract(1, 'hour').format('YYYY-MM-DD HH:mm') } });
  renderPage(SupplySharingMapViewLine, { transportId: '7' });
  await screen.findByText('总里程： 312KM');

  trackReply = { success: false, msg: '系统繁忙' };
  fireEvent.click(screen.getByText('自定义时间筛选'));
  for (const field of ['开始时间', '结束时间']) {
    fireEvent.click(await screen.findByText(field));
    await waitFor(() => expect(screen.queryByText(field)).toBeNull());
  }
  fireEvent.click(await screen.findByText('完成'));
  const reloadButton = await screen.findByText('重新加载');
  screen.getByText('总里程： -KM');

  trackReply = { data: { mileage: 40 } };
  fireEvent.click(reloadButton);
  await screen.findByText('总里程： 40KM');
});
