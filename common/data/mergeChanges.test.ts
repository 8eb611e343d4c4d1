/*
 * Checks how a user's form values are merged into a record that others may have changed in the
 * meantime. The tables give only differences from `initialTerms`, which each test spreads into
 * full records. `mergeChanges` is tested with single calls. `createChangeMerger` gets two calls in
 * a row, first to send a change and then to undo it.
 */
import { createChangeMerger, mergeChanges } from './mergeChanges';

type Terms = Partial<Record<'unit' | 'price' | 'driver' | 'remark', unknown>>;
const initialTerms: Terms = { unit: 'ton', price: 126, driver: 118, remark: '' };
/**
 * A price means something only per unit, so these fields must come from the same side when the
 * units differ.
 */
const groups = [['unit', 'price', 'driver']] as const;

// In the third case, the result keeps the form's driver price 118 although somebody else has set
// 110, since 110 was meant per ton. In the fourth, the form's ton replaces the car together with
// both car prices.
test.each<[string, Terms, Terms, Terms]>([
  ['keeps changes that only others have made', {}, { price: 130, remark: '急' }, { price: 130, remark: '急' }],
  ['merges changes to different fields', { price: 120 }, { driver: 110 }, { price: 120, driver: 110 }],
  [
    'takes all prices from the form if the user has changed the unit',
    { unit: 'car', price: 4000 },
    { driver: 110 },
    { unit: 'car', price: 4000 },
  ],
  [
    'takes the unit from the form if the user has changed a price',
    { price: 120 },
    { unit: 'car', price: 4000, driver: 3800 },
    { price: 120 },
  ],
  ['typing the same price again is not a change', { price: '126' }, { price: 130 }, { price: 130 }],
  [
    'clearing a field is a change, leaving it empty is not',
    { price: '', remark: undefined },
    { remark: '急' },
    { price: '', remark: '急' },
  ],
])('%s', (_, ownChanges, otherChanges, expectedChanges) => {
  const record = mergeChanges(
    { ...initialTerms, ...otherChanges },
    { initialValues: initialTerms, formValues: { ...initialTerms, ...ownChanges } },
    groups,
  );
  expect(record).toEqual({ ...initialTerms, ...expectedChanges });
});

// The form has no driver price, so 3800 per car must not end up next to the unit ton. `toEqual`
// accepts the field as missing or undefined.
test('if the unit is taken from the form, drops a price that somebody else has added for a different unit', () => {
  const ownTerms: Terms = { unit: 'ton', price: 120 };
  const currentTerms: Terms = { unit: 'car', price: 4000, driver: 3800 };
  expect(
    mergeChanges(currentTerms, { initialValues: { ...ownTerms, price: 126 }, formValues: ownTerms }, groups),
  ).toEqual(ownTerms);
});

const place = { city: '昆明' };
// The columns are what the form sent first, what the platform holds afterwards, and what remains
// different once the form is back at its initial values.
test.each<[string, Terms, Terms, Terms]>([
  ['restores the value if no reply had arrived', { price: '130.50' }, { price: 130.5 }, { price: 126 }],
  [
    'restores the value even if the platform has added an id to the place that was sent',
    { remark: place },
    { remark: { ...place, id: 1 } },
    { remark: '' },
  ],
  ['restores the prices together with their unit', { unit: 'car', price: 4000 }, { unit: 'car', price: 4000 }, {}],
  ['has no effect if the platform had refused the change', { price: 130 }, {}, {}],
  [
    'restores the value even if the platform has trimmed the text that was sent',
    { remark: '急 ' },
    { remark: '急' },
    { remark: '' },
  ],
  ['restores the value even if a colleague has changed it since then', { price: 130 }, { price: 140 }, { price: 126 }],
  ['keeps another field that a colleague has changed', { price: 130 }, { price: 130, driver: 110 }, { driver: 110 }],
])('undoing a sent change %s', (_, sentChanges, platformChanges, expectedChanges) => {
  // Both calls must use the same `rebase`. In the second, the form equals `initialTerms` again, so
  // only the memory of the first call shows that 126 is a deliberate change from 130.
  const rebase = createChangeMerger(initialTerms);
  expect(rebase(initialTerms, { ...initialTerms, ...sentChanges }, groups)).toEqual({
    ...initialTerms,
    ...sentChanges,
  });
  expect(rebase({ ...initialTerms, ...platformChanges }, initialTerms, groups)).toEqual({
    ...initialTerms,
    ...expectedChanges,
  });
});
