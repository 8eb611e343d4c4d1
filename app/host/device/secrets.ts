/**
 * Each value has a main entry and a spare copy, with different encryption keys. Some Android phones lose the main
 * entry: its key breaks, or expo-secure-store deletes the entry after a temporary failure of the key store.
 */
const spareOptions = { keychainService: 'spare' };

/** The phone's secure store, for values that must be encrypted: the session token and cookies. */
export const secrets = {
  async get(name: string): Promise<string | null> {
    const { getItemAsync, setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY } = await import('expo-secure-store');
    async function read(options?: typeof spareOptions) {
      const getItem = () => getItemAsync(name, options);
      // The key store may be busy if the phone has just started.
      return getItem().catch(() => new Promise((resolve) => setTimeout(resolve, 500)).then(getItem));
    }
    try {
      const value = await read().catch(() => null);
      if (value !== null) return value;
      const spareCopy = await read(spareOptions);
      // Restore the main entry: with only the spare copy left, the next failure would delete the session.
      const options = { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY };
      if (spareCopy !== null) await setItemAsync(name, spareCopy, options).catch(() => {});
      return spareCopy;
    } catch {
      // A phone that was restored from a backup has the entry, but not its key. The user has to log in again.
      return null;
    }
  },
  async set(name: string, value: string): Promise<void> {
    const { deleteItemAsync, setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY } = await import('expo-secure-store');
    // Without this rule, an iPhone's backup would copy the session to the user's next phone.
    const options = { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY };
    const saveSpareCopy = () => setItemAsync(name, value, { ...options, ...spareOptions });
    try {
      await setItemAsync(name, value, options);
    } catch {
      // If the main entry can't be updated, delete it. Otherwise, `get` would return the previous session.
      await deleteItemAsync(name);
      return saveSpareCopy();
    }
    // If the spare copy can't be updated, delete it. Otherwise, it could bring the previous session back.
    await saveSpareCopy().catch(() => deleteItemAsync(name, spareOptions));
  },
  /** Whether another browser tab has replaced the value `ownValue` with its own. */
  isReplaced: (_name: string, _ownValue: string | null) => false,
  async remove(name: string): Promise<void> {
    const { deleteItemAsync } = await import('expo-secure-store');
    await Promise.all([deleteItemAsync(name), deleteItemAsync(name, spareOptions)]);
  },
};
