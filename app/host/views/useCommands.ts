import { useEffect, useRef } from 'react';

/** A command from a page to a view. Ids increase, so that a view knows which commands it has already carried out. */
export type Command = { id: number; name: string; argument?: unknown };

/**
 * Views get their commands as a prop, so that none is lost while a view's code, or the web page inside the view, is
 * still loading.
 */
export type CommandProps = {
  commands: Command[];
  /** Reports that the commands up to this id were carried out. */
  onDone: (id: number) => void;
};

/** Carries out each command once, in order. */
export function useCommands({ commands, onDone }: CommandProps, runCommand: (command: Command) => void) {
  const lastIdRef = useRef(0);
  useEffect(() => {
    const newCommands = commands.filter(({ id }) => id > lastIdRef.current);
    if (!newCommands.length) return;
    lastIdRef.current = newCommands[newCommands.length - 1].id;
    newCommands.forEach(runCommand);
    onDone(lastIdRef.current);
    // Run this only for new commands, not whenever `runCommand` or `onDone` changes. Each run uses the latest version
    // of both functions.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [commands]);
}
