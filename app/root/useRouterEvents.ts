/*
 * Connects the event bus to the navigator: each router event becomes one move. Events that open a
 * page by name go through `applyIfKnown`, which shows a message instead if the route does not
 * exist. Events that only go back, go home, refresh or set params are applied directly.
 */
import { useLayoutEffect } from 'react';

import { msg, tip } from '@/app/navigation';

import type { Move } from '../navigation/router';

import { applyMove, isKnownRoute } from './Navigator';
import { screens } from './screens';

/**
 * Opens a page, if it exists: a name from the platform may belong to a newer version of the app. A reset to an unknown
 * name would leave an empty page.
 */
function applyIfKnown(move: Move & { name: string }) {
  if (isKnownRoute(move.name)) applyMove(move);
  else tip('当前版本暂不支持该功能');
}

/**
 * This runs before `applyIfKnown` has checked the name, so an unknown route must give undefined
 * here and not throw.
 */
const idParamsOf = (name: string) => screens[name]?.idParams;

/**
 * Most payloads mix the route name with the page's own params, so the name is split off and the
 * rest is passed on. A reset passes its whole payload, including `routeName`.
 */
const handlers: Parameters<typeof msg.listen>[0] = {
  'router: goToNext': ({ routeName, ...params }) =>
    applyIfKnown({ type: 'go', name: routeName, params, idParams: idParamsOf(routeName) }),
  'router: closeAndGoTo': ({ routeName, ...params }) =>
    applyIfKnown({ type: 'closeAndGoTo', name: routeName, params, idParams: idParamsOf(routeName) }),
  'router: home': ({ tabs }) => applyMove({ type: 'home', tabs }),
  'router: closeFlowAndGoTo': ({ routeName, preferredRoute }) =>
    applyIfKnown({ type: 'closeFlowAndGoTo', name: routeName, preferredRoute }),
  'router: pushPage': ({ routeName, ...params }) => applyIfKnown({ type: 'pushPage', name: routeName, params }),
  'router: closeOlderAndOpen': ({ routeName, ...params }) =>
    applyIfKnown({ type: 'closeOlderAndOpen', name: routeName, params }),
  'router: back': (payload) => applyMove({ type: 'back', key: payload?.key }),
  'router: backToLast': () => applyMove({ type: 'back' }),
  'router: backToTop': () => applyMove({ type: 'backToTop' }),
  'router: replace': ({ routeName, index, ...params }) =>
    applyIfKnown({ type: 'replace', name: routeName, count: index, params }),
  'router: reset': (params) => applyIfKnown({ type: 'reset', name: params.routeName, params }),
  'router: setParams': (params) => applyMove({ type: 'setParams', params }),
  'router: refresh': () => applyMove({ type: 'refresh' }),
  'router: refreshRoute': ({ routeName }) =>
    applyMove({ type: 'refreshRoute', name: routeName, idParams: idParamsOf(routeName) }),
  'router: refreshRoutes': ({ routeNames }) => applyMove({ type: 'refreshRoutes', names: routeNames }),
};

/** Passes router events from the event bus to the navigator. */
export function useRouterEvents() {
  // Layout effects run before the passive effects of the same commit, so an event that a page
  // emits from `useEffect` on first render already finds its handler.
  useLayoutEffect(() => msg.listen(handlers), []);
}
