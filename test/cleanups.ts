const undos: (() => void)[] = [];

/** Registers a function that cleans up after the test, so that it doesn't affect the next one. */
export const addCleanup = (undo: () => void) => void undos.push(undo);

export const runCleanups = () => undos.splice(0).forEach((undo) => undo());
