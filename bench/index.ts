// Measures the built app and an empty Expo app in a single run on the same machine.
import { startSandbox } from '../sandbox/index';
import { forgetSettings } from '../scripts/stages';
import { launchBrowser } from '../test/browser/launch';

import { buildEmpty, buildOurs } from './apps';
import {
  atRest,
  type Bench,
  coveredScreens,
  firstScreens,
  longList,
  manyRoutes,
  routeTimes,
  type Row,
} from './measures';

forgetSettings();
const dists = { ours: buildOurs(), empty: buildEmpty() };
const bench: Bench = {
  browser: await launchBrowser(),
  ours: await startSandbox({ dist: dists.ours }),
  empty: await startSandbox({ dist: dists.empty }),
};

const rows: Row[] = [];
for (const measure of [firstScreens, routeTimes, longList, manyRoutes, coveredScreens, atRest])
  rows.push(...(await measure(bench)));

const isBroken = ({ value, atMost = Infinity }: Row) => value > atMost;
console.log();
for (const row of rows) {
  const value = `${row.value.toFixed(row.unit === '×' ? 2 : 0)} ${row.unit}`;
  const bar = row.atMost === undefined ? '' : `at most ${row.atMost}${isBroken(row) ? '  BROKEN' : ''}`;
  console.log(`${row.what.padEnd(52)}${value.padStart(10)}  ${bar}`);
}

await Promise.all([bench.browser.close(), bench.ours.close(), bench.empty.close()]);
process.exit(rows.some(isBroken) ? 1 : 0);
