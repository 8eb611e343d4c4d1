import L from 'leaflet';

import { getMarkerPicture, parkingPicture } from './pictures';
import { type MapRecord, pointOf, toNumber } from './records';
import { splitColor } from './splitColor';
import { createMarkerIcon, type EventReporter, type Surface } from './surface';

/** Shows the markers that the app's page requests: stations, loading points or a single vehicle. */
export function createMarkerLayer({ map, toLatLng, bringIntoView }: Surface, reportEvent: EventReporter) {
  const layer = L.layerGroup().addTo(map);
  /** The markers, by picture and place. A marker that is added again replaces the previous one. */
  const markersByKey = new Map<string, L.Marker>();
  let deselectMarker = () => {};

  function addMarker({ iconName, pressIconName, markerDirection, data, ...place }: MapRecord) {
    const point = pointOf(place);
    if (!point) return [];
    const options = { heading: toNumber(markerDirection) };
    const createIcon = (name: unknown) => createMarkerIcon(getMarkerPicture(name as string), options);
    const marker = L.marker(toLatLng(point), { icon: createIcon(iconName) }).addTo(layer);
    const key = [iconName, point.latitude, point.longitude].join();
    const previousMarker = markersByKey.get(key);
    if (previousMarker) layer.removeLayer(previousMarker);
    markersByKey.set(key, marker);
    marker.on('click', () => {
      deselectMarker();
      marker.setIcon(createIcon(pressIconName || iconName)).setZIndexOffset(500);
      deselectMarker = () => marker.setIcon(createIcon(iconName)).setZIndexOffset(0);
      reportEvent('MARKER_CLICK_RESULT', data as MapRecord);
    });
    return [point];
  }

  return {
    add: (markers: MapRecord[]) => bringIntoView(markers.flatMap(addMarker), 'onlyFirstTime'),
    clear() {
      layer.clearLayers();
      markersByKey.clear();
      deselectMarker = () => {};
    },
  };
}

/** Shows markers for the places along a track where the vehicle was parked. */
export function createParkingLayer({ map, toLatLng, bringIntoView }: Surface, reportEvent: EventReporter) {
  const layer = L.layerGroup().addTo(map);

  function addParkingMarker(parkingStop: MapRecord) {
    const point = pointOf(parkingStop);
    if (!point) return [];
    const marker = L.marker(toLatLng(point), { icon: createMarkerIcon(parkingPicture) }).addTo(layer);
    marker.on('click', () => reportEvent('EVENT_TRACK_MARKER_CLICK', parkingStop));
    return [point];
  }

  return {
    show(parkingStops: MapRecord[]) {
      layer.clearLayers();
      bringIntoView(parkingStops.flatMap(addParkingMarker), 'onlyFirstTime');
    },
  };
}

/** Shows a circle around a place. */
export function createCircleLayer({ map, toLatLng, fromLatLng, bringIntoView }: Surface) {
  let circle: L.Circle | undefined;

  return {
    show(options: MapRecord) {
      circle?.remove();
      const center = pointOf(options);
      if (!center) return;
      const fill = splitColor(String(options.fillColor));
      circle = L.circle(toLatLng(center), {
        ...splitColor(String(options.strokeColor)),
        radius: toNumber(options.radius) ?? 0,
        weight: toNumber(options.strokeWidth) ?? 1,
        fillColor: fill.color,
        fillOpacity: fill.opacity,
        interactive: false,
      }).addTo(map);
      // A user who asks for a circle of several kilometres wants to see what is in it.
      const bounds = circle.getBounds();
      if (map.getBounds().contains(bounds)) return;
      bringIntoView([fromLatLng(bounds.getSouthWest()), fromLatLng(bounds.getNorthEast())]);
    },
  };
}
