// Checks everything that has to be right before a change is published.
import { findBrowser, noBrowserMessage } from '../test/browser/launch';

import { sandboxSettings } from './servers';
import { reportAndExit, runStages, type Stage } from './stages';

const bundle = (platform: string): Stage => ({
  name: `${platform} bundle`,
  command: ['expo', 'export', '--platform', platform, '--output-dir', `.cache/bundles/${platform}`],
});
const jest = (name: string, ...args: string[]): Stage => {
  const report = `.cache/${name.replaceAll(' ', '-')}.json`;
  return { name, command: ['jest', ...args, '--json', `--outputFile=${report}`], reportPath: report };
};

const first = await runStages([
  {
    name: 'web bundle',
    command: ['tsx', 'scripts/build.ts', '.cache/bundles/web'],
    // One of the journeys opens all pages by name, which is only possible with `EXPO_PUBLIC_DRIVE`.
    env: { ...sandboxSettings(), EXPO_PUBLIC_DRIVE: '1' },
  },
  jest('unit and screen tests', '--maxWorkers=50%'),
  { name: 'native projects', command: ['tsx', 'scripts/native.ts'] },
  { name: 'types', command: ['tsc', '--incremental', 'false'] },
  { name: 'lint', command: ['eslint', '.'] },
  { name: 'formatting', command: ['prettier', '--check', '.'] },
]);

// Run the journeys alone: while bundlers are running, the browser is so slow that the journeys time out.
const journeys = jest('journeys', '--config=test/journeys/jest.config.js');
const mayWalk = findBrowser() || process.env.CI;
if (!mayWalk) console.log(`- journeys skipped: ${noBrowserMessage}`);
const second = await runStages(mayWalk ? [journeys] : []);

const phones = jest('screens with the code of phones', '--config=test/phone/jest.config.js');
reportAndExit(first, second, await runStages([phones, bundle('android'), bundle('ios')]));
