import disk from '@react-native-async-storage/async-storage';

import { createQueue, secrets } from '@/app/host';

import { cache, cookiesKey } from './keys';

// Anyone who has these values is logged in, so they are stored where other apps and backups can't read them.
const secretNames: string[] = [cache.TOKEN_ID, cookiesKey];

/**
 * Stored name → JSON text, or null for a missing entry. Reads return a new value as soon as it is in this map, even if
 * the phone has not stored it yet.
 */
const cachedEntries = new Map<string, string | null>();

/** Runs writes one after another, so that the phone ends up with the newest value. */
const enqueueWrite = createQueue();

export const peekEntry = (name: string) => cachedEntries.get(name) ?? null;

export async function readEntry(name: string) {
  if (!cachedEntries.has(name)) {
    const storedText = await (secretNames.includes(name) ? secrets.get(name) : disk.getItem(name));
    // A new value may have been written while the phone was reading. It must not be replaced by the old one.
    if (!cachedEntries.has(name)) cachedEntries.set(name, storedText ?? null);
  }
  return peekEntry(name);
}

export function writeEntry(name: string, text: string) {
  cachedEntries.set(name, text);
  return enqueueWrite(() => (secretNames.includes(name) ? secrets.set(name, text) : disk.setItem(name, text)));
}

export function removeEntry(name: string) {
  cachedEntries.set(name, null);
  return enqueueWrite(() => (secretNames.includes(name) ? secrets.remove(name) : disk.removeItem(name)));
}

export async function preloadEntries() {
  await Promise.all([...secretNames, ...(await disk.getAllKeys())].map(readEntry));
}

/** Clears the copy in memory, so that the next read comes from the phone. */
export const clearMemoryCache = () => cachedEntries.clear();
