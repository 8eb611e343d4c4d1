import type { UpdateInfo } from './hotUpdate';

/** Browsers get the newest version with each page load. */
export const hotUpdate = {
  checkUpdate: async (_appKey: string): Promise<UpdateInfo> => ({ expired: false, update: false }),
  downloadUpdate: async (_info: UpdateInfo): Promise<string | undefined> => undefined,
  async switchVersion(_hash: string) {},
  async switchVersionLater(_hash: string) {},
  async reloadWebApp(confirm = (reload: () => void) => reload()) {
    // Without a network, the browser would replace the app with its own error page.
    const reply = await fetch(location.href, { cache: 'no-store' }).catch(() => undefined);
    if (!reply?.ok) return;
    confirm(() => {
      // The browser must not ask whether to reload: the app can't continue without it.
      window.onbeforeunload = null;
      location.reload();
    });
  },
  markSuccess() {},
  getCurrentVersionInfo: async (): Promise<{ name?: string }> => ({}),
  isFirstTime: false,
  isRolledBack: false,
};
