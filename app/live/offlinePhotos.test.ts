import { waitFor } from '@testing-library/react';
import dayjs from 'dayjs';

import { config } from '@/app/config';
import { mockHost, sendHostEvent, type WaterPhotoRecord } from '@/app/host';
import { AsyncStorage, cache } from '@/app/storage';
import { store } from '@/app/stores';
import { mockPlatform, paths } from '@/test';

import { watchOfflinePhotos } from './offlinePhotos';
import { createUploadQueue, sendPhoto } from './photoSending';

const upload = `${paths.files.upload}upload`;
const register = paths.supply.addDriverPictureInfo;
const taken = dayjs('2026-12-23 08:05:09');
const photo = (imageId: string): WaterPhotoRecord => {
  const place = { lat: 25, lng: 102, address: '昆明', carNum: '云A12345' };
  return { ...place, imageId, filePath: imageId, time: String(taken.unix()) };
};

let kept: WaterPhotoRecord[];
/** Photos that the platform refuses. */
let refused: string[];
let stop: () => void;

beforeEach(() => {
  AsyncStorage.setItem(cache.TOKEN_ID, 'T');
  mockHost({
    filePart: async (path) => path as never,
    DataModule: {
      getAllWater: (tell) => tell(JSON.stringify(kept)),
      async uploadWaterSuccess(json) {
        const sent = JSON.parse(json) as (WaterPhotoRecord & { status: string })[];
        kept = kept.filter(
          (waterPhotoRecord) =>
            !sent.some(({ imageId, status }) => imageId === waterPhotoRecord.imageId && status === 'success'),
        );
      },
    },
  });
  stop = watchOfflinePhotos();
});
afterEach(() => {
  stop();
  jest.useRealTimers();
});

const left = () => kept.map(({ imageId }) => imageId);

function takeAll() {
  return mockPlatform({
    [upload]: ({ file }) => (file === 'broken' ? new Error('offline') : { data: { localId: file } }),
    [register]: ({ pictureId }) => ({ success: !refused.includes(String(pictureId)) }),
  });
}

test('photos stay on the phone until the platform has them', async () => {
  [kept, refused] = [['a', 'b', 'broken'].map(photo), ['b']];
  const { requests } = takeAll();
  sendHostEvent('APP_NET_CONNECT');
  await waitFor(() => expect(left()).toEqual(['b', 'broken']));
  expect(requests.find(([path]) => path === register)?.[1]).toEqual({
    lat: 25,
    lgt: 102,
    pictureId: 'a',
    uploadTime: '2026-12-23 08:05:09',
    address: '昆明',
    carNo: '云A12345',
  });

  // The platform already has the file of the refused photo. Uploading it again on a mobile network would cost the user
  // money.
  refused = [];
  sendHostEvent('APP_NET_CONNECT');
  await waitFor(() => expect(left()).toEqual(['broken']));
  expect(requests.filter(([path, { file }]) => path === upload && file === 'b')).toHaveLength(1);

  mockPlatform({ [upload]: { data: { localId: 'whole' } } });
  config.host = 'https://platform/';
  // The user returns to the app.
  document.dispatchEvent(new Event('visibilitychange'));
  await waitFor(() => expect(left()).toEqual([]));
});

test('an empty batch, or one in which every photo is refused, does not stop the next one', async () => {
  for (const batch of [['c'], []]) {
    [kept, refused] = [batch.map(photo), ['c']];
    const { requests } = takeAll();
    sendHostEvent('APP_NET_CONNECT');
    await waitFor(() => expect(requests.filter(([path]) => path === register)).toHaveLength(1));
  }
  [kept, refused] = [[photo('d')], []];
  sendHostEvent('APP_NET_CONNECT');
  await waitFor(() => expect(left()).toEqual([]));
});

test('photos of another user stay on the phone until that user logs in', async () => {
  const login = (userId: string) => AsyncStorage.setItem(cache.USER_INFO, { userId });
  login('U2');
  [kept, refused] = [['U1', 'U2'].map((userId) => ({ ...photo(userId), userId })), []];
  let arrive = () => {};
  const slow = new Promise<object>((resolve) => (arrive = () => resolve({ data: { localId: 'late' } })));
  const { requests } = takeAll();
  sendHostEvent('APP_NET_CONNECT');
  await waitFor(() => expect(left()).toEqual(['U1']));

  // The other user logs in, and logs out again during the upload.
  login('U1');
  mockPlatform({ [upload]: () => slow });
  sendHostEvent('APP_NET_CONNECT');
  login('U2');
  arrive();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(left()).toEqual(['U1']);
  expect(requests.filter(([path]) => path === register)).toHaveLength(1);
});

test('sends a failed photo again when the network is back, and a stored photo when its user logs in', async () => {
  [kept, refused] = [[photo('g')], []];
  let fail = () => {};
  const broken = new Promise<Error>((resolve) => (fail = () => resolve(new Error('offline'))));
  const answers: unknown[] = [broken, { data: { localId: 'g' } }];
  const { requests } = mockPlatform({ [upload]: () => answers.shift() as object, [register]: {} });
  void sendPhoto(photo('g'));
  await waitFor(() => expect(requests).toHaveLength(1));
  sendHostEvent('APP_NET_CONNECT');
  fail();
  await waitFor(() => expect(left()).toEqual([]));

  config.host = 'https://platform/';
  takeAll();
  kept = [{ ...photo('h'), userId: 'U3' }];
  const user = { userId: 'U3' };
  store.userStore.setUserBaseInfo(user);
  AsyncStorage.setItem(cache.USER_INFO, user);
  await waitFor(() => expect(left()).toEqual([]));
});

test('sends stored photos one by one, or two at once if one hangs', async () => {
  [kept, refused] = [['i', 'j', 'k', 'l'].map(photo), []];
  const arrivals: (() => void)[] = [];
  const { requests } = mockPlatform({
    [upload]: ({ file }) => new Promise((resolve) => arrivals.push(() => resolve({ data: { localId: file } }))),
    [register]: {},
  });
  jest.useFakeTimers();
  sendHostEvent('APP_NET_CONNECT');
  const sent = async (seconds: number) => {
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    return requests.flatMap(([path, { file }]) => (path === upload ? [file] : []));
  };
  expect(await sent(14)).toEqual(['i']);
  expect(await sent(2)).toEqual(['i', 'j']);
  expect(await sent(60)).toEqual(['i', 'j']);
  // A new photo does not have to wait.
  void sendPhoto(photo('new'));
  expect(await sent(1)).toEqual(['i', 'j', 'new']);
  arrivals[1]();
  expect(await sent(1)).toEqual(['i', 'j', 'new', 'k']);
  arrivals[3]();
  expect(await sent(1)).toEqual(['i', 'j', 'new', 'k', 'l']);
  for (const arrive of arrivals) arrive();
  await sent(1);
  expect(left()).toEqual([]);
});

test.each([60, 160])('all photos arrive, even if they share the connection and each needs %i s', async (seconds) => {
  const all = Array.from({ length: 7 }, (_, index) => photo(`${seconds}-${index}`));
  [kept, refused] = [all.slice(0, 4), []];
  const sent: { left: number; arrive: () => void }[] = [];
  const { requests } = mockPlatform({
    [upload]: ({ file }) =>
      new Promise((resolve) => sent.push({ left: seconds, arrive: () => resolve({ data: { localId: `${file}` } }) })),
    [register]: {},
  });
  jest.useFakeTimers();
  sendHostEvent('APP_NET_CONNECT');
  async function takeNew() {
    const untilNext = createUploadQueue();
    for (const one of all.slice(4)) await untilNext(sendPhoto(one));
  }
  void takeNew();
  for (let passed = 0; passed < seconds * 7 + 60; passed += 5) {
    await jest.advanceTimersByTimeAsync(5000);
    const onLine = sent.filter(({ left }) => left > 0);
    for (const one of onLine) {
      one.left -= 5 / onLine.length;
      if (one.left <= 0) one.arrive();
    }
  }
  await jest.advanceTimersByTimeAsync(1000);
  const arrived = requests.flatMap(([path, { pictureId }]) => (path === register ? [pictureId] : []));
  expect(arrived.sort()).toEqual(all.map(({ imageId }) => imageId));
});

test('a photo that is stored while others are being sent is sent after them, and each photo is sent only once', async () => {
  [kept, refused] = [[photo('e')], []];
  let arrive = () => {};
  const slow = new Promise<object>((resolve) => (arrive = () => resolve({})));
  takeAll();
  const { requests } = mockPlatform({ [register]: () => slow });
  sendHostEvent('APP_NET_CONNECT');
  await waitFor(() => expect(requests.some(([path]) => path === register)).toBe(true));
  kept = [...kept, photo('f')];
  sendHostEvent('APP_NET_CONNECT');
  // The camera page also sends one of these photos.
  void sendPhoto(photo('e'));
  arrive();
  await waitFor(() => expect(left()).toEqual([]));
  expect(requests.filter(([path]) => path === register).map(([, { pictureId }]) => pictureId)).toEqual(['e', 'f']);
});
