import { BackHandler } from 'react-native';

/** Listens to the phone's back key; `true` keeps it from whoever listened before. Returns the way to stop. */
export function onBackKey(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
