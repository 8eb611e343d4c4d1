import dayjs from 'dayjs';

import { ago, roundToCents, roundToThreeDecimals, type Row, type Source, type Waybill } from './data';
import { createSource } from './sourceSamples';
import { createWaybillSamples, deliveryCosts } from './waybillSamples';

/** Vehicles and drivers that only appear in this file, so that no other sample driver gets more waybills. */
const vehicles = [
  ['云AK6620', '周德顺', '13888450061'],
  ['云AR3375', '李发科', '13888450062'],
  ['云AB7718', '杨学明', '13888450063'],
  ['云AH2096', '寸守忠', '13888450064'],
  ['云AT5153', '岩温罕', '13888450065'],
];

type WaybillSample = { status: number; ageHours: number; overrides?: Row };
const refundedDeposit = { depositStatus: { code: 2, name: '已退还' }, refundTime: ago(31) };
/** The state and age of each vehicle's waybill. All these vehicles transport cement to 大理, for source 5111 below. */
const waybillSamples: WaybillSample[] = [
  { status: 2, ageHours: 11 },
  { status: 3, ageHours: 26 },
  {
    status: 3,
    ageHours: 33,
    overrides: { receiptState: { code: 3, name: '已拒绝' }, receiptVerifyRemark: '卸货单缺少签字。' },
  },
  { status: 4, ageHours: 58, overrides: refundedDeposit },
  { status: 4, ageHours: 82 },
];

/** Waybills of 顺达物流 for the sources below. */
export function createCarriedWaybillSamples(): Waybill[] {
  const template = createWaybillSamples().find(({ transportId }) => transportId === '7001');
  return waybillSamples.map(({ status, ageHours, overrides }, index) => {
    const id = String(7401 + index);
    const [carNo, driverName, driverMobile] = vehicles[index];
    const weight = roundToThreeDecimals(31.5 + index * 0.2);
    return {
      ...(template as Waybill),
      transportId: id,
      waybillId: `w${id}`,
      transportNo: `YD${dayjs(ago(ageHours)).format('YYYYMMDD')}00${id}`,
      sourceId: '5111',
      createTime: ago(ageHours),
      loadingBeginTime: ago(ageHours - 6),
      loadingEndTime: ago(ageHours - 8),
      limitDeliveryTime: ago(ageHours - 34),
      status,
      loadingStatus: status < 2 ? 1 : 2,
      receiptState: status < 3 ? { code: 1 } : status === 3 ? { code: 2 } : { code: 4 },
      carCooperationType: 1 + (index % 3),
      driverId: `d${id}`,
      carNo,
      driverName,
      driverMobile,
      trailerCarNo: '',
      weight,
      costList: status < 3 ? [] : deliveryCosts,
      freightConsignorPer: 118,
      totalFeightFee: roundToCents(weight * 118), // sic
      ...overrides,
    };
  });
}

/** The publisher: a colleague of the sample cargo owner, so that the owner's own list stays short. */
const publisher = { enterpriseId: '2002', createrId: '10009', createrName: '何静', createMobile: '13800000009' };

/** Sources that have all the vehicles they need: one in progress, one forwarded to drivers, one finished. */
export const createCarriedSourceSamples = (): Source[] => [
  createSource(
    5111,
    {
      publisher,
      from: ['cement'],
      to: ['dali'],
      goods: ['g1', '水泥', '袋装', 192],
      price: 118,
      carCount: 6,
      ageHours: 90,
    },
    {
      deposit: 200,
      servicefeePayer: 2,
      carNums: [{ assignType: 2, carQuota: 6, cars: [], enterpriseId: '2001', enterpriseName: '顺达物流有限公司' }],
      registeredCars: ['云AD5821', ...vehicles.map(([carNo]) => carNo)].map((carNo) => ({
        carNo,
        enterpriseId: '2001',
      })),
    },
  ),
  createSource(
    5112,
    {
      publisher,
      from: ['xiangyun'],
      to: ['yard'],
      goods: ['g4', '苹果', '纸箱', 30],
      price: 150,
      carCount: 1,
      ageHours: 93,
    },
    {
      registeredCars: [{ carNo: '云AD5821', enterpriseId: '2001' }],
      forwardingPrices: { 2001: { driverJmPer: 142, driverLsPer: 138, driverOriginalPer: 140 } },
    },
  ),
  createSource(
    5113,
    {
      publisher,
      from: ['steel'],
      to: ['ruili'],
      goods: ['g2', '钢材', '捆装', 64],
      price: 236,
      carCount: 2,
      ageHours: 430,
    },
    {
      status: 1,
      orderStartTime: ago(428),
      orderEndTime: ago(140),
      registeredCars: [
        { carNo: '云AF9036', enterpriseId: '2001' },
        { carNo: '云AF9036', enterpriseId: '2001' },
      ],
    },
  ),
];

const sourceIdsByWaybill: Record<string, string | undefined> = {
  7001: '5111',
  7002: '5112',
  7011: '5113',
  7017: '5113',
};

/** The freight payment for the waybills of source 5113. */
const freightPayment = { id: '9101', time: ago(96), pictures: 'photo_transfer_blue' };

/** Links waybills from other files to their cargo sources in this file. */
export const linkToSources = (waybills: Waybill[]) =>
  waybills.map((waybill) => {
    const sourceId = waybill.sourceId ?? sourceIdsByWaybill[waybill.transportId];
    const publisherFields = sourceId && { businessName: publisher.createrName, businessMobile: publisher.createMobile };
    return { ...waybill, ...publisherFields, sourceId, freightBill: sourceId === '5113' ? freightPayment : undefined };
  });
