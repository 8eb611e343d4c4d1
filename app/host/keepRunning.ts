import { Platform } from 'react-native';

/**
 * Keeps the app running after an uncaught error in a tap handler or a timer, and only reports the error, as browsers
 * do. By default, phones close the app, and everything that the user has typed is lost. Errors before this call stay
 * fatal, so that expo-updates restores the previous version if an over-the-air update can't start.
 */
export function keepRunning() {
  if (Platform.OS === 'web') return;
  const report = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => report(error, __DEV__ && isFatal));
  return () => ErrorUtils.setGlobalHandler(report);
}
