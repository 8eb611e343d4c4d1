import { Platform } from 'react-native';

export const missingPermission = (what: string) => `没有${what}权限，请在系统设置中开启`;

/** The user does not let the app do what he has asked for; the message is for him. */
export class Refused extends Error {
  constructor(what: string) {
    super(missingPermission(what));
  }
}

type Answer = Promise<{ granted: boolean }>;

/**
 * Whether the user lets the app do something; he is asked only for what he has not allowed yet. Android pauses the app for
 * each question, even one that it answers by itself, and whoever comes back from a pause is offered updates anew.
 */
export async function isPermitted(read: () => Answer, ask: () => Answer): Promise<boolean> {
  // A browser knows only by asking whether there is such a device at all.
  if (Platform.OS !== 'web' && (await read()).granted) return true;
  return (await ask()).granted;
}
