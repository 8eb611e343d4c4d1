import { observable } from 'mobx';
import { AppState } from 'react-native';

import { withTimeout } from '@/app/host';
import { runInBackground, withoutErrorTip } from '@/app/navigation';
import { failureOf, type ServerReply } from '@/app/request';
import { isRedirected } from '@/app/utils/isPlatformReply';

type Need = {
  state: 'loading' | 'failed' | 'answered';
  /** Repeats the request. Undefined if that would not help. */
  again?: () => unknown;
  /** Repeats the request after the next login, if a missing login or certification was the reason for the refusal. */
  afterLogin?: () => unknown;
  /** The number of failures in a row. */
  losses: number;
  /** The reason that the platform gave for refusing the request. */
  refusal?: string;
};

/**
 * A request that gets no reply is repeated automatically up to this many times. After that, only `retryFailed` repeats
 * it, for example when the network is back or the user opens another page.
 */
const mostLosses = 3;
const askAnew = ({ again }: Need) => again && void runInBackground(again);

/** A request that got no reply and took longer than this many milliseconds has timed out. */
const long = 20_000;

/**
 * When the user last left the app or returned to it. A reply that is lost while the phone sleeps does not count as a
 * timeout.
 */
let turnedAt = 0;
AppState.addEventListener('change', () => (turnedAt = Date.now()));
const isLong = (begun: number) =>
  AppState.currentState !== 'background' && Date.now() - Math.max(begun, turnedAt) > long;

/**
 * Sends a request that decides where the user can go next. If no reply arrives, sends it a second time, so it must be
 * safe to repeat. `timeoutMs` is the time limit for each attempt in milliseconds, for pages where the user can do
 * nothing but wait.
 */
export async function requestWithRetry<Reply extends ServerReply>(
  sendRequest: () => Promise<Reply>,
  timeoutMs?: number,
) {
  const begun = Date.now();
  const limited = () =>
    timeoutMs ? withTimeout(timeoutMs, sendRequest).catch((error) => failureOf(error) as Reply) : sendRequest();
  const reply = await withoutErrorTip(limited);
  // Don't repeat the request if the user has already waited for a long time.
  if (reply.success || reply.code || isLong(begun)) return reply;
  return timeoutMs ? withoutErrorTip(limited) : sendRequest();
}

/**
 * Ignores outdated replies, for example if a newer request with the same name was sent, or if the user has logged out.
 * Also repeats failed requests for data that the app needs.
 */
export class LatestReplies {
  private readonly newest = new Map<string, object>();
  private readonly needs = observable.map<string, Need>({}, { deep: false });

  /** Registers a request. Returns a function that says whether its reply still counts. */
  track(name: string) {
    const question = {};
    this.newest.set(name, question);
    return () => this.newest.get(name) === question;
  }

  /**
   * Returns the reply to a request, or undefined if it is outdated. For data that the app needs, pass `again`, which
   * repeats the request. It is called after a failure, as soon as the request may succeed.
   */
  async getLatest<Reply extends ServerReply>(name: string, request: Promise<Reply>, again?: () => unknown) {
    const counts = this.track(name);
    const take = again && this.need(name, counts, again);
    let reply: Reply | undefined;
    try {
      reply = await request;
      return counts() ? reply : undefined;
    } finally {
      // If the user cancels the task, the data is still needed, so the request then counts as one that got no reply.
      take?.(reply);
    }
  }

  /**
   * Registers data that the app needs. Returns a function that must be called with the reply, or without an argument if
   * no reply arrived.
   */
  private need(name: string, counts: () => boolean, again: () => unknown) {
    const { state: before, losses = 0 } = this.needs.get(name) ?? {};
    const note = (need: Need) =>
      counts() && this.needs.set(name, before === 'answered' ? { ...need, state: before } : need);
    note({ state: 'loading', losses });
    return (reply?: ServerReply) => {
      if (reply?.success) return note({ state: 'answered', losses: 0 });
      if (reply && isRedirected(reply))
        return note({ state: 'failed', afterLogin: again, losses: 0, refusal: reply.msg });
      // After several failures in a row, a refusal is final.
      const isFinal = Boolean(reply?.code) && losses >= mostLosses;
      note({
        state: 'failed',
        again: isFinal ? undefined : again,
        losses: losses + 1,
        refusal: reply?.code ? reply.msg : undefined,
      });
      if (!reply?.code) this.askSoon(name);
    };
  }

  private askSoon(name: string) {
    const need = this.needs.get(name);
    if (!need?.again || need.losses > mostLosses) return;
    setTimeout(() => this.needs.get(name) === need && askAnew(need), 1000 * 2 ** need.losses);
  }

  /**
   * 'loading' or 'failed' for needed data that has never arrived. Undefined if the data has arrived or was not
   * requested.
   */
  loadStateOf(name: string) {
    const state = this.needs.get(name)?.state;
    return state === 'answered' ? undefined : state;
  }

  refusalOf(name: string) {
    return this.needs.get(name)?.refusal;
  }

  /** Repeats the failed requests for data that the app needs. */
  retryFailed = () => [...this.needs.values()].forEach(askAnew);

  /** Called after a login. Repeats the requests that were refused because a login or a certification was missing. */
  retryAfterLogin = () =>
    [...this.needs.values()].forEach(({ afterLogin: again }) => again && void runInBackground(again));

  forget(name: string) {
    this.newest.delete(name);
    this.needs.delete(name);
  }

  forgetAll() {
    this.newest.clear();
    this.needs.clear();
  }
}
