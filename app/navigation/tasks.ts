import { unanswered } from '@/app/utils/noReply';

import { type Held, msg } from './bus';

// A tap starts a task: the code that handles the tap, and all requests and async functions that follow from it. By
// default, a request in a task
// - shows an error message if no reply arrives,
// - opens the certification page if the platform demands certification,
// - may change something on the platform,
// - is cancelled when the user cancels the task, unless it changes something.
//
// These functions run code with different rules:
//
//                     error message   certification page   may change something   cancelled with the task
//   withoutErrorTip   no              yes                  yes                    yes
//   asRefetch         yes             no                   yes                    no
//   quietly           no              no                   no                     no
//   detached          as in the code that calls it                                no
//
// - `withoutErrorTip`: the caller handles a missing reply itself, for example by trying again.
// - `asRefetch`: a page repeats something without a tap, for example every minute or when it regains focus.
// - `quietly`: nobody waits for the result, for example when a page reloads in the background.
// - `detached`: the result is needed even if the user cancels the task.
//
// Nested calls add up: `withoutErrorTip(() => asRefetch(ask))` shows no error message and opens no certification page.

/** A cancelled task rejects with this error. Async functions that await the task then stop, too. */
class GivenUp extends Error {
  name = 'GivenUp';
}

type Work = Omit<Held, 'work'> & { isRefetch?: boolean; isQuiet?: boolean; isUnattended?: boolean };

/** The task whose code is running now. */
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

/** Returns the signal that is aborted when the user cancels the task whose code is running now. */
export const givenUp = () => present?.givenUp.signal;

type Steps<Outcome> = Generator<unknown, Outcome, never>;

/**
 * Runs every async function of pages, widgets and stores: babel.config.js uses it in place of Babel's own helper. The
 * function belongs to the task that called it, even after an `await`.
 *
 * If the user cancels the task, the function ends at its current `await`, and only its `finally` blocks still run. The
 * callbacks of `.then` and `setTimeout` belong to no task, so they always run.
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
        // Prevent the rejection of a cancelled function from being reported as unhandled.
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
 * Runs a task, and locks the focused page until the task ends. After ten seconds, the lock offers the button 离开, which
 * cancels the task.
 *
 * The widgets in `common` call this function for every tap. Call it yourself for everything else, such as a scanned
 * code.
 */
export function withPageLock<Outcome>(run: () => Outcome) {
  const held = present && !present.givenUp.signal.aborted ? present : fresh();
  const work = runAs(held, run);
  if (!(work instanceof Promise)) return work;
  // Reject with `GivenUp` if the task is cancelled. The function that awaits `withPageLock` then stops, too, instead of
  // reporting a failure.
  const outcome = new Promise<unknown>((resolve, reject) => {
    function fail(error: unknown) {
      // A cancellation is not an error, even if it comes from another task that this one awaited.
      if (error instanceof GivenUp) outcome.catch(() => {});
      reject(error);
    }
    work.then(resolve, fail);
    held.givenUp.signal.addEventListener('abort', () => fail(new GivenUp()));
  });
  // The rest of the task must not run in the next user's session.
  function endWithSession() {
    // Don't cancel the task that ends the session, such as a logout. And don't cancel a task twice: nested calls of
    // `withPageLock` share one task.
    if (held.givenUp === present?.givenUp || held.givenUp.signal.aborted) return;
    if (!held.uploads.size) msg.emit('app:tip', { text: unanswered });
    held.givenUp.abort();
  }
  const stop = msg.listen({ 'app:sessionEnds': endWithSession });
  work.then(stop, stop);
  // Never rejects, unlike `outcome`: if the page awaited `outcome`, the errors of the task would count as handled, and
  // nothing would report them.
  const end = new Promise<unknown>((resolve) => {
    work.then(resolve, resolve);
    held.givenUp.signal.addEventListener('abort', resolve);
  });
  msg.emit('app:hold', { ...held, work: end });
  return outcome as Outcome;
}

/**
 * Runs code that a page repeats without a tap, for example when it regains focus. The code continues even if the user
 * cancels the task that started it.
 */
export const asRefetch = <Outcome>(run: () => Outcome) => runAs({ ...fresh(), isRefetch: true }, run);
export const isRefetch = () => Boolean(present?.isRefetch);

/** Shows no error message if a request in `run` gets no reply. */
export const withoutErrorTip = <Outcome>(run: () => Outcome) => runAs({ ...(present ?? fresh()), isQuiet: true }, run);
export const hidesErrorTip = () => Boolean(present?.isQuiet);

/**
 * Runs code that nobody waits for, such as the reload of an open page. If the network hangs, its requests make way for
 * others.
 *
 * Don't change anything on the platform here: `api` does not send such a request, and returns a failure with code 0.
 * The only exceptions are changes marked "quiet" in app/api/tables, such as a logout.
 */
export const quietly = <Outcome>(run: () => Outcome) =>
  runAs({ ...fresh(), isRefetch: true, isQuiet: true, isUnattended: true }, run);
export const isUnattended = () => Boolean(present?.isUnattended);

/**
 * Runs code that continues even if the user cancels the task that started it, for example to load the data of a page
 * that has just opened.
 */
export const detached = <Outcome>(run: () => Outcome) =>
  isRefetch() ? asRefetch(run) : runAs(hidesErrorTip() ? fresh() : undefined, run);

/**
 * Runs a step that the user can cancel without leaving the page: reading or sending a file, or loading what a form
 * needs.
 */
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
