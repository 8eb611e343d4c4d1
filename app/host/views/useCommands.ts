import { useEffect, useRef } from 'react';

/** What a screen asked of a view. The numbers rise, so that a view knows what it has done already. */
export type Command = { id: number; name: string; argument?: unknown };

/** How a view gets its commands: as a prop, so that none is lost while its code or its page still loads. */
export type CommandProps = {
  commands: Command[];
  /** Tells that the commands up to this number are carried out. */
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
    // The newest handlers act, but only new commands call them.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [commands]);
}
