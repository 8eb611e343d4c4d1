import netInfo from '@react-native-community/netinfo';

// By default, the library asks a server abroad whether the internet is reachable. Phones in China can't reach that
// server.
netInfo.configure({ reachabilityShouldRun: () => false });

const connected = (state: { isConnected: boolean | null }) => state.isConnected !== false;

export const network = {
  isConnected: async () => connected(await netInfo.fetch()),
  /** Calls `tell` with the current state, and again after each change. Returns a function that stops these calls. */
  watch: (tell: (isConnected: boolean) => void) => netInfo.addEventListener((state) => tell(connected(state))),
};
