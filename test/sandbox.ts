/*
 * Connects a test file to a sandbox server that runs in its own process. Requests without a
 * prepared reply go through `sendRequest` over Node's HTTP client, which counts them while they
 * are open. `waitForIdle` reads that count to tell when the page has settled. The returned login
 * function stores a session's entries first and then lets the stores restore it.
 */
import { request as startRequest } from 'node:http';

import { act } from '@testing-library/react';
import type { AxiosRequestConfig } from 'axios';

import { AsyncStorage } from '@/app/storage';
import { store } from '@/app/stores';
import type { AccountName } from '@/sandbox/accounts';

import { createSession } from './browser/session';
import { setFallbackReply } from './mockPlatform';
import { startSandboxProcess } from './startSandboxProcess';

/**
 * Shared by all requests of the test file; only `sendRequest` changes it.
 */
let pendingRequestCount = 0;

/** Waits until the page has received all replies and sends no more requests. */
export async function waitForIdle() {
  // Two idle checks in a row are needed, as a reply may trigger another request. With 1, 0 and 0
  // pending requests, the count goes 0, 1, 2 and the loop ends.
  for (let idleCheckCount = 0; idleCheckCount < 2;) {
    await act(() => new Promise((resolve) => setTimeout(resolve, 5)));
    idleCheckCount = pendingRequestCount ? 0 : idleCheckCount + 1;
  }
}

async function sendRequest(url: string, { method = 'GET', headers }: AxiosRequestConfig, sentFields: object) {
  const isPost = method.toUpperCase() === 'POST';
  // GET fields go into the query, so `{ id: '1' }` becomes `?id=1`; POST fields go into the JSON
  // body.
  const query = new URLSearchParams(isPost ? {} : (sentFields as Record<string, string>));
  pendingRequestCount++;
  try {
    const text = await new Promise<string>((resolve, reject) => {
      const request = startRequest(`${url}?${query}`, { method }, (reply) => {
        const chunks: Buffer[] = [];
        reply.on('data', (chunk: Buffer) => chunks.push(chunk));
        reply.on('end', () => resolve(Buffer.concat(chunks).toString()));
      });
      for (const [name, value] of Object.entries({ ...headers })) if (value) request.setHeader(name, String(value));
      // Set after the caller's headers, so it replaces any content type among them.
      request.setHeader('Content-Type', 'application/json');
      request.on('error', reject).end(isPost ? JSON.stringify(sentFields) : undefined);
    });
    // Only text that starts with `{` is parsed; a bare list such as `[]` stays a string.
    return text.startsWith('{') ? (JSON.parse(text) as object) : text;
  } finally {
    // Also runs when a request fails; otherwise `waitForIdle` would never end.
    pendingRequestCount--;
  }
}

/**
 * Starts a sandbox for the tests of a file. It replies to the requests for which a test has set up no reply. Returns a
 * function that logs in with a sample account.
 */
export function startSandboxForTests() {
  const { urlPromise, stop } = startSandboxProcess();
  const sessions: Partial<Record<AccountName, ReturnType<typeof createSession>>> = {};
  beforeAll(() =>
    setFallbackReply(async (path, request, sentFields) =>
      sendRequest(`${await urlPromise}/${path}`, request, sentFields),
    ),
  );
  afterAll(() => {
    setFallbackReply();
    stop();
  });
  return async (account: AccountName) => {
    // Later logins reuse the account's first session, but its entries are stored again each time,
    // as `setup.ts` clears the storage after each test.
    const storedEntries = await (sessions[account] ??= createSession(await urlPromise, account));
    await Promise.all(Object.entries(storedEntries).map(([name, value]) => AsyncStorage.setItem(name, value)));
    await store.restoreSession();
    await store.userStore.getEnterpriseList();
  };
}
