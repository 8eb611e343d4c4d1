/*
 * Keeps the documents that users submit for themselves as drivers and for their vehicles, and
 * works out which certification steps a user still has to complete. A submission goes to the front
 * of `data.driverDocuments` or `data.carDocuments` in state 1, so a lookup that takes the first
 * match prefers the latest one. The same request also updates the caller or the vehicle, and the
 * step check reads those records instead of the submissions. Log handlers return submissions
 * without their photos, and separate handlers return the photos.
 */
import { type Car, type CarDocuments, type DriverDocuments, now, type Row } from './data';
import { type Call, type Handlers, handlersFor, paginate, refuse } from './handlers';
import { getContractTime } from './vehicleContracts';

/**
 * Returns the certification steps that a feature of the app (`sceneCode`) requires, and those that the user still has
 * to complete.
 */
export function getCertificationSteps({
  data,
  caller,
  params: { sceneCode },
}: Pick<Call, 'data' | 'caller' | 'params'>) {
  // The order of the keys is the order of the steps in the reply. A caller with a real name and
  // `certificationState` 1, but without a `qyyh` membership or a vehicle, gets `entCheck` and
  // `carCheck` in `need_do`.
  const completionByStep: Record<string, boolean> = {
    entCheck: data.members.some(({ userId, type }) => userId === caller.userId && type === 'qyyh'),
    selfCheck: caller.isRealName,
    // Drivers can work while their documents are under review.
    driverCheck: caller.certificationState === 1 || caller.certificationState === 2,
    carCheck: data.cars.some(({ driverIds }) => driverIds.includes(caller.userId)),
  };
  // Users who are about to be certified as drivers, or to add a vehicle, can't be required to have a vehicle.
  if (sceneCode === 'driver' || sceneCode === 'car') delete completionByStep.carCheck;
  // Built after the deletion above, so for the scenes `driver` and `car` the vehicle step is
  // missing from both lists instead of being reported as done.
  const steps = Object.keys(completionByStep).map((checkCode) => ({ checkCode }));
  return { all_process: steps, need_do: steps.filter(({ checkCode }) => !completionByStep[checkCode]) };
}

/** Refuses the request if the user lacks a certification. The reply contains the missing steps. */
export function requireCertification({ data, caller }: Call) {
  // Without a `sceneCode` the vehicle step stays in, so the caller must also be listed as a driver
  // of some vehicle to pass.
  const progress = getCertificationSteps({ data, caller, params: {} });
  if (progress.need_do.length) refuse('请先完成认证', 1001, progress);
}

/**
 * Indexed by the state of a submission: 1 is under review, 2 approved and 3 rejected. The empty
 * name at index 0 keeps the others in place.
 */
const stateNames = ['', '审核中', '已通过', '已拒绝'];
const toAuditingState = (state: number) => ({ code: state, value: state, name: stateNames[state] });
const enterpriseNameOf = ({ data }: Call, id: string) =>
  data.enterprises.find((enterprise) => enterprise.enterpriseId === id)?.entName ?? '';

/**
 * An id with an underscore, such as `photo_tire_blue` in the sample checks, counts as existing
 * even if `data.files` doesn't hold it.
 */
const fileExists = ({ data }: Call, fileId = '') => data.files.has(fileId) || fileId.includes('_');
function requirePhoto(call: Call) {
  if (!fileExists(call, call.params.fileId)) refuse('识别失败，请重新上传');
}

/**
 * Null means that there is no submission. `getCertLogInfo` turns it into a refusal, while the
 * other handlers pass it on as their reply.
 */
function toDriverPictures(call: Call, documents?: DriverDocuments) {
  if (!documents) return null;
  const { faceImgId, ...pictures } = documents.pictures;
  const { enterpriseId } = documents;
  return { ...pictures, faceId: faceImgId, enterpriseId, enterpriseName: enterpriseNameOf(call, enterpriseId) };
}
const getOwnDriverDocuments = ({ data, caller }: Call) =>
  data.driverDocuments.filter(({ userId }) => userId === caller.userId);
const getOwnCarDocuments = ({ data, caller }: Call) =>
  data.carDocuments.filter(({ userId }) => userId === caller.userId);

function applyAsDriver(call: Call) {
  const { data, caller, body } = call;
  const { enterpriseId = '', ...pictures } = body as Record<string, string>;
  if (!pictures.driverLicencePhotoFrontId || !pictures.frontPhotoId) refuse('请上传驾驶证');
  if (!enterpriseId) refuse('请先加入企业');
  data.driverDocuments.unshift({
    id: data.nextId(),
    userId: caller.userId,
    enterpriseId,
    createTime: now(),
    state: 1,
    reason: '',
    pictures,
  });
  // Must run before the next line, which overwrites the approved state 2. `||=` keeps an earlier
  // `true` if the caller applies several times in a row.
  caller.wasCertified ||= caller.certificationState === 2;
  caller.certificationState = 1;
}

type NewCar = Pick<CarDocuments, 'car' | 'trailer'> & {
  carNo?: string;
  trailerCarNo?: string;
  enterpriseId?: string;
  carPicture?: Row;
  trailerPicture?: Row;
};

/** Adds a vehicle, or updates it if its plate number is already known. */
function addCar({ data, caller, body }: Call) {
  const { carPicture, trailerPicture, enterpriseId = '', ...plates } = body as NewCar;
  if (!carPicture?.licensefrontPhotoId) refuse('请上传行驶证'); // sic
  // A known vehicle keeps its own `carId`; this id then only supplies digits for invented plates.
  // An id ending in 12345 gives the plate 云A12345 and, if there are trailer photos but no known
  // trailer plate, 云A2345挂.
  const carId = data.nextId();
  // Without a plate number, invent one, as if it had been read from the documents.
  const carNo = plates.carNo || `云A${carId.slice(-5)}`;
  const existingCar = data.cars.find((car) => car.carNo === carNo);
  // An empty trailer plate removes the trailer; a missing one changes nothing.
  const trailerNo =
    (plates.trailerCarNo ?? existingCar?.trailerNo) || (trailerPicture ? `云A${carId.slice(-4)}挂` : '');
  const car: Car = existingCar ?? { carId, carNo, trailerNo, enterpriseId, driverIds: [] };
  // `car` is the object in the list in both cases, so the changes below reach `data.cars` without
  // another lookup.
  if (!existingCar) data.cars.push(car);
  // Drivers send the id of their company. Without a company, the user is the vehicle's owner.
  if (!enterpriseId) car.ownerId ??= caller.userId;
  else if (!car.driverIds.includes(caller.userId)) car.driverIds.push(caller.userId);
  // A known vehicle goes back to state 1 too, even if it had another state before.
  Object.assign(car, { certificationState: 1, trailerNo });
  // The record keeps the plates and the company id of this submission. The vehicle itself keeps
  // the `enterpriseId` with which it was created.
  data.carDocuments.unshift({
    id: data.nextId(),
    carId: car.carId,
    userId: caller.userId,
    enterpriseId,
    carNo,
    trailerCarNo: trailerNo,
    createTime: now(),
    state: 1,
    reason: '',
    car: carPicture ?? {},
    trailer: trailerPicture ?? null,
  });
}

/**
 * Takes the caller off the list of drivers and leaves the vehicle, its owner and its documents as
 * they are.
 */
function leaveCar({ data, caller }: Call, isMatch: (car: Car) => boolean) {
  const car =
    data.cars.find((other) => other.driverIds.includes(caller.userId) && isMatch(other)) ?? refuse('没有这辆车');
  car.driverIds = car.driverIds.filter((id) => id !== caller.userId);
}

/**
 * The search isn't limited to the caller's own submissions, which `findPicturesByPlate` relies on.
 */
const findCarDocuments = (call: Call, isMatch: (documents: CarDocuments) => boolean) =>
  call.caller && call.data.carDocuments.find((documents) => isMatch(documents));

/** Returns the photos of a vehicle's documents by plate number, even if the user isn't one of its drivers yet. */
export const findPicturesByPlate = (call: Call) =>
  findCarDocuments(call, ({ carNo }) => carNo === call.params.carNo)?.car ?? null;

/** Documents of drivers and vehicles. */
export const certificationHandlers: Handlers = {
  ...handlersFor('user', { businessPrepareFromScene: getCertificationSteps }),
  ...handlersFor('supply', {
    driverLicenseOcr: requirePhoto,
    roadQuaOcr: requirePhoto,
    ocrCar(call) {
      requirePhoto(call);
      return { vin: 'LZZ5CLSB3NA518806' };
    },
    driverCer: applyAsDriver,
    getCertLogs: (call) =>
      paginate(
        getOwnDriverDocuments(call).map(({ id, enterpriseId, createTime, state, reason }) => ({
          id,
          enterpriseName: enterpriseNameOf(call, enterpriseId),
          nickName: call.caller.nickName || call.caller.name,
          createTime,
          auditingState: toAuditingState(state),
          auditingReason: reason,
        })),
        call.params,
      ),
    getCertLogInfo: (call) =>
      toDriverPictures(
        call,
        getOwnDriverDocuments(call).find(({ id }) => id === call.params.id),
      ) ?? refuse('没有这条记录'),
    // An approved submission wins over a newer one: after a renewed application, the reply still
    // shows the approved photos. Only if none is approved does the latest one count.
    getDriverAllCertInfo: (call) =>
      toDriverPictures(
        call,
        getOwnDriverDocuments(call).find(({ state }) => state === 2) ?? getOwnDriverDocuments(call)[0],
      ),
    // `void` drops the result of the check, so an existing photo gives an empty reply instead of
    // `true`. The file id arrives as `url` here.
    addDriverFace: (call) => void ((call.caller && fileExists(call, call.params.url)) || refuse('未检测到人脸信息')),

    addCar,
    // If the owner deletes a vehicle, it is gone for its drivers too; a driver who isn't the owner
    // only leaves it. The test for `>= 0` matters, because `splice(-1, 1)` would remove the last
    // vehicle in the list.
    deleteCar(call) {
      const { data, caller, params } = call;
      const ownCarIndex = data.cars.findIndex(
        ({ carId, ownerId }) => carId === params.carId && ownerId === caller.userId,
      );
      if (ownCarIndex >= 0) data.cars.splice(ownCarIndex, 1);
      else leaveCar(call, ({ carId }) => carId === params.carId);
    },
    deleteCustCar: (call) => leaveCar(call, ({ carNo }) => carNo === call.params.carNo),
    getCarAuditingLogs: (call) =>
      paginate(
        getOwnCarDocuments(call).map(({ state, reason, enterpriseId, car: _, trailer: __, ...fields }) => ({
          ...fields,
          enterpriseName: enterpriseNameOf(call, enterpriseId),
          auditingState: toAuditingState(state),
          auditingReason: reason,
        })),
        call.params,
      ),
    // `carId` holds the id of a submission here. In `getCarPictureByCarId` it is the id of the
    // vehicle, whose latest submission is used.
    getCarAuditingPicture: (call) =>
      findCarDocuments(call, ({ id }) => id === call.params.carId) ?? refuse('没有这条记录'),
    getCarPictureByCarId(call) {
      const { car, trailer } = findCarDocuments(call, ({ carId }) => carId === call.params.carId) ?? {};
      return { car, trailer };
    },
    getCarOperationRelas(call) {
      const car = call.caller && call.data.cars.find(({ carId }) => carId === call.params.carId);
      if (!car?.enterpriseId) return [];
      const { enterpriseId, contractNo = '' } = car;
      const updateTime = getContractTime(call.data, contractNo);
      return [{ enterpriseId, entName: enterpriseNameOf(call, enterpriseId), contractNo, updateTime }];
    },
    // A blank name finds nothing. Without the first condition it would match each company, since
    // every string contains the empty one.
    getLegal: ({ data, params: { entName = '' } }) =>
      data.enterprises
        .filter((enterprise) => entName.trim() && enterprise.entName.includes(entName.trim()))
        .map(({ enterpriseId, entName: name }) => ({ enterpriseId, entName: name })),
  }),
  ...handlersFor('fleet', {
    // Uses the latest submission whatever its state, unlike `getDriverAllCertInfo`.
    getDriverCertInfoInvalid: (call) => {
      const pictures = toDriverPictures(call, getOwnDriverDocuments(call)[0]);
      return pictures && { ...pictures, licence: 0, qua: 0 };
    },
  }),
};
