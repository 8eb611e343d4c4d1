import { type Permission, type PermissionReply } from './permissions';

/** Requests a permission. iPhones show its purpose in their own dialog, and browsers need no text. */
export const requestWithPurposeText = (
  _permission: Permission,
  _getStatus: () => PermissionReply,
  request: () => PermissionReply,
): PermissionReply => request();
