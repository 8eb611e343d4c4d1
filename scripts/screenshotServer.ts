// Keeps the app's development server and a browser running, so that a screenshot takes only seconds. All callers in one
// clone share them. They stop automatically if nobody takes a screenshot for a while.
import { type ChildProcess, spawn } from 'node:child_process';
import { mkdirSync, openSync } from 'node:fs';
import { createServer } from 'node:http';

import { chromium } from 'playwright-core';

import { launchOptions } from '../test/browser/launch';

import { clonePortOf, findFreePort, sandboxSettings, startProgram, waitForReply } from './servers';

export type ScreenshotServerUrls = { appUrl: string; browserUrl: string };

const maxIdleMs = 30 * 60_000;
// Each clone uses its own port, so it can't have two servers: the second one would find the port in use. This is safer
// than a PID file, which may be outdated.
const port = clonePortOf('screenshots');
const serverUrl = `http://127.0.0.1:${port}`;

const sendRequest = (path: string) => fetch(serverUrl + path).catch(() => null);

/** Runs until it is stopped or no longer used. */
export async function runScreenshotServer() {
  let metro: ChildProcess | undefined;
  const stop = () => {
    metro?.kill();
    process.exit();
  };
  let idleTimer = setTimeout(stop, maxIdleMs);

  const start = async (): Promise<ScreenshotServerUrls> => {
    const appPort = await findFreePort();
    metro = startProgram('expo', ['start', '--localhost', '--port', String(appPort)], {
      EXPO_PUBLIC_DRIVE: '1',
      ...sandboxSettings,
    });
    const browser = await chromium.launchServer({ ...launchOptions(), host: '127.0.0.1' });
    await waitForReply(`http://localhost:${appPort}/status`, metro);
    return { appUrl: `http://localhost:${appPort}`, browserUrl: browser.wsEndpoint() };
  };
  let urlsPromise: Promise<ScreenshotServerUrls> | undefined;

  const server = createServer(async (request, response) => {
    clearTimeout(idleTimer);
    idleTimer = setTimeout(stop, maxIdleMs);
    const reply = request.url === '/stop' ? {} : await urlsPromise;
    response.end(JSON.stringify(reply), () => request.url === '/stop' && stop());
  });
  server.on('error', () => process.exit());
  server.listen(port, '127.0.0.1', () => {
    urlsPromise = start();
    urlsPromise.catch((error: Error) => {
      console.error(error);
      stop();
    });
  });
  process.on('SIGTERM', stop).on('SIGINT', stop);
}

/** Returns the addresses of the running server. The first caller starts it. */
export async function findOrStartScreenshotServer(): Promise<ScreenshotServerUrls> {
  for (let attempt = 0; ; attempt++) {
    const reply = await sendRequest('/');
    if (reply) return (await reply.json()) as ScreenshotServerUrls;
    if (attempt === 50) throw new Error('The screenshot server did not start. Its log is in .cache/screenshots.log.');
    if (attempt === 0) {
      mkdirSync('.cache', { recursive: true });
      const logFile = openSync('.cache/screenshots.log', 'a');
      const args = ['--import', 'tsx', 'scripts/shot.ts', '--serve'];
      spawn(process.execPath, args, { detached: true, stdio: ['ignore', logFile, logFile] }).unref();
    }
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
}

export const stopScreenshotServer = () => sendRequest('/stop');
