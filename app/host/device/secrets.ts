/**
 * The key of a copy, for Android phones whose first key breaks for good. And from Android 12 on a key store that fails for a
 * moment says that it has no such key: the package then deletes the entry.
 */
const spare = { keychainService: 'spare' };

/** What must not lie in the clear: session token and cookies, in the phone's secure store. */
export const secrets = {
  async get(name: string): Promise<string | null> {
    const { getItemAsync, setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY } = await import('expo-secure-store');
    async function read(key?: typeof spare) {
      const ask = () => getItemAsync(name, key);
      // A phone that has just started may be busy with its keys.
      return ask().catch(() => new Promise((resolve) => setTimeout(resolve, 500)).then(ask));
    }
    try {
      const value = await read().catch(() => null);
      if (value !== null) return value;
      const copy = await read(spare);
      // Alone, the copy would be lost with the next failure.
      const rule = { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY };
      if (copy !== null) await setItemAsync(name, copy, rule).catch(() => {});
      return copy;
    } catch {
      // A phone restored from a backup has the entry but not its key: the user logs in again.
      return null;
    }
  },
  async set(name: string, value: string): Promise<void> {
    const { deleteItemAsync, setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY } = await import('expo-secure-store');
    // An iPhone's backup would take it to the next phone.
    const rule = { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY };
    const copy = () => setItemAsync(name, value, { ...rule, ...spare });
    try {
      await setItemAsync(name, value, rule);
    } catch {
      // The former session would be found first.
      await deleteItemAsync(name);
      return copy();
    }
    // Without a new copy there must be none: the former one would bring a former session back.
    await copy().catch(() => deleteItemAsync(name, spare));
  },
  /** Whether another tab of a browser has stored something of its own under this name, in place of `mine`. */
  isReplaced: (_name: string, _mine: string | null) => false,
  async remove(name: string): Promise<void> {
    const { deleteItemAsync } = await import('expo-secure-store');
    await Promise.all([deleteItemAsync(name), deleteItemAsync(name, spare)]);
  },
};
