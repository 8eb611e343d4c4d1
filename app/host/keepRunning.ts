import { Platform } from 'react-native';

/**
 * If a tap handler or a timer throws an uncaught error, phones close the app, and everything that the user has typed is
 * lost. Browsers only report the error. After this call, phones do the same. An app that fails before this call still
 * crashes, and then the previous version of the scripts is restored.
 */
export function keepRunning() {
  if (Platform.OS === 'web') return;
  const report = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => report(error, __DEV__ && isFatal));
  return () => ErrorUtils.setGlobalHandler(report);
}
