import L from 'leaflet';

import type { Point } from '../../datum';
import type { Command } from '../useCommands';

import { splitColour } from './colours';
import { chosenPicture, markerPicture, parkingPicture } from './pictures';
import { openPlayback } from './playback';
import { type MapRecord, numberOf, pointOf } from './records';
import { markOf, openSurface, type SurfaceOptions, type Tell } from './surface';
import { openVehicles } from './vehicles';

export type MapEvents = {
  tell: Tell;
  /** A tap on the ground is reported, and marked, only when this is set. */
  reportsTaps: boolean;
  onTap: (point: Point) => void;
};

/** Draws on one map what its screen asks for. */
export function openDrawing(element: HTMLElement, options: SurfaceOptions, events: { current: MapEvents }) {
  const tell: Tell = (name, payload) => events.current.tell(name, payload);
  const surface = openSurface(element, options);
  const { map, at, pointAt, bringIntoView, centre } = surface;
  const vehicles = openVehicles(surface, tell);
  const playback = openPlayback(surface, tell);
  const markers = L.layerGroup().addTo(map);
  const parking = L.layerGroup().addTo(map);
  const chosen = L.layerGroup().addTo(map);
  const here = L.marker([0, 0], {
    icon: L.divIcon({ className: 'here', iconSize: [18, 18] }),
    interactive: false,
  });
  let circle: L.Circle | undefined;
  let release = () => {};

  map.on('zoomend', () => tell('MAP_ZOOM_LEVEL', map.getZoom()));
  map.on('click', ({ latlng }) => {
    if (!events.current.reportsTaps) return;
    const point = pointAt(latlng);
    choose(point);
    events.current.onTap(point);
  });

  function addMarker({ iconName, pressIconName, markerDirection, data, ...place }: MapRecord) {
    const point = pointOf(place);
    if (!point) return;
    const look = { heading: numberOf(markerDirection) };
    const draw = (name: unknown) => markOf(markerPicture(name as string), look);
    const marker = L.marker(at(point), { icon: draw(iconName) }).addTo(markers);
    marker.on('click', () => {
      release();
      marker.setIcon(draw(pressIconName || iconName)).setZIndexOffset(500);
      release = () => marker.setIcon(draw(iconName)).setZIndexOffset(0);
      tell('MARKER_CLICK_RESULT', data as MapRecord);
    });
  }

  function drawCircle(given: MapRecord) {
    const centreOf = pointOf(given);
    circle?.remove();
    circle = undefined;
    if (!centreOf) return;
    const fill = splitColour(String(given.fillColor));
    const stroke = splitColour(String(given.strokeColor));
    circle = L.circle(at(centreOf), {
      radius: numberOf(given.radius) ?? 0,
      color: stroke.color,
      opacity: stroke.opacity,
      weight: numberOf(given.strokeWidth) ?? 1,
      fillColor: fill.color,
      fillOpacity: fill.opacity,
      interactive: false,
    }).addTo(map);
    // Who asks for a circle of some kilometres wants to see what lies in it.
    const bounds = circle.getBounds();
    if (!map.getBounds().contains(bounds)) {
      bringIntoView([pointAt(bounds.getSouthWest()), pointAt(bounds.getNorthEast())]);
    }
  }

  function showParking(stops: MapRecord[] = []) {
    parking.clearLayers();
    const points = stops.flatMap((stop) => {
      const point = pointOf(stop);
      if (!point) return [];
      L.marker(at(point), { icon: markOf(parkingPicture) })
        .on('click', () => tell('EVENT_TRACK_MARKER_CLICK', stop))
        .addTo(parking);
      return [point];
    });
    bringIntoView(points, 'first');
  }

  /** Marks the place that a screen for choosing an address speaks of. */
  function choose(point: Point) {
    chosen.clearLayers();
    if (!events.current.reportsTaps) return;
    L.marker(at(point), { icon: markOf(chosenPicture), interactive: false }).addTo(chosen);
  }

  const orders: Record<string, (argument: MapRecord) => void> = {
    onCreate: ({ zoomLevel }) => surface.setStartZoom(numberOf(zoomLevel) ?? options.startZoom),
    setCenter: (place) => {
      const point = pointOf(place);
      if (!point) return;
      centre(point);
      choose(point);
    },
    drawCircle,
    ADD_MARKERS: (given) => {
      const list = (given.markers ?? []) as MapRecord[];
      list.forEach(addMarker);
      bringIntoView(
        list.flatMap((marker) => pointOf(marker) ?? []),
        'first',
      );
    },
    DRAW_MONITOR_MARKER: ({ monitorMarkers }) => vehicles.show(monitorMarkers as MapRecord[]),
    DRAW_CLUSTER_MARKER: ({ monitorMarkers }) => vehicles.show(monitorMarkers as MapRecord[], true),
    SET_TRACK_MARKERS: ({ trackMarkers }) => showParking(trackMarkers as MapRecord[]),
    DRAW_LINE_AND_CAR_MOVE: ({ trackData, carIndex }) =>
      playback.show(trackData as MapRecord[], carIndex as MapRecord | undefined),
    TRACK_RESUME_CAR: playback.resume,
    TRACK_PAUSE_CAR: playback.pause,
    SET_CAR_MOVE_PROGRESS: ({ progress }) => playback.put(numberOf(progress) ?? 0),
    SET_CAR_RESUME_MOVE: ({ progress }) => {
      playback.put(numberOf(progress) ?? 0);
      playback.resume();
    },
    MAP_CLEAR_DRAW: () => {
      [markers, parking, chosen].forEach((layer) => layer.clearLayers());
      vehicles.show();
      playback.show();
      circle?.remove();
      release = () => {};
    },
  };

  return {
    carryOut: ({ name, argument }: Command) => orders[name]?.((argument ?? {}) as MapRecord),
    showPosition(point: Point, isMarked: boolean) {
      centre(point);
      choose(point);
      if (isMarked) here.setLatLng(at(point)).addTo(map);
      else here.remove();
    },
    close() {
      playback.pause();
      surface.close();
    },
  };
}
