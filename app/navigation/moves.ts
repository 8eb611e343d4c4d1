import type { ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { type MessageBoxBigProps, type MessageBoxProps, msg } from './bus';
import type { AnyParams, RouteName, RouteParams } from './routes';

// eslint-disable-next-line @typescript-eslint/no-empty-object-type
type ParamsArgs<Name extends RouteName> = {} extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

/** Only routes that can be opened without params. */
type WithoutParams<Name extends RouteName> = ParamsArgs<Name> extends [params?: unknown] ? Name : never;

/** Opens a route. If it is already on the stack, returns to it and merges `params` into its params. */
export function goTo<Name extends RouteName>(routeName: Name, ...[params]: ParamsArgs<Name>) {
  msg.emit('router: goToNext', { ...(params as AnyParams), routeName });
}

/** Opens a route whose name comes from the platform (a menu entry, a message). */
export function goToByName(routeName: string, params?: AnyParams) {
  msg.emit('router: goToNext', { ...params, routeName });
}

/**
 * Closes the focused page and opens the next one, so that the user can't go back to a form that was already submitted.
 */
export function closeAndGoTo<Name extends RouteName>(routeName: Name, ...[params]: ParamsArgs<Name>) {
  msg.emit('router: closeAndGoTo', { ...(params as AnyParams), routeName });
}

/**
 * Opens a new page, even if a page with the same name is already open. The focused page keeps what the user has typed,
 * and only going back returns to it. For example, a half-filled form uses `pushPage` to open the list of records. The
 * list's button for a new record then opens another, empty form.
 */
export function pushPage<Name extends RouteName>(routeName: Name, ...[params]: ParamsArgs<Name>) {
  msg.emit('router: pushPage', { ...(params as AnyParams), routeName });
}

/**
 * Opens a new page, and closes older ones with the same name. For example, when a form opens its camera, the camera of
 * another form is closed.
 */
export function closeOlderAndOpen<Name extends RouteName>(routeName: Name, ...[params]: ParamsArgs<Name>) {
  msg.emit('router: closeOlderAndOpen', { ...(params as AnyParams), routeName });
}

/**
 * Closes all pages except the home page, which depends on the user's role (see `homeRouteOf` in app/stores). Selects
 * the first of `tabs` that the home page has.
 */
export const goHome = (...tabs: RouteName[]) => msg.emit('router: home', { tabs });

/**
 * Closes the pages of a finished flow, such as publishing a cargo source, and shows `routeName`. If the page
 * `preferredRoute` is open, returns to that page instead.
 */
export const closeFlowAndGoTo = <Name extends RouteName>(routeName: WithoutParams<Name>, preferredRoute?: RouteName) =>
  msg.emit('router: closeFlowAndGoTo', { routeName, preferredRoute });

export const goBack = () => msg.emit('router: back');

/**
 * Goes back from the page with this `route.key`, and closes all pages on top of it. Does nothing if the user has
 * already left the page. For pages that close automatically.
 */
export const goBackFrom = (key: string) => msg.emit('router: back', { key });

/** Remounts pages that are open further down the stack. */
export function remountPages(...routeNames: RouteName[]) {
  routeNames.forEach((routeName) => msg.emit('router: refreshRoute', { routeName }));
}

/** Returns to an earlier page and remounts it, for example the list that a form was opened from. */
export function remountAndGoTo<Name extends RouteName>(routeName: Name, params?: Partial<RouteParams[Name]>) {
  remountPages(routeName);
  msg.emit('router: goToNext', { ...(params as AnyParams), routeName });
}

/** Closes all pages and opens this route. */
export function resetTo<Name extends RouteName>(routeName: Name, ...[params]: ParamsArgs<Name>) {
  msg.emit('router: reset', { ...(params as AnyParams), routeName });
}

/** Shows a toast that does not block the app. Shows nothing if `text` is empty. */
export function tip(text: unknown, icon?: unknown) {
  const message = text instanceof Error ? text.message : String(text ?? '');
  if (message) msg.emit('app:tip', { text: message, icon });
}

/** Shows a progress message that blocks the app until `endProgress` is called. */
export const showProgress = (text: string, icon: unknown = 'loading') =>
  msg.emit('app:selfTip', { isVisible: true, text, icon });
export const endProgress = () => msg.emit('app:selfTip', { isVisible: false, text: '', icon: '' });

export const showMessageBox = (props: MessageBoxProps) => msg.emit('app:messageBox', { isVisible: true, ...props });
export const closeMessageBox = () => msg.emit('app:messageBox', { isVisible: false });
export const showBigMessageBox = (props: MessageBoxBigProps) =>
  msg.emit('app:messageBoxBig', { isVisible: true, ...props });

/** Shows an element on top of all pages. The element must include its own backdrop. */
export const showOverlay = (renderChildren: ReactElement, style?: StyleProp<ViewStyle>) =>
  msg.emit('app:overlayShow', { show: true, renderChildren, style });
export const hideOverlay = () => msg.emit('app:overlayShow', { show: false });
