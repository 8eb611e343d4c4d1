/*
 * Answers a driver's requests about waybills: lists with counts, settlement amounts, the truck's
 * track, photo albums and exception reports. Most handlers start from getOwnWaybills, which
 * narrows the shared waybills to the caller's, and an unknown id ends in a refusal. Reads derive
 * their reply from the stored data on each call, while new photos and exception reports are put at
 * the front of their stored lists. The handler table at the end ties these functions to their
 * route names.
 */
import { lists } from '../app/api/tables/lists';

import { ago, calculateFreight, type ExceptionReport, now, type Row, type Waybill } from './data';
import { type Call, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { coordinatesOf } from './places';
import { receiptsOf, stateTimesOf } from './receipts';
import { weightSlipIdOf } from './receiptSamples';

/**
 * The position of a name is the status code that it counts, so the order matters: waybills with
 * status 2 are reported as transport, those with status 5 as invalid.
 */
const statusCountFields = ['noWaybill', 'waitLoading', 'transport', 'delivered', 'finish', 'invalid'];

/** Returns a waybill as its driver sees it: with what the driver earns, not with what the cargo owner pays. */
export function toDriverWaybill(waybill: Waybill): Waybill {
  const { freightDriverPer, totalFeightFee } = waybill;
  // A missing, zero or non-numeric rate or total leaves the waybill as it is. This keeps a freight
  // agreed by phone, stored as 0, from turning into a calculated amount. Otherwise the new total
  // goes into a copy, so the stored waybill keeps the cargo owner's amount.
  if (!Number(freightDriverPer) || !Number(totalFeightFee)) return waybill;
  return { ...waybill, totalFeightFee: calculateFreight(freightDriverPer, waybill) }; // sic
}

/**
 * The filter returns a new array, so callers may sort it without reordering the stored waybills.
 * The waybill objects themselves are shared.
 */
const getOwnWaybills = ({ data, caller }: Call) => data.waybills.filter(({ driverId }) => driverId === caller.userId);
/**
 * Turns a state object into a string that can be compared with a request parameter. Code 0 gives
 * "0", and only a missing state or code gives an empty string.
 */
const codeOf = (value: unknown) => String((value as { code?: number } | undefined)?.code ?? '');

function listWaybills(call: Call) {
  // An empty default switches its filter off. The times are compared as strings, both ends
  // included, which works only while they share the fixed-width format of createTime.
  const { status = '', startTime = '', endTime = '', receiptState = '', carNo = '' } = call.params;
  const waybills = getOwnWaybills(call)
    .filter(({ createTime }) => !startTime || String(createTime) >= startTime)
    .filter(({ createTime }) => !endTime || String(createTime) <= endTime)
    .filter((waybill) => String(waybill.carNo).includes(carNo))
    .filter((waybill) => !receiptState || codeOf(waybill.receiptState) === receiptState)
    .sort((a, b) => String(b.createTime).localeCompare(String(a.createTime)));
  // Counting happens before the status filter below, so choosing one status doesn't set the counts
  // of the others to zero. The total covers all statuses for the same reason.
  const counts = statusCountFields.map((field, code) => [
    field,
    waybills.filter((waybill) => waybill.status === code).length,
  ]);
  const rows = waybills.filter((waybill) => !status || String(waybill.status) === status).map(toDriverWaybill);
  return { total: waybills.length, ...Object.fromEntries(counts), pageInfo: paginate(rows, call.params) };
}

function getSettlement(call: Call) {
  const waybill = getOwnWaybills(call).find(({ transportId }) => transportId === call.params.transportId);
  if (!waybill) return refuse('没有这张运单');
  const { freightDriverPer, freightUnit, status, waybillType, transportNo, weight: netWeight } = waybill;
  // If the freight was agreed by phone, it is also settled by phone, so there are no amounts.
  const freight = calculateFreight(freightDriverPer, waybill);
  // Without a freight, the cost entries are dropped as well and both amounts are empty strings.
  // Otherwise the sum starts at the freight: 1984 with entries of 100 and -50 gives "2034.00". The
  // entries must hold numbers, because a string would be concatenated.
  const costList = freight ? ((waybill.costList ?? []) as { amount: number }[]) : [];
  return {
    freightDriverPer,
    freightUnit,
    status,
    waybillType,
    netWeight,
    weightUnit: freightUnit,
    transports: [{ transportNo }],
    totalFeightFee: freight ? freight.toFixed(2) : '', // sic
    costList,
    payAmount: freight ? costList.reduce((sum, { amount }) => sum + amount, freight).toFixed(2) : '',
  };
}

/**
 * Photos that were taken before the sandbox started, so that the albums aren't empty: the slips of earlier trips, and
 * two photos of the truck, one of them without its plate number.
 */
function createSamplePhotos(call: Call): Row[] {
  const { data, caller } = call;
  const carNo = data.cars.find(({ driverIds }) => driverIds.includes(caller.userId))?.carNo ?? '';
  const yard = '云南省昆明市官渡区大板桥街道货场路6号';
  const slips = getOwnWaybills(call).flatMap((waybill) =>
    receiptsOf(data, waybill)
      .map(({ id, addr, createTime }) => ({ pictureId: weightSlipIdOf(id), address: addr, uploadTime: createTime }))
      .filter(({ pictureId }) => data.files.has(pictureId))
      .map((slip) => ({ ...slip, carNo: waybill.carNo })),
  );
  // Newest first, because the two newest slips lend their address and time to the truck photos. If
  // there are fewer than two slips, the yard and a recent time stand in.
  slips.sort((a, b) => b.uploadTime.localeCompare(a.uploadTime));
  // Drivers photograph the truck where they photograph the slips.
  const [newest, next] = [0, 1].map((index) => slips[index] ?? { address: yard, uploadTime: ago(3 + index) });
  // The picture and plate number come after the spread so that they replace those of the slip. The
  // ids are positions in this list, which is rebuilt on each call, so another slip can shift them.
  return [
    { ...newest, pictureId: 'photo_truck-trailer_blue', carNo },
    { ...next, pictureId: 'photo_truck-trailer_teal', carNo: '' },
    ...slips,
  ].map((photo, index) => ({ ...photo, id: `p${index}`, userId: caller.userId }));
}
const photosOf = (call: Call) => [
  ...call.data.watermarkPhotos.filter(({ userId }) => userId === call.caller.userId),
  ...createSamplePhotos(call),
];

function reportException(call: Call) {
  // The body's remaining fields are spread first into the report, so the id, audit status, driver
  // and plate number set here win over values of the same name in the request.
  const { transportId, abnormalId, ...fields } = call.body as Row;
  const waybill = getOwnWaybills(call).find((other) => other.transportId === transportId) ?? refuse('没有这张运单');
  const [start, end] = [(waybill.roads as Row[])[0], (waybill.roads as Row[]).at(-1)];
  call.data.exceptionReports.unshift({
    ...fields,
    id: call.data.nextId(),
    enterpriseId: String(waybill.createEnterpriseId),
    auditStatus: 1,
    abnormalId,
    abnormalType: exceptionTypes.find(({ id }) => id === abnormalId)?.abnormalType,
    createTime: now(),
    carNo: String(waybill.carNo),
    trailerNo: waybill.trailerCarNo,
    carTypes: { code: 1, name: '主车' },
    driverName: call.caller.name,
    driverMobile: call.caller.wholeMobile,
    startAddress: `${String(start.city)}${String(start.district)}`,
    endAddress: `${String(end?.city)}${String(end?.district)}`,
    goodsName: waybill.goodsName,
    remark: '',
  } as ExceptionReport);
}

/**
 * The ids run from "9" to "13" by position. Stored reports keep such an id, so new names belong at
 * the end. They are strings because they are compared strictly with the id in the request.
 */
const exceptionTypes = ['车辆故障', '交通事故', '道路拥堵', '天气原因', '货物异常'].map((abnormalType, index) => ({
  id: String(9 + index),
  abnormalType,
}));

/** Returns the truck's track so far, as an arc between both ends of the route. */
function getTrajectory({ caller, data, params }: Call) {
  const waybill = data.waybills.find(({ transportNo }) => transportNo === params.waybillNo);
  if (!caller || !waybill) return refuse('没有这张运单');
  const stops = waybill.roads as Row[];
  const [from, to] = [stops[0], stops.at(-1)!].map(coordinatesOf).map(({ lat, lgt }) => [lat, lgt]);
  // The share of the route covered, indexed by status: nothing before loading, 0.6 in transit, all
  // of it for 3 and 4, and nothing for 5 or an unknown status. Zero results in an empty track.
  const progress = [0, 0, 0.6, 1, 1, 0][waybill.status] ?? 0;
  const placeNameOf = ({ addressAlias, city, district }: Row) =>
    String(addressAlias || `${String(city)}${String(district)}`);
  const [createTime, , loadingTime, deliveryTime] = stateTimesOf(data, waybill);
  // Newest step first. The number is the lowest status at which the step appears, so status 2
  // shows the last three entries, status 3 shows all four and status 5 shows none.
  const steps = [
    ['已送达', 3, '货物已送达，等待审核回单', deliveryTime],
    ['运输中', 2, '车辆正在途中', loadingTime],
    ['已发货', 2, '司机已完成装货', loadingTime],
    ['已下单', 0, '运单已创建', createTime],
  ] as const;
  return {
    trajectoryInfo: Array.from({ length: progress ? 60 : 0 }, (_, index) => {
      // Dividing by 59 makes the last of the 60 points land exactly on the progress, for example
      // on 0.6 for a truck in transit.
      const fraction = (index / 59) * progress;
      // The sine lifts the line by up to 0.25 degrees of latitude halfway and by nothing at either
      // end, so a finished track still meets both stops.
      const latitude = from[0] + (to[0] - from[0]) * fraction + 0.25 * Math.sin(fraction * Math.PI);
      return { location: { latitude, longitude: from[1] + (to[1] - from[1]) * fraction }, direction: 280 };
    }),
    waybillState: steps
      .filter(([, minStatus]) => waybill.status >= minStatus && waybill.status < 5)
      .map(([state, , desc, time]) => ({ state, desc, time: time.slice(5, 16) })),
    arriveTime: waybill.limitDeliveryTime,
    startAddress: placeNameOf(stops[0]),
    endAddress: placeNameOf(stops.at(-1)!),
    driverName: waybill.driverName,
    driverPhone: waybill.driverMobile,
    carNo: waybill.carNo,
  };
}

/** Drivers' waybills as the drivers see them. The reports of loading and unloading are in `receipts.ts`. */
export const driverWaybillHandlers: Handlers = handlersFor('supply', {
  [routeOf(lists.supply.pageDriverWaybill)]: listWaybills,
  autoCheckTransports: ({ caller }) => void caller,
  getSettlementDetails: getSettlement,
  getTrajectoryByWaybillNo: getTrajectory,

  listCarNoByDriver: ({ data, caller }) =>
    data.cars.filter(({ driverIds }) => driverIds.includes(caller.userId)).map(({ carNo }) => carNo),
  addDriverPictureInfo({ data, caller, body }) {
    // The id and the user follow the body, so a request can't choose them. Adding at the front
    // keeps the newest photo first.
    data.watermarkPhotos.unshift({ ...(body as Row), id: data.nextId(), userId: caller.userId });
  },
  [routeOf(lists.watermarkPhotos.ofDriver)]: (call) => paginate(photosOf(call), call.params),
  // A missing plate number is treated as an empty one, which selects the photos without a plate
  // number instead of all photos.
  [routeOf(lists.watermarkPhotos.ofCar)]: (call) =>
    paginate(
      photosOf(call).filter(({ carNo }) => carNo === (call.params.carNo ?? '')),
      call.params,
    ),

  listAbnormalType: ({ caller }) => caller && exceptionTypes,
  waybillAbnormalReport: reportException,
  waybillAbnormalReportDetail({ caller, data, params }) {
    const exceptionReport = caller && data.exceptionReports.find(({ id }) => id === params.id);
    // The platform sends these fields only in lists.
    const omittedFields = { abnormalType: undefined, addressDetails: undefined };
    // The undefined values come after the spread to blank those fields in the reply, while the
    // stored report keeps them for other uses. An unknown id gives an undefined reply.
    return (
      exceptionReport && {
        ...exceptionReport,
        ...omittedFields,
        money: exceptionReport.money ?? '',
        proof: exceptionReport.pictures,
      }
    );
  },
});
