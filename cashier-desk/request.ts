import axios, { type AxiosAdapter } from 'axios';

import { completeReply, isPlatformReply, replyCodes, requiresLogin } from '@/app/utils/isPlatformReply';
import { noReplyText, unconfirmedChangeText } from '@/app/utils/noReply';
import { removeNulls } from '@/app/utils/removeNulls';
import { createLostReply, createRefusal, type PlatformReply, type ServerReply } from '@/app/utils/reply';

import { isChangePath, paths } from './paths';

/**
 * The app passes its own `adapter`. It cancels the app's background requests if they block those of the payment
 * package, and prevents browsers from sending a change twice.
 */
export type RequestConfig = { baseUrl: string; token: string; adapter?: AxiosAdapter };
export type CashierSystemInfo = { appVersion: string; appType: string };

export type CashierClient = {
  get<Data = unknown>(path: string, query?: { params?: object }): Promise<ServerReply<Data>>;
  post<Data = unknown>(path: string, body?: unknown): Promise<ServerReply<Data>>;
};

function normalizeReply<Data>({ data }: { data: PlatformReply<Data> }) {
  if (!isPlatformReply(data)) throw new Error(noReplyText);
  removeNulls(data);
  // Convert only the reply's own `code`, which may be a string. Other fields must keep their type, because the app
  // sends some of them back, such as the code of an instalment plan.
  if (Number(data.code)) data.code = Number(data.code);
  completeReply(data);
  return data;
}

/** The package's own HTTP client. The session token is sent only to the base URL. Rejects if no reply arrives. */
export function createCashierRequest(
  { baseUrl, token, adapter }: RequestConfig,
  { appVersion, appType }: CashierSystemInfo,
): CashierClient {
  const client = axios.create({
    timeout: 10_000,
    adapter,
    headers: { 'X-Auth-Token': token, appVersion, appPlatform: appType },
  });
  const urlOf = (path: string) => `${baseUrl.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}`;
  return {
    get: async (path, { params } = {}) => normalizeReply(await client.get(urlOf(path), { params })),
    post: async (path, body) =>
      normalizeReply(await client.post(urlOf(path), body, { changesData: isChangePath(path) })),
  };
}

/**
 * The stages of a payment:
 * - "sent": a payment request is about to be sent. Until its result is known, the payer may have been charged.
 * - "refused": the latest attempt did not pay for the order. An earlier attempt may still succeed.
 * - "ended": the payer has seen a result such as 支付成功, or will pay by bank transfer.
 * - "failed": the payer has seen that the payment has failed.
 * - "left": the payer does not continue with this payment.
 */
export type PaymentStage = 'sent' | 'refused' | 'ended' | 'failed' | 'left';

type RequestCallbacks = {
  /** Called when the platform no longer recognises the session. */
  onSessionExpired: () => void;
  onPaymentStage: (stage: PaymentStage) => unknown;
  /** Called when something was changed on the platform, or may have been. */
  onChange: () => void;
};

/** Wraps the client for the views. If no reply arrives, a request returns a failure instead of rejecting. */
export function createSafeClient(
  { get, post }: CashierClient,
  { onSessionExpired, onPaymentStage, onChange }: RequestCallbacks,
): CashierClient {
  async function handleReply<Data>(replyPromise: Promise<ServerReply<Data>>, msg = noReplyText) {
    const reply = await replyPromise.catch((error): ServerReply<never> =>
      // Many gateways reject an expired session with an HTTP status. This is a reply, so the request does not count as
      // lost.
      axios.isAxiosError(error) && error.response?.status === 401
        ? createRefusal('', replyCodes.expired)
        : createLostReply({ msg }),
    );
    if (requiresLogin(reply)) onSessionExpired();
    return reply;
  }
  return {
    get: (path, query) => handleReply(get<never>(path, query)),
    async post(path, body) {
      const isPayment = path === paths.atOncePayV2;
      // Report this before the request is sent, because the phone may kill the app at any moment after that.
      if (isPayment) await onPaymentStage('sent');
      const reply = await handleReply(
        post<never>(path, body),
        isChangePath(path) ? unconfirmedChangeText : noReplyText,
      );
      if (isChangePath(path)) onChange();
      if (isPayment && !reply.success && !reply.isLost && !requiresLogin(reply)) void onPaymentStage('refused');
      return reply;
    },
  };
}
