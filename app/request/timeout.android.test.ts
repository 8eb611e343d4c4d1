/*
 * Checks that `fetchGet` rejects and shows exactly one toast, about a timeout, when the native
 * networking module completes a request with the error text "timeout".
 */
import { DeviceEventEmitter, NativeModules } from 'react-native';

import { msg } from '@/app/navigation';

import { fetchGet } from '.';

test('reports a timeout on Android as a timeout, even though the phone calls it a network error', async () => {
  const toasts: unknown[] = [];
  msg.on('app:tip', ({ text }) => toasts.push(text));
  // The event carries the request's own id, so it settles this request.
  const sendRequest = (_method: string, _url: string, id: number) =>
    setTimeout(() => DeviceEventEmitter.emit('didCompleteNetworkResponse', [id, 'timeout']));
  Object.assign(NativeModules.Networking as object, { sendRequest });
  await expect(fetchGet('x')).rejects.toThrow();
  expect(toasts).toEqual(['接口请求超时，请刷新页面重试！']);
});
