import { execFile } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';

const { ANDROID_HOME, ANDROID_SDK_ROOT } = process.env;
const sdkPaths = ['Library/Android/sdk', 'Android/Sdk', 'Android/sdk', 'AppData/Local/Android/Sdk'];
/** Folders where Android Studio's SDK can be. Its adb is usually not on PATH. */
const possibleSdkPaths = [ANDROID_HOME, ANDROID_SDK_ROOT, ...sdkPaths.map((path) => join(homedir(), path))];
const sdkPath = possibleSdkPaths.find((path) => path && existsSync(path));
// Prefer the SDK's adb to one on PATH, because two different versions of adb would stop each other's server.
const adbPath = sdkPath ? join(sdkPath, 'platform-tools', 'adb') : 'adb';

const runAdb = (...args: string[]) =>
  new Promise<string>((resolve, reject) =>
    execFile(adbPath, args, (error, output, errorOutput) =>
      error ? reject(Object.assign(error, { errorOutput: errorOutput.trim() })) : resolve(output),
    ),
  );

const intervalMs = 3000;

/** Lets Android phones that are connected by cable reach this port of the computer at their own `localhost`. */
export async function keepPortForwarded(port: number) {
  const reportedPhones = new Set<string>();
  // Repeat this until `npm start` ends, because unplugging the cable undoes it.
  for (;;) {
    const devicesOutput = await runAdb('devices').catch(({ code }) => (code === 'ENOENT' ? undefined : ''));
    // Developers who have not installed adb don't test on Android phones.
    if (devicesOutput === undefined) return;
    for (const [, phone] of devicesOutput.matchAll(/^(\S+)\tdevice$/gm)) {
      await runAdb('-s', phone, 'reverse', `tcp:${port}`, `tcp:${port}`).catch(({ errorOutput }) => {
        if (!reportedPhones.has(phone))
          console.error(`Could not forward port ${port} to the phone ${phone}: ${errorOutput}`);
        reportedPhones.add(phone);
      });
    }
    await new Promise((resolve) => setTimeout(resolve, intervalMs).unref());
  }
}
