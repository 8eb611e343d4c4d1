// Checks everything that has to be right before a change is published.
import { findBrowser, noBrowserMessage } from '../test/browser/launch';

import { createSandboxSettings } from './servers';
import { reportAndExit, runStages, type Stage } from './stages';

const createBundleStage = (platform: string): Stage => ({
  name: `${platform} bundle`,
  command: ['expo', 'export', '--platform', platform, '--output-dir', `.cache/bundles/${platform}`],
});
const createJestStage = (name: string, ...args: string[]): Stage => {
  const reportPath = `.cache/${name.replaceAll(' ', '-')}.json`;
  return { name, command: ['jest', ...args, '--json', `--outputFile=${reportPath}`], reportPath };
};

const checkTotals = await runStages([
  {
    name: 'web bundle',
    command: ['tsx', 'scripts/build.ts', '.cache/bundles/web'],
    // One of the journeys opens all pages by name, which is only possible with `EXPO_PUBLIC_DRIVE`.
    env: { ...createSandboxSettings(), EXPO_PUBLIC_DRIVE: '1' },
  },
  createJestStage('unit and page tests', '--maxWorkers=50%'),
  { name: 'native projects', command: ['tsx', 'scripts/native.ts'] },
  { name: 'types', command: ['tsc', '--incremental', 'false'] },
  { name: 'lint', command: ['eslint', '.'] },
  { name: 'formatting', command: ['prettier', '--check', '.'] },
]);

// Run the journeys alone: while bundlers are running, the browser is so slow that the journeys time out.
const journeyStage = createJestStage('journeys', '--config=test/journeys/jest.config.js');
const canRunJourneys = findBrowser() || process.env.CI;
if (!canRunJourneys) console.log(`- skipped journeys: ${noBrowserMessage}`);
const journeyTotals = await runStages(canRunJourneys ? [journeyStage] : []);

const phoneStage = createJestStage('phone tests', '--config=test/phone/jest.config.js');
reportAndExit(
  checkTotals,
  journeyTotals,
  await runStages([phoneStage, createBundleStage('android'), createBundleStage('ios')]),
);
