/*
 * Tests the path of a watermark photo from the camera or the album to the form that asked for it.
 * `localPhotos` plays the phone's storage, which the mocked host reads and changes, and
 * `passedPhotos` collects what the `WaterCameraFile` message delivers; both start empty in each
 * test. The tests send the host events that a shot or a button would cause, let the pending work
 * finish, and then check these arrays along with requests, navigations and toasts.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';

import { lists } from '@/app/api/tables/lists';
import { handleNativeEventEmitter, mockHost, sendHostEvent, type WatermarkPhotoRecord } from '@/app/host';
import { msg, type RouteName, type ScreenProps } from '@/app/navigation';
import { syncClock } from '@/app/request/clock';
import { mockPlatform, paths, renderPage } from '@/test';
import { addCleanup } from '@/test/cleanups';

import { VehicleConditionReportMain } from '../vehicle-check/screens';

import { DriverExceptionReport } from './DriverExceptionReport';
import { ReceiptBoxUpload } from './ReceiptBoxUpload';
import { ReceiptUpload } from './ReceiptUpload';
import { WatermarkCamera } from './WatermarkCamera';
import { WatermarkCameraHistoryRecords } from './WatermarkCameraHistoryRecords';

const uploadPath = `${paths.files.upload}upload`;
const registerPath = paths.supply.addDriverPictureInfo;
const albumPath = lists.watermarkPhotos.ofDriver.url;

let localPhotos: WatermarkPhotoRecord[];
let passedPhotos: { pictureId: string }[];
/**
 * A named function, because `msg.off` needs the same reference that `msg.on` got. It looks up
 * `passedPhotos` at each call, so it fills the new array after a reset.
 */
const addPhotos = (photos: typeof passedPhotos) => passedPhotos.push(...photos);

beforeEach(() => {
  [localPhotos, passedPhotos] = [[], []];
  msg.on('WaterCameraFile', addPhotos);
  mockHost({
    // Files are handed on unchanged, so a mocked upload receives the plain path, such as
    // 'photo100', and can build its reply from it.
    filePart: async (file) => file as never,
    DataModule: {
      // The list is turned into JSON at the time of the call, so the app sees photos that were
      // added or removed in the meantime.
      getAllWater: (callback) => callback(JSON.stringify(localPhotos)),
      async saveWaterInfo(json) {
        const photo = JSON.parse(json) as WatermarkPhotoRecord;
        // The time doubles as the id, so shots within a test need different times; otherwise one
        // finished upload would remove several photos.
        localPhotos.push({ ...photo, imageId: photo.time });
        return localPhotos.at(-1)!;
      },
      async uploadWaterSuccess(json) {
        const [{ imageId }] = JSON.parse(json) as WatermarkPhotoRecord[];
        // Assigns a new array, so tests have to read `localPhotos` again instead of keeping a
        // reference to it.
        localPhotos = localPhotos.filter((photo) => photo.imageId !== imageId);
      },
    },
  });
});
afterEach(() => msg.off('WaterCameraFile', addPhotos));

const photoFields = { lat: 25, lng: 102, address: '昆明', carNum: '云A1' };
/**
 * The path is derived from the time: a shot at '100' has the file 'photo100'. `act` also waits for
 * the promises that the event sets off.
 */
const takePhoto = (time: string, carNum = '云A1') =>
  act(async () => sendHostEvent('TAKE_WATER_CAMERA', { ...photoFields, carNum, filePath: `photo${time}`, time }));
/**
 * Without `routerFrom`, the event names no form to return to.
 */
const submitPhoto = (time: string, routerFrom?: string) =>
  act(async () => sendHostEvent('USER_WATER_CAMERA', { pageType: { routerFrom }, time, address: '昆明' }));

/** Opens the camera for a form that accepts three photos. `replyTo` returns the file service's reply to an upload. */
function openCamera(replyTo: (file: unknown) => object | Promise<object>, routerFrom = 'ReceiptUpload') {
  // Uploads are the only request whose reply a test chooses. Registering a photo succeeds with an
  // empty reply.
  const { requests } = mockPlatform({
    [paths.supply.listCarNoByDriver]: { data: ['云A1', '云A2'] },
    [uploadPath]: ({ file }) => replyTo(file),
    [registerPath]: {},
  });
  return { requests, ...renderPage(WatermarkCamera, { routerFrom, imgsLength: 3 }) };
}

test('uploads all photos that are taken in quick succession; "使用照片" passes only the latest photo to the form', async () => {
  // The empty function is replaced at once, because a promise runs its callback while it is being
  // created.
  let finishUpload = () => {};
  const uploadPromise = new Promise<void>((resolve) => (finishUpload = resolve));
  const { requests, navigations } = openCamera(async (file) => {
    // Holds back both uploads, so the test can look at the state in which the photos are saved but
    // not yet sent.
    await uploadPromise;
    return { data: { localId: `id of ${String(file)}` } };
  });
  // Lets the work that the first render started finish before the first shot.
  await act(async () => {});
  await takePhoto('100');
  await takePhoto('101', '云A2');
  // The upload is still pending, so the app shows a message and the form gets nothing.
  await submitPhoto('101', 'ReceiptUpload');
  fireEvent.click(await screen.findByText('确定'));
  expect(passedPhotos).toEqual([]);
  // Both photos are already saved on the phone, because the phone may kill the app before they are uploaded.
  expect(localPhotos.map(({ time }) => time)).toEqual(['100', '101']);

  // Both uploads wait for the same promise, so a single call releases them.
  await act(async () => finishUpload());
  await screen.findByText('已上传');
  expect(localPhotos).toEqual([]);
  // No form is named here, so the app must not navigate.
  await submitPhoto('101');
  expect(navigations).toEqual([]);
  await submitPhoto('101', 'ReceiptUpload');
  expect(passedPhotos).toMatchObject([{ fileId: 'id of photo101', pictureId: 'id of photo101', address: '昆明' }]);
  expect(navigations).toEqual([['goToNext', { routeName: 'ReceiptUpload' }]]);
  // The second photo was taken with another plate before the first was sent. Each registration
  // must carry the plate of its own shot, in the order of the shots.
  expect(
    requests.filter(([path]) => path === registerPath).map(([, { pictureId, carNo }]) => [pictureId, carNo]),
  ).toEqual([
    ['id of photo100', '云A1'],
    ['id of photo101', '云A2'],
  ]);
});

test("完成 passes the latest photos to the form, up to the form's limit; the driver can also leave without them", async () => {
  // An `Error` as reply makes the request fail as if there were no network. Only the fifth shot,
  // 'photo204', is affected.
  const { navigations, toasts } = openCamera((file) =>
    file === 'photo204' ? new Error('Network Error') : { data: { localId: file } },
  );
  const finish = () => act(async () => sendHostEvent('waterFinish'));
  // Four shots against a limit of three: 'photo200' is dropped, the latest three are passed, and a
  // toast tells the driver about the limit.
  for (const time of ['200', '201', '202', '203']) await takePhoto(time);
  await screen.findByText('已上传');
  await finish();
  expect(passedPhotos.map(({ pictureId }) => pictureId)).toEqual(['photo201', 'photo202', 'photo203']);
  expect(toasts).toEqual(['您目前最多选择3张图片']);
  expect(navigations).toEqual([['goToNext', { routeName: 'ReceiptUpload' }]]);

  await takePhoto('204');
  await screen.findByText('未上传，联网后自动上传');
  await finish();
  fireEvent.click(await screen.findByText('直接返回'));
  expect(navigations.at(-1)).toEqual(['back', undefined]);
});

test('keeps photos on the phone if there is no network, and uploads all of them before passing them to the form', async () => {
  // The reply function reads this flag at each upload, so the network can come back in the middle
  // of the test.
  let isOffline = true;
  const { navigations } = openCamera((file) => (isOffline ? new Error('Network Error') : { data: { localId: file } }));
  for (const time of ['300', '301']) await takePhoto(time);
  await screen.findByText('未上传，联网后自动上传');
  const finish = () => act(async () => sendHostEvent('waterFinish'));
  await finish();
  fireEvent.click(await screen.findByText('重新上传'));
  // Waits for the second attempt to fail. Otherwise the next check would succeed merely because
  // nothing had happened yet.
  await act(async () => {});
  expect(passedPhotos).toEqual([]);
  expect(localPhotos).toHaveLength(2);

  isOffline = false;
  await finish();
  fireEvent.click(await screen.findByText('重新上传'));
  // One tap sends both waiting photos, and the form gets them in the order in which they were
  // taken.
  await waitFor(() => expect(passedPhotos).toMatchObject([{ pictureId: 'photo300' }, { pictureId: 'photo301' }]));
  expect(navigations).toEqual([['goToNext', { routeName: 'ReceiptUpload' }]]);
  expect(localPhotos).toEqual([]);
});

// The advice depends on the form: one case points to the album, the other asks for a new upload.
test.each([
  ['ReceiptUpload', '联网后请从历史相册选择'],
  ['VehicleConditionReportMain', '请联网后重新上传'],
])('says how a photo that was taken without a network gets into the form (%s)', async (routerFrom, advice) => {
  openCamera(() => new Error('Network Error'), routerFrom);
  await takePhoto('350');
  await screen.findByText('未上传，联网后自动上传');
  await submitPhoto('350', routerFrom);
  await screen.findByText(`照片未能上传，已保存在手机里，${advice}`);
});

test('a photo that the phone cannot save does not hold up the next one, and can still be sent again', async () => {
  // The replies are used up in order: the first shot fails, the second gets 'p2', and the repeated
  // upload of the first gets 'p1'. The final 'p1' therefore proves that the right photo was sent
  // again.
  const replies = [new Error('Network Error'), { data: { localId: 'p2' } }, { data: { localId: 'p1' } }];
  openCamera(() => replies.shift()!);
  const rejectWithNoSpace = () => Promise.reject(new Error('No space left'));
  // Replaces the working storage from `beforeEach`, so saving, reading and removing photos all
  // fail from here on.
  mockHost({
    DataModule: {
      saveWaterInfo: rejectWithNoSpace,
      uploadWaterSuccess: rejectWithNoSpace,
      getAllWater: rejectWithNoSpace,
    },
  });
  await takePhoto('400');
  await screen.findByText('未上传，手机也未能保存');
  await takePhoto('401');
  await screen.findByText('已上传');

  await submitPhoto('400', 'ReceiptUpload');
  fireEvent.click(await screen.findByText('重新上传'));
  await waitFor(() => expect(passedPhotos).toMatchObject([{ pictureId: 'p1' }]));
});

test.each([
  [
    'a loading report',
    ReceiptUpload,
    { guideData: { waybillType: 3 }, data: { carNo: '云A2' }, routerFrom: 'DriverMain' },
  ],
  [
    'a container report',
    ReceiptBoxUpload,
    { guideData: { waybillType: 4 }, data: { carNo: '云A2' }, routerFrom: 'DriverMain' },
  ],
  ['an exception', DriverExceptionReport, { data: { carNo: '云A2' } }],
  ['a vehicle check', VehicleConditionReportMain, { configItem: { id: '7' }, formData: { carNo: '云A2' } }],
])('photos for a form show the plate of its truck (%s)', async (_, Form, params) => {
  // The mocked replies serve all four forms together, so the test body needs no special cases for
  // them.
  const items = [{ itemName: '轮胎', itemType: { code: 1 }, fileUploadRoad: 2 }];
  mockPlatform({
    [paths.supply.unitList]: { data: [] },
    [paths.supply.listAbnormalType]: { data: [] },
    [paths.supply.listCarNoByDriver]: { data: ['云A1', '云A2'] },
    [paths.vehicleConditionReport.configItemList]: { data: items },
  });
  const { navigations, unmount } = renderPage(Form as ComponentType<ScreenProps<RouteName>>, params as never);
  fireEvent.click(await screen.findByLabelText(/^(添加|上传)图片$/));
  // Not all forms ask where the photo should come from, so this button may be missing.
  const cameraButton = screen.queryByText('水印相机');
  if (cameraButton) fireEvent.click(cameraButton);
  await waitFor(() => expect(navigations).toHaveLength(1));
  // The form has to go first, because its own texts would otherwise be counted when the camera's
  // plates are looked up.
  unmount();

  // The camera gets exactly the parameters that the form navigated with, so both sides are tested
  // together. '云A2' is second in the driver's list, so falling back to the first plate would fail
  // the test.
  renderPage(WatermarkCamera, navigations[0][1] as never);
  await waitFor(() => expect(screen.getAllByText('云A2')).toHaveLength(2));
});

test('photos show the first plate if the driver no longer drives the truck that the form is about', async () => {
  mockPlatform({ [paths.supply.listCarNoByDriver]: { data: ['云A1', '云A2'] } });
  // '云A3' isn't in the driver's list, so the camera falls back to '云A1'.
  renderPage(WatermarkCamera, { carNo: '云A3' });
  await waitFor(() => expect(screen.getAllByText('云A1')).toHaveLength(2));
});

test('requests the plates again if no reply arrives, and then shows the plate on photos', async () => {
  // With `advanceTimers`, the fake clock keeps running along with real time, so `waitFor` still
  // works.
  jest.useFakeTimers({ advanceTimers: true });
  const replies = [new Error('Network Error'), { data: ['云A1'] }];
  const { requests } = mockPlatform({ [paths.supply.listCarNoByDriver]: () => replies.shift()! });
  renderPage(WatermarkCamera, {});
  // The plate is shown on the button that changes it, and in the watermark.
  await waitFor(() => expect(screen.getAllByText('云A1')).toHaveLength(2));
  // Another minute passes without a third request: after the failed and the successful one, the
  // app stops asking.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(requests).toHaveLength(2);
});

test('shows the plate from the first reply, even if the plates were requested a second time', async () => {
  // Collects the resolvers, so the test decides which request is answered and when.
  const replyResolvers: ((reply: object) => void)[] = [];
  mockPlatform({ [paths.supply.listCarNoByDriver]: () => new Promise((resolve) => replyResolvers.push(resolve)) });
  renderPage(WatermarkCamera, {});
  await waitFor(() => expect(replyResolvers).toHaveLength(1));
  act(() => msg.emit('app:changed'));
  await waitFor(() => expect(replyResolvers).toHaveLength(2));
  // Only the first request is answered. The second stays open, and the plate must appear all the
  // same.
  act(() => replyResolvers[0]({ data: ['云A1'] }));
  await waitFor(() => expect(screen.getAllByText('云A1')).toHaveLength(2));
});

test("shows the platform's time on photos, because the phone's clock can be changed", async () => {
  // The synchronised clock outlives the page, so it is set back for the tests that follow.
  addCleanup(() => syncClock(new Date()));
  // Noon in UTC is the same calendar day in nearly all time zones, so the expected date hardly
  // depends on the machine.
  syncClock('2031-05-20T12:00:00Z');
  mockPlatform({ [paths.supply.listCarNoByDriver]: {} });
  renderPage(WatermarkCamera, {});
  await screen.findByText('2031年05月20日');
});

test("the album passes the selected photos to the form in the album's order", async () => {
  localPhotos = [{ ...photoFields, imageId: 'k', filePath: 'k.png', time: '100' }];
  // The time has two spaces between date and time, but the row is expected to show one.
  const list = ['1', '2', '3'].map((id) => ({ id, pictureId: `p${id}`, uploadTime: '2026年12月23日  08:00:00' }));
  mockPlatform({ [albumPath]: { data: { list } } });
  const { toasts, navigations } = renderPage(WatermarkCameraHistoryRecords, {
    routerFrom: 'ReceiptEdit',
    imgsLength: 2,
  });

  expect(await screen.findAllByText('2026年12月23日 08:00:00')).toHaveLength(3);
  // Looks up the checkboxes again at each call. Index 0 is the photo waiting on the phone, which
  // the album shows in its header, and 1 to 3 are the platform's photos.
  const toggle = (index: number) => fireEvent.click(screen.getAllByRole('checkbox')[index]);
  const submit = () => fireEvent.click(screen.getByText(/^提交/));
  // Selects three photos in reverse order, one more than the form accepts.
  [3, 2, 1].forEach(toggle);
  submit();
  expect(toasts).toEqual(['您目前最多选择2张图片']);

  // Photo 0 has not been uploaded yet. The form gets no photos, and the upload starts.
  [2, 0].forEach(toggle);
  // Photos 3, 1 and 0 are selected before this line. Taking out photo 1 leaves two, so the limit
  // no longer stops the submission and the check for local photos is reached.
  toggle(1);
  submit();
  // Listens only from here on, because the album already sent this event once when it opened with
  // a waiting photo.
  const onUploadRequest = jest.fn();
  const subscription = handleNativeEventEmitter('APP_NET_CONNECT', onUploadRequest);
  fireEvent.click(await screen.findByText('确定'));
  await waitFor(() => expect(onUploadRequest).toHaveBeenCalledTimes(1));
  subscription.remove();
  expect(passedPhotos).toEqual([]);

  // Photo 3 is left after this, and photo 1 is added after it. The form still gets 'p1' before
  // 'p3', because the album sorts by its own list and not by the order of taps.
  toggle(0);
  toggle(1);
  submit();
  expect(passedPhotos.map(({ pictureId }) => pictureId)).toEqual(['p1', 'p3']);
  expect(navigations).toEqual([['goToNext', { routeName: 'ReceiptEdit' }]]);
});

test('deselects a waiting photo once it is sent, and keeps the others selected', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  localPhotos = [{ ...photoFields, imageId: 'k', filePath: 'k.png', time: '100' }];
  let list = [{ id: '1', pictureId: 'p1' }];
  // The reply is a function, so a reload returns the current value of `list`.
  mockPlatform({ [albumPath]: () => ({ data: { list } }) });
  renderPage(WatermarkCameraHistoryRecords, { routerFrom: 'ReceiptEdit' });
  await waitFor(() => expect(screen.getAllByRole('checkbox')).toHaveLength(2));
  screen.getAllByRole('checkbox').forEach((checkbox) => fireEvent.click(checkbox));
  await screen.findByText('提交（2）');
  // The list reloads, and the other photo is now on a later page.
  [localPhotos, list] = [[], []];
  // The album checks the phone's photos every 3000 ms while some are waiting. This check finds 'k'
  // gone, deselects it and reloads the list, which is now empty.
  await act(() => jest.advanceTimersByTimeAsync(3000));
  fireEvent.click(await screen.findByText('提交（1）'));
  // Photo '1' is no longer in the loaded list, yet it is passed on with all its fields.
  expect(passedPhotos).toMatchObject([{ pictureId: 'p1' }]);
  jest.useRealTimers();
});
