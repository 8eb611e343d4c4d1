/*
 * Checks the rules for dispatching vehicles and editing orders through plain, synchronous function
 * calls. `toDispatchRequestOrError` returns either a request or an error message, and
 * `validateOrderForm` returns an empty text if nothing is missing. The tables start from complete
 * data and change a few fields, so the expected message can be traced to those fields.
 */
import { formatLossTerms, isMoreThanOneDayAgo, type LossTerms } from '@/business/freight';

import type { RecommendedCar } from './apiTypes';
import { sortByListOrder } from './carSelection';
import {
  createDispatchForm,
  type DispatchFormValues,
  type DispatchParams,
  toDispatchRequestOrError,
} from './dispatchForm';
import { getChangesForCustomer, type OrderForm, validateOrderForm } from './orderForm';
import { formatTotalWeight, type Order } from './orders';

/**
 * The plate is built from the id, so '1' gives 云A0001. `fields` comes last and can replace the
 * type or add drivers.
 */
const createCar = (id: string, fields?: Partial<RecommendedCar>): RecommendedCar => ({
  id,
  carNo: `云A000${id}`,
  type: 1,
  ...fields,
});
/**
 * Turns the order of the vehicles into a short text, so R followed by P reads 'RP'.
 */
const joinIds = (cars: RecommendedCar[]) => cars.map(({ id }) => id).join('');

test('sorts the selected vehicles like the search results, and keeps those from an earlier search at the end', () => {
  // The first argument is the selection, the second the search results. P is missing from the
  // results in the first case and moves behind R. In the third case Q is found twice but must come
  // out once, ahead of P.
  const [p, q, r] = ['P', 'Q', 'R'].map((id) => createCar(id));
  expect(joinIds(sortByListOrder([p, r], [q, r]))).toBe('RP');
  expect(joinIds(sortByListOrder([r, p, q], [p, q, r]))).toBe('PQR');
  expect(joinIds(sortByListOrder([p, q], [q, r, q]))).toBe('QP');
});

// Mode 1 shows the deductible and then the price for each unit. Mode 3 shows only 不计损耗, even
// though amounts are filled in.
test.each<[string, LossTerms]>([
  ['按量,0.5吨；100元/吨', { deductibleMode: 1, deductibleNum: 0.5, deductibleUnit: 'ton' }],
  ['不计损耗', { deductibleMode: 3, deductibleNum: 0.5 }],
])('the terms for cargo that is lost on the way are shown as "%s"', (text, fields) => {
  const terms = { lossesAmount: 100, lossesUnit: 'ton', ...fields };
  expect(formatLossTerms(terms, (code) => (code === 'ton' ? '吨' : ''))).toBe(text);
});

// A missing quantity becomes '--', 0.5 is shown as 不限量 instead of a number, and '30' stays as it
// is.
test.each([
  [null, '--'],
  [0.5, '不限量'],
  ['30', '30'],
])('if the quantity of a contract is %s, the app shows "%s"', (weight, text) =>
  expect(formatTotalWeight(weight)).toBe(text),
);

describe('a dispatch', () => {
  // Three drivers are one more than a vehicle may be sent with, so the tests can show that only
  // the first two are preselected.
  const drivers = [1, 2, 3].map((id) => ({ id: `d${id}`, name: `司机${id}` }));
  // The two loading addresses make a coupling at 'L1' distinguishable from the default, 'L0'.
  const order: Order = {
    orderId: '6101',
    weightUnit: 'ton',
    loadAddress: [{ id: 'L0' }, { id: 'L1' }],
    unLoadAddress: [{ id: 'U0' }],
  };
  // `carNo` follows from the vehicles in use, so a test that passes its own `checkListClick` also
  // gets matching plates.
  const createParams = (params: Partial<DispatchParams> = {}): DispatchParams => {
    const checkListClick = params.checkListClick ?? [createCar('1', { driver: drivers })];
    return {
      orderId: '6101',
      orderMode: 1,
      cur: 0,
      carNo: checkListClick.map(({ carNo }) => carNo),
      checkListClick,
      ...params,
    };
  };
  // Begins with the form that `createDispatchForm` builds, fills in a quantity and applies the
  // changes of the test last, so `{ weight: '' }` can take the quantity out again.
  const toRequestOrError = (params: Partial<DispatchParams>, form: Partial<DispatchFormValues>) =>
    toDispatchRequestOrError(createParams(params), order, {
      ...createDispatchForm(createParams(params), order),
      weight: '32',
      ...form,
    });
  const dropAndHookParams = { orderMode: 2 };
  // The vehicle already has a trailer here, which is enough for drop-and-hook. Once a coupling
  // address is chosen, though, the plate of the trailer to be coupled is required as well.
  const ownTrailerParams = { ...dropAndHookParams, isTrailerCarNo: '云A1挂' };

  // In the fuel rows, way 2 asks for a route if only the standard is given, and for a standard if
  // only the route is given. Way 3 has its own message for a missing standard.
  test.each<[string, Partial<DispatchParams>, Partial<DispatchFormValues>]>([
    ['请选择装货量', {}, { weight: '' }],
    [
      '甩挂模式下整车不可调度',
      { ...dropAndHookParams, checkListClick: [createCar('1', { type: 3, driver: drivers })] },
      {},
    ],
    ['甩挂模式下，挂车车牌必选', dropAndHookParams, {}],
    ['甩挂模式下，挂车车牌必选', dropAndHookParams, { couplingAddressId: 'L1' }],
    ['请选择挂车车牌', ownTrailerParams, { couplingAddressId: 'L1' }],
    ['请选择路线', {}, { oil: { standardFillWay: { value: 2 }, standardOilConsumption: '30' } }],
    ['请输入油耗标准', {}, { oil: { standardFillWay: { value: 2 }, roadId: '9' } }],
    ['请选择油耗标准', {}, { oil: { standardFillWay: { value: 3 }, roadId: '9' } }],
    ['请选择1-2名司机', {}, { driverIdsByCarId: { 1: [] } }],
  ])('reports "%s" if data is missing or invalid', (errorMessage, params, form) =>
    expect(toRequestOrError(params, form)).toBe(errorMessage),
  );

  test('needs no quantity if the order is measured in trips, not in tons', () => {
    // The form is used as created, because `toRequestOrError` would fill in a quantity of 32 and
    // hide the case.
    const tripOrder = { ...order, weightUnit: 'Trip' };
    expect(
      toDispatchRequestOrError(createParams(), tripOrder, createDispatchForm(createParams(), tripOrder)),
    ).toMatchObject({
      weight: '',
      waybillMode: 1,
    });
  });

  test('includes the loading time, the transit time in hours and the fuel standard', () => {
    // The form holds the fill way as an object and the request as its bare value, so `{ value: 3
    // }` becomes 3. `transitHours` is sent as `standardTimeInterval`.
    const fuelFields = { roadId: '9', standardOilConsumption: '30' };
    const oil = { ...fuelFields, standardFillWay: { value: 3 } };
    expect(toRequestOrError({}, { loadTime: '2026-12-23 08:00:00', transitHours: '14', oil })).toMatchObject({
      loadingStartTime: '2026-12-23 08:00:00',
      standardTimeInterval: '14',
      ...fuelFields,
      standardFillWay: 3,
    });
  });

  test("includes the first two drivers and a trailer: the one that is coupled on the way, or else the vehicle's own", () => {
    // Without a coupling, the request names the first loading address and no unloading address.
    // `toMatchObject` compares the length of arrays, so a third driver would fail the test.
    expect(toRequestOrError(ownTrailerParams, {})).toMatchObject({
      trailerCarNo: '云A1挂',
      loadAddressId: 'L0',
      unloadAddressId: '',
      driver: [{ id: 'd1', checked: true }, { id: 'd2' }],
    });
    // With a coupling, `loadAddressId` is the coupling address 'L1', `unloadAddressId` is the
    // address where the trailer is dropped, and the chosen trailer replaces the vehicle's own.
    expect(
      toRequestOrError(ownTrailerParams, {
        couplingAddressId: 'L1',
        trailerCarNo: '云A2挂',
        trailerDropAddressId: 'U0',
      }),
    ).toMatchObject({
      trailerCarNo: '云A2挂',
      loadAddressId: 'L1',
      unloadAddressId: 'U0',
      waybillMode: 2,
    });
  });

  test('includes the drivers of each vehicle if several are dispatched, and then needs no other data', () => {
    // The second vehicle has type 3, which a single dispatch refuses in mode 2. With `cur` 1 it is
    // accepted, and no trailer or quantity is asked for.
    const cars = [createCar('1', { driver: drivers }), createCar('2', { type: 3, driver: drivers.slice(2) })];
    const request = toRequestOrError(
      { cur: 1, orderMode: 2, checkListClick: cars },
      { driverIdsByCarId: { 1: ['d3'], 2: ['d3'] } },
    );
    expect(request).toMatchObject({
      carInfoList: [
        { carNo: '云A0001', driverList: [{ id: 'd3' }] },
        { carNo: '云A0002', driverList: [{ id: 'd3' }] },
      ],
    });
    // `toMatchObject` ignores extra properties, so the absence of the mode needs a check of its
    // own.
    expect(request).not.toHaveProperty('waybillMode');
  });
});

describe('an edited order', () => {
  // Passes the validation as it stands. The quantity '0' as text counts as filled in, while the
  // number 0 in the table below counts as missing.
  const completeOrder: OrderForm = {
    orderId: '1',
    orderMode: 1,
    loadAddress: [{ province: '云南省' }],
    unLoadAddress: [{ province: '云南省' }],
    vehicleType: [{ id: '1' }],
    vehicleLength: [{ id: '1' }],
    goodsTypeName: '水泥',
    packagingTypeName: '袋装',
    consignorType: 1,
    orderStartTime: '2026-12-23',
    orderEndTime: '2026-12-20',
    weight: '0',
    weightUnit: 'ton',
    freightConsignorPer: 126,
    freightCarownerPer: 118,
    deductibleMode: 1,
  };
  // If several things are missing, one message is returned: the row with an incomplete second
  // address and no quantity reports the address. Mode 2 needs no vehicle details. A loss amount
  // needs a unit in mode 1 but not in mode 3.
  test.each<[string, Partial<OrderForm>]>([
    ['', {}],
    ['', { orderMode: 2, vehicleType: [], vehicleLength: null }],
    ['', { deductibleMode: 3, lossesAmount: 100 }],
    ['装货地址不能为空', { loadAddress: [{ province: '云南省' }, { province: '' }], weight: '' }],
    ['请选择完整的用车需求', { vehicleLength: [] }],
    ['请选择完整的货物信息', { consignorType: undefined }],
    ['发货量不能为空', { weight: 0 }],
    ['损耗单位不能为空', { lossesAmount: 100 }],
  ])('is checked for missing data (error message: "%s")', (errorMessage, fields) =>
    expect(validateOrderForm({ ...completeOrder, ...fields })).toBe(errorMessage),
  );

  // The contract is dropped only if a customer was set and the new id differs. Going from '3001'
  // to '3002' or to none clears it, while going from '' to '3002' keeps it.
  test.each([
    ['loses its contract if the user selects another customer', '3001', { id: '3002' }, ''],
    ['keeps its contract if the user selects the current customer again', '3001', { id: '3001' }, 'HT1'],
    ['loses its contract if the user removes the customer', '3001', {}, ''],
    ['keeps its contract if the user selects a customer for the first time', '', { id: '3002' }, 'HT1'],
  ])('%s', (_, custId, customer, contractNo) => {
    const followerVOList = [{ name: '周海波' }];
    const storedOrder = {
      ...completeOrder,
      custId,
      contractNo: 'HT1',
      sourceId: 'S1',
      followerVOList: [{ name: '孙丽' }],
    };
    // The source shares the fate of the contract: it is empty when `contractNo` is, and 'S1'
    // otherwise.
    const sourceId = contractNo && 'S1';
    // The contacts are always those of the selected customer.
    expect(getChangesForCustomer(storedOrder, { ...customer, followerVOList })).toMatchObject({
      contractNo,
      sourceId,
      followerVOList,
    });
  });

  test('cannot have a date that is more than a day in the past', () => {
    // A fixed clock makes the limit exact: 13:00 on the day before is 23 hours ago and passes,
    // 11:00 is 25 hours ago and does not. Elapsed time counts, not the calendar day, which is the
    // same for both.
    const now = new Date('2026-12-23T12:00:00').getTime();
    expect(isMoreThanOneDayAgo('2026-12-22T13:00:00', now)).toBe(false);
    expect(isMoreThanOneDayAgo('2026-12-22T11:00:00', now)).toBe(true);
  });
});
