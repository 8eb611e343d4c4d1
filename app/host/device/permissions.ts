import { Platform } from 'react-native';

export const missingPermission = (what: string) => `没有${what}权限，请在系统设置中开启`;

/** The user has refused a permission that their action needs. The message is meant for the user. */
export class Refused extends Error {
  constructor(what: string) {
    super(missingPermission(what));
  }
}

type Answer = Promise<{ granted: boolean }>;

/**
 * Whether the user lets the app do something. Asks only if the permission is not granted yet: Android pauses the app
 * for each request, even if it replies without asking the user, and after each pause the app checks for updates again.
 */
export async function isPermitted(read: () => Answer, ask: () => Answer): Promise<boolean> {
  // In a browser, only the request itself shows whether there is a camera or a microphone at all.
  if (Platform.OS !== 'web' && (await read()).granted) return true;
  return (await ask()).granted;
}
