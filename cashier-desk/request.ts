import axios from 'axios';

import { paths } from './paths';

/** What the platform answers; `isLost` marks a request without a reply, after which nobody knows what it did. */
export type Reply<Data = unknown> = {
  success?: boolean;
  code?: number;
  msg?: string;
  data?: Data | null;
  isLost?: true;
};

export type RequestConfig = { baseUrl: string; token: string };
export type CashierSystem = { appVersion: string; appType: string };

export type CashierRequest = {
  get<Data = unknown>(path: string, query?: { params?: object }): Promise<Reply<Data>>;
  post<Data = unknown>(path: string, body?: unknown): Promise<Reply<Data>>;
};

/** The package's own way to the platform: the session goes to the base address alone. Rejects without a reply. */
export function createCashierRequest(
  { baseUrl, token }: RequestConfig,
  { appVersion, appType }: CashierSystem,
): CashierRequest {
  const client = axios.create({
    timeout: 10_000,
    headers: { 'X-Auth-Token': token, appVersion, appPlatform: appType },
  });
  const addressOf = (path: string) => `${baseUrl.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}`;
  return {
    get: async (path, { params } = {}) => (await client.get(addressOf(path), { params })).data,
    post: async (path, body) => (await client.post(addressOf(path), body)).data,
  };
}

const lost = (): Reply<never> => ({ success: false, isLost: true, msg: '网络异常，请稍后重试' });

/** Once one of these was asked, the order may have been paid. */
const ofPayment: string[] = [paths.atOncePayV2, paths.queryPayState];

/**
 * The same client for views, which tell of a request without a reply as of any other failure. That the session has expired
 * is no failure of what was asked: `onExpired` hears of it, and whether the order may have been paid.
 */
export function answering({ get, post }: CashierRequest, onExpired: (mayBePaid: boolean) => void): CashierRequest {
  async function watched<Data>(path: string, asked: Promise<Reply<Data>>) {
    const reply = await asked.catch(lost);
    if (reply.code === 401) onExpired(ofPayment.includes(path));
    return reply;
  }
  return {
    get: (path, query) => watched(path, get(path, query)),
    post: (path, body) => watched(path, post(path, body)),
  };
}
