import { type Held, msg } from './bus';

/** Ends whatever awaits something for a work that the user has given up: only its `finally` blocks still run. */
export class GivenUp extends Error {
  name = 'GivenUp';
}

type Work = Omit<Held, 'work'>;

/** The work whose code runs now. */
let present: Work | undefined;

/** What awaited something goes on before anything else does, so these next steps belong to its work. */
function goOn(work: Work | undefined) {
  present = work;
  if (work) setTimeout(() => present === work && (present = undefined));
}

function runAs<Outcome>(work: Work | undefined, run: () => Outcome) {
  const before = present;
  present = work;
  try {
    return run();
  } finally {
    present = before;
  }
}

/** Whether the work whose code runs now was given up: nobody is told of it, nor moved by it. */
export const isGivenUp = () => Boolean(present?.givenUp.signal.aborted);

/**
 * Keeps the page that is in front by now from being touched or left unknowingly until the work has ended; its own moves go
 * on. What a tap sets going is held already, so this is for pictures taken, codes scanned and the like.
 */
export function hold<Outcome>(run: () => Outcome) {
  const held = present && !isGivenUp() ? present : { givenUp: new AbortController(), uploads: new Set<never>() };
  const work = runAs(held, run);
  if (work instanceof Promise) {
    // Whatever it still fails with then is no news.
    held.givenUp.signal.addEventListener('abort', () => void work.catch(() => {}));
    msg.emit('app:hold', { ...held, work });
  }
  return work;
}

/** For what the app loads for itself, or for a page: it goes on when the work that has set it going is given up. */
export const apart = <Outcome>(run: () => Outcome) => runAs(undefined, run);

/** Awaits something for a held work, from the platform or from the phone. Once that is given up, nothing after it is done. */
export async function unlessGivenUp<Outcome>(ask: (signal?: AbortSignal) => Promise<Outcome>) {
  const work = present;
  try {
    if (!work) return await ask();
    const { signal } = work.givenUp;
    if (signal.aborted) throw new GivenUp();
    return await new Promise<Outcome>((resolve, reject) => {
      // A moment later, so that nothing else that happens as the user leaves is taken for a part of the work.
      signal.addEventListener('abort', () => setTimeout(reject, 0, new GivenUp()));
      ask(signal).then(resolve, reject);
    });
  } finally {
    goOn(work);
  }
}

/** Sends a file for a held work; the user can stop that alone, when it takes too long. */
export async function unlessStopped<Outcome>(send: (stop: AbortController) => Promise<Outcome>) {
  const uploads = present?.uploads;
  const stop = new AbortController();
  uploads?.add(stop);
  try {
    return await unlessGivenUp(() => send(stop));
  } finally {
    uploads?.delete(stop);
  }
}
