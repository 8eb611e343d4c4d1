import { Platform } from 'react-native';

/**
 * A phone ends the app, with all that is typed in it, for one error in a press or a timer that nobody has caught; a browser
 * only notes it. From now on phones do the same. What cannot start at all still ends: then the scripts of before come back.
 */
export function keepRunning() {
  if (Platform.OS === 'web') return;
  const report = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => report(error, __DEV__ && isFatal));
  return () => ErrorUtils.setGlobalHandler(report);
}
