'use dom';

import '../../polyfills';

import type { DOMProps } from 'expo/dom';
import { useRef } from 'react';

import { useEffectOnce } from '../../useEffectOnce';
import { type CommandProps, useCommands } from '../useCommands';

import { createMapDrawing, type MapEvents } from './drawing';
import { mapStyles } from './styles';
import type { SurfaceOptions } from './surface';

type MapPageProps = CommandProps &
  SurfaceOptions &
  MapEvents & {
    /** Called when the map is ready for commands. Until then, it gets none. */
    onOpen: () => void;
    dom?: DOMProps;
  };

/** The map itself: a page that carries out commands and reports taps. */
export default function MapPage(props: MapPageProps) {
  const element = useRef<HTMLDivElement>(null);
  const drawing = useRef<ReturnType<typeof createMapDrawing>>(undefined);
  const events = useRef<MapEvents>(props);
  events.current = props;

  useEffectOnce(() => {
    if (!element.current) return;
    // A map's options do not change while it is open.
    const opened = createMapDrawing(element.current, props, events);
    drawing.current = opened;
    props.onOpen();
    return () => opened.close();
  });

  useCommands(props, (command) => drawing.current?.runCommand(command));

  return (
    <>
      <style>{mapStyles}</style>
      <div ref={element} className="map" />
    </>
  );
}
