import { type Point, toRadians } from '../../datum';

/** A line on the map and, for each of its points, the progress of a vehicle that has reached it (0 to 1). */
export type Track = { points: Point[]; progressValues: number[] };

/**
 * Returns how far `to` is to the east and to the north of `from`. The unit of both is the length of one degree of
 * latitude.
 */
const getOffset = (from: Point, to: Point) => ({
  east: (to.longitude - from.longitude) * Math.cos(toRadians((from.latitude + to.latitude) / 2)),
  north: to.latitude - from.latitude,
});

export function toTrack(points: Point[]): Track {
  let length = 0;
  const cumulativeLengths = points.map((point, index) => {
    const { east, north } = getOffset(points[Math.max(0, index - 1)], point);
    return (length += Math.hypot(east, north));
  });
  return { points, progressValues: cumulativeLengths.map((distance) => (length ? distance / length : 0)) };
}

/**
 * Returns the position of a vehicle that has covered the given share of the track, and its heading in degrees clockwise
 * from north.
 */
export function getPositionOnTrack({ points, progressValues }: Track, progress: number): Point & { heading?: number } {
  const lastIndex = points.length - 1;
  let nextIndex = progressValues.findIndex((value) => value > progress);
  // At the end, the vehicle keeps the heading of its last movement, no matter how long it has been stationary.
  if (nextIndex < 0) nextIndex = progressValues.findIndex((value) => value === progressValues[lastIndex]);
  if (nextIndex <= 0) return points[progress > 0 ? lastIndex : 0];

  const [from, to] = [points[nextIndex - 1], points[nextIndex]];
  const fraction = Math.min(
    1,
    Math.max(
      0,
      (progress - progressValues[nextIndex - 1]) / (progressValues[nextIndex] - progressValues[nextIndex - 1]),
    ),
  );
  const { east, north } = getOffset(from, to);
  return {
    latitude: from.latitude + (to.latitude - from.latitude) * fraction,
    longitude: from.longitude + (to.longitude - from.longitude) * fraction,
    heading: ((Math.atan2(east, north) * 180) / Math.PI + 360) % 360,
  };
}

/**
 * Returns the index of the point that is nearest to `to`. If several are equally near, it is the last one, where the
 * vehicle was most recently.
 */
export function findNearestIndex(points: Point[], to: Point) {
  let [resultIndex, minDistance] = [-1, Infinity];
  points.forEach((point, index) => {
    const { east, north } = getOffset(point, to);
    const distance = Math.hypot(east, north);
    if (distance <= minDistance) [resultIndex, minDistance] = [index, distance];
  });
  return resultIndex;
}
