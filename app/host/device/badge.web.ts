/** Only installed web apps have an icon that can show a number. */
export const badge = {
  async set(count: number) {
    await navigator.setAppBadge?.(count);
  },
  async clearNotifications() {},
};
