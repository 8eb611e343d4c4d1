/*
 * Puts a fake queue in place of the native networking module, so that requests sent with `quietly`
 * never get a reply. A later request without `quietly` must still succeed, which takes the removal
 * of requests queued before it.
 */
import { DeviceEventEmitter, NativeModules } from 'react-native';

import { quietly } from '@/app/navigation';

import { fetchGet } from '.';

test('where the network hangs, who taps does not wait behind what the app has asked by itself', async () => {
  // Like Android's own client: five at a time, and what is called back gives its place away.
  const requests: { id: number; isHis: boolean }[] = [];
  const tell = (name: string, ...values: unknown[]) => DeviceEventEmitter.emit(name, values);
  // Only the first five places are served. With eleven quiet requests ahead, `grab` stands
  // twelfth, so at least seven must be aborted before it gets a reply.
  const answer = () =>
    requests.slice(0, 5).forEach(({ id, isHis }) => {
      if (!isHis) return;
      tell('didReceiveNetworkResponse', id, 200, {}, '');
      tell('didReceiveNetworkData', id, '{"success":true}');
      tell('didCompleteNetworkResponse', id, null, false);
    });
  Object.assign(NativeModules.Networking as object, {
    sendRequest: (_method: string, url: string, id: number) => requests.push({ id, isHis: url.includes('grab') }),
    abortRequest: (id: number) =>
      requests.splice(
        requests.findIndex((one) => one.id === id),
        1,
      ),
  });
  const own = Array.from({ length: 11 }, () => quietly(() => fetchGet('news')));
  // Collected before the wait below, so that quiet requests that reject meanwhile already have a
  // handler.
  const lost = Promise.allSettled(own);
  const begun = Date.now();
  const timer = setInterval(answer, 20);
  expect(await fetchGet('grab')).toMatchObject({ success: true });
  clearInterval(timer);
  expect(Date.now() - begun).toBeLessThan(2000);
  expect((await lost).every(({ status }) => status === 'rejected')).toBe(true);
});
