/*
 * Answers a vehicle owner's requests about vehicles, drivers and waybills from the sandbox's data.
 * Access starts from the caller: the vehicles are those whose `ownerId` is the caller, and their
 * plates decide which waybills are visible. The employed drivers are kept apart from the shared
 * data, in a list for each owner that adding a driver changes in place. Assigning a driver to a
 * vehicle depends on that list, so a driver has to be added before being assigned.
 */
import dayjs from 'dayjs';

import { type Car, perSandbox, type Row, type Waybill } from './data';
import { type Call, type Handlers, handlersFor, paginate, refuse } from './handlers';
import { reportedPointsOf } from './receipts';

/** A driver's work status: 1 = working, 2 = on leave, 3 = banned. */
type EmployedDriver = { userId: string; state: number };

/**
 * A function and not a shared map, because the lists are changed later and each call has to build
 * fresh ones.
 */
const createDriverLists = () =>
  new Map<string, EmployedDriver[]>([
    [
      '10041',
      [
        { userId: '10001', state: 1 },
        { userId: '10005', state: 1 },
        { userId: '10010', state: 2 },
        { userId: '10106', state: 3 },
      ],
    ],
  ]);
const driverListsOf = perSandbox(createDriverLists);

/** Returns the drivers whom the caller employs. This is the stored list and not a copy, so changes to it are kept. */
function driversOf({ data, caller }: Call) {
  const driverLists = driverListsOf(data);
  // An owner without a list gets an empty one, which the next line stores. Without that, a driver
  // pushed to it by `addDriver` would be lost after the request.
  const ownDrivers = driverLists.get(caller.userId) ?? [];
  driverLists.set(caller.userId, ownDrivers);
  return ownDrivers;
}

const carsOf = ({ data, caller }: Call) => data.cars.filter(({ ownerId }) => ownerId === caller.userId);
/**
 * Searches only the caller's vehicles, so another owner's vehicle is refused just like one that
 * doesn't exist.
 */
const carOf = (call: Call, id?: string) => carsOf(call).find(({ carId }) => carId === id) ?? refuse('没有这辆车');

/**
 * A waybill belongs to an owner through the plate of the vehicle and not through the driver. Only
 * statuses above 0 and below 5 are visible.
 */
function visibleWaybillsOf(call: Call) {
  const plates = carsOf(call).map(({ carNo }) => carNo);
  return call.data.waybills.filter(({ carNo, status }) => plates.includes(String(carNo)) && status > 0 && status < 5);
}
/**
 * Among the visible waybills, this means status 3 or 4.
 */
const isDelivered = ({ status }: Waybill) => status > 2;
/**
 * `join` turns missing parts into empty text, so a missing stop gives an empty address.
 */
const addressOf = (stop?: Row) => [stop?.city, stop?.district, stop?.addressDetails].join('');

/**
 * Renames the fields for the list and reduces the status to two values: a waybill with status 2
 * gets `transportStatus` 1, one with status 3 gets 2. The first and the last stop become the start
 * and the end; stops between them are left out.
 */
const toListRow = (waybill: Waybill): Row => {
  const { transportId, freightUnit, freightDriverPer, roads, ...otherFields } = waybill;
  const stops = roads as Row[];
  return {
    ...otherFields,
    id: transportId,
    transportStatus: isDelivered(waybill) ? 2 : 1,
    startAddress: addressOf(stops[0]),
    endAddress: addressOf(stops.at(-1)),
    weightUnit: freightUnit,
    amountPer: freightDriverPer,
  };
};

function getWaybillDetail(call: Call) {
  const { data, params } = call;
  const waybill =
    visibleWaybillsOf(call).find(({ transportNo }) => transportNo === params.businessNo) ?? refuse('没有这张运单');
  const car = carsOf(call).find(({ carNo }) => carNo === waybill.carNo);
  // Counts all waybills in the sandbox with this value, including those that the caller can't see.
  const countWaybills = (field: string, id: unknown) => data.waybills.filter((other) => other[field] === id).length;
  const { driverId, driverName: name, custId, custName, freightDriverPer, freightUnit } = waybill;
  return {
    ...waybill,
    waybillNo: waybill.transportNo,
    orderId: waybill.orderNo,
    freightCarownerPer: freightDriverPer,
    // Vehicle owners don't learn what the cargo owner pays to the company.
    freightConsignorPer: freightDriverPer,
    weightUnit: freightUnit,
    drivers: [{ id: driverId, driverId, head: '', name, waybillCount: countWaybills('driverId', driverId) }],
    cars: car && [{ carId: car.carId, carNo: car.carNo, carType: '牵引车', carLength: '13米' }],
    supplyOwnerResponse: { custId, head: '', name: custName, waybillCount: countWaybills('custId', custId) },
    ticks: reportedPointsOf(data, waybill),
  };
}

function getDriverInfo(call: Call) {
  const { data, caller, params } = call;
  const person = (caller && data.people.find(({ userId }) => userId === params.driverId)) || refuse('没有这位司机');
  // Undefined if the caller doesn't employ this person. The reply then has no status, just as for
  // a working driver, since only leave and bans are reported.
  const state = driversOf(call).find(({ userId }) => userId === person.userId)?.state;
  return {
    driverId: person.userId,
    head: person.avatarId,
    name: person.name,
    mobile: person.wholeMobile,
    joinTime: '2023-04-18 09:20:00',
    driverAge: 12,
    waybillCount: data.waybills.filter(({ driverId }) => driverId === person.userId).length,
    status: state === 1 ? undefined : state,
    ...(state === 3 && { banReason: '多次超速行驶', relieveTime: dayjs().add(5, 'day').format('YYYY-MM-DD 00:00:00') }),
  };
}

function addDriver(call: Call) {
  const { data, params } = call;
  // Both the full mobile number and a finished certification (state 2) are required, so a known
  // but uncertified person is refused like an unknown number.
  const driver = data.people.find(
    ({ wholeMobile, certificationState }) => wholeMobile === params.mobile && certificationState === 2,
  );
  if (!driver) return refuse('该手机号还不是认证司机');
  if (driversOf(call).some(({ userId }) => userId === driver.userId)) refuse('该司机已在您的司机列表中');
  driversOf(call).push({ userId: driver.userId, state: 1 });
}

/** Makes a driver the main or second driver of a vehicle. A driver can't be both, and gives up the other role. */
function setDriver(call: Call) {
  const { carId, driverId = '', type } = call.params;
  const car = carOf(call, carId);
  // Drivers on leave (state 2) may be assigned, banned ones (state 3) may not. A missing
  // `driverId` matches nobody and is refused too.
  if (!driversOf(call).some(({ userId, state }) => userId === driverId && state < 3)) refuse('该司机暂不能驾驶车辆');
  // Empties the driver's present place first, so that nobody holds both roles. With drivers A and
  // B, making A the second driver gives an empty main place and A as second; B loses the role.
  const [mainDriverId, secondDriverId] = car.driverIds.map((id) => (id === driverId ? '' : id));
  // The position carries the role: main driver first, second driver next. A place that was never
  // filled becomes empty text, so the list keeps two entries.
  car.driverIds = (type === '2' ? [mainDriverId, driverId] : [driverId, secondDriverId]).map((id) => id ?? '');
}

function getCarInfo(call: Call) {
  const car = carOf(call, call.params.id);
  // An empty or missing ID finds no person, so all fields about that driver stay undefined.
  const [mainDriver, secondDriver] = car.driverIds.map((id) => call.data.people.find(({ userId }) => userId === id));
  const stateOf = (userId?: string) => driversOf(call).find((driver) => driver.userId === userId)?.state;
  return {
    id: car.carId,
    carNo: car.carNo,
    createTime: '2024-03-06',
    age: 3,
    carType: '牵引车',
    vehicleLength: '13米',
    vehicleTonnage: '32吨',
    legalName: call.data.enterprises.find(({ enterpriseId }) => enterpriseId === car.enterpriseId)?.entName,
    obdStatus: 1,
    obdInfo: '',
    ownerDriverName: mainDriver?.name,
    ownerDriverMobile: mainDriver?.wholeMobile,
    ownerDriverStatus: stateOf(mainDriver?.userId),
    secondDriverName: secondDriver?.name,
    secondDrivermobile: secondDriver?.wholeMobile, // sic
    secondDriverStatus: stateOf(secondDriver?.userId),
  };
}

/**
 * The codes in the reply are not the stored states: stored 1 becomes code 2, and stored 2 becomes
 * code 1.
 */
const certificationStates: Record<number, { code: number; name: string } | undefined> = {
  1: { code: 2, name: '审核中' },
  2: { code: 1, name: '已认证' },
};
/**
 * A vehicle without a stored state counts as certified. Any state other than 1 and 2 also gets
 * code 2, so only the name tells a failed certification from one in progress.
 */
const toCarRow = ({ carId: id, carNo, cooperationType, certificationState = 2 }: Car) => ({
  id,
  carNo,
  cooperationType,
  state: certificationStates[certificationState] ?? { code: 2, name: '未通过认证' },
});

/** The vehicles and waybills of vehicle owners, and the drivers whom they employ. */
export const carOwnerHandlers: Handlers = handlersFor('supply', {
  getCarNew: (call) => carsOf(call).map(({ carNo }) => ({ carNo })),
  getCarList: (call) => carsOf(call).map(toCarRow),
  getCarinfo: getCarInfo,
  setDriver,
  // The search text is compared with name and mobile number joined by a space, so part of either
  // one matches, and no text keeps all drivers.
  getCustDriverList: (call) =>
    driversOf(call)
      .map(({ userId, state }) => {
        const { name = '', wholeMobile = '' } = call.data.people.find((person) => person.userId === userId) ?? {};
        return { driverId: userId, driverName: name, driverMobile: wholeMobile, state };
      })
      .filter(({ driverName, driverMobile }) => `${driverName} ${driverMobile}`.includes(call.params.parm ?? '')),
  addCustDriver: addDriver,
  driverInfo: getDriverInfo,
  consignorDetail({ data, caller, sandboxUrl, params }) {
    const owner =
      (caller && data.enterprises.find(({ enterpriseId }) => enterpriseId === params.custId)) || refuse('没有这位货主');
    return {
      head: owner.logo && `${sandboxUrl}/filereso-api/oss/file/viewFile?fileId=${owner.logo}`,
      name: owner.entName,
      mobile: data.waybills.find(({ custId }) => custId === params.custId)?.businessMobile,
      joinTime: '2022-11-02 10:00:00',
      wayBillCount: data.waybills.filter(({ custId }) => custId === params.custId).length,
    };
  },

  /** `time` is 3 for this week, 2 for this month, 1 for this year. */
  getWaybillAmountNew(call) {
    const { carNo, time = '' } = call.params;
    // Only 1 and 2 are looked up; 3, a missing value and anything else fall back to the week.
    const start = dayjs().startOf(({ 1: 'year', 2: 'month' } as const)[Number(time)] ?? 'week');
    const deliveredWaybills = visibleWaybillsOf(call).filter(
      (waybill) => isDelivered(waybill) && (!carNo || waybill.carNo === carNo),
    );
    // The amount is a number of waybills and not a sum of money. The period is compared with the
    // time of creation, not of delivery.
    return { amount: deliveredWaybills.filter(({ createTime }) => dayjs(String(createTime)).isAfter(start)).length };
  },
  pageCarOwnerWaybillDriver(call) {
    const { carNo, status = '-1' } = call.params;
    // `filter` returns a new array, so sorting it leaves the order of the stored waybills alone.
    // The status is filtered after `toListRow`, because it refers to the reduced
    // `transportStatus`; -1 keeps all rows.
    const rows = visibleWaybillsOf(call)
      .filter((waybill) => !carNo || waybill.carNo === carNo)
      .sort((a, b) => String(b.createTime).localeCompare(String(a.createTime)))
      .map(toListRow)
      .filter(({ transportStatus }) => status === '-1' || String(transportStatus) === status);
    // Paging comes last, so that it works on the filtered rows.
    return paginate(rows, call.params);
  },
  info: getWaybillDetail,
});
