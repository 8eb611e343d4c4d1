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
 * Runs the listeners of the back button. For Android windows that receive the back button instead of the app, such as
 * modals.
 */
export const pressBackKey = () => void DeviceEventEmitter.emit('hardwareBackPress');
