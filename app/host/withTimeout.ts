/**
 * Runs a task, and rejects if it takes longer than the given time. On the road, a phone may not notice that it has lost
 * the connection, so a request without a time limit could wait forever.
 */
export async function withTimeout<Result>(milliseconds: number, task: (signal: AbortSignal) => Promise<Result>) {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      controller.abort();
      reject(new Error(`No reply within ${milliseconds} ms`));
    }, milliseconds);
  });
  try {
    return await Promise.race([task(controller.signal), timeout]);
  } finally {
    clearTimeout(timer);
  }
}
