import type { UpdateInfo } from './hotUpdate';

/** A page load brings the newest version. */
export const hotUpdate = {
  checkUpdate: async (_appKey: string): Promise<UpdateInfo> => ({ expired: false, update: false }),
  downloadUpdate: async (_info: UpdateInfo): Promise<string | undefined> => undefined,
  async switchVersion(_hash: string) {},
  async switchVersionLater(_hash: string) {},
  async renewPage(ask = (renew: () => void) => renew()) {
    // On a dead network the browser would show its own page in place of the app.
    const page = await fetch(location.href, { cache: 'no-store' }).catch(() => undefined);
    if (page?.ok) ask(() => location.reload());
  },
  markSuccess() {},
  getCurrentVersionInfo: async (): Promise<{ name?: string }> => ({}),
  isFirstTime: false,
  isRolledBack: false,
};
