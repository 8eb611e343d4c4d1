import { useLayoutEffect } from 'react';

import { msg, tip } from '@/app/navigation';

import type { Move } from '../navigation/router';

import { isKnown, move } from './Navigator';
import { screens } from './screens';

/**
 * Opens a page, if it exists: a name from the platform may belong to a newer version of the app. A reset to an unknown
 * name would leave an empty page.
 */
function moveTo(step: Move & { name: string }) {
  if (isKnown(step.name)) move(step);
  else tip('当前版本暂不支持该功能');
}

const aboutOf = (name: string) => screens[name]?.about;

const handlers: Parameters<typeof msg.listen>[0] = {
  'router: goToNext': ({ routeName, ...params }) =>
    moveTo({ type: 'go', name: routeName, params, about: aboutOf(routeName) }),
  'router: closeAndGoTo': ({ routeName, ...params }) =>
    moveTo({ type: 'closeAndGoTo', name: routeName, params, about: aboutOf(routeName) }),
  'router: home': ({ tabs }) => move({ type: 'home', tabs }),
  'router: closeFlowAndGoTo': ({ routeName, rather }) => moveTo({ type: 'closeFlowAndGoTo', name: routeName, rather }),
  'router: pushPage': ({ routeName, ...params }) => moveTo({ type: 'pushPage', name: routeName, params }),
  'router: closeOlderAndOpen': ({ routeName, ...params }) =>
    moveTo({ type: 'closeOlderAndOpen', name: routeName, params }),
  'router: back': (payload) => move({ type: 'back', key: payload?.key }),
  'router: backToLast': () => move({ type: 'back' }),
  'router: backToTop': () => move({ type: 'backToTop' }),
  'router: replace': ({ routeName, index, ...params }) =>
    moveTo({ type: 'replace', name: routeName, count: index, params }),
  'router: reset': (params) => moveTo({ type: 'reset', name: params.routeName, params }),
  'router: setParams': (params) => move({ type: 'setParams', params }),
  'router: refresh': () => move({ type: 'refresh' }),
  'router: refreshRoute': ({ routeName }) => move({ type: 'refreshRoute', name: routeName, about: aboutOf(routeName) }),
  'router: refreshRoutes': ({ routeNames }) => move({ type: 'refreshRoutes', names: routeNames }),
};

/** Passes router events from the event bus to the navigator. */
export function useRouterEvents() {
  useLayoutEffect(() => msg.listen(handlers), []);
}
