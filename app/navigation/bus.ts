import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { BusEvents } from '../events';

import type { AnyParams } from './routes';

export type MessageBoxProps = {
  title?: string;
  /** The person or thing that the text is about, highlighted above the text. */
  subject?: string;
  text?: ReactNode;
  secText?: string;
  content?: ReactNode;
  okText?: string;
  cancelText?: string;
  okFn?: () => unknown;
  cancelFn?: () => unknown;
  imgSource?: unknown;
  headerCancel?: boolean;
  okBtnBg?: boolean;
  isClickBg?: boolean;
};

export type MessageBoxBigProps = {
  text?: ReactNode;
  okText?: string;
  okFn?: () => unknown;
  okBtnImg?: unknown;
  cancelText?: string;
  cancelFn?: () => unknown;
  imgSource?: unknown;
};

export type OverlayProps = { show?: boolean; renderChildren?: ReactElement | null; style?: StyleProp<ViewStyle> };

/** A task that a page waits for. Once it is cancelled, replies that arrive for it have no effect. */
export type Task = {
  /** Resolves when the task has ended, failed or been cancelled. Never rejects. */
  endPromise: Promise<unknown>;
  controller: AbortController;
  /** Steps that the user can cancel without leaving the page, such as uploads (see `runCancellable`). */
  cancellableSteps: Set<AbortController>;
};

/** Events of the app's core. To open pages and show messages, call the functions in moves.ts. */
export type RootEvents = {
  /** A toast with `isMinor` is only shown if no other toast is visible. */
  'app:tip': { text?: string; icon?: unknown; isMinor?: boolean };
  'app:selfTip': { isVisible: boolean; text?: string; icon?: unknown };
  'app:messageBox': { isVisible: boolean } & MessageBoxProps;
  'app:messageBoxBig': { isVisible: boolean } & MessageBoxBigProps;
  'app:overlayShow': OverlayProps;
  'app:taskStarted': Task;
  /** The session ends: the user logs out, the session has expired, or another user logs in. */
  'app:sessionEnds': undefined;
  /** The user has left before the result of a task was known, so lists may be outdated. */
  'app:givenUp': undefined;
  /**
   * Something has changed on the platform, or may have changed, or the network is back. Pages can now reload their
   * data.
   */
  'app:changed': undefined;
  /**
   * The user has returned to the app after more than a minute. A phone that has just woken up often has no network yet,
   * so this event is sent again whenever the network comes back later.
   */
  'app:returned': undefined;
  /** The focused page is reloading its data because of a change. */
  'app:reloading': Promise<unknown>;
  'router: goToNext': { routeName: string } & AnyParams;
  'router: closeAndGoTo': { routeName: string } & AnyParams;
  'router: home': { tabs: string[] };
  'router: closeFlowAndGoTo': { routeName: string; preferredRoute?: string };
  'router: pushPage': { routeName: string } & AnyParams;
  'router: closeOlderAndOpen': { routeName: string } & AnyParams;
  'router: back': { key?: string } | undefined;
  'router: backToLast': undefined;
  'router: backToTop': AnyParams | undefined;
  'router: replace': { routeName: string; index?: number } & AnyParams;
  'router: reset': { routeName: string } & AnyParams;
  'router: setParams': AnyParams;
  'router: refresh': undefined;
  'router: refreshRoute': { routeName: string };
  'router: refreshRoutes': { routeNames: string[] };
};

export type Events = RootEvents & BusEvents;
type Handler<Name extends keyof Events> = (payload: Events[Name]) => void;
type PayloadArgs<Name extends keyof Events> = undefined extends Events[Name]
  ? [payload?: Events[Name]]
  : [payload: Events[Name]];

const handlers = new Map<keyof Events, Handler<never>[]>();

/** The app-wide event bus. `emit` runs all handlers of an event, in subscription order, and then returns. */
export const msg = {
  on<Name extends keyof Events>(name: Name, handler: Handler<Name>) {
    handlers.set(name, [...(handlers.get(name) ?? []), handler]);
  },
  off<Name extends keyof Events>(name: Name, handler: Handler<Name>) {
    handlers.set(
      name,
      (handlers.get(name) ?? []).filter((other) => other !== handler),
    );
  },
  /** Subscribes a table of handlers. Returns a function that removes them. */
  listen(table: { [Name in keyof Events]?: Handler<Name> }) {
    const names = Object.keys(table) as (keyof Events)[];
    names.forEach((name) => msg.on(name, table[name] as Handler<typeof name>));
    return () => names.forEach((name) => msg.off(name, table[name] as Handler<typeof name>));
  },
  emit<Name extends keyof Events>(name: Name, ...[payload]: PayloadArgs<Name>) {
    for (const handler of handlers.get(name) ?? []) (handler as Handler<Name>)(payload as Events[Name]);
  },
};
