import { DeviceEventEmitter, NativeModules } from 'react-native';

import { openMessageSocket } from './messageSocket';

test('after a line that did not open in time the next one is tried, though Android cannot close it', async () => {
  const lines: number[] = [];
  const tell = (name: string, id: number, more?: object) => DeviceEventEmitter.emit(name, { id, ...more });
  const connected = Buffer.from('CONNECTED\nversion:1.2\n\n\0').toString('base64');
  Object.assign(NativeModules.WebSocketModule as object, {
    connect: (_address: string, _protocols: string[], _options: object, id: number) => lines.push(id),
    close() {},
    sendBinary: (_frame: string, id: number) => tell('websocketMessage', id, { type: 'binary', data: connected }),
  });
  jest.useFakeTimers();
  const events: string[] = [];
  const socket = openMessageSocket(
    'https://platform/socket',
    () => events.push('connected'),
    () => events.push('closed'),
  );
  await jest.advanceTimersByTimeAsync(30_000);
  expect({ events, lines: lines.length }).toEqual({ events: ['closed'], lines: 2 });

  // The first one comes after all.
  lines.forEach((id) => tell('websocketOpen', id));
  expect(events).toEqual(['closed', 'connected']);
  expect(socket.connected).toBe(true);
});
