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
export function useCommands({ commands, onDone }: CommandProps, carryOut: (command: Command) => void) {
  const last = useRef(0);
  useEffect(() => {
    const fresh = commands.filter(({ id }) => id > last.current);
    if (!fresh.length) return;
    last.current = fresh[fresh.length - 1].id;
    fresh.forEach(carryOut);
    onDone(last.current);
    // Run this only for new commands, not whenever `carryOut` or `onDone` changes. Each run uses the latest version of
    // both functions.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [commands]);
}
