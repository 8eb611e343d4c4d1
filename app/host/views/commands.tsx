import { type ComponentType, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { onDemand } from './onDemand';

/** What a screen asked of a view. The numbers rise, so that a view knows what it has done already. */
export type Command = { id: number; name: string; argument?: unknown };

/** How a view gets its commands: as a prop, so that none is lost while its code or its page still loads. */
export type CommandProps = {
  commands: Command[];
  /** Tells that the commands up to this number are carried out. */
  onDone: (id: number) => void;
};

/** Command name → type of its argument. */
type CommandTable = object;

export type ViewHandle<Commands extends CommandTable> = {
  nativeMethod<Name extends keyof Commands & string>(name: Name, args?: [Commands[Name]] | []): void;
};

type ViewProps = { style?: StyleProp<ViewStyle> };

/** A view that is fetched on demand and driven by `ref.nativeMethod(name, [argument])`. */
export function commandedView<Props extends ViewProps, Commands extends CommandTable>(
  fetchView: () => Promise<ComponentType<Props & CommandProps>>,
) {
  const View = onDemand(fetchView);

  return function CommandedView({ ref, ...props }: Props & { ref?: Ref<ViewHandle<Commands>> }) {
    const [commands, setCommands] = useState<Command[]>([]);
    const lastId = useRef(0);
    useImperativeHandle(
      ref,
      () => ({
        nativeMethod(name, args) {
          const command = { id: ++lastId.current, name, argument: args?.[0] };
          setCommands((waiting) => [...waiting, command]);
        },
      }),
      [],
    );
    const onDone = (id: number) => setCommands((waiting) => waiting.filter((command) => command.id > id));
    return <View {...(props as unknown as Props)} commands={commands} onDone={onDone} />;
  };
}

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
