// Quick checks to run while you work: formatting, lint, types, and the tests of what has changed since the last push.
// Without a Git repository, all tests run.
import { spawnSync } from 'node:child_process';

import { reportAndExit, runChecks } from './runChecks';

function createChangedFilesOptions() {
  const parseRevision = (...args: string[]) => spawnSync('git', ['rev-parse', ...args], { encoding: 'utf8' });
  const upstream = parseRevision('--verify', '--quiet', '@{upstream}');
  if (upstream.status === 0) return [`--changedSince=${upstream.stdout.trim()}`];
  return parseRevision('--git-dir').status === 0 ? ['--onlyChanged'] : [];
}

const reportPath = '.cache/check.json';

reportAndExit(
  await runChecks([
    { name: 'formatting', command: ['prettier', '--check', '.', '--cache', '--cache-location=.cache/prettier'] },
    { name: 'lint', command: ['eslint', '.', '--cache', '--cache-location=.cache/eslint'] },
    { name: 'types', command: ['tsc'] },
    // Last, because tests can take minutes, and a machine with few cores runs one check after the other.
    {
      name: 'tests',
      command: ['jest', ...createChangedFilesOptions(), '--passWithNoTests', '--json', `--outputFile=${reportPath}`],
      reportPath,
    },
  ]),
);
