/*
 * Plays runs of three taps on small pages, and checks which of them the guard reports as blind.
 * Each row names the element under the first and the second tap, and may change the page, the
 * delay or the distance between the two.
 */
import { tapGuard } from './tapGuard';

const find = (selector: string) => document.querySelector(selector)!;

const box = '<aside><p><b id="ok"><i>确定</i></b></p></aside><main><p><b id="submit">提交</b></p></main>';
/**
 * Both keys share the `p` two levels above the first target, so they count as neighbours. In
 * `rows`, that `p` belongs to a single row.
 */
const keys = '<p><b id="one"><i>1</i></b><b id="two"><i>2</i></b></p>';
const rows = '<li id="first"><p><b><i>删除</i></b></p></li><li id="next"><p><b><i>删除</i></b></p></li>';
const close = () => find('aside').remove();
const rename = () => (find('#ok i').textContent = '提交');

const shorten = () => find('#next').remove();
/**
 * The body goes from 2 rows to 3. Only a lower count, as after `shorten`, marks a key as changed.
 */
const lengthen = () => find('#next').after(document.createElement('li'));

type Second = { change?: () => unknown; later?: number; away?: number };

test.each<[what: string, page: string, first: string, second: string, isBlind: boolean, Second?]>([
  ['what a box covered', box, '#ok i', '#submit', true, { change: close }],
  ['what a leaving box still covers', box, '#ok i', '#submit', true],
  ['what has been in sight for a while', box, '#ok i', '#submit', false, { change: close, later: 400 }],
  ['something elsewhere', box, '#ok i', '#submit', false, { change: close, away: 60 }],
  ['the same key, beside its text', box, '#ok i', '#ok', false],
  ['a key that says something else by now', box, '#ok i', '#ok', true, { change: rename }],
  ['the neighbouring key', keys, '#one i', '#two', false],
  [
    'the row that took the place of a removed one',
    rows,
    '#first i',
    '#next i',
    true,
    { change: () => find('li').remove() },
  ],
  ['the row that took over the keys of a removed one', rows, '#first i', '#first i', true, { change: shorten }],
  ['a key that has added something', rows, '#first i', '#first i', false, { change: lengthen }],
])('a second tap on %s', (_, page, first, second, isBlind, { change, later = 150, away = 5 } = {}) => {
  document.body.innerHTML = page;
  const tapIsBlind = tapGuard();
  expect(tapIsBlind({ time: 0, x: 100, y: 100, met: find(first) })).toBe(false);
  const met = find(second);
  change?.();
  // By default, the second tap comes after 150 ms and 5 away, inside the limits of 350 and 40.
  expect(tapIsBlind({ time: later, x: 100 + away, y: 100, met })).toBe(isBlind);
  // A third one belongs to the same run.
  expect(tapIsBlind({ time: later + 250, x: 100 + away, y: 100, met })).toBe(isBlind);
});
