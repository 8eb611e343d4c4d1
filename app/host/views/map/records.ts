import type { Point } from '../../datum';

/** A record of the platform: a vehicle, a point of a track, a parking stop. */
export type MapRecord = Record<string, unknown>;

const isRecord = (value: unknown): value is MapRecord => typeof value === 'object' && value !== null;

/** A list of the platform; it sends nothing at all in place of an empty one. */
export const recordsOf = (value: unknown) => (Array.isArray(value) ? value.filter(isRecord) : []);

/** A number, or the text of one; the platform sends both, and an empty text for none. */
export function numberOf(value: unknown) {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

/** Where a record lies; nothing when it does not say. The services name the same two numbers in several ways. */
export function pointOf(record: unknown): Point | undefined {
  if (!isRecord(record)) return undefined;
  const { location = record } = record;
  if (!isRecord(location)) return undefined;
  const latitude = numberOf(location.latitude ?? location.lat);
  const longitude = numberOf(location.longitude ?? location.lon ?? location.lgt ?? location.lng);
  // Zero for both is how a device without reception reports.
  if (latitude === undefined || longitude === undefined || (!latitude && !longitude)) return undefined;
  return { latitude, longitude };
}
