import type { Point } from '../../datum';

/** A line on the map and, for each of its points, the share of the whole length up to that point (0 to 1). */
export type Track = { points: Point[]; shares: number[] };

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/**
 * Returns how far `to` is to the east and to the north of `from`. The unit of both is the length of one degree of
 * latitude.
 */
const step = (from: Point, to: Point) => ({
  east: (to.longitude - from.longitude) * Math.cos(radians((from.latitude + to.latitude) / 2)),
  north: to.latitude - from.latitude,
});

export function measureTrack(points: Point[]): Track {
  let length = 0;
  const lengths = points.map((point, index) => {
    const { east, north } = step(points[Math.max(0, index - 1)], point);
    return (length += Math.hypot(east, north));
  });
  return { points, shares: lengths.map((other) => (length ? other / length : 0)) };
}

/**
 * Returns the position of a vehicle that has covered the given share of the track, and its heading in degrees clockwise
 * from north.
 */
export function positionOnTrack({ points, shares }: Track, progress: number): Point & { heading?: number } {
  const last = points.length - 1;
  let next = shares.findIndex((share) => share > progress);
  // At the end, the vehicle keeps the heading of its last movement, no matter how long it has been stationary.
  if (next < 0) next = shares.findIndex((share) => share === shares[last]);
  if (next <= 0) return points[progress > 0 ? last : 0];

  const [from, to] = [points[next - 1], points[next]];
  const part = Math.min(1, Math.max(0, (progress - shares[next - 1]) / (shares[next] - shares[next - 1])));
  const { east, north } = step(from, to);
  return {
    latitude: from.latitude + (to.latitude - from.latitude) * part,
    longitude: from.longitude + (to.longitude - from.longitude) * part,
    heading: ((Math.atan2(east, north) * 180) / Math.PI + 360) % 360,
  };
}

/**
 * Returns the index of the point that is nearest to `to`. If several are equally near, it is the last one, where the
 * vehicle was most recently.
 */
export function nearestIndex(points: Point[], to: Point) {
  let [nearest, shortest] = [-1, Infinity];
  points.forEach((point, index) => {
    const { east, north } = step(point, to);
    const distance = Math.hypot(east, north);
    if (distance <= shortest) [nearest, shortest] = [index, distance];
  });
  return nearest;
}
