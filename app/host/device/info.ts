import { Platform } from 'react-native';

import { personalDataAccess } from '../personalDataAccess';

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
  const { nativeApplicationVersion, nativeBuildVersion } = await import('expo-application');
  const appVersion = nativeApplicationVersion ?? '';
  if (Platform.OS === 'android') {
    const { Release, Brand, Model } = Platform.constants;
    // The package reads the phone's name as soon as it is loaded. App stores in China reject apps that read such
    // personal data before the user has accepted the privacy policy.
    const deviceName = personalDataAccess.allowed ? (await import('expo-device')).deviceName : null;
    return {
      os: 'android',
      sysVersionNum: Release,
      appVersion,
      appVersionCode: nativeBuildVersion ?? '',
      brand: Brand,
      model: Model,
      deviceName: deviceName ?? '',
    };
  }
  const { osVersion, brand, modelName, deviceName } = await import('expo-device');
  return {
    os: 'ios',
    sysVersionNum: osVersion ?? '',
    appVersion,
    brand: brand ?? '',
    model: modelName ?? '',
    deviceName: deviceName ?? '',
  };
}
