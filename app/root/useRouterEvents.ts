import { useLayoutEffect } from 'react';

import { msg, tip } from '@/app/navigation';

import type { Move } from '../navigation/router';

import { applyMove, isKnownRoute } from './Navigator';
import { screens } from './screens';

/**
 * Opens a page, if it exists: a name from the platform may belong to a newer version of the app. A reset to an unknown
 * name would leave an empty page.
 */
function moveTo(step: Move & { name: string }) {
  if (isKnownRoute(step.name)) applyMove(step);
  else tip('当前版本暂不支持该功能');
}

const aboutOf = (name: string) => screens[name]?.idParams;

const handlers: Parameters<typeof msg.listen>[0] = {
  'router: goToNext': ({ routeName, ...params }) =>
    moveTo({ type: 'go', name: routeName, params, idParams: aboutOf(routeName) }),
  'router: closeAndGoTo': ({ routeName, ...params }) =>
    moveTo({ type: 'closeAndGoTo', name: routeName, params, idParams: aboutOf(routeName) }),
  'router: home': ({ tabs }) => applyMove({ type: 'home', tabs }),
  'router: closeFlowAndGoTo': ({ routeName, preferredRoute }) =>
    moveTo({ type: 'closeFlowAndGoTo', name: routeName, preferredRoute }),
  'router: pushPage': ({ routeName, ...params }) => moveTo({ type: 'pushPage', name: routeName, params }),
  'router: closeOlderAndOpen': ({ routeName, ...params }) =>
    moveTo({ type: 'closeOlderAndOpen', name: routeName, params }),
  'router: back': (payload) => applyMove({ type: 'back', key: payload?.key }),
  'router: backToLast': () => applyMove({ type: 'back' }),
  'router: backToTop': () => applyMove({ type: 'backToTop' }),
  'router: replace': ({ routeName, index, ...params }) =>
    moveTo({ type: 'replace', name: routeName, count: index, params }),
  'router: reset': (params) => moveTo({ type: 'reset', name: params.routeName, params }),
  'router: setParams': (params) => applyMove({ type: 'setParams', params }),
  'router: refresh': () => applyMove({ type: 'refresh' }),
  'router: refreshRoute': ({ routeName }) =>
    applyMove({ type: 'refreshRoute', name: routeName, idParams: aboutOf(routeName) }),
  'router: refreshRoutes': ({ routeNames }) => applyMove({ type: 'refreshRoutes', names: routeNames }),
};

/** Passes router events from the event bus to the navigator. */
export function useRouterEvents() {
  useLayoutEffect(() => msg.listen(handlers), []);
}
