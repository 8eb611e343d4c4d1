'use dom';

import type { DOMProps } from 'expo/dom';
import { useEffect, useRef } from 'react';

import type { Point } from '../../datum';
import { useOnce } from '../../useOnce';
import { type CommandProps, useCommands } from '../useCommands';

import { type MapEvents, openDrawing } from './drawing';
import { mapStyles } from './styles';
import type { SurfaceOptions } from './surface';

type MapPageProps = CommandProps &
  SurfaceOptions &
  MapEvents & {
    /** Where the phone is; a new record each time it is asked for. */
    position?: Point;
    showsPosition: boolean;
    /** Tells that the page is empty and can draw. */
    onOpen: () => void;
    dom?: DOMProps;
  };

/** The map itself: a page that draws what it is told to and reports what is tapped. */
export default function MapPage({ position, showsPosition, ...rest }: MapPageProps) {
  const element = useRef<HTMLDivElement>(null);
  const drawing = useRef<ReturnType<typeof openDrawing>>(undefined);
  const events = useRef<MapEvents>(rest);
  events.current = rest;

  useOnce(() => {
    if (!element.current) return;
    // The settings of a map do not change while it is there.
    const opened = openDrawing(element.current, rest, events);
    drawing.current = opened;
    rest.onOpen();
    return () => opened.close();
  });

  useCommands(rest, (command) => drawing.current?.carryOut(command));

  useEffect(() => {
    if (position) drawing.current?.showPosition(position, showsPosition);
  }, [position, showsPosition]);

  return (
    <>
      <style>{mapStyles}</style>
      <div ref={element} className="map" />
    </>
  );
}
