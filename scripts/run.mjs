// Runs one of the project's scripts: `node scripts/run.mjs scripts/test.ts`. First installs missing or outdated
// packages, so it can't use any packages itself.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const [file, ...args] = process.argv.slice(2);

const packagesOf = (lockFile) => JSON.parse(readFileSync(root + lockFile, 'utf8')).packages;

function isOutdated() {
  const installedPackages = packagesOf('node_modules/.package-lock.json');
  return Object.entries(packagesOf('package-lock.json')).some(
    ([path, { version, optional }]) => path && !optional && installedPackages[path]?.version !== version,
  );
}

function install(...command) {
  // After the first Ctrl-C, npm finishes its current step, which can take minutes.
  console.log('Installing packages ... To cancel, press Ctrl-C twice.');
  const { status } = spawnSync('npm', [...command, '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) process.exit(status ?? 1);
}

// Ctrl-C reaches npm and the script directly. This process only waits until they have ended.
process.on('SIGINT', () => {});

if (!existsSync(`${root}node_modules/.package-lock.json`)) install('ci');
else if (isOutdated()) install('install', '--no-save');

const script = spawn(process.execPath, ['--import', 'tsx', file, ...args], {
  cwd: root,
  stdio: 'inherit',
  env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
});
process.on('SIGTERM', () => script.kill());
script.on('exit', (code) => process.exit(code ?? 1));
