import { spawn } from 'node:child_process';

/** Starts a sandbox in a separate process, because a test has the globals of a browser or a phone. */
export function startSandboxProcess() {
  const sandboxProcess = spawn(process.execPath, ['--import', 'tsx', 'sandbox/index.ts']);
  const urlPromise = new Promise<string>((resolve, reject) => {
    sandboxProcess.stdout.on('data', (text) => resolve(/http\S+/.exec(String(text))?.[0] ?? ''));
    sandboxProcess.stderr.on('data', (text) => reject(new Error(String(text))));
  });
  return { urlPromise, stop: () => void sandboxProcess.kill() };
}
