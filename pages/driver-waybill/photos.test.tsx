import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { handleNativeEventEmitter, mockHost, sendHostEvent, type WaterPhotoRecord } from '@/app/host';
import { msg } from '@/app/navigation';
import { mockPlatform, paths, renderPage } from '@/test';

import { WatermarkCamera } from './WatermarkCamera';
import { WatermarkCameraHistoryRecords } from './WatermarkCameraHistoryRecords';

const upload = `${paths.files.upload}upload`;
const register = paths.supply.addDriverPictureInfo;
const album = lists.waterPhotos.ofDriver.url;

let kept: WaterPhotoRecord[];
let handed: { pictureId: string }[];
const take = (photos: typeof handed) => handed.push(...photos);

beforeEach(() => {
  [kept, handed] = [[], []];
  msg.on('WaterCameraFile', take);
  mockHost({
    filePart: async (file) => file as never,
    DataModule: {
      getAllWater: (tell) => tell(JSON.stringify(kept)),
      async saveWaterInfo(json) {
        const photo = JSON.parse(json) as WaterPhotoRecord;
        kept.push({ ...photo, imageId: photo.time });
        return kept.at(-1)!;
      },
      async uploadWaterSuccess(json) {
        const [{ imageId }] = JSON.parse(json) as WaterPhotoRecord[];
        kept = kept.filter((photo) => photo.imageId !== imageId);
      },
    },
  });
});
afterEach(() => msg.off('WaterCameraFile', take));

const place = { lat: 25, lng: 102, address: '昆明', carNum: '云A1' };
const shoot = (time: string, carNum = '云A1') =>
  act(async () => sendHostEvent('TAKE_WATER_CAMERA', { ...place, carNum, filePath: `photo${time}`, time }));
const use = (time: string, routerFrom?: string) =>
  act(async () => sendHostEvent('USER_WATER_CAMERA', { pageType: { routerFrom }, time, address: '昆明' }));

/** Opens the camera for a form that accepts three photos. `answer` returns the file service's reply to an upload. */
function openCamera(answer: (file: unknown) => object | Promise<object>) {
  const { requests } = mockPlatform({
    [paths.supply.listCarNoByDriver]: { data: ['云A1', '云A2'] },
    [upload]: ({ file }) => answer(file),
    [register]: {},
  });
  return { requests, ...renderPage(WatermarkCamera, { routerFrom: 'ReceiptUpload', imgsLength: 3 }) };
}

test('uploads all photos that are taken in quick succession; "使用照片" passes only the latest photo to the form', async () => {
  let arrive = () => {};
  const slow = new Promise<void>((resolve) => (arrive = resolve));
  const { requests, navigations } = openCamera(async (file) => {
    await slow;
    return { data: { localId: `id of ${String(file)}` } };
  });
  await act(async () => {});
  await shoot('100');
  await shoot('101', '云A2');
  await use('101', 'ReceiptUpload');
  fireEvent.click(await screen.findByText('确定'));
  expect(handed).toEqual([]);
  // Both photos are already saved on the phone, because the phone may kill the app before they are uploaded.
  expect(kept.map(({ time }) => time)).toEqual(['100', '101']);

  await act(async () => arrive());
  await screen.findByText('已上传');
  expect(kept).toEqual([]);
  await use('101');
  expect(navigations).toEqual([]);
  await use('101', 'ReceiptUpload');
  expect(handed).toMatchObject([{ fileId: 'id of photo101', pictureId: 'id of photo101', address: '昆明' }]);
  expect(navigations).toEqual([['goToNext', { routeName: 'ReceiptUpload' }]]);
  expect(requests.filter(([to]) => to === register).map(([, { pictureId, carNo }]) => [pictureId, carNo])).toEqual([
    ['id of photo100', '云A1'],
    ['id of photo101', '云A2'],
  ]);
});

test("完成 passes the latest photos to the form, up to the form's limit; the driver can also leave without them", async () => {
  const { navigations, toasts } = openCamera((file) =>
    file === 'photo204' ? new Error('Network Error') : { data: { localId: file } },
  );
  const finish = () => act(async () => sendHostEvent('waterFinish'));
  for (const time of ['200', '201', '202', '203']) await shoot(time);
  await screen.findByText('已上传');
  await finish();
  expect(handed.map(({ pictureId }) => pictureId)).toEqual(['photo201', 'photo202', 'photo203']);
  expect(toasts).toEqual(['您目前最多选择3张图片']);
  expect(navigations).toEqual([['goToNext', { routeName: 'ReceiptUpload' }]]);

  await shoot('204');
  await screen.findByText('未上传，联网后自动上传');
  await finish();
  fireEvent.click(await screen.findByText('直接返回'));
  expect(navigations.at(-1)).toEqual(['back', undefined]);
});

test('keeps photos on the phone if there is no network, and uploads all of them before passing them to the form', async () => {
  let isDown = true;
  const { navigations } = openCamera((file) => (isDown ? new Error('Network Error') : { data: { localId: file } }));
  for (const time of ['300', '301']) await shoot(time);
  await screen.findByText('未上传，联网后自动上传');
  const finish = () => act(async () => sendHostEvent('waterFinish'));
  await finish();
  fireEvent.click(await screen.findByText('重新上传'));
  await act(async () => {});
  expect(handed).toEqual([]);
  expect(kept).toHaveLength(2);

  isDown = false;
  await finish();
  fireEvent.click(await screen.findByText('重新上传'));
  await waitFor(() => expect(handed).toMatchObject([{ pictureId: 'photo300' }, { pictureId: 'photo301' }]));
  expect(navigations).toEqual([['goToNext', { routeName: 'ReceiptUpload' }]]);
  expect(kept).toEqual([]);
});

test('a photo that the phone cannot save does not hold up the next one, and can still be sent again', async () => {
  const answers = [new Error('Network Error'), { data: { localId: 'p2' } }, { data: { localId: 'p1' } }];
  openCamera(() => answers.shift()!);
  const full = () => Promise.reject(new Error('No space left'));
  mockHost({ DataModule: { saveWaterInfo: full, uploadWaterSuccess: full, getAllWater: full } });
  await shoot('400');
  await screen.findByText('未上传，手机也未能保存');
  await shoot('401');
  await screen.findByText('已上传');

  await use('400', 'ReceiptUpload');
  fireEvent.click(await screen.findByText('重新上传'));
  await waitFor(() => expect(handed).toMatchObject([{ pictureId: 'p1' }]));
});

test('requests the plates again if no reply arrives, and then shows the plate on photos', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const answers = [new Error('Network Error'), { data: ['云A1'] }];
  const { requests } = mockPlatform({ [paths.supply.listCarNoByDriver]: () => answers.shift()! });
  renderPage(WatermarkCamera, {});
  // The plate is shown on the button that changes it, and in the watermark.
  await waitFor(() => expect(screen.getAllByText('云A1')).toHaveLength(2));
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(requests).toHaveLength(2);
});

test('shows the plate from the first reply, even if the plates were requested a second time', async () => {
  const answers: ((reply: object) => void)[] = [];
  mockPlatform({ [paths.supply.listCarNoByDriver]: () => new Promise((answer) => answers.push(answer)) });
  renderPage(WatermarkCamera, {});
  await waitFor(() => expect(answers).toHaveLength(1));
  act(() => msg.emit('app:changed'));
  await waitFor(() => expect(answers).toHaveLength(2));
  act(() => answers[0]({ data: ['云A1'] }));
  await waitFor(() => expect(screen.getAllByText('云A1')).toHaveLength(2));
});

test("the album passes the selected photos to the form in the album's order", async () => {
  kept = [{ ...place, imageId: 'k', filePath: 'k.png', time: '100' }];
  const list = ['1', '2', '3'].map((id) => ({ id, pictureId: `p${id}`, uploadTime: '2026年12月23日  08:00:00' }));
  mockPlatform({ [album]: { data: { list } } });
  const { toasts, navigations } = renderPage(WatermarkCameraHistoryRecords, {
    routerFrom: 'ReceiptEdit',
    imgsLength: 2,
  });

  expect(await screen.findAllByText('2026年12月23日 08:00:00')).toHaveLength(3);
  const tick = (row: number) => fireEvent.click(screen.getAllByRole('checkbox')[row]);
  const submit = () => fireEvent.click(screen.getByText(/^提交/));
  [3, 2, 1].forEach(tick);
  submit();
  expect(toasts).toEqual(['您目前最多选择2张图片']);

  // Photo 0 has not been uploaded yet. The form gets no photos, and the upload starts.
  [2, 0].forEach(tick);
  tick(1);
  submit();
  const sendAgain = jest.fn();
  const listener = handleNativeEventEmitter('APP_NET_CONNECT', sendAgain);
  fireEvent.click(await screen.findByText('确定'));
  await waitFor(() => expect(sendAgain).toHaveBeenCalledTimes(1));
  listener.remove();
  expect(handed).toEqual([]);

  tick(0);
  tick(1);
  submit();
  expect(handed.map(({ pictureId }) => pictureId)).toEqual(['p1', 'p3']);
  expect(navigations).toEqual([['goToNext', { routeName: 'ReceiptEdit' }]]);
});

test('deselects a waiting photo once it is sent, and keeps the others selected', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  kept = [{ ...place, imageId: 'k', filePath: 'k.png', time: '100' }];
  let list = [{ id: '1', pictureId: 'p1' }];
  mockPlatform({ [album]: () => ({ data: { list } }) });
  renderPage(WatermarkCameraHistoryRecords, { routerFrom: 'ReceiptEdit' });
  await waitFor(() => expect(screen.getAllByRole('checkbox')).toHaveLength(2));
  screen.getAllByRole('checkbox').forEach((box) => fireEvent.click(box));
  await screen.findByText('提交（2）');
  // The list reloads, and the other photo is now on a later page.
  [kept, list] = [[], []];
  await act(() => jest.advanceTimersByTimeAsync(3000));
  fireEvent.click(await screen.findByText('提交（1）'));
  expect(handed).toMatchObject([{ pictureId: 'p1' }]);
  jest.useRealTimers();
});
