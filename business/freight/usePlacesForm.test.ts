/*
 * Checks how a form with places merges the user's changes with a record that a colleague has
 * changed in the meantime. A test opens the form, changes it, and then saves against a simulated
 * platform record. The save returns the merged order, or undefined if there is a conflict over
 * places. Calls build on each other, because a save also updates the versions that the hook
 * regards as known.
 */
import { act, renderHook } from '@testing-library/react';

import type { FreightAddress } from './addresses';
import { usePlacesForm } from './usePlacesForm';

type Order = {
  loadAddress: FreightAddress[];
  unLoadAddress: FreightAddress[];
  roadId?: string;
  mileage?: number | string;
  weight?: number;
};
const kunming = { id: '1', province: '云南省', city: '昆明市', linkMan: '王工', lat: 24.98, lgt: 102.71 };
/** A place whose coordinates are not valid numbers. */
const dali = { id: '2', province: '云南省', city: '大理州', linkMan: null as never, lat: '25.6N', lgt: '100.2E' };
const initialOrder: Order = { loadAddress: [kunming], unLoadAddress: [dali], roadId: 'R1', mileage: 330, weight: 30 };

function openForm() {
  const routeFields = {
    placeFields: ['loadAddress', 'unLoadAddress'],
    dependentFields: ['roadId', 'mileage'],
  } as const;
  const { result } = renderHook(() => usePlacesForm(() => initialOrder, routeFields));
  const change = (fields: Partial<Order>) =>
    act(() => void result.current[1]((previous) => ({ ...previous, ...fields })));
  // Passes the platform's current record, `initialOrder` plus `platformChange`, to
  // `rebaseOrShowConflict`. This needs `act`, because a conflict also updates the form.
  function save(platformChange: Partial<Order> = {}) {
    let mergedOrder: Order | undefined;
    act(() => void (mergedOrder = result.current[3]({ ...initialOrder, ...platformChange })));
    return mergedOrder;
  }
  return { change, save, getRecord: () => result.current[0] };
}

/**
 * The region stays the same here, so this change conflicts with changes to places but not with
 * changes to the mileage.
 */
const contactChange = { loadAddress: [{ ...kunming, linkMan: '李工' }] };
const placeChange = { unLoadAddress: [{ ...dali, city: '瑞丽市' }], roadId: 'R2', mileage: 740 };

test.each<[string, Partial<Order>, Partial<Order>]>([
  [
    'the user changes a contact and a colleague changes the weight and the route line',
    contactChange,
    { weight: 32, roadId: 'R3' },
  ],
  ['the user changes the weight and a colleague changes a place', { weight: 32 }, placeChange],
  ['the user changes the mileage and a colleague changes a contact', { mileage: '331' }, contactChange],
])('if %s, saves both changes', (_, ownChange, colleagueChange) => {
  const { change, save } = openForm();
  change(ownChange);
  // The coordinates of `dali` become NaN, and `NaN >= 0.0001` is false, so the unchanged place
  // still matches itself and causes no conflict.
  expect(save(colleagueChange)).toEqual({ ...initialOrder, ...colleagueChange, ...ownChange });
});

test.each<[string, Partial<Order>]>([
  ['a contact', contactChange],
  ['the mileage', { mileage: '331' }],
])(
  "if the user changes %s while a colleague changes a place, the form shows the colleague's change",
  (_, ownChange) => {
    const { change, save, getRecord } = openForm();
    change({ ...ownChange, weight: 32 });
    expect(save(placeChange)).toBeUndefined();
    // The weight doesn't depend on the places, so the user's 32 survives the conflict.
    expect(getRecord()).toEqual({ ...initialOrder, ...placeChange, weight: 32 });
    // The colleague makes another change. Values that the form copied from the colleague's first change do not count as
    // changes by this user.
    const secondChange = { ...placeChange, mileage: 745, unLoadAddress: [{ ...dali, city: '芒市' }] };
    expect(save(secondChange)).toEqual({ ...initialOrder, ...secondChange, weight: 32 });
  },
);

test("places that the user saved without getting a reply do not count as a colleague's change", () => {
  const { change, save } = openForm();
  const addedPlace = {
    id: '',
    province: '云南省',
    city: '玉溪市',
    linkMan: '',
    lat: '24.3512345678',
    lgt: '102.5412345678',
  };
  change({ loadAddress: [kunming, addedPlace] });
  // Nobody else has changed anything, so this save succeeds and adds the sent places to the known
  // versions.
  save();
  // The platform has added an id and rounded the coordinates.
  const savedOrder = {
    loadAddress: [kunming, { ...addedPlace, id: '9', linkMan: null as never, lat: 24.351235, lgt: 102.541235 }],
  };
  const nextChange = { loadAddress: [{ ...kunming, linkMan: '李工' }, addedPlace] };
  change(nextChange);
  // The latitudes 24.3512345678 and 24.351235 differ by less than 0.0001, ids are not compared,
  // and a null contact equals ''.
  expect(save(savedOrder)).toMatchObject(nextChange);
  // Three loading places match no known version, since those have one or two.
  expect(save({ loadAddress: [...savedOrder.loadAddress, dali] })).toBeUndefined();
});
