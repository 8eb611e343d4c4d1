import { Platform } from 'react-native';

/**
 * Keeps the app running after an uncaught error in a tap handler or a timer, and only reports the error, as browsers
 * do. By default, phones close the app, and everything that the user has typed is lost. An app that fails before this
 * call still crashes, and then the previous version of the scripts is restored.
 */
export function keepRunning() {
  if (Platform.OS === 'web') return;
  const report = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => report(error, __DEV__ && isFatal));
  return () => ErrorUtils.setGlobalHandler(report);
}
