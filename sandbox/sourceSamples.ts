/*
 * Builds the cargo sources that the sandbox starts with. `createSource` combines a short sample
 * with the publisher's fields and common defaults, and the overrides then turn it into a special
 * case. Times are calculated from the current moment, so the samples stay recent and their order
 * periods stay open whenever the data is created.
 */
import dayjs from 'dayjs';

import { accounts } from './accounts';
import { ago, type Row, type Source } from './data';
import { createStop, type PlaceKey } from './waybillSamples';

/**
 * With 2 and '23:59:59' this gives the end of the day after tomorrow. The fixed-width format lets
 * the source lists compare such times as plain strings.
 */
const timeAfterDays = (days: number, time: string) => `${dayjs().add(days, 'day').format('YYYY-MM-DD')} ${time}`;

/**
 * The ids must agree with the options in `sources.ts`, which numbers its names by position: 冷藏 is
 * fourth there, hence 't4'. Filters compare ids, not names.
 */
const truckTypes = [
  { truckTypeId: 't1', name: '平板' },
  { truckTypeId: 't2', name: '高栏' },
  { truckTypeId: 't3', name: '厢式' },
  { truckTypeId: 't4', name: '冷藏' },
];
/**
 * These ids skip numbers because they follow the longer list of options, where 9.6米 is fourth and
 * 13米 is sixth.
 */
const truckLengths = [
  { truckLengthId: 'l4', name: '9.6米' },
  { truckLengthId: 'l6', name: '13米' },
  { truckLengthId: 'l7', name: '13.7米' },
];

/**
 * The keys of this object also define the type of a sample's publisher, so the other publishers
 * need the same keys.
 */
const owner = { enterpriseId: '2002', createrId: '10003', createrName: '陈志远', createMobile: accounts.owner.mobile };
const carrier = {
  enterpriseId: '2001',
  createrId: '10002',
  createrName: '王敏',
  createMobile: accounts.enterprise.mobile,
};
const partner = { enterpriseId: '2003', createrId: '10006', createrName: '孙丽', createMobile: '13800000006' };

/**
 * The type id follows the same numbering as the goods options, for example 'g2' for 钢材. The weight
 * is in tons unless an override changes the unit.
 */
type Goods = [goodsTypeId: string, goodsTypeName: string, packagingTypeName: string, weight: number];
type SourceSample = {
  publisher: Record<keyof typeof owner, string>;
  from: PlaceKey[];
  to: PlaceKey[];
  goods: Goods;
  /**
   * Counted per `freightUnit`: per ton by default, or for a whole trip, as with the 5200 of source
   * 5107. It is 0 where `pricingType` is 2.
   */
  price: number;
  /**
   * Fills both the quota of the source and that of its default carrier row. Overriding `carNums`
   * changes only the row: source 5105 keeps a quota of 2 while its single row has 1.
   */
  carCount: number;
  /**
   * Sets `createTime` and also the date inside `sourceNo`, so the two agree.
   */
  ageHours: number;
};

/** Returns a source as the publishing form sends it, together with the fields that the platform adds. */
export function createSource(
  id: number,
  { publisher, from, to, goods, price, carCount, ageHours }: SourceSample,
  overrides: Row = {},
): Source {
  // Type 1 marks a loading place and 2 an unloading place. Loading places come first, because the
  // route is shown from the first loading place to the last unloading place. For source 5105 the
  // order is cement, yard, dali, with `sort` running from 0 to 2.
  const places = [...from.map((placeKey) => [placeKey, 1] as const), ...to.map((placeKey) => [placeKey, 2] as const)];
  const [goodsTypeId, goodsTypeName, packagingTypeName, weight] = goods;
  // The overrides are spread last and replace whole fields, so an override of `carNums` must
  // supply complete rows. The default row has an empty `enterpriseId`, which opens the source to
  // every company. The number ends with the id less 5090: 5101 gives '0011'.
  return {
    id: String(id),
    sourceNo: `HY${dayjs(ago(ageHours)).format('YYYYMMDD')}00${id - 5090}`,
    ...publisher,
    createTime: ago(ageHours),
    status: 4,
    registeredCars: [],
    orderSourceAddressRespons: places.map(([placeKey, type], sort) => ({
      ...createStop(placeKey, type, sort + 1),
      sort,
    })),
    carQuota: carCount,
    carNums: [{ assignType: 1, carQuota: carCount, cars: [], enterpriseId: '', enterpriseName: '' }],
    truckTypeRequests: truckTypes.slice(0, 2),
    truckLengthRequests: truckLengths.slice(1),
    goodsTypeId,
    goodsTypeName,
    packagingTypeId: `p-${goodsTypeId}`,
    packagingTypeName,
    weight,
    weightUnit: 'ton',
    freightUnit: 'ton',
    freightConsignorPer: price,
    pricingType: 1,
    orderStartTime: timeAfterDays(0, '00:00:00'),
    orderEndTime: timeAfterDays(2, '23:59:59'),
    loadType: '一装一卸',
    isTax: 1,
    isWeighing: 1,
    needReceipt: 1,
    servicefeePayer: 1,
    publishType: 2,
    sourceType: 1,
    isOpenElectronicFence: 0,
    electronicFenceRadius: '',
    oilCardAmount: '',
    oilCardAmountType: 2,
    deposit: '',
    remark: '',
    ...overrides,
  };
}

/**
 * Cargo sources of three publishers: open, almost full, full, with a price that is agreed by phone, with a geofence,
 * with a deposit, and ended.
 */
export const createSourceSamples = (): Source[] => [
  createSource(
    5101,
    {
      publisher: owner,
      from: ['cement'],
      to: ['dali'],
      goods: ['g1', '水泥', '袋装', 320],
      price: 118,
      carCount: 10,
      ageHours: 0.4,
    },
    { oilCardAmount: 30, remark: '进厂需戴安全帽，司机自带篷布。' },
  ),
  createSource(
    5102,
    {
      publisher: owner,
      from: ['steel'],
      to: ['ruili'],
      goods: ['g2', '钢材', '捆装', 120],
      price: 236,
      carCount: 4,
      ageHours: 4,
    },
    { orderEndTime: timeAfterDays(0, '23:59:59'), deposit: 200 },
  ),
  createSource(
    5103,
    {
      publisher: carrier,
      from: ['yard'],
      to: ['chuxiong'],
      goods: ['g3', '石膏', '散装', 96.5],
      price: 62,
      carCount: 3,
      ageHours: 9,
    },
    {
      isOpenElectronicFence: 1,
      electronicFenceRadius: 5,
    },
  ),
  createSource(
    5104,
    {
      publisher: partner,
      from: ['xiangyun'],
      to: ['yard'],
      goods: ['g4', '果蔬', '纸箱', 18],
      price: 0,
      carCount: 1,
      ageHours: 13,
    },
    { pricingType: 2, truckTypeRequests: truckTypes.slice(3), truckLengthRequests: truckLengths.slice(0, 1) },
  ),
  createSource(
    5105,
    {
      publisher: owner,
      from: ['cement', 'yard'],
      to: ['dali'],
      goods: ['g1', '水泥', '散装', 64],
      price: 126,
      carCount: 2,
      ageHours: 20,
    },
    {
      loadType: '两装一卸',
      carNums: [
        { assignType: 3, carQuota: 1, cars: ['云AD5821'], enterpriseId: '2001', enterpriseName: '顺达物流有限公司' },
      ],
    },
  ),
  createSource(
    5106,
    {
      publisher: owner,
      from: ['steel'],
      to: ['chuxiong'],
      goods: ['g2', '钢材', '捆装', 32],
      price: 62,
      carCount: 1,
      ageHours: 26,
    },
    { registeredCars: [{ carNo: '云L27743', enterpriseId: '2003' }] },
  ),
  createSource(
    5107,
    {
      publisher: partner,
      from: ['chuxiong'],
      to: ['ruili'],
      goods: ['g5', '饲料', '袋装', 60],
      price: 5200,
      carCount: 2,
      ageHours: 30,
    },
    {
      weightUnit: 'ton',
      freightUnit: 'Trip',
      orderStartTime: timeAfterDays(1, '00:00:00'),
      orderEndTime: timeAfterDays(4, '23:59:59'),
    },
  ),
  createSource(
    5108,
    {
      publisher: owner,
      from: ['yard'],
      to: ['dali'],
      goods: ['g3', '石膏', '散装', 30],
      price: 97,
      carCount: 1,
      ageHours: 50,
    },
    { status: 2 },
  ),
  createSource(
    5109,
    {
      publisher: carrier,
      from: ['steel'],
      to: ['dali'],
      goods: ['g2', '钢材', '捆装', 64],
      price: 132,
      carCount: 2,
      ageHours: 120,
    },
    { status: 6 },
  ),
];
