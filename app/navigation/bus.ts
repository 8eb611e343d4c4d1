import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { BusEvents } from '../events';

import type { AnyParams } from './routes';

export type MessageBoxProps = {
  title?: string;
  /** Whom or what the text is about; it stands out above it. */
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

/** A work for which a page waits; when it is given up, nobody hears of the replies that it still waits for. */
export type Held = {
  /** Resolves when the work has ended, failed or was given up; never rejects. */
  work: Promise<unknown>;
  givenUp: AbortController;
  /** Files on their way: as long as there are any, who gives the work up stays on the page. */
  uploads: Set<AbortController>;
};

/** What the application root listens to. */
export type RootEvents = {
  /** One that is `minor` shows only where no other notice stands. */
  'app:tip': { text?: string; icon?: unknown; minor?: boolean };
  'app:selfTip': { isVisible: boolean; text?: string; icon?: unknown };
  'app:messageBox': { isVisible: boolean } & MessageBoxProps;
  'app:messageBoxBig': { isVisible: boolean } & MessageBoxBigProps;
  'app:overlayShow': OverlayProps;
  'app:hold': Held;
  /** Nobody is logged in any more, or somebody else will be. */
  'app:sessionEnds': undefined;
  /** Somebody has left before he heard what became of his work: what is listed may be old. */
  'app:givenUp': undefined;
  /** Something was changed on the platform, or may have been, or the network is back: what is shown may be renewed. */
  'app:changed': undefined;
  /** The user is back in the app after more than a minute, or the network is back after that. */
  'app:returned': undefined;
  /** Because of a change, what is in front is being loaded anew. */
  'app:renewing': Promise<unknown>;
  'router: goToNext': { routeName: string } & AnyParams;
  'router: leaveFor': { routeName: string } & AnyParams;
  'router: home': { tabs: string[] };
  'router: goOnTo': { routeName: string; rather?: string };
  'router: openAbove': { routeName: string } & AnyParams;
  'router: openAnew': { routeName: string } & AnyParams;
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
type Payload<Name extends keyof Events> = undefined extends Events[Name]
  ? [payload?: Events[Name]]
  : [payload: Events[Name]];

const handlers = new Map<keyof Events, Handler<never>[]>();

/** The app-wide event bus: every handler of a name runs, in the order of subscription, before `emit` returns. */
export const msg = {
  on<Name extends keyof Events>(name: Name, handler: Handler<Name>) {
    handlers.set(name, [...(handlers.get(name) ?? []), handler]);
  },
  off<Name extends keyof Events>(name: Name, handler: Handler<Name>) {
    handlers.set(
      name,
      (handlers.get(name) ?? []).filter((known) => known !== handler),
    );
  },
  /** Subscribes a table of handlers; gives the way to stop them all. */
  listen(table: { [Name in keyof Events]?: Handler<Name> }) {
    const names = Object.keys(table) as (keyof Events)[];
    names.forEach((name) => msg.on(name, table[name] as Handler<typeof name>));
    return () => names.forEach((name) => msg.off(name, table[name] as Handler<typeof name>));
  },
  emit<Name extends keyof Events>(name: Name, ...[payload]: Payload<Name>) {
    for (const handler of handlers.get(name) ?? []) (handler as Handler<Name>)(payload as Events[Name]);
  },
};
