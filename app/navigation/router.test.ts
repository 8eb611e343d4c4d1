import { type Move, nextStack, type StackRoute } from './router';

const stack = (...names: string[]) => {
  const routes: StackRoute[] = names.map((name) => ({ key: `key of ${name}`, name, params: { of: name } }));
  return { index: routes.length - 1, routes };
};
const names = (routes: StackRoute[]) => routes.map((route) => route.name).join(' ');
const play = (before: ReturnType<typeof stack>, ...moves: Move[]) => moves.reduce(nextStack, before);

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
])('%s', (_, before, move, after) => {
  const next = nextStack(stack(...before), move);
  expect(names(next.routes)).toBe(after);
  expect(next.index).toBe(next.routes.length - 1);
});

const homeOf = (...tabs: string[]) => {
  const home = stack('Home').routes[0];
  return { ...home, state: { index: 0, routes: stack(...tabs).routes } };
};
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
])('closes the pages of a finished flow and goes %s', (_, above, move, after, tab) => {
  const { routes } = stack('Home', ...above);
  const next = nextStack({ index: above.length, routes: [homeOf('Main', 'Mine'), ...routes.slice(1)] }, move);
  expect(names(next.routes)).toBe(after);
  expect(next.routes[0].state?.index).toBe(tab);
});

test('a form that opened a list on top of itself can only be reached by going back', () => {
  const records = nextStack(stack('Home', 'List', 'Form'), { type: 'pushPage', name: 'List' });
  const anew = nextStack(records, { type: 'go', name: 'Form' });
  expect(names(anew.routes)).toBe('Home List Form List Form');
  expect(nextStack(records, { type: 'back' })).toEqual(stack('Home', 'List', 'Form'));
  expect(names(nextStack(anew, { type: 'closeAndGoTo', name: 'List' }).routes)).toBe('Home List');

  const others = nextStack(stack('Home', 'Form'), { type: 'pushPage', name: 'Records' });
  const drawn = nextStack(others, { type: 'refreshRoute', name: 'Records' });
  expect(names(nextStack(drawn, { type: 'go', name: 'Form' }).routes)).toBe('Home Form Records Form');
  const closed = nextStack(drawn, { type: 'closeOlderAndOpen', name: 'Form' });
  expect(names(closed.routes)).toBe('Home Records Form');
  expect(names(nextStack(closed, { type: 'go', name: 'Home' }).routes)).toBe('Home');

  // The user opens a new form and then the list, several times. The list must still be on the stack only once.
  const again: Move[] = [
    { type: 'closeOlderAndOpen', name: 'Form' },
    { type: 'pushPage', name: 'List' },
  ];
  const fromList = play(records, ...again, ...again, { type: 'closeOlderAndOpen', name: 'Form' });
  expect(names(fromList.routes)).toBe('Home List Form');
  expect(names(nextStack(fromList, { type: 'go', name: 'List' }).routes)).toBe('Home List');
});

test('a half-filled form stays open while another form with the same route name opens and closes on top of it', () => {
  const about = ['id'];
  const records = play(stack('List', 'Detail', 'Form'), { type: 'pushPage', name: 'Records' });
  const sameForm = play(
    records,
    { type: 'go', name: 'Detail', params: { id: '7' }, idParams: about },
    { type: 'go', name: 'Form', params: { id: '7' }, idParams: about },
  );
  expect(names(sameForm.routes)).toBe('List Detail Form Records Detail Form');

  const sent = play(
    sameForm,
    { type: 'refreshRoute', name: 'Detail', idParams: about },
    { type: 'go', name: 'Detail', idParams: about },
  );
  expect(names(sent.routes)).toBe('List Detail Form Records Detail');
  expect(sent.routes.slice(0, 4)).toEqual(records.routes);
  expect(sent.routes[4].key).not.toBe(sameForm.routes[4].key);
  expect(names(play(sent, { type: 'go', name: 'List' }).routes)).toBe('List');

  const anew = play(
    records,
    { type: 'refreshRoute', name: 'Form', idParams: about },
    { type: 'go', name: 'Form', idParams: about },
  );
  expect(anew.routes.slice(0, 4)).toEqual(records.routes);
  expect(names(anew.routes)).toBe('List Detail Form Records Form');
});

test('`returnTo` remounts the page that opened a picker, and adds the picked value to the params of that page', () => {
  const before = stack('A', 'Form', 'Picker');
  const refreshed = nextStack(before, { type: 'refreshRoute', name: 'Form' });
  const { routes } = nextStack(refreshed, { type: 'go', name: 'Form', params: { picked: 7 } });
  expect(routes).toMatchObject([{ name: 'A' }, { name: 'Form', params: { of: 'Form', picked: 7 } }]);
  expect(routes[1].key).not.toBe('key of Form');
  expect(routes[0].key).toBe('key of A');
});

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
])('an open form %s', (_, params, after, isNew) => {
  const before = stack('A', 'Form', 'Messages');
  before.routes[1] = { ...before.routes[1], key: 'above 1', params: { id: '7', data: { no: 'A' }, tab: 1 } };
  const move = { name: 'Form', params: { ...params }, idParams: ['id', 'data.no'] };
  for (const type of ['go', 'closeAndGoTo'] as const) {
    const { routes } = nextStack(before, { type, ...move });
    expect(routes).toEqual([before.routes[0], { name: 'Form', key: expect.stringMatching(/^above /), params: after }]);
    expect(routes[1].key !== 'above 1').toBe(isNew);
  }
});

test("selects and remounts a tab of a tab navigator by the tab's own name", () => {
  const before = stack('Home', 'Detail');
  before.routes[0].state = { index: 0, routes: stack('Main', 'Orders').routes };

  const selected = nextStack(before, { type: 'go', name: 'Orders', params: { state: 3 } }).routes;
  expect(selected).toMatchObject([{ name: 'Home', state: { index: 1 } }]);
  expect(selected[0].state?.routes[1].params).toEqual({ of: 'Orders', state: 3 });

  const drawn = nextStack(before, { type: 'refreshRoute', name: 'Orders' }).routes;
  expect(names(drawn)).toBe('Home Detail');
  expect(drawn[0].state?.routes[1].key).not.toBe('key of Orders');
});

test('sets the params of the top route, or of the selected tab if the top route is called `Tab`', () => {
  const plain = nextStack(stack('A', 'B'), { type: 'setParams', params: { x: 1 } });
  expect(plain.routes[1].params).toEqual({ of: 'B', x: 1 });

  const before = stack('Tab');
  before.routes[0].state = { index: 1, routes: stack('Main', 'Orders').routes };
  const [tabs] = nextStack(before, { type: 'setParams', params: { x: 1 } }).routes;
  expect(tabs.params).toEqual({ of: 'Tab' });
  expect(tabs.state?.routes[1].params).toEqual({ of: 'Orders', x: 1 });
});
