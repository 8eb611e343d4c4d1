/** A page can't access the session's cookies. They end with the server's logout. */
export const RNCookieManagerIOS = {
  getAll: async (): Promise<Record<string, string>> => ({}),
  async set(_value: unknown) {},
  async clearAll() {},
};
