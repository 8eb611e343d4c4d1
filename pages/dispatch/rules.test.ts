import { formatLossTerms, isBeforeToday, type LossTerms } from '@/business/freight';

import type { PickedCar } from './cars';
import { inOrder } from './choosing';
import { customerFields, missingInOrder, type OrderForm } from './editing';
import { type Order, totalText } from './orders';
import { firstForm, requestOf, type SendForm, type Sent } from './sending';

const car = (id: string, more?: Partial<PickedCar>): PickedCar => ({ id, carNo: `云A000${id}`, type: 1, ...more });
const idsOf = (cars: PickedCar[]) => cars.map(({ id }) => id).join('');

test('sorts the selected vehicles like the search results, and keeps those from an earlier search at the end', () => {
  const [p, q, r] = ['P', 'Q', 'R'].map((id) => car(id));
  expect(idsOf(inOrder([p, r], [q, r]))).toBe('RP');
  expect(idsOf(inOrder([r, p, q], [p, q, r]))).toBe('PQR');
  expect(idsOf(inOrder([p, q], [q, r, q]))).toBe('QP');
});

test.each<[string, LossTerms]>([
  ['按量,0.5吨；100元/吨', { deductibleMode: 1, deductibleNum: 0.5, deductibleUnit: 'ton' }],
  ['不计损耗', { deductibleMode: 3, deductibleNum: 0.5 }],
])('the terms for cargo that is lost on the way are shown as "%s"', (text, fields) => {
  const terms = { lossesAmount: 100, lossesUnit: 'ton', ...fields };
  expect(formatLossTerms(terms, (code) => (code === 'ton' ? '吨' : ''))).toBe(text);
});

test.each([
  [null, '--'],
  [0.5, '不限量'],
  ['30', '30'],
])('if the quantity of a contract is %s, the app shows "%s"', (weight, text) => expect(totalText(weight)).toBe(text));

describe('a dispatch', () => {
  const driver = [1, 2, 3].map((id) => ({ id: `d${id}`, name: `司机${id}` }));
  const order: Order = {
    orderId: '6101',
    weightUnit: 'ton',
    loadAddress: [{ id: 'L0' }, { id: 'L1' }],
    unLoadAddress: [{ id: 'U0' }],
  };
  const sent = (more: Partial<Sent> = {}): Sent => {
    const checkListClick = more.checkListClick ?? [car('1', { driver })];
    return {
      orderId: '6101',
      orderMode: 1,
      cur: 0,
      carNo: checkListClick.map(({ carNo }) => carNo),
      checkListClick,
      ...more,
    };
  };
  const ask = (more: Partial<Sent>, form: Partial<SendForm>) =>
    requestOf(sent(more), order, { ...firstForm(sent(more), order), weight: '32', ...form });
  const hooked = { orderMode: 2 };
  const own = { ...hooked, isTrailerCarNo: '云A1挂' };

  test.each<[string, Partial<Sent>, Partial<SendForm>]>([
    ['请选择装货量', {}, { weight: '' }],
    ['甩挂模式下整车不可调度', { ...hooked, checkListClick: [car('1', { type: 3, driver })] }, {}],
    ['甩挂模式下，挂车车牌必选', hooked, {}],
    ['甩挂模式下，挂车车牌必选', hooked, { coupledAt: 'L1' }],
    ['请选择挂车车牌', own, { coupledAt: 'L1' }],
    ['请选择路线', {}, { oil: { standardFillWay: { value: 2 }, standardOilConsumption: '30' } }],
    ['请输入油耗标准', {}, { oil: { standardFillWay: { value: 2 }, roadId: '9' } }],
    ['请选择油耗标准', {}, { oil: { standardFillWay: { value: 3 }, roadId: '9' } }],
    ['请选择1-2名司机', {}, { drivers: { 1: [] } }],
  ])('reports "%s" if data is missing or invalid', (missing, more, form) => expect(ask(more, form)).toBe(missing));

  test('needs no quantity if the order is measured in trips, not in tons', () => {
    const byTrip = { ...order, weightUnit: 'Trip' };
    expect(requestOf(sent(), byTrip, firstForm(sent(), byTrip))).toMatchObject({ weight: '', waybillMode: 1 });
  });

  test("includes the first two drivers and a trailer: the one that is coupled on the way, or else the vehicle's own", () => {
    expect(ask(own, {})).toMatchObject({
      trailerCarNo: '云A1挂',
      loadAddressId: 'L0',
      unloadAddressId: '',
      driver: [{ id: 'd1', checked: true }, { id: 'd2' }],
    });
    expect(ask(own, { coupledAt: 'L1', trailerCarNo: '云A2挂', droppedAt: 'U0' })).toMatchObject({
      trailerCarNo: '云A2挂',
      loadAddressId: 'L1',
      unloadAddressId: 'U0',
      waybillMode: 2,
    });
  });

  test('includes the drivers of each vehicle if several are dispatched, and then needs no other data', () => {
    const cars = [car('1', { driver }), car('2', { type: 3, driver: driver.slice(2) })];
    const request = ask({ cur: 1, orderMode: 2, checkListClick: cars }, { drivers: { 1: ['d3'], 2: ['d3'] } });
    expect(request).toMatchObject({
      carInfoList: [
        { carNo: '云A0001', driverList: [{ id: 'd3' }] },
        { carNo: '云A0002', driverList: [{ id: 'd3' }] },
      ],
    });
    expect(request).not.toHaveProperty('waybillMode');
  });
});

describe('an edited order', () => {
  const complete: OrderForm = {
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
  test.each<[string, Partial<OrderForm>]>([
    ['', {}],
    ['', { orderMode: 2, vehicleType: [], vehicleLength: null }],
    ['', { deductibleMode: 3, lossesAmount: 100 }],
    ['装货地址不能为空', { loadAddress: [{ province: '云南省' }, { province: '' }], weight: '' }],
    ['请选择完整的用车需求', { vehicleLength: [] }],
    ['请选择完整的货物信息', { consignorType: undefined }],
    ['发货量不能为空', { weight: 0 }],
    ['损耗单位不能为空', { lossesAmount: 100 }],
  ])('is checked for missing data (error message: "%s")', (missing, fields) =>
    expect(missingInOrder({ ...complete, ...fields })).toBe(missing),
  );

  test.each([
    ['loses its contract if the user selects another customer', '3001', { id: '3002' }, ''],
    ['keeps its contract if the user selects the current customer again', '3001', { id: '3001' }, 'HT1'],
    ['loses its contract if the user removes the customer', '3001', {}, ''],
    ['keeps its contract if the user selects a customer for the first time', '', { id: '3002' }, 'HT1'],
  ])('%s', (_, custId, customer, contractNo) => {
    const followerVOList = [{ name: '周海波' }];
    const first = { ...complete, custId, contractNo: 'HT1', sourceId: 'S1', followerVOList: [{ name: '孙丽' }] };
    const sourceId = contractNo && 'S1';
    // The contacts are always those of the selected customer.
    expect(customerFields(first, { ...customer, followerVOList })).toMatchObject({
      contractNo,
      sourceId,
      followerVOList,
    });
  });

  test('cannot have a date that is more than a day in the past', () => {
    const now = new Date('2026-12-23T12:00:00').getTime();
    expect(isBeforeToday('2026-12-22T13:00:00', now)).toBe(false);
    expect(isBeforeToday('2026-12-22T11:00:00', now)).toBe(true);
  });
});
