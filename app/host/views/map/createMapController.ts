/*
 * Opens one map and turns named commands from the app's page into calls on the layers drawn on it.
 * The surface comes first, because the layers and the playback are built on it and share its map.
 * Commands enter through `runCommand`, while taps, zoom changes and layer events leave through
 * `eventPropsRef`. That ref is read at the moment of each event, so its value may change while the
 * map is open, whereas `options` stays as given at opening.
 */
import L from 'leaflet';

import type { Point } from '../../datum';
import type { Command } from '../useCommands';

import { createCircleLayer, createMarkerLayer, createParkingLayer } from './mapLayers';
import { selectedPointPicture } from './pictures';
import { createPlayback } from './playback';
import { type MapRecord, pointOf, recordsOf, toNumber } from './records';
import { createMapSurface, createMarkerIcon, type EventReporter, type SurfaceOptions } from './surface';
import { createVehicleLayer } from './vehicles';

export type MapEventProps = {
  reportEvent: EventReporter;
  /** Whether a tap on the map is reported and marked. */
  reportsTaps: boolean;
  onTap: (point: Point) => void;
};

/** Opens a map. Returns functions that carry out the commands from the app's page and close the map. */
export function createMapController(
  element: HTMLElement,
  options: SurfaceOptions,
  eventPropsRef: { current: MapEventProps },
) {
  const reportEvent: EventReporter = (name, payload) => eventPropsRef.current.reportEvent(name, payload);
  const surface = createMapSurface(element, options);
  const { map, toLatLng, fromLatLng, centerMap } = surface;
  const markerLayer = createMarkerLayer(surface, reportEvent);
  const parkingLayer = createParkingLayer(surface, reportEvent);
  const circleLayer = createCircleLayer(surface);
  const vehicleLayer = createVehicleLayer(surface, reportEvent);
  const playback = createPlayback(surface, reportEvent);
  // This marker and the next are created once but not yet added to the map, so [0, 0] is never
  // shown. They are not interactive, so a tap on them counts as a tap on the map.
  const selectedPointMarker = L.marker([0, 0], { icon: createMarkerIcon(selectedPointPicture), interactive: false });
  const positionMarker = L.marker([0, 0], {
    icon: L.divIcon({ className: 'here', iconSize: [18, 18] }),
    interactive: false,
  });

  /** Marks the chosen place, if the app's page is for choosing an address. */
  function selectPoint(point: Point) {
    if (eventPropsRef.current.reportsTaps) selectedPointMarker.setLatLng(toLatLng(point)).addTo(map);
  }

  map.on('zoomend', () => reportEvent('MAP_ZOOM_LEVEL', map.getZoom()));
  map.on('click', ({ latlng }) => {
    if (!eventPropsRef.current.reportsTaps) return;
    const point = fromLatLng(latlng);
    selectPoint(point);
    // `MapView` records this tap as a `setCenter` but does not send it back, so the marker has to
    // be drawn here.
    eventPropsRef.current.onTap(point);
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
    drawCircle: circleLayer.show,
    ADD_MARKERS: (argument) => markerLayer.add(recordsOf(argument.markers)),
    DRAW_MONITOR_MARKER: ({ monitorMarkers }) => vehicleLayer.show(recordsOf(monitorMarkers)),
    DRAW_CLUSTER_MARKER: ({ monitorMarkers, isSearchResult }) =>
      vehicleLayer.show(recordsOf(monitorMarkers), { groupsNearby: true, isSearchResult: Boolean(isSearchResult) }),
    SET_TRACK_MARKERS: ({ trackMarkers }) => parkingLayer.show(recordsOf(trackMarkers)),
    // `carIndex` is not used as a number: `playback.show` reads a position from it and puts the
    // lorry at the nearest track point, or at the start if it has no position.
    DRAW_LINE_AND_CAR_MOVE: ({ trackData, carIndex, trackId }) =>
      playback.show(recordsOf(trackData), carIndex, trackId),
    TRACK_RESUME_CAR: playback.resume,
    TRACK_PAUSE_CAR: playback.pause,
    SET_CAR_MOVE_PROGRESS: ({ progress }) => playback.pauseAt(toNumber(progress) ?? 0),
    // The order matters, because `resume` counts back from the current progress. With a 15-second
    // playback and progress 0.5, it sets its start time 7.5 seconds into the past and so goes on
    // from the middle.
    SET_CAR_RESUME_MOVE: ({ progress }) => {
      playback.pauseAt(toNumber(progress) ?? 0);
      playback.resume();
    },
    MAP_CLEAR_DRAW: () => {
      markerLayer.clear();
      [parkingLayer, vehicleLayer, playback].forEach((layer) => layer.show([]));
      circleLayer.show({});
      selectedPointMarker.remove();
    },
  };

  return {
    runCommand: ({ name, argument }: Command) => commandHandlers[name]?.((argument ?? {}) as MapRecord),
    close() {
      // Cancels the pending animation frame first, so that no frame moves the lorry on a closed
      // map.
      playback.pause();
      surface.close();
    },
  };
}
