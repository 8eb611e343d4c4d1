'use dom';

import '../../polyfills';

import type { DOMProps } from 'expo/dom';
import { useRef } from 'react';

import { useEffectOnce } from '../../useEffectOnce';
import { type CommandProps, useCommands } from '../useCommands';

import { createMapDrawing, type MapEventProps } from './drawing';
import { mapStyles } from './styles';
import type { SurfaceOptions } from './surface';

type MapPageProps = CommandProps &
  SurfaceOptions &
  MapEventProps & {
    /** Called when the map is ready for commands. Until then, it gets none. */
    onOpen: () => void;
    dom?: DOMProps;
  };

/** The map itself: a page that carries out commands and reports taps. */
export default function MapPage(props: MapPageProps) {
  const elementRef = useRef<HTMLDivElement>(null);
  const drawingRef = useRef<ReturnType<typeof createMapDrawing>>(undefined);
  const eventPropsRef = useRef<MapEventProps>(props);
  eventPropsRef.current = props;

  useEffectOnce(() => {
    if (!elementRef.current) return;
    // A map's options do not change while it is open.
    const newDrawing = createMapDrawing(elementRef.current, props, eventPropsRef);
    drawingRef.current = newDrawing;
    props.onOpen();
    return () => newDrawing.close();
  });

  useCommands(props, (command) => drawingRef.current?.runCommand(command));

  return (
    <>
      <style>{mapStyles}</style>
      <div ref={elementRef} className="map" />
    </>
  );
}
