import * as reactNative from 'react-native';

type Networking = { clearCookies(done: (cleared: boolean) => void): void };
// The library exports it, but its types leave it out.
const { Networking } = reactNative as unknown as { Networking: Networking };

/** The session travels in the request headers; the phone's own cookies are only ever thrown away. */
export const RNCookieManagerIOS = {
  getAll: async (): Promise<Record<string, string>> => ({}),
  async set(_value: unknown) {},
  clearAll: () => new Promise<void>((resolve) => Networking.clearCookies(() => resolve())),
};
