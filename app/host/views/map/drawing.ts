import L from 'leaflet';

import type { Point } from '../../datum';
import type { Command } from '../useCommands';

import { openCircle, openMarkers, openParking } from './marks';
import { chosenPicture } from './pictures';
import { openPlayback } from './playback';
import { type MapRecord, numberOf, pointOf, recordsOf } from './records';
import { markOf, openSurface, type SurfaceOptions, type Tell } from './surface';
import { openVehicles } from './vehicles';

export type MapEvents = {
  tell: Tell;
  /** Whether a tap on the map is reported and marked. */
  reportsTaps: boolean;
  onTap: (point: Point) => void;
};

/** Opens a map. Returns functions that carry out the commands from the app's page and close the map. */
export function openDrawing(element: HTMLElement, options: SurfaceOptions, events: { current: MapEvents }) {
  const tell: Tell = (name, payload) => events.current.tell(name, payload);
  const surface = openSurface(element, options);
  const { map, at, pointAt, centre } = surface;
  const markers = openMarkers(surface, tell);
  const parking = openParking(surface, tell);
  const circle = openCircle(surface);
  const vehicles = openVehicles(surface, tell);
  const playback = openPlayback(surface, tell);
  const chosen = L.marker([0, 0], { icon: markOf(chosenPicture), interactive: false });
  const here = L.marker([0, 0], { icon: L.divIcon({ className: 'here', iconSize: [18, 18] }), interactive: false });

  /** Marks the chosen place, if the app's page is for choosing an address. */
  function choose(point: Point) {
    if (events.current.reportsTaps) chosen.setLatLng(at(point)).addTo(map);
  }

  map.on('zoomend', () => tell('MAP_ZOOM_LEVEL', map.getZoom()));
  map.on('click', ({ latlng }) => {
    if (!events.current.reportsTaps) return;
    const point = pointAt(latlng);
    choose(point);
    events.current.onTap(point);
  });

  const orders: Record<string, (argument: MapRecord) => void> = {
    onCreate: ({ zoomLevel }) => surface.setStartZoom(numberOf(zoomLevel) ?? options.startZoom),
    setCenter: (place) => {
      const point = pointOf(place);
      if (!point) return;
      centre(point, numberOf(place.covered));
      choose(point);
    },
    showPosition: ({ isMarked, ...place }) => {
      const point = pointOf(place);
      if (!point) return;
      centre(point);
      choose(point);
      if (isMarked) here.setLatLng(at(point)).addTo(map);
    },
    drawCircle: circle.show,
    ADD_MARKERS: (given) => markers.add(recordsOf(given.markers)),
    DRAW_MONITOR_MARKER: ({ monitorMarkers }) => vehicles.show(recordsOf(monitorMarkers)),
    DRAW_CLUSTER_MARKER: ({ monitorMarkers, isSought }) =>
      vehicles.show(recordsOf(monitorMarkers), { joinNearOnes: true, isSought: Boolean(isSought) }),
    SET_TRACK_MARKERS: ({ trackMarkers }) => parking.show(recordsOf(trackMarkers)),
    DRAW_LINE_AND_CAR_MOVE: ({ trackData, carIndex, of }) => playback.show(recordsOf(trackData), carIndex, of),
    TRACK_RESUME_CAR: playback.resume,
    TRACK_PAUSE_CAR: playback.pause,
    SET_CAR_MOVE_PROGRESS: ({ progress }) => playback.put(numberOf(progress) ?? 0),
    SET_CAR_RESUME_MOVE: ({ progress }) => {
      playback.put(numberOf(progress) ?? 0);
      playback.resume();
    },
    MAP_CLEAR_DRAW: () => {
      markers.clear();
      [parking, vehicles, playback].forEach((drawn) => drawn.show([]));
      circle.show({});
      chosen.remove();
    },
  };

  return {
    carryOut: ({ name, argument }: Command) => orders[name]?.((argument ?? {}) as MapRecord),
    close() {
      playback.pause();
      surface.close();
    },
  };
}
