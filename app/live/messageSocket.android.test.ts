import { DeviceEventEmitter, NativeModules } from 'react-native';

import { openMessageSocket } from './messageSocket';

const tell = (name: string, id: number, more?: object) => DeviceEventEmitter.emit(name, { id, ...more });

test('phones that lose their connection in the same second reconnect at different times', async () => {
  jest.useFakeTimers();
  const tries: Record<number, number> = {};
  Object.assign(NativeModules.WebSocketModule as object, {
    connect(_address: string, _protocols: string[], _options: object, id: number) {
      const second = Math.floor(performance.now() / 1000);
      tries[second] = (tries[second] ?? 0) + 1;
      setTimeout(() => tell('websocketFailed', id, { message: 'The server is starting' }));
    },
  });
  const phones = Array.from({ length: 100 }, () => openMessageSocket('https://platform/socket', jest.fn(), jest.fn()));
  await jest.advanceTimersByTimeAsync(600_000);
  phones.forEach((phone) => phone.close());

  const [together, ...again] = Object.values(tries);
  expect(together).toBe(100);
  expect(again.reduce((sum, number) => sum + number)).toBeGreaterThan(300);
  expect(Math.max(...again)).toBeLessThan(20);
});

test("opens another connection if the first one does not open in time, even though Android can't close the first", async () => {
  const lines: number[] = [];
  const connected = Buffer.from('CONNECTED\nversion:1.2\n\n\0').toString('base64');
  Object.assign(NativeModules.WebSocketModule as object, {
    connect: (_address: string, _protocols: string[], _options: object, id: number) => lines.push(id),
    close() {},
    sendBinary: (_frame: string, id: number) => tell('websocketMessage', id, { type: 'binary', data: connected }),
  });
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(0);
  const events: string[] = [];
  const socket = openMessageSocket(
    'https://platform/socket',
    () => events.push('connected'),
    () => events.push('closed'),
  );
  await jest.advanceTimersByTimeAsync(30_000);
  expect({ events, lines: lines.length }).toEqual({ events: ['closed'], lines: 2 });

  // The first connection opens after all.
  lines.forEach((id) => tell('websocketOpen', id));
  expect(events).toEqual(['closed', 'connected']);
  expect(socket.connected).toBe(true);
});
