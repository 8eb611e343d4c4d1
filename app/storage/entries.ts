import disk from '@react-native-async-storage/async-storage';

import { inOrder, secrets } from '@/app/host';

import { cache, cookies } from './keys';

// Whoever has these is logged in, so they lie where other apps and backups do not reach.
const secret: string[] = [cache.TOKEN_ID, cookies];

/** Stored name → JSON text, or null for an entry that is missing. A value counts from the moment it is written here. */
const known = new Map<string, string | null>();

/** So that the phone ends with what was written last. */
const afterOthers = inOrder();

export const peek = (name: string) => known.get(name) ?? null;

export async function read(name: string) {
  if (!known.has(name)) {
    const stored = await (secret.includes(name) ? secrets.get(name) : disk.getItem(name));
    // Something may have been written while the phone was reading.
    if (!known.has(name)) known.set(name, stored ?? null);
  }
  return peek(name);
}

export function write(name: string, text: string) {
  known.set(name, text);
  return afterOthers(() => (secret.includes(name) ? secrets.set(name, text) : disk.setItem(name, text)));
}

export function remove(name: string) {
  known.set(name, null);
  return afterOthers(() => (secret.includes(name) ? secrets.remove(name) : disk.removeItem(name)));
}

export async function readAll() {
  await Promise.all([...secret, ...(await disk.getAllKeys())].map(read));
}

/** Forgets the copy in memory; the next read asks the phone. */
export const forgetMemory = () => known.clear();
