import { observable } from 'mobx';
import { AppState } from 'react-native';

import { withTimeout } from '@/app/host';
import { runInBackground, withoutErrorTip } from '@/app/navigation';
import { createLostReply, type ServerReply } from '@/app/request';
import { requiresLoginOrCertification } from '@/app/utils/isPlatformReply';

type RequestState = {
  state: 'loading' | 'failed' | 'loaded';
  /** Repeats the request. Undefined if that would not help. */
  retry?: () => unknown;
  /** Repeats the request after the next login, if a missing login or certification was the reason for the refusal. */
  retryAfterLogin?: () => unknown;
  /** The number of failures in a row. */
  failureCount: number;
  /** The reason that the platform gave for refusing the request. */
  refusalReason?: string;
};

/**
 * A request that gets no reply is repeated automatically up to this many times. After that, only `retryFailed` repeats
 * it, for example when the network is back or the user opens another page.
 */
const maxRetries = 3;
const retryInBackground = ({ retry }: RequestState) => retry && void runInBackground(retry);

/** A request that got no reply and took longer than this many milliseconds has timed out. */
const longRequestMs = 20_000;

/**
 * When the user last left the app or returned to it. A reply that is lost while the phone sleeps does not count as a
 * timeout.
 */
let appStateChangedAt = 0;
AppState.addEventListener('change', () => (appStateChangedAt = Date.now()));
const isLongRequest = (startedAt: number) =>
  AppState.currentState !== 'background' && Date.now() - Math.max(startedAt, appStateChangedAt) > longRequestMs;

/**
 * Sends a request that decides where the user can go next. If no reply arrives, sends it a second time, so it must be
 * safe to repeat. `timeoutMs` is the time limit for each attempt in milliseconds, for pages where the user can do
 * nothing but wait.
 */
export async function requestWithRetry<Reply extends ServerReply>(
  sendRequest: () => Promise<Reply>,
  timeoutMs?: number,
) {
  const startedAt = Date.now();
  const sendWithTimeout = () =>
    timeoutMs ? withTimeout(timeoutMs, sendRequest).catch((error) => createLostReply(error) as Reply) : sendRequest();
  const reply = await withoutErrorTip(sendWithTimeout);
  // Don't repeat the request if the user has already waited for a long time.
  if (!reply.isLost || isLongRequest(startedAt)) return reply;
  return timeoutMs ? withoutErrorTip(sendWithTimeout) : sendRequest();
}

/**
 * Ignores outdated replies, for example if a newer request with the same name was sent, or if the user has logged out.
 * Also repeats failed requests for data that the app needs.
 */
export class RequestTracker {
  private readonly latestRequests = new Map<string, object>();
  private readonly requestStates = observable.map<string, RequestState>({}, { deep: false });

  /** Registers a request. Returns a function that says whether its reply still counts. */
  track(name: string) {
    const request = {};
    this.latestRequests.set(name, request);
    return () => this.latestRequests.get(name) === request;
  }

  /**
   * Returns the reply to a request, or undefined if it is outdated. For data that the app needs, pass `retry`, which
   * repeats the request. It is called after a failure, as soon as the request may succeed.
   */
  async getLatest<Reply extends ServerReply>(name: string, request: Promise<Reply>, retry?: () => unknown) {
    const isLatest = this.track(name);
    const handleReply = retry && this.trackState(name, isLatest, retry);
    let reply: Reply | undefined;
    try {
      reply = await request;
      return isLatest() ? reply : undefined;
    } finally {
      // If the user cancels the task, the data is still needed, so the request then counts as one that got no reply.
      handleReply?.(reply);
    }
  }

  /**
   * Registers data that the app needs. Returns a function that must be called with the reply, or without an argument if
   * no reply arrived.
   */
  private trackState(name: string, isLatest: () => boolean, retry: () => unknown) {
    const { state: previousState, failureCount = 0 } = this.requestStates.get(name) ?? {};
    const setState = (newState: RequestState) =>
      isLatest() &&
      this.requestStates.set(name, previousState === 'loaded' ? { ...newState, state: previousState } : newState);
    setState({ state: 'loading', failureCount });
    return (reply?: ServerReply) => {
      if (reply?.success) return setState({ state: 'loaded', failureCount: 0 });
      if (reply && requiresLoginOrCertification(reply))
        return setState({ state: 'failed', retryAfterLogin: retry, failureCount: 0, refusalReason: reply.msg });
      const isLost = !reply || reply.isLost;
      // After several failures in a row, a refusal is final.
      const isFinal = !isLost && failureCount >= maxRetries;
      setState({
        state: 'failed',
        retry: isFinal ? undefined : retry,
        failureCount: failureCount + 1,
        refusalReason: isLost ? undefined : reply.msg,
      });
      if (isLost) this.retrySoon(name);
    };
  }

  private retrySoon(name: string) {
    const requestState = this.requestStates.get(name);
    if (!requestState?.retry || requestState.failureCount > maxRetries) return;
    setTimeout(
      () => this.requestStates.get(name) === requestState && retryInBackground(requestState),
      1000 * 2 ** requestState.failureCount,
    );
  }

  /**
   * 'loading' or 'failed' for needed data that has never arrived. Undefined if the data has arrived or was not
   * requested.
   */
  loadStateOf(name: string) {
    const state = this.requestStates.get(name)?.state;
    return state === 'loaded' ? undefined : state;
  }

  refusalReasonOf(name: string) {
    return this.requestStates.get(name)?.refusalReason;
  }

  /** Repeats the failed requests for data that the app needs. */
  retryFailed = () => [...this.requestStates.values()].forEach(retryInBackground);

  /** Called after a login. Repeats the requests that were refused because a login or a certification was missing. */
  retryAfterLogin = () =>
    [...this.requestStates.values()].forEach(({ retryAfterLogin: retry }) => retry && void runInBackground(retry));

  forget(name: string) {
    this.latestRequests.delete(name);
    this.requestStates.delete(name);
  }

  forgetAll() {
    this.latestRequests.clear();
    this.requestStates.clear();
  }
}
