import L from 'leaflet';

import type { Point } from '../../datum';

import { groupNearby } from './groupNearby';
import { drivingLorryPicture, standingLorryPicture, unknownStateLorryPicture } from './pictures';
import { type MapRecord, pointOf, toNumber } from './records';
import { createMarkerIcon, type EventReporter, type Surface } from './surface';

type Vehicle = { position: Point; record: MapRecord };
/** The position at which a vehicle is drawn, and the vertical position of its plate. */
type DrawnVehicle = { x: number; y: number; plateY: number };

const groupDistance = 64;

function getLorryPicture({ carState, status }: MapRecord) {
  const code = toNumber((carState as MapRecord | undefined)?.code) ?? (toNumber(status) === 2 ? 2 : 1);
  if (code === 2) return drivingLorryPicture;
  return code === 1 ? standingLorryPicture : unknownStateLorryPicture;
}

/**
 * Shows the monitored vehicles. If requested, vehicles that are close together are shown as one marker with their
 * count.
 */
export function createVehicleLayer({ map, toLatLng, bringIntoView }: Surface, reportEvent: EventReporter) {
  const layer = L.layerGroup().addTo(map);
  let vehicles: Vehicle[] = [];
  let isGrouping = false;

  /**
   * Draws a vehicle and its plate. The plate is moved down until it no longer covers the plate of any vehicle in
   * `drawnVehicles`. Plates below `bottom` are not visible.
   */
  function drawVehicle({ position: point, record }: Vehicle, drawnVehicles: DrawnVehicle[], bottom: number) {
    const title = String(record.title ?? record.carNo ?? '');
    const { x, y } = map.latLngToLayerPoint(toLatLng(point));
    let plateY = y;
    const coversPlate = (other: DrawnVehicle) => Math.abs(other.x - x) < 76 && Math.abs(other.plateY - plateY) < 22;
    for (let other; plateY < bottom && (other = drawnVehicles.find(coversPlate));) plateY = other.plateY + 22;
    // Drawing thousands of vehicles in exactly the same spot would freeze a cheap phone, so only those whose plates are
    // visible are drawn.
    if (plateY >= bottom && drawnVehicles.some((other) => other.x === x && other.y === y)) return;
    drawnVehicles.push({ x, y, plateY });
    const icon = createMarkerIcon(getLorryPicture(record), {
      heading: toNumber(record.direction),
      plate: title,
      plateOffset: plateY - y,
    });
    // Draw each vehicle in front of those further south, so that their pictures don't cover its plate.
    L.marker(toLatLng(point), { icon, zIndexOffset: -2 * y })
      .on('click', () => reportEvent('MAP_MONITOR_MARKER_CLCIK', { title }))
      .addTo(layer);
  }

  function drawGroup(group: Vehicle[]) {
    const bounds = L.latLngBounds(group.map((vehicle) => toLatLng(vehicle.position)));
    const countElement = Object.assign(document.createElement('div'), {
      className: 'count',
      textContent: String(group.length),
    });
    const icon = L.divIcon({ html: countElement, iconSize: [44, 44], className: '' });
    // Zoom in by at least two levels. Otherwise, a tap might have no effect, because the zoom that shows the whole
    // group may be the current one.
    const zoomToGroup = () =>
      map.setView(bounds.getCenter(), Math.max(map.getZoom() + 2, map.getBoundsZoom(bounds) - 1));
    // Show the count at the first vehicle of the group, which is far enough from other groups. The centres of two
    // groups could overlap.
    L.marker(toLatLng(group[0].position), { icon }).on('click', zoomToGroup).addTo(layer);
  }

  function draw() {
    layer.clearLayers();
    const zoom = map.getZoom();
    const distance = isGrouping && zoom < map.getMaxZoom() ? groupDistance : 0;
    const visibleBounds = map.getBounds().pad(0.3);
    const indexGroups = distance
      ? groupNearby(
          vehicles.map((vehicle) => map.project(toLatLng(vehicle.position), zoom)),
          distance,
        )
      : vehicles.map((_, index) => [index]);
    const singleVehicles: Vehicle[] = [];
    for (const indexGroup of indexGroups) {
      const members = indexGroup.map((index) => vehicles[index]);
      if (!visibleBounds.contains(toLatLng(members[0].position))) continue;
      if (members.length === 1) singleVehicles.push(members[0]);
      else drawGroup(members);
    }
    const drawnVehicles: DrawnVehicle[] = [];
    const bottom = map.latLngToLayerPoint(visibleBounds.getSouthWest()).y;
    singleVehicles
      .sort((a, b) => b.position.latitude - a.position.latitude)
      .forEach((vehicle) => drawVehicle(vehicle, drawnVehicles, bottom));
  }
  map.on('moveend', draw);

  return {
    show(records: MapRecord[], { groupsNearby = false, isSearchResult = false } = {}) {
      vehicles = records.flatMap((record) => {
        const point = pointOf(record);
        return point ? [{ position: point, record }] : [];
      });
      isGrouping = groupsNearby;
      bringIntoView(
        vehicles.map((vehicle) => vehicle.position),
        isSearchResult ? undefined : 'onlyFirstTime',
      );
      draw();
    },
  };
}
