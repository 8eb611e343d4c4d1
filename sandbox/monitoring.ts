/*
 * Plays the location service for a company's vehicles without storing any position. Each request
 * recomputes a vehicle's track from a seed taken from its plate, cut off at the last moment its
 * device reported, and the lists, details, parking stops and daily figures are derived from that
 * track. What does persist per sandbox is the state of the location service, uploaded pictures and
 * expiry dates, which some handlers change and others read later. The handlers at the end are
 * grouped under three prefixes and share the helpers above them.
 */
import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { placeNameOf } from './carriage';
import { findPicturesByPlate } from './certification';
import { type Data, perSandbox, type Row, type Waybill } from './data';
import { dayStatsOf, formatDuration, mileageOf, parkingStopsOf, simulateTrack, type TrackPoint } from './driving';
import { waybillStatsOf } from './fleetCosts';
import { carOf, certifiedCarsOf, fleetDataOf, settingsOf, vehicleKindNames } from './fleetData';
import { type Call, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';

/**
 * Both formats run from the year down with leading zeros, so comparing or sorting the strings
 * gives chronological order. Several functions below depend on that and never parse the dates.
 */
const timeFormat = 'YYYY-MM-DD HH:mm:ss';
const dateFormat = 'YYYY-MM-DD';
/**
 * A car without an entry in `serviceStates` counts as open, so the map needs to hold just the
 * exceptions.
 */
const [serviceOpen, serviceClosed, serviceRequested] = [1, 2, 3];

/**
 * Default pictures. `vehicleDocumentsOf` spreads uploaded pictures over these, so an upload
 * replaces a default only if it uses exactly the same key.
 */
const licencePhotos = {
  licensefrontPhotoId: 'document_truck_blue', // sic
  licenseBackPhotoId: 'document_truck-trailer_blue',
  licenseSecondFrontPhotoId: 'document_file-text_blue',
  licenseSecondBackPhotoId: 'document_barcode_blue',
};
const permitPhotos = {
  transportionPhotoFrontId: 'document_certificate_green', // sic
  transportionPhotoBackId: 'document_truck-trailer_green', // sic
  agentFrontPhotoId: 'document_file-text_green',
  agentBackPhotoId: 'document_barcode_green',
};

/**
 * Returns an entry of `expiryDates`: a vehicle's id, and the dates when its licence and its transport permit expire.
 */
const createExpiryEntry = (carId: string, daysToLicenceExpiry: number, daysToPermitExpiry: number) =>
  [
    carId,
    [daysToLicenceExpiry, daysToPermitExpiry].map((days) => dayjs().add(days, 'day').format(dateFormat)),
  ] as const;

/**
 * Expiry dates are counted from the day the data is created, so the examples don't age: vehicle
 * 4002 starts with a licence that expired 6 days ago and a permit with 18 days left. Each entry
 * holds the licence date first and the permit date second.
 */
const createMonitoringData = () => ({
  serviceStates: new Map<string, number>([
    ['4103', serviceClosed],
    ['4104', serviceRequested],
  ]),
  pictures: new Map<string, Row>(),
  /** If a vehicle has no entry, its documents are valid for a long time. */
  expiryDates: new Map<string, string[]>([
    createExpiryEntry('4002', -6, 18),
    createExpiryEntry('4101', 12, 240),
    createExpiryEntry('4103', 300, -9),
  ]),
});
/**
 * Handlers write to the returned maps and expect to find the changes in later calls, so the same
 * sandbox data has to lead to the same object.
 */
const monitoringDataOf = perSandbox(createMonitoringData);

/**
 * Vehicles whose device has stopped reporting, with the number of hours since then. The device of a new vehicle has
 * never reported.
 */
const silentHoursByCarId: Record<string, number | undefined> = { '4101': 27, '4103': 190 };
/**
 * An id that isn't a number becomes NaN, for which the comparison is false, so such a vehicle
 * counts as having reported.
 */
const hasNeverReported = (carId: string) => carId === '4102' || Number(carId) > 900000;

/**
 * The last three digits of the plate, ignoring letters: 云A12345 gives 345. A plate without digits
 * gives 0. The seed has to depend on nothing but the plate, or a vehicle's track would change
 * between requests.
 */
const seedOf = (carNo: string) => Number(carNo.replace(/\D/g, '').slice(-3)) || 0;

/** Returns the track of one of the company's vehicles. A trailer is where its tractor is. */
function getTrackBetween(call: Call, carNo = '', from: string, to: string): TrackPoint[] {
  // Cars without a trailer can have an empty `trailerNo`. Without the check on `carNo`, a request
  // without a plate would match the first of them.
  const car = certifiedCarsOf(call).find((other) => other.carNo === carNo || (carNo && other.trailerNo === carNo));
  // An unknown plate gives an empty track, not a refusal, so callers must cope with having no
  // first or last point.
  if (!car || hasNeverReported(car.carId)) return [];
  const lastReportTime = dayjs()
    .subtract(silentHoursByCarId[car.carId] ?? 0, 'hour')
    .format(timeFormat);
  // Takes the earlier of the two times, so the track never runs past the last report. At noon, a
  // request up to 23:59:59 today ends at 12:00:00, or 27 hours before noon for vehicle 4101. The
  // seed comes from the tractor's plate even if the trailer was requested, which gives both the
  // same track.
  return simulateTrack(seedOf(car.carNo), from, [to, lastReportTime].sort()[0]);
}

/** Returns the requested period. Dates without a time include the whole day, from the first second to the last. */
function periodOf({ startDate = '', endDate = '' }: Call['params']) {
  // Without an end date the period is the single start day, and without either date it is today.
  const [from, to] = [startDate || dayjs().format(dateFormat), endDate || startDate || dayjs().format(dateFormat)];
  // A date alone has 10 characters, so anything longer already contains a time and is kept as it
  // is.
  return [from.length > 10 ? from : `${from} 00:00:00`, to.length > 10 ? to : `${to} 23:59:59`] as const;
}
const getRequestedTrack = (call: Call) => getTrackBetween(call, call.params.carNo, ...periodOf(call.params));

/**
 * Finds the last point of the past 12 days, or returns undefined if there is none. The window must
 * be longer than the longest silence: 190 hours is just under 8 days, which leaves about 4 days of
 * track for vehicle 4103. Pass the tractor's plate, because the check for silence below doesn't
 * look at trailers.
 */
function positionOf(call: Call, carNo: string) {
  const lastPoint = getTrackBetween(
    call,
    carNo,
    dayjs().subtract(12, 'day').format(dateFormat),
    dayjs().format(timeFormat),
  ).at(-1);
  if (!lastPoint) return undefined;
  const minutesSinceLastPoint = dayjs().diff(lastPoint.acquisitionTime, 'minute');
  // A last point with speed isn't enough. A device that went silent on the road would otherwise
  // leave its vehicle driving forever, so the point must also be less than 10 minutes old.
  const isDriving = lastPoint.speed > 0 && minutesSinceLastPoint < 10;
  // The device keeps reporting while the vehicle is stationary.
  const isSilent = certifiedCarsOf(call).some((car) => car.carNo === carNo && silentHoursByCarId[car.carId]);
  // A silent vehicle shows the time of its last point. Any other gets a report from two minutes
  // ago, even if its last track point is much older because it is parked.
  const reportTime = isSilent ? lastPoint.acquisitionTime : dayjs().subtract(2, 'minute').format(timeFormat);
  return { lastPoint, minutesSinceLastPoint, isDriving, reportTime };
}

/**
 * Lists the cars first and then the trailers, in one shape. `position`, `kind` and `code` are
 * intermediate fields that the last step replaces with the fields of the reply.
 */
function getVehicleRows(call: Call) {
  const { serviceStates } = monitoringDataOf(call.data);
  const cars = certifiedCarsOf(call).map((car) => {
    const { kind, isDelete } = settingsOf(call.data, car);
    const code = serviceStates.get(car.carId) ?? serviceOpen;
    return {
      id: car.carId,
      carNo: car.carNo,
      operationRela: isDelete,
      kind,
      code,
      position: positionOf(call, car.carNo),
    };
  });
  // Trailers get no position of their own here, so they appear offline, with speed 0 and an empty
  // address.
  const trailers = fleetDataOf(call.data).trailers.map(({ id, carNo, isDelete }) => ({
    id,
    carNo,
    operationRela: isDelete,
    kind: 2,
    code: serviceClosed,
    position: undefined,
  }));
  // Without a position the coordinates are empty strings, since 0 would be a real place.
  // `stopTime` is in minutes and stays 0 both for a driving vehicle and for one without a
  // position.
  return [...cars, ...trailers].map(({ position, kind, code, ...row }) => ({
    ...row,
    openLocation: { code },
    carTypes: { code: kind, name: vehicleKindNames[kind] },
    online: position?.isDriving ? 1 : 0,
    speed: position?.isDriving ? position.lastPoint.speed : 0,
    stopTime: position && !position.isDriving ? position.minutesSinceLastPoint : 0,
    address: position?.lastPoint.address ?? '',
    time: position?.reportTime ?? '',
    lat: position?.lastPoint.location.latitude ?? '',
    lgt: position?.lastPoint.location.longitude ?? '',
    direction: position?.lastPoint.direction ?? 0,
  }));
}

/**
 * Only the search text is converted to capitals, so typing a12 finds 云A12345. A missing or blank
 * text matches every value.
 */
const containsText = (value: unknown, text = '') => String(value ?? '').includes(text.trim().toUpperCase());
/**
 * Parameters arrive as strings, so the value is converted before comparing. The filter '0' is a
 * non-empty string and therefore still applies, for example to find vehicles that are not driving.
 */
const matchesFilter = (value: unknown, filter?: string) => !filter || String(value) === filter;
const cityCodes: Record<string, string> = { 昆明市: '530100', 楚雄: '532300', 大理: '532900', 祥云: '532900' };
/** Whether an address is in a region. Doesn't distinguish between the districts of a city. */
function isInRegion(address: string, areaCode = '') {
  // The first name contained in the address decides. An address without any of these names gets an
  // empty code and matches no requested region.
  const city = Object.entries(cityCodes).find(([name]) => address.includes(name))?.[1] ?? '';
  // Drops trailing pairs of zeros and keeps at most four digits, so 530000 becomes 53 and matches
  // every code of the province, while 530100 and 530102 both become 5301 and match the whole city.
  return !areaCode || (city && city.startsWith(areaCode.replace(/(00)+$/, '').slice(0, 4)));
}

/**
 * Positions are computed for all vehicles before filtering, because the driving state and the
 * region both follow from them. As trailers have no address, any region filter removes them.
 */
function listVehicles(call: Call) {
  const { carNo, carState, openLocation, operationRela, type, areaCode } = call.params;
  const rows = getVehicleRows(call)
    .filter(
      (row) =>
        containsText(row.carNo, carNo) && matchesFilter(row.online, carState) && matchesFilter(row.carTypes.code, type),
    )
    .filter(
      (row) => matchesFilter(row.openLocation.code, openLocation) && matchesFilter(row.operationRela, operationRela),
    )
    .filter(({ address }) => isInRegion(address, areaCode));
  return paginate(rows, call.params);
}

/**
 * Newest first, which `getVehicleDetails` relies on. `filter` has already made a new array, so
 * sorting doesn't reorder the sandbox's own waybills.
 */
const waybillsOf = (call: Call, carNo = '') =>
  call.data.waybills
    .filter((waybill) => waybill.createEnterpriseId === call.enterprise.enterpriseId && waybill.carNo === carNo)
    .sort((a, b) => String(b.createTime).localeCompare(String(a.createTime)));

/**
 * The route's first and last stops. A waybill with a single stop starts and ends at the same
 * place.
 */
const addressesOf = ({ roads }: Waybill) => {
  const stops = (roads ?? []) as Row[];
  return { startAddress: placeNameOf(stops[0]), endAddress: placeNameOf(stops.at(-1)) };
};

function getVehicleDetails(call: Call) {
  const { carNo = '' } = call.params;
  const car =
    certifiedCarsOf(call).find((other) => other.carNo === carNo || other.trailerNo === carNo) ?? refuse('没有这辆车');
  // A trailer's plate finds its tractor, and the reply then describes the tractor with its
  // position and drivers. Only the kind shows that the trailer was requested.
  const kind = car.carNo === carNo ? settingsOf(call.data, car).kind : 2;
  const position = positionOf(call, car.carNo);
  // As the waybills are sorted, this is the latest one with status 2. Without one, the route,
  // goods and arrival time are empty.
  const waybill = waybillsOf(call, car.carNo).find(({ status }) => status === 2);
  const { startAddress, endAddress } = waybill ? addressesOf(waybill) : { startAddress: '', endAddress: '' };
  // The order of `driverIds` matters: the first is the main driver, the second the co-driver.
  // Missing drivers become empty strings in the reply.
  const [mainDriver, coDriver] = car.driverIds.map((id) => call.data.people.find(({ userId }) => userId === id));
  return {
    carNo: car.carNo,
    trailerNo: car.trailerNo,
    carTypes: { code: kind, name: vehicleKindNames[kind] },
    status: position ? Number(position.isDriving) : null,
    lat: position?.lastPoint.location.latitude ?? '',
    lgt: position?.lastPoint.location.longitude ?? '',
    direction: position?.lastPoint.direction,
    speed: position?.isDriving ? position.lastPoint.speed : 0,
    lastReportTime: position?.reportTime ?? '',
    address: position?.lastPoint.address ?? '',
    startPoint: startAddress,
    endPoint: endAddress,
    arrivalTime: waybill?.limitDeliveryTime ?? '',
    goodsName: waybill?.goodsName ?? '',
    mobile: mainDriver?.wholeMobile ?? '',
    custName: mainDriver?.name ?? '',
    mobileSub: coDriver?.wholeMobile ?? '',
    custNameSub: coDriver?.name ?? '',
  };
}

function listVehicleWaybills(call: Call) {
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
  // Addresses and mileage are derived from the waybill, so they are added before the last filter
  // can search them. A waybill without `orderMode` is treated as mode 1.
  const rows = waybillsOf(call, carNo)
    .filter(({ createTime }) => (!time1 || String(createTime) >= time1) && (!time2 || String(createTime) <= time2))
    .filter(({ status }) => !statusList || statusList.split(',').includes(String(status)))
    .filter((waybill) => matchesFilter(waybill.orderMode ?? 1, orderMode) && containsText(waybill.goodsName, goodsName))
    .map((waybill) => ({ waybill, ...addressesOf(waybill), ...waybillStatsOf(waybill) }))
    .filter((row) => containsText(row.startAddress, startAddress) && containsText(row.endAddress, endAddress));
  return paginate(
    rows.map(({ waybill, km, hours, ...addresses }) => ({
      transportId: waybill.transportId,
      transportNo: waybill.transportNo,
      status: waybill.status,
      carNo,
      startAddress: addresses.startAddress,
      endAddress: addresses.endAddress,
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

/**
 * Gives the duration as text, whereas `pageParkingByCarNo` gives it as a number of hours.
 */
const listParkingStops = (call: Call) =>
  parkingStopsOf(getRequestedTrack(call)).map(({ minutes, ...stop }) => ({
    ...stop,
    parkingTime: formatDuration(minutes),
  }));

/** Returns the photos of a vehicle's documents, and which of them have expired. */
export function vehicleDocumentsOf(data: Data, carId: string) {
  const { pictures, expiryDates: allExpiryDates } = monitoringDataOf(data);
  // 1 means expired and 0 still valid; a document is valid through its expiry date. Both are
  // undefined for a vehicle without an entry.
  const [license, road] = (allExpiryDates.get(carId) ?? []).map((date) => Number(date < dayjs().format(dateFormat)));
  // Later spreads win: uploaded pictures replace the defaults, and the id and expiry flags can't
  // be overwritten by uploaded fields.
  return { ...licencePhotos, ...permitPhotos, ...pictures.get(carId), carId, license, road };
}

function listVehiclesWithExpiringDocuments(call: Call) {
  const [today, inThirtyDays] = [dayjs(), dayjs().add(30, 'day')].map((time) => time.format(dateFormat));
  const rows = certifiedCarsOf(call).flatMap(({ carId, carNo }) => {
    const expiryDates = monitoringDataOf(call.data).expiryDates.get(carId) ?? [];
    // Includes documents that have already expired. One date within 30 days is enough: vehicle
    // 4101, with 12 and 240 days left, is listed with both flags 0. Vehicles without an entry are
    // skipped.
    if (!containsText(carNo, call.params.carNo) || !expiryDates.some((date) => date <= inThirtyDays)) return [];
    const [license, road] = expiryDates.map((date) => Number(date < today));
    return [
      {
        carId,
        carNO: carNo,
        license,
        inspectionResultEffectiveUntil: expiryDates[0],
        road,
        validUntil: expiryDates[1],
      },
    ];
  });
  return paginate(rows, call.params);
}

function listOfflineVehicles(call: Call) {
  const rows = certifiedCarsOf(call)
    .filter(({ carId, carNo }) => silentHoursByCarId[carId] && containsText(carNo, call.params.carNo))
    .map(({ carId, carNo }) => {
      // Below 48 hours the text stays in hours, so 27 gives 27小时, while 190 gives 7天22小时.
      const hours = silentHoursByCarId[carId] ?? 0;
      return {
        carNo,
        lastTime: dayjs().subtract(hours, 'hour').format(timeFormat),
        offlineTime: hours < 48 ? `${hours}小时` : `${Math.floor(hours / 24)}天${hours % 24}小时`,
        address: positionOf(call, carNo)?.lastPoint.address ?? '',
      };
    });
  return paginate(rows, call.params);
}

/**
 * Makes the handler for one of the two documents. The index is the position in an `expiryDates`
 * entry: 0 for the licence, 1 for the permit.
 */
function createRenewalHandler(documentIndex: 0 | 1) {
  return ({ data, caller, body }: Call) => {
    const { carId, ...pictures } = body as Row & { carId: string };
    const { pictures: storedPictures, expiryDates: allExpiryDates } = monitoringDataOf(data);
    if (caller) storedPictures.set(carId, pictures);
    // Changes the stored array in place. A vehicle without an entry gets none, as its documents
    // already count as valid for a long time.
    const dates = allExpiryDates.get(carId);
    if (dates) dates[documentIndex] = dayjs().add(1, 'year').format(dateFormat);
  };
}

function addVehicle(call: Call) {
  const pictures = call.body as Row;
  const carId = call.data.nextId();
  // The plate is made from the last five characters of the new id, so id 900012 would give
  // 云A00012.
  const car = { carId, carNo: `云A${carId.slice(-5)}`, trailerNo: '', enterpriseId: call.enterprise.enterpriseId };
  call.data.cars.push({ ...car, driverIds: [] });
  monitoringDataOf(call.data).pictures.set(carId, pictures);
  return { notice: `车辆${car.carNo}已添加，定位设备上报后可查看位置` };
}

/** The location service for a company's own vehicles: their positions, trips and documents. */
export const monitoringHandlers: Handlers = {
  ...handlersFor('pipecar', {
    [routeOf(lists.fleet.getAllCarManagementInfo)]: listVehicles,
    [routeOf(lists.fleet.getFleetCarWaybill)]: listVehicleWaybills,
    [routeOf(lists.fleet.listCarExpire)]: listVehiclesWithExpiringDocuments,
    [routeOf(lists.fleet.listCarOffline)]: listOfflineVehicles,
    // `formatDuration` takes minutes, hence the factor 60. Zero hours give speed 0 instead of a
    // division by zero.
    [routeOf(lists.fleet.getCarWaybill)]: (call) =>
      paginate(
        waybillsOf(call, call.params.carNo).map((waybill) => {
          const { km, hours } = waybillStatsOf(waybill);
          const { startAddress: startPoint, endAddress: endPoint } = addressesOf(waybill);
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
    // Reverses the order of the stops and gives hours with one decimal: 95 minutes become 1.6.
    [routeOf(lists.fleet.pageParkingByCarNo)]: (call) =>
      paginate(
        parkingStopsOf(getRequestedTrack(call))
          .reverse()
          .map(({ minutes, ...stop }) => ({
            ...stop,
            parkingTime: Number((minutes / 60).toFixed(1)),
          })),
        call.params,
      ),
    applyLocationService(call) {
      const { carId } = carOf(call, call.params.carId);
      const { serviceStates } = monitoringDataOf(call.data);
      // A second application is refused while the first one is pending.
      if (serviceStates.get(carId) === serviceRequested) refuse('该车辆已申请，请等待开通');
      serviceStates.set(carId, serviceRequested);
    },
    addEnterpriseCar: addVehicle,
    getCarPictureByCarNo(call) {
      const { carId } = call.params;
      if (!carId) return findPicturesByPlate(call);
      // Trailers are looked up first, so a trailer's id never reaches `carOf`.
      const trailer = fleetDataOf(call.data).trailers.find(({ id }) => id === carId);
      return vehicleDocumentsOf(call.data, trailer?.id ?? carOf(call, carId).carId);
    },
    updateCarLicense: createRenewalHandler(0),
    updateCarRoadTransPermit: createRenewalHandler(1),
  }),
  ...handlersFor('fleet', {
    getCarNoList: (call) =>
      certifiedCarsOf(call)
        .map(({ carNo }) => carNo)
        .filter((carNo) => containsText(carNo, call.params.carNo)),
    getCarManagementDetail: getVehicleDetails,
  }),
  ...handlersFor('supply', {
    getMonitorInfo(call) {
      const record = getVehicleDetails(call);
      // A vehicle without a position has status null, which counts as stopped just like 0.
      const carState = record.status ? { code: 2, name: '行驶' } : { code: 3, name: '停驶' };
      const location = { latitude: Number(record.lat), longitude: Number(record.lgt) };
      return { ...record, title: record.carNo, location, carState };
    },
    queryDailyByCarNo: (call) => {
      const { carNo, date = '' } = call.params;
      // The times are written out because `getTrackBetween` doesn't complete dates the way
      // `periodOf` does.
      return dayStatsOf(getTrackBetween(call, carNo, `${date} 00:00:00`, `${date} 23:59:59`));
    },
    queryParkingByCarNo: (call) => {
      const trajectoryInfo = getRequestedTrack(call);
      return {
        carNo: call.params.carNo,
        startAddress: trajectoryInfo[0]?.address,
        endAddress: trajectoryInfo.at(-1)?.address,
        mileage: mileageOf(trajectoryInfo),
        trajectoryInfo,
      };
    },
    queryActualParkingByCarNo: listParkingStops,
  }),
};
