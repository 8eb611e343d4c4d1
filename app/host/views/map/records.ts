import type { Point } from '../../datum';

/** A record from the platform: a vehicle, a point of a track, or a parking stop. */
export type MapRecord = Record<string, unknown>;

const isRecord = (value: unknown): value is MapRecord => typeof value === 'object' && value !== null;

/** Reads a list of records. Instead of an empty list, the platform sends nothing at all. */
export const recordsOf = (value: unknown) => (Array.isArray(value) ? value.filter(isRecord) : []);

/** Reads a number. The platform sends numbers or strings, and an empty string if there is no number. */
export function toNumber(value: unknown) {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

/**
 * Returns the position of a record, or `undefined` if it has none. The services have several names for the two
 * coordinates.
 */
export function pointOf(record: unknown): Point | undefined {
  if (!isRecord(record)) return undefined;
  const { location = record } = record;
  if (!isRecord(location)) return undefined;
  const latitude = toNumber(location.latitude ?? location.lat);
  const longitude = toNumber(location.longitude ?? location.lon ?? location.lgt ?? location.lng);
  // A device without reception reports zero for both.
  if (latitude === undefined || longitude === undefined || (!latitude && !longitude)) return undefined;
  return { latitude, longitude };
}
