import netInfo from '@react-native-community/netinfo';

// By default, the library asks a server abroad whether the internet is reachable. Phones in China can't reach that
// server.
netInfo.configure({ reachabilityShouldRun: () => false });

const isOnline = (state: { isConnected: boolean | null }) => state.isConnected !== false;

export const network = {
  isConnected: async () => isOnline(await netInfo.fetch()),
  /**
   * Calls `onChange` with the current state, and again after each change. Returns a function that stops these calls.
   */
  watch: (onChange: (isConnected: boolean) => void) => netInfo.addEventListener((state) => onChange(isOnline(state))),
};
