import axios, { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig, type SerializerVisitor } from 'axios';
import { Platform } from 'react-native';

import { addressOf } from '@/app/api/line';
import { user } from '@/app/api/tables/user';
import { config, systemInfo } from '@/app/config';
import { netState, withTimeout } from '@/app/host';
import { goTo, tip } from '@/app/navigation';
import { AsyncStorage, cache, SyncStorage } from '@/app/storage';
import { isReply, replyCodes } from '@/app/utils/isReply';
import { kindsByName } from '@/app/utils/kindsByName';
import { noReply, unanswered } from '@/app/utils/noReply';
import { withoutNulls } from '@/app/utils/withoutNulls';

import { noteChange } from './changes';
import { readClock } from './clock';
import { lowPriority } from './lowPriority';
import type { ServerReply } from './reply';
import { events, expiredText, tellExpired } from './session';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** An equal request that has no reply yet is cancelled; its caller hears nothing more. */
    cancelDuplicated?: boolean;
    /** No notice is shown when no reply comes. */
    isQuiet?: boolean;
    /**
     * A page asks it anew by itself, as when it comes back to the front: who has left the certification that it demands is
     * not led there again.
     */
    isRefetch?: boolean;
    /** Nobody waits for it. */
    isUnattended?: boolean;
    /** Aborted when the user no longer waits for the reply: he is neither told of it nor moved by it. */
    asker?: AbortSignal;
    /** It changes something on the platform: without a reply that may have been done all the same. */
    isChange?: boolean;
  }
}

/** A list goes into an address joined by commas, as pages also write it themselves. */
const joinLists: SerializerVisitor = function join(value, key, path, helpers) {
  return helpers.defaultVisitor.call(this, Array.isArray(value) ? value.join() : value, key, path, helpers);
};

// Where a reply only says when it was last changed, phones keep it for hours without asking: a contract, corrected since,
// would be signed unread. Browsers first ask other origins whether they admit the header, and some may not.
if (Platform.OS !== 'web') axios.defaults.headers.get['Cache-Control'] = 'no-cache';

export const client = axios.create({
  timeout: 100_000,
  adapter: lowPriority,
  paramsSerializer: { visitor: joinLists },
});

const waiting = new Map<string, AbortController>();
const nameOf = ({ method, url, params, data }: InternalAxiosRequestConfig) =>
  JSON.stringify([method, url, params, data]);

function replaceEqual(request: InternalAxiosRequestConfig) {
  const name = nameOf(request);
  waiting.get(name)?.abort();
  const controller = new AbortController();
  waiting.set(name, controller);
  request.signal = controller.signal;
}

function noLongerWaiting(request?: InternalAxiosRequestConfig) {
  for (const [name, { signal }] of waiting) if (signal === request?.signal) waiting.delete(name);
}

/** Some tokens were stored as JSON inside JSON; one of digits only must stay the text that it is. */
function plain(token: string) {
  try {
    const inner: unknown = JSON.parse(token);
    return typeof inner === 'string' ? inner : token;
  } catch {
    return token;
  }
}

client.interceptors.request.use(async (request) => {
  if (request.cancelDuplicated) replaceEqual(request);

  const { appVersion, appType } = await systemInfo();
  request.headers.set({ appVersion, appPlatform: appType, clientCode: config.terminalCode });

  const token = await AsyncStorage.getItem<string>(cache.TOKEN_ID);
  if (token) {
    const enterprise = await AsyncStorage.getItem<{ enterpriseId?: string }>(cache.ENTERPRISE_INFO);
    request.headers.set({ 'X-Auth-Token': plain(token), enterpriseId: enterprise?.enterpriseId ?? '' });
  }
  request.url = config.host + request.url;
  return request;
});

/** Pages tell by the code whether a reply has come at all: one that has none, or 0, gets one. */
function giveCode(reply: ServerReply) {
  if (!Array.isArray(reply) && !reply.code) reply.code = -1;
}

/** A request may have gone out for a session that was over, or for none, and somebody has logged in before its reply came. */
function isOutdated({ headers }: InternalAxiosRequestConfig) {
  const sent = headers.get('X-Auth-Token') ?? '';
  return sent !== plain(SyncStorage.getItem<string>(cache.TOKEN_ID) ?? '');
}

function watchSession({ code, data }: ServerReply, request: InternalAxiosRequestConfig) {
  if (code === replyCodes.uncertified && !request.asker?.aborted && !isOutdated(request)) {
    if (!request.isRefetch) goTo('CertiProgressGlobal');
    if (data && typeof data === 'object' && 'all_process' in data) events.certificationDemanded(data);
  }
  if (code === replyCodes.expired && !isOutdated(request)) tellExpired();
}

/** Whether the platform may have done what was asked, although it did not say so: only a refusal is sure. */
const mayHaveChanged = ({ config, response }: AxiosError) =>
  Boolean(config?.isChange) && (!response || response.status >= 500);

/** Android takes a time-out for a broken connection; only what it gives in place of the reply tells it. */
const hasTimedOut = ({ request }: AxiosError) => (request as XMLHttpRequest | undefined)?.responseText === 'timeout';

/** What the user is told of a failed request. */
async function textFor(error: Error) {
  if (axios.isAxiosError(error) && mayHaveChanged(error)) return unanswered;
  if (error.message.includes('timeout') || hasTimedOut(error as AxiosError)) return '接口请求超时，请刷新页面重试！';
  if (error.message === 'Network Error') return (await netState()).isConnected ? noReply : '网络异常！';
  if (axios.isAxiosError(error) && error.response) return `请求出错，请稍候重试${error.response.status}`;
  return error.message;
}

/** Tells a phone's log which service has failed, but not what it was asked: that may stand in the query. */
function log({ config: request, message }: AxiosError) {
  // eslint-disable-next-line no-console -- the user reads the same of every service
  console.warn(`No reply to ${request?.method} ${request?.url?.split('?')[0]}: ${message}`);
}

const userRecord = addressOf(user.getUserInfo).path;
let sessionCheck: Promise<boolean> | undefined;

/** One question for all that is refused while it is under way. Without an answer the session goes on. */
const askIfEnded = () =>
  (sessionCheck ??= withTimeout(8000, () =>
    client.get<ServerReply>(userRecord, { isQuiet: true, isRefetch: true, isUnattended: true, timeout: 20_000 }),
  )
    .then(({ data, config }) => data.code === replyCodes.expired && !isOutdated(config))
    .catch(() => false)
    .finally(() => (sessionCheck = undefined)));

/**
 * Many gateways refuse a token by the status, in place of the code. A single service may do so for reasons of its own: the
 * session has only ended if the user's record is refused as well. A login that is refused so carries no token.
 */
async function readRefusal(error: AxiosError) {
  const { config: request, response } = error;
  if (response?.status !== replyCodes.expired || !request?.headers.has('X-Auth-Token')) throw error;
  const isSure = isOutdated(request) || request.url?.endsWith(userRecord);
  // He may have logged in anew meanwhile.
  if (!isSure && !(await askIfEnded()) && !isOutdated(request)) throw error;
  const msg = isOutdated(request) ? '' : expiredText;
  return { ...response, data: { success: false, code: replyCodes.expired, msg } };
}

// Apart, so that the next one tells the user of it as of any other request without a reply.
client.interceptors.response.use((response) => {
  if (isReply(response.data)) return response;
  throw new AxiosError(noReply, undefined, response.config, response.request);
}, readRefusal);

client.interceptors.response.use(
  (response: AxiosResponse<ServerReply>) => {
    noLongerWaiting(response.config);
    readClock(response.headers.date);
    if (response.config.isChange) noteChange();
    withoutNulls(response.data);
    kindsByName(response.data);
    giveCode(response.data);
    watchSession(response.data, response.config);
    return response;
  },
  async (error: Error) => {
    if (axios.isAxiosError(error) && error.config?.isChange) noteChange();
    if (axios.isCancel(error)) return new Promise(() => {});
    if (axios.isAxiosError(error)) {
      noLongerWaiting(error.config);
      log(error);
    }
    const msg = await textFor(error);
    const { isQuiet, asker } = (axios.isAxiosError(error) && error.config) || {};
    if (!isQuiet && !asker?.aborted) tip(msg);
    throw Object.assign(error, { msg });
  },
);
