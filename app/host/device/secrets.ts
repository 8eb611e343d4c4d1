/** What must not lie in the clear: session token and cookies, in the phone's secure store. */
export const secrets = {
  async get(name: string): Promise<string | null> {
    const { getItemAsync } = await import('expo-secure-store');
    try {
      return await getItemAsync(name);
    } catch {
      // A phone restored from a backup has the entry but not its key: the user logs in again.
      return null;
    }
  },
  async set(name: string, value: string): Promise<void> {
    const { setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY } = await import('expo-secure-store');
    // An iPhone's backup would take it to the next phone.
    await setItemAsync(name, value, { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY });
  },
  /** Whether another tab of a browser has stored something of its own under this name, in place of `mine`. */
  isReplaced: (_name: string, _mine: string | null) => false,
  async remove(name: string): Promise<void> {
    await (await import('expo-secure-store')).deleteItemAsync(name);
  },
};
