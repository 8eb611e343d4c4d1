import axios, { type AxiosAdapter } from 'axios';

import { isReply, replyCodes } from '@/app/utils/isReply';
import { noReply, unanswered } from '@/app/utils/noReply';
import { withoutNulls } from '@/app/utils/withoutNulls';

import { isChange, paths } from './paths';

/** What the platform answers; `isLost` marks a request without a reply, after which nobody knows what it did. */
export type Reply<Data = unknown> = {
  success?: boolean;
  code?: number;
  msg?: string;
  data?: Data | null;
  isLost?: true;
};

/** `adapter` sends the requests; what stands in their way is known to whoever shows the package. */
export type RequestConfig = { baseUrl: string; token: string; adapter?: AxiosAdapter };
export type CashierSystem = { appVersion: string; appType: string };

export type CashierRequest = {
  get<Data = unknown>(path: string, query?: { params?: object }): Promise<Reply<Data>>;
  post<Data = unknown>(path: string, body?: unknown): Promise<Reply<Data>>;
};

function filled<Data>({ data }: { data: Reply<Data> }) {
  if (!isReply(data)) throw new Error(noReply);
  withoutNulls(data);
  // Only this may come as a text: what the payer chooses from a reply goes out again as it came.
  if (Number(data.code)) data.code = Number(data.code);
  return data;
}

/** The package's own way to the platform: the session goes to the base address alone. Rejects without a reply. */
export function createCashierRequest(
  { baseUrl, token, adapter }: RequestConfig,
  { appVersion, appType }: CashierSystem,
): CashierRequest {
  const client = axios.create({
    timeout: 10_000,
    adapter,
    headers: { 'X-Auth-Token': token, appVersion, appPlatform: appType },
  });
  const addressOf = (path: string) => `${baseUrl.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}`;
  return {
    get: async (path, { params } = {}) => filled(await client.get(addressOf(path), { params })),
    post: async (path, body) => filled(await client.post(addressOf(path), body)),
  };
}

/**
 * "sent": from now on the order may be paid; "refused": not by what was sent last; "ended": its payer knows how; "failed": he
 * has read that it was not paid; "left": he does not go on with it.
 */
export type PaymentStage = 'sent' | 'refused' | 'ended' | 'failed' | 'left';

type RequestEvents = {
  /** The platform no longer knows the session. */
  onExpired: () => void;
  onPayment: (now: PaymentStage) => unknown;
  /** Something was changed, or may have been. */
  onChange: () => void;
};

/**
 * The same client for views, which tell of a request without a reply as of any other failure. That the session has expired
 * is no failure of what was asked.
 */
export function answering(
  { get, post }: CashierRequest,
  { onExpired, onPayment, onChange }: RequestEvents,
): CashierRequest {
  async function watched<Data>(asked: Promise<Reply<Data>>, msg = noReply) {
    const reply = await asked.catch((error): Reply<never> =>
      // Many gateways refuse a session by the status.
      axios.isAxiosError(error) && error.response?.status === replyCodes.expired
        ? { success: false, code: replyCodes.expired, msg: '' }
        : { success: false, isLost: true, msg },
    );
    if (reply.code === replyCodes.expired) onExpired();
    return reply;
  }
  return {
    get: (path, query) => watched(get<never>(path, query)),
    async post(path, body) {
      const isPayment = path === paths.atOncePayV2;
      // The phone may end the app at any moment after this.
      if (isPayment) await onPayment('sent');
      const reply = await watched(post<never>(path, body), isChange(path) ? unanswered : noReply);
      if (isChange(path)) onChange();
      if (isPayment && !reply.success && !reply.isLost && reply.code !== replyCodes.expired) void onPayment('refused');
      return reply;
    },
  };
}
