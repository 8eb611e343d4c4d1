/*
 * Runs the uploads of stored photos against a fake phone and a fake platform. Host events, a
 * visibility change or a login start the sending, and the tests then compare the photos left in
 * storedPhotos with the requests that were made. The upload maps in photoSending live as long as
 * the module, so each test needs photo paths of its own: a path that was already sent would get
 * its old result without a new request.
 */
import { waitFor } from '@testing-library/react';
import dayjs from 'dayjs';

import { config } from '@/app/config';
import { mockHost, sendHostEvent, type WatermarkPhotoRecord } from '@/app/host';
import { AsyncStorage, cache } from '@/app/storage';
import { store } from '@/app/stores';
import { mockPlatform, paths } from '@/test';

import { startOfflinePhotoUploads } from './offlinePhotos';
import { createUploadLimiter, sendPhoto } from './photoSending';

const uploadPath = `${paths.files.upload}upload`;
const registerPath = paths.supply.addDriverPictureInfo;
const takenAt = dayjs('2026-12-23 08:05:09');
/**
 * The id is also the path, and filePart returns the path unchanged, so a request shows which photo
 * it carries. There is no userId, so such a photo counts as the user's own only while no user id
 * is stored.
 */
const createPhoto = (imageId: string): WatermarkPhotoRecord => {
  const fields = { lat: 25, lng: 102, address: '昆明', carNum: '云A12345' };
  return { ...fields, imageId, filePath: imageId, time: String(takenAt.unix()) };
};

let storedPhotos: WatermarkPhotoRecord[];
/** Photos that the platform refuses. */
let refusedIds: string[];
let unsubscribe: () => void;

beforeEach(() => {
  AsyncStorage.setItem(cache.TOKEN_ID, 'T');
  mockHost({
    filePart: async (path) => path as never,
    DataModule: {
      getAllWater: (callback) => callback(JSON.stringify(storedPhotos)),
      async uploadWaterSuccess(json) {
        const uploadedPhotos = JSON.parse(json) as (WatermarkPhotoRecord & { status: string })[];
        // Only photos reported with the status success leave the list, so a photo that stays here
        // was not confirmed.
        storedPhotos = storedPhotos.filter(
          (photo) => !uploadedPhotos.some(({ imageId, status }) => imageId === photo.imageId && status === 'success'),
        );
      },
    },
  });
  unsubscribe = startOfflinePhotoUploads();
});
afterEach(() => {
  unsubscribe();
  jest.useRealTimers();
});

const getStoredIds = () => storedPhotos.map(({ imageId }) => imageId);

function mockUploads() {
  return mockPlatform({
    [uploadPath]: ({ file }) => (file === 'broken' ? new Error('offline') : { data: { localId: file } }),
    [registerPath]: ({ pictureId }) => ({ success: !refusedIds.includes(String(pictureId)) }),
  });
}

test('photos stay on the phone until the platform has them', async () => {
  [storedPhotos, refusedIds] = [['a', 'b', 'broken'].map(createPhoto), ['b']];
  const { requests } = mockUploads();
  sendHostEvent('APP_NET_CONNECT');
  await waitFor(() => expect(getStoredIds()).toEqual(['b', 'broken']));
  // The time makes a round trip: createPhoto turns 08:05:09 into Unix seconds, and formatPhotoTime
  // turns them back. Both use the local time zone, so the result doesn't depend on the machine.
  expect(requests.find(([path]) => path === registerPath)?.[1]).toEqual({
    lat: 25,
    lgt: 102,
    pictureId: 'a',
    uploadTime: '2026-12-23 08:05:09',
    address: '昆明',
    carNo: '云A12345',
  });

  // The platform already has the file of the refused photo. Uploading it again on a mobile network would cost the user
  // money.
  refusedIds = [];
  sendHostEvent('APP_NET_CONNECT');
  await waitFor(() => expect(getStoredIds()).toEqual(['broken']));
  expect(requests.filter(([path, { file }]) => path === uploadPath && file === 'b')).toHaveLength(1);

  mockPlatform({ [uploadPath]: { data: { localId: 'whole' } } });
  // Unlike the network event, a return to the app sends nothing while the host is empty.
  config.host = 'https://platform/';
  // The user returns to the app.
  document.dispatchEvent(new Event('visibilitychange'));
  await waitFor(() => expect(getStoredIds()).toEqual([]));
});

test('an empty batch, or one in which every photo is refused, does not stop the next one', async () => {
  for (const batch of [['c'], []]) {
    [storedPhotos, refusedIds] = [batch.map(createPhoto), ['c']];
    const { requests } = mockUploads();
    sendHostEvent('APP_NET_CONNECT');
    await waitFor(() => expect(requests.filter(([path]) => path === registerPath)).toHaveLength(1));
  }
  // This photo could not arrive if an earlier batch had left isSending set.
  [storedPhotos, refusedIds] = [[createPhoto('d')], []];
  sendHostEvent('APP_NET_CONNECT');
  await waitFor(() => expect(getStoredIds()).toEqual([]));
});

test('photos of another user stay on the phone until that user logs in', async () => {
  const setStoredUser = (userId: string) => AsyncStorage.setItem(cache.USER_INFO, { userId });
  setStoredUser('U2');
  [storedPhotos, refusedIds] = [['U1', 'U2'].map((userId) => ({ ...createPhoto(userId), userId })), []];
  let sendReply = () => {};
  const lateReply = new Promise<object>((resolve) => (sendReply = () => resolve({ data: { localId: 'late' } })));
  const { requests } = mockUploads();
  sendHostEvent('APP_NET_CONNECT');
  await waitFor(() => expect(getStoredIds()).toEqual(['U1']));

  // The other user logs in, and logs out again during the upload.
  setStoredUser('U1');
  mockPlatform({ [uploadPath]: () => lateReply });
  sendHostEvent('APP_NET_CONNECT');
  setStoredUser('U2');
  sendReply();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(getStoredIds()).toEqual(['U1']);
  expect(requests.filter(([path]) => path === registerPath)).toHaveLength(1);
});

test('sends a failed photo again when the network is back, and a stored photo when its user logs in', async () => {
  [storedPhotos, refusedIds] = [[createPhoto('g')], []];
  let sendFailure = () => {};
  const lateFailure = new Promise<Error>((resolve) => (sendFailure = () => resolve(new Error('offline'))));
  const replies: unknown[] = [lateFailure, { data: { localId: 'g' } }];
  const { requests } = mockPlatform({ [uploadPath]: () => replies.shift() as object, [registerPath]: {} });
  void sendPhoto(createPhoto('g'));
  await waitFor(() => expect(requests).toHaveLength(1));
  // The first upload is still open here. Whether sendPhoto still finds it or it has just been
  // removed after its failure, one more upload follows and takes the second reply.
  sendHostEvent('APP_NET_CONNECT');
  sendFailure();
  await waitFor(() => expect(getStoredIds()).toEqual([]));

  config.host = 'https://platform/';
  mockUploads();
  storedPhotos = [{ ...createPhoto('h'), userId: 'U3' }];
  const user = { userId: 'U3' };
  // The change of user starts the sending before the next line stores the user. That still works,
  // because sendStoredPhotos waits for the token before it compares user ids.
  store.userStore.setUserBaseInfo(user);
  AsyncStorage.setItem(cache.USER_INFO, user);
  await waitFor(() => expect(getStoredIds()).toEqual([]));
});

test('sends stored photos one by one, or two at once if one hangs', async () => {
  [storedPhotos, refusedIds] = [['i', 'j', 'k', 'l'].map(createPhoto), []];
  const resolvers: (() => void)[] = [];
  const { requests } = mockPlatform({
    [uploadPath]: ({ file }) => new Promise((resolve) => resolvers.push(() => resolve({ data: { localId: file } }))),
    [registerPath]: {},
  });
  jest.useFakeTimers();
  sendHostEvent('APP_NET_CONNECT');
  const waitAndGetSentFiles = async (seconds: number) => {
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    return requests.flatMap(([path, { file }]) => (path === uploadPath ? [file] : []));
  };
  // The limiter gives i 15 s. At 14 s it still waits, and at 16 s j has started although i hangs.
  expect(await waitAndGetSentFiles(14)).toEqual(['i']);
  expect(await waitAndGetSentFiles(2)).toEqual(['i', 'j']);
  // After j's own 15 s there are two open uploads, so the limiter now waits until one of them
  // ends, however long that takes.
  expect(await waitAndGetSentFiles(60)).toEqual(['i', 'j']);
  // A new photo does not have to wait.
  void sendPhoto(createPhoto('new'));
  expect(await waitAndGetSentFiles(1)).toEqual(['i', 'j', 'new']);
  // The resolvers are in the order of sending: i, j, new, k, l. The end of j frees a slot for k.
  resolvers[1]();
  expect(await waitAndGetSentFiles(1)).toEqual(['i', 'j', 'new', 'k']);
  resolvers[3]();
  expect(await waitAndGetSentFiles(1)).toEqual(['i', 'j', 'new', 'k', 'l']);
  // The replies to j and k are sent a second time here, which has no effect on a settled promise.
  for (const sendReply of resolvers) sendReply();
  await waitAndGetSentFiles(1);
  expect(getStoredIds()).toEqual([]);
});

test.each([60, 160])('all photos arrive, even if they share the connection and each needs %i s', async (seconds) => {
  // The ids contain the duration, because both runs share the upload maps.
  const photos = Array.from({ length: 7 }, (_, index) => createPhoto(`${seconds}-${index}`));
  [storedPhotos, refusedIds] = [photos.slice(0, 4), []];
  const uploads: { secondsLeft: number; sendReply: () => void }[] = [];
  const { requests } = mockPlatform({
    [uploadPath]: ({ file }) =>
      new Promise((resolve) =>
        uploads.push({ secondsLeft: seconds, sendReply: () => resolve({ data: { localId: `${file}` } }) }),
      ),
    [registerPath]: {},
  });
  jest.useFakeTimers();
  sendHostEvent('APP_NET_CONNECT');
  async function sendNewPhotos() {
    const waitForNextSlot = createUploadLimiter();
    for (const photo of photos.slice(4)) await waitForNextSlot(sendPhoto(photo));
  }
  void sendNewPhotos();
  // Seven uploads need 7 × 60 = 420 s or 7 × 160 = 1120 s of the whole connection. The extra 60 s
  // leave room for idle moments and for rounding to steps of 5 s.
  for (let elapsedSeconds = 0; elapsedSeconds < seconds * 7 + 60; elapsedSeconds += 5) {
    await jest.advanceTimersByTimeAsync(5000);
    const activeUploads = uploads.filter(({ secondsLeft }) => secondsLeft > 0);
    for (const upload of activeUploads) {
      // Active uploads share each step of 5 s equally. The stored and the new photos each have a
      // limiter of their own, so up to four uploads run at once, and each then advances by 1.25 s.
      upload.secondsLeft -= 5 / activeUploads.length;
      if (upload.secondsLeft <= 0) upload.sendReply();
    }
  }
  await jest.advanceTimersByTimeAsync(1000);
  const registeredIds = requests.flatMap(([path, { pictureId }]) => (path === registerPath ? [pictureId] : []));
  expect(registeredIds.sort()).toEqual(photos.map(({ imageId }) => imageId));
});

test('a photo that is stored while others are being sent is sent after them, and each photo is sent only once', async () => {
  [storedPhotos, refusedIds] = [[createPhoto('e')], []];
  let sendReply = () => {};
  // Holds back the reply to the first record, so that the batch is still running when f is stored.
  const lateReply = new Promise<object>((resolve) => (sendReply = () => resolve({})));
  mockUploads();
  const { requests } = mockPlatform({ [registerPath]: () => lateReply });
  sendHostEvent('APP_NET_CONNECT');
  await waitFor(() => expect(requests.some(([path]) => path === registerPath)).toBe(true));
  storedPhotos = [...storedPhotos, createPhoto('f')];
  // isSending is still true, so this event only sets needsSending. The loop then makes a second
  // pass, which loads f.
  sendHostEvent('APP_NET_CONNECT');
  // The camera page also sends one of these photos.
  void sendPhoto(createPhoto('e'));
  sendReply();
  await waitFor(() => expect(getStoredIds()).toEqual([]));
  expect(requests.filter(([path]) => path === registerPath).map(([, { pictureId }]) => pictureId)).toEqual(['e', 'f']);
});
