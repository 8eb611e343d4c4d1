// Keeps the app's development server and a browser running, so that a screenshot takes only seconds. All callers in one
// clone share them. They stop automatically if nobody takes a screenshot for a while.
import { type ChildProcess, spawn } from 'node:child_process';
import { mkdirSync, openSync } from 'node:fs';
import { createServer } from 'node:http';

import { chromium } from 'playwright-core';

import { launchOptions } from '../test/browser/launch';

import { findFreePort, sandboxSettings, startProgram, waitForReply } from './servers';

export type ScreenshotServer = { appUrl: string; browserUrl: string };

const patience = 30 * 60_000;
const sumOf = (text: string) => [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 20_000, 7);
// Each clone uses its own port, so it can't have two servers: the second one would find the port in use. This is safer
// than a PID file, which may be outdated.
const port = 20_000 + sumOf(process.cwd());
const address = `http://localhost:${port}`;

const ask = (path: string) => fetch(address + path).catch(() => null);

/** Runs until it is stopped or no longer used. */
export async function runScreenshotServer() {
  let metro: ChildProcess | undefined;
  const stop = () => {
    metro?.kill();
    process.exit();
  };
  let idle = setTimeout(stop, patience);

  const start = async (): Promise<ScreenshotServer> => {
    const app = await findFreePort();
    metro = startProgram('expo', ['start', '--localhost', '--port', String(app)], {
      EXPO_PUBLIC_DRIVE: '1',
      ...sandboxSettings(),
    });
    const browser = await chromium.launchServer({ ...launchOptions(), host: 'localhost' });
    await waitForReply(`http://localhost:${app}/status`, metro);
    return { appUrl: `http://localhost:${app}`, browserUrl: browser.wsEndpoint() };
  };
  let ready: Promise<ScreenshotServer> | undefined;

  const server = createServer(async (request, response) => {
    clearTimeout(idle);
    idle = setTimeout(stop, patience);
    const answer = request.url === '/stop' ? {} : await ready;
    response.end(JSON.stringify(answer), () => request.url === '/stop' && stop());
  });
  server.on('error', () => process.exit());
  server.listen(port, 'localhost', () => {
    ready = start();
    ready.catch((error: Error) => {
      console.error(error);
      stop();
    });
  });
  process.on('SIGTERM', stop).on('SIGINT', stop);
}

/** Returns the addresses of the running server. The first caller starts it. */
export async function findScreenshotServer(): Promise<ScreenshotServer> {
  for (let tries = 0; ; tries++) {
    const reply = await ask('/');
    if (reply) return (await reply.json()) as ScreenshotServer;
    if (tries === 50) throw new Error('The drawing server did not start; see .cache/drawing.log');
    if (tries === 0) {
      mkdirSync('.cache', { recursive: true });
      const log = openSync('.cache/drawing.log', 'a');
      const args = ['--import', 'tsx', 'scripts/shot.ts', '--serve'];
      spawn(process.execPath, args, { detached: true, stdio: ['ignore', log, log] }).unref();
    }
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
}

export const stopScreenshotServer = () => ask('/stop');
