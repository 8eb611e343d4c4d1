// Measures the built app and an empty Expo app in a single run on the same machine.
import { startSandbox } from '../sandbox/index';
import { clearReleaseSettings } from '../scripts/runChecks';
import { launchBrowser } from '../test/browser/launch';

import { buildEmptyApp, buildOwnApp } from './apps';
import {
  type Bench,
  measureCoveredPages,
  measureFirstLoad,
  measureIdle,
  measureLongList,
  measureMemory,
  type Measurement,
  measureRouteOpening,
} from './measures';

clearReleaseSettings();
/**
 * Both builds finish before the browser and the servers start, so they don't take CPU time from
 * the measurements.
 */
const appFolders = { ownApp: buildOwnApp(), emptyApp: buildEmptyApp() };
const bench: Bench = {
  browser: await launchBrowser(),
  ownApp: await startSandbox({ dist: appFolders.ownApp }),
  emptyApp: await startSandbox({ dist: appFolders.emptyApp }),
};

const rows: Measurement[] = [];
// The measurements run one after another, because they would distort each other's times if they
// ran together.
for (const measure of [
  measureFirstLoad,
  measureRouteOpening,
  measureLongList,
  measureMemory,
  measureCoveredPages,
  measureIdle,
])
  rows.push(...(await measure(bench)));

/**
 * A value equal to its limit passes, and a row without a limit can't fail.
 */
const exceedsLimit = ({ value, limit = Infinity }: Measurement) => value > limit;
console.log();
for (const row of rows) {
  // Only the printed value is rounded: 350.4 KB appears as 350 but still exceeds a limit of 350.
  const value = `${row.value.toFixed(row.unit === '×' ? 2 : 0)} ${row.unit}`;
  const limitText = row.limit === undefined ? '' : `limit: ${row.limit}${exceedsLimit(row) ? '  EXCEEDED' : ''}`;
  console.log(`${row.label.padEnd(52)}${value.padStart(10)}  ${limitText}`);
}

await Promise.all([bench.browser.close(), bench.ownApp.close(), bench.emptyApp.close()]);
// The exit code lets a calling script notice an exceeded limit.
process.exit(rows.some(exceedsLimit) ? 1 : 0);
