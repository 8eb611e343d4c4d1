import { BackHandler, DeviceEventEmitter } from 'react-native';

/**
 * Listens to the phone's back button. If the handler returns `true`, earlier listeners are not called. Returns a
 * function that stops listening.
 */
export function onBackKey(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/**
 * Calls the back button listeners. Needed on Android for windows such as modals, which receive the back button press
 * instead of the app.
 */
export const pressBackKey = () => void DeviceEventEmitter.emit('hardwareBackPress');
