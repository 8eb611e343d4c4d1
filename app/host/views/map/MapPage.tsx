'use dom';

import '../../polyfills';

import type { DOMProps } from 'expo/dom';
import { useRef } from 'react';

import { useEffectOnce } from '../../useEffectOnce';
import { type CommandProps, useCommands } from '../useCommands';

import { type MapEvents, openDrawing } from './drawing';
import { mapStyles } from './styles';
import type { SurfaceOptions } from './surface';

type MapPageProps = CommandProps &
  SurfaceOptions &
  MapEvents & {
    /** Tells that the page is empty and can draw. */
    onOpen: () => void;
    dom?: DOMProps;
  };

/** The map itself: a page that draws what it is told to and reports what is tapped. */
export default function MapPage(props: MapPageProps) {
  const element = useRef<HTMLDivElement>(null);
  const drawing = useRef<ReturnType<typeof openDrawing>>(undefined);
  const events = useRef<MapEvents>(props);
  events.current = props;

  useEffectOnce(() => {
    if (!element.current) return;
    // The settings of a map do not change while it is there.
    const opened = openDrawing(element.current, props, events);
    drawing.current = opened;
    props.onOpen();
    return () => opened.close();
  });

  useCommands(props, (command) => drawing.current?.carryOut(command));

  return (
    <>
      <style>{mapStyles}</style>
      <div ref={element} className="map" />
    </>
  );
}
