/*
 * Runs the forwarding between real servers on the local machine, with either a whole sandbox or a
 * small listener behind it. `startDevServer` puts the forwarding in front of a port and answers
 * everything else with `ownReply`, so a test can tell from the text which side replied. Each
 * started server adds its own shutdown to `cleanups`, which runs after every test.
 */
import { createServer, type IncomingMessage, type RequestListener, type ServerResponse } from 'node:http';
import { type AddressInfo } from 'node:net';

import { WebSocket, WebSocketServer } from 'ws';

import { startSandbox } from '..';

import forwardRequests from './forwardRequests';

/**
 * Runs from front to back, one at a time. Servers are added at the end and sockets at the front,
 * so sockets are closed first.
 */
const cleanups: (() => unknown)[] = [];
afterEach(async () => {
  for (const cleanUp of cleanups.splice(0)) await cleanUp();
});

async function startServer(listener: RequestListener, requestedPort = 0) {
  const server = createServer(listener);
  await new Promise<void>((resolve) => server.listen(requestedPort, '127.0.0.1', resolve));
  cleanups.push(() => server.close().closeAllConnections());
  return { server, port: (server.address() as AddressInfo).port };
}

const ownReply = 'from the development server';

/** Starts a server that handles requests and sockets as Expo's does. */
async function startDevServer(sandboxPort: number | string) {
  const sendOwnReply = (_: IncomingMessage, response: ServerResponse) => response.end(ownReply);
  const { server, port } = await startServer(forwardRequests(sandboxPort, sendOwnReply));
  const hotReloadServer = new WebSocketServer({ noServer: true });
  // Must be added before the first request, because the forwarding takes over the existing
  // `upgrade` listeners at that moment.
  server.on('upgrade', (request, socket, head) => {
    if (request.url !== '/hot') return socket.destroy();
    hotReloadServer.handleUpgrade(request, socket, head, (client) => client.send(ownReply));
  });
  return { host: `127.0.0.1:${port}`, server };
}

async function startWithSandbox() {
  const sandbox = await startSandbox();
  cleanups.push(sandbox.close);
  return startDevServer(new URL(sandbox.url).port);
}

test('forwards the requests for the platform, and no others', async () => {
  const { host } = await startWithSandbox();
  // In `3000.5`, a digit follows the dot, so it isn't a file extension, and text after the
  // question mark doesn't count.
  const platformUrls = [
    '/user-api/login',
    '/setting/versionConfig/getVersionConfig',
    '/filereso-api/oss/file/viewFile?fileId=menu_truck_blue',
    '/order-api/rates/3000.5',
    '/sandbox/page/x?url=/index.js',
  ];
  const ownUrls = [
    '/',
    '/?back=/user-api/login',
    '/symbolicate',
    '/favicon.ico',
    '/assets/?unstable_path=./assets/icon',
    '/_expo/@dom/MapPage?file=app/MapPage.tsx',
    '/pages/login/screens.ts.bundle?platform=web',
    '/index.ts.bundle//&platform=ios&dev=true',
    '/[metro-project]/app/root/index.tsx',
  ];

  const forwardedUrls: string[] = [];
  for (const url of [...platformUrls, ...ownUrls]) {
    const reply = await (await fetch(`http://${host}${url}`)).text();
    if (reply !== ownReply) forwardedUrls.push(url);
  }
  expect(forwardedUrls).toEqual(platformUrls);
});

test('forwards the message socket, and no others, and closes it with the server', async () => {
  const { host, server } = await startWithSandbox();
  // The forwarding prepares the server during its first request, so without this one,
  // `/message-socket` wouldn't be forwarded.
  await fetch(`http://${host}`);
  const openSocket = (path: string) =>
    new Promise<string>((resolve, reject) => {
      const socket = new WebSocket(`ws://${host}${path}`);
      cleanups.unshift(() => socket.terminate());
      socket.on('open', () => socket.send('CONNECT\naccept-version:1.2\n\n\0'));
      socket.on('message', (message) => resolve(String(message))).on('error', reject);
    });

  expect(await openSocket('/hot')).toBe(ownReply);
  // Expo closes its own sockets.
  cleanups.shift()?.();
  expect(await openSocket('/message-socket')).toMatch(/^CONNECTED/);
  // The message socket is still open, so the callback only runs if the forwarding destroys it.
  await new Promise((resolve) => server.close(resolve));
});

test('a request waits while the sandbox restarts, but no longer than a few seconds', async () => {
  // Finds a free port and leaves it without a listener.
  const { server, port } = await startServer(() => {});
  await new Promise((resolve) => server.close(resolve));
  const { host } = await startDevServer(port);
  const sendRequest = () => fetch(`http://${host}/user-api/login`, { method: 'POST', body: 'x'.repeat(1e6) });
  expect((await sendRequest()).status).toBe(502);

  const replyPromise = sendRequest();
  // Half a second is within the 3 seconds that the forwarding waits, so the request is still
  // pending when the port opens. The listener echoes the body, and its full length shows that
  // nothing was lost.
  await new Promise((resolve) => setTimeout(resolve, 500));
  await startServer((request, response) => request.pipe(response), port);
  expect(await (await replyPromise).text()).toHaveLength(1e6);
}, 20_000);

test('a request fails immediately if the sandbox stops before it has replied', async () => {
  const sendRequest = async (sandboxPort: number) => {
    const { host } = await startDevServer(sandboxPort);
    return fetch(`http://${host}/user-api/login`, { method: 'POST', body: 'x'.repeat(1e6) });
  };

  const stopping = await startServer((request) => request.socket.destroy());
  expect((await sendRequest(stopping.port)).status).toBe(502);

  // The status and the first bytes have already been passed on when the connection breaks, so 502
  // is no longer possible, and the failure only shows while the body is read.
  const stoppingLater = await startServer((request, response) =>
    request.resume().on('end', () => response.write('{"success":', () => response.destroy())),
  );
  await expect((await sendRequest(stoppingLater.port)).text()).rejects.toThrow();
});
