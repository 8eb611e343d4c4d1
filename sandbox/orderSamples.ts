/*
 * Builds the sample transport orders of one company, together with the cargo owners and other
 * fixed data they refer to. createOrder expands each short sample into a full order, taking
 * customer, prices, route and stops from lookup tables and reckoning times back from the moment of
 * building. createOrdersAndLinkWaybills then ties these orders to the waybills it is given. It
 * writes to those waybills as well as returning the orders, so the waybills must be built first.
 */
import dayjs from 'dayjs';

import { accounts } from './accounts';
import { ago, type Order, roundToThreeDecimals, type Row, type Waybill } from './data';
import { createStop, type PlaceKey, pricesByDestination } from './waybillSamples';

/**
 * Counts from the moment of the call, so orders run from yesterday to nine days ahead whenever the
 * samples are built.
 */
const dateAfterDays = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');

/** The cargo owners that the company works for. `isOwnCustomer` marks the customers of the dispatcher 王敏. */
export const cargoOwners: Row[] = [
  ['2002', '云岭建材贸易有限公司', 2, '陈志远', accounts.owner.mobile, true],
  ['3001', '昆明钢铁物资有限公司', 2, '杨雪松', '13888120031', true],
  ['3002', '何永昌', 1, '何永昌', '13708840122', true],
  ['3003', '祥云果蔬合作社', 2, '段玉梅', '13987650022', false],
  ['3004', '瑞丽口岸进出口有限公司', 2, '罗军', '13759210066', false],
].map(([id, name, ownerType, businessName, businessMobile, isOwnCustomer]) => ({
  id,
  name,
  ownerType,
  businessName,
  businessMobile,
  userId: isOwnCustomer ? '10002' : '10006',
  state: 1,
}));

/** The id and the name of the route line to each destination. */
const roadsByDestination: Partial<Record<PlaceKey, [id: string, name: string]>> = {
  dali: ['9002', '昆明—大理'],
  ruili: ['9001', '昆明—瑞丽'],
};

/**
 * What differs between orders, before overrides. customerIndex is a zero-based position in
 * cargoOwners, so reordering that list would reassign orders: 3 means the owner with id 3003. Only
 * the first entry of the to field decides prices and route.
 */
type OrderSample = {
  status: number;
  orderMode?: number;
  customerIndex: number;
  from: PlaceKey[];
  to: PlaceKey[];
  goods: [name: string, packing: string];
  weight: number;
  ageHours: number;
};

/**
 * Expands a sample into a full order. The overrides are spread last, so they win over both
 * defaults and derived values; order 6104 uses this to replace the looked-up prices with 380 and
 * 350 per trip. For id 6101 the order number ends in 000101. 6101 is not a multiple of 3, so its
 * creator is user 10002; 6102 is one, so its creator is 10006.
 */
function createOrder(
  id: number,
  { customerIndex, from, to, goods, weight, ageHours, ...sample }: OrderSample,
  overrides: Row = {},
): Order {
  const owner = cargoOwners[customerIndex];
  // The first destination needs an entry in pricesByDestination, because destructuring a missing
  // one would throw.
  const [consignorPrice, driverPrice] = pricesByDestination[to[0]];
  // Only dali and ruili have a route line, so an order to cement or yard gets an empty id and name
  // instead.
  const [roadId, roadName] = roadsByDestination[to[0]] ?? ['', ''];
  // Stop numbers run on from loading to unloading: order 6102 loads at stops 1 and 2, so it
  // unloads at stop 3. progress starts as the full weight until createOrdersAndLinkWaybills
  // replaces it.
  return {
    orderId: String(id),
    orderNo: `DD${dayjs(ago(ageHours)).format('YYYYMMDD')}000${id - 6000}`,
    waybillNo: `DD${id}`,
    enterpriseId: '2001',
    createTime: ago(ageHours),
    createrId: id % 3 ? '10002' : '10006',
    createrName: id % 3 ? '王敏' : '孙丽',
    updateName: id % 3 ? '王敏' : '孙丽',
    updateTime: ago(ageHours),
    createMobile: id % 3 ? accounts.enterprise.mobile : '13800000006',
    status: sample.status,
    orderMode: sample.orderMode ?? 1,
    custId: owner.id,
    custName: owner.name,
    custType: owner.ownerType,
    consignorType: 1,
    businessName: owner.businessName,
    businessMobile: owner.businessMobile,
    followerVOList: [
      { name: '孙丽', mobile: '13800000006' },
      { name: '王敏', mobile: accounts.enterprise.mobile },
    ],
    loadAddress: from.map((placeKey, index) => createStop(placeKey, 1, index + 1)),
    unLoadAddress: to.map((placeKey, index) => createStop(placeKey, 2, from.length + index + 1)),
    goodsTypeName: goods[0],
    packagingTypeName: goods[1],
    weight,
    progress: weight,
    weightUnit: 'ton',
    orderStartTime: dateAfterDays(-1),
    orderEndTime: dateAfterDays(9),
    freightConsignorPer: consignorPrice,
    freightDriverPer: driverPrice,
    freightCarownerPer: driverPrice,
    freightUnit: 'ton',
    isTax: 1,
    isDaijie: 2,
    oilCardMoney: 30,
    oilCardAmountType: { code: 2, name: '比例' },
    goodsCostMoney: 0,
    messageCost: '',
    deductibleMode: 1,
    deductibleNum: 0.2,
    deductibleUnit: 'ton',
    lossesAmount: 380,
    lossesUnit: 'ton',
    contractNo: 'HT20261108002',
    contractName: '2026年度建材运输合同',
    startAddress: '昆明市',
    endAddress: '大理市',
    goodsName: goods[0],
    weightTotal: 6000,
    vehicleType: [
      { id: '1', name: '平板' },
      { id: '2', name: '高栏' },
    ],
    vehicleLength: [{ id: 'l6', name: '13米' }],
    standardTime: 8,
    roadId,
    roadName,
    operateCost: 1860,
    axisNumber: '',
    expectedCost: '-',
    remark: '',
    ...overrides,
  };
}

/**
 * Typed as a pair because a plain array literal would be inferred as string[], which doesn't fit
 * the goods field.
 */
const cement: [string, string] = ['水泥', '袋装'];
const steel: [string, string] = ['螺纹钢', '捆装'];

/** The waybills of each order. All of them are for the first customer. */
const waybillIdsByOrder: Record<string, string[] | undefined> = {
  6102: ['7003'],
  6103: ['7009'],
  6105: ['7004', '7005'],
  6108: ['7020'],
  6109: ['7008'],
  6110: ['7012'],
  6111: ['7013'],
  6112: ['7016', '7018'],
  6113: ['7015', '7019'],
};

/**
 * Being a function, it gives new order objects on each call. The orders are sorted by rising
 * ageHours, not by id: 6106 follows 6109 because it is 210 hours old and 6109 only 130.
 */
const createOrders = (): Order[] => [
  createOrder(
    6101,
    { status: 0, customerIndex: 0, from: ['cement'], to: ['dali'], goods: cement, weight: 320, ageHours: 1 },
    { remark: '进厂需穿反光背心，提前一小时联系仓库。' },
  ),
  createOrder(
    6102,
    { status: 4, customerIndex: 0, from: ['steel', 'yard'], to: ['ruili'], goods: steel, weight: 128.5, ageHours: 26 },
    { messageCost: 50 },
  ),
  createOrder(
    6103,
    {
      status: 4,
      orderMode: 2,
      customerIndex: 0,
      from: ['steel'],
      to: ['chuxiong'],
      goods: steel,
      weight: 96,
      ageHours: 30,
    },
    { roadId: '', roadName: '', contractNo: '', vehicleType: null },
  ),
  createOrder(
    6104,
    { status: 0, customerIndex: 2, from: ['yard'], to: ['cement'], goods: ['石膏', '散装'], weight: 12, ageHours: 49 },
    {
      weightUnit: 'Trip',
      freightUnit: 'Trip',
      freightConsignorPer: 380,
      freightDriverPer: 350,
      deductibleMode: 3,
      isTax: 2,
    },
  ),
  createOrder(6105, {
    status: 1,
    customerIndex: 0,
    from: ['cement'],
    to: ['dali'],
    goods: cement,
    weight: 64,
    ageHours: 60,
  }),
  createOrder(6108, {
    status: 1,
    customerIndex: 0,
    from: ['steel'],
    to: ['dali'],
    goods: steel,
    weight: 32,
    ageHours: 70,
  }),
  createOrder(6109, {
    status: 1,
    customerIndex: 0,
    from: ['steel'],
    to: ['ruili'],
    goods: steel,
    weight: 32,
    ageHours: 130,
  }),
  createOrder(6106, {
    status: 2,
    customerIndex: 3,
    from: ['xiangyun'],
    to: ['yard'],
    goods: ['苹果', '纸箱'],
    weight: 30,
    ageHours: 210,
  }),
  createOrder(6110, {
    status: 1,
    customerIndex: 0,
    from: ['cement'],
    to: ['dali'],
    goods: cement,
    weight: 32,
    ageHours: 220,
  }),
  createOrder(6111, {
    status: 1,
    customerIndex: 0,
    from: ['steel'],
    to: ['dali'],
    goods: steel,
    weight: 32,
    ageHours: 260,
  }),
  createOrder(6107, {
    status: 3,
    customerIndex: 4,
    from: ['yard'],
    to: ['ruili'],
    goods: steel,
    weight: 60,
    ageHours: 400,
  }),
  createOrder(6112, {
    status: 1,
    customerIndex: 0,
    from: ['cement'],
    to: ['dali'],
    goods: cement,
    weight: 64,
    ageHours: 460,
  }),
  createOrder(6113, {
    status: 1,
    customerIndex: 0,
    from: ['steel'],
    to: ['dali'],
    goods: steel,
    weight: 64,
    ageHours: 500,
  }),
];

/**
 * Returns a company's transport orders in every state. Their dispatched weight is the total weight of their waybills.
 */
export function createOrdersAndLinkWaybills(waybills: Waybill[]): Order[] {
  // progress becomes the order's weight minus the weights of its waybills, so it holds what is
  // left to dispatch. If the two waybills of order 6105 weighed 32 and 30, its 64 would leave 2;
  // order 6101 has no waybills and keeps 320. Rounding removes the binary fractions that repeated
  // subtraction can leave.
  return createOrders().map((order) => {
    // An order without an entry in waybillIdsByOrder gives undefined here, which filter treats as
    // no match.
    const ownWaybills = waybills.filter(({ transportId }) => waybillIdsByOrder[order.orderId]?.includes(transportId));
    // Changes the caller's own waybill objects. The number has to come from the order just built,
    // because it contains the creation date.
    for (const waybill of ownWaybills) waybill.orderNo = order.orderNo;
    return {
      ...order,
      progress: roundToThreeDecimals(
        ownWaybills.reduce((remainingWeight, { weight }) => remainingWeight - Number(weight), order.weight),
      ),
    };
  });
}

/** The company's own trailers. */
export const trailerPlates = ['云A3127挂', '云A2290挂', '云A6630挂', '云A7715挂', '云A8042挂', '云A9156挂'];

export const oilStandards = [
  { id: '1', oilConsumption: 32.5, assessmentContent: '重载,6轴,东风天龙' },
  { id: '2', oilConsumption: 35, assessmentContent: '重载,6轴,解放J6P' },
  { id: '3', oilConsumption: 21.8, assessmentContent: '空驶,6轴' },
  { id: '4', oilConsumption: 27, assessmentContent: '' },
];
