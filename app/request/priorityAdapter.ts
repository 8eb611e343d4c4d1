import axios, { type AxiosAdapter, AxiosError, type InternalAxiosRequestConfig } from 'axios';

import { isSameOriginInBrowser } from '@/app/host/views/urls';
import { noReplyText } from '@/app/utils/noReply';

import { addPendingChange, removePendingChange } from './pendingChanges';

/**
 * If no request ends within this many milliseconds, the network is considered to be hanging. On a slow network, a reply
 * still arrives now and then.
 */
const hangTimeoutMs = 8000;

const send = axios.getAdapter(axios.defaults.adapter);
/** Background requests that have no reply yet. */
const backgroundControllers = new Set<AbortController>();
let endedRequestCount = 0;

function startHangTimer() {
  const earlierControllers = [...backgroundControllers];
  let previousCount = endedRequestCount;
  return setInterval(() => {
    if (endedRequestCount === previousCount) earlierControllers.forEach((controller) => controller.abort());
    previousCount = endedRequestCount;
  }, hangTimeoutMs);
}

const sendInBackground: AxiosAdapter = async (request) => {
  const controller = new AbortController();
  request.signal?.addEventListener?.('abort', () => controller.abort());
  backgroundControllers.add(controller);
  try {
    return await send({ ...request, signal: controller.signal });
  } catch (error) {
    throw axios.isCancel(error) && !request.signal?.aborted ? new AxiosError(noReplyText, undefined, request) : error;
  } finally {
    backgroundControllers.delete(controller);
  }
};

/**
 * Prepares a request for what browsers do by themselves:
 * - If a connection breaks before the reply, they silently send the request again. The app's own web server refuses to
 *   forward a second change with the same `X-Request-Id` (see RELEASE.md). It remembers each id for only a minute, so a
 *   change must not wait longer for its reply.
 * - They hold back a GET while an identical one has no reply. `no-cache` prevents this in Chromium, and a header with a
 *   new value in Safari.
 */
function prepareForBrowser(request: InternalAxiosRequestConfig) {
  const { url = '', changesData, headers, timeout } = request;
  if (!isSameOriginInBrowser(url)) return;
  headers.set('Cache-Control', 'no-cache');
  headers.set(changesData ? 'X-Request-Id' : 'X-Random', String(Math.random()));
  if (changesData) request.timeout = Math.min(timeout || Infinity, 60_000);
}

/**
 * Cancels background requests (see `runInBackground`) if the network hangs while the user is waiting for another
 * request. Phones send only four or five requests to one host at a time, so the user's request may be queued behind the
 * background ones.
 */
export const priorityAdapter: AxiosAdapter = async (request) => {
  prepareForBrowser(request);
  const isBackground = request.isInBackground && !request.changesData;
  const timer = isBackground ? undefined : startHangTimer();
  if (request.changesData) addPendingChange(request);
  try {
    return await (isBackground ? sendInBackground : send)(request);
  } finally {
    endedRequestCount++;
    clearInterval(timer);
    removePendingChange(request);
  }
};
