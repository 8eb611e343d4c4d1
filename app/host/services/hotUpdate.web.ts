import type { UpdateInfo } from './hotUpdate';

/** A page load brings the newest version. */
export const hotUpdate = {
  checkUpdate: async (_appKey: string): Promise<UpdateInfo> => ({ expired: false, update: false }),
  downloadUpdate: async (_info: UpdateInfo): Promise<string | undefined> => undefined,
  async switchVersion(_hash: string) {},
  async switchVersionLater(_hash: string) {},
  markSuccess() {},
  getCurrentVersionInfo: async (): Promise<{ name?: string }> => ({}),
  isFirstTime: false,
  isRolledBack: false,
};
