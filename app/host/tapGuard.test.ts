/*
 * Runs pairs of taps through the tap guard and checks whether the second is ignored. Each case
 * taps one element, waits, changes the page or reports a change, waits again and taps the second
 * element. Two further taps show how long the decision lasts. The times of changes are shared by
 * the whole module, while the previous tap belongs to each guard.
 */
import { createTapGuard, guardTapsAfterLayerChange, guardTapsAfterNewContent, guardTapsOnNewRow } from './tapGuard';

const find = (selector: string) => document.querySelector(selector)!;

/**
 * Both rows have the same text, so a case that swaps them can't be told by text alone.
 */
const pageHtml =
  '<li id="first"><b>删除</b></li><li id="next"><b>删除</b></li><p><b id="one">1</b><b id="two">2</b></p>';
const removeRow = () => find('#first').remove();
/**
 * Removing `#one` disconnects the target of the first tap, which counts as a changed target.
 */
const finishLoading = () => {
  find('#one').remove();
  guardTapsAfterNewContent();
};
const changeText = () => (find('#one').textContent = '提交');
const receiveReply = () => {
  changeText();
  guardTapsAfterNewContent();
};
/**
 * Marks the row, while the tap hits the `b` inside it, so the guard has to search the parents.
 */
const showOtherRow = () => guardTapsOnNewRow(find('#next'));
const addRow = () => find('#next').after(document.createElement('li'));

/**
 * The change happens `delayMs` after the first tap and `visibleMs` before the second. `distance`
 * is in points.
 */
type SecondTap = { change?: () => unknown; delayMs?: number; visibleMs?: number; distance?: number };

let startTime = 0;
// Each case starts a minute later than the one before, so changes recorded by earlier cases are
// too old to count. The clock can't start near 0 either, because a row without a recorded change
// is treated as changed at 0.
beforeEach(() => jest.useFakeTimers({ now: (startTime += 60_000) }));

test.each<[what: string, first: string, second: string, isIgnored: boolean, SecondTap?]>([
  [
    'ignores a second tap on what was below a dialog or a sheet that has just closed',
    '#one',
    '#first b',
    true,
    { change: guardTapsAfterLayerChange },
  ],
  [
    'ignores a second tap on something in a sheet that has opened under the finger',
    '#one',
    '#two',
    true,
    { change: guardTapsAfterLayerChange, visibleMs: 500 },
  ],
  [
    'accepts a tap in a sheet half a second after it has opened, if the previous tap was somewhere else',
    '#one',
    '#first b',
    false,
    { change: guardTapsAfterLayerChange, visibleMs: 500, distance: 300 },
  ],
  [
    'ignores a tap anywhere on a page that has just opened',
    '#one',
    '#first b',
    true,
    { change: guardTapsAfterLayerChange, distance: 300 },
  ],
  [
    'ignores a second tap on what has replaced a spinner',
    '#one',
    '#first b',
    true,
    { change: finishLoading, delayMs: 600 },
  ],
  [
    'accepts a tap next to what has replaced a spinner',
    '#one',
    '#first b',
    false,
    { change: finishLoading, delayMs: 600, distance: 60 },
  ],
  ['accepts a second tap on the same button', '#one', '#one', false],
  ['ignores a quick second tap on a button whose text has changed', '#one', '#one', true, { change: changeText }],
  ['accepts a tap on the button next to the first one', '#one', '#two', false],
  ['ignores a second tap on the row that replaced a removed one', '#first b', '#next b', true, { change: removeRow }],
  [
    'accepts a slower second tap on the row that replaced a removed one',
    '#first b',
    '#next b',
    false,
    { change: removeRow, delayMs: 400 },
  ],
  [
    'ignores even a slower second tap on a button if a reply has just changed its text',
    '#one',
    '#one',
    true,
    { change: receiveReply, visibleMs: 400 },
  ],
  [
    'ignores a tap on a row that has just appeared under the finger',
    '#one',
    '#next b',
    true,
    { change: showOtherRow, delayMs: 5000, distance: 300 },
  ],
  [
    'accepts a tap on a row next to one that has just appeared',
    '#one',
    '#first b',
    false,
    { change: showOtherRow, delayMs: 5000, distance: 300 },
  ],
  ['accepts a second tap on a button that added a row', '#first b', '#first b', false, { change: addRow }],
])(
  'the tap guard %s',
  (_, firstSelector, secondSelector, isIgnored, { change, delayMs = 150, visibleMs = 0, distance = 5 } = {}) => {
    document.body.innerHTML = pageHtml;
    const checkEarlyTap = createTapGuard();
    expect(checkEarlyTap({ x: 100, y: 100, target: find(firstSelector) })).toBe(false);
    const secondTarget = find(secondSelector);
    jest.advanceTimersByTime(delayMs);
    change?.();
    jest.advanceTimersByTime(visibleMs);
    expect(checkEarlyTap({ x: 100 + distance, y: 100, target: secondTarget })).toBe(isIgnored);
    // A third tap soon after that is treated like the second one.
    jest.advanceTimersByTime(250);
    // An ignored tap counts as a changed target, so a repeat after 250 ms is ignored too. In the
    // sheet opened 500 ms before the second tap, the change is now 750 ms old, past the limit of
    // 700, and only this rule still applies.
    expect(checkEarlyTap({ x: 100 + distance, y: 100, target: secondTarget })).toBe(isIgnored);
    jest.advanceTimersByTime(1000);
    // After a pause of 1000 ms, longer than both time limits, even a spot whose taps were ignored
    // works again.
    expect(checkEarlyTap({ x: 100 + distance, y: 100, target: secondTarget })).toBe(false);
  },
);
