import { Client, ReconnectionTimeMode } from '@stomp/stompjs';
import { Platform } from 'react-native';

export type MessageSocket = {
  readonly connected: boolean;
  subscribe(topic: string, onMessage: (body: string) => void): void;
  close(): void;
};

// Milliseconds between heartbeats. Shorter intervals would cost more battery, but proxies close the connection after a
// minute of silence.
const heartbeatIntervalMs = 50_000;

/**
 * Connects to the platform's message socket, and reconnects whenever the connection breaks. `onClosed` is also called
 * if the socket could not open.
 */
export function openMessageSocket(url: string, onConnected: () => void, onClosed: () => void): MessageSocket {
  const client = new Client({
    brokerURL: url.replace(/^http/, 'ws'),
    connectionTimeout: 20_000,
    heartbeatIncoming: heartbeatIntervalMs,
    heartbeatOutgoing: heartbeatIntervalMs,
    // Android can't close a connection that is still opening, and never reports that it has closed. So the client must
    // not wait for this report.
    discardWebsocketOnCommFailure: true,
    // When a server restarts, all phones are disconnected in the same second. If they all reconnected at once, the
    // server would crash again.
    reconnectDelay: 5000 + Math.random() * 55_000,
    reconnectTimeMode: ReconnectionTimeMode.EXPONENTIAL,
    maxReconnectDelay: 120_000,
    // A phone's WebSocket cuts text off at the NUL character that ends each frame. So send frames as binary data, and
    // add the missing character to incoming ones.
    forceBinaryWSFrames: Platform.OS !== 'web',
    appendMissingNULLonIncoming: Platform.OS !== 'web',
    onConnect: onConnected,
    onWebSocketClose: onClosed,
  });
  client.activate();
  return {
    get connected() {
      return client.connected;
    },
    subscribe: (topic, onMessage) => void client.subscribe(topic, ({ body }) => onMessage(body)),
    close: () => void client.deactivate(),
  };
}
