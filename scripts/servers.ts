import { type ChildProcess, spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { normalize } from 'node:path';

const tryAddress = (port: number, host?: string) =>
  new Promise<number | null>((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(null));
    server.listen(port, host, () => {
      const address = server.address();
      server.close(() => resolve(typeof address === 'object' && address ? address.port : null));
    });
  });

/**
 * Returns null if a program uses the port on any address. Expo and the sandbox listen on 127.0.0.1, but browsers first
 * try the first address of `localhost`, which is usually ::1. With `--phone`, Expo listens on all addresses.
 */
async function tryPort(port: number) {
  const freePort = await tryAddress(port);
  return freePort && (await tryAddress(freePort, '127.0.0.1')) && (await tryAddress(freePort, 'localhost'));
}

/** Returns the requested port, or any other port if it is in use. */
export async function findFreePort(preferredPort = 0): Promise<number> {
  return (await tryPort(preferredPort)) ?? (await tryPort(0)) ?? preferredPort;
}

/** Returns a port for the given server of this clone. It stays the same, and other clones use other ports. */
export const clonePortOf = (server: string) =>
  20_000 + [...(process.cwd() + server)].reduce((sum, character) => (sum * 31 + character.charCodeAt(0)) % 20_000, 7);

/**
 * Returns the path of a program in node_modules/.bin. On Windows, it needs backslashes, because the shell takes a slash
 * for an option. It must be relative, because the shell would split `C:\Users\Zhang San` at the space.
 */
export const programPath = (program: string) => normalize(`node_modules/.bin/${program}`);

/** Starts a long-running program from node_modules/.bin. */
export const startProgram = (
  program: string,
  args: string[],
  env: Record<string, string>,
  input: 'inherit' | 'ignore' = 'inherit',
) =>
  spawn(programPath(program), args, {
    env: { ...process.env, ...env },
    stdio: [input, 'inherit', 'inherit'],
    shell: process.platform === 'win32',
  });

/** Waits until a server replies. Fails if its program exits first. */
export async function waitForReply(url: string, program: ChildProcess) {
  for (;;) {
    if (program.exitCode !== null)
      throw new Error(`${program.spawnargs.join(' ')} exited with code ${program.exitCode}`);
    if (
      await fetch(url).then(
        ({ ok }) => ok,
        () => false,
      )
    )
      return;
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
}

/** The settings that make the app work with a sandbox on its own server. */
export const sandboxSettings = {
  EXPO_PUBLIC_VERSION_CONFIG_ADDRESS: '/setting/versionConfig/getVersionConfig',
  EXPO_PUBLIC_PLACE_ADDRESS: '/sandbox/places',
  EXPO_PUBLIC_CONTRACT_PAGE: '/sandbox/contract',
  EXPO_PUBLIC_REGIONAL_SHELL_ENTERPRISE: '2001',
};
