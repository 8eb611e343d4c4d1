/** A page can't access the session's cookies. The server deletes them at logout. */
export const RNCookieManagerIOS = {
  getAll: async (): Promise<Record<string, string>> => ({}),
  async set(_value: unknown) {},
  async clearAll() {},
};
