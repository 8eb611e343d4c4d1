import L from 'leaflet';

import type { Point } from '../../datum';

import { groupNearby } from './groupNearby';
import { drivingLorry, standingLorry, unknownStateLorry } from './pictures';
import { type MapRecord, pointOf, toNumber } from './records';
import { createMarkerIcon, type ReportEvent, type Surface } from './surface';

type Vehicle = { at: Point; record: MapRecord };
/** The position at which a vehicle is drawn, and the vertical position of its plate. */
type Drawn = { x: number; y: number; plate: number };

const joinDistance = 64;

function lorryOf({ carState, status }: MapRecord) {
  const code = toNumber((carState as MapRecord | undefined)?.code) ?? (toNumber(status) === 2 ? 2 : 1);
  if (code === 2) return drivingLorry;
  return code === 1 ? standingLorry : unknownStateLorry;
}

/**
 * Shows the monitored vehicles. If requested, vehicles that are close together are shown as one marker with their
 * count.
 */
export function createVehicleLayer({ map, toLatLng, bringIntoView }: Surface, tell: ReportEvent) {
  const layer = L.layerGroup().addTo(map);
  let vehicles: Vehicle[] = [];
  let joins = false;

  /**
   * Draws a vehicle and its plate. The plate is moved down until it no longer covers the plate of any vehicle in
   * `drawn`. Plates below `end` are not visible.
   */
  function drawVehicle({ at: point, record }: Vehicle, drawn: Drawn[], end: number) {
    const title = String(record.title ?? record.carNo ?? '');
    const { x, y } = map.latLngToLayerPoint(toLatLng(point));
    let plate = y;
    const isOn = (other: Drawn) => Math.abs(other.x - x) < 76 && Math.abs(other.plate - plate) < 22;
    for (let other; plate < end && (other = drawn.find(isOn));) plate = other.plate + 22;
    // Drawing thousands of vehicles in exactly the same spot would freeze a cheap phone, so only those whose plates are
    // visible are drawn.
    if (plate >= end && drawn.some((other) => other.x === x && other.y === y)) return;
    drawn.push({ x, y, plate });
    const icon = createMarkerIcon(lorryOf(record), {
      heading: toNumber(record.direction),
      plate: title,
      plateOffset: plate - y,
    });
    // Draw each vehicle in front of those further south, so that their pictures don't cover its plate.
    L.marker(toLatLng(point), { icon, zIndexOffset: -2 * y })
      .on('click', () => tell('MAP_MONITOR_MARKER_CLCIK', { title }))
      .addTo(layer);
  }

  function drawGroup(group: Vehicle[]) {
    const bounds = L.latLngBounds(group.map((vehicle) => toLatLng(vehicle.at)));
    const count = Object.assign(document.createElement('div'), {
      className: 'count',
      textContent: String(group.length),
    });
    const icon = L.divIcon({ html: count, iconSize: [44, 44], className: '' });
    // Zoom in by at least two levels. Otherwise, a tap might have no effect, because the zoom that shows the whole
    // group may be the current one.
    const open = () => map.setView(bounds.getCenter(), Math.max(map.getZoom() + 2, map.getBoundsZoom(bounds) - 1));
    // Show the count at the first vehicle of the group, which is far enough from other groups. The centres of two
    // groups could overlap.
    L.marker(toLatLng(group[0].at), { icon }).on('click', open).addTo(layer);
  }

  function draw() {
    layer.clearLayers();
    const zoom = map.getZoom();
    const distance = joins && zoom < map.getMaxZoom() ? joinDistance : 0;
    const seen = map.getBounds().pad(0.3);
    const groups = distance
      ? groupNearby(
          vehicles.map((vehicle) => map.project(toLatLng(vehicle.at), zoom)),
          distance,
        )
      : vehicles.map((_, index) => [index]);
    const alone: Vehicle[] = [];
    for (const group of groups) {
      const members = group.map((index) => vehicles[index]);
      if (!seen.contains(toLatLng(members[0].at))) continue;
      if (members.length === 1) alone.push(members[0]);
      else drawGroup(members);
    }
    const drawn: Drawn[] = [];
    const end = map.latLngToLayerPoint(seen.getSouthWest()).y;
    alone.sort((a, b) => b.at.latitude - a.at.latitude).forEach((vehicle) => drawVehicle(vehicle, drawn, end));
  }
  map.on('moveend', draw);

  return {
    show(records: MapRecord[], { groupsNearby = false, isSearchResult = false } = {}) {
      vehicles = records.flatMap((record) => {
        const point = pointOf(record);
        return point ? [{ at: point, record }] : [];
      });
      joins = groupsNearby;
      bringIntoView(
        vehicles.map((vehicle) => vehicle.at),
        isSearchResult ? undefined : 'first',
      );
      draw();
    },
  };
}
