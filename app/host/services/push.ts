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
type Kind = keyof PushEvents;
type Listener = (event: never) => void;

const listeners = new Map<Kind, Set<Listener>>();
let started = false;

// If the badge can't be set, there is no need to tell the user.
const ignore = () => undefined;

/**
 * Push notifications from the platform. Without the push service's SDK, none arrive, and the connection is reported as
 * failed. Setting the badge and clearing notifications work without it.
 */
export const push = {
  setAuth(_on: boolean) {},
  init() {
    if (started) return;
    started = true;
    listeners.get('connect')?.forEach((tell) => tell({ connectEnable: false } as never));
  },
  on<Name extends Kind>(kind: Name, listener: (event: PushEvents[Name]) => void) {
    const known = listeners.get(kind) ?? new Set<Listener>();
    listeners.set(kind, known.add(listener));
    return { remove: () => void known.delete(listener) };
  },
  deleteAlias(_request: { sequence: number }) {},
  setBadge: ({ appBadge }: { badge: number; appBadge: number }) => badge.set(appBadge).catch(ignore),
  clearAllNotifications: () => badge.clearNotifications().catch(ignore),
};
