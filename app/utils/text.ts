import { config } from '@/app/config';
import { toRadians } from '@/app/host/datum';

const earthRadiusKm = 6378.137;

/** Returns the distance between two points in kilometres. */
export function getDistance(lat1: number, lng1: number, lat2: number, lng2: number, decimals = 1) {
  const [lat1Radians, lat2Radians] = [toRadians(lat1), toRadians(lat2)];
  const haversine =
    Math.sin((lat1Radians - lat2Radians) / 2) ** 2 +
    Math.cos(lat1Radians) * Math.cos(lat2Radians) * Math.sin(toRadians(lng1 - lng2) / 2) ** 2;
  return (2 * Math.asin(Math.sqrt(haversine)) * earthRadiusKm).toFixed(decimals);
}

/** Returns a percentage of a value, with two decimals. */
export const calculatJD = (value?: number | string | null, percentage = 100) =>
  ((Number(value) * percentage) / 100 || 0).toFixed(2);

export const checkMobile = (text: string) => /^1[3-9]\d{9}$/.test(text);

export function arrayBuffer2Base64(bytes: ArrayBuffer | Uint8Array) {
  let text = '';
  for (const byte of new Uint8Array(bytes)) text += String.fromCharCode(byte);
  return `data:image/png;base64,${btoa(text)}`;
}

/**
 * Returns the URL of a picture from its file id, or of a thumbnail if you pass its height in pixels. URLs are returned
 * unchanged.
 */
export function ovImageUrl(file?: string | null, height?: number) {
  if (!file) return '';
  if (file.includes('://')) return file;
  return config.fileUrl + file + (height ? `&x-oss-process=image/resize,h_${height}` : '');
}

const environmentLabels = { dev: '(Dev)', test: '(Test)', stage: '(stage)', uat: '(PRE)', pre: '(PRE)' };

/** Returns a label for builds that don't use the real platform, such as "(Test)". */
export function checkCurrentEnv() {
  const host = config.host.toLowerCase();
  return Object.entries(environmentLabels).find(([part]) => host.includes(part))?.[1] ?? '';
}
