type Installed = { os?: string; appVersion?: string; appVersionCode?: string };
type Latest = { versionNum?: number | string; versionName?: string };

/**
 * Whether the platform has a newer version than the phone. Android compares build numbers, iOS compares version names
 * part by part.
 */
export function isOutdated(
  { os, appVersion = '', appVersionCode }: Installed,
  { versionNum, versionName = '' }: Latest,
) {
  if (os !== 'ios') return Number(appVersionCode) < Number(versionNum);
  const mine = appVersion.split('.');
  const theirs = versionName.split('.');
  for (let i = 0; i < Math.max(mine.length, theirs.length); i++) {
    const difference = Number(mine[i] ?? 0) - Number(theirs[i] ?? 0);
    if (difference) return difference < 0;
  }
  return false;
}
