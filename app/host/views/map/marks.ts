import L from 'leaflet';

import { splitColour } from './colours';
import { markerPicture, parkingPicture } from './pictures';
import { type MapRecord, pointOf, toNumber } from './records';
import { createMarkerIcon, type ReportEvent, type Surface } from './surface';

/** Shows the markers that the app's page requests: stations, loading points or a single vehicle. */
export function createMarkerLayer({ map, toLatLng, bringIntoView }: Surface, tell: ReportEvent) {
  const layer = L.layerGroup().addTo(map);
  /** The markers, by picture and place. A marker that is added again replaces the previous one. */
  const known = new Map<string, L.Marker>();
  let release = () => {};

  function add({ iconName, pressIconName, markerDirection, data, ...place }: MapRecord) {
    const point = pointOf(place);
    if (!point) return [];
    const look = { heading: toNumber(markerDirection) };
    const draw = (name: unknown) => createMarkerIcon(markerPicture(name as string), look);
    const marker = L.marker(toLatLng(point), { icon: draw(iconName) }).addTo(layer);
    const key = [iconName, point.latitude, point.longitude].join();
    const former = known.get(key);
    if (former) layer.removeLayer(former);
    known.set(key, marker);
    marker.on('click', () => {
      release();
      marker.setIcon(draw(pressIconName || iconName)).setZIndexOffset(500);
      release = () => marker.setIcon(draw(iconName)).setZIndexOffset(0);
      tell('MARKER_CLICK_RESULT', data as MapRecord);
    });
    return [point];
  }

  return {
    add: (markers: MapRecord[]) => bringIntoView(markers.flatMap(add), 'first'),
    clear() {
      layer.clearLayers();
      known.clear();
      release = () => {};
    },
  };
}

/** Shows markers for the places along a track where the vehicle was parked. */
export function createParkingLayer({ map, toLatLng, bringIntoView }: Surface, tell: ReportEvent) {
  const layer = L.layerGroup().addTo(map);

  function add(stop: MapRecord) {
    const point = pointOf(stop);
    if (!point) return [];
    const marker = L.marker(toLatLng(point), { icon: createMarkerIcon(parkingPicture) }).addTo(layer);
    marker.on('click', () => tell('EVENT_TRACK_MARKER_CLICK', stop));
    return [point];
  }

  return {
    show(stops: MapRecord[]) {
      layer.clearLayers();
      bringIntoView(stops.flatMap(add), 'first');
    },
  };
}

/** Shows a circle around a place. */
export function createCircleLayer({ map, toLatLng, fromLatLng, bringIntoView }: Surface) {
  let circle: L.Circle | undefined;

  return {
    show(given: MapRecord) {
      circle?.remove();
      const middle = pointOf(given);
      if (!middle) return;
      const fill = splitColour(String(given.fillColor));
      circle = L.circle(toLatLng(middle), {
        ...splitColour(String(given.strokeColor)),
        radius: toNumber(given.radius) ?? 0,
        weight: toNumber(given.strokeWidth) ?? 1,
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
