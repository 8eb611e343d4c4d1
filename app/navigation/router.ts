import type { AnyParams } from './routes';

/** A route on the stack. A tab navigator has a `state` of its own. */
export type StackRoute = {
  key: string;
  name: string;
  params?: object;
  state?: { index?: number; routes: StackRoute[] };
};
export type StackState = { index: number; routes: StackRoute[] };

/** The params that identify the record that a page is about, such as "transportId" or "data.id". */
export type IdParams = readonly string[];

export type Move =
  | { type: 'go'; name: string; params?: AnyParams; idParams?: IdParams }
  | { type: 'closeAndGoTo'; name: string; params?: AnyParams; idParams?: IdParams }
  | { type: 'home'; tabs: string[] }
  | { type: 'closeFlowAndGoTo'; name: string; preferredRoute?: string }
  | { type: 'pushPage'; name: string; params?: AnyParams }
  | { type: 'closeOlderAndOpen'; name: string; params?: AnyParams }
  | { type: 'back'; key?: string }
  | { type: 'reset'; name: string; params?: AnyParams }
  | { type: 'replace'; name: string; count?: number; params?: AnyParams }
  | { type: 'setParams'; params: AnyParams }
  | { type: 'refresh' }
  | { type: 'refreshRoute'; name: string; idParams?: IdParams }
  | { type: 'refreshRoutes'; names: string[] }
  | { type: 'backToTop' };

const launchRouteName = 'Welcome';
/**
 * Prefix for the key of a route that was opened on top of a page that the user still needs. The name of that page
 * follows it.
 */
const pushedKeyPrefix = 'above ';

const createKey = () => String(Math.random());
const createRoute = (name: string, params?: object): StackRoute => ({ key: createKey(), name, params: params ?? {} });
const toState = (routes: StackRoute[]): StackState => ({ routes, index: routes.length - 1 });
const withMergedParams = (target: StackRoute, params?: object) => ({
  ...target,
  params: { ...target.params, ...params },
});

/**
 * Gives a route a new key, so that its page is remounted with the same params. A tab navigator returns to its first
 * tab.
 */
const withNewKey = ({ key, name, params }: StackRoute): StackRoute => ({
  key: (key.startsWith(pushedKeyPrefix) ? key.slice(0, key.lastIndexOf(' ') + 1) : '') + createKey(),
  name,
  params,
});

const getValueAt = (params: unknown, path: string) =>
  path.split('.').reduce((part, key) => (part as AnyParams | null | undefined)?.[key], params);
const recordIdOf = (params: unknown, idParams: IdParams = []) =>
  idParams
    .map((path) => getValueAt(params, path))
    .join(' ')
    .trim();

/**
 * Applies the params of a move to an open page. If they identify another record, the page resets, because what the user
 * has typed there belongs to the previous record.
 */
function applyParams(target: StackRoute, params?: AnyParams, idParams?: IdParams): StackRoute {
  const recordId = recordIdOf(params, idParams);
  // A picker that returns to its form identifies no record, so the form keeps its state.
  const isOtherRecord = recordId && recordId !== recordIdOf(target.params, idParams);
  return isOtherRecord ? { ...withNewKey(target), params } : withMergedParams(target, params);
}

const replaceRoute = (routes: StackRoute[], index: number, newRoute: StackRoute) =>
  routes.map((route, i) => (i === index ? newRoute : route));

/** Finds the lowest route on the stack that has a tab with this name, and the index of the tab. */
export function findTab(routes: StackRoute[], name: string) {
  for (const [index, { state }] of routes.entries()) {
    const tabIndex = state?.routes.findIndex((tabRoute) => tabRoute.name === name) ?? -1;
    if (tabIndex >= 0) return { index, tabIndex };
  }
}

function updateTab(
  target: StackRoute,
  tabIndex: number,
  update: (tabRoute: StackRoute) => StackRoute,
  selectedIndex?: number,
) {
  const state = target.state!;
  return {
    ...target,
    state: {
      ...state,
      index: selectedIndex ?? state.index,
      routes: replaceRoute(state.routes, tabIndex, update(state.routes[tabIndex])),
    },
  };
}

/**
 * Whether the next route was opened on top of this one by `pushPage`. The user still needs this page, and can return
 * to it only by going back.
 */
const hasPushedPage = (routes: StackRoute[], index: number) =>
  Boolean(routes[index + 1]?.key.startsWith(`${pushedKeyPrefix}${routes[index].name} `));

/** Returns the index of the open page that a move to `name` returns to, or -1 if there is none. */
function findReturnIndex(routes: StackRoute[], name: string, idParams?: IdParams, params?: AnyParams) {
  const candidateIndexes = [...routes.keys()].filter(
    (index) => routes[index].name === name && !hasPushedPage(routes, index),
  );
  // If several open pages have this name, return to the newest one for pages about a record, and to the lowest one for
  // all others, such as lists.
  const index = (idParams ? candidateIndexes.at(-1) : candidateIndexes[0]) ?? -1;
  // Don't return to a page about a record if that would close a half-filled form. For example, the form has opened
  // Records with `pushPage`, so the stack is List, Detail, Form, Records. If the user now opens a record, it gets a
  // new Detail page. If they open the list instead, the app returns to it and closes the form.
  const isBelowPushedPage = routes.slice(index + 1).some(({ key }) => key.startsWith(pushedKeyPrefix));
  return isBelowPushedPage && recordIdOf(params, idParams) ? -1 : index;
}

function go({ routes }: StackState, name: string, params?: AnyParams, idParams?: IdParams) {
  const index = findReturnIndex(routes, name, idParams, params);
  if (index >= 0) return toState([...routes.slice(0, index), applyParams(routes[index], params, idParams)]);

  const match = findTab(routes, name);
  if (!match) return toState([...routes, createRoute(name, params)]);
  const tabNavigator = updateTab(
    routes[match.index],
    match.tabIndex,
    (tabRoute) => withMergedParams(tabRoute, params),
    match.tabIndex,
  );
  return toState([...routes.slice(0, match.index), tabNavigator]);
}

const isOpen = ({ routes }: StackState, name: string) =>
  findReturnIndex(routes, name) >= 0 || Boolean(findTab(routes, name));

/** Returns the stack with only the home page, which is always at the bottom. */
const closePagesAboveHome = ({ routes }: StackState) => toState(routes.slice(0, 1));

function goHome(state: StackState, tabs: string[]) {
  const home = closePagesAboveHome(state);
  const tab = tabs.find((name) => isOpen(home, name));
  return tab ? go(home, tab) : home;
}

function closeFlowAndGoTo(state: StackState, name: string, preferredRoute?: string) {
  if (preferredRoute && isOpen(state, preferredRoute)) return go(state, preferredRoute);
  // If the page is not open yet, it opens on top of the home page.
  return go(isOpen(state, name) ? state : closePagesAboveHome(state), name);
}

/** Remounts only the page that `go` would return to, because another page with the same name may contain a form. */
function refreshRoute(state: StackState, name: string, idParams?: IdParams) {
  const index = findReturnIndex(state.routes, name, idParams);
  if (index >= 0) return toState(replaceRoute(state.routes, index, withNewKey(state.routes[index])));
  const match = findTab(state.routes, name);
  if (!match) return state;
  return toState(
    replaceRoute(state.routes, match.index, updateTab(state.routes[match.index], match.tabIndex, withNewKey)),
  );
}

function back({ routes }: StackState, key?: string) {
  const index = key ? routes.findIndex((route) => route.key === key) : routes.length - 1;
  return toState(index > 0 ? routes.slice(0, index) : routes);
}

function replace({ routes }: StackState, name: string, count = 1, params?: AnyParams) {
  if (routes.length <= 1) return toState([createRoute(launchRouteName)]);
  const otherRoutes = routes.filter((route) => route.name !== name);
  return toState([...otherRoutes.slice(0, Math.max(0, otherRoutes.length - (count || 1))), createRoute(name, params)]);
}

/** Opens a new page, and closes older ones with the same name. */
function closeOlderAndOpen({ routes }: StackState, name: string, params?: AnyParams) {
  const otherRoutes = routes.filter((route) => route.name !== name);
  // If a closed page was between two copies of the same list, keep only the newer copy, so that the user leaves the
  // list by going back once.
  const remainingRoutes = otherRoutes.filter((route, index) => {
    const nextRoute = otherRoutes[index + 1];
    return nextRoute?.name !== route.name || !nextRoute.key.startsWith(`${pushedKeyPrefix}${name} `);
  });
  return toState([...remainingRoutes, createRoute(name, params)]);
}

function setParams(state: StackState, params: AnyParams) {
  const topIndex = state.routes.length - 1;
  const target = state.routes[topIndex];
  const tabState = target.name === 'Tab' && target.state;
  const updatedRoute = tabState
    ? updateTab(target, tabState.index ?? 0, (tabRoute) => withMergedParams(tabRoute, params))
    : withMergedParams(target, params);
  return toState(replaceRoute(state.routes, topIndex, updatedRoute));
}

/** The app's own navigation rules, as a pure function from one stack to the next. */
export function getNextStack(state: StackState, move: Move): StackState {
  const [bottomRoute] = state.routes;
  switch (move.type) {
    case 'go':
      return go(state, move.name, move.params, move.idParams);
    case 'closeAndGoTo':
      return go(back(state), move.name, move.params, move.idParams);
    case 'home':
      return goHome(state, move.tabs);
    case 'closeFlowAndGoTo':
      return closeFlowAndGoTo(state, move.name, move.preferredRoute);
    case 'pushPage':
      return toState([
        ...state.routes,
        {
          ...createRoute(move.name, move.params),
          key: `${pushedKeyPrefix}${state.routes[state.index].name} ${createKey()}`,
        },
      ]);
    case 'closeOlderAndOpen':
      return closeOlderAndOpen(state, move.name, move.params);
    case 'back':
      return back(state, move.key);
    case 'reset':
      return toState([createRoute(move.name, move.params)]);
    case 'replace':
      return replace(state, move.name, move.count, move.params);
    case 'setParams':
      return setParams(state, move.params);
    case 'refresh':
      return toState(
        replaceRoute(state.routes, state.routes.length - 1, withNewKey(state.routes[state.routes.length - 1])),
      );
    case 'refreshRoute':
      return refreshRoute(state, move.name, move.idParams);
    case 'refreshRoutes':
      return toState(state.routes.map((route) => (move.names.includes(route.name) ? withNewKey(route) : route)));
    case 'backToTop':
      return toState([
        state.routes.length <= 1 || bottomRoute.name === 'LoginView'
          ? createRoute(launchRouteName)
          : withNewKey(bottomRoute),
      ]);
  }
}
