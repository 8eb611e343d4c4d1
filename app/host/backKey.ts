import { BackHandler, DeviceEventEmitter } from 'react-native';

/** Listens to the phone's back key; `true` keeps it from whoever listened before. Returns the way to stop. */
export function onBackKey(handler: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/** For an Android window that has got the key alone: it does what it does elsewhere. */
export const pressBackKey = () => void DeviceEventEmitter.emit('hardwareBackPress');
