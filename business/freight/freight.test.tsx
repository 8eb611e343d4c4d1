/*
 * Checks how freight forms keep dependent values consistent when one of them changes, such as
 * prices after a new unit or fuel consumption after a new route. Plain functions are called
 * directly, while components are rendered with `renderPage` and get their platform replies from
 * `mockPlatform`. Selections that arrive from outside a component are simulated with
 * `sendDeviceEvent`. Results are read from a `getData` mock, from the screen, or from a variable
 * that a small `Form` wrapper reassigns whenever it renders, so assertions see its latest state.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';

import { sendDeviceEvent } from '@/app/navigation';
import { mockPlatform, paths, renderPage } from '@/test';

import { createAddress, type FreightAddresses, toNumberedAddresses, validateHour } from './addresses';
import { CarDemandModal } from './CarDemandModal';
import { LossSettingModal } from './LossSettingModal';
import { type OilStandardFields, validateOilStandard } from './oilStandard';
import { OilStandardSection } from './OilStandardSection';
import { OrderAddressSection } from './OrderAddressSection';
import { getPriceChanges } from './prices';
import { TrailerPlatePicker } from './TrailerPlatePicker';
import { useAddressRoadSearch } from './useAddressRoadSearch';

// The message depends on which field was changed, not just on the two hours. Equal hours are
// accepted, and an empty other hour sets no limit, so even 00:00 is valid as an end.
test.each([
  ['loadingStartTime', '08:00', '09:00', '开始时间不能大于结束时间'],
  ['loadingStartTime', '08:00', '08:00', ''],
  ['loadingEndTime', '10:00', '09:00', '结束时间不能小于开始时间'],
  ['loadingEndTime', '08:00', '08:00', ''],
  ['loadingEndTime', '', '00:00', ''],
] as const)('the loading time must not start after it ends (changed field: %s)', (field, otherHour, hour, message) => {
  const otherField = field === 'loadingStartTime' ? 'loadingEndTime' : 'loadingStartTime';
  expect(validateHour({ [otherField]: otherHour }, field, hour)).toBe(message);
});

const prices = { freightUnit: 'ton', freightConsignorPer: 300, freightDriverPer: 120, freightCarownerPer: 118 };
// From ton to car, the prices 120 and 118 become empty strings. An order without a unit counts as
// unchanged: its first price sets the unit to ton and leaves 120 and 118 alone.
test.each([
  ['ton', { weight: '310', unit: 'ton' }, { ...prices, freightConsignorPer: '310' }],
  [
    'ton',
    { weight: '4800', unit: 'car' },
    { freightConsignorPer: '4800', freightDriverPer: '', freightCarownerPer: '', freightUnit: 'car' },
  ],
  [undefined, { weight: '310', unit: 'ton' }, { ...prices, freightConsignorPer: '310' }],
])('a new price clears the other prices only if it changes the unit of the order', (freightUnit, price, expected) => {
  const order = { ...prices, freightUnit };
  // `getPriceChanges` returns just the fields to overwrite, so they are merged over the order, as
  // a caller would do, before comparing.
  expect({ ...order, ...getPriceChanges(order, 'freightConsignorPer', price) }).toEqual(expected);
});

test('a new unit also applies to the loss allowance; the loss terms are cleared if losses no longer count', async () => {
  const units = [
    { code: 'ton', name: '吨' },
    { code: 'kg', name: '千克' },
  ];
  mockPlatform({ [paths.supply.unitList]: { data: units } });
  const detail = { deductibleMode: 1, deductibleNum: 0.2, deductibleUnit: 'ton', lossesAmount: 380, lossesUnit: 'ton' };
  const getData = jest.fn();
  renderPage(() => <LossSettingModal visible changeVisible={() => {}} detail={detail} getData={getData} />);
  const confirm = () => fireEvent.click(screen.getByText('确定'));
  // Confirms before waiting for the unit list. The first expected call is the unchanged `detail`,
  // so opening and confirming must not alter the stored terms.
  confirm();
  await screen.findByText('元/吨');
  fireEvent.click(screen.getByText('千克'));
  screen.getByText('元/千克');
  expect(screen.getAllByText('千克')).toHaveLength(2); // the option, and the unit of the loss allowance
  confirm();
  fireEvent.click(screen.getByText('不计损耗'));
  confirm();
  await waitFor(() => expect(getData).toHaveBeenCalledTimes(3));
  const termsInKilograms = { ...detail, deductibleUnit: 'kg', lossesUnit: 'kg' };
  const emptyTerms = { deductibleNum: '', deductibleUnit: '', lossesAmount: '', lossesUnit: '' };
  // The calls are compared in order: unchanged terms, both units switched to kg with the amounts
  // 0.2 and 380 kept, then mode 3 with the other four terms emptied.
  expect(getData.mock.calls).toEqual([[detail], [termsInKilograms], [{ ...emptyTerms, deductibleMode: 3 }]]);
});

test('a vehicle type that the platform no longer lists stays selected until the user deselects it', async () => {
  const [flatbed, highSided] = [
    { id: '1', name: '平板' },
    { id: '2', name: '高栏' },
  ];
  // The request for lengths fails, so the length checkboxes used below can come only from the
  // order's own `detail`.
  mockPlatform({
    [paths.salesman.getTruckType]: { data: [flatbed, highSided] },
    [paths.supply.allCarLength]: { success: false, msg: '系统繁忙' },
  });
  const discontinuedType = { id: '9', name: '半挂' };
  // The saved entries are deliberately incomplete: one type and one length have no id, and another
  // length has an empty one. They have to be matched by name.
  const detail = {
    vehicleType: [discontinuedType, { name: '高栏' }],
    vehicleLength: [{ name: '13米' }, { id: '', name: '9.6米' }],
  };
  const getData = jest.fn();
  renderPage(() => <CarDemandModal visible changeVisible={() => {}} detail={detail} getData={getData} />);
  const confirm = () => fireEvent.click(screen.getByText('确定'));
  // An unchecked option that is not part of `detail` shows that the platform's list has arrived.
  // Confirming earlier could submit the types before they are matched with that list.
  await screen.findByRole('checkbox', { name: '平板', checked: false });
  confirm();
  fireEvent.click(screen.getByRole('checkbox', { name: '半挂', checked: true }));
  fireEvent.click(screen.getByRole('checkbox', { name: '9.6米', checked: true }));
  confirm();
  await waitFor(() => expect(getData).toHaveBeenCalledTimes(2));
  // The type saved by name alone is returned as the platform's entry, with id 2, and listed types
  // precede the discontinued one. `toMatchObject` tolerates extra properties but still requires
  // equal array lengths, so a deselected entry that stayed would fail.
  expect(getData.mock.calls).toMatchObject([
    [{ carModel: [highSided, discontinuedType], carLength: detail.vehicleLength }],
    [{ carModel: [highSided], carLength: [{ name: '13米' }] }],
  ]);
});

const kunming = { province: '云南省', provinceId: '53', city: '昆明市', district: '西山区' };

test('a selected place fills only its own row and starts the search for a route; added rows are numbered in order', async () => {
  const { requests } = mockPlatform({
    [paths.salesman.matchingRoad]: { data: { id: '9', name: '昆明—大理' } },
  });
  let currentOrder: FreightAddresses = { loadAddress: [], unLoadAddress: [] };
  function Form() {
    const [road, setRoad] = useState('');
    // The unloading place is already filled in, so selecting the loading place completes both ends
    // of the route and the search can start.
    const [order, setOrder] = useState<FreightAddresses>({
      loadAddress: [{ ...createAddress(1), linkMan: '周海波' }],
      unLoadAddress: [{ ...createAddress(2), ...kunming }],
    });
    const { startSearch } = useAddressRoadSearch(({ roadName }) => setRoad(roadName));
    currentOrder = order;
    return (
      <>
        <OrderAddressSection addresses={order} customer={{}} onChange={setOrder} onPlaceSelect={startSearch} />
        {road}
      </>
    );
  }
  renderPage(Form);
  const selectPlace = (indexFlag?: number) =>
    act(() =>
      sendDeviceEvent('addOrEditPage', {
        addressDetail: { ...kunming, linkMan: '别人' },
        indexFlag,
        addressTypeFlag: 1,
      }),
    );
  // An event without a row index must change nothing. Index 0 is a valid row, so the two cases
  // can't be told apart by truthiness.
  selectPlace();
  expect(screen.getByText('未选择省市区')).toBeTruthy();
  selectPlace(0);
  await screen.findByText('昆明—大理');
  // This is the first request, so the event without an index has not started a search. `startAll`
  // joins province, city and district without separators.
  expect(requests[0][1]).toMatchObject({ startAll: '云南省昆明市西山区', endAddressDetails: '' });

  fireEvent.click(screen.getByText('添加装货地'));
  await waitFor(() => expect(screen.getByText('装货地2')).toBeTruthy());
  // The place comes from the event, but the contact already entered in the row is kept, although
  // the event carries another one.
  expect(currentOrder.loadAddress[0]).toMatchObject({ ...kunming, linkMan: '周海波' });
  // Numbering runs on from the loading to the unloading addresses: two loading rows get 1 and 2,
  // and the unloading row gets 3.
  const { loadAddress, unLoadAddress } = toNumberedAddresses(currentOrder);
  expect([...loadAddress, ...unLoadAddress].map(({ sort }) => sort)).toEqual([1, 2, 3]);
});

test('selecting a different route clears a selected standard consumption, but not a typed one', () => {
  let currentFields: OilStandardFields = {};
  function Form({ route: { params } }: { route: { params: OilStandardFields } }) {
    const [fields, setFields] = useState<OilStandardFields>(params);
    currentFields = fields;
    return <OilStandardSection value={fields} onChange={setFields} />;
  }
  // Runs the same route change with fill way 2 (typed) and 3 (selected). Each form is unmounted
  // before the next one renders, because device events would otherwise reach both and
  // `currentFields` is shared.
  const [typedStandardFields, listedStandardFields] = [2, 3].map((value) => {
    const { unmount } = renderPage(Form, {
      standardFillWay: { value, name: '' },
      roadId: '1',
      standardOilConsumption: '32',
    });
    act(() => sendDeviceEvent('road', { id: '2', name: '昆明—瑞丽' }));
    unmount();
    return currentFields;
  });
  expect(typedStandardFields).toMatchObject({ roadId: '2', standardOilConsumption: '32' });
  // Route 2 is set, so this message can only mean that the consumption of 32 was cleared.
  expect(validateOilStandard(listedStandardFields)).toBe('请选择油耗标准');

  renderPage(Form, listedStandardFields);
  const selectStandardOfRoad = (roadId: string) =>
    act(() => sendDeviceEvent('getStandardOilConsumption', { roadId, standardOilConsumption: 35 }));
  selectStandardOfRoad('1'); // a standard from the list of the previous route, which was still open
  expect(validateOilStandard(currentFields)).toBe('请选择油耗标准');
  selectStandardOfRoad('2');
  // `withRoad` returns the fields unchanged for an equal id, so the selected 35 survives. The
  // event carried it as a number, but the form stores a string.
  act(() => sendDeviceEvent('road', { id: '2', name: '昆明—瑞丽' })); // the same route again
  expect(currentFields).toMatchObject({ roadId: '2', standardOilConsumption: '35' });
});

test('shows a progress indicator below the coupled trailer until the list of the other trailers arrives', async () => {
  // Replaced by the promise's `resolve` once the picker requests the list, which lets the test
  // hold the reply back while it checks the progress indicator.
  let sendReply: (reply: object) => void = () => {};
  mockPlatform({ [paths.dispatch.getMountCarList]: () => new Promise((resolve) => (sendReply = resolve)) });
  renderPage(() => <TrailerPlatePicker visible deafultCarNo="云A1挂" changeVisible={() => {}} getData={() => {}} />);
  await screen.findByText('云A1挂');
  await screen.findByRole('progressbar');
  await act(async () => sendReply({ data: [{ carNo: '云A2挂' }] }));
  await screen.findByText('云A2挂');
  expect(screen.queryByRole('progressbar')).toBeNull();
});
