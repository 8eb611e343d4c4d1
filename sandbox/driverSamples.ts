import dayjs from 'dayjs';

import { accounts, loginPassword } from './accounts';
import { ago, type Car, type Data, now, type Person, type Row, type Samples, type Waybill } from './data';
import { createStop } from './waybillSamples';

const timeFormat = 'YYYY-MM-DD HH:mm:ss';
const hoursFromNow = (hours: number) => dayjs().add(hours, 'hour').startOf('hour').format(timeFormat);

type DriverSample = {
  accountName: keyof typeof accounts;
  person?: Partial<Person>;
  /**
   * The certification of the driver's vehicle: 0 = the driver has no vehicle, 1 = under review, 2 = passed, 3 =
   * rejected.
   */
  carState?: number;
};

/**
 * One driver for each reason that can keep a driver from getting the next waybill, and one driver with waybills of all
 * kinds.
 */
const drivers: DriverSample[] = [
  { accountName: 'driverUnverified', person: { isRealName: false } },
  { accountName: 'driverInReview', person: { certificationState: 1 } },
  { accountName: 'driverRefused', person: { certificationState: 3 } },
  { accountName: 'driverUncertified', person: { certificationState: 0 } },
  { accountName: 'driverWithoutCar', carState: 0 },
  { accountName: 'driverCarInReview', carState: 1 },
  { accountName: 'driverCarRefused', carState: 3 },
  { accountName: 'driverQueued' },
  { accountName: 'driverIdle' },
  { accountName: 'driverBusy' },
];

const userIdOf = (index: number) => String(10101 + index);
const plateOf = (index: number) => `云AK60${10 + index}`;
const enterpriseId = '2001';
const busyDriverIndex = drivers.length - 1;
const busyDriverTrailer = '云A8042挂';

const acceptedState = { code: 2, name: '已接单' };
/** The company that published the sources and pays for them. */
const publisher = { custId: '2003', custName: '滇西恒通运输有限公司' };
const customer = { custId: '3002', custName: '何永昌' };
const containerFields = { waybillType: 4, goodsName: '磷肥', packageName: '集装箱' };
/**
 * `loadingStatus` is the next report that is due: 1 = loading, 2 = unloading, 5 = container pick-up, 6 = container
 * take-over, 7 = container return. `loadingHours` says in how many hours the truck is loaded. It transports one load
 * after the other.
 */
const waybillSamples: (Row & { status: number; loadingHours: number })[] = [
  { ...containerFields, status: 0, loadingStatus: 5, loadingHours: 98, driverStatus: { code: 1, name: '待接单' } },
  {
    waybillType: 3,
    waybillTypeFlag: 2,
    status: 1,
    loadingStatus: 1,
    loadingHours: 10,
    goodsName: '砂石',
    packageName: '散装',
  },
  {
    waybillType: 1,
    status: 1,
    loadingStatus: 1,
    loadingHours: 26,
    isTax: { code: 0, name: '不含税' },
    oilCardAmount: 800,
  },
  // The freight was agreed by phone.
  { waybillType: 3, status: 1, loadingStatus: 1, loadingHours: 50, pricingType: 2, totalFeightFee: 0 }, // sic
  { ...containerFields, status: 1, loadingStatus: 5, loadingHours: 74 },
  { ...containerFields, status: 2, loadingStatus: 7, loadingHours: -6 },
  { waybillType: 2, status: 3, loadingHours: -26 },
  { waybillType: 1, status: 3, loadingHours: -50 },
  { ...containerFields, status: 4, loadingHours: -98 },
];

function createWaybill({ loadingHours, ...fields }: (typeof waybillSamples)[number], index: number): Waybill {
  const ageHours = Math.max(index + 1, 8 - loadingHours) + 0.4;
  return {
    transportId: String(7901 + index),
    waybillId: `w${7901 + index}`,
    transportNo: `YD${dayjs(ago(ageHours)).format('YYYYMMDD')}0079${index}`,
    driverId: userIdOf(busyDriverIndex),
    driverName: accounts.driverBusy.name,
    driverMobile: accounts.driverBusy.mobile,
    driverStatus: acceptedState,
    createEnterpriseId: enterpriseId,
    enterpriseName: '顺达物流有限公司',
    createTime: ago(ageHours),
    carNo: plateOf(busyDriverIndex),
    trailerCarNo: busyDriverTrailer,
    carCooperationType: 1,
    roads: [createStop(fields.goodsName ? 'yard' : 'cement', 1, 1), createStop('chuxiong', 2, 2)],
    loadingBeginTime: hoursFromNow(loadingHours),
    limitDeliveryTime: hoursFromNow(loadingHours + 12),
    standardOilConsumption: 31.8,
    goodsName: '水泥',
    packageName: '袋装',
    pricingType: 1,
    freightConsignorPer: 62,
    freightDriverPer: 62,
    freightUnit: 'ton',
    weight: 32,
    totalFeightFee: 1984, // sic
    receiptState: { code: fields.status < 3 ? 1 : fields.status === 3 ? 2 : 4 },
    isTax: { code: 1, name: '含税' },
    oilCardAmountType: { code: 1, name: '金额' },
    ...(Number(fields.waybillType) > 2 ? publisher : customer),
    ...fields,
  };
}

/** Gives a waybill to a driver who has just joined a company. */
export function assignFirstWaybill({ data, caller }: { data: Data; caller: Person }, createEnterpriseId: string) {
  const transportId = data.nextId();
  data.waybills.unshift({
    ...createWaybill(waybillSamples[0], 0),
    transportId,
    waybillId: `w${transportId}`,
    transportNo: `YD${dayjs().format('YYYYMMDD')}${transportId}`,
    createEnterpriseId,
    enterpriseName: data.enterprises.find((enterprise) => enterprise.enterpriseId === createEnterpriseId)?.entName,
    driverId: caller.userId,
    driverName: caller.name,
    driverMobile: caller.wholeMobile,
    createTime: now(),
    loadingBeginTime: hoursFromNow(4),
    limitDeliveryTime: hoursFromNow(16),
    carNo: '',
    trailerCarNo: '',
  });
}

/** Drivers of one company, in addition to the people in `samples.ts`. */
export function createDriverSamples(): Pick<Samples, 'people' | 'members' | 'cars' | 'waybills' | 'queuedDriverIds'> {
  const people = drivers.map(({ accountName, person }, index): Person => ({
    userId: userIdOf(index),
    wholeMobile: accounts[accountName].mobile,
    name: accounts[accountName].name,
    password: loginPassword,
    nickName: '',
    avatarId: '',
    sex: '1',
    citizenIdNumber: `53232119900${index}15001X`,
    isRealName: true,
    unionId: '',
    certificationState: 2,
    ...person,
  }));
  const cars = drivers.flatMap(({ carState = 2 }, index): Car[] => {
    // The vehicle under review comes with a trailer, see `certificateSamples.ts`.
    const trailerNo = index === busyDriverIndex ? busyDriverTrailer : carState === 1 ? '云A6015挂' : '';
    const carFields = { carId: String(4101 + index), carNo: plateOf(index), trailerNo, enterpriseId };
    return carState ? [{ ...carFields, driverIds: [userIdOf(index)], certificationState: carState }] : [];
  });
  const queuedDriverId = userIdOf(drivers.findIndex(({ accountName }) => accountName === 'driverQueued'));
  return {
    people,
    members: people.map(({ userId }) => ({
      userId,
      enterpriseId,
      type: 'qyyh',
      platform: 'servicedesk',
      manager: false,
    })),
    cars,
    waybills: waybillSamples.map(createWaybill),
    // The first one has just delivered a load for the company.
    queuedDriverIds: ['d7404', queuedDriverId],
  };
}
