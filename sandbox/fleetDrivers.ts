/*
 * Manages a company's drivers and decides on the documents that drivers and vehicles have
 * submitted. A review changes both the submitted documents and the person or vehicle they belong
 * to, and the two must stay in step because other handlers read either one. Approved vehicles join
 * the shared list of cars, and what managers add, such as tags, photos and former drivers, lives
 * in the separate fleet data. Photo recognition returns fixed sample data.
 */
import { lists } from '../app/api/tables/lists';

import { type CarDocuments, type DriverDocuments, findPersonByMobile, type Person, type Row } from './data';
import { certifiedCarsOf, fleetDataOf, settingsOf } from './fleetData';
import { type Call, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';

/**
 * Ids with an underscore, such as document_certificate_green, name sample pictures that are not in
 * the upload map, so they count as existing.
 */
const fileExists = ({ data }: Call, fileId = '') => data.files.has(fileId) || fileId.includes('_');
const personOf = ({ data }: Call, id?: string) => data.people.find(({ userId }) => userId === id);

/**
 * A membership without a matching person is dropped. The result holds the person objects
 * themselves, not copies, which `addDriver` relies on when it looks for one with `includes`.
 */
const certifiedDriversOf = ({ data, enterprise: { enterpriseId } }: Call) =>
  data.members
    .filter((member) => member.enterpriseId === enterpriseId && member.type === 'qyyh')
    .flatMap(({ userId }) => data.people.find((person) => person.userId === userId) ?? [])
    .filter(({ certificationState }) => certificationState === 2);

function listDrivers(call: Call) {
  // The search text is matched against name and number joined by a space, so part of either one is
  // enough.
  const { nameAndMobile = '', isDelete = '' } = call.params;
  // Former drivers stay members and are just marked here: `isDelete` is 2 for them and 1 for the
  // others.
  const { formerDriverIds } = fleetDataOf(call.data);
  const rows = certifiedDriversOf(call)
    .filter(({ name, wholeMobile }) => `${name} ${wholeMobile}`.includes(nameAndMobile))
    .map(({ userId, name, wholeMobile, avatarId, citizenIdNumber }) => ({
      driverId: userId,
      name,
      mobile: wholeMobile,
      fileId: avatarId,
      citizenIdNumber,
      isDelete: formerDriverIds.has(userId) ? 2 : 1,
    }))
    .filter((row) => !isDelete || String(row.isDelete) === isDelete);
  return paginate(rows, call.params);
}

/** Returns the applications to the company with their applicants. Pending ones come first. */
const applicationsOf = <Documents extends DriverDocuments | CarDocuments>(call: Call, allDocuments: Documents[]) =>
  allDocuments
    .filter(({ enterpriseId }) => enterpriseId === call.enterprise.enterpriseId)
    .sort((a, b) => Number(b.state === 1) - Number(a.state === 1))
    .map((documents) => {
      // If the applicant is not found, the row is kept with an empty name and number.
      const { name = '', wholeMobile = '' } = personOf(call, documents.userId) ?? {};
      const { id, createTime, state, reason } = documents;
      const row = { id, name, mobile: wholeMobile, createTime, auditingUserName: '王敏', auditingReason: reason };
      // The state stays outside the row, because the driver list sends it as a number and the
      // vehicle list as an object.
      return { documents, row, state };
    });

/**
 * The company must match as well as the id, so a manager can't open another company's application.
 */
const findDriverDocuments = ({ data, params, enterprise }: Call) =>
  data.driverDocuments.find(({ id, enterpriseId }) => id === params.id && enterpriseId === enterprise.enterpriseId) ??
  refuse('没有这条申请');
const findCarDocuments = ({ data, enterprise }: Call, applicationId: unknown) =>
  data.carDocuments.find(({ id, enterpriseId }) => id === applicationId && enterpriseId === enterprise.enterpriseId) ??
  refuse('没有这条申请');

function finishDriverReview(call: Call, state: number, reason = '') {
  const documents = findDriverDocuments(call);
  // An approval passes no reason, so the empty default clears any earlier one.
  Object.assign(documents, { state, reason });
  const person = personOf(call, documents.userId);
  // The driver's own status view reads the state from the person, so it has to change together
  // with the documents.
  if (person) person.certificationState = state;
}

/**
 * The plate is passed in separately because it is kept on the application, not among the pictures.
 */
const licenceOf = (pictures: Row, plateNo: string) => ({
  frontPhotoId: pictures.licensefrontPhotoId, // sic
  backPhotoId: pictures.licenseBackPhotoId,
  secondFrontPhotoId: pictures.licenseSecondFrontPhotoId,
  secondBackPhotoId: pictures.licenseSecondBackPhotoId,
  vin: 'LZZ5CLSB8NA123456',
  plateNo,
});

type Approval = Row & { id: string; bizCodes: string; cooperationType: number; carLicense: { plateNo: string } };

/** Adds the vehicle to the fleet. The manager may have corrected its plate numbers. */
function approveCar(call: Call) {
  const { id, bizCodes, cooperationType, carLicense, tcarLicense } = call.body as Approval;
  // Looks up the application before anything changes, so an unknown id adds no vehicle.
  const documents = findCarDocuments(call, id);
  const existingCar = call.data.cars.find(({ carId }) => carId === documents.carId);
  const { enterpriseId, userId } = documents;
  // A vehicle that is new to the fleet starts with the applicant as its one driver. For an
  // existing vehicle the list of drivers is left alone.
  const car = existingCar ?? { carId: call.data.nextId(), carNo: '', trailerNo: '', enterpriseId, driverIds: [userId] };
  if (!existingCar) call.data.cars.push(car);
  // Keeps the current trailer plate if the request has no trailer licence.
  const trailerNo = (tcarLicense as { plateNo?: string } | undefined)?.plateNo ?? car.trailerNo;
  Object.assign(car, { carNo: carLicense.plateNo, trailerNo, cooperationType, certificationState: 2 });
  // Stores the vehicle's id on the application, so that a later rejection through `updateCarState`
  // finds the vehicle. The corrected plates are copied too, so both records agree.
  Object.assign(documents, { state: 2, carId: car.carId, carNo: car.carNo, trailerCarNo: trailerNo });
  // Must come after the trailer plate is set, because a new vehicle's default settings depend on
  // it. `settingsOf` returns the stored object, so the assignment lasts. The text M1,M3 becomes
  // two tags.
  settingsOf(call.data, car).tagCodes = bizCodes.split(',');
}

function addDriver(call: Call) {
  const { data, enterprise, body } = call;
  // Whatever is left after the named fields counts as pictures, so a new field in the form ends up
  // there unless it is taken out here.
  const { mobile, name, citizenIdNumber, type: _, ...pictures } = body as Record<string, string>;
  // Accepts 11 digits that start with 1 and a second digit from 3 to 9.
  if (!/^1[3-9]\d{9}$/.test(mobile)) refuse('手机号格式不正确');
  const existingPerson = findPersonByMobile(data, mobile);
  if (existingPerson && certifiedDriversOf(call).includes(existingPerson)) refuse('该司机已在企业中');
  // Someone who already has an account keeps their id, name and other details, and the submitted
  // ones are not applied.
  const person: Person = existingPerson ?? {
    userId: data.nextId(),
    wholeMobile: mobile,
    password: '',
    name,
    nickName: '',
    avatarId: pictures.faceFileId ?? '',
    sex: pictures.sex,
    citizenIdNumber,
    isRealName: true,
    unionId: '',
    certificationState: 2,
  };
  if (!existingPerson) data.people.push(person);
  // Needed for people who already had an account, since a new person is created with this state.
  person.certificationState = 2;
  const { enterpriseId } = enterprise;
  data.members.unshift({ userId: person.userId, enterpriseId, type: 'qyyh', platform: 'servicedesk', manager: false });
  // The form and `getDriverPic` use different names for the ID card photos, so they are stored
  // under both. Without the second pair, the sample photos would show instead.
  fleetDataOf(data).pictures.set(person.userId, {
    ...pictures,
    identityCardPhotoFrontId: pictures.identityCardFrontId,
    identityCardPhotoBackId: pictures.identityCardBackId,
  });
}

/** Sample photos of a driver's documents, used for documents that nobody has uploaded. */
const samplePictures = {
  driverLicencePhotoFrontId: 'document_identification-card_blue',
  frontPhotoId: 'document_file-text_blue',
  qualificationPhotoFrontId: 'document_certificate_green',
  identityCardPhotoFrontId: 'document_identification-card_indigo',
  identityCardPhotoBackId: 'document_identification-badge_indigo',
};

/** The person whose data the sandbox reads from every photo of an ID card. This person has no account. */
export const idCardHolder = { citizenIdNumber: '530103199204127518', name: '和志明' };

/** The company's drivers, and the reviews of new drivers and vehicles. */
export const fleetDriverHandlers: Handlers = {
  ...handlersFor('fleet', {
    [routeOf(lists.fleet.pageEntOrFleetDriver)]: listDrivers,
    // `void` discards the set that `add` returns, so the response has no content. Membership is
    // untouched, which lets `takeEffectDriverOperationRela` undo this.
    relieveDriverOperate: ({ data, caller, params }) =>
      void (caller && fleetDataOf(data).formerDriverIds.add(params.driverId ?? '')),
    checkDriverOperation: ({ caller }) => void caller,
    takeEffectDriverOperationRela: ({ data, caller, params }) =>
      void (caller && fleetDataOf(data).formerDriverIds.delete(params.driverId ?? '')),
    getDriverBindCarList: (call) =>
      certifiedCarsOf(call)
        .filter(({ driverIds }) => driverIds.includes(call.params.driverId ?? ''))
        .map(({ carNo }) => ({ carNo })),
    getDriverPic: (call) => {
      const { driverId = '' } = call.params;
      // Takes the first submission found for the driver, whatever its state.
      const submittedPictures = call.data.driverDocuments.find(({ userId }) => userId === driverId)?.pictures;
      const companyPictures = call.caller && fleetDataOf(call.data).pictures.get(driverId);
      // Later spreads win: the company's photos replace the driver's, and both replace the
      // samples. A photo missing from one set is filled in from the one before.
      return {
        ...samplePictures,
        ...submittedPictures,
        ...companyPictures,
        licence: driverId === '10005' && !companyPictures ? 1 : 0,
        qua: 0,
        identityStatus: 0,
      };
    },
    // Replaces the company's whole set for this driver, so photos left out of the request fall
    // back to the driver's own or the samples.
    refreshDriverPic: ({ data, caller, body }) => {
      const { driverId, ...pictures } = body as Row;
      if (caller) fleetDataOf(data).pictures.set(String(driverId), pictures);
    },
    insertEntDriver: addDriver,
    // An unknown file gives an empty object here, whereas `orcIdCard` refuses the request.
    ocrCarLicense: (call) => (fileExists(call, call.params.fileId) ? idCardHolder : {}),

    [routeOf(lists.fleet.pageDriverAuditing)]: (call) => {
      const { driverInfo = '' } = call.params;
      const rows = applicationsOf(call, call.data.driverDocuments)
        .filter(({ row }) => `${row.name} ${row.mobile}`.includes(driverInfo))
        .map(({ row, state }) => ({ ...row, auditingState: state }));
      return paginate(rows, call.params);
    },
    detailsDriverAuditing: (call) => {
      const { pictures } = findDriverDocuments(call);
      // Licence and qualification photos come from the same set of pictures, so both keys return
      // all of it.
      return { license: pictures, qualification: pictures, face: { fileId: pictures.faceImgId } };
    },
    adopt: (call) => finishDriverReview(call, 2),
    // This key is just a property name. Calls to `refuse` elsewhere still reach the imported
    // function.
    refuse: (call) => finishDriverReview(call, 3, call.params.auditingReason),

    [routeOf(lists.fleet.pageArchivesCarAut)]: (call) => {
      const { carNo = '' } = call.params;
      // Stored plates are compared with the search text in capitals, so lower-case input also
      // matches.
      const rows = applicationsOf(call, call.data.carDocuments)
        .filter(({ documents }) => documents.carNo.includes(carNo.toUpperCase()))
        .map(({ documents, row, state }) => ({
          ...row,
          carNo: documents.carNo,
          trailerCarNo: documents.trailerCarNo,
          auditingState: { code: state },
        }));
      return paginate(rows, call.params);
    },
    getCarInfo: (call) => {
      // The `carId` parameter holds the id of the application, while the `carId` in the response
      // is that of the vehicle.
      const { car, trailer, carNo, trailerCarNo, carId } = findCarDocuments(call, call.params.carId);
      return {
        carId,
        carLicense: licenceOf(car, carNo),
        ...(trailer && { tcarLicense: licenceOf(trailer, trailerCarNo) }),
      };
    },
    passCarState: approveCar,
    updateCarState: (call) => {
      const documents = findCarDocuments(call, call.params.id);
      Object.assign(documents, { state: 3, reason: call.params.auditingReason });
      const car = call.data.cars.find(({ carId }) => carId === documents.carId);
      // State 3 takes the vehicle out of `certifiedCarsOf`, and with it out of the fleet's lists
      // and statistics. If the application has no vehicle yet, just the application changes.
      if (car) car.certificationState = 3;
    },
  }),
  ...handlersFor('user', {
    realUserInfoByMobile: ({ data, caller, params }) => {
      const person = caller && findPersonByMobile(data, params.mobile);
      // An unknown number and a person without a verified name give the same empty answer.
      if (!person?.isRealName) return {};
      return {
        identityCardFrontId: 'document_identification-card_blue',
        identityCardBackId: 'document_identification-badge_blue',
      };
    },
    orcIdCard: (call) => {
      if (!fileExists(call, call.params.fileId)) refuse('识别失败');
      // Type 2 asks for the validity dates, and any other type gets the holder's personal details.
      if (call.params.type === '2') return { validStartDate: '2018-05-20', validEndDate: '2038-05-20' };
      return {
        ...idCardHolder,
        birthDate: '1992-04-12',
        ethnicity: '纳西',
        sex: '男',
        residentialAddress: '云南省丽江市古城区',
      };
    },
  }),
};
