import { Platform } from 'react-native';

export type DeviceInfo = {
  os: 'android' | 'ios';
  sysVersionNum: string;
  appVersion: string;
  /** Android only. */
  appVersionCode?: string;
  brand: string;
  model: string;
  deviceName: string;
};

export async function readDeviceInfo(): Promise<DeviceInfo> {
  const [application, device] = await Promise.all([import('expo-application'), import('expo-device')]);
  const os = Platform.OS === 'ios' ? 'ios' : 'android';
  return {
    os,
    sysVersionNum: device.osVersion ?? '',
    appVersion: application.nativeApplicationVersion ?? '',
    ...(os === 'android' && { appVersionCode: application.nativeBuildVersion ?? '' }),
    brand: device.brand ?? '',
    model: device.modelName ?? '',
    deviceName: device.deviceName ?? '',
  };
}
