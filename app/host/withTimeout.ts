/**
 * Runs a task, and rejects if it takes longer than the given time. On the road, a phone may not notice that it has lost
 * the connection, so a request without a time limit could wait forever.
 */
export async function withTimeout<Result>(milliseconds: number, task: (signal: AbortSignal) => Promise<Result>) {
  const limit = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      limit.abort();
      reject(new Error(`No answer within ${milliseconds} ms`));
    }, milliseconds);
  });
  try {
    return await Promise.race([task(limit.signal), tooLate]);
  } finally {
    clearTimeout(timer);
  }
}
