const cleanups: (() => void)[] = [];

/** Registers a function that cleans up after the test, so that it doesn't affect the next one. */
export const addCleanup = (cleanup: () => void) => void cleanups.push(cleanup);

export const runCleanups = () => cleanups.splice(0).forEach((cleanup) => cleanup());
