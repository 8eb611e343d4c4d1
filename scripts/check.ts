// Quick checks to run while you work: formatting, lint, types, and the tests of what has changed since the last push.
import { spawnSync } from 'node:child_process';

import { close, runStages } from './stages';

const upstream = spawnSync('git', ['rev-parse', '--verify', '--quiet', '@{upstream}'], { encoding: 'utf8' });
const changed = upstream.status === 0 ? `--changedSince=${upstream.stdout.trim()}` : '--onlyChanged';
const report = '.cache/check.json';

close(
  await runStages([
    { name: 'formatting', run: ['prettier', '--check', '.', '--cache', '--cache-location=.cache/prettier'] },
    { name: 'lint', run: ['eslint', '.', '--cache', '--cache-location=.cache/eslint'] },
    { name: 'types', run: ['tsc'] },
    // Last, because tests can take minutes, and a machine with few cores runs one stage after the other.
    { name: 'tests', run: ['jest', changed, '--passWithNoTests', '--json', `--outputFile=${report}`], report },
  ]),
);
