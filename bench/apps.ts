/*
 * Provides the two built apps that the benchmark compares, and returns the folder of each. The
 * main app is built on every call, whereas the empty app is reused until the installed Expo
 * version changes. Builds block the process, and a failed one throws with the program's output.
 * Paths are relative, so the working directory must be the project's root.
 */
import { spawnSync } from 'node:child_process';
import { cpSync, existsSync, mkdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { join } from 'node:path';

import { programPath } from '../scripts/servers';

function runProgram(program: string, args: string[], folder = '.') {
  const { status, stdout, stderr } = spawnSync(programPath(program), args, {
    cwd: folder,
    env: { ...process.env, EXPO_PUBLIC_DRIVE: '1' },
    encoding: 'utf8',
    shell: process.platform === 'win32',
  });
  if (status !== 0) throw new Error(`${stdout}\n${stderr}`);
}

/** Builds the app from the current code, with its event bus exposed to scripts. */
export function buildOwnApp() {
  console.log('Building the app ...');
  runProgram('tsx', ['scripts/build.ts', '.cache/bench/ours']);
  return '.cache/bench/ours';
}

/** Builds a minimal Expo app, once for each version of Expo. */
export function buildEmptyApp() {
  const { version } = JSON.parse(readFileSync('node_modules/expo/package.json', 'utf8')) as { version: string };
  const folder = `.cache/bench/empty-${version}`;
  if (!existsSync(`${folder}/dist/index.html`)) {
    // Without `index.html` the last export didn't finish, so its remains are removed; otherwise
    // creating the link below would fail.
    rmSync(folder, { recursive: true, force: true });
    mkdirSync(folder, { recursive: true });
    cpSync('bench/empty', folder, { recursive: true });
    // On Windows, a junction needs no special rights but requires an absolute target. Other
    // systems ignore the type.
    symlinkSync(join(process.cwd(), 'node_modules'), join(folder, 'node_modules'), 'junction');
    console.log('Building an empty app ...');
    runProgram('expo', ['export', '--platform', 'web', '--output-dir', 'dist'], folder);
  }
  return `${folder}/dist`;
}
