// Writes the browser app to dist/ as static files.
import { spawnSync } from 'node:child_process';

const { status } = spawnSync('npx', ['expo', 'export', '--platform', 'web', '--output-dir', 'dist'], {
  stdio: 'inherit',
  shell: process.platform === 'win32',
});
process.exit(status ?? 1);
