import { push } from '@/app/host';
import { tip } from '@/app/navigation';

import { peek, read, readAll, remove, write } from './entries';
import { cache, cookies } from './keys';

export { forgetMemory } from './entries';
export { cache } from './keys';

const session = [cache.TOKEN_ID, cache.USER_INFO, cache.ROLE_LIST, cache.ROLE, cache.ENTERPRISE_INFO, cookies];

const textOf = (value: unknown) => JSON.stringify(value) ?? 'null';
const valueOf = (text: string | null) => (text === null ? null : JSON.parse(text));

// The value is gone from memory in any case; what the phone still holds is overwritten by the next login.
const drop = (names: readonly string[]) => Promise.all(names.map((name) => remove(name).catch(() => {})));

async function quietly(work: () => unknown) {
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
      await write(name, textOf(value));
    } catch {
      tip('保存失败');
    }
  },
  async getItem<Value = unknown>(name: string): Promise<Value | null | undefined> {
    try {
      return valueOf(await read(name));
    } catch {
      tip('取值失败');
    }
  },
  async multiGetItem<Values extends object = Record<string, unknown>>(
    names: readonly string[] = [],
  ): Promise<Partial<Values> | undefined> {
    try {
      const texts = await Promise.all(names.map(read));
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
  /** Forgets who was logged in, and stops his notifications. */
  clearUserStorage() {
    drop([...session, cache.MOD_CODE]);
    quietly(() => push.deleteAlias({ sequence: 5 }));
    quietly(() => push.setBadge({ badge: 0, appBadge: 0 }));
  },
};

/** The same entries, read without waiting: all of them once `init` is through, before that those written or read. */
export const SyncStorage = {
  init: () => quietly(readAll),
  setItem(name: string, value: unknown) {
    AsyncStorage.setItem(name, value);
  },
  getItem<Value = unknown>(name: string): Value | undefined {
    try {
      return valueOf(peek(name)) ?? undefined;
    } catch {
      tip('取值失败');
    }
  },
  removeItem(name: string) {
    drop([name]);
  },
  clearUserStorage() {
    drop(session);
  },
};
