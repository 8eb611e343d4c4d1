/*
 * Tests the monitoring pages as a user meets them. A test sets the platform's replies with
 * `mockPlatform`, renders a page with `renderPage`, taps texts or labels, and then checks the
 * page, the toasts, the navigations or the requests. A reply given as a function is worked out for
 * each request, so a test can change a variable and then cause another request. Pages that load in
 * the background are awaited with `findByText` or `waitFor`.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';
import type { ComponentType } from 'react';

import { lists } from '@/app/api/tables/lists';
import { mockHost, sendHostEvent } from '@/app/host';
import { msg, type RouteName, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { markDataOutdated } from '@/app/request';
import { store } from '@/app/stores';
import { getNewPhotoFields, licenceCaptions, toFormPhotos, vehiclePhotoKeyOf } from '@/business/certificates';
import { mockPlatform, paths, renderPage } from '@/test';

import { CarManagerCarDetail } from '../fleet/CarManagerCarDetail';

import { CarEditImage } from './CarEditImage';
import { CarManagerAddCarServer } from './CarManagerAddCarServer';
import { CarManagerApplyOpenServer } from './CarManagerApplyOpenServer';
import { CarManagerCarReport } from './CarManagerCarReport';
import { CarManagerDrivingLicenseEditServer } from './CarManagerDrivingLicenseEditServer';
import { CarManagerListMonitorDetailServer } from './CarManagerListMonitorDetailServer';
import { CarManagerMapViewLine } from './CarManagerMapViewLine';
import { CarManagerMyCarServer } from './CarManagerMyCarServer';
import { CarManagerRemindServer } from './CarManagerRemindServer';
import { CarMonitorTab } from './CarMonitorTab';
import { permitCaptions } from './vehicleDocuments';

/**
 * Takes the last match, because a text can be on the page more than once, and fails if there is
 * none. The async `act` also lets promises started by the click settle before the test goes on.
 */
const tap = (text: string) => act(async () => void fireEvent.click(screen.getAllByText(text).at(-1)!));
const tapLabel = (label: string) => act(async () => void fireEvent.click(screen.getByLabelText(label)));

test('updates the vehicles on the map when the phone wakes up or comes back online', async () => {
  // The tab draws its map inside `EnterpriseGate`, so the store needs a company first.
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', list: [{ name: '顺达物流' }] });
  let reply: object = { success: false, msg: '系统繁忙' };
  mockPlatform({ [paths.fleet.getAllCarManagementInfo]: () => reply });
  const { navigations } = renderPage(CarMonitorTab, { isTab: true });
  await screen.findByText(/^车辆加载失败/);
  // The first car has neither coordinates nor an address. The other two count as located, the
  // third by its address alone.
  const cars = [
    { carNo: '云A1' },
    { carNo: '云A2', lat: 24.8, lgt: 102.6 },
    { carNo: '云A3', address: '昆明市安宁市' },
  ];
  // Two cars give 1 located and 1 without a position; three give 2 and 1. The first pass also
  // shows that the page recovers from the failed load without a tap on retry.
  for (const count of [2, 3]) {
    reply = { data: { list: cars.slice(0, count) } };
    act(() => msg.emit('app:changed'));
    await waitFor(() => expect(document.body.textContent).toContain(`正常定位:${count - 1}辆无定位:1辆`));
  }
  // Without the first car, no vehicle lacks a position. The page opened below must get this new,
  // empty list and not the earlier one.
  reply = { data: { list: cars.slice(1) } };
  act(() => msg.emit('app:changed'));
  await waitFor(() => expect(document.body.textContent).toContain('正常定位:2辆无定位:0辆'));
  fireEvent.click(screen.getByText(/^无定位/));
  await waitFor(() =>
    expect(navigations).toEqual([['goToNext', { routeName: 'CarManagerCarNoPosition', carListNoAddress: [] }]]),
  );
});

test('shows all vehicles on the map, even if the company has thousands', async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', list: [{ name: '顺达物流' }] });
  // Spreading `false` adds nothing, so the last 1000 of the 5000 vehicles have no position.
  const cars = Array.from({ length: 5000 }, (_, index) => ({
    carNo: `云A${index}`,
    ...(index < 4000 && { lat: 25, lgt: 102 }),
  }));
  // The mock respects `pageSize`. If the page asked for too few vehicles, the counts would be too
  // low.
  mockPlatform({
    [paths.fleet.getAllCarManagementInfo]: ({ pageSize }) => ({ data: { list: cars.slice(0, Number(pageSize)) } }),
  });
  renderPage(CarMonitorTab, { isTab: true });
  await waitFor(() => expect(document.body.textContent).toContain('正常定位:4000辆无定位:1000辆'));
});

test('hides the previous number of vehicles while the vehicles for a new filter are loading', async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', list: [{ name: '顺达物流' }] });
  // The promise's function runs at once and replaces this placeholder, so the test itself decides
  // when the reply arrives.
  let sendReply = (_: object) => {};
  const delayedReply = new Promise<object>((resolve) => (sendReply = resolve));
  const car = { carNo: '云A2', lat: 24.8, lgt: 102.6 };
  // Only the request for type 3 has to wait. The first load gets the same car twice and must count
  // 2, so equal plates are not merged.
  mockPlatform({
    [paths.fleet.getAllCarManagementInfo]: ({ type }) => (type === 3 ? delayedReply : { data: { list: [car, car] } }),
  });
  renderPage(CarMonitorTab, { isTab: true });
  // Gives undefined while no count is on the page.
  const getCountText = () => /正常定位:\d辆/.exec(document.body.textContent)?.[0];
  await waitFor(() => expect(getCountText()).toBe('正常定位:2辆'));
  await tap('车辆类型');
  await tap('整车');
  // The new reply is still held back here, so the old count of 2 must disappear as soon as the
  // filter changes.
  expect(getCountText()).toBeUndefined();
  await act(async () => sendReply({ data: { list: [car] } }));
  await waitFor(() => expect(getCountText()).toBe('正常定位:1辆'));
});

test('lists vehicles in operation that have the location service, until the user changes the filter', async () => {
  // The mock returns this vehicle whatever the filter is, so the filter can be checked only in the
  // requests. Its location service state, 2, makes the row offer 申请开通.
  const car = { id: '7', carNo: '云A7', operationRela: 1, openLocation: { code: 2 }, carTypes: { code: 1 } };
  const { requests } = mockPlatform({ [paths.fleet.getAllCarManagementInfo]: { data: { list: [car], total: 1 } } });
  const { navigations } = renderPage(CarManagerMyCarServer);
  // Reads the last request, stored as a path and its fields. The order is location service,
  // driving state, type, operation; null means no filter.
  const getLatestFilter = () => {
    const { carState, openLocation, operationRela, type } = requests.at(-1)![1] as Record<string, unknown>;
    return [openLocation, carState, type, operationRela];
  };
  await screen.findByText('申请开通');
  await tap('申请开通');
  expect(navigations).toEqual([['goToNext', { routeName: 'CarManagerApplyOpenServer', carId: '7', carNo: '云A7' }]]);
  expect(getLatestFilter()).toEqual([1, null, null, 1]);

  // Removing one tag clears only that filter: the operation filter stays 1.
  await tapLabel('移除已开通');
  await waitFor(() => expect(getLatestFilter()).toEqual([null, null, null, 1]));
  await tap('已选');
  await tap('整车');
  // A second tap on the chosen option must not clear it, since the request afterwards still has
  // type 3.
  await tap('整车');
  await tap('确定');
  await waitFor(() => expect(getLatestFilter()).toEqual([null, null, 3, 1]));
  await tap('已选');
  // Resetting clears the default filters too. It does not return to the 1 and 1 that the page
  // started with.
  await tap('重置');
  await waitFor(() => expect(getLatestFilter()).toEqual([null, null, null, null]));
  await screen.findByText('我的车辆');

  // Counted before the event, so that the extra request can be attributed to it.
  const { length } = requests;
  // The page that applies for the location service sends this event.
  act(() => sendDeviceEvent('refrashServerMyCarList'));
  await waitFor(() => expect(requests.length).toBe(length + 1));
});

test('returns to the list only after the platform has accepted the application for the location service', async () => {
  // The platform refuses first and accepts later.
  let reply: object = { success: false, msg: '车辆资料不完整' };
  const { requests } = mockPlatform({ [paths.pipecar.applyLocationService]: () => reply });
  const { toasts, navigations } = renderPage(CarManagerApplyOpenServer, { carId: '7', carNo: '云A7' });
  await tap('确定提交');
  // After the refusal, the page shows the platform's reason and stays open.
  expect([toasts, navigations]).toEqual([['车辆资料不完整'], []]);
  reply = { data: null };
  await tap('确定提交');
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  // The second tap sends the same request again, so a refusal does not block another attempt.
  expect(requests.map(([, fields]) => fields)).toEqual([{ carId: '7' }, { carId: '7' }]);
});

test("sends the carrier's id only for the vehicle that the page was opened with", async () => {
  // The record describes a coupled pair: `carNo` is the plate of the pulling vehicle, and
  // `trailerNo` is the one that the page was opened with.
  const trailer = { carNo: '云A1', trailerNo: '云A2挂', carTypes: { code: 2 }, status: 1, lat: 25, lgt: 102 };
  const { requests } = mockPlatform({ [paths.fleet.getCarManagementDetail]: { data: trailer } });
  const { navigations } = renderPage(CarManagerListMonitorDetailServer, { carNo: '云A2挂', enterpriseId: 'E9' });
  await screen.findByText('行驶');
  // A trailer has no waybill button.
  expect(screen.queryByText('运单')).toBeNull();
  await tap('轨迹');
  // The track must open for the trailer's own plate, not for the record's `carNo`.
  expect(navigations[0][1]).toMatchObject({ routeName: 'CarManagerMapViewLine', carNo: '云A2挂' });

  await tapLabel('收起');
  expect(screen.queryByText('行驶')).toBeNull();
  // Tapping a marker loads another vehicle into the same page. `enterpriseId` belongs to the first
  // one, so the second request must go without it.
  act(() => sendHostEvent('MAP_MONITOR_MARKER_CLCIK', { title: '云A1' }));
  await screen.findByText('行驶');
  expect(requests.map(([, fields]) => fields)).toEqual([{ carNo: '云A2挂', enterpriseId: 'E9' }, { carNo: '云A1' }]);
});

test('refetches the vehicle on the map after a change, and keeps the old data if this fails', async () => {
  // Status 1 is shown as 行驶 and status 0 as 停驶, which tells old data from new.
  let reply: object = { data: { carNo: '云A1', carTypes: { code: 1 }, status: 1, lat: 25, lgt: 102 } };
  mockPlatform({ [paths.fleet.getCarManagementDetail]: () => reply });
  const { toasts } = renderPage(CarManagerListMonitorDetailServer, { carNo: '云A1' });
  await screen.findByText('行驶');
  reply = { success: false, msg: '系统繁忙' };
  await act(async () => markDataOutdated());
  // Waits a fixed time because the test expects nothing to change, and `waitFor` would succeed
  // before a late toast could appear.
  await act(async () => new Promise((resolve) => setTimeout(resolve, 50)));
  // The card is still there and no toast has appeared: a failed refetch stays silent.
  expect([screen.queryAllByText('行驶').length, toasts]).toEqual([1, []]);

  reply = { data: { carNo: '云A1', carTypes: { code: 1 }, status: 0, lat: 25, lgt: 102 } };
  await act(async () => markDataOutdated());
  await screen.findByText('停驶');
  // A refetch does not reopen a closed card.
  await tapLabel('收起');
  await act(async () => markDataOutdated());
  await act(async () => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(screen.queryByText('停驶')).toBeNull();
});

// Each row holds a reply and the reason it must lead to. The second reply has no `success: false`,
// only null data, so its message 操作成功 must not be shown. The `Error` stands for a request that
// gets no reply.
test.each([
  ['the platform refuses', { success: false, msg: '无权限查看该车辆' }, '无权限查看该车辆'],
  ["the platform doesn't know the vehicle", { msg: '操作成功', data: null }, '暂无数据'],
  ['no reply arrives', new Error('Network Error'), '加载失败，请检查网络'],
])('if %s, shows the reason and a retry button instead of the vehicle', async (_, reply, reason) => {
  mockPlatform({ [paths.fleet.getCarManagementDetail]: reply });
  const { toasts } = renderPage(CarManagerListMonitorDetailServer, { carNo: '云A1' });
  const retryLabel = await screen.findByText('重新加载');
  // Looks only at the element around the button, so the reason has to be shown next to the retry.
  expect(retryLabel.closest('button')?.parentElement?.textContent).toContain(reason);
  expect(toasts).not.toContain('操作成功');
});

test('plays the track of a waybill only if it has at least two points', async () => {
  // The hour must have one digit, because the time adds a 0 in front. Hour 8 gives 08:00:00 and
  // longitude 102, hour 9 gives 09:00:00 and 103.
  const createPoint = (hour: number) => ({
    acquisitionTime: `2026-12-22 0${hour}:00:00`,
    location: { latitude: 25, longitude: 94 + hour },
  });
  let points = [createPoint(8)];
  const { requests } = mockPlatform({
    [paths.supply.listWayBillTrajectory]: () => ({ data: { trajectoryInfo: points } }),
    [paths.supply.queryActualParking]: { data: null },
  });
  const { toasts, unmount } = renderPage(CarManagerMapViewLine, { carNo: '云A1', transportId: '9' });
  // A single point is both the start and the end of the track, so its time appears twice.
  expect(await screen.findAllByText('12-22 08:00')).toHaveLength(2);
  await tapLabel('播放');
  expect(toasts).toEqual(['暂无数据']);
  // Until the user chooses a period, the waybill's track is requested with empty dates.
  expect(requests[0][1]).toEqual({ transportId: '9', startDate: '', endDate: '' });

  const today = dayjs().format('YYYY-MM-DD');
  // The date picker of the phone returns today for both the start and the end. The request must
  // still span the day, from 00:00 to 23:59.
  mockHost({ DataModule: { selectDate: async () => today } });
  await tap('自定义');
  await tap('开始时间');
  await tap('结束时间');
  await tap('完成');
  const trackParams = { transportId: '9', startDate: `${today} 00:00`, endDate: `${today} 23:59` };
  await waitFor(() => expect(requests).toContainEqual([paths.supply.listWayBillTrajectory, trackParams]));
  unmount();

  // The page is rendered anew, now with two points. Playing then turns the button 播放 into 暂停.
  points = [createPoint(8), createPoint(9)];
  renderPage(CarManagerMapViewLine, { carNo: '云A1', transportId: '9' });
  await screen.findByText('12-22 09:00');
  await tapLabel('播放');
  await screen.findByLabelText('暂停');
});

test('if loading fails, offers a retry instead of showing an empty track or 0 stops', async () => {
  // Shared by the daily statistics and the stops, so one change repairs both.
  let reply: object = { success: false, msg: '系统繁忙' };
  mockPlatform({
    [paths.supply.queryDailyByCarNo]: () => reply,
    [paths.supply.queryParkingByCarNo]: { data: {} },
    [paths.supply.queryActualParkingByCarNo]: () => reply,
  });
  const reportPage = renderPage(CarManagerCarReport, { carNo: '云A1' });
  await screen.findByText('重新加载');
  // This text would claim that the vehicle had not driven, which a failed request cannot tell.
  expect(screen.queryByText('暂时没有行驶轨迹')).toBeNull();
  reportPage.unmount();

  renderPage(CarManagerMapViewLine, { carNo: '云A1' });
  await screen.findByText('重新加载');
  expect(screen.queryByText('加载失败，请检查网络')).toBeNull();
  // `getByText` throws if the text is missing, so no `expect` is needed. An unknown number of
  // stops appears as "--", not as 0.
  screen.getByText('停车--次');
  // Empty stops are enough here, since only their number is checked.
  reply = { data: [{}, {}] };
  await tap('重新加载');
  await screen.findByText('停车2次');
  expect(screen.queryByText('重新加载')).toBeNull();
});

test('updates the licence and the permit one after the other; if the licence is refused, the permit is not sent', async () => {
  const licenceFields = [
    'licensefrontPhotoId',
    'licenseBackPhotoId',
    'licenseSecondFrontPhotoId',
    'licenseSecondBackPhotoId',
  ];
  const permitFields = ['transportionPhotoFrontId', 'transportionPhotoBackId', 'agentFrontPhotoId', 'agentBackPhotoId'];
  // Each field gets a value made from its own name, such as "f-agentBackPhotoId", so a mixed-up
  // field would show in the record that is sent.
  const imgData = {
    ...Object.fromEntries([...licenceFields, ...permitFields].map((field) => [field, `f-${field}`])),
    insuranceFrontPhoneId: 'p1,p2', // sic
  };
  let licenceReply: object = { success: false, msg: '行驶证不清晰' };
  // One photo of the permit is missing. The form must name it and send nothing, not even the
  // complete licence.
  let storedPictures: object = { ...imgData, agentBackPhotoId: '' };
  const { requests, changes } = mockPlatform({
    [paths.supply.getCarPictureByCarNo]: () => ({ data: storedPictures }),
    [paths.pipecar.updateCarLicense]: () => licenceReply,
    [paths.pipecar.updateCarRoadTransPermit]: { data: null },
  });
  const params = { carId: '7', title: '云A7', routeFrom: 'CarManagerMyCarServer' } as const;
  const firstPage = renderPage(CarManagerDrivingLicenseEditServer, { ...params, licenseType: 'both' });
  await screen.findByText('提交');
  await tap('提交');
  expect(firstPage.toasts).toEqual(['请上传道路运输证副业正面背面']);
  expect(changes).toEqual([]);
  firstPage.unmount();

  storedPictures = imgData;
  const { toasts, navigations } = renderPage(CarManagerDrivingLicenseEditServer, { ...params, licenseType: 'both' });
  await screen.findByText('提交');
  await tap('提交');
  await waitFor(() => expect(toasts).toEqual(['行驶证不清晰']));
  // Only the licence was sent. The permit waits until the platform has accepted it.
  expect(changes).toHaveLength(1);
  licenceReply = { data: null };
  // In the meantime, somebody else updates one photo of the licence.
  storedPictures = { ...imgData, licensefrontPhotoId: 'newer' };
  // Shows when the refetch has started. The empty `act` below then lets the reply reach the form
  // before the next submit.
  const countBefore = requests.length;
  act(markDataOutdated);
  await waitFor(() => expect(requests.length).toBeGreaterThan(countBefore));
  await act(async () => {});
  await tap('提交');
  await waitFor(() => expect(navigations).toEqual([['goToNext', { routeName: 'CarManagerMyCarServer' }]]));
  // The refused licence, the accepted licence and the permit make 3. The last record must contain
  // "newer", so it is built from the refetched data and does not undo the other change.
  expect(changes).toHaveLength(3);
  // Fields without a new photo are sent back unchanged.
  expect(changes[2]).toEqual([paths.pipecar.updateCarRoadTransPermit, { ...storedPictures, carId: '7' }]);
  // Only the one photo that differs from the stored record counts as new; the unchanged ones are
  // left out.
  const photos = { ...toFormPhotos(imgData, 1), [vehiclePhotoKeyOf('agentBackPhotoId', 1)]: 'new' };
  expect(getNewPhotoFields(photos, imgData, 1)).toEqual({ agentBackPhotoId: 'new' });
});

// Each row names the document that gets a new photo, a circumstance that must not get in the way,
// the stored fields that create it, and the photo's field.
test.each([
  ['licence', 'the platform has one photo of the permit', { transportionPhotoFrontId: 'f' }, 'licensefrontPhotoId'],
  ['permit', 'the licence has expired', { license: 1 }, 'transportionPhotoFrontId'],
] as const)(
  'a new photo of the %s updates only this document, even if %s',
  async (documentName, _, extraFields, field) => {
    // All photos of the licence are stored. The permit has none, or just one in the first row, and
    // this must not stop an update of the licence.
    const licence = Object.fromEntries(Object.keys(licenceCaptions).map((name) => [name, 'f']));
    const { changes } = mockPlatform({
      [paths.supply.getCarPictureByCarNo]: { data: { ...licence, ...extraFields } },
      [`${paths.files.upload}upload`]: { data: { localId: 'new' } },
      [paths.pipecar.updateCarLicense]: { data: null },
      [paths.pipecar.updateCarRoadTransPermit]: { data: null },
    });
    const chooseImage = async (onSelect: (path: string) => void) => onSelect('file:///cache/1.jpg');
    mockHost({
      filePart: () => 'file' as never,
      files: { deleteTemporaryFile: async () => {} },
      DataModule: { chooseImage },
    });
    const { toasts } = renderPage(CarEditImage, { carId: '7' });
    await screen.findByText('提交');
    await tap('提交');
    // The stored photos alone are not enough to submit: at least one must be new.
    expect(toasts).toEqual(['请重新上传证件图片']);
    // The captions of both documents are merged, so the field of either one leads to the text to
    // tap.
    await tap({ ...licenceCaptions, ...permitCaptions }[field]!);
    await tap('从手机相册选择');
    // Waits until the uploaded photo's id is on the page. A submit before that would not include
    // it.
    await waitFor(() => expect(document.body.innerHTML).toContain('new'));
    await tap('提交');
    await waitFor(() => expect(toasts.at(-1)).toBe('提交成功'));
    const updatePath =
      documentName === 'licence' ? paths.pipecar.updateCarLicense : paths.pipecar.updateCarRoadTransPermit;
    const record = { ...licence, ...extraFields, [field]: 'new', carId: '7' };
    // The upload is a change as well, so only the paths with "/update" are compared. There must be
    // one: the stored fields with the new photo in place.
    expect(changes.filter(([path]) => path.includes('/update'))).toEqual([[updatePath, record]]);
  },
);

// The number chooses among equal buttons. The reminders have one for each of the two vehicles, so
// 1 means the second, 云A22222; the page of a vehicle uses its first.
test.each([
  ['更新行驶证', 'the reminders', '行驶证', 1, CarManagerRemindServer, CarManagerDrivingLicenseEditServer],
  ['更新证件', 'the page of a vehicle', '更新资料', 0, CarManagerCarDetail, CarEditImage],
])('the form %s, opened from %s, names the truck', async (_, __, button, index, Opener, Form) => {
  const vehicles = ['云A11111', '云A22222'].map((carNo, id) => ({ carId: String(id), carNO: carNo }));
  mockPlatform({
    [lists.fleet.listCarExpire.url]: { data: { list: vehicles } },
    [paths.supply.getCarPictureByCarNo]: { data: {} },
    [paths.supply.getArchivesCarInsurancePolicyByCarId]: { data: [] },
    [paths.supply.getArchivesCarLicense]: { data: {} },
    [paths.supply.getCarRoadTransPermit]: { data: {} },
  });
  const { navigations, unmount } = renderPage(
    Opener as ComponentType<ScreenProps<RouteName>>,
    {
      data: { id: '1', carNo: '云A22222' },
    } as never,
  );
  fireEvent.click((await screen.findAllByText(button))[index]);
  await waitFor(() => expect(navigations).toHaveLength(1));
  unmount();

  // The form gets exactly the parameters that the first page passed on, so a plate lost between
  // the two pages would make this fail.
  renderPage(Form as ComponentType<ScreenProps<RouteName>>, navigations[0][1] as never);
  await screen.findByText('云A22222');
});

// When the page opens, the platform refuses to return the stored record, so the user has to upload new photos of both
// documents.
test.each([
  ['sends only these photos if the platform refuses to return the stored record', { success: false, msg: '暂无' }, {}],
  [
    'adds them to the stored record if the platform returns it',
    { data: { licensefrontPhotoId: 'old', axisNumber: 6 } },
    { axisNumber: 6 },
  ],
  ['sends nothing if the request for the stored record gets no reply', new Error('Network Error'), undefined],
])('submitting new photos of a licence and a permit %s', async (_, laterRecordReply, storedFields) => {
  // Read on each request. It starts as a refusal and is replaced by the row's reply halfway
  // through.
  let recordReply: object = { success: false, msg: '暂无' };
  // Each upload takes the next id. The first four go to the licence and the last four to the
  // permit, so "new1" is the licence's front and "new8" the permit's last photo.
  const newIds = ['new1', 'new2', 'new3', 'new4', 'new5', 'new6', 'new7', 'new8'];
  const { requests, changes } = mockPlatform({
    [paths.supply.getCarPictureByCarNo]: () => recordReply,
    [`${paths.files.upload}upload`]: () => ({ data: { localId: newIds.shift() } }),
    [paths.pipecar.updateCarLicense]: { data: null },
    [paths.pipecar.updateCarRoadTransPermit]: { data: null },
  });
  const chooseImage = async (onSelect: (path: string) => void) => onSelect('file:///cache/1.jpg');
  mockHost({
    filePart: () => 'file' as never,
    files: { deleteTemporaryFile: async () => {} },
    DataModule: { chooseImage },
  });
  const params = { carId: '7', title: '更新行驶证', routeFrom: 'CarManagerRemindServer' } as const;
  const { toasts } = renderPage(CarManagerDrivingLicenseEditServer, { ...params, licenseType: 'driving' });
  async function uploadPhotos(captions: object) {
    for (const caption of Object.values(captions) as string[]) {
      // Reads the next id without removing it, which the upload does later, so the loop knows
      // which id to wait for.
      const [id] = newIds;
      await tap(caption);
      await tap('从手机相册选择');
      await waitFor(() => expect(document.body.innerHTML).toContain(id));
    }
  }
  await screen.findByText('重新上传');
  await tap('重新上传');
  await uploadPhotos(licenceCaptions);
  // Both documents are required, because sending only one of them might delete the other.
  await tap('提交');
  expect(toasts.at(-1)).toBe('请上传道路运输证正面');
  // From here on, the row's reply counts. The refetch has to start before the permit's photos are
  // added, so this also checks that the new licence photos outlast it.
  recordReply = laterRecordReply;
  const countBefore = requests.length;
  act(markDataOutdated);
  await waitFor(() => expect(requests.length).toBeGreaterThan(countBefore));
  await uploadPhotos(permitCaptions);
  await tap('提交');
  // An empty object is truthy, so the first row also expects success. Only undefined, the row
  // without a reply, expects the error.
  await waitFor(() => expect(toasts.at(-1)).toBe(storedFields ? '提交成功' : '网络异常，请稍后重试'));
  const sentRecords = changes.filter(([path]) => path.includes('/update')).map(([, record]) => record);
  // "new1" must replace the stored "old", while `axisNumber`, which the form does not edit, has to
  // survive.
  const expectedRecord = { ...storedFields, carId: '7', licensefrontPhotoId: 'new1', agentBackPhotoId: 'new8' };
  // The licence and the permit are two requests, and each must carry the new photos of both
  // documents.
  expect(sentRecords).toEqual(
    storedFields ? [expect.objectContaining(expectedRecord), expect.objectContaining(expectedRecord)] : [],
  );
});

test('does not add a vehicle without photos of its licence', async () => {
  const { requests } = mockPlatform({});
  const { toasts } = renderPage(CarManagerAddCarServer);
  await tap('确定添加');
  // The empty list of requests shows that the form checks the photos before it contacts the
  // platform.
  expect([toasts, requests]).toEqual([['请上传行驶证主页正面'], []]);
});
