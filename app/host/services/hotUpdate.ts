import * as updates from 'expo-updates';

export type UpdateInfo = { expired: boolean; update: boolean; name?: string; metaInfo?: string };

const none: UpdateInfo = { expired: false, update: false };

/** What was fetched since the app was started. An older one runs by now, or a newer installation has overtaken it. */
let fetched: string | undefined;

/** New scripts between two versions of the store; the library tests each file and takes a failed version back itself. */
export const hotUpdate = {
  async checkUpdate(_appKey: string): Promise<UpdateInfo> {
    if (!updates.isEnabled) return none;
    const { isAvailable, manifest } = await updates.checkForUpdateAsync();
    if (!isAvailable || !manifest) return none;
    const { metaInfo } = ('metadata' in manifest ? manifest.metadata : {}) as { metaInfo?: string };
    return { expired: false, update: true, name: manifest.id, metaInfo };
  },
  /** The id of the downloaded version, or nothing. */
  async downloadUpdate(_info: UpdateInfo): Promise<string | undefined> {
    const { isNew, manifest } = await updates.fetchUpdateAsync();
    fetched = isNew ? manifest.id : undefined;
    return fetched;
  },
  /** Restarts the app with a version that waits for that. */
  async switchVersion(hash: string) {
    if (hash === fetched) await updates.reloadAsync();
  },
  /** A downloaded version starts by itself next time. */
  async switchVersionLater(_hash: string) {},
  /**
   * In a browser: the scripts of this version may be gone from the server since there is a newer one. `ask` may leave it to
   * the user.
   */
  async renewPage(_ask?: (renew: () => void) => void) {},
  markSuccess() {},
  /** Nameless as long as the scripts run that came with the installation. */
  getCurrentVersionInfo: async (): Promise<{ name?: string }> => ({
    name: updates.isEmbeddedLaunch ? undefined : (updates.updateId ?? undefined),
  }),
  /** The library confirms a new version itself. */
  isFirstTime: false,
  isRolledBack: updates.isEmergencyLaunch,
};
