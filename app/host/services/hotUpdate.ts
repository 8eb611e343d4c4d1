import * as updates from 'expo-updates';

export type UpdateInfo = { expired: boolean; update: boolean; name?: string; metaInfo?: string };

const noUpdate: UpdateInfo = { expired: false, update: false };

/**
 * The version that has been downloaded since the app started. Only this version needs a restart: earlier downloads are
 * already running or outdated.
 */
let downloadedVersion: string | undefined;

/**
 * Updates the app's JavaScript bundle between releases of the app. `expo-updates` checks each file, and rolls back an
 * update that can't start.
 */
export const hotUpdate = {
  async checkUpdate(_appKey: string): Promise<UpdateInfo> {
    if (!updates.isEnabled) return noUpdate;
    const { isAvailable, manifest } = await updates.checkForUpdateAsync();
    if (!isAvailable || !manifest) return noUpdate;
    const { metaInfo } = ('metadata' in manifest ? manifest.metadata : {}) as { metaInfo?: string };
    return { expired: false, update: true, name: manifest.id, metaInfo };
  },
  /** Returns the id of the downloaded version, or `undefined` if there was no new one. */
  async downloadUpdate(_info: UpdateInfo): Promise<string | undefined> {
    const { isNew, manifest } = await updates.fetchUpdateAsync();
    downloadedVersion = isNew ? manifest.id : undefined;
    return downloadedVersion;
  },
  /** Restarts the app with a downloaded version. */
  async switchVersion(hash: string) {
    if (hash === downloadedVersion) await updates.reloadAsync();
  },
  /** Does nothing, because a downloaded version takes effect at the next launch anyway. */
  async switchVersionLater(_hash: string) {},
  /**
   * In browsers, loads the newest version of the app, because the server may have deleted the scripts of the running
   * version. `confirm` can leave the decision to the user.
   */
  async reloadWebApp(_confirm?: (reload: () => void) => void) {},
  markSuccess() {},
  /** `name` is `undefined` while the app runs the bundle that it was installed with. */
  getCurrentVersionInfo: async (): Promise<{ name?: string }> => ({
    name: updates.isEmbeddedLaunch ? undefined : (updates.updateId ?? undefined),
  }),
  /**
   * Always `false`, so that the app does not call `markSuccess`: `expo-updates` itself notices whether a new version
   * works.
   */
  isFirstTime: false,
  isRolledBack: updates.isEmergencyLaunch,
};
