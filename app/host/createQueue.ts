/** Returns a function that runs tasks one after the other, even if an earlier one fails. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return function afterOthers<Result>(work: () => Promise<Result>): Promise<Result> {
    const done = last.then(work);
    last = done.catch(() => undefined);
    return done;
  };
}
