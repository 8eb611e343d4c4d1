/*
 * Checks how a form's changes are put onto a record that others may have changed since the form
 * opened. The tables list only differences from `first`, and each test spreads them over it to get
 * full records. `changesOnto` is tested with single calls, `changesSince` with two calls in a row,
 * because it remembers what was sent.
 */
import { changesOnto, changesSince } from './changesOnto';

type Terms = Partial<Record<'unit' | 'price' | 'driver' | 'remark', unknown>>;
const first: Terms = { unit: 'ton', price: 126, driver: 118, remark: '' };
/**
 * The unit comes first because `changesOnto` compares only a group's first field to decide whether
 * the whole group is taken.
 */
const groups = [['unit', 'price', 'driver']] as const;

// In the third case, the units differ, so the form's untouched driver price 118 replaces the 110
// as well.
test.each<[string, Terms, Terms, Terms]>([
  ['what only others have changed stays', {}, { price: 130, remark: '急' }, { price: 130, remark: '急' }],
  ['changes of other fields meet', { price: 120 }, { driver: 110 }, { price: 120, driver: 110 }],
  ['another unit brings its own prices', { unit: 'car', price: 4000 }, { driver: 110 }, { unit: 'car', price: 4000 }],
  ['a price stays with its unit', { price: 120 }, { unit: 'car', price: 4000, driver: 3800 }, { price: 120 }],
  ['the same price typed once more is no change', { price: '126' }, { price: 130 }, { price: 130 }],
  ['emptied is changed, empty is not', { price: '', remark: undefined }, { remark: '急' }, { price: '', remark: '急' }],
])('%s', (_, mine, others, saved) => {
  const record = changesOnto({ ...first, ...others }, { first, mine: { ...first, ...mine } }, groups);
  expect(record).toEqual({ ...first, ...saved });
});

// `mine` has no `driver`, so taking the whole group sets it to undefined instead of keeping 3800.
// `toEqual` treats undefined like a missing field.
test('a price that was empty when the form opened does not come with another unit', () => {
  const mine: Terms = { unit: 'ton', price: 120 };
  const now: Terms = { unit: 'car', price: 4000, driver: 3800 };
  expect(changesOnto(now, { first: { ...mine, price: 126 }, mine }, groups)).toEqual(mine);
});

const place = { city: '昆明' };
test.each<[string, Terms, Terms, Terms]>([
  ['it is set back when the answer was lost', { price: '130.50' }, { price: 130.5 }, { price: 126 }],
  ['so is a record, to which the platform adds', { remark: place }, { remark: { ...place, id: 1 } }, { remark: '' }],
  ['a unit takes its prices back along', { unit: 'car', price: 4000 }, { unit: 'car', price: 4000 }, {}],
  ['after a refusal there is nothing to set back', { price: 130 }, {}, {}],
  ['so is a text that the platform has trimmed', { remark: '急 ' }, { remark: '急' }, { remark: '' }],
  ['it is set back also when a colleague has changed it since', { price: 130 }, { price: 140 }, { price: 126 }],
  ['a colleague has changed something else', { price: 130 }, { price: 130, driver: 110 }, { driver: 110 }],
])('what a form has sent before: %s', (_, sent, now, saved) => {
  // The first call records the sent fields. In the second, those count as changed if `now` differs
  // from the form: with 140 on the platform and 126 in the form, 126 wins.
  const rebase = changesSince(first);
  expect(rebase(first, { ...first, ...sent }, groups)).toEqual({ ...first, ...sent });
  expect(rebase({ ...first, ...now }, first, groups)).toEqual({ ...first, ...saved });
});
