import { push, secrets } from '@/app/host';
import { msg, tip } from '@/app/navigation';

import { peek, read, readAll, remove, write } from './entries';
import { cache, cookies, ofEnterprise, ofUser, session } from './keys';

export { forgetMemory } from './entries';
export { cache, cookies, session, stationSearches } from './keys';

const textOf = (value: unknown) => JSON.stringify(value) ?? 'null';
const valueOf = (text: string | null) => (text === null ? null : JSON.parse(text));

export const currentUserId = () => SyncStorage.getItem<{ userId?: string }>(cache.USER_INFO)?.userId;

/** Under which name an entry lies: what a user typed and chose is not for the next one on the same phone. */
function placeOf(name: string) {
  if (!ofUser.includes(name) && !ofEnterprise.includes(name)) return name;
  const userId = currentUserId() ?? '';
  if (ofUser.includes(name)) return `${name}/${userId}`;
  const enterprise = SyncStorage.getItem<{ enterpriseId?: string }>(cache.ENTERPRISE_INFO);
  return `${name}/${userId}/${enterprise?.enterpriseId ?? ''}`;
}

// The value is gone from memory in any case; what the phone still holds is overwritten by the next login.
const drop = (names: readonly string[]) => Promise.all(names.map((name) => remove(placeOf(name)).catch(() => {})));
const dropSession = () => void drop([...Object.values(session), cookies]);

async function attempt(work: () => unknown) {
  try {
    await work();
  } catch {
    // The session is over, whether or not the push service heard of it.
  }
}

/**
 * What the phone keeps between runs, as JSON. A written value is what the next read gets, without waiting for the phone.
 * Nothing here rejects: a failure is told, and a failed read gives nothing.
 */
export const AsyncStorage = {
  async setItem(name: string, value: unknown): Promise<void> {
    try {
      await write(placeOf(name), textOf(value));
    } catch {
      // A draft is written with each letter, and what the user sees stays as it is. So does what he has just been told.
      if (name !== cache.REPORT_DRAFT) msg.emit('app:tip', { text: '保存失败', minor: true });
    }
  },
  async getItem<Value = unknown>(name: string): Promise<Value | null | undefined> {
    try {
      return valueOf(await read(placeOf(name)));
    } catch {
      tip('取值失败');
    }
  },
  async multiGetItem<Values extends object = Record<string, unknown>>(
    names: readonly string[] = [],
  ): Promise<Partial<Values> | undefined> {
    try {
      const texts = await Promise.all(names.map((name) => read(placeOf(name))));
      return Object.fromEntries(names.map((name, i) => [name, valueOf(texts[i])])) as Partial<Values>;
    } catch {
      tip('取值失败');
    }
  },
  async removeItem(name: string): Promise<void> {
    await drop([name]);
  },
  async multiRemoveItem(names: readonly string[] = []): Promise<void> {
    await drop(names);
  },
  /** Whether somebody has logged in anew in another tab of the browser: what is stored is his. */
  isSessionReplaced: () => secrets.isReplaced(cache.TOKEN_ID, peek(cache.TOKEN_ID)),
  /** Forgets who was logged in, and stops his notifications. */
  clearUserStorage() {
    dropSession();
    attempt(() => push.deleteAlias({ sequence: 5 }));
    attempt(() => push.setBadge({ badge: 0, appBadge: 0 }));
  },
};

/** Sets fields of a store, and their entries on the phone for the next start. What is empty has none. */
export function keep(store: object, fields: Partial<Record<keyof typeof session, string | object>>) {
  Object.assign(store, fields);
  for (const [field, value] of Object.entries(fields)) {
    const name = session[field as keyof typeof session];
    if (Object.keys(value).length) AsyncStorage.setItem(name, value);
    else AsyncStorage.removeItem(name);
  }
}

/** The same entries, read without waiting: all of them once `init` is through, before that those written or read. */
export const SyncStorage = {
  init: () => attempt(readAll),
  setItem(name: string, value: unknown) {
    AsyncStorage.setItem(name, value);
  },
  getItem<Value = unknown>(name: string): Value | undefined {
    try {
      return valueOf(peek(placeOf(name))) ?? undefined;
    } catch {
      tip('取值失败');
    }
  },
  removeItem(name: string) {
    drop([name]);
  },
  clearUserStorage: dropSession,
};
