/*
 * Exercises `useRouteForm` with two users who edit the same order. The user's edits go through the
 * form's change function, and the colleague's edits arrive as the platform record that is given to
 * `save`. Edits that don't affect each other are merged, while a clash over places shows the
 * colleague's route and returns undefined. The last test covers data that was stored although its
 * reply got lost.
 */
import { act, renderHook } from '@testing-library/react';

import type { FreightAddress } from './addresses';
import { useRouteForm } from './useRouteForm';

type Order = {
  loadAddress: FreightAddress[];
  unLoadAddress: FreightAddress[];
  roadId?: string;
  miles?: number | string;
  weight?: number;
};
const kunming = { id: '1', province: '云南省', city: '昆明市', linkMan: '王工', lat: 24.98, lgt: 102.71 };
/** A place whose coordinates are not valid numbers. */
const dali = { id: '2', province: '云南省', city: '大理州', linkMan: null as never, lat: '25.6N', lgt: '100.2E' };
const first: Order = { loadAddress: [kunming], unLoadAddress: [dali], roadId: 'R1', miles: 330, weight: 30 };

/**
 * `result.current` is read anew on each call, because every render returns a new array.
 */
function open() {
  const way = { placeFields: ['loadAddress', 'unLoadAddress'], dependentFields: ['roadId', 'miles'] } as const;
  const { result } = renderHook(() => useRouteForm(() => first, way));
  const change = (fields: Partial<Order>) => act(() => void result.current[1]((now) => ({ ...now, ...fields })));
  function save(now: Partial<Order> = {}) {
    let whole: Order | undefined;
    act(() => void (whole = result.current[3]({ ...first, ...now })));
    return whole;
  }
  return { change, save, form: () => result.current[0] };
}

const called = { loadAddress: [{ ...kunming, linkMan: '李工' }] };
/**
 * The new city changes the region, so the user's own change to `roadId` or `miles` conflicts with
 * this one.
 */
const moved = { unLoadAddress: [{ ...dali, city: '瑞丽市' }], roadId: 'R2', miles: 740 };

test.each<[string, Partial<Order>, Partial<Order>]>([
  [
    'the user changes a contact and a colleague changes the weight and the route line',
    called,
    { weight: 32, roadId: 'R3' },
  ],
  ['the user changes the weight and a colleague changes a place', { weight: 32 }, moved],
  ['the user changes the mileage and a colleague changes a contact', { miles: '331' }, called],
])('if %s, saves both changes', (_, mine, theirs) => {
  const { change, save } = open();
  change(mine);
  // In the last case the mileage '331' is kept, because a new contact leaves the regions as they
  // were.
  expect(save(theirs)).toEqual({ ...first, ...theirs, ...mine });
});

test.each<[string, Partial<Order>]>([
  ['a contact', called],
  ['the mileage', { miles: '331' }],
])("if the user changes %s while a colleague changes a place, the form shows the colleague's change", (_, mine) => {
  const { change, save, form } = open();
  change({ ...mine, weight: 32 });
  // A changed contact conflicts even though it is in the other list: loading and unloading places
  // are compared together.
  expect(save(moved)).toBeUndefined();
  expect(form()).toEqual({ ...first, ...moved, weight: 32 });
  // The colleague makes another change. Values that the form copied from the colleague's first change do not count as
  // changes by this user.
  const again = { ...moved, miles: 745, unLoadAddress: [{ ...dali, city: '芒市' }] };
  // After the conflict, changes are counted from the `moved` record. The form's mileage of 740 is
  // therefore no change by the user, and the colleague's 745 is accepted.
  expect(save(again)).toEqual({ ...first, ...again, weight: 32 });
});

test("places that the user saved without getting a reply do not count as a colleague's change", () => {
  const { change, save } = open();
  const added = {
    id: '',
    province: '云南省',
    city: '玉溪市',
    linkMan: '',
    lat: '24.3512345678',
    lgt: '102.5412345678',
  };
  change({ loadAddress: [kunming, added] });
  // Makes the form remember the order with `added` as a version that the user has sent.
  save();
  // The platform has added an id and rounded the coordinates.
  const arrived = {
    loadAddress: [kunming, { ...added, id: '9', linkMan: null as never, lat: 24.351235, lgt: 102.541235 }],
  };
  const next = { loadAddress: [{ ...kunming, linkMan: '李工' }, added] };
  change(next);
  // `arrived` matches that sent version despite its new id and rounded coordinates, so the user's
  // next contact change is kept.
  expect(save(arrived)).toMatchObject(next);
  // The extra place can't come from this user, so now there is a conflict.
  expect(save({ loadAddress: [...arrived.loadAddress, dali] })).toBeUndefined();
});
