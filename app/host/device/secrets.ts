/**
 * Each value has a main entry and a spare copy, with different encryption keys. Some Android phones lose the main
 * entry: its key breaks, or expo-secure-store deletes the entry after a temporary failure of the key store.
 */
const spare = { keychainService: 'spare' };

/** The phone's secure store, for values that must be encrypted: the session token and cookies. */
export const secrets = {
  async get(name: string): Promise<string | null> {
    const { getItemAsync, setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY } = await import('expo-secure-store');
    async function read(key?: typeof spare) {
      const ask = () => getItemAsync(name, key);
      // The key store may be busy if the phone has just started.
      return ask().catch(() => new Promise((resolve) => setTimeout(resolve, 500)).then(ask));
    }
    try {
      const value = await read().catch(() => null);
      if (value !== null) return value;
      const copy = await read(spare);
      // Restore the main entry: with only the spare copy left, the next failure would delete the session.
      const rule = { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY };
      if (copy !== null) await setItemAsync(name, copy, rule).catch(() => {});
      return copy;
    } catch {
      // A phone that was restored from a backup has the entry, but not its key. The user has to log in again.
      return null;
    }
  },
  async set(name: string, value: string): Promise<void> {
    const { deleteItemAsync, setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY } = await import('expo-secure-store');
    // Without this rule, an iPhone's backup would copy the session to the user's next phone.
    const rule = { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY };
    const copy = () => setItemAsync(name, value, { ...rule, ...spare });
    try {
      await setItemAsync(name, value, rule);
    } catch {
      // If the main entry can't be updated, delete it. Otherwise, `get` would return the previous session.
      await deleteItemAsync(name);
      return copy();
    }
    // If the spare copy can't be updated, delete it. Otherwise, it could bring the previous session back.
    await copy().catch(() => deleteItemAsync(name, spare));
  },
  /** Whether another browser tab has replaced the value `mine` with its own. */
  isReplaced: (_name: string, _mine: string | null) => false,
  async remove(name: string): Promise<void> {
    const { deleteItemAsync } = await import('expo-secure-store');
    await Promise.all([deleteItemAsync(name), deleteItemAsync(name, spare)]);
  },
};
