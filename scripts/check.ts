// Quick checks to run while you work: formatting, lint, types, and the tests of what has changed since the last push.
import { spawnSync } from 'node:child_process';

import { reportAndExit, runChecks } from './runChecks';

const upstream = spawnSync('git', ['rev-parse', '--verify', '--quiet', '@{upstream}'], { encoding: 'utf8' });
const changedFilesOption = upstream.status === 0 ? `--changedSince=${upstream.stdout.trim()}` : '--onlyChanged';
const reportPath = '.cache/check.json';

reportAndExit(
  await runChecks([
    { name: 'formatting', command: ['prettier', '--check', '.', '--cache', '--cache-location=.cache/prettier'] },
    { name: 'lint', command: ['eslint', '.', '--cache', '--cache-location=.cache/eslint'] },
    { name: 'types', command: ['tsc'] },
    // Last, because tests can take minutes, and a machine with few cores runs one check after the other.
    {
      name: 'tests',
      command: ['jest', changedFilesOption, '--passWithNoTests', '--json', `--outputFile=${reportPath}`],
      reportPath,
    },
  ]),
);
