import { observable } from 'mobx';
import { AppState } from 'react-native';

import { withTimeout } from '@/app/host';
import { quietly, withoutErrorTip } from '@/app/navigation';
import { failureOf, type ServerReply } from '@/app/request';
import { isRedirected } from '@/app/utils/isReply';

type Need = {
  state: 'loading' | 'failed' | 'answered';
  /** How to ask anew for what got no answer. */
  again?: () => unknown;
  /** The same, for what may be answered once somebody has logged in. */
  afterLogin?: () => unknown;
  /** How often in a row no answer came. */
  losses: number;
  /** Why the platform refuses it. */
  refusal?: string;
};

/** A network that has lost so many answers in a row is dead for now; then only its return helps, or that of the user. */
const mostLosses = 3;
const askAnew = ({ again }: Need) => again && void quietly(again);

/** Milliseconds after which a question that got no reply has run into a time-out. */
const long = 20_000;

/** When the user last left the app or came back. While a phone sleeps it loses answers without any time-out. */
let turnedAt = 0;
AppState.addEventListener('change', () => (turnedAt = Date.now()));
const isLong = (begun: number) =>
  AppState.currentState !== 'background' && Date.now() - Math.max(begun, turnedAt) > long;

/**
 * For what may be asked twice, and decides where the user gets: once more when no reply came, unless he has waited for it
 * long enough. `patience` is how many milliseconds that is where he can do nothing else.
 */
export async function insist<Reply extends ServerReply>(ask: () => Promise<Reply>, patience?: number) {
  const begun = Date.now();
  const limited = () => (patience ? withTimeout(patience, ask).catch((error) => failureOf(error) as Reply) : ask());
  const reply = await withoutErrorTip(limited);
  if (reply.success || reply.code || isLong(begun)) return reply;
  return patience ? withoutErrorTip(limited) : ask();
}

/**
 * Keeps late answers away: those to an older question, and those that a former user or screen asked for. And it remembers
 * what the app cannot do without, until the platform has answered.
 */
export class LatestReplies {
  private readonly newest = new Map<string, object>();
  private readonly needs = observable.map<string, Need>({}, { deep: false });

  /** Notes a question; the returned function tells whether its answer still counts. */
  ask(name: string) {
    const question = {};
    this.newest.set(name, question);
    return () => this.newest.get(name) === question;
  }

  /**
   * The reply to a question, or nothing when it no longer counts. For what is needed, `again` is called when there is hope
   * for an answer to a question that got none: some seconds later, and when the network or the user comes back.
   */
  async reply<Reply extends ServerReply>(name: string, request: Promise<Reply>, again?: () => unknown) {
    const counts = this.ask(name);
    const take = again && this.need(name, counts, again);
    let reply: Reply | undefined;
    try {
      reply = await request;
      return counts() ? reply : undefined;
    } finally {
      // Whoever gives up waiting still needs it.
      take?.(reply);
    }
  }

  /** Notes that something is needed; the returned function takes the reply, or nothing when none came. */
  private need(name: string, counts: () => boolean, again: () => unknown) {
    const { state: before, losses = 0 } = this.needs.get(name) ?? {};
    const note = (need: Need) =>
      counts() && this.needs.set(name, before === 'answered' ? { ...need, state: before } : need);
    note({ state: 'loading', losses });
    return (reply?: ServerReply) => {
      if (reply?.success) return note({ state: 'answered', losses: 0 });
      if (reply && isRedirected(reply))
        return note({ state: 'failed', afterLogin: again, losses: 0, refusal: reply.msg });
      // A platform that goes on refusing means it.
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

  /** How far something needed is that was never answered; nothing for what is known, or was not asked for. */
  lacks(name: string) {
    const state = this.needs.get(name)?.state;
    return state === 'answered' ? undefined : state;
  }

  refusalOf(name: string) {
    return this.needs.get(name)?.refusal;
  }

  /** Asks anew for all that is needed and got no answer. */
  askAgain = () => [...this.needs.values()].forEach(askAnew);

  /** Asks anew for what an expired session was refused. */
  loggedIn = () => [...this.needs.values()].forEach(({ afterLogin: again }) => again && void quietly(again));

  forget(name: string) {
    this.newest.delete(name);
    this.needs.delete(name);
  }

  forgetAll() {
    this.newest.clear();
    this.needs.clear();
  }
}
