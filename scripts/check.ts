// Quick checks to run while you work: formatting, lint, types, and the tests of what has changed since the last push.
import { spawnSync } from 'node:child_process';

import { close, runStages } from './stages';

const upstream = spawnSync('git', ['rev-parse', '--verify', '--quiet', '@{upstream}'], { encoding: 'utf8' });
const changed = upstream.status === 0 ? `--changedSince=${upstream.stdout.trim()}` : '--onlyChanged';
const report = '.cache/check.json';

close(
  await runStages([
    { name: 'tests', run: ['jest', changed, '--passWithNoTests', '--json', `--outputFile=${report}`], report },
    { name: 'types', run: ['tsc'] },
    { name: 'lint', run: ['eslint', '.', '--cache', '--cache-location=.cache/eslint'] },
    { name: 'formatting', run: ['prettier', '--check', '.', '--cache', '--cache-location=.cache/prettier'] },
  ]),
);
