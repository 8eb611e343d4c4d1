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

const firstRoute = 'Welcome';
/**
 * Prefix for the key of a route that was opened on top of a page that the user still needs. The name of that page
 * follows it.
 */
const above = 'above ';

const newKey = () => String(Math.random());
const route = (name: string, params?: object): StackRoute => ({ key: newKey(), name, params: params ?? {} });
const withRoutes = (routes: StackRoute[]): StackState => ({ routes, index: routes.length - 1 });
const merged = (target: StackRoute, params?: object) => ({ ...target, params: { ...target.params, ...params } });

/**
 * Gives a route a new key, so that its page is remounted with the same params. A tab navigator returns to its first
 * tab.
 */
const renewed = ({ key, name, params }: StackRoute): StackRoute => ({
  key: (key.startsWith(above) ? key.slice(0, key.lastIndexOf(' ') + 1) : '') + newKey(),
  name,
  params,
});

const valueAt = (params: unknown, path: string) =>
  path.split('.').reduce((part, key) => (part as AnyParams | null | undefined)?.[key], params);
const thingIn = (params: unknown, idParams: IdParams = []) =>
  idParams
    .map((path) => valueAt(params, path))
    .join(' ')
    .trim();

/**
 * Applies the params of a move to an open page. If they identify another record, the page resets, because what the user
 * has typed there belongs to the previous record.
 */
function ledTo(target: StackRoute, params?: AnyParams, idParams?: IdParams): StackRoute {
  const thing = thingIn(params, idParams);
  // A picker that returns to its form identifies no record, so the form keeps its state.
  const isOther = thing && thing !== thingIn(target.params, idParams);
  return isOther ? { ...renewed(target), params } : merged(target, params);
}

const replaced = (routes: StackRoute[], index: number, by: StackRoute) =>
  routes.map((old, i) => (i === index ? by : old));

/** Finds the lowest route on the stack that has a tab with this name, and the index of the tab. */
export function findTab(routes: StackRoute[], name: string) {
  for (const [index, { state }] of routes.entries()) {
    const tab = state?.routes.findIndex((inner) => inner.name === name) ?? -1;
    if (tab >= 0) return { index, tab };
  }
}

function withTab(target: StackRoute, tab: number, change: (inner: StackRoute) => StackRoute, index?: number) {
  const state = target.state!;
  return {
    ...target,
    state: { ...state, index: index ?? state.index, routes: replaced(state.routes, tab, change(state.routes[tab])) },
  };
}

/**
 * Whether the next route was opened on top of this one by `pushPage`. The user still needs this page, and can return
 * to it only by going back.
 */
const isKept = (routes: StackRoute[], index: number) =>
  Boolean(routes[index + 1]?.key.startsWith(`${above}${routes[index].name} `));

/** Returns the index of the open page that a move to `name` returns to, or -1 if there is none. */
function placeOf(routes: StackRoute[], name: string, idParams?: IdParams, params?: AnyParams) {
  const places = [...routes.keys()].filter((index) => routes[index].name === name && !isKept(routes, index));
  // If several open pages have this name, return to the newest one for pages about a record, and to the lowest one for
  // all others, such as lists.
  const index = (idParams ? places.at(-1) : places[0]) ?? -1;
  // Don't return to a page about a record if that would close a half-filled form. For example, the form has opened
  // Records with `pushPage`, so the stack is List, Detail, Form, Records. If the user now opens a record, it gets a
  // new Detail page. If they open the list instead, the app returns to it and closes the form.
  const isBelow = routes.slice(index + 1).some(({ key }) => key.startsWith(above));
  return isBelow && thingIn(params, idParams) ? -1 : index;
}

function go({ routes }: StackState, name: string, params?: AnyParams, idParams?: IdParams) {
  const index = placeOf(routes, name, idParams, params);
  if (index >= 0) return withRoutes([...routes.slice(0, index), ledTo(routes[index], params, idParams)]);

  const found = findTab(routes, name);
  if (!found) return withRoutes([...routes, route(name, params)]);
  const tabs = withTab(routes[found.index], found.tab, (tab) => merged(tab, params), found.tab);
  return withRoutes([...routes.slice(0, found.index), tabs]);
}

const isOpen = ({ routes }: StackState, name: string) => placeOf(routes, name) >= 0 || Boolean(findTab(routes, name));

/** Returns the stack with only the home page, which is always at the bottom. */
const homeOf = ({ routes }: StackState) => withRoutes(routes.slice(0, 1));

function goHome(state: StackState, tabs: string[]) {
  const home = homeOf(state);
  const tab = tabs.find((name) => isOpen(home, name));
  return tab ? go(home, tab) : home;
}

function closeFlowAndGoTo(state: StackState, name: string, preferredRoute?: string) {
  if (preferredRoute && isOpen(state, preferredRoute)) return go(state, preferredRoute);
  // If the page is not open yet, it opens on top of the home page.
  return go(isOpen(state, name) ? state : homeOf(state), name);
}

/** Remounts only the page that `go` would return to, because another page with the same name may contain a form. */
function refreshed(state: StackState, name: string, idParams?: IdParams) {
  const index = placeOf(state.routes, name, idParams);
  if (index >= 0) return withRoutes(replaced(state.routes, index, renewed(state.routes[index])));
  const found = findTab(state.routes, name);
  if (!found) return state;
  return withRoutes(replaced(state.routes, found.index, withTab(state.routes[found.index], found.tab, renewed)));
}

function back({ routes }: StackState, key?: string) {
  const index = key ? routes.findIndex((other) => other.key === key) : routes.length - 1;
  return withRoutes(index > 0 ? routes.slice(0, index) : routes);
}

function replace({ routes }: StackState, name: string, count = 1, params?: AnyParams) {
  if (routes.length <= 1) return withRoutes([route(firstRoute)]);
  const others = routes.filter((other) => other.name !== name);
  return withRoutes([...others.slice(0, Math.max(0, others.length - (count || 1))), route(name, params)]);
}

/** Opens a new page, and closes older ones with the same name. */
function closeOlderAndOpen({ routes }: StackState, name: string, params?: AnyParams) {
  const others = routes.filter((other) => other.name !== name);
  // If a closed page was between two copies of the same list, keep only the newer copy, so that the user leaves the
  // list by going back once.
  const single = others.filter((other, index) => {
    const next = others[index + 1];
    return next?.name !== other.name || !next.key.startsWith(`${above}${name} `);
  });
  return withRoutes([...single, route(name, params)]);
}

function setParams(state: StackState, params: AnyParams) {
  const top = state.routes.length - 1;
  const target = state.routes[top];
  const tabs = target.name === 'Tab' && target.state;
  const changed = tabs ? withTab(target, tabs.index ?? 0, (tab) => merged(tab, params)) : merged(target, params);
  return withRoutes(replaced(state.routes, top, changed));
}

/** The app's own navigation rules, as a pure function from one stack to the next. */
export function nextStack(state: StackState, move: Move): StackState {
  const [bottom] = state.routes;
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
      return withRoutes([
        ...state.routes,
        { ...route(move.name, move.params), key: `${above}${state.routes[state.index].name} ${newKey()}` },
      ]);
    case 'closeOlderAndOpen':
      return closeOlderAndOpen(state, move.name, move.params);
    case 'back':
      return back(state, move.key);
    case 'reset':
      return withRoutes([route(move.name, move.params)]);
    case 'replace':
      return replace(state, move.name, move.count, move.params);
    case 'setParams':
      return setParams(state, move.params);
    case 'refresh':
      return withRoutes(
        replaced(state.routes, state.routes.length - 1, renewed(state.routes[state.routes.length - 1])),
      );
    case 'refreshRoute':
      return refreshed(state, move.name, move.idParams);
    case 'refreshRoutes':
      return withRoutes(state.routes.map((other) => (move.names.includes(other.name) ? renewed(other) : other)));
    case 'backToTop':
      return withRoutes([
        state.routes.length <= 1 || bottom.name === 'LoginView' ? route(firstRoute) : renewed(bottom),
      ]);
  }
}
