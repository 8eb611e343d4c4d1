/*
 * Pushes messages to connected clients through STOMP frames on a WebSocket. A client's SUBSCRIBE
 * frame adds an entry to one shared list, and send() looks up a receiver's topic in that list.
 * Entries leave it with UNSUBSCRIBE or when the socket closes, so nothing is kept for clients that
 * are offline.
 */
import { type Server } from 'node:http';

import { type WebSocket, WebSocketServer } from 'ws';

export const socketPath = '/message-socket';
const topicPrefix = '/qvor-api/system-message/qvor-platform/';

type Frame = { command: string; headers: Record<string, string> };
type Subscription = { client: WebSocket; id: string; destination: string };

/**
 * Reads only the command and the headers; a body after the blank line is dropped. Heartbeats
 * consist of line breaks alone, which leaves an empty command.
 */
function parseFrame(text: string): Frame | null {
  const [command, ...lines] = text
    .replace(/^[\r\n]+/, '')
    .split('\n\n')[0]
    .split(/\r?\n/);
  if (!command) return null; // a heartbeat
  // Splits at the first colon only, because a header value may contain colons itself.
  const headers = lines.map((line) => [line.slice(0, line.indexOf(':')), line.slice(line.indexOf(':') + 1)]);
  return { command, headers: Object.fromEntries(headers) as Frame['headers'] };
}

/**
 * A frame ends with a NUL character, and the blank line is needed even without a body:
 * "RECEIPT\nreceipt-id:7\n\n\0".
 */
function formatFrame(command: string, headers: Record<string, string>, body = '') {
  const lines = Object.entries(headers).map(([name, value]) => `${name}:${value}\n`);
  return `${command}\n${lines.join('')}\n${body}\0`;
}

/** The platform's message socket: STOMP over a WebSocket, with one topic for each user and identity. */
export function createMessageServer(server: Server) {
  const socketServer = new WebSocketServer({
    server,
    path: socketPath,
    handleProtocols: (offeredProtocols) =>
      ['v12.stomp', 'v11.stomp', 'v10.stomp'].find((name) => offeredProtocols.has(name)) ?? false,
  });
  const heartbeatMs = 10_000;
  let subscriptions: Subscription[] = [];
  let lastMessageId = 0;

  const heartbeat = setInterval(() => socketServer.clients.forEach((client) => client.send('\n')), heartbeatMs);
  // The timer alone must not keep the process running.
  heartbeat.unref();

  socketServer.on('connection', (client) => {
    const unsubscribe = (id?: string) => {
      // Clients choose their own subscription ids, so two clients may use the same one. Without an
      // id, all subscriptions of this client go.
      subscriptions = subscriptions.filter(
        (subscription) => subscription.client !== client || (id !== undefined && subscription.id !== id),
      );
    };
    client.on('close', () => unsubscribe());
    client.on('message', (bytes) => {
      const frame = parseFrame(String(bytes));
      if (!frame) return;
      const { command, headers } = frame;
      if (command === 'CONNECT' || command === 'STOMP') {
        const version = ['1.2', '1.1'].find((candidate) => headers['accept-version']?.includes(candidate)) ?? '1.0';
        // The server promises a heartbeat every 10000 ms and, with the 0, asks for none in return.
        client.send(formatFrame('CONNECTED', { version, 'heart-beat': `${heartbeatMs},0` }));
      } else if (command === 'SUBSCRIBE') {
        subscriptions.push({ client, id: headers.id, destination: headers.destination });
      } else if (command === 'UNSUBSCRIBE') {
        unsubscribe(headers.id);
      } else if (command !== 'DISCONNECT') {
        client.send(formatFrame('ERROR', { message: `The sandbox does not support the command ${command}` }));
      }
      // Comes after the command has taken effect. For DISCONNECT it is the only answer.
      if (headers.receipt) client.send(formatFrame('RECEIPT', { 'receipt-id': headers.receipt }));
    });
  });

  return {
    /**
     * Sends a message to all subscribers of this receiver: a user id, followed by the name of one of the user's
     * identities (see `businessClientOf`).
     */
    send(receiver: string, body: unknown) {
      const destination = topicPrefix + receiver;
      for (const { client, id } of subscriptions.filter((subscription) => subscription.destination === destination)) {
        const headers = { subscription: id, 'message-id': String(++lastMessageId), destination };
        client.send(formatFrame('MESSAGE', { ...headers, 'content-type': 'application/json' }, JSON.stringify(body)));
      }
    },
    close() {
      clearInterval(heartbeat);
      socketServer.clients.forEach((client) => client.terminate());
      socketServer.close();
    },
  };
}
