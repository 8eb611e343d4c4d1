// Checks everything that has to be right before a change is published.
import { findBrowserPath, noBrowserMessage } from '../test/browser/launch';

import { type Check, reportAndExit, runChecks } from './runChecks';
import { sandboxSettings } from './servers';

const createBundleCheck = (platform: string): Check => ({
  name: `${platform} bundle`,
  command: ['expo', 'export', '--platform', platform, '--output-dir', `.cache/bundles/${platform}`],
});
const createJestCheck = (name: string, ...args: string[]): Check => {
  const reportPath = `.cache/${name.replaceAll(' ', '-')}.json`;
  return { name, command: ['jest', ...args, '--json', `--outputFile=${reportPath}`], reportPath };
};

const checkTotals = await runChecks([
  {
    name: 'web bundle',
    command: ['tsx', 'scripts/build.ts', '.cache/bundles/web'],
    // One of the journeys opens all pages by name, which is only possible with `EXPO_PUBLIC_DRIVE`.
    env: { ...sandboxSettings, EXPO_PUBLIC_DRIVE: '1' },
  },
  createJestCheck('unit and page tests', '--maxWorkers=50%'),
  { name: 'native projects', command: ['tsx', 'scripts/native.ts'] },
  { name: 'types', command: ['tsc', '--incremental', 'false'] },
  { name: 'lint', command: ['eslint', '.'] },
  { name: 'formatting', command: ['prettier', '--check', '.'] },
]);

// Run the journeys alone: while bundlers are running, the browser is so slow that the journeys time out.
const journeyCheck = createJestCheck('journeys', '--config=test/journeys/jest.config.js');
const shouldRunJourneys = findBrowserPath() || process.env.CI;
if (!shouldRunJourneys) console.log(`- skipped journeys: ${noBrowserMessage}`);
const journeyTotals = await runChecks(shouldRunJourneys ? [journeyCheck] : []);

const phoneCheck = createJestCheck('phone tests', '--config=test/phone/jest.config.js');
reportAndExit(
  checkTotals,
  journeyTotals,
  await runChecks([phoneCheck, createBundleCheck('android'), createBundleCheck('ios')]),
);
