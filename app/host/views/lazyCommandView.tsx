/*
 * Turns method calls on a ref into a queue that is passed down as a prop, so that commands sent
 * while the view's code is still loading are kept. The loaded view gets the queue as `commands`
 * and reports finished ids through `onDone`.
 */
import { type ComponentType, type Ref, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { useHandle } from '../useHandle';

import { lazyView } from './lazyView';
import type { Command, CommandProps } from './useCommands';

/** Maps the name of each command to the type of its argument. */
type CommandTable = object;

export type ViewHandle<Commands extends CommandTable> = {
  nativeMethod<Name extends keyof Commands & string>(name: Name, args?: [Commands[Name]] | []): void;
};

type ViewProps = { style?: StyleProp<ViewStyle> };

/** Returns a view that is loaded on demand and controlled with `ref.nativeMethod(name, [argument])`. */
export function lazyCommandView<Props extends ViewProps, Commands extends CommandTable>(
  loadView: () => Promise<ComponentType<Props & CommandProps>>,
) {
  // Created outside the component, because a new component type on each render would remount the
  // view.
  const LazyView = lazyView(loadView);

  return function CommandView({ ref, ...props }: Props & { ref?: Ref<ViewHandle<Commands>> }) {
    const [commands, setCommands] = useState<Command[]>([]);
    const lastIdRef = useRef(0);
    useHandle(ref, {
      nativeMethod(name, args) {
        const command = { id: ++lastIdRef.current, name, argument: args?.[0] };
        setCommands((previous) => [...previous, command]);
      },
    });
    // Also drops earlier commands: with 1, 2 and 3 queued, `onDone(2)` leaves only 3.
    const onDone = (id: number) => setCommands((previous) => previous.filter((command) => command.id > id));
    return <LazyView {...(props as unknown as Props)} commands={commands} onDone={onDone} />;
  };
}
