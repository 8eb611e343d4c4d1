/** Gives a function that runs one work after the other, whatever becomes of those before. */
export function inOrder() {
  let last: Promise<unknown> = Promise.resolve();
  return function afterOthers<Result>(work: () => Promise<Result>): Promise<Result> {
    const done = last.then(work);
    last = done.catch(() => undefined);
    return done;
  };
}
