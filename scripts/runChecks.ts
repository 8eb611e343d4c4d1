import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';

import { programPath } from './servers';

export type Check = {
  name: string;
  /** A program from node_modules/.bin and its arguments. */
  command: string[];
  env?: Record<string, string>;
  /** Set for a test runner that writes Jest's JSON report to this file. Its tests are counted one by one. */
  reportPath?: string;
};

type TestCounts = { passed: number; failed: number };
type JestReport = { numPassedTests: number; numFailedTests: number; numRuntimeErrorTestSuites: number };

function readTestCounts(reportPath: string, hasSucceeded: boolean): TestCounts {
  if (!existsSync(reportPath)) return { passed: 0, failed: 1 };
  const report = JSON.parse(readFileSync(reportPath, 'utf8')) as JestReport;
  const failed = report.numFailedTests + report.numRuntimeErrorTestSuites;
  return { passed: report.numPassedTests, failed: hasSucceeded ? failed : Math.max(failed, 1) };
}

async function runCheck({ name, command: [program, ...args], env, reportPath }: Check): Promise<TestCounts> {
  if (reportPath) rmSync(reportPath, { force: true });
  const startTime = Date.now();
  let output = '';
  const hasSucceeded = await new Promise<boolean>((resolve) => {
    const child = spawn(programPath(program), args, {
      env: { ...process.env, FORCE_COLOR: process.stdout.isTTY ? '1' : '0', ...env },
      shell: process.platform === 'win32',
    });
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => (output += text));
    child.on('error', (error) => resolve(((output += error.message), false)));
    child.on('close', (code) => resolve(code === 0));
  });
  const seconds = ((Date.now() - startTime) / 1000).toFixed(1);
  console.log(`${hasSucceeded ? '✓' : '✗'} ${name} (${seconds} s)`);
  if (!hasSucceeded) console.log(`${output.trim()}\n`);
  if (reportPath) return readTestCounts(reportPath, hasSucceeded);
  return hasSucceeded ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 };
}

/**
 * Clears the release settings that come from the environment or an .env file. Otherwise, tests would use that release's
 * platform, and get different data.
 */
export function clearReleaseSettings() {
  for (const name of Object.keys(process.env)) if (name.startsWith('EXPO_PUBLIC_')) delete process.env[name];
  process.env.EXPO_NO_DOTENV = '1';
}

/** Runs the checks in parallel: half as many at a time as the machine has cores. */
export async function runChecks(checks: Check[]): Promise<TestCounts> {
  clearReleaseSettings();
  mkdirSync('.cache', { recursive: true });
  const queue = [...checks];
  const total = { passed: 0, failed: 0 };
  const runQueuedChecks = async () => {
    for (let check = queue.shift(); check; check = queue.shift()) {
      const { passed, failed } = await runCheck(check);
      total.passed += passed;
      total.failed += failed;
    }
  };
  await Promise.all(Array.from({ length: Math.max(1, availableParallelism() / 2) }, runQueuedChecks));
  return total;
}

/** Prints how many tests have passed and failed, in a line that CI reads. A check without tests counts as one test. */
export function reportAndExit(...counts: TestCounts[]) {
  const passed = counts.reduce((sum, count) => sum + count.passed, 0);
  const failed = counts.reduce((sum, count) => sum + count.failed, 0);
  console.log(`\n${passed} passed, ${failed} failed`);
  process.exit(failed > 0 ? 1 : 0);
}
