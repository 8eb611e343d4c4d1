import axios, {
  AxiosError,
  type AxiosRequestConfig,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
  type SerializerVisitor,
} from 'axios';
import { Platform } from 'react-native';

import { parseEndpoint } from '@/app/api/endpoint';
import { user } from '@/app/api/tables/user';
import { config, readSystemInfo } from '@/app/config';
import { netState, withTimeout } from '@/app/host';
import { goTo, tip } from '@/app/navigation';
import { AsyncStorage, cache, SyncStorage } from '@/app/storage';
import { convertTypesByName } from '@/app/utils/convertTypesByName';
import {
  completeReply,
  describeForeignResponse,
  isPlatformReply,
  replyCodes,
  requiresCertification,
  requiresLogin,
} from '@/app/utils/isPlatformReply';
import { noReplyText, unconfirmedChangeText } from '@/app/utils/noReply';
import { removeNulls } from '@/app/utils/removeNulls';
import type { ServerReply } from '@/app/utils/reply';

import { markDataOutdated } from './changes';
import { syncClock } from './clock';
import { priorityAdapter } from './priorityAdapter';
import { sessionExpiredText, sessionHandlers, showSessionExpired } from './session';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Cancels an identical request that has no reply yet; the promise of that request never settles. */
    cancelDuplicated?: boolean;
    /** Shows no error message if no reply arrives. */
    isQuiet?: boolean;
    /**
     * The page refetches its data without a tap, for example when it regains focus. Such a request never opens the
     * certification page, because the user may have just left it.
     */
    isRefetch?: boolean;
    /**
     * Nobody waits for this reply. If the network hangs, the request is cancelled to make way for others, unless it is
     * a change.
     */
    isInBackground?: boolean;
    /** Aborted when the user stops waiting for the reply. A late reply then shows no message and opens no page. */
    taskSignal?: AbortSignal;
    /** The request changes something on the platform. If no reply arrives, the change may still have been made. */
    changesData?: boolean;
  }
}

/** Joins lists in the query with commas, as pages do when they build a query themselves. */
const joinLists: SerializerVisitor = function join(value, key, path, helpers) {
  return helpers.defaultVisitor.call(this, Array.isArray(value) ? value.join() : value, key, path, helpers);
};

// Without this header, phones may cache a contract for hours. Users could then read the old version, but sign the
// corrected one. In browsers, leave the header out, because servers of other origins may not allow it.
if (Platform.OS !== 'web') axios.defaults.headers.get['Cache-Control'] = 'no-cache';

export const client = axios.create({
  timeout: 100_000,
  adapter: priorityAdapter,
  paramsSerializer: { visitor: joinLists },
});

const pendingControllers = new Map<string, AbortController>();
const keyOf = ({ method, url, params, data }: InternalAxiosRequestConfig) =>
  JSON.stringify([method, url, params, data]);

function cancelDuplicateOf(request: InternalAxiosRequestConfig) {
  const key = keyOf(request);
  pendingControllers.get(key)?.abort();
  const controller = new AbortController();
  pendingControllers.set(key, controller);
  request.signal = controller.signal;
}

function removePendingController(request?: InternalAxiosRequestConfig) {
  for (const [key, { signal }] of pendingControllers) if (signal === request?.signal) pendingControllers.delete(key);
}

/** Some tokens were stored as JSON inside JSON. A token that consists of digits must stay a string. */
function normalizeToken(token: string) {
  try {
    const parsedToken: unknown = JSON.parse(token);
    return typeof parsedToken === 'string' ? parsedToken : token;
  } catch {
    return token;
  }
}

client.interceptors.request.use(async (request) => {
  if (request.cancelDuplicated) cancelDuplicateOf(request);

  const { appVersion, appType } = await readSystemInfo();
  request.headers.set({ appVersion, appPlatform: appType, clientCode: config.terminalCode });

  const token = await AsyncStorage.getItem<string>(cache.TOKEN_ID);
  if (token) {
    const enterprise = await AsyncStorage.getItem<{ enterpriseId?: string }>(cache.ENTERPRISE_INFO);
    request.headers.set({ 'X-Auth-Token': normalizeToken(token), enterpriseId: enterprise?.enterpriseId ?? '' });
  }
  request.url = config.host + request.url;
  return request;
});

/** Whether the session has changed since the request was sent, for example because the user has logged in again. */
function isFromPreviousSession({ headers }: InternalAxiosRequestConfig) {
  const sentToken = headers.get('X-Auth-Token') ?? '';
  return sentToken !== normalizeToken(SyncStorage.getItem<string>(cache.TOKEN_ID) ?? '');
}

function handleSessionCodes(reply: ServerReply, request: InternalAxiosRequestConfig) {
  const { data } = reply;
  if (requiresCertification(reply) && !request.taskSignal?.aborted && !isFromPreviousSession(request)) {
    if (!request.isRefetch) goTo('CertiProgressGlobal');
    if (data && typeof data === 'object' && 'all_process' in data) sessionHandlers.onCertificationRequired(data);
  }
  if (requiresLogin(reply) && !isFromPreviousSession(request)) showSessionExpired();
}

/** Whether the platform may have made the change even though the request failed. Only a refusal rules that out. */
const mayHaveChangedData = ({ config, response }: AxiosError) =>
  Boolean(config?.changesData) && (!response || response.status >= 500);

/** Android reports a timeout as a network error; only the response text shows the difference. */
const isAndroidTimeout = ({ request }: AxiosError) =>
  (request as XMLHttpRequest | undefined)?.responseText === 'timeout';

async function getErrorMessage(error: Error) {
  if (axios.isAxiosError(error) && mayHaveChangedData(error)) return unconfirmedChangeText;
  if (error.message.includes('timeout') || isAndroidTimeout(error as AxiosError))
    return '接口请求超时，请刷新页面重试！';
  if (error.message === 'Network Error') return (await netState()).isConnected ? noReplyText : '网络异常！';
  if (axios.isAxiosError(error) && error.response) return `请求出错，请稍候重试${error.response.status}`;
  return error.message;
}

/** Writes the failed request to the phone's log, without its query, which may contain personal data. */
export function logFailure({ method, url }: AxiosRequestConfig = {}, { message, cause }: Error) {
  const reason = cause instanceof Error ? cause.message : message;
  // eslint-disable-next-line no-console -- only the log names the service: the user sees the same message for all
  console.warn(`No reply to ${method} ${url?.split('?')[0]}: ${reason}`);
}

const userInfoPath = parseEndpoint(user.getUserInfo).path;
let sessionCheck: Promise<boolean> | undefined;

/**
 * All requests that are refused at the same time share one check. If the check gets no reply, the session continues.
 */
const checkSessionEnded = () =>
  (sessionCheck ??= withTimeout(8000, () =>
    client.get<ServerReply>(userInfoPath, { isQuiet: true, isRefetch: true, isInBackground: true, timeout: 20_000 }),
  )
    .then(({ data, config }) => requiresLogin(data) && !isFromPreviousSession(config))
    .catch(() => false)
    .finally(() => (sessionCheck = undefined)));

/**
 * Many gateways reject a token with an HTTP status instead of a code in the reply. But a single service may also do so
 * for other reasons. So the session has only ended if the user's record is refused, too.
 */
async function handleUnauthorized(error: AxiosError) {
  const { config: request, response } = error;
  // A login request has no token: if it is refused, the session has not ended.
  if (response?.status !== 401 || !request?.headers.has('X-Auth-Token')) throw error;
  const isExpiryCertain = isFromPreviousSession(request) || request.url?.endsWith(userInfoPath);
  // The user may have logged in again during the check, so call `isFromPreviousSession` again.
  if (!isExpiryCertain && !(await checkSessionEnded()) && !isFromPreviousSession(request)) throw error;
  const msg = isFromPreviousSession(request) ? '' : sessionExpiredText;
  return { ...response, data: { success: false, code: replyCodes.expired, msg } };
}

// Treat a reply that does not come from the platform as a missing reply. The error is thrown in a separate interceptor,
// so that the error handler of the next one gets it.
client.interceptors.response.use((response) => {
  if (isPlatformReply(response.data)) return response;
  const error = new AxiosError(noReplyText, undefined, response.config, response.request);
  error.cause = new Error(describeForeignResponse(response));
  throw error;
}, handleUnauthorized);

client.interceptors.response.use(
  (response: AxiosResponse<ServerReply>) => {
    removePendingController(response.config);
    syncClock(response.headers.date);
    if (response.config.changesData) markDataOutdated();
    removeNulls(response.data);
    convertTypesByName(response.data);
    // Some services send a plain list.
    if (!Array.isArray(response.data)) completeReply(response.data);
    handleSessionCodes(response.data, response.config);
    return response;
  },
  async (error: Error) => {
    if (axios.isAxiosError(error) && error.config?.changesData) markDataOutdated();
    if (axios.isCancel(error)) return new Promise(() => {});
    if (axios.isAxiosError(error)) {
      removePendingController(error.config);
      logFailure(error.config, error);
    }
    const msg = await getErrorMessage(error);
    const { isQuiet, taskSignal } = (axios.isAxiosError(error) && error.config) || {};
    if (!isQuiet && !taskSignal?.aborted) tip(msg);
    throw Object.assign(error, { msg });
  },
);
