import { Platform } from 'react-native';

import { requestPermissionWithPurpose } from './requestPermissionWithPurpose';

export const getMissingPermissionText = (permissionName: string) => `没有${permissionName}权限，请在系统设置中开启`;

/** Thrown if the user has denied a permission. The message can be shown to the user. */
export class PermissionDeniedError extends Error {
  constructor(permissionName: string) {
    super(getMissingPermissionText(permissionName));
  }
}

/** The permissions that the app requests, in the words that users see. */
export type Permission = '相机' | '麦克风' | '定位' | '相册';
export type PermissionPromise = Promise<{ granted: boolean }>;

/** Returns whether the app has a permission, and asks the user if it is not granted yet. */
export async function ensurePermission(
  permission: Permission,
  getStatus: () => PermissionPromise,
  request: () => PermissionPromise,
): Promise<boolean> {
  // Don't request a permission that is already granted. Android pauses the app for each request, even without a dialog,
  // and after each pause the app checks for updates.
  // In a browser, only the request itself shows whether there is a camera or a microphone at all.
  if (Platform.OS !== 'web' && (await getStatus()).granted) return true;
  return (await requestPermissionWithPurpose(permission, getStatus, request)).granted;
}
