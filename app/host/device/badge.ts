/** The number on the app's icon, and the notifications that the phone shows. */
export const badge = {
  async set(count: number) {
    await (await import('expo-notifications')).setBadgeCountAsync(count);
  },
  async clearNotifications() {
    await (await import('expo-notifications')).dismissAllNotificationsAsync();
  },
};
