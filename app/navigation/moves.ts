import type { ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { type MessageBoxBigProps, type MessageBoxProps, msg } from './bus';
import type { AnyParams, RouteName, RouteParams } from './routes';

// eslint-disable-next-line @typescript-eslint/no-empty-object-type
type Params<Name extends RouteName> = {} extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

/** A route that opens without any. */
type WithoutParams<Name extends RouteName> = Params<Name> extends [params?: unknown] ? Name : never;

/** Opens a route; one that is already on the stack is returned to, with the params merged into its own. */
export function goTo<Name extends RouteName>(routeName: Name, ...[params]: Params<Name>) {
  msg.emit('router: goToNext', { ...(params as AnyParams), routeName });
}

/** Opens a route whose name comes from the platform (a menu entry, a message). */
export function goToNamed(routeName: string, params?: AnyParams) {
  msg.emit('router: goToNext', { ...params, routeName });
}

/** Closes the page in front, which has done its work, and opens the next: no way back leads to a form that was sent. */
export function leaveFor<Name extends RouteName>(routeName: Name, ...[params]: Params<Name>) {
  msg.emit('router: leaveFor', { ...(params as AnyParams), routeName });
}

/**
 * Opens a route above all that is open, also above another one of its name. The page in front stays as it is, with what was
 * typed, and only going back leads to it: a key that begins something new opens an empty form.
 */
export function openAbove<Name extends RouteName>(routeName: Name, ...[params]: Params<Name>) {
  msg.emit('router: openAbove', { ...(params as AnyParams), routeName });
}

/**
 * Opens a page on top of the one that needs it, as a form its camera, or records the form for the next payment. Where it is
 * open below, for another one or half-sent, it closes there.
 */
export function openAnew<Name extends RouteName>(routeName: Name, ...[params]: Params<Name>) {
  msg.emit('router: openAnew', { ...(params as AnyParams), routeName });
}

/**
 * Back to the home that this user has, which differs by role and by how he has come there: to the first of these tabs that
 * it has, else as he has left it.
 */
export const goHome = (...tabs: RouteName[]) => msg.emit('router: home', { tabs });

/**
 * Leads on from work that is done, and leaves nothing of it below: to a page that lies below or is a tab of the home;
 * else it opens above that home. `rather` is a page to go to in its place, where the user has it.
 */
export const goOnTo = <Name extends RouteName>(routeName: WithoutParams<Name>, rather?: RouteName) =>
  msg.emit('router: goOnTo', { routeName, rather });

export const goBack = () => msg.emit('router: back');

/** For a page that closes by itself, by its `route.key`: whoever has left it already stays where he is. */
export const closePage = (key: string) => msg.emit('router: back', { key });

/** Draws screens afresh that are open somewhere below. */
export function refresh(...routeNames: RouteName[]) {
  routeNames.forEach((routeName) => msg.emit('router: refreshRoute', { routeName }));
}

/** Goes back to the screen that asked for a job and draws it afresh. */
export function returnTo<Name extends RouteName>(routeName: Name, params?: Partial<RouteParams[Name]>) {
  refresh(routeName);
  msg.emit('router: goToNext', { ...(params as AnyParams), routeName });
}

/** Makes a route the only one. */
export function resetTo<Name extends RouteName>(routeName: Name, ...[params]: Params<Name>) {
  msg.emit('router: reset', { ...(params as AnyParams), routeName });
}

/** A short notice that blocks nothing; without a text nothing shows. */
export function tip(text: unknown, icon?: unknown) {
  const line = text instanceof Error ? text.message : String(text ?? '');
  if (line) msg.emit('app:tip', { text: line, icon });
}

/** A notice that blocks the app until `endProgress`. */
export const showProgress = (text: string, icon: unknown = 'loading') =>
  msg.emit('app:selfTip', { isVisible: true, text, icon });
export const endProgress = () => msg.emit('app:selfTip', { isVisible: false, text: '', icon: '' });

export const messageBox = (props: MessageBoxProps) => msg.emit('app:messageBox', { isVisible: true, ...props });
export const closeMessageBox = () => msg.emit('app:messageBox', { isVisible: false });
export const messageBoxBig = (props: MessageBoxBigProps) =>
  msg.emit('app:messageBoxBig', { isVisible: true, ...props });

/** A layer of the screen's own above everything; it holds its own backdrop. */
export const showOverlay = (renderChildren: ReactElement, style?: StyleProp<ViewStyle>) =>
  msg.emit('app:overlayShow', { show: true, renderChildren, style });
export const hideOverlay = () => msg.emit('app:overlayShow', { show: false });
