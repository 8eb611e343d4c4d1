import { type Permission, type PermissionPromise } from './permissions';

/** Requests a permission. iPhones show its purpose in their own dialog, and browsers need no text. */
export const requestPermissionWithPurpose = (
  _permission: Permission,
  _getStatus: () => PermissionPromise,
  request: () => PermissionPromise,
): PermissionPromise => request();
