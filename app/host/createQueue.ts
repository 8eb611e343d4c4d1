/** Returns a function that runs tasks one after the other, even if an earlier one fails. */
export function createQueue() {
  let lastTask: Promise<unknown> = Promise.resolve();
  return function enqueue<Result>(task: () => Promise<Result>): Promise<Result> {
    const result = lastTask.then(task);
    lastTask = result.catch(() => undefined);
    return result;
  };
}
