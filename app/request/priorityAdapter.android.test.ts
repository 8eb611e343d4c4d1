import { DeviceEventEmitter, NativeModules } from 'react-native';

import { runAsRefetch, runInBackground, withoutErrorTip } from '@/app/navigation';
import { createCashierRequest } from '@/cashier-desk/request';

import { fetchGet, priorityAdapter, uploadImage } from '.';

const desk = createCashierRequest(
  { baseUrl: 'https://platform', token: 'T', adapter: priorityAdapter },
  { appVersion: '', appType: '' },
);

type Call = { id: number; url: string; begun?: number };

/**
 * Behaves like Android's HTTP client: it sends five requests at a time, and a cancelled request makes room for the next
 * one.
 */
function android(millisecondsFor: (url: string) => number) {
  const calls: Call[] = [];
  const tell = (name: string, ...values: unknown[]) => DeviceEventEmitter.emit(name, values);
  const drop = (id: number) =>
    calls.splice(
      calls.findIndex((call) => call.id === id),
      1,
    );
  const answer = () =>
    calls.slice(0, 5).forEach((call) => {
      call.begun ??= Date.now();
      if (Date.now() - call.begun < millisecondsFor(call.url)) return;
      drop(call.id);
      tell('didReceiveNetworkResponse', call.id, 200, {}, '');
      tell('didReceiveNetworkData', call.id, '{"success":true,"data":{}}');
      tell('didCompleteNetworkResponse', call.id, null, false);
    });
  Object.assign(NativeModules.Networking as object, {
    sendRequest: (_method: string, url: string, id: number) => calls.push({ id, url }),
    abortRequest: drop,
  });
  setInterval(answer, 20);
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const news = () => Array.from({ length: 11 }, () => runInBackground(() => fetchGet('news')));

test.each([
  ['a tap', () => fetchGet('awaited')],
  [
    'loading the home page or the result of a fuel payment',
    () => runAsRefetch(() => withoutErrorTip(() => fetchGet('awaited'))),
  ],
  ['a payment', () => desk.post('awaited')],
  ['a photo upload', () => uploadImage('awaited', 'file:///a.png')],
])('if the network hangs, %s does not wait for background requests', async (_, ask) => {
  const times = { first: 3000, news: Infinity, awaited: 100 };
  android((url) => times[url.split('/').at(-1) as keyof typeof times]);
  const first = runInBackground(() => fetchGet('first'));
  const lost = Promise.allSettled(news());
  await jest.advanceTimersByTimeAsync(100);
  const reply = ask();
  await jest.advanceTimersByTimeAsync(17_000);
  expect(await Promise.all([first, reply])).toMatchObject([{ success: true }, { success: true }]);
  expect((await lost).every(({ status }) => status === 'rejected')).toBe(true);
});

test('if the network is slow, every request still gets its reply', async () => {
  android(() => 7000);
  const all = Promise.all([...news(), fetchGet('awaited')]);
  await jest.advanceTimersByTimeAsync(22_000);
  expect(await all).toHaveLength(12);
});
