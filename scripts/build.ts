// Writes the browser app as static files, to dist/ or to the folder given: npm run build -- folder
import { spawnSync } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';

const output = process.argv[2] ?? 'dist';
const { status } = spawnSync('node_modules/.bin/expo', ['export', '--platform', 'web', '--output-dir', output], {
  stdio: 'inherit',
  shell: process.platform === 'win32',
});
if (status !== 0) process.exit(status ?? 1);

// What several features share is not needed for the first screen; the app fetches it with the first feature.
const page = `${output}/index.html`;
const shared = /<script src="([^"]*\/__common-[^"]*)"[^>]*><\/script>/;
writeFileSync(
  page,
  readFileSync(page, 'utf8').replace(shared, '<link rel="prefetch" as="script" data-shared href="$1">'),
);
