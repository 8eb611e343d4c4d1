import { execFile } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';

const { ANDROID_HOME, ANDROID_SDK_ROOT } = process.env;
const kits = ['Library/Android/sdk', 'Android/Sdk', 'Android/sdk', 'AppData/Local/Android/Sdk'];
/** Folders where Android Studio's SDK can be. Its adb is usually not on PATH. */
const places = [ANDROID_HOME, ANDROID_SDK_ROOT, ...kits.map((kit) => join(homedir(), kit))];
const kit = places.find((place) => place && existsSync(place));
// Prefer the SDK's adb to one on PATH, because two different versions of adb would stop each other's server.
const program = kit ? join(kit, 'platform-tools', 'adb') : 'adb';

const adb = (...args: string[]) =>
  new Promise<string>((resolve, reject) =>
    execFile(program, args, (error, text, complaint) =>
      error ? reject(Object.assign(error, { complaint: complaint.trim() })) : resolve(text),
    ),
  );

const pause = 3000;

/** Lets Android phones that are connected by cable reach these ports of the computer at their own `localhost`. */
export async function forwardPorts(ports: number[]) {
  const told = new Set<string>();
  // Repeat this until `npm start` ends, because unplugging the cable undoes it.
  for (;;) {
    const list = await adb('devices').catch(({ code }) => (code === 'ENOENT' ? undefined : ''));
    // Developers who have not installed adb don't test on Android phones.
    if (list === undefined) return;
    for (const [, phone] of list.matchAll(/^(\S+)\tdevice$/gm)) {
      for (const port of ports) {
        await adb('-s', phone, 'reverse', `tcp:${port}`, `tcp:${port}`).catch(({ complaint }) => {
          if (!told.has(phone)) console.error(`The phone ${phone} does not reach port ${port}: ${complaint}`);
          told.add(phone);
        });
      }
    }
    await new Promise((resolve) => setTimeout(resolve, pause).unref());
  }
}
