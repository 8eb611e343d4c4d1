/*
 * Serves the fleet manager's view of vehicles and trailers: the filtered list, their settings and
 * service state, and the binding of trailers and drivers. The two kinds are stored apart, so
 * handlers that accept either look for a trailer first and then turn to `carOf`. A trailer carries
 * its settings itself, while those of a vehicle come from `settingsOf`, and `commonFieldsOf`
 * brings both into one row shape. Changes go straight into the stored objects, where the next list
 * finds them.
 */
import { lists } from '../app/api/tables/lists';

import { type Car, type Row } from './data';
import { allocationRoutes } from './entOilSamples';
import {
  carOf,
  certifiedCarsOf,
  fleetDataOf,
  fleetGroups,
  settingsOf,
  vehicleKindNames,
  type VehicleSettings,
  vehicleTags,
} from './fleetData';
import { type Call, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { vehicleDocumentsOf } from './monitoring';
import { createWebPageUrl } from './webPages';

/**
 * Accepts a missing value, a single one or an array: undefined gives `[]`, 1 gives `['1']`, and
 * `[1, '2']` gives `['1', '2']`.
 */
const toStrings = (value: unknown) => [value ?? []].flat().map(String);
/**
 * A filter that wasn't sent matches every row. Comparing strings lets the filter `'1'` match the
 * code 1.
 */
const matchesAny = (filter: unknown, ...values: unknown[]) =>
  !toStrings(filter).length || values.some((value) => toStrings(filter).includes(String(value)));
/**
 * Unlike a plain falsy check, this lets the number 0 count as a filter.
 */
const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

/**
 * Ids without a matching person drop out, and the others keep the order of `driverIds`.
 */
const driversOf = ({ data }: Call, { driverIds }: Car) =>
  driverIds.flatMap((id) => data.people.find(({ userId }) => userId === id) ?? []);

/**
 * `kind` and `tagCodes` become code and name pairs. The remaining settings pass through unchanged,
 * among them `isDelete` and `deviceStatus`, which `listVehicles` filters by.
 */
const commonFieldsOf = ({ kind, tagCodes: codes, ...settings }: VehicleSettings) => ({
  ...settings,
  carTypes: { code: kind, name: vehicleKindNames[kind] },
  bizCodeToName: vehicleTags.filter(({ bizCode }) => codes.includes(bizCode)),
});

function toListRow(call: Call, car: Car) {
  const settings = settingsOf(call.data, car);
  // A vehicle without a cooperation type counts as the company's own.
  const code = car.cooperationType ?? 1;
  const trailer = fleetDataOf(call.data).trailers.find(({ carNo }) => carNo === car.trailerNo);
  return {
    ...commonFieldsOf(settings),
    id: car.carId,
    carNo: car.carNo,
    trailerNo: car.trailerNo,
    trailerType: settings.kind === 1 ? (trailer?.trailerType ?? '') : settings.trailerType,
    coo: { code, name: code === 1 ? '自营' : '加盟车' },
    carCertificateStatus: vehicleDocumentsOf(call.data, car.carId).license ?? 0,
    drivers: driversOf(call, car).map(({ name, wholeMobile }) => ({ name, mobile: wholeMobile })),
    tractorDeviceStatus: settings.deviceStatus,
    tractorEquId: '4401',
  };
}

/**
 * Trailers get an empty driver list and code 1, so that `listVehicles` can filter and count them
 * like vehicles.
 */
function getAllRows(call: Call) {
  const cars = certifiedCarsOf(call).map((car) => toListRow(call, car));
  const trailers = fleetDataOf(call.data).trailers.map((trailer) => ({
    ...commonFieldsOf(trailer),
    id: trailer.id,
    carNo: trailer.carNo,
    trailerNo: trailer.carNo,
    coo: { code: 1, name: '自营' },
    drivers: [],
  }));
  return [...cars, ...trailers];
}

function listVehicles(call: Call) {
  const filter = (call.body ?? {}) as Row;
  // Upper case lets `af9036` find the plate 云AF9036.
  const text = String(filter.carNo ?? '').toUpperCase();
  // The spaces between the joined fields keep a search text from matching across the end of one
  // and the start of the next. The filters below all have to match, but within `bizCodes` one
  // shared tag is enough.
  const rows = getAllRows(call)
    .filter((row) => [row.carNo, ...row.drivers.flatMap(({ name, mobile }) => [name, mobile])].join(' ').includes(text))
    .filter((row) => matchesAny(filter.typeList, row.carTypes.code) && matchesAny(filter.coos, row.coo.code))
    .filter((row) => matchesAny(filter.bizCodes, ...row.bizCodeToName.map(({ bizCode }) => bizCode)))
    .filter((row) => matchesAny(filter.deviceStatus, row.deviceStatus) && matchesAny(filter.fleetNames, row.group))
    .filter((row) => isEmpty(filter.isDelete) || row.isDelete === Number(filter.isDelete));
  // Counted before the rows are split into pages, so the numbers cover the whole result. With 7
  // matches, 5 of them with code 1, `self` is 5 and `out` is 2.
  const self = rows.filter(({ coo }) => coo.code === 1).length;
  return { pageInfo: paginate(rows, call.params), total: rows.length, self, out: rows.length - self, tmp: 0 };
}

const findTrailerById = ({ data }: Call, id: unknown) =>
  fleetDataOf(data).trailers.find((trailer) => trailer.id === id);
const plateOf = (call: Call, id: unknown) => (findTrailerById(call, id) ?? carOf(call, id)).carNo;

function saveSettings(call: Call) {
  const { id, ...fields } = call.body as Row;
  const trailer = findTrailerById(call, id);
  // Either way this is the stored object, so the assignment below saves the change.
  const settings = trailer ?? settingsOf(call.data, carOf(call, id));
  // The cooperation type belongs to the vehicle, not to its settings, and trailers have none.
  if (!trailer) carOf(call, id).cooperationType = Number(fields.joinType);
  const owner = call.data.people.find(({ userId }) => userId === fields.userId);
  // The tags arrive as one text: `a,b` becomes `['a', 'b']`. If nobody has the given `userId`,
  // `ownerName` stays as it was.
  Object.assign(settings, {
    kind: Number(fields.type),
    tagCodes: String(fields.bizCodes).split(','),
    trailerType: fields.trailerType,
    vehicleLength: fields.carLength,
    axisNumber: fields.axisNumber,
    ...(owner && { ownerName: owner.name }),
  });
}

/**
 * Makes two handlers that differ in the state they set. Their codes are those of
 * `getCarStateCarManager`: 1 for in operation, 2 for out of service.
 */
function createServiceStateHandler(isDelete: number) {
  return (call: Call) => {
    const { id } = call.params;
    const settings = findTrailerById(call, id) ?? settingsOf(call.data, carOf(call, id));
    settings.isDelete = isDelete;
  };
}

function getCarBinding(call: Call) {
  const car = carOf(call, call.params.id);
  const { group, kind } = settingsOf(call.data, car);
  const trailer = fleetDataOf(call.data).trailers.find(({ carNo }) => carNo === car.trailerNo);
  return {
    id: car.carId,
    carNo: car.carNo,
    name: group,
    carNum: car.carId,
    carType: vehicleKindNames[kind],
    trailerNo: car.trailerNo,
    trailerFleetName: trailer?.group ?? '',
    drivers: driversOf(call, car).map(({ userId, name, wholeMobile }) => ({ id: userId, name, mobile: wholeMobile })),
  };
}

/** The company's vehicles and trailers, as the fleet manager sees and changes them. */
export const vehicleHandlers: Handlers = {
  ...handlersFor('fleet', {
    [routeOf(lists.fleet.pageEntOrFleetCar)]: listVehicles,
    // Offers trailers that no vehicle names in its `trailerNo`. Without a plate in the request,
    // the empty text matches them all.
    [routeOf(lists.fleet.getNotBindTrailer)]: (call) =>
      paginate(
        fleetDataOf(call.data)
          .trailers.filter(({ carNo }) => carNo.includes(call.params.carNo ?? ''))
          .filter(({ carNo }) => !call.data.cars.some(({ trailerNo }) => trailerNo === carNo))
          .map(({ id, carNo }) => ({ id, carNo })),
        call.params,
      ),
    getFinderVO: ({ params }) => (params.parentCode === 'oil_roadLine' ? allocationRoutes : vehicleTags),
    preDelCar: (call) => {
      const plate = plateOf(call, call.params.carId);
      // Status 1 is waiting for loading and 2 is in transit. The result changes the wording of the
      // notice, and `delCar` does the removal.
      const isBusy = call.data.waybills.some(({ carNo, status }) => status > 0 && status < 3 && carNo === plate);
      return { notice: isBusy ? '该车辆有进行中的运单，不能删除' : '确定删除该车辆？' };
    },
    delCar: (call) => {
      const fleetData = fleetDataOf(call.data);
      const trailer = findTrailerById(call, call.params.carId);
      // Returns here so that a trailer's id never reaches `carOf`. `void` turns the assignment
      // into an empty reply.
      if (trailer) return void (fleetData.trailers = fleetData.trailers.filter((other) => other !== trailer));
      const car = carOf(call, call.params.carId);
      call.data.cars = call.data.cars.filter((other) => other !== car);
    },
    unBindingCarOper: createServiceStateHandler(2),
    checkCarOperation: ({ caller }) => void caller,
    takeEffectCarOperationRela: createServiceStateHandler(1),
    updateArchivesCarInfo: saveSettings,
    // `Object.entries` yields the codes as text, but the list rows have them as numbers.
    getCarType: () => Object.entries(vehicleKindNames).map(([code, name]) => ({ code: Number(code), name })),
    getCarTypes: ({ params }) =>
      (params.type === '2' ? ['平板', '高低板', '集装箱', '自卸'] : ['高栏', '厢式', '冷藏']).map((name) => ({ name })),
    carLengths: () => ['7.6米', '9.6米', '11米', '13米', '17.5米'].map((name) => ({ name })),
    valueLabel: () => ['2', '3', '4', '6'].map((value) => ({ value, label: `${value}轴` })),
    // Searches by the start of the phone number. Without one the result is empty, since an empty
    // prefix would match everybody.
    getPersonalVo: ({ data, caller, params: { mobile = '' } }) =>
      caller && mobile
        ? data.people
            .filter(({ wholeMobile }) => wholeMobile.startsWith(mobile))
            .map(({ userId, name }) => ({ userId, custId: userId, name }))
        : [],
    shareCapacityInfo: (call) => createWebPageUrl(call.sandboxUrl, `${plateOf(call, call.params.carId)}运力`),
    // A trailer has no drivers, so its list is empty and `carOf` isn't asked for its id.
    getCapacityInfo: (call) => ({
      drivers: (findTrailerById(call, call.params.carId) ? [] : driversOf(call, carOf(call, call.params.carId))).map(
        ({ name }) => ({
          driverName: name,
          driverLicencePhotoFrontId: 'document_identification-card_blue',
          frontPhotoId: 'document_file-text_blue',
          qualificationPhotoFrontId: 'document_certificate_green',
        }),
      ),
    }),
  }),
  ...handlersFor('supply', {
    queryAllFleet: () => fleetGroups,
    getCarStateCarManager: () => [
      { code: 1, name: '运营中' },
      { code: 2, name: '停运' },
    ],
    getEquipmentStateCarManager: () => [
      { code: 1, name: '在线' },
      { code: 2, name: '离线' },
    ],
    queryCarAndTrailerCarByCarNo: getCarBinding,
    updateBindDriverAndTrailer(call) {
      const car = certifiedCarsOf(call).find(({ carNo }) => carNo === call.params.bindCarNo) ?? refuse('没有这辆车');
      // The check includes the vehicle itself, so binding the same trailer to it again is refused
      // as well.
      if (call.data.cars.some(({ trailerNo }) => trailerNo === call.params.carNo)) refuse('该挂车已绑定其他车头');
      // A trailer bound earlier is replaced, which puts it back among those of `getNotBindTrailer`
      // if no other vehicle has it.
      car.trailerNo = call.params.carNo ?? '';
    },
    unBindingTrailer: (call) => void (carOf(call, call.params.id).trailerNo = ''),
    setDriverCarManager(call) {
      const { driverIds } = carOf(call, call.params.carId);
      const { driverId = '' } = call.params;
      if (driverIds.includes(driverId)) refuse('该司机已绑定此车辆');
      // `driverIds` is the vehicle's own array, so this changes the vehicle. The check above keeps
      // an id from appearing twice.
      driverIds.push(driverId);
    },
    unBindingDriver(call) {
      const car = carOf(call, call.params.id);
      // An id that isn't bound leaves the same drivers in place.
      car.driverIds = car.driverIds.filter((id) => id !== call.params.driverId);
    },
  }),
};
