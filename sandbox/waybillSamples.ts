/*
 * Builds the sample waybills from short descriptions, with times relative to the moment of the
 * call. `createWaybill` lays the fields on top of each other: defaults and derived values first,
 * then the cargo owner, the vehicle with its driver, and finally the overrides, so a later layer
 * wins. Places, prices and vehicles are looked up by key in the tables above it. The stops, prices
 * and delivery costs are exported, so changes to them reach beyond these waybills.
 */
import dayjs from 'dayjs';

import { accounts } from './accounts';
import { ago, type Row, type Waybill } from './data';
import { partnerVehicles } from './partnerVehicles';

/**
 * Times in this format sort as text in the order of time.
 */
const timeFormat = 'YYYY-MM-DD HH:mm:ss';
/**
 * Rounds down to the full hour: at 14:35, an argument of 10 gives 00:00 of the next day. Negative
 * arguments give times in the past.
 */
const hoursFromNow = (hours: number) => dayjs().add(hours, 'hour').startOf('hour').format(timeFormat);

/** Returns the fields of a waybill that describe a partner's vehicle and its driver. */
function partnerFieldsOf(plate: string) {
  // The plate must exist in `partnerVehicles`. The table below calls this while the module loads,
  // so an unknown plate would make the import fail.
  const { carNo, trailerCarNo, trailerType, trailerLength, driver } = partnerVehicles.find(
    (vehicle) => vehicle.carNo === plate,
  )!;
  // The cooperation type 2 replaces the default 3 of `createWaybill`, because the vehicle's fields
  // are spread after the defaults.
  return {
    carNo,
    trailerCarNo,
    trailerCarType: `${trailerType}半挂`,
    trailercarLength: trailerLength,
    carCooperationType: 2,
    driverId: driver.id,
    driverName: driver.name,
    driverMobile: driver.mobile,
  };
}

const flatbedTrailer = { trailerCarType: '平板半挂', trailercarLength: '13米' };
/** Each vehicle and its driver. Nobody can transport two loads at once, so each has at most one waybill in transit. */
const vehicles = {
  li: {
    driverId: '10001',
    driverName: '李建国',
    driverMobile: accounts.driver.mobile,
    carNo: '云AD5821',
    trailerCarNo: '云A3127挂',
    ...flatbedTrailer,
  },
  zhao: {
    driverId: '10005',
    driverName: '赵国强',
    driverMobile: '13800000005',
    carNo: '云AF9036',
    trailerCarNo: '云A6630挂',
    ...flatbedTrailer,
  },
  pu: partnerFieldsOf('云A80365'),
  yan: partnerFieldsOf('云N33086'),
  zhang: partnerFieldsOf('云AC2907'),
};

/** Region codes, names and coordinates of all places in the sample data. */
const places = {
  cement: ['昆明市', '530100', '西山区', '530112', '云岭水泥一厂', '海口工业园区海湖路18号', 24.79, 102.58],
  yard: ['昆明市', '530100', '官渡区', '530111', '昆明东站货场', '大板桥街道货场路6号', 25.03, 102.87],
  steel: ['昆明市', '530100', '安宁市', '530181', '草铺街道钢材市场', '草铺街道钢城大道102号', 24.93, 102.39],
  dali: [
    '大理白族自治州',
    '532900',
    '大理市',
    '532901',
    '凤仪镇华营物流园3号库',
    '凤仪镇华营物流园3号库',
    25.58,
    100.31,
  ],
  xiangyun: ['大理白族自治州', '532900', '祥云县', '532923', '', '祥城镇龙溪果蔬市场', 25.48, 100.56],
  ruili: ['德宏傣族景颇族自治州', '533100', '瑞丽市', '533102', '瑞丽口岸货场', '姐告边贸区国门大道', 23.98, 97.88],
  chuxiong: ['楚雄彝族自治州', '532300', '楚雄市', '532301', '东瓜镇公铁联运站', '东瓜镇彝海公铁联运站', 25.07, 101.5],
} as const;
/**
 * Derived from the table, so a new place also needs an entry in `pricesByDestination` before the
 * code compiles.
 */
export type PlaceKey = keyof typeof places;

/**
 * The last entry is blank on purpose of coverage: the third stop of a waybill has no contact.
 */
const contacts = [
  { linkMan: '周海波', linkMobile: '13987650011' },
  { linkMan: '段玉梅', linkMobile: '13987650022' },
  { linkMan: '', linkMobile: '' },
];

/**
 * Type 1 is a stop for loading and 2 one for unloading. `sort` starts at 1, and the contact is
 * chosen with it: 1, 2 and 3 take the three entries in turn, and 4 starts again with the first.
 */
export const createStop = (placeKey: PlaceKey, type: 1 | 2, sort: number): Row => {
  // Taken by position, so the entries of `places` must keep this order.
  const [city, cityId, district, districtId, addressAlias, addressDetails, lat, lgt] = places[placeKey];
  // `id` contains the position and differs between the stops of a waybill. `addressId` depends on
  // the place alone and is the same wherever the place appears.
  return {
    id: `${placeKey}-${sort}`,
    addressId: `a-${placeKey}`,
    type,
    sort,
    province: '云南省',
    provinceId: '530000',
    city,
    cityId,
    district,
    districtId,
    addressAlias,
    addressDetails,
    lat,
    lgt,
    ...contacts[(sort - 1) % contacts.length],
    // Sample waybills are relative to the time when the sandbox starts, so these places are always open.
    loadingStartTime: '00:00',
    loadingEndTime: '23:59',
    operation: 1,
  };
};

/** The prices per ton for the cargo owner and for the driver, by destination. */
export const pricesByDestination: Record<PlaceKey, [consignorPrice: number, driverPrice: number]> = {
  cement: [24, 20],
  yard: [70, 62],
  steel: [70, 62],
  chuxiong: [70, 62],
  xiangyun: [116, 108],
  dali: [126, 118],
  ruili: [248, 236],
};

type WaybillSample = {
  driver: keyof typeof vehicles;
  /**
   * From 0 to 5: waiting for acceptance, waiting for loading, in transit, delivered, finished and
   * voided.
   */
  status: number;
  /**
   * Types 3 and 4 come from a cargo source, 1 and 2 don't.
   */
  type: number;
  from: PlaceKey[];
  /**
   * The first destination sets the prices.
   */
  to: PlaceKey[];
  goods: [name: string, packing: string];
  /**
   * Hours since the waybill was created. The planned times move along with it, so an old sample
   * also has old loading and delivery times.
   */
  ageHours: number;
};

const owner = {
  custId: '2002',
  custName: '云岭建材贸易有限公司',
  custType: 2,
  businessName: '陈志远',
  businessMobile: accounts.owner.mobile,
};

/**
 * Amounts that are added to the driver's freight after the delivery. Negative ones are deducted. The weights in
 * `receiptSamples.ts` show the loss of 0.3 tons: 0.2 tons are tolerated, and a ton costs ¥380.
 */
export const deliveryCosts = [
  { costTypeName: '过磅费', amount: 20 },
  { costTypeName: '货损扣款', amount: -38 },
];

/**
 * `overrides` replace finished fields, and nothing is calculated again from them. Waybill 7002
 * changes the weight to 30 and the price to 150, so it also has to give the total of 4500.
 */
function createWaybill(
  id: number,
  { driver, status, type, from, to, goods, ageHours }: WaybillSample,
  overrides: Row = {},
): Waybill {
  // Loading stops come before unloading stops, and their index becomes `sort`. Waybill 7003 loads
  // at two places and unloads at one, which gives the types 1, 1, 2 and the positions 1, 2, 3.
  const stops = [...from.map((placeKey) => [placeKey, 1] as const), ...to.map((placeKey) => [placeKey, 2] as const)];
  const isFromSource = type > 2;
  // For Dali these are 126 and 118. A waybill from an order keeps both, and one from a source uses
  // 118 twice.
  const [orderPrice, driverPrice] = pricesByDestination[to[0]];
  // A cargo source has the same price for the cargo owner and the driver.
  const consignorPrice = isFromSource ? driverPrice : orderPrice;
  // Several fields follow from the status. Below 2 the load isn't on the vehicle yet, and below 3
  // there are no delivery costs. The receipt code is 1 before delivery, 2 at status 3 and 4 after
  // that, so code 3, a rejected receipt, has to come from `overrides`. The number ends in the id
  // less 6984: 7002 gives 00018. Loading is planned from 10 to 14 hours after creation and
  // delivery by 34 hours, so at an age of 44 hours these lie 34, 30 and 10 hours back. At 126 per
  // ton, 32 tons cost 4032.
  return {
    transportId: String(id),
    waybillId: `w${id}`,
    transportNo: `YD${dayjs(ago(ageHours)).format('YYYYMMDD')}000${id - 6984}`,
    orderNo: '',
    createEnterpriseId: '2001',
    enterpriseName: '顺达物流有限公司',
    createrName: id % 2 ? '王敏' : '孙丽',
    createrId: id % 2 ? '10002' : '10006',
    createTime: ago(ageHours),
    status,
    driverStatus: status ? { code: 2, name: '已接单' } : { code: 1, name: '待接单' },
    loadingStatus: status < 2 ? 1 : 2,
    waybillType: type,
    waybillTypeFlag: isFromSource ? 2 : 1,
    receiptState: { code: status < 3 ? 1 : status === 3 ? 2 : 4 },
    carCooperationType: 3,
    roads: stops.map(([placeKey, stopType], index) => createStop(placeKey, stopType, index + 1)),
    loadingBeginTime: hoursFromNow(10 - ageHours),
    loadingEndTime: hoursFromNow(14 - ageHours),
    limitDeliveryTime: hoursFromNow(34 - ageHours),
    roadId: '',
    roadName: '',
    standardFillWay: { name: '输入油耗', value: 1 },
    standardOilConsumption: 32.5,
    standardTimeInterval: 8,
    goodsName: goods[0],
    packageName: goods[1],
    weight: 32,
    pricingType: 1,
    freightConsignorPer: consignorPrice,
    freightDriverPer: driverPrice,
    freightUnit: 'ton',
    totalFeightFee: 32 * consignorPrice, // sic
    costList: status < 3 ? [] : deliveryCosts,
    isTax: { code: 1, name: '含税' },
    oilCardAmount: 30,
    oilCardAmountType: { code: 2, name: '比例' },
    oilCardMoney: 30,
    goodsCostMoney: 0,
    messageCost: '',
    deductibleMode: 1,
    deductibleNum: 0.2,
    deductibleUnit: 'ton',
    lossesAmount: 380,
    lossesUnit: 'ton',
    deposit: isFromSource ? 200 : 0,
    depositStatus: isFromSource ? { code: 1, name: '已支付' } : null,
    servicePercentStr: isFromSource ? '3%' : '',
    servicefeePayer: isFromSource ? { code: 1, name: '托运方' } : null,
    orderMode: 1,
    remark: '',
    ...owner,
    ...vehicles[driver],
    ...overrides,
  };
}

/**
 * The annotation is needed because a plain array of texts wouldn't fit the pair that `goods`
 * expects.
 */
const cement: [string, string] = ['水泥', '袋装'];
const steel: [string, string] = ['螺纹钢', '捆装'];

/** Waybills of one company in every state and of every type, with the fields that its drivers and dispatchers see. */
export const createWaybillSamples = (): Waybill[] => [
  createWaybill(
    7002,
    { driver: 'li', status: 0, type: 3, from: ['xiangyun'], to: ['yard'], goods: ['苹果', '纸箱'], ageHours: 1 },
    {
      // The driver's way back from the destination of waybill 7001.
      loadingBeginTime: hoursFromNow(30),
      loadingEndTime: hoursFromNow(34),
      limitDeliveryTime: hoursFromNow(54),
      waybillTypeFlag: 1,
      weight: 30,
      freightConsignorPer: 150,
      freightDriverPer: 142,
      totalFeightFee: 4500, // sic
      oilCardAmount: '',
      oilCardAmountType: null,
      oilCardMoney: '',
      standardOilConsumption: '',
      deposit: 0,
      depositStatus: null,
    },
  ),
  createWaybill(
    7003,
    { driver: 'zhao', status: 1, type: 1, from: ['steel', 'yard'], to: ['ruili'], goods: steel, ageHours: 3 },
    {
      remark: '进厂需穿反光背心，提前一小时联系仓库。',
      copilotName: accounts.driverWithoutCar.name,
      copilotMobile: accounts.driverWithoutCar.mobile,
      roadId: '9001',
      roadName: '昆明—瑞丽',
      mileage: 742,
      standardFillWay: { name: '选择路线并输入油耗', value: 2 },
    },
  ),
  createWaybill(
    7001,
    { driver: 'li', status: 1, type: 3, from: ['cement'], to: ['dali'], goods: cement, ageHours: 7 },
    { servicefeePayer: { code: 2, name: '承运方' } },
  ),
  createWaybill(7004, {
    driver: 'pu',
    status: 2,
    type: 1,
    from: ['cement'],
    to: ['dali'],
    goods: cement,
    ageHours: 14,
  }),
  createWaybill(
    7005,
    { driver: 'li', status: 3, type: 1, from: ['cement'], to: ['dali'], goods: cement, ageHours: 44 },
    { receiptState: { code: 3, name: '已拒绝' }, receiptVerifyRemark: '装货单照片不清晰，请重新上传。' },
  ),
  createWaybill(
    7020,
    { driver: 'zhao', status: 3, type: 1, from: ['steel'], to: ['dali'], goods: steel, ageHours: 62 },
    { receiptState: { code: 3, name: '已拒绝' }, receiptVerifyRemark: '卸货磅单看不清，请重拍。' },
  ),
  createWaybill(7006, {
    driver: 'zhao',
    status: 3,
    type: 4,
    from: ['chuxiong'],
    to: ['yard'],
    goods: steel,
    ageHours: 50,
  }),
  createWaybill(
    7007,
    { driver: 'yan', status: 2, type: 2, from: ['yard'], to: ['cement'], goods: ['石膏', '散装'], ageHours: 1.7 },
    { freightUnit: 'Trip', freightConsignorPer: 380, freightDriverPer: 350, totalFeightFee: 380, loadingBeginTime: '' },
  ),
  createWaybill(
    7008,
    { driver: 'li', status: 4, type: 1, from: ['steel'], to: ['ruili'], goods: steel, ageHours: 120 },
    { limitDeliveryTime: hoursFromNow(-100) }, // The goods arrived an hour later.
  ),
  createWaybill(
    7009,
    { driver: 'zhang', status: 1, type: 1, from: ['steel'], to: ['chuxiong'], goods: steel, ageHours: 6 },
    { orderMode: 2 },
  ),
  createWaybill(7010, {
    driver: 'li',
    status: 5,
    type: 1,
    from: ['cement'],
    to: ['chuxiong'],
    goods: cement,
    ageHours: 150,
  }),
  ...Array.from({ length: 9 }, (_, index) =>
    createWaybill(7011 + index, {
      // Vehicle 云AD5821 broke down with waybill 7014, and 云AF9036 took over the load.
      driver: index % 2 && index !== 3 ? 'li' : 'zhao',
      status: 4,
      type: index % 3 ? 1 : 3,
      from: [index % 2 ? 'cement' : 'steel'],
      to: [index % 3 ? 'dali' : 'ruili'],
      goods: index % 2 ? cement : steel,
      ageHours: 170 + index * 41,
    }),
  ),
];
