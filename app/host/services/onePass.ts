/*
 * Reports one-tap login as unavailable: `init` rejects, and an attempt to log in shows a tip and
 * then calls the `onTokenFailed` listeners. The listeners belong to the module, so they must be
 * added before the attempt to hear of it.
 */
import { tip } from '../connect';

export type OnePassEvent = { code: string; msg: string; requestCode?: string; token?: string; vendorName?: string };

const EVENTS = { onTokenSuccess: 'onTokenSuccess', onTokenFailed: 'onTokenFailed' } as const;
const RESULT_CODES = { 600000: 600000, 700001: 700001, 700002: 700002, 700003: 700003 } as const;
type EventName = keyof typeof EVENTS;

const listeners: Record<EventName, Set<(event: OnePassEvent) => void>> = {
  onTokenSuccess: new Set(),
  onTokenFailed: new Set(),
};
const notSupportedText = '当前设备不支持一键登录，请使用验证码登录';

/** Login with the phone's own number, which only the SDK of the mobile operators can read. */
export const onePass = {
  EVENTS,
  RESULT_CODES,
  init: (_key: string): Promise<void> => Promise.reject(new Error(notSupportedText)),
  // A listener added twice to an event is kept once, and the first `remove` ends it.
  addListener(event: EventName, listener: (event: OnePassEvent) => void) {
    listeners[event].add(listener);
    return { remove: () => void listeners[event].delete(listener) };
  },
  getOperatorType: async () => '',
  async setUIConfig(_options: object) {},
  /** The result arrives as an event. */
  async onePass() {
    tip(notSupportedText);
    // The promise still resolves afterwards, so callers can't rely on a rejection.
    listeners.onTokenFailed.forEach((listener) => listener({ code: 'unavailable', msg: notSupportedText }));
  },
  async hideLoginLoading() {},
  async quitLoginPage() {},
};
