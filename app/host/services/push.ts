import { badge } from '../device/badge';

export type PushNotification = {
  notificationEventType: 'notificationArrived' | 'notificationOpened' | string;
  extras?: { voiceContent?: string; BusinessType?: string; messageType?: string; status?: string; id?: string };
};
type PushEvents = {
  connect: { connectEnable: boolean };
  notification: PushNotification;
  localNotification: unknown;
  tagAlias: unknown;
  mobileNumber: unknown;
};
type EventName = keyof PushEvents;
type Listener = (event: never) => void;

const listeners = new Map<EventName, Set<Listener>>();
let isStarted = false;

// If the badge can't be set, there is no need to tell the user.
const ignoreError = () => undefined;

/**
 * Push notifications from the platform. Without the push service's SDK, none arrive, and the connection is reported as
 * failed. Setting the badge and clearing notifications work without it.
 */
export const push = {
  setAuth(_isEnabled: boolean) {},
  init() {
    if (isStarted) return;
    isStarted = true;
    listeners.get('connect')?.forEach((listener) => listener({ connectEnable: false } as never));
  },
  on<Name extends EventName>(eventName: Name, listener: (event: PushEvents[Name]) => void) {
    const eventListeners = listeners.get(eventName) ?? new Set<Listener>();
    listeners.set(eventName, eventListeners.add(listener));
    return { remove: () => void eventListeners.delete(listener) };
  },
  deleteAlias(_request: { sequence: number }) {},
  setBadge: ({ appBadge }: { badge: number; appBadge: number }) => badge.set(appBadge).catch(ignoreError),
  clearAllNotifications: () => badge.clearNotifications().catch(ignoreError),
};
