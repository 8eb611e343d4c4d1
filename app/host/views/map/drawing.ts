/*
 * Builds a map in the given element and returns the two functions that drive it: one runs a
 * command by name, the other closes the map. Commands carry loosely typed data, which is reduced
 * to points, numbers or lists of records here or in the layer that draws it. The layers share one
 * surface, and what happens on the map is reported through the current value of `eventsRef`.
 */
import L from 'leaflet';

import type { Point } from '../../datum';
import type { Command } from '../useCommands';

import { createCircleLayer, createMarkerLayer, createParkingLayer } from './mapLayers';
import { selectedPicture } from './pictures';
import { createPlayback } from './playback';
import { type MapRecord, pointOf, recordsOf, toNumber } from './records';
import { createMapSurface, createMarkerIcon, type ReportEvent, type SurfaceOptions } from './surface';
import { createVehicleLayer } from './vehicles';

export type MapEvents = {
  reportEvent: ReportEvent;
  /** Whether a tap on the map is reported and marked. */
  reportsTaps: boolean;
  onTap: (point: Point) => void;
};

/** Opens a map. Returns functions that carry out the commands from the app's page and close the map. */
export function createMapDrawing(element: HTMLElement, options: SurfaceOptions, eventsRef: { current: MapEvents }) {
  const reportEvent: ReportEvent = (name, payload) => eventsRef.current.reportEvent(name, payload);
  const surface = createMapSurface(element, options);
  const { map, toLatLng, fromLatLng, centerMap } = surface;
  const markers = createMarkerLayer(surface, reportEvent);
  const parkingStops = createParkingLayer(surface, reportEvent);
  const circle = createCircleLayer(surface);
  const vehicles = createVehicleLayer(surface, reportEvent);
  const playback = createPlayback(surface, reportEvent);
  const selectedMarker = L.marker([0, 0], { icon: createMarkerIcon(selectedPicture), interactive: false });
  const positionMarker = L.marker([0, 0], {
    icon: L.divIcon({ className: 'here', iconSize: [18, 18] }),
    interactive: false,
  });

  /** Marks the chosen place, if the app's page is for choosing an address. */
  function selectPoint(point: Point) {
    // One marker is moved instead of a new one being added, so at most one chosen place is marked.
    // Adding a marker that is already on the map changes nothing.
    if (eventsRef.current.reportsTaps) selectedMarker.setLatLng(toLatLng(point)).addTo(map);
  }

  // Leaflet also fires `zoomend` after a zoom made by code, so such changes are reported like the
  // user's own.
  map.on('zoomend', () => reportEvent('MAP_ZOOM_LEVEL', map.getZoom()));
  map.on('click', ({ latlng }) => {
    if (!eventsRef.current.reportsTaps) return;
    const point = fromLatLng(latlng);
    selectPoint(point);
    eventsRef.current.onTap(point);
  });

  const commandHandlers: Record<string, (argument: MapRecord) => void> = {
    onCreate: ({ zoomLevel }) => surface.setStartZoom(toNumber(zoomLevel) ?? options.startZoom),
    setCenter: (place) => {
      const point = pointOf(place);
      if (!point) return;
      centerMap(point, toNumber(place.coveredHeight));
      selectPoint(point);
    },
    showPosition: ({ isMarked, ...place }) => {
      const point = pointOf(place);
      if (!point) return;
      centerMap(point);
      selectPoint(point);
      if (isMarked) positionMarker.setLatLng(toLatLng(point)).addTo(map);
    },
    drawCircle: circle.show,
    // Adds to the markers already shown, unlike `parkingStops.show`, which clears its layer first.
    ADD_MARKERS: (argument) => markers.add(recordsOf(argument.markers)),
    DRAW_MONITOR_MARKER: ({ monitorMarkers }) => vehicles.show(recordsOf(monitorMarkers)),
    DRAW_CLUSTER_MARKER: ({ monitorMarkers, isSearchResult }) =>
      vehicles.show(recordsOf(monitorMarkers), { groupsNearby: true, isSearchResult: Boolean(isSearchResult) }),
    SET_TRACK_MARKERS: ({ trackMarkers }) => parkingStops.show(recordsOf(trackMarkers)),
    // If a track of several points is sent again with the same `trackId`, the view stays as it is
    // once the user has moved or zoomed the map. A new id, or none, brings the whole track into
    // view.
    DRAW_LINE_AND_CAR_MOVE: ({ trackData, carIndex, trackId }) =>
      playback.show(recordsOf(trackData), carIndex, trackId),
    TRACK_RESUME_CAR: playback.resume,
    TRACK_PAUSE_CAR: playback.pause,
    SET_CAR_MOVE_PROGRESS: ({ progress }) => playback.setProgress(toNumber(progress) ?? 0),
    SET_CAR_RESUME_MOVE: ({ progress }) => {
      playback.setProgress(toNumber(progress) ?? 0);
      playback.resume();
    },
    // Leaves `positionMarker` on the map. Empty input makes a layer clear itself:
    // `circle.show({})` removes the old circle and, finding no centre, draws none.
    MAP_CLEAR_DRAW: () => {
      markers.clear();
      [parkingStops, vehicles, playback].forEach((layer) => layer.show([]));
      circle.show({});
      selectedMarker.remove();
    },
  };

  return {
    // A name without a handler is ignored. A missing argument becomes an empty record, because
    // handlers that destructure it would throw on `undefined`.
    runCommand: ({ name, argument }: Command) => commandHandlers[name]?.((argument ?? {}) as MapRecord),
    close() {
      playback.pause();
      surface.close();
    },
  };
}
