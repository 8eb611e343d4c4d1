/*
 * Checks the certification rules through tables of inputs and expected results, without rendering
 * a screen or calling the platform. The rules covered are step progress, required photos, vehicle
 * actions, reading an id from a link, and truck progress. Small helpers build the inputs, so that
 * a row names only what differs from a complete or default case.
 */
import { toFormPhotos, type VehicleDocumentField, vehicleDocumentInfo } from '@/business/certificates';
import type { DrivenVehicle } from '@/business/vehicles/drivenVehicle';

import { getVehicleActions } from './drivenVehicle';
import { parseBusinessId } from './parseBusinessId';
import { stepsOf } from './progress';
import { getTruckProgress } from './truckProgress';
import { validateLicencePhotos, validateTruckPhotos } from './validatePhotos';

const toSteps = (...codes: string[]) => codes.map((checkCode) => ({ checkCode }));

// In the second row three codes give only two statuses, so the result can be shorter than
// `all_process`. In the third row the remaining code is not among all codes, yet the first step is
// still `doing`.
test.each([
  [
    ['selfCheck', 'driverCheck', 'carCheck'],
    ['driverCheck', 'carCheck'],
    ['done', 'doing', 'willdo'],
  ],
  [['entCheck', 'newCheck', 'carCheck'], ['carCheck'], ['done', 'doing']],
  [['entCheck', 'selfCheck'], ['newCheck'], ['doing', 'willdo']],
  [[], [], []],
])(
  'returns the progress of each certification step (steps: %j, remaining: %j)',
  (allCodes, remainingCodes, expected) => {
    const steps = stepsOf({ all_process: toSteps(...allCodes), need_do: toSteps(...remainingCodes) });
    expect(steps.map(({ status }) => status)).toEqual(expected);
  },
);

/**
 * The validators only test whether a photo id is empty, so one placeholder id serves for every
 * field.
 */
const allPhotos = Object.fromEntries(Object.keys(vehicleDocumentInfo).map((field) => [field, 'f']));
/**
 * Without a field, spreading `undefined` adds nothing and the set stays complete.
 */
const createPhotosExcept = (field?: VehicleDocumentField) => ({ ...allPhotos, ...(field && { [field]: '' }) });

// The two validators require different photos. A missing `agentFrontPhotoId` passes the licence
// check but fails the truck check, and `insuranceBackPhoneId` is required for the truck but not
// for the trailer.
test.each([
  ['licensefrontPhotoId', undefined, false, '请上传行驶证主页正面', '请重新上传行驶证主页正面'],
  ['licenseSecondBackPhotoId', undefined, true, '请上传行驶证副页背面', '请重新上传行驶证副页背面'],
  [undefined, 'licenseBackPhotoId', true, '请上传挂车行驶证主页背面', '请重新上传挂车行驶证主页背面'],
  [undefined, 'licenseBackPhotoId', false, '', ''],
  [undefined, 'agentFrontPhotoId', true, '', '请重新上传挂车代理证正面'],
  ['insuranceBackPhoneId', undefined, false, '', '上传货车交强险保单'],
  [undefined, 'insuranceBackPhoneId', true, '', ''],
] as const)(
  'reports a missing photo only if it is required (missing for the truck: %s, for the trailer: %s)',
  (missingTruckField, missingTrailerField, hasTrailer, licenceError, truckError) => {
    // Truck and trailer photos share one object, told apart by the vehicle kind, 1 or 2, that goes
    // into their keys.
    const photos = {
      ...toFormPhotos(createPhotosExcept(missingTruckField), 1),
      ...toFormPhotos(createPhotosExcept(missingTrailerField), 2),
    };
    expect(validateLicencePhotos(photos, hasTrailer)).toBe(licenceError);
    expect(validateTruckPhotos(photos, hasTrailer)).toBe(truckError);
  },
);

/**
 * The `contractCustId` equals the user id '7' passed below, so this user counts as the signer. The
 * row with '8' loses the contract actions.
 */
const signedVehicle = { cooperationType: 3, contractNo: 'HT1', contractCustId: '7' };
test.each<[Partial<DrivenVehicle>, string[]]>([
  [{ cooperationType: 1, overdue: 1 }, ['unbind']],
  [{ cooperationType: 3 }, ['unbind', 'sign']],
  [{ ...signedVehicle, flag: 1 }, ['view']],
  [{ ...signedVehicle, contractCustId: '8' }, ['unbind']],
  [{ ...signedVehicle, overdue: 1 }, ['unbind', 'view', 'renew']],
  [{ cooperationType: 3, contractNo: 'HT1' }, ['unbind']],
])('offers the right actions for a vehicle with %j', (vehicle, expected) => {
  expect(getVehicleActions({ carId: '1', carNo: '云A1', ...vehicle }, '7')).toEqual(expected);
});

test("a contract whose signer is unknown can't be viewed, even if the user's own id is also unknown", () => {
  // Both ids are undefined here, so a bare equality check would wrongly find a match.
  const vehicle = { carId: '1', carNo: '云A1', cooperationType: 3, contractNo: 'HT1' };
  expect(getVehicleActions(vehicle, undefined)).toEqual(['unbind']);
});

// When the key is repeated the last one wins, and its value ends at the next equals sign:
// `bizCode=B=C` gives B.
test.each([
  ['bizCode=A&x=1', 'A'],
  ['x=1&bizCode=A&bizCode=B=C', 'B'],
  ['x=1', undefined],
])("reads a contract's business id (`bizCode`) from the link %s", (link, expected) =>
  expect(parseBusinessId(link)).toBe(expected),
);

// A `!` marks a current connector. In the last row both are current: without a
// `certificationState` the code defaults to 1, which marks the first, and the ended contract marks
// the second.
test.each([
  [{}, 'doing waiting', 'doing! waiting'],
  [{ certificationState: 3, state: 0 }, 'failed waiting', 'waiting waiting'],
  [{ certificationState: 2, state: 0 }, 'done waiting', 'doing waiting'],
  [{ certificationState: 2, state: 1 }, 'done doing', 'done doing!'],
  [{ certificationState: 2, state: 4 }, 'done done', 'done done'],
  [{ cooperationType: '解约' }, 'done doing', 'done! doing!'],
])('returns the progress of a truck that is joining a company (%j)', (truck, expectedSteps, expectedConnectors) => {
  const progress = getTruckProgress(truck);
  // The third step is `waiting` in every row, so it is appended here instead of being repeated in
  // the table.
  expect(progress.steps.join(' ')).toBe(`${expectedSteps} waiting`);
  expect(progress.connectors.map((connector) => connector.progress + (connector.isCurrent ? '!' : '')).join(' ')).toBe(
    expectedConnectors,
  );
});
