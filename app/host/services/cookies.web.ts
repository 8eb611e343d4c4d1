/** A page cannot touch the session's cookies: they end with the server's logout. */
export const RNCookieManagerIOS = {
  getAll: async (): Promise<Record<string, string>> => ({}),
  async set(_value: unknown) {},
  async clearAll() {},
};
