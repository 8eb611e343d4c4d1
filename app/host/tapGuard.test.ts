import { createTapGuard, reportNewContent, reportNewLayer, reportNewRow } from './tapGuard';

const find = (selector: string) => document.querySelector(selector)!;

const page = '<li id="first"><b>删除</b></li><li id="next"><b>删除</b></li><p><b id="one">1</b><b id="two">2</b></p>';
const removeRow = () => find('#first').remove();
const load = () => {
  find('#one').remove();
  reportNewContent();
};
const rename = () => (find('#one').textContent = '提交');
const answer = () => {
  rename();
  reportNewContent();
};
const swap = () => reportNewRow(find('#next'));
const lengthen = () => find('#next').after(document.createElement('li'));

type Second = { change?: () => unknown; later?: number; seen?: number; away?: number };

let now = 0;
beforeEach(() => jest.useFakeTimers({ now: (now += 60_000) }));

test.each<[what: string, first: string, second: string, isBlind: boolean, Second?]>([
  [
    'ignores a second tap on what was below a dialog or a sheet that has just closed',
    '#one',
    '#first b',
    true,
    { change: reportNewLayer },
  ],
  [
    'ignores a second tap on something in a sheet that has opened under the finger',
    '#one',
    '#two',
    true,
    { change: reportNewLayer, seen: 500 },
  ],
  [
    'accepts a tap in a sheet half a second after it has opened, if the previous tap was somewhere else',
    '#one',
    '#first b',
    false,
    { change: reportNewLayer, seen: 500, away: 300 },
  ],
  [
    'ignores a tap anywhere on a page that has just opened',
    '#one',
    '#first b',
    true,
    { change: reportNewLayer, away: 300 },
  ],
  ['ignores a second tap on what has replaced a spinner', '#one', '#first b', true, { change: load, later: 600 }],
  [
    'accepts a tap next to what has replaced a spinner',
    '#one',
    '#first b',
    false,
    { change: load, later: 600, away: 60 },
  ],
  ['accepts a second tap on the same button', '#one', '#one', false],
  ['ignores a quick second tap on a button whose text has changed', '#one', '#one', true, { change: rename }],
  ['accepts a tap on the button next to the first one', '#one', '#two', false],
  ['ignores a second tap on the row that replaced a removed one', '#first b', '#next b', true, { change: removeRow }],
  [
    'accepts a slower second tap on the row that replaced a removed one',
    '#first b',
    '#next b',
    false,
    { change: removeRow, later: 400 },
  ],
  [
    'ignores even a slower second tap on a button if a reply has just changed its text',
    '#one',
    '#one',
    true,
    { change: answer, seen: 400 },
  ],
  [
    'ignores a tap on a row that has just appeared under the finger',
    '#one',
    '#next b',
    true,
    { change: swap, later: 5000, away: 300 },
  ],
  [
    'accepts a tap on a row next to one that has just appeared',
    '#one',
    '#first b',
    false,
    { change: swap, later: 5000, away: 300 },
  ],
  ['accepts a second tap on a button that added a row', '#first b', '#first b', false, { change: lengthen }],
])('the tap guard %s', (_, first, second, isBlind, { change, later = 150, seen = 0, away = 5 } = {}) => {
  document.body.innerHTML = page;
  const tapIsBlind = createTapGuard();
  expect(tapIsBlind({ x: 100, y: 100, target: find(first) })).toBe(false);
  const met = find(second);
  jest.advanceTimersByTime(later);
  change?.();
  jest.advanceTimersByTime(seen);
  expect(tapIsBlind({ x: 100 + away, y: 100, target: met })).toBe(isBlind);
  // A third tap soon after that is treated like the second one.
  jest.advanceTimersByTime(250);
  expect(tapIsBlind({ x: 100 + away, y: 100, target: met })).toBe(isBlind);
  jest.advanceTimersByTime(1000);
  expect(tapIsBlind({ x: 100 + away, y: 100, target: met })).toBe(false);
});
