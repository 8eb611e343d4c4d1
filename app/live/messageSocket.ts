import { Client, ReconnectionTimeMode } from '@stomp/stompjs';
import { Platform } from 'react-native';

export type MessageSocket = {
  readonly connected: boolean;
  subscribe(topic: string, onFrame: (body: string) => void): void;
  close(): void;
};

// Each sign of life keeps a phone's radio awake for some ten seconds; after a silent minute servers in between hang up.
const beat = 50_000;

/** Connects to the platform's message socket and does so again after a break; the listeners hear of each attempt. */
export function openMessageSocket(address: string, onConnected: () => void, onClosed: () => void): MessageSocket {
  const client = new Client({
    brokerURL: address.replace(/^http/, 'ws'),
    connectionTimeout: 20_000,
    heartbeatIncoming: beat,
    heartbeatOutgoing: beat,
    // Android closes no line that is still opening, and never says so: nothing may wait for that.
    discardWebsocketOnCommFailure: true,
    // A server that starts anew has lost all phones in the same second, and would fall again if they came back in one.
    reconnectDelay: 5000 + Math.random() * 55_000,
    reconnectTimeMode: ReconnectionTimeMode.EXPONENTIAL,
    maxReconnectDelay: 120_000,
    // A phone's own WebSocket cuts texts at the NUL that ends a frame.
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
    subscribe: (topic, onFrame) => void client.subscribe(topic, ({ body }) => onFrame(body)),
    close: () => void client.deactivate(),
  };
}
