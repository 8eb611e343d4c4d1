/*
 * Runs the adapter in fake time against a simulated phone network that sends five requests at a
 * time. The simulation replaces the native `sendRequest` and `abortRequest`, and answers through
 * the same device events that React Native's HTTP client listens to. One test lets background
 * requests hang and checks that the awaited request gets through once they are cancelled; the
 * other checks that mere slowness cancels nothing.
 */
import { DeviceEventEmitter, NativeModules } from 'react-native';

import { runAsRefetch, runInBackground, withoutErrorTip } from '@/app/navigation';
import { createCashierRequest } from '@/cashier-desk/request';

import { fetchGet, priorityAdapter, uploadImage } from '.';

const cashierClient = createCashierRequest(
  { baseUrl: 'https://platform', token: 'T', adapter: priorityAdapter },
  { appVersion: '', appType: '' },
);

type NetworkCall = { id: number; url: string; startedAt?: number };

/**
 * Behaves like Android's HTTP client: it sends five requests at a time, and a cancelled request makes room for the next
 * one.
 */
function mockNetworking(getDurationMs: (url: string) => number) {
  // The order matters: the first five calls are being sent, the rest are queued. Removing one
  // moves the sixth up.
  const calls: NetworkCall[] = [];
  const emit = (name: string, ...values: unknown[]) => DeviceEventEmitter.emit(name, values);
  const removeCall = (id: number) =>
    calls.splice(
      calls.findIndex((call) => call.id === id),
      1,
    );
  const sendReplies = () =>
    calls.slice(0, 5).forEach((call) => {
      // The duration counts from the moment a call gets one of the five places, not from
      // `sendRequest`.
      call.startedAt ??= Date.now();
      if (Date.now() - call.startedAt < getDurationMs(call.url)) return;
      removeCall(call.id);
      emit('didReceiveNetworkResponse', call.id, 200, {}, '');
      emit('didReceiveNetworkData', call.id, '{"success":true,"data":{}}');
      emit('didCompleteNetworkResponse', call.id, null, false);
    });
  Object.assign(NativeModules.Networking as object, {
    sendRequest: (_method: string, url: string, id: number) => calls.push({ id, url }),
    abortRequest: removeCall,
  });
  setInterval(sendReplies, 20);
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const requestNews = () => Array.from({ length: 11 }, () => runInBackground(() => fetchGet('news')));

test.each([
  ['a tap', () => fetchGet('awaited')],
  [
    'loading the home page or the result of a fuel payment',
    () => runAsRefetch(() => withoutErrorTip(() => fetchGet('awaited'))),
  ],
  ['a payment', () => cashierClient.post('awaited')],
  ['a photo upload', () => uploadImage('awaited', 'file:///a.png')],
])('if the network hangs, %s does not wait for background requests', async (_, sendRequest) => {
  // `first` ends at about 3 s, so the check 8 s after the awaited request still sees progress. The
  // next one, at about 16.1 s, sees none and cancels the news. The awaited request then needs 100
  // ms, within the 17.1 s that pass in total.
  const durations = { first: 3000, news: Infinity, awaited: 100 };
  mockNetworking((url) => durations[url.split('/').at(-1) as keyof typeof durations]);
  const firstReply = runInBackground(() => fetchGet('first'));
  const newsReplies = Promise.allSettled(requestNews());
  await jest.advanceTimersByTimeAsync(100);
  const reply = sendRequest();
  await jest.advanceTimersByTimeAsync(17_000);
  expect(await Promise.all([firstReply, reply])).toMatchObject([{ success: true }, { success: true }]);
  expect((await newsReplies).every(({ status }) => status === 'rejected')).toBe(true);
});

test('if the network is slow, every request still gets its reply', async () => {
  // Twelve requests in groups of five end at about 7, 14 and 21 s. Some request ends in each
  // 8-second interval, so nothing is cancelled.
  mockNetworking(() => 7000);
  const replies = Promise.all([...requestNews(), fetchGet('awaited')]);
  await jest.advanceTimersByTimeAsync(22_000);
  expect(await replies).toHaveLength(12);
});
