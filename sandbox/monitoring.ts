import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { placeNameOf } from './carriage';
import { picturesByPlate } from './certification';
import { type Data, perSandbox, type Row, type Waybill } from './data';
import { dayStatsOf, formatDuration, mileageOf, parkingStopsOf, simulateTrack, type TrackPoint } from './driving';
import { tripStatsOf } from './fleetCosts';
import { carOf, carsOf, fleetDataOf, settingsOf, vehicleKinds } from './fleetData';
import { type Call, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';

const form = 'YYYY-MM-DD HH:mm:ss';
const day = 'YYYY-MM-DD';
const [opened, notOpened, appliedFor] = [1, 2, 3];

const licence = {
  licensefrontPhotoId: 'paper_truck_blue', // sic
  licenseBackPhotoId: 'photo_truck-trailer_blue',
  licenseSecondFrontPhotoId: 'paper_file-text_blue',
  licenseSecondBackPhotoId: 'paper_barcode_blue',
};
const permit = {
  transportionPhotoFrontId: 'paper_certificate_green', // sic
  transportionPhotoBackId: 'photo_truck_green', // sic
  agentFrontPhotoId: 'paper_file-text_green',
  agentBackPhotoId: 'paper_barcode_green',
};

/** Returns an entry of `ends`: a vehicle's id, and the dates when its licence and its transport permit expire. */
const ending = (carId: string, license: number, road: number) =>
  [carId, [license, road].map((days) => dayjs().add(days, 'day').format(day))] as const;

const newState = () => ({
  services: new Map<string, number>([
    ['4103', notOpened],
    ['4104', appliedFor],
  ]),
  pictures: new Map<string, Row>(),
  /** If a vehicle has no entry, its documents are valid for a long time. */
  ends: new Map<string, string[]>([ending('4002', -6, 18), ending('4101', 12, 240), ending('4109', 300, -2)]),
});
const stateOf = perSandbox(newState);

/**
 * Vehicles whose device has stopped reporting, with the number of hours since then. The device of a new vehicle has
 * never reported.
 */
const silence: Record<string, number | undefined> = { '4101': 27, '4108': 190 };
const isNew = (carId: string) => carId === '4102' || Number(carId) > 900000;

const seedOf = (carNo: string) => Number(carNo.replace(/\D/g, '').slice(-3)) || 0;

/** Returns the track of one of the company's vehicles. A trailer is where its tractor is. */
function trackIn(call: Call, carNo = '', from: string, to: string): TrackPoint[] {
  const car = carsOf(call).find((other) => other.carNo === carNo || (carNo && other.trailerNo === carNo));
  if (!car || isNew(car.carId)) return [];
  const last = dayjs()
    .subtract(silence[car.carId] ?? 0, 'hour')
    .format(form);
  return simulateTrack(seedOf(car.carNo), from, [to, last].sort()[0]);
}

/** Returns the requested period. Dates without a time include the whole day, from the first second to the last. */
function spanOf({ startDate = '', endDate = '' }: Call['params']) {
  const [from, to] = [startDate || dayjs().format(day), endDate || startDate || dayjs().format(day)];
  return [from.length > 10 ? from : `${from} 00:00:00`, to.length > 10 ? to : `${to} 23:59:59`] as const;
}
const trackAsked = (call: Call) => trackIn(call, call.params.carNo, ...spanOf(call.params));

function positionOf(call: Call, carNo: string) {
  const last = trackIn(call, carNo, dayjs().subtract(12, 'day').format(day), dayjs().format(form)).at(-1);
  if (!last) return undefined;
  const minutes = dayjs().diff(last.acquisitionTime, 'minute');
  const isDriving = last.speed > 0 && minutes < 10;
  // The device keeps reporting while the vehicle is stationary.
  const isSilent = carsOf(call).some((car) => car.carNo === carNo && silence[car.carId]);
  const reported = isSilent ? last.acquisitionTime : dayjs().subtract(2, 'minute').format(form);
  return { last, minutes, isDriving, reported };
}

function rowsOf(call: Call) {
  const { services } = stateOf(call.data);
  const tractors = carsOf(call).map((car) => {
    const { kind, isDelete } = settingsOf(call.data, car);
    const code = services.get(car.carId) ?? opened;
    return { id: car.carId, carNo: car.carNo, operationRela: isDelete, kind, code, at: positionOf(call, car.carNo) };
  });
  const trailers = fleetDataOf(call.data).trailers.map(({ id, carNo, isDelete }) => ({
    id,
    carNo,
    operationRela: isDelete,
    kind: 2,
    code: notOpened,
    at: undefined,
  }));
  return [...tractors, ...trailers].map(({ at, kind, code, ...row }) => ({
    ...row,
    openLocation: { code },
    carTypes: { code: kind, name: vehicleKinds[kind] },
    online: at?.isDriving ? 1 : 0,
    speed: at?.isDriving ? at.last.speed : 0,
    stopTime: at && !at.isDriving ? at.minutes : 0,
    address: at?.last.address ?? '',
    time: at?.reported ?? '',
    lat: at?.last.location.latitude ?? '',
    lgt: at?.last.location.longitude ?? '',
    direction: at?.last.direction ?? 0,
  }));
}

const containsText = (value: unknown, text = '') => String(value ?? '').includes(text.trim().toUpperCase());
const isMeant = (value: unknown, wanted?: string) => !wanted || String(value) === wanted;
const cities: Record<string, string> = { 昆明市: '530100', 楚雄: '532300', 大理: '532900', 祥云: '532900' };
/** Whether an address is in a region. Doesn't distinguish between the districts of a city. */
function isWithin(address: string, code = '') {
  const city = Object.entries(cities).find(([name]) => address.includes(name))?.[1] ?? '';
  return !code || (city && city.startsWith(code.replace(/(00)+$/, '').slice(0, 4)));
}

function allVehicles(call: Call) {
  const { carNo, carState, openLocation, operationRela, type, areaCode } = call.params;
  const rows = rowsOf(call)
    .filter(
      (row) => containsText(row.carNo, carNo) && isMeant(row.online, carState) && isMeant(row.carTypes.code, type),
    )
    .filter((row) => isMeant(row.openLocation.code, openLocation) && isMeant(row.operationRela, operationRela))
    .filter(({ address }) => isWithin(address, areaCode));
  return paginate(rows, call.params);
}

const waybillsOf = (call: Call, carNo = '') =>
  call.data.waybills
    .filter((waybill) => waybill.createEnterpriseId === call.enterprise.enterpriseId && waybill.carNo === carNo)
    .sort((a, b) => String(b.createTime).localeCompare(String(a.createTime)));

const ends = ({ roads }: Waybill) => {
  const points = (roads ?? []) as Row[];
  return { startAddress: placeNameOf(points[0]), endAddress: placeNameOf(points.at(-1)) };
};

function monitorRecord(call: Call) {
  const { carNo = '' } = call.params;
  const car = carsOf(call).find((other) => other.carNo === carNo || other.trailerNo === carNo) ?? refuse('没有这辆车');
  const kind = car.carNo === carNo ? settingsOf(call.data, car).kind : 2;
  const at = positionOf(call, car.carNo);
  const waybill = waybillsOf(call, car.carNo).find(({ status }) => status === 2);
  const { startAddress, endAddress } = waybill ? ends(waybill) : { startAddress: '', endAddress: '' };
  const [host, sub] = car.driverIds.map((id) => call.data.people.find(({ userId }) => userId === id));
  return {
    carNo: car.carNo,
    trailerNo: car.trailerNo,
    carTypes: { code: kind, name: vehicleKinds[kind] },
    status: at ? Number(at.isDriving) : null,
    lat: at?.last.location.latitude ?? '',
    lgt: at?.last.location.longitude ?? '',
    direction: at?.last.direction,
    speed: at?.isDriving ? at.last.speed : 0,
    lastReportTime: at?.reported ?? '',
    address: at?.last.address ?? '',
    startPoint: startAddress,
    endPoint: endAddress,
    arrivalTime: waybill?.limitDeliveryTime ?? '',
    goodsName: waybill?.goodsName ?? '',
    mobile: host?.wholeMobile ?? '',
    custName: host?.name ?? '',
    mobileSub: sub?.wholeMobile ?? '',
    custNameSub: sub?.name ?? '',
  };
}

function drivenWaybills(call: Call) {
  const {
    carNo,
    time1 = '',
    time2 = '',
    statusList = '',
    orderMode,
    goodsName,
    startAddress,
    endAddress,
  } = call.params;
  const rows = waybillsOf(call, carNo)
    .filter(({ createTime }) => (!time1 || String(createTime) >= time1) && (!time2 || String(createTime) <= time2))
    .filter(({ status }) => !statusList || statusList.split(',').includes(String(status)))
    .filter((waybill) => isMeant(waybill.orderMode ?? 1, orderMode) && containsText(waybill.goodsName, goodsName))
    .map((waybill) => ({ waybill, ...ends(waybill), ...tripStatsOf(waybill) }))
    .filter((item) => containsText(item.startAddress, startAddress) && containsText(item.endAddress, endAddress));
  return paginate(
    rows.map(({ waybill, km, hours, ...place }) => ({
      transportId: waybill.transportId,
      transportNo: waybill.transportNo,
      status: waybill.status,
      carNo,
      startAddress: place.startAddress,
      endAddress: place.endAddress,
      goodsName: waybill.goodsName,
      mileage: km,
      drivingTime: hours,
      aveSpeed: hours ? Math.round(km / hours) : 0,
      createTime: waybill.createTime,
      isShowMileage: dayjs().diff(String(waybill.createTime), 'day') < 7 ? 1 : 0,
    })),
    call.params,
  );
}

const parkings = (call: Call) =>
  parkingStopsOf(trackAsked(call)).map(({ minutes, ...stay }) => ({ ...stay, parkingTime: formatDuration(minutes) }));

/** Returns the photos of a vehicle's documents, and which of them have expired. */
export function documentPhotosOf(data: Data, carId: string) {
  const { pictures, ends: last } = stateOf(data);
  const [license, road] = (last.get(carId) ?? []).map((end) => Number(end < dayjs().format(day)));
  return { ...licence, ...permit, ...pictures.get(carId), carId, license, road };
}

function expiring(call: Call) {
  const [today, soon] = [dayjs(), dayjs().add(30, 'day')].map((at) => at.format(day));
  const rows = carsOf(call).flatMap(({ carId, carNo }) => {
    const last = stateOf(call.data).ends.get(carId) ?? [];
    if (!containsText(carNo, call.params.carNo) || !last.some((end) => end <= soon)) return [];
    const [license, road] = last.map((end) => Number(end < today));
    return [{ carId, carNO: carNo, license, inspectionResultEffectiveUntil: last[0], road, validUntil: last[1] }];
  });
  return paginate(rows, call.params);
}

function offline(call: Call) {
  const rows = carsOf(call)
    .filter(({ carId, carNo }) => silence[carId] && containsText(carNo, call.params.carNo))
    .map(({ carId, carNo }) => {
      const hours = silence[carId] ?? 0;
      return {
        carNo,
        lastTime: dayjs().subtract(hours, 'hour').format(form),
        offlineTime: hours < 48 ? `${hours}小时` : `${Math.floor(hours / 24)}天${hours % 24}小时`,
        address: positionOf(call, carNo)?.last.address ?? '',
      };
    });
  return paginate(rows, call.params);
}

function renew(paper: 0 | 1) {
  return ({ data, caller, body }: Call) => {
    const { carId, ...pictures } = body as Row & { carId: string };
    const { pictures: kept, ends: last } = stateOf(data);
    if (caller) kept.set(carId, pictures);
    const dates = last.get(carId);
    if (dates) dates[paper] = dayjs().add(1, 'year').format(day);
  };
}

function addVehicle(call: Call) {
  const pictures = call.body as Row;
  const carId = call.data.nextId();
  const car = { carId, carNo: `云A${carId.slice(-5)}`, trailerNo: '', enterpriseId: call.enterprise.enterpriseId };
  call.data.cars.push({ ...car, driverIds: [] });
  stateOf(call.data).pictures.set(carId, pictures);
  return { notice: `车辆${car.carNo}已添加，定位设备上报后可查看位置` };
}

/** The location service for a company's own vehicles: their positions, trips and documents. */
export const monitoring: Handlers = {
  ...handlersFor('pipecar', {
    [routeOf(lists.fleet.getAllCarManagementInfo)]: allVehicles,
    [routeOf(lists.fleet.getFleetCarWaybill)]: drivenWaybills,
    [routeOf(lists.fleet.listCarExpire)]: expiring,
    [routeOf(lists.fleet.listCarOffline)]: offline,
    [routeOf(lists.fleet.getCarWaybill)]: (call) =>
      paginate(
        waybillsOf(call, call.params.carNo).map((waybill) => {
          const { km, hours } = tripStatsOf(waybill);
          const { startAddress: startPoint, endAddress: endPoint } = ends(waybill);
          return {
            startTime: waybill.createTime,
            startPoint,
            endPoint,
            mileage: km,
            waybillNo: waybill.transportNo,
            drivingTime: formatDuration(hours * 60),
            speed: hours ? Math.round(km / hours) : 0,
          };
        }),
        call.params,
      ),
    [routeOf(lists.fleet.pageParkingByCarNo)]: (call) =>
      paginate(
        parkingStopsOf(trackAsked(call))
          .reverse()
          .map(({ minutes, ...stay }) => ({ ...stay, parkingTime: Number((minutes / 60).toFixed(1)) })),
        call.params,
      ),
    applyLocationService(call) {
      const { carId } = carOf(call, call.params.carId);
      const { services } = stateOf(call.data);
      if (services.get(carId) === appliedFor) refuse('该车辆已申请，请等待开通');
      services.set(carId, appliedFor);
    },
    addEnterpriseCar: addVehicle,
    getCarPictureByCarNo(call) {
      const { carId } = call.params;
      if (!carId) return picturesByPlate(call);
      const trailer = fleetDataOf(call.data).trailers.find(({ id }) => id === carId);
      return documentPhotosOf(call.data, trailer?.id ?? carOf(call, carId).carId);
    },
    updateCarLicense: renew(0),
    updateCarRoadTransPermit: renew(1),
  }),
  ...handlersFor('fleet', {
    getCarNoList: (call) =>
      carsOf(call)
        .map(({ carNo }) => carNo)
        .filter((carNo) => containsText(carNo, call.params.carNo)),
    getCarManagementDetail: monitorRecord,
  }),
  ...handlersFor('supply', {
    getMonitorInfo(call) {
      const record = monitorRecord(call);
      const carState = record.status ? { code: 2, name: '行驶' } : { code: 3, name: '停驶' };
      const location = { latitude: Number(record.lat), longitude: Number(record.lgt) };
      return { ...record, title: record.carNo, location, carState };
    },
    queryDailyByCarNo: (call) => {
      const { carNo, date = '' } = call.params;
      return dayStatsOf(trackIn(call, carNo, `${date} 00:00:00`, `${date} 23:59:59`));
    },
    queryParkingByCarNo: (call) => {
      const trajectoryInfo = trackAsked(call);
      return {
        carNo: call.params.carNo,
        startAddress: trajectoryInfo[0]?.address,
        endAddress: trajectoryInfo.at(-1)?.address,
        mileage: mileageOf(trajectoryInfo),
        trajectoryInfo,
      };
    },
    queryActualParkingByCarNo: parkings,
  }),
};
