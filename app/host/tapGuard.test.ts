import { contentCame, frontChanged, placeChanged, tapGuard } from './tapGuard';

const find = (selector: string) => document.querySelector(selector)!;

const page = '<li id="first"><b>删除</b></li><li id="next"><b>删除</b></li><p><b id="one">1</b><b id="two">2</b></p>';
const removeRow = () => find('#first').remove();
const load = () => {
  find('#one').remove();
  contentCame();
};
const rename = () => (find('#one').textContent = '提交');
const answer = () => {
  rename();
  contentCame();
};
const swap = () => placeChanged(find('#next'));
const lengthen = () => find('#next').after(document.createElement('li'));

type Second = { change?: () => unknown; later?: number; seen?: number; away?: number };

let now = 0;
beforeEach(() => jest.useFakeTimers({ now: (now += 60_000) }));

test.each<[what: string, first: string, second: string, isBlind: boolean, Second?]>([
  ['what a box, a sheet or a lock covered', '#one', '#first b', true, { change: frontChanged }],
  ['what he meets in a sheet that has opened there', '#one', '#two', true, { change: frontChanged, seen: 500 }],
  ['another place of a sheet, after a look', '#one', '#first b', false, { change: frontChanged, seen: 500, away: 300 }],
  ['another place of a page that has just come', '#one', '#first b', true, { change: frontChanged, away: 300 }],
  ['what has taken the place of a spinner at which he taps', '#one', '#first b', true, { change: load, later: 600 }],
  ['what has been there beside a spinner', '#one', '#first b', false, { change: load, later: 600, away: 60 }],
  ['the same key', '#one', '#one', false],
  ['a key that says something else by now', '#one', '#one', true, { change: rename }],
  ['the neighbouring key', '#one', '#two', false],
  ['the row that took the place of a removed one', '#first b', '#next b', true, { change: removeRow }],
  ['the row below a removed one, after a look', '#first b', '#next b', false, { change: removeRow, later: 400 }],
  [
    'a key that says something else since the platform has answered',
    '#one',
    '#one',
    true,
    { change: answer, seen: 400 },
  ],
  ['a row that has just come there', '#one', '#next b', true, { change: swap, later: 5000, away: 300 }],
  ['a row beside one that has just come there', '#one', '#first b', false, { change: swap, later: 5000, away: 300 }],
  ['a key that has added something', '#first b', '#first b', false, { change: lengthen }],
])('a second tap on %s', (_, first, second, isBlind, { change, later = 150, seen = 0, away = 5 } = {}) => {
  document.body.innerHTML = page;
  const tapIsBlind = tapGuard();
  expect(tapIsBlind({ x: 100, y: 100, met: find(first) })).toBe(false);
  const met = find(second);
  jest.advanceTimersByTime(later);
  change?.();
  jest.advanceTimersByTime(seen);
  expect(tapIsBlind({ x: 100 + away, y: 100, met })).toBe(isBlind);
  // A third one belongs to the same run.
  jest.advanceTimersByTime(250);
  expect(tapIsBlind({ x: 100 + away, y: 100, met })).toBe(isBlind);
  jest.advanceTimersByTime(1000);
  expect(tapIsBlind({ x: 100 + away, y: 100, met })).toBe(false);
});
