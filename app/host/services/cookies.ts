import * as reactNative from 'react-native';

type Networking = { clearCookies(callback: (hasCleared: boolean) => void): void };
// React Native exports `Networking`, but its types don't include it.
const { Networking } = reactNative as unknown as { Networking: Networking };

/** The session is sent in the request headers. The phone's own cookies are never used, only deleted. */
export const RNCookieManagerIOS = {
  getAll: async (): Promise<Record<string, string>> => ({}),
  async set(_value: unknown) {},
  clearAll: () => new Promise<void>((resolve) => Networking.clearCookies(() => resolve())),
};
