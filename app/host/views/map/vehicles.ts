import L from 'leaflet';

import type { Point } from '../../datum';

import { joinNear } from './clusters';
import { drivingLorry, oddLorry, standingLorry } from './pictures';
import { type MapRecord, numberOf, pointOf } from './records';
import { markOf, type Surface, type Tell } from './surface';

type Vehicle = { at: Point; record: MapRecord };

const joinDistance = 64;

function lorryOf({ carState, status }: MapRecord) {
  const code = numberOf((carState as MapRecord | undefined)?.code) ?? (numberOf(status) === 2 ? 2 : 1);
  if (code === 2) return drivingLorry;
  return code === 1 ? standingLorry : oddLorry;
}

/** The vehicles that are watched; on wish, those near each other stand under their number. */
export function openVehicles({ map, at, bringIntoView }: Surface, tell: Tell) {
  const layer = L.layerGroup().addTo(map);
  let vehicles: Vehicle[] = [];
  let joins = false;

  /** Its plate hangs in the first place below it that those in `plates` leave free. */
  function drawVehicle({ at: point, record }: Vehicle, plates: L.Point[]) {
    const title = String(record.title ?? record.carNo ?? '');
    const { x, y } = map.latLngToLayerPoint(at(point));
    const plate = L.point(x, y);
    const isOn = (other: L.Point) => Math.abs(other.x - x) < 76 && Math.abs(other.y - plate.y) < 22;
    for (let other; (other = plates.find(isOn));) plate.y = other.y + 22;
    plates.push(plate);
    const icon = markOf(lorryOf(record), { heading: numberOf(record.direction), plate: title, drop: plate.y - y });
    // The northernmost lies on top: then no picture hides a plate.
    L.marker(at(point), { icon, zIndexOffset: -2 * y })
      .on('click', () => tell('MAP_MONITOR_MARKER_CLCIK', { title }))
      .addTo(layer);
  }

  function drawGroup(group: Vehicle[]) {
    const bounds = L.latLngBounds(group.map((vehicle) => at(vehicle.at)));
    const count = Object.assign(document.createElement('div'), {
      className: 'count',
      textContent: String(group.length),
    });
    const icon = L.divIcon({ html: count, iconSize: [44, 44], className: '' });
    // At least two steps nearer, for a group in one yard has almost no extent.
    const open = () => map.setView(bounds.getCenter(), Math.max(map.getZoom() + 2, map.getBoundsZoom(bounds) - 1));
    // On its first member, which keeps the distance to the other groups; their middles may touch.
    L.marker(at(group[0].at), { icon }).on('click', open).addTo(layer);
  }

  function draw() {
    layer.clearLayers();
    const zoom = map.getZoom();
    const distance = joins && zoom < map.getMaxZoom() ? joinDistance : 0;
    const seen = map.getBounds().pad(0.3);
    const groups = distance
      ? joinNear(
          vehicles.map((vehicle) => map.project(at(vehicle.at), zoom)),
          distance,
        )
      : vehicles.map((_, index) => [index]);
    const alone: Vehicle[] = [];
    for (const group of groups) {
      const members = group.map((index) => vehicles[index]);
      if (!seen.contains(at(members[0].at))) continue;
      if (members.length === 1) alone.push(members[0]);
      else drawGroup(members);
    }
    const plates: L.Point[] = [];
    alone.sort((a, b) => b.at.latitude - a.at.latitude).forEach((vehicle) => drawVehicle(vehicle, plates));
  }
  map.on('moveend', draw);

  return {
    show(records: MapRecord[], { joinNearOnes = false, isSought = false } = {}) {
      vehicles = records.flatMap((record) => {
        const point = pointOf(record);
        return point ? [{ at: point, record }] : [];
      });
      joins = joinNearOnes;
      bringIntoView(
        vehicles.map((vehicle) => vehicle.at),
        isSought ? undefined : 'first',
      );
      draw();
    },
  };
}
