import netInfo from '@react-native-community/netinfo';

// The library would ask a server abroad whether the internet is reachable, which phones in China cannot.
netInfo.configure({ reachabilityShouldRun: () => false });

const connected = (state: { isConnected: boolean | null }) => state.isConnected !== false;

export const network = {
  isConnected: async () => connected(await netInfo.fetch()),
  /** Tells the present state, then every change; returns what ends it. */
  watch: (tell: (isConnected: boolean) => void) => netInfo.addEventListener((state) => tell(connected(state))),
};
