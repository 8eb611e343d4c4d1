/*
 * Replaces Android's native WebSocket module with a fake, and checks how the message socket
 * reconnects. Fake timers let minutes pass at once, and events reach the client through
 * DeviceEventEmitter with the id of their connection.
 */
import { DeviceEventEmitter, NativeModules } from 'react-native';

import { openMessageSocket } from './messageSocket';

const emitSocketEvent = (name: string, id: number, payload?: object) =>
  DeviceEventEmitter.emit(name, { id, ...payload });

test('phones that lose their connection in the same second reconnect at different times', async () => {
  jest.useFakeTimers();
  const attemptsBySecond: Record<number, number> = {};
  Object.assign(NativeModules.WebSocketModule as object, {
    connect(_url: string, _protocols: string[], _options: object, id: number) {
      const second = Math.floor(performance.now() / 1000);
      attemptsBySecond[second] = (attemptsBySecond[second] ?? 0) + 1;
      setTimeout(() => emitSocketEvent('websocketFailed', id, { message: 'The server is starting' }));
    },
  });
  const sockets = Array.from({ length: 100 }, () => openMessageSocket('https://platform/socket', jest.fn(), jest.fn()));
  await jest.advanceTimersByTimeAsync(600_000);
  sockets.forEach((socket) => socket.close());

  // Number keys come in ascending order, so the first count belongs to the second in which all
  // sockets were opened. Each socket draws its own delay: one that draws 60 s tries again after
  // 60, 180, 300, 420 and 540 s.
  const [firstCount, ...laterCounts] = Object.values(attemptsBySecond);
  expect(firstCount).toBe(100);
  expect(laterCounts.reduce((total, count) => total + count)).toBeGreaterThan(300);
  expect(Math.max(...laterCounts)).toBeLessThan(20);
});

test("opens another connection if the first one does not open in time, even though Android can't close the first", async () => {
  const connectionIds: number[] = [];
  const connectedFrame = Buffer.from('CONNECTED\nversion:1.2\n\n\0').toString('base64');
  Object.assign(NativeModules.WebSocketModule as object, {
    connect: (_url: string, _protocols: string[], _options: object, id: number) => connectionIds.push(id),
    // Reports nothing back, so the client has to give up on the connection by itself.
    close() {},
    sendBinary: (_frame: string, id: number) =>
      emitSocketEvent('websocketMessage', id, { type: 'binary', data: connectedFrame }),
  });
  jest.useFakeTimers();
  // Makes the reconnect delay exactly 5 s. The first connection times out after 20 s, so the
  // second starts at 25 s, within the 30 s below.
  jest.spyOn(Math, 'random').mockReturnValue(0);
  const events: string[] = [];
  const socket = openMessageSocket(
    'https://platform/socket',
    () => events.push('connected'),
    () => events.push('closed'),
  );
  await jest.advanceTimersByTimeAsync(30_000);
  expect({ events, connections: connectionIds.length }).toEqual({ events: ['closed'], connections: 2 });

  // The first connection opens after all.
  connectionIds.forEach((id) => emitSocketEvent('websocketOpen', id));
  // The first connection has been discarded, so only the second one reports that it is connected.
  expect(events).toEqual(['closed', 'connected']);
  expect(socket.connected).toBe(true);
});
