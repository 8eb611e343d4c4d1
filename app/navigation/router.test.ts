/*
 * Checks the navigation rules by passing small hand-built stacks to `getNextStack` and reading the
 * names, keys, params and tab indexes of the result. Nothing is rendered and no state is shared
 * between cases, because the function returns a new state and a later move is applied to an
 * earlier result. Route names show which pages stay open. Keys show whether a page is remounted,
 * and a key that starts with "above " marks a page opened by `pushPage`, so many expectations
 * depend on how that prefix survives.
 */
import { getNextStack, type Move, type StackRoute } from './router';

/**
 * Keys are predictable, such as "key of B", so that a case can name a route in a move or notice
 * that its key changed. They don't start with "above ", so no page counts as pushed until a move
 * makes it so. A repeated name would give two routes the same key.
 */
const createStack = (...routeNames: string[]) => {
  const routes: StackRoute[] = routeNames.map((name) => ({ key: `key of ${name}`, name, params: { page: name } }));
  return { index: routes.length - 1, routes };
};
const formatRouteNames = (routes: StackRoute[]) => routes.map((route) => route.name).join(' ');
/**
 * `reduce` also passes an index and the array, which `getNextStack` ignores because it takes two
 * parameters.
 */
const applyMoves = (initialStack: ReturnType<typeof createStack>, ...moves: Move[]) =>
  moves.reduce(getNextStack, initialStack);

// The columns are the title, the names from bottom to top, the move and the expected names. For
// `replace` with X and a count of 2, W X Y Z first loses the old X, which leaves W Y Z. Two more
// routes are then cut from the top, and the new X lands on W.
test.each<[string, string[], Move, string]>([
  ['opens a new route on top', ['A', 'B'], { type: 'go', name: 'C' }, 'A B C'],
  [
    'returns to a route on the stack and removes those above it',
    ['A', 'B', 'C', 'D'],
    { type: 'go', name: 'B' },
    'A B',
  ],
  ['leaves a form for the next page', ['A', 'Form'], { type: 'closeAndGoTo', name: 'Result' }, 'A Result'],
  ['leaves a form for the list below it', ['A', 'List', 'Form'], { type: 'closeAndGoTo', name: 'List' }, 'A List'],
  [
    'opens a list on top of a form, even if the list is already open below',
    ['List', 'Form'],
    { type: 'pushPage', name: 'List' },
    'List Form List',
  ],
  [
    'opens a camera on top of its form, and closes the camera of another form',
    ['Form', 'Camera', 'List', 'Other'],
    { type: 'closeOlderAndOpen', name: 'Camera' },
    'Form List Other Camera',
  ],
  ['goes back', ['A', 'B', 'C'], { type: 'back' }, 'A B'],
  ['goes back from a specific route', ['A', 'B', 'C'], { type: 'back', key: 'key of B' }, 'A'],
  ['never removes the last route', ['A'], { type: 'back' }, 'A'],
  ['resets to one route', ['A', 'B'], { type: 'reset', name: 'C' }, 'C'],
  [
    'replaces the two top routes with a new one, and removes an older route with the same name',
    ['W', 'X', 'Y', 'Z'],
    { type: 'replace', name: 'X', count: 2 },
    'W X',
  ],
  ['replaces one route by default', ['W', 'Y', 'Z'], { type: 'replace', name: 'X' }, 'W Y X'],
  [
    'if there is only one route, `replace` opens the launch page instead of the requested page',
    ['W'],
    { type: 'replace', name: 'X' },
    'Welcome',
  ],
  ['removes all routes above the bottom one for `backToTop`', ['Home', 'B', 'C'], { type: 'backToTop' }, 'Home'],
  [
    'opens the launch page for `backToTop` if the bottom route is a login page',
    ['LoginView', 'B'],
    { type: 'backToTop' },
    'Welcome',
  ],
  ['changes nothing for an unknown name', ['A', 'B'], { type: 'refreshRoute', name: 'C' }, 'A B'],
])('%s', (_, routeNames, move, expectedNames) => {
  const nextState = getNextStack(createStack(...routeNames), move);
  expect(formatRouteNames(nextState.routes)).toBe(expectedNames);
  // `index` must point to the top route after a move, because `pushPage` reads the name of the
  // covered page from it.
  expect(nextState.index).toBe(nextState.routes.length - 1);
});

/**
 * A home page with tabs needs a nested `state`, since `findTab` looks there for tab names. It
 * starts on tab 0, so an expected index of 1 proves that the move selected another tab.
 */
const createHome = (...tabs: string[]) => {
  const home = createStack('Home').routes[0];
  return { ...home, state: { index: 0, routes: createStack(...tabs).routes } };
};
// The last column is the tab of the home page that must be selected afterwards. It stays 0 when
// the move ends on a page above the home page.
test.each<[string, string[], Move, string, number]>([
  [
    'to the first requested tab that the home page has',
    ['Form', 'Done'],
    { type: 'home', tabs: ['User', 'Mine'] },
    'Home',
    1,
  ],
  [
    'to the current tab of the home page, if it has none of the requested tabs',
    ['Form', 'Done'],
    { type: 'home', tabs: ['User'] },
    'Home',
    0,
  ],
  ['to a tab', ['Form', 'Done'], { type: 'closeFlowAndGoTo', name: 'Mine' }, 'Home', 1],
  [
    'to a list that is open below',
    ['List', 'Form', 'Done'],
    { type: 'closeFlowAndGoTo', name: 'List' },
    'Home List',
    0,
  ],
  [
    'to a new list on top of the home page',
    ['Form', 'Done'],
    { type: 'closeFlowAndGoTo', name: 'List' },
    'Home List',
    0,
  ],
  [
    'to the preferred page, if it is open below',
    ['Hall', 'Form'],
    { type: 'closeFlowAndGoTo', name: 'Mine', preferredRoute: 'Hall' },
    'Home Hall',
    0,
  ],
  [
    'to the usual page, if the preferred one is not open',
    ['Form', 'Done'],
    { type: 'closeFlowAndGoTo', name: 'Mine', preferredRoute: 'Hall' },
    'Home',
    1,
  ],
])('closes the pages of a finished flow and goes %s', (_, pagesAboveHome, move, expectedNames, expectedTabIndex) => {
  const { routes } = createStack('Home', ...pagesAboveHome);
  // The plain Home route is swapped for one with tabs. The index equals the number of pages above
  // it, which is the position of the top route.
  const nextState = getNextStack(
    { index: pagesAboveHome.length, routes: [createHome('Main', 'Mine'), ...routes.slice(1)] },
    move,
  );
  expect(formatRouteNames(nextState.routes)).toBe(expectedNames);
  expect(nextState.routes[0].state?.index).toBe(expectedTabIndex);
});

test('a form that opened a list on top of itself can only be reached by going back', () => {
  const stackWithList = getNextStack(createStack('Home', 'List', 'Form'), { type: 'pushPage', name: 'List' });
  // The key of the upper List starts with "above Form ", so the Form below it is no candidate to
  // return to and a second Form opens.
  const stackWithNewForm = getNextStack(stackWithList, { type: 'go', name: 'Form' });
  expect(formatRouteNames(stackWithNewForm.routes)).toBe('Home List Form List Form');
  expect(getNextStack(stackWithList, { type: 'back' })).toEqual(createStack('Home', 'List', 'Form'));
  // Closing the new Form leaves two Lists. Without `idParams` the lowest one wins, so the move
  // also closes the first Form.
  expect(formatRouteNames(getNextStack(stackWithNewForm, { type: 'closeAndGoTo', name: 'List' }).routes)).toBe(
    'Home List',
  );

  const stackWithRecords = getNextStack(createStack('Home', 'Form'), { type: 'pushPage', name: 'Records' });
  // A remount must keep the "above Form " part of the key. Otherwise the next `go` would return to
  // the covered Form instead of opening a new one.
  const refreshedStack = getNextStack(stackWithRecords, { type: 'refreshRoute', name: 'Records' });
  expect(formatRouteNames(getNextStack(refreshedStack, { type: 'go', name: 'Form' }).routes)).toBe(
    'Home Form Records Form',
  );
  const reopenedStack = getNextStack(refreshedStack, { type: 'closeOlderAndOpen', name: 'Form' });
  expect(formatRouteNames(reopenedStack.routes)).toBe('Home Records Form');
  // Records still has a key that starts with "above Form ", although it now lies directly on Home.
  // The key names Form and not Home, so Home can still be returned to.
  expect(formatRouteNames(getNextStack(reopenedStack, { type: 'go', name: 'Home' }).routes)).toBe('Home');

  // The user opens a new form and then the list, several times. The list must still be on the stack only once.
  const reopenMoves: Move[] = [
    { type: 'closeOlderAndOpen', name: 'Form' },
    { type: 'pushPage', name: 'List' },
  ];
  // When the Form between two Lists closes, the lower List is dropped, because the upper one has
  // the same name and was pushed from that Form. Without this, each round would add another List.
  const stackWithFormOnList = applyMoves(stackWithList, ...reopenMoves, ...reopenMoves, {
    type: 'closeOlderAndOpen',
    name: 'Form',
  });
  expect(formatRouteNames(stackWithFormOnList.routes)).toBe('Home List Form');
  expect(formatRouteNames(getNextStack(stackWithFormOnList, { type: 'go', name: 'List' }).routes)).toBe('Home List');
});

test('a half-filled form stays open while another form with the same route name opens and closes on top of it', () => {
  const idParams = ['id'];
  const stackWithRecords = applyMoves(createStack('List', 'Detail', 'Form'), { type: 'pushPage', name: 'Records' });
  // The lower Detail is not reused, because returning to it with id 7 would close the half-filled
  // Form above it.
  const stackWithSecondForm = applyMoves(
    stackWithRecords,
    { type: 'go', name: 'Detail', params: { id: '7' }, idParams },
    { type: 'go', name: 'Form', params: { id: '7' }, idParams },
  );
  expect(formatRouteNames(stackWithSecondForm.routes)).toBe('List Detail Form Records Detail Form');

  // With `idParams` the newest Detail is chosen, at index 4. The remount and the return therefore
  // hit the same page, and the four routes below stay untouched.
  const stackAfterSubmit = applyMoves(
    stackWithSecondForm,
    { type: 'refreshRoute', name: 'Detail', idParams },
    { type: 'go', name: 'Detail', idParams },
  );
  expect(formatRouteNames(stackAfterSubmit.routes)).toBe('List Detail Form Records Detail');
  expect(stackAfterSubmit.routes.slice(0, 4)).toEqual(stackWithRecords.routes);
  expect(stackAfterSubmit.routes[4].key).not.toBe(stackWithSecondForm.routes[4].key);
  // A move to List identifies no record, so it may close the half-filled form.
  expect(formatRouteNames(applyMoves(stackAfterSubmit, { type: 'go', name: 'List' }).routes)).toBe('List');

  // The one open Form is covered by a pushed page, so the refresh changes nothing and `go` opens a
  // new Form.
  const stackWithNewForm = applyMoves(
    stackWithRecords,
    { type: 'refreshRoute', name: 'Form', idParams },
    { type: 'go', name: 'Form', idParams },
  );
  expect(stackWithNewForm.routes.slice(0, 4)).toEqual(stackWithRecords.routes);
  expect(formatRouteNames(stackWithNewForm.routes)).toBe('List Detail Form Records Form');
});

test('`remountAndGoTo` remounts the page that opened a picker, and adds the selected value to the params of that page', () => {
  const initialStack = createStack('A', 'Form', 'Picker');
  const refreshedStack = getNextStack(initialStack, { type: 'refreshRoute', name: 'Form' });
  // `go` merges the params and leaves the key alone, so the new key from the refresh is still
  // there.
  const { routes } = getNextStack(refreshedStack, { type: 'go', name: 'Form', params: { selected: 7 } });
  expect(routes).toMatchObject([{ name: 'A' }, { name: 'Form', params: { page: 'Form', selected: 7 } }]);
  expect(routes[1].key).not.toBe('key of Form');
  expect(routes[0].key).toBe('key of A');
});

// Ids are compared as joined text: the open form has "7 A", and `{ id: '8' }` gives "8". A reset
// replaces the old params, so `tab` disappears, while a kept form merges them. Missing and null
// values give an empty text, which counts as no record.
test.each<[string, object, object, boolean]>([
  ['is reset if the user opens it for another record', { id: '8' }, { id: '8' }, true],
  [
    'is reset if the user opens it for another item of the same record',
    { id: '7', data: { no: 'B' } },
    { id: '7', data: { no: 'B' } },
    true,
  ],
  [
    'is kept if the same record is opened with a numeric id',
    { id: 7, data: { no: 'A' } },
    { id: 7, data: { no: 'A' }, tab: 1 },
    false,
  ],
  ['is kept if it is opened without params', {}, { id: '7', data: { no: 'A' }, tab: 1 }, false],
  ['is kept if a picker returns a value to it', { tab: 2, data: null }, { id: '7', data: null, tab: 2 }, false],
])('an open form %s', (_, params, expectedParams, isReset) => {
  const initialStack = createStack('A', 'Form', 'Messages');
  // The prefixed key shows that a reset replaces just the part after the last space.
  initialStack.routes[1] = {
    ...initialStack.routes[1],
    key: 'above 1',
    params: { id: '7', data: { no: 'A' }, tab: 1 },
  };
  const move = { name: 'Form', params: { ...params }, idParams: ['id', 'data.no'] };
  for (const type of ['go', 'closeAndGoTo'] as const) {
    const { routes } = getNextStack(initialStack, { type, ...move });
    expect(routes).toEqual([
      initialStack.routes[0],
      { name: 'Form', key: expect.stringMatching(/^above /), params: expectedParams },
    ]);
    expect(routes[1].key !== 'above 1').toBe(isReset);
  }
});

test("selects and remounts a tab of a tab navigator by the tab's own name", () => {
  const initialStack = createStack('Home', 'Detail');
  initialStack.routes[0].state = { index: 0, routes: createStack('Main', 'Orders').routes };

  // Orders is a tab and not a route on the stack, so `go` selects it inside Home, merges the
  // params into the tab and closes Detail.
  const updatedRoutes = getNextStack(initialStack, { type: 'go', name: 'Orders', params: { state: 3 } }).routes;
  expect(updatedRoutes).toMatchObject([{ name: 'Home', state: { index: 1 } }]);
  expect(updatedRoutes[0].state?.routes[1].params).toEqual({ page: 'Orders', state: 3 });

  // Unlike `go`, a refresh leaves the pages above Home open and gives the tab a new key.
  const refreshedRoutes = getNextStack(initialStack, { type: 'refreshRoute', name: 'Orders' }).routes;
  expect(formatRouteNames(refreshedRoutes)).toBe('Home Detail');
  expect(refreshedRoutes[0].state?.routes[1].key).not.toBe('key of Orders');
});

test('sets the params of the top route, or of the selected tab if the top route is called `Tab`', () => {
  const stackWithoutTabs = getNextStack(createStack('A', 'B'), { type: 'setParams', params: { x: 1 } });
  expect(stackWithoutTabs.routes[1].params).toEqual({ page: 'B', x: 1 });

  // The name `Tab` matters here: `setParams` looks into the nested state just for a route with
  // this name. The params go to the tab at index 1, and those of the navigator itself stay the
  // same.
  const initialStack = createStack('Tab');
  initialStack.routes[0].state = { index: 1, routes: createStack('Main', 'Orders').routes };
  const [topRoute] = getNextStack(initialStack, { type: 'setParams', params: { x: 1 } }).routes;
  expect(topRoute.params).toEqual({ page: 'Tab' });
  expect(topRoute.state?.routes[1].params).toEqual({ page: 'Orders', x: 1 });
});
