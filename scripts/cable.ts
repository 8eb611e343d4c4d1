import { execFile } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';

const { ANDROID_HOME, ANDROID_SDK_ROOT } = process.env;
const kits = ['Library/Android/sdk', 'Android/Sdk', 'Android/sdk', 'AppData/Local/Android/Sdk'];
/** The one of Android Studio, which few people have on PATH, comes first: two kinds would end each other's server. */
const places = [ANDROID_HOME, ANDROID_SDK_ROOT, ...kits.map((kit) => join(homedir(), kit))];
const kit = places.find((place) => place && existsSync(place));
const program = kit ? join(kit, 'platform-tools', 'adb') : 'adb';

const adb = (...args: string[]) =>
  new Promise<string>((resolve, reject) =>
    execFile(program, args, (error, text, complaint) =>
      error ? reject(Object.assign(error, { complaint: complaint.trim() })) : resolve(text),
    ),
  );

const pause = 3000;

/**
 * Leads these ports of each Android phone on a cable to those of this computer, as long as the app runs: a phone looks for
 * them on itself, and forgets the way with every pull at the cable. Who has no adb has no such phone.
 */
export async function leadByCable(ports: number[]) {
  const told = new Set<string>();
  for (;;) {
    const list = await adb('devices').catch(({ code }) => (code === 'ENOENT' ? undefined : ''));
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
