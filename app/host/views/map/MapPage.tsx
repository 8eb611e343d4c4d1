'use dom';

import '../../polyfills';

import type { DOMProps } from 'expo/dom';
import { useRef } from 'react';

import { useEffectOnce } from '../../useEffectOnce';
import { type CommandProps, useCommands } from '../useCommands';

import { createMapController, type MapEventProps } from './createMapController';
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
  const mapControllerRef = useRef<ReturnType<typeof createMapController>>(undefined);
  const eventPropsRef = useRef<MapEventProps>(props);
  eventPropsRef.current = props;

  useEffectOnce(() => {
    if (!elementRef.current) return;
    // A map's options do not change while it is open.
    const newMapController = createMapController(elementRef.current, props, eventPropsRef);
    mapControllerRef.current = newMapController;
    props.onOpen();
    return () => newMapController.close();
  });

  useCommands(props, (command) => mapControllerRef.current?.runCommand(command));

  return (
    <>
      <style>{mapStyles}</style>
      <div ref={elementRef} className="map" />
    </>
  );
}
