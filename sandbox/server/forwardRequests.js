// JavaScript, because metro.config.js can't load TypeScript.
const { request: sendRequest } = require('node:http');
const { connect } = require('node:net');
const { pipeline } = require('node:stream');

/**
 * Matches the URLs of the platform. They have at least two parts and no file extension, as in "/user-api/login". All
 * other URLs belong to the development server.
 */
const platformUrlPattern = /^\/(?!_expo\/|assets\/|[^?]*\.[a-z]+([/?]|$))[^/?]+\//;

function forwardRequest(sandboxAddress, request, response) {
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
  server.removeAllListeners('upgrade').on('upgrade', (request, ...args) => {
    if (request.url === '/message-socket') forwardSocket(sandboxAddress, request, ...args);
    else metroListeners.forEach((listener) => listener(request, ...args));
  });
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
