const undos: (() => void)[] = [];

/** Keeps what puts things back after the test, so that the next one starts afresh. */
export const atEnd = (undo: () => void) => void undos.push(undo);

export const undoAll = () => undos.splice(0).forEach((undo) => undo());
