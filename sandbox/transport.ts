/*
 * Answers questions about where vehicles are and were, deriving positions from waybills instead of
 * stored device reports. The tracking handlers first narrow the waybills to those of the caller's
 * company; `trackOf` then computes a track from route, status and state times, and its last point
 * serves as the current position. Tracks aren't kept: they are recomputed for each request, and
 * until delivery their times end at the present moment. The date filter, the parking stops and the
 * vehicle list build on that same track. A separate function supplies extra sample waybills.
 */
import dayjs from 'dayjs';

import { ago, type Data, type Row, type Waybill } from './data';
import { addressAt } from './driving';
import { type Call, type Handlers, handlersFor, refuse } from './handlers';
import { coordinatesOf, roadKmBetween } from './places';
import { stateTimesOf } from './receipts';
import { createStop, createWaybillSamples } from './waybillSamples';
import { createWebPageUrl } from './webPages';

/**
 * Indexed by the status code of a waybill, from 0 to 5. The comparisons with 2 and 3 elsewhere
 * depend on this order, so a new state can't simply be inserted.
 */
const stateNames = ['待接单', '待装货', '运输中', '已送达', '已完成', '已取消'];
/**
 * Runs from year to second with leading zeros, so comparing two such strings as text also compares
 * them in time. `getRequestedTrack` relies on that.
 */
const timeFormat = 'YYYY-MM-DD HH:mm:ss';

/** Waybills for 云岭建材 that use another company's vehicles. The device of the second vehicle has stopped reporting. */
export function createOtherCarrierWaybillSamples(): Waybill[] {
  // The first waybill with status 2 provides whatever the samples below don't set, including
  // `custId` and, for 7302, the route. Without such a waybill, the template would be undefined and
  // those fields would be absent.
  const [template] = createWaybillSamples().filter(({ status }) => status === 2);
  // Replaces the carrier but leaves `custId` as it is in the template, so both the consignor and
  // company 2003 see these waybills.
  const carrierFields = {
    createEnterpriseId: '2003',
    enterpriseName: '滇西恒通运输有限公司',
    waybillType: 3,
    servicefeePayer: { code: 1, name: '托运方' },
    servicePercentStr: '3%',
  };
  // The overrides go last and win over template and carrier. The waybill number consists of YD,
  // the creation day without hyphens, 00 and the id, so it stays in step with `createTime`.
  const createWaybill = (id: string, ageHours: number, overrides: Row): Waybill => ({
    ...template,
    ...carrierFields,
    transportId: id,
    waybillId: `w${id}`,
    transportNo: `YD${ago(ageHours).slice(0, 10).replaceAll('-', '')}00${id}`,
    createTime: ago(ageHours),
    ...overrides,
  });
  return [
    createWaybill('7301', 21, {
      sourceId: '5106',
      carNo: '云L27743',
      trailerCarNo: '云L1085挂',
      driverId: '10007',
      driverName: '马文涛',
      driverMobile: '13800000007',
      roads: [createStop('steel', 1, 1), createStop('chuxiong', 2, 2)],
      loadingBeginTime: ago(100, 'minute'),
      goodsName: '钢材',
      freightConsignorPer: 62,
      freightDriverPer: 62,
      totalFeightFee: 1984, // sic
    }),
    createWaybill('7302', 5, {
      status: 1,
      loadingStatus: 1,
      carNo: '云AM1178',
      trailerCarNo: '',
      driverId: 'd7302',
      driverName: '刀志强',
      driverMobile: '15987120044',
      loadingBeginTime: ago(-3),
    }),
  ];
}

/**
 * `direction` is a whole number of degrees clockwise from north, 0 to 359, and `acquisitionTime`
 * is text in `timeFormat`.
 */
type Point = { location: { latitude: number; longitude: number }; direction: number; acquisitionTime: string };

/** Vehicles whose device has not reported for a long time. */
const silentPlates = ['云AM1178'];

/** Returns the waybills that concern the caller's company, as the consignor or as the carrier. */
const getVisibleWaybills = ({ data, enterprise: { enterpriseId } }: Call) =>
  data.waybills.filter((waybill) => waybill.custId === enterpriseId || waybill.createEnterpriseId === enterpriseId);

/**
 * Searches the visible waybills only, so another company's waybill gets the same refusal as an id
 * that doesn't exist.
 */
const waybillOf = (call: Call) =>
  getVisibleWaybills(call).find(({ transportId }) => transportId === call.params.transportId) ?? refuse('没有这张运单');

/**
 * Adds `lat` and `lgt` to copies of the stops, leaving the waybill itself unchanged. The order is
 * kept, since callers take the first stop as the start and the last as the destination.
 */
const stopsOf = ({ roads }: Waybill) =>
  (roads as (Row & { city: string; type: number })[]).map((stop) => ({ ...stop, ...coordinatesOf(stop) }));

/**
 * Returns how much of its route a vehicle has covered, as a fraction. Until the goods are loaded, the vehicle is close
 * to the start.
 */
const progressOf = ({ status }: Waybill) => (status < 2 ? 0.02 : status === 2 ? 0.62 : 1);

/** Returns a winding track between the ends of a waybill, with a point for every few minutes. */
function trackOf(data: Data, waybill: Waybill): Point[] {
  const stops = stopsOf(waybill);
  const [from, to] = [stops[0], stops[stops.length - 1]];
  const stepCount = 160;
  const positionAt = (step: number) => {
    const progress = step / stepCount;
    // The first sine is zero at both ends, so the track starts and finishes exactly at the stops
    // however much it winds between them. The other two add a wide and a narrow bend, which
    // together stay within 0.13 degrees.
    const offset = Math.sin(progress * Math.PI) * (0.1 * Math.sin(progress * 9) + 0.03 * Math.sin(progress * 31));
    return {
      latitude: from.lat + (to.lat - from.lat) * progress + offset,
      longitude: from.lgt + (to.lgt - from.lgt) * progress + offset * 0.3,
    };
  };
  // With 160 steps for the whole route, a waiting vehicle gets 3 steps, one under way 99 and a
  // delivered one 160. The minimum of 2 keeps the divisor below from being zero if the fractions
  // are changed.
  const lastStep = Math.max(2, Math.round(stepCount * progressOf(waybill)));
  const [, , loadingTime, deliveryTime] = stateTimesOf(data, waybill);
  const endTime = waybill.status < 3 ? dayjs() : dayjs(deliveryTime);
  // A vehicle that hasn't been loaded yet is waiting close by.
  const stepMinutes = waybill.status < 2 ? 4 : endTime.diff(loadingTime, 'minute', true) / lastStep;
  // One more point than steps, because both ends count: a vehicle under way has 100 points,
  // numbered 0 to 99.
  return Array.from({ length: lastStep + 1 }, (_, step) => {
    const [position, nextPosition] = [positionAt(step), positionAt(step + 1)];
    // A degree of longitude is shorter than one of latitude away from the equator. The cosine
    // corrects this, by a factor of about 0.91 at 25 degrees north; without it, directions would
    // lean too far east or west.
    const east = (nextPosition.longitude - position.longitude) * Math.cos((position.latitude * Math.PI) / 180);
    // Times are counted back from the end, so the last point carries exactly `endTime`. If loading
    // was 198 minutes ago, 99 steps lie two minutes apart. Adding 360 before the remainder turns a
    // westward -90 degrees into 270.
    return {
      location: position,
      direction: Math.round((Math.atan2(east, nextPosition.latitude - position.latitude) * 180) / Math.PI + 360) % 360,
      acquisitionTime: endTime.subtract((lastStep - step) * stepMinutes, 'minute').format(timeFormat),
    };
  });
}

/**
 * Both limits are optional and inclusive, and are compared as text. `:59` is appended to the end,
 * so a limit given to the minute includes that entire minute. The result can be empty, so callers
 * must cope with a missing last point.
 */
function getRequestedTrack(call: Call) {
  const { startDate = '', endDate = '' } = call.params;
  return trackOf(call.data, waybillOf(call)).filter(
    ({ acquisitionTime: time }) => (!startDate || time >= startDate) && (!endDate || time <= `${endDate}:59`),
  );
}

/** Returns a vehicle's current waybill or, if it has none, its latest one. */
function currentOrLatestWaybillOf(call: Call, carNo?: string) {
  // A waybill in transport goes before one that awaits loading. Otherwise the first match is
  // taken, which is the latest only as long as `data.waybills` has the newest first. The result is
  // undefined for a plate without visible waybills.
  const carWaybills = getVisibleWaybills(call).filter((waybill) => waybill.carNo === carNo);
  return (
    carWaybills.find(({ status }) => status === 2) ?? carWaybills.find(({ status }) => status === 1) ?? carWaybills[0]
  );
}

function listVehicles(call: Call) {
  const { carNo = '', orderSourceIds = '', status = '' } = call.params;
  const sourceIds = orderSourceIds ? orderSourceIds.split(',') : undefined;
  const activeWaybills = getVisibleWaybills(call).filter((waybill) => waybill.status === 1 || waybill.status === 2);
  // The set lists a vehicle once even if it has several active waybills. The search text is
  // trimmed and put in upper case, so a lower-case entry finds a plate, and an empty one matches
  // every plate.
  const plates = [...new Set(activeWaybills.map((waybill) => String(waybill.carNo)))].filter((plate) =>
    plate.includes(carNo.trim().toUpperCase()),
  );
  // One waybill is chosen per vehicle before the filters apply. A vehicle with waybills in states
  // 2 and 1 is represented by the first, so filtering by status 1 leaves it out.
  return plates
    .map((plate) => currentOrLatestWaybillOf(call, plate))
    .filter((waybill) => !sourceIds || sourceIds.includes(String(waybill.sourceId)))
    .filter((waybill) => !status || String(waybill.status) === status)
    .map((waybill) => {
      const lastPoint = trackOf(call.data, waybill).at(-1);
      // A silent vehicle stays in the list with empty coordinates, so readers must expect an empty
      // string where a number usually stands.
      const isSilent = silentPlates.includes(String(waybill.carNo));
      return {
        carNo: waybill.carNo,
        carrierEnterpriseId: waybill.createEnterpriseId,
        transportId: waybill.transportId,
        status: waybill.status,
        goodsName: waybill.goodsName,
        lat: isSilent ? '' : lastPoint?.location.latitude,
        lgt: isSilent ? '' : lastPoint?.location.longitude,
        direction: lastPoint?.direction,
      };
    });
}

/** Returns where the vehicle of a waybill is now or, after the delivery, where it was unloaded. */
function currentPlaceOf(waybill: Waybill, lastPoint?: Point) {
  if (lastPoint && waybill.status === 2) return addressAt(lastPoint.location.longitude);
  const stops = stopsOf(waybill);
  return waybill.status < 2 ? `${stops[0].city}装货地附近` : `${stops[stops.length - 1].city}卸货地附近`;
}

function getVehicleDetail(call: Call) {
  const { carNo, transportId } = call.params;
  // The waybill id takes precedence. If it is absent or isn't among the visible waybills, the
  // plate decides.
  const waybill =
    (transportId && getVisibleWaybills(call).find((other) => other.transportId === transportId)) ||
    currentOrLatestWaybillOf(call, carNo);
  if (!waybill) refuse('没有这辆车的运输信息');
  const stops = stopsOf(waybill);
  const lastPoint = trackOf(call.data, waybill).at(-1);
  return {
    carNo: waybill.carNo,
    trailerNo: waybill.trailerCarNo,
    trailerId: waybill.trailerCarNo && `t-${String(waybill.trailerCarNo)}`,
    carTypes: waybill.trailerCarNo ? { code: 1, name: '牵引车' } : { code: 3, name: '整车' },
    lat: lastPoint?.location.latitude,
    lgt: lastPoint?.location.longitude,
    speed: waybill.status === 2 ? 68 : 0,
    lastReportTime: lastPoint?.acquisitionTime,
    address: currentPlaceOf(waybill, lastPoint),
    mobile: waybill.driverMobile,
    custName: waybill.driverName,
    mobileSub: waybill.copilotMobile,
    custNameSub: waybill.copilotName,
    newestWaybillOnTransitVO: {
      waybillTransportId: waybill.transportId,
      carId: `c-${String(waybill.carNo)}`,
      status: waybill.status,
      startCity: stops[0].city,
      endCity: stops.at(-1)?.city,
      createTime: waybill.createTime,
      goodsName: waybill.goodsName,
    },
    carLastWaybillVO: { transportId: waybill.transportId, status: waybill.status },
  };
}

/** Current and past positions of the vehicles that have waybills. */
export const transportHandlers: Handlers = {
  ...handlersFor('fleet', {
    getOrderSourceCarNoList: (call) => listVehicles(call).map(({ carNo }) => carNo),
    getOrderSourceCarNoVOList: listVehicles,
    getSourceCarManagementDetail: getVehicleDetail,
    getTransportStatusById(call) {
      const waybill = waybillOf(call);
      const { status } = waybill;
      const times = stateTimesOf(call.data, waybill);
      // A cancelled waybill shows just codes 0 and 5, others show each code up to the current one.
      // Times are matched by position, not code, so for a cancelled waybill the second time
      // belongs to code 5.
      const states = status === 5 ? [0, 5] : Array.from({ length: status + 1 }, (_, code) => code);
      return {
        transportStatus: { code: status, name: stateNames[status] },
        statusList: states.map((code, index) => ({
          statusAlias: { code, name: stateNames[code] },
          time: times[index],
        })),
      };
    },
    // Strips the `t-` prefix that `getVehicleDetail` puts before the trailer's plate, so the two
    // must change together. Without a trailer id the plate is an empty string.
    getDeviceInfoByCarAndTrailer: ({ caller, params }) =>
      caller && {
        deviceStatus: 1,
        tractorEquId: `equ-${params.carId}`,
        tractorDeviceStatus: 1,
        trailerEquId: '',
        trailerDeviceStatus: 0,
        trailerNo: params.trailerId?.replace('t-', '') ?? '',
      },
  }),
  ...handlersFor('supply', {
    getWaybillAddress: (call) => stopsOf(waybillOf(call)).map(({ type, lat, lgt }) => ({ type, lat, lgt })),
    // The newest point comes first, unlike in the track for playback.
    getOrderSourceTrajectoryByTransId: (call) => ({
      trajectoryInfo: getRequestedTrack(call).reverse(),
      status: waybillOf(call).status,
    }),
    getShareTransportUrl: (call) => createWebPageUrl(call.sandboxUrl, `运单${waybillOf(call).transportNo}`),
    listWayBillTrajectory(call) {
      const waybill = waybillOf(call);
      const stops = stopsOf(waybill);
      const addressOf = (stop: Row = {}) => [stop.city, stop.district, stop.addressDetails].join('');
      // The requested period shortens this track and thus the end address of a vehicle under way,
      // but the mileage below is computed from the whole route and the status. At 0.62 of 180 km
      // it is 111.6, rounded to one decimal.
      const trajectoryInfo = getRequestedTrack(call);
      return {
        carNo: waybill.carNo,
        startAddress: addressOf(stops[0]),
        // The track of a vehicle that hasn't arrived yet ends where the vehicle is now.
        endAddress: waybill.status < 3 ? currentPlaceOf(waybill, trajectoryInfo.at(-1)) : addressOf(stops.at(-1)),
        mileage: Math.round(roadKmBetween(stops[0], stops[stops.length - 1]) * progressOf(waybill) * 10) / 10,
        trajectoryInfo,
      };
    },
    // Picks the points at index 40, 100 and 160. A complete delivered track therefore has three
    // stops, one under way has one and a waiting vehicle has none. Indexes count from the start of
    // the requested period, so another period gives other stops.
    queryActualParking: (call) =>
      getRequestedTrack(call)
        .filter((_, index) => index % 60 === 40)
        .map(({ location, acquisitionTime }) => ({
          lat: location.latitude,
          lgt: location.longitude,
          startTime: acquisitionTime,
          parkingStartDate: acquisitionTime,
          address: '云南省楚雄彝族自治州楚雄市G56杭瑞高速紫溪山服务区',
          parkingTime: '26分钟',
        })),
  }),
};
