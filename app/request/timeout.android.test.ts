import { DeviceEventEmitter, NativeModules } from 'react-native';

import { msg } from '@/app/navigation';

import { fetchGet } from '.';

test('a request that Android has given up is told as a time-out, though the phone speaks of an error', async () => {
  const tips: unknown[] = [];
  msg.on('app:tip', ({ text }) => tips.push(text));
  const sendRequest = (_method: string, _url: string, id: number) =>
    setTimeout(() => DeviceEventEmitter.emit('didCompleteNetworkResponse', [id, 'timeout']));
  Object.assign(NativeModules.Networking as object, { sendRequest });
  await expect(fetchGet('x')).rejects.toThrow();
  expect(tips).toEqual(['接口请求超时，请刷新页面重试！']);
});
