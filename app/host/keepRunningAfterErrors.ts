import { Platform } from 'react-native';

/**
 * Keeps the app running after an uncaught error. By default, phones close the app, and everything that the user has
 * typed is lost. Call this only after the app has started: if an over-the-air update crashes before that, expo-updates
 * restores the previous version.
 */
export function keepRunningAfterErrors() {
  if (Platform.OS === 'web') return;
  const report = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => report(error, __DEV__ && isFatal));
  return () => ErrorUtils.setGlobalHandler(report);
}
