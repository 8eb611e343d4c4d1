/*
 * Checks when an order keeps, loses or regains its route line and mileage. Changes go through the
 * hook's change function, either as plain edits or, with the order from the start of a search, as
 * the result of that search. The second test is one sequence: its steps rely on the line snapshots
 * that earlier steps have left in the hook.
 */
import { act, renderHook } from '@testing-library/react';

import { createAddress, type FreightAddress } from './addresses';
import { useTransportOrderForm } from './useTransportOrderForm';

const kunming = { provinceId: '53', cityId: '5301' };
const routeLineFields = { roadId: '9001', standardTime: 6, roadAddressFromToId: 'p1', expectedLoadMileage: 742 };

type Order = { loadAddress: FreightAddress[]; unLoadAddress: FreightAddress[] } & typeof routeLineFields;
function openForm(loadAddress: FreightAddress[], options?: { keepsRoad: boolean }) {
  const initialOrder = { ...routeLineFields, expectedEmptyMileage: 20, loadAddress, unLoadAddress: [createAddress(2)] };
  const { result } = renderHook(() => useTransportOrderForm(() => initialOrder, options));
  // With `orderAtSearchStart`, the change is treated as a search result. Without it, the change
  // counts as the user's own edit.
  const change = (fields: object, orderAtSearchStart?: Order) =>
    act(
      () =>
        void result.current[1](
          (previous) => ({ ...previous, ...fields }),
          orderAtSearchStart && { ...initialOrder, ...orderAtSearchStart },
        ),
    );
  return { change, getOrder: () => result.current[0] };
}

// Places without a province are skipped when the start is determined. A new order thus has no
// earlier start to lose, and an added empty place changes nothing. Emptying the only place does
// count, because a known start disappears.
test.each<[roadId: string, string, FreightAddress[], FreightAddress[]]>([
  ['9001', 'the first region of a new order', [createAddress(1)], [kunming]],
  ['9001', 'a street', [kunming], [{ ...kunming, addressDetails: '货场路6号' }]],
  ['9001', 'one more place, still empty', [kunming], [kunming, createAddress(1)]],
  ['', 'another region', [kunming], [{ ...kunming, cityId: '5303' }]],
  ['', 'its only place was emptied', [kunming], [createAddress(1)]],
])(
  'an order loses its route line only if it starts or ends in a different region (line afterwards: "%s", change: %s)',
  (roadId, _, previousPlaces, loadAddress) => {
    const { change, getOrder } = openForm(previousPlaces);
    change({ loadAddress });
    const keptFields = {
      standardTime: 6,
      roadAddressFromToId: 'p1',
      expectedEmptyMileage: 20,
      expectedLoadMileage: 742,
    };
    const clearedFields = {
      standardTime: '',
      roadAddressFromToId: '',
      expectedEmptyMileage: '',
      expectedLoadMileage: '',
    };
    expect(getOrder()).toMatchObject({ roadId, ...(roadId ? keptFields : clearedFields) });
  },
);

test('keeps the mileage that the user types while the app searches for a route line', () => {
  const { change, getOrder } = openForm([kunming]);
  const orderAtSearchStart = getOrder() as Order;
  change({ expectedEmptyMileage: '35' });
  change({ roadId: '9002' }, orderAtSearchStart);
  expect(getOrder()).toMatchObject({ roadId: '9002', expectedEmptyMileage: '35', expectedLoadMileage: '' });
  // If the order gets its earlier line again, the mileage of that line is restored.
  change({ roadId: '9001' });
  expect(getOrder()).toMatchObject({ expectedEmptyMileage: '35', expectedLoadMileage: 742 });
  // The order now starts in a different region, so the result of the search is ignored.
  change({ loadAddress: [{ ...kunming, cityId: '5303' }] });
  change({ roadId: '9002' }, orderAtSearchStart);
  // The change of region had already cleared the line, and the late result 9002 must not fill it
  // again.
  expect(getOrder()).toMatchObject({ roadId: '', expectedEmptyMileage: '' });
});
