// JavaScript, because metro.config.js can't load TypeScript.
const { once } = require('node:events');
const { request: sendRequest } = require('node:http');
const { connect } = require('node:net');
const { pipeline } = require('node:stream');
const { setTimeout: wait } = require('node:timers/promises');

/**
 * Matches the URLs of the platform. They have at least two parts and no file extension, as in "/user-api/login". All
 * other URLs belong to the development server.
 */
const platformUrlPattern = /^\/(?!_expo\/|assets\/|[^?]*\.[a-z]+([/?]|$))[^/?]+\//;

const maxRestartMs = 3000;

/** After a change in its code, the sandbox restarts. Waits until it accepts connections again. */
async function waitForSandbox(sandboxAddress) {
  for (const startTime = Date.now(); Date.now() - startTime < maxRestartMs; await wait(50)) {
    const socket = connect(sandboxAddress);
    const isConnected = await once(socket, 'connect').catch(() => false);
    socket.destroy();
    if (isConnected) return;
  }
}

async function forwardRequest(sandboxAddress, request, response) {
  await waitForSandbox(sandboxAddress);
  if (response.destroyed) return;
  const { method, url: path, headers } = request;
  // `agent: false` opens a new connection each time, because the sandbox closes its connections when it restarts.
  const forwardedRequest = sendRequest({ ...sandboxAddress, method, path, headers, agent: false }, (reply) => {
    response.writeHead(reply.statusCode, reply.headers);
    // If the reply breaks off, `pipeline` also closes the connection to the app. Otherwise, the app would wait forever.
    pipeline(reply, response, () => {});
  });
  forwardedRequest.on('error', ({ message }) => {
    request.resume();
    if (!response.headersSent) response.writeHead(502).end(`No reply from the sandbox: ${message}`);
  });
  response.on('close', () => forwardedRequest.destroy());
  request.pipe(forwardedRequest);
}

function forwardSocket(sandboxAddress, { url, headers }, socket, firstBytes) {
  const sandboxSocket = connect(sandboxAddress);
  const headerLines = Object.entries(headers).map(([name, value]) => `${name}: ${value}\r\n`);
  sandboxSocket.write(`GET ${url} HTTP/1.1\r\n${headerLines.join('')}\r\n`);
  sandboxSocket.write(firstBytes);
  pipeline(socket, sandboxSocket, socket, () => {});
}

function prepareServer(sandboxAddress, server) {
  // For up to ten seconds, Android reuses idle connections without checking whether they are still open.
  server.keepAliveTimeout = 75_000;
  // Metro closes sockets whose URLs it doesn't know.
  const metroListeners = server.listeners('upgrade');
  const forwardedSockets = new Set();
  server.removeAllListeners('upgrade').on('upgrade', (request, socket, firstBytes) => {
    if (request.url !== '/message-socket')
      return metroListeners.forEach((listener) => listener(request, socket, firstBytes));
    forwardSocket(sandboxAddress, request, socket, firstBytes);
    forwardedSockets.add(socket);
    socket.on('close', () => forwardedSockets.delete(socket));
  });
  // A server only stops after all of its sockets are closed, and it doesn't close these by itself.
  const { close } = server;
  server.close = (...args) => {
    forwardedSockets.forEach((socket) => socket.destroy());
    return close.apply(server, args);
  };
}

/**
 * Lets Expo's development server forward all requests for the platform to the sandbox on the given port. The app then
 * needs only one port, and sends its requests to its own server, as in a release.
 */
module.exports = function forwardRequests(port, handleRequest) {
  const sandboxAddress = { host: '127.0.0.1', port };
  let isServerPrepared = false;
  return (request, response, next) => {
    // Metro gives access to its server only through a request.
    if (!isServerPrepared) prepareServer(sandboxAddress, request.socket.server);
    isServerPrepared = true;
    if (platformUrlPattern.test(request.url)) forwardRequest(sandboxAddress, request, response);
    else handleRequest(request, response, next);
  };
};
