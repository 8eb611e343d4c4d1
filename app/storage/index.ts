import { push, secrets } from '@/app/host';
import { msg, tip } from '@/app/navigation';

import { peekEntry, preloadEntries, readEntry, removeEntry, writeEntry } from './entries';
import { cache, cookiesKey, enterpriseEntryNames, sessionKeys, userEntryNames } from './keys';

export { clearMemoryCache } from './entries';
export { cache, cookiesKey, sessionKeys, stationSearchesKey } from './keys';

const toJson = (value: unknown) => JSON.stringify(value) ?? 'null';
const parseJson = (text: string | null) => (text === null ? null : JSON.parse(text));

export const getCurrentUserId = () => SyncStorage.getItem<{ userId?: string }>(cache.USER_INFO)?.userId;

/**
 * Returns the name under which an entry is stored. Some names include the user and the company, so that the next user
 * of the phone does not see what this user has typed and chosen.
 */
function toStorageKey(name: string) {
  if (!userEntryNames.includes(name) && !enterpriseEntryNames.includes(name)) return name;
  const userId = getCurrentUserId() ?? '';
  if (userEntryNames.includes(name)) return `${name}/${userId}`;
  const enterprise = SyncStorage.getItem<{ enterpriseId?: string }>(cache.ENTERPRISE_INFO);
  return `${name}/${userId}/${enterprise?.enterpriseId ?? ''}`;
}

// If the phone can't remove a value, ignore the error: the value is already gone from memory. If it belongs to a
// session, the next login overwrites it on the phone.
const removeEntries = (names: readonly string[]) =>
  Promise.all(names.map((name) => removeEntry(toStorageKey(name)).catch(() => {})));
const removeSession = () => void removeEntries([...Object.values(sessionKeys), cookiesKey]);

async function ignoreErrors(task: () => unknown) {
  try {
    await task();
  } catch {
    // The session has ended, even if the push service could not be informed.
  }
}

/**
 * Persists values on the phone, as JSON. A read returns the newest value, even if the phone has not finished writing
 * it. These functions never reject: they show an error message, and a failed read returns undefined.
 */
export const AsyncStorage = {
  async setItem(name: string, value: unknown): Promise<void> {
    try {
      await writeEntry(toStorageKey(name), toJson(value));
    } catch {
      // A draft is saved on every keystroke, so don't show a message for it. Other messages have `isMinor`: they don't
      // replace one that the user is still reading.
      if (name !== cache.REPORT_DRAFT) msg.emit('app:tip', { text: '保存失败', isMinor: true });
    }
  },
  async getItem<Value = unknown>(name: string): Promise<Value | null | undefined> {
    try {
      return parseJson(await readEntry(toStorageKey(name)));
    } catch {
      tip('取值失败');
    }
  },
  async multiGetItem<Values extends object = Record<string, unknown>>(
    names: readonly string[] = [],
  ): Promise<Partial<Values> | undefined> {
    try {
      const texts = await Promise.all(names.map((name) => readEntry(toStorageKey(name))));
      return Object.fromEntries(names.map((name, i) => [name, parseJson(texts[i])])) as Partial<Values>;
    } catch {
      tip('取值失败');
    }
  },
  async removeItem(name: string): Promise<void> {
    await removeEntries([name]);
  },
  async multiRemoveItem(names: readonly string[] = []): Promise<void> {
    await removeEntries(names);
  },
  /** Whether the stored session is newer than this tab's, because of a login in another browser tab. */
  isSessionReplaced: () => secrets.isReplaced(cache.TOKEN_ID, peekEntry(cache.TOKEN_ID)),
  /** Removes the user's session, and stops their notifications. */
  clearUserStorage() {
    removeSession();
    ignoreErrors(() => push.deleteAlias({ sequence: 5 }));
    ignoreErrors(() => push.setBadge({ badge: 0, appBadge: 0 }));
  },
};

/**
 * Sets fields of a store, and persists them on the phone for the next time the app starts. Removes the entries of empty
 * fields.
 */
export function setPersistedFields(store: object, fields: Partial<Record<keyof typeof sessionKeys, string | object>>) {
  Object.assign(store, fields);
  for (const [field, value] of Object.entries(fields)) {
    const name = sessionKeys[field as keyof typeof sessionKeys];
    if (Object.keys(value).length) AsyncStorage.setItem(name, value);
    else AsyncStorage.removeItem(name);
  }
}

/**
 * Synchronous access to the same entries. Once `init` has finished, all entries can be read; before that, only those
 * that were already read or written.
 */
export const SyncStorage = {
  init: () => ignoreErrors(preloadEntries),
  setItem(name: string, value: unknown) {
    AsyncStorage.setItem(name, value);
  },
  getItem<Value = unknown>(name: string): Value | undefined {
    try {
      return parseJson(peekEntry(toStorageKey(name))) ?? undefined;
    } catch {
      tip('取值失败');
    }
  },
  removeItem(name: string) {
    removeEntries([name]);
  },
  clearUserStorage: removeSession,
};
