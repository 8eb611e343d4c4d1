import { unanswered } from '@/app/utils/noReply';

import { type Held, msg } from './bus';

// What is asked for within a press tells the user when no reply comes, may lead him to be certified, may change something,
// and ends with the press. These words run it otherwise:
//
//                     tells of a lost reply   leads to be certified   changes something   ends with the press
//   withoutErrorTip   no                      yes                     yes                 yes
//   asRefetch         yes                     no                      yes                 no
//   quietly           no                      no                      no                  no
//   detached          all as where it is called                                           no

/** Ends whatever awaits a work that the user has given up. */
class GivenUp extends Error {
  name = 'GivenUp';
}

type Work = Omit<Held, 'work'> & { isRefetch?: boolean; isQuiet?: boolean; isUnattended?: boolean };

/** The work whose code runs now. */
let present: Work | undefined;
const fresh = (): Work => ({
  givenUp: new AbortController(),
  uploads: new Set(),
  isQuiet: present?.isQuiet,
  isUnattended: present?.isUnattended,
});

function runAs<Outcome>(work: Work | undefined, run: () => Outcome) {
  const before = present;
  present = work;
  try {
    return run();
  } finally {
    present = before;
  }
}

/** Tells when the work whose code runs now is given up. */
export const givenUp = () => present?.givenUp.signal;

type Steps<Outcome> = Generator<unknown, Outcome, never>;

/**
 * Runs every async function of screens, widgets and stores: babel.config.js puts this in place of Babel's own helper. Its
 * code belongs to the work that has called it, also after an `await`.
 *
 * So a press lives: the tap begins a work by `withPageLock`, and the page in front waits for it, below the app's lock.
 * After ten seconds the lock offers 离开. That gives the work up, and nothing of it is done any more, whatever it awaits:
 * only its `finally` blocks still run. But what stands in a `.then` or a `setTimeout` belongs to no work, and goes on.
 */
export const followed = <Self, Given extends unknown[], Outcome>(
  body: (this: Self, ...given: Given) => Steps<Outcome>,
) =>
  function (this: Self, ...given: Given) {
    const work = present;
    const steps = body.apply(this, given);
    let isOver = false;
    let turn = 0;

    const outcome = new Promise<Outcome>((resolve, reject) => {
      function end() {
        isOver = true;
        // Whatever it still fails with is no news.
        outcome.catch(() => {});
        go('return');
      }
      function go(step: 'next' | 'throw' | 'return', value?: unknown) {
        const mine = ++turn;
        const on = (next: typeof step) => (result: unknown) => {
          if (mine !== turn) return;
          if (result instanceof GivenUp) end();
          else go(next, result);
        };
        try {
          const { done, value: awaited } = runAs(work, () => steps[step](value));
          if (!done) Promise.resolve(awaited).then(on('next'), on('throw'));
          else if (isOver) reject(new GivenUp());
          else resolve(awaited);
        } catch (error) {
          reject(error);
        }
      }
      work?.givenUp.signal.addEventListener('abort', end);
      go('next');
    });
    return outcome;
  };

/**
 * Keeps the page that is in front by now from being touched or left unknowingly until the work has ended; its own moves go
 * on. What a tap sets going is held already, so this is for pictures taken, codes scanned and the like. With the session it
 * is given up: the rest would be done in the name of whoever logs in next.
 */
export function withPageLock<Outcome>(run: () => Outcome) {
  const held = present && !present.givenUp.signal.aborted ? present : fresh();
  const work = runAs(held, run);
  if (!(work instanceof Promise)) return work;
  // Whoever awaits it from outside ends there as well, instead of telling that it has failed.
  const outcome = new Promise<unknown>((resolve, reject) => {
    function fail(error: unknown) {
      // A cancelled task is not an error, even if it was another one that this task awaited.
      if (error instanceof GivenUp) outcome.catch(() => {});
      reject(error);
    }
    work.then(resolve, fail);
    held.givenUp.signal.addEventListener('abort', () => fail(new GivenUp()));
  });
  function endWithSession() {
    // What ends the session, or is the next login, goes on. Of works within each other only one tells.
    if (held.givenUp === present?.givenUp || held.givenUp.signal.aborted) return;
    if (!held.uploads.size) msg.emit('app:tip', { text: unanswered });
    held.givenUp.abort();
  }
  const stop = msg.listen({ 'app:sessionEnds': endWithSession });
  work.then(stop, stop);
  // Never rejects: if the page awaited `outcome`, its errors would count as handled, and nothing would report them.
  const end = new Promise<unknown>((resolve) => {
    work.then(resolve, resolve);
    held.givenUp.signal.addEventListener('abort', resolve);
  });
  msg.emit('app:hold', { ...held, work: end });
  return outcome as Outcome;
}

/** For what a page does anew by itself, as when it comes back to the front; nobody waits for it. */
export const asRefetch = <Outcome>(run: () => Outcome) => runAs({ ...fresh(), isRefetch: true }, run);
export const isRefetch = () => Boolean(present?.isRefetch);

/** The user is not told when something that this asks for gets no reply. */
export const withoutErrorTip = <Outcome>(run: () => Outcome) => runAs({ ...(present ?? fresh()), isQuiet: true }, run);
export const hidesErrorTip = () => Boolean(present?.isQuiet);

/**
 * For what nobody waits for, such as the renewal of a page, which says itself that it may be old. Where the network hangs,
 * it gives way to the rest. A change requested inside it is not sent, and returns as a failure.
 */
export const quietly = <Outcome>(run: () => Outcome) =>
  runAs({ ...fresh(), isRefetch: true, isQuiet: true, isUnattended: true }, run);
export const isUnattended = () => Boolean(present?.isUnattended);

/** For what the app loads for itself, or for a page: it goes on when the work that has set it going is given up. */
export const detached = <Outcome>(run: () => Outcome) =>
  isRefetch() ? asRefetch(run) : runAs(hidesErrorTip() ? fresh() : undefined, run);

/** Reads or sends a file, or asks what a form needs: who gives up a work meanwhile stays on the page. */
export async function cancellable<Outcome>(send: (stop: AbortController) => Promise<Outcome>) {
  const work = present;
  const stop = new AbortController();
  work?.uploads.add(stop);
  work?.givenUp.signal.addEventListener('abort', () => stop.abort());
  try {
    return await send(stop);
  } finally {
    work?.uploads.delete(stop);
  }
}
