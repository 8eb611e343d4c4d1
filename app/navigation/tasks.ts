import { unconfirmedChangeText } from '@/app/utils/noReply';

import { msg, type Task } from './bus';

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
//   runAsRefetch      yes             no                   yes                    no
//   runInBackground   no              no                   no                     no
//   runDetached       as in the code that calls it                                no
//
// - `withoutErrorTip`: the caller handles a missing reply itself, for example by trying again.
// - `runAsRefetch`: a page repeats something without a tap, for example every minute or when it regains focus.
// - `runInBackground`: nobody waits for the result, for example when a page reloads in the background.
// - `runDetached`: the result is needed even if the user cancels the task.
//
// Nested calls add up: `withoutErrorTip(() => runAsRefetch(load))` shows no error message and opens no certification
// page.

/** A cancelled task rejects with this error. Async functions that await the task then stop, too. */
class TaskCancelledError extends Error {
  name = 'TaskCancelled';
}

type TaskContext = Pick<Task, 'controller' | 'cancellableSteps'> & {
  isRefetch?: boolean;
  isQuiet?: boolean;
  isInBackground?: boolean;
};

/** The task whose code is running now. */
let currentTask: TaskContext | undefined;
const createTask = (): TaskContext => ({
  controller: new AbortController(),
  cancellableSteps: new Set(),
  isQuiet: currentTask?.isQuiet,
  isInBackground: currentTask?.isInBackground,
});

function runInTask<Outcome>(task: TaskContext | undefined, run: () => Outcome) {
  const previousTask = currentTask;
  currentTask = task;
  try {
    return run();
  } finally {
    currentTask = previousTask;
  }
}

/** Returns the signal that is aborted when the user cancels the task whose code is running now. */
export const getAbortSignal = () => currentTask?.controller.signal;

type Steps<Outcome> = Generator<unknown, Outcome, never>;

/**
 * Runs every async function of pages, widgets and stores: babel.config.js uses it in place of Babel's own helper. The
 * function belongs to the task that called it, even after an `await`.
 *
 * If the user cancels the task, the function ends at its current `await`, and only its `finally` blocks still run. The
 * callbacks of `.then` and `setTimeout` belong to no task, so they always run.
 */
export const bindToTask = <Self, Args extends unknown[], Outcome>(
  body: (this: Self, ...args: Args) => Steps<Outcome>,
) =>
  function (this: Self, ...args: Args) {
    const task = currentTask;
    const steps = body.apply(this, args);
    let isCancelled = false;
    let lastStepNumber = 0;

    const promise = new Promise<Outcome>((resolve, reject) => {
      function cancel() {
        isCancelled = true;
        // Prevent the rejection of a cancelled function from being reported as unhandled.
        promise.catch(() => {});
        resume('return');
      }
      function resume(method: 'next' | 'throw' | 'return', value?: unknown) {
        const stepNumber = ++lastStepNumber;
        const continueWith = (nextMethod: typeof method) => (result: unknown) => {
          if (stepNumber !== lastStepNumber) return;
          if (result instanceof TaskCancelledError) cancel();
          else resume(nextMethod, result);
        };
        try {
          const { done, value: stepValue } = runInTask(task, () => steps[method](value));
          if (!done) Promise.resolve(stepValue).then(continueWith('next'), continueWith('throw'));
          else if (isCancelled) reject(new TaskCancelledError());
          else resolve(stepValue);
        } catch (error) {
          reject(error);
        }
      }
      task?.controller.signal.addEventListener('abort', cancel);
      resume('next');
    });
    return promise;
  };

/**
 * Runs a task, and locks the focused page until the task ends. After ten seconds, the lock offers the button 离开, which
 * cancels the task.
 *
 * The widgets in `common` call this function for every tap. Call it yourself for everything else, such as a scanned
 * code.
 */
export function withPageLock<Outcome>(run: () => Outcome) {
  const task = currentTask && !currentTask.controller.signal.aborted ? currentTask : createTask();
  const result = runInTask(task, run);
  if (!(result instanceof Promise)) return result;
  // Reject with `TaskCancelledError` if the task is cancelled. The function that awaits `withPageLock` then stops, too,
  // instead of reporting a failure.
  const promise = new Promise<unknown>((resolve, reject) => {
    function fail(error: unknown) {
      // A cancellation is not an error, even if it comes from another task that this one awaited.
      if (error instanceof TaskCancelledError) promise.catch(() => {});
      reject(error);
    }
    result.then(resolve, fail);
    task.controller.signal.addEventListener('abort', () => fail(new TaskCancelledError()));
  });
  // The rest of the task must not run in the next user's session.
  function cancelWithSession() {
    // Don't cancel the task that ends the session, such as a logout. And don't cancel a task twice: nested calls of
    // `withPageLock` share one task.
    if (task.controller === currentTask?.controller || task.controller.signal.aborted) return;
    if (!task.cancellableSteps.size) msg.emit('app:tip', { text: unconfirmedChangeText });
    task.controller.abort();
  }
  const unsubscribe = msg.listen({ 'app:sessionEnds': cancelWithSession });
  result.then(unsubscribe, unsubscribe);
  // Never rejects, unlike `promise`: if the page awaited `promise`, the errors of the task would count as handled, and
  // nothing would report them.
  const endPromise = new Promise<unknown>((resolve) => {
    result.then(resolve, resolve);
    task.controller.signal.addEventListener('abort', resolve);
  });
  msg.emit('app:taskStarted', { ...task, endPromise });
  return promise as Outcome;
}

/**
 * Runs code that a page repeats without a tap, for example when it regains focus. The code continues even if the user
 * cancels the task that started it.
 */
export const runAsRefetch = <Outcome>(run: () => Outcome) => runInTask({ ...createTask(), isRefetch: true }, run);
export const isRefetch = () => Boolean(currentTask?.isRefetch);

/** Shows no error message if a request in `run` gets no reply. */
export const withoutErrorTip = <Outcome>(run: () => Outcome) =>
  runInTask({ ...(currentTask ?? createTask()), isQuiet: true }, run);
export const hidesErrorTip = () => Boolean(currentTask?.isQuiet);

/**
 * Runs code that nobody waits for, such as the reload of an open page. If the network hangs, its requests make way for
 * others.
 *
 * Don't change anything on the platform here: `api` does not send such a request, and returns a lost reply.
 * The only exceptions are changes marked "quiet" in app/api/tables, such as a logout.
 */
export const runInBackground = <Outcome>(run: () => Outcome) =>
  runInTask({ ...createTask(), isRefetch: true, isQuiet: true, isInBackground: true }, run);
export const isBackgroundTask = () => Boolean(currentTask?.isInBackground);

/**
 * Runs code that continues even if the user cancels the task that started it, for example to load the data of a page
 * that has just opened.
 */
export const runDetached = <Outcome>(run: () => Outcome) =>
  isRefetch() ? runAsRefetch(run) : runInTask(hidesErrorTip() ? createTask() : undefined, run);

/**
 * Runs a step that the user can cancel without leaving the page: reading or sending a file, or loading what a form
 * needs.
 */
export async function runCancellable<Outcome>(run: (controller: AbortController) => Promise<Outcome>) {
  const task = currentTask;
  const controller = new AbortController();
  task?.cancellableSteps.add(controller);
  task?.controller.signal.addEventListener('abort', () => controller.abort());
  try {
    return await run(controller);
  } finally {
    task?.cancellableSteps.delete(controller);
  }
}
