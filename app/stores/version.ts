type InstalledVersion = { os?: string; appVersion?: string; appVersionCode?: string };
type LatestVersion = { versionNum?: number | string; versionName?: string };

/**
 * Whether the platform has a newer version than the phone. Android compares build numbers, iOS compares version names
 * part by part.
 */
export function isOutdated(
  { os, appVersion = '', appVersionCode }: InstalledVersion,
  { versionNum, versionName = '' }: LatestVersion,
) {
  if (os !== 'ios') return Number(appVersionCode) < Number(versionNum);
  const installedParts = appVersion.split('.');
  const latestParts = versionName.split('.');
  for (let i = 0; i < Math.max(installedParts.length, latestParts.length); i++) {
    const difference = Number(installedParts[i] ?? 0) - Number(latestParts[i] ?? 0);
    if (difference) return difference < 0;
  }
  return false;
}
