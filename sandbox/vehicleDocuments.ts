/*
 * Answers requests for the licence, permit and insurance data of a vehicle and its trailer. A
 * plate is first resolved to an id, the id leads to the stored documents, and their fields are
 * renamed to those of the reply. Plates that lead to no documents get fixed sample photos, while
 * the insurance policies are the same two samples for one vehicle id.
 */
import { ago } from './data';
import { certifiedCarsOf, fleetDataOf } from './fleetData';
import { type Call, type Handlers, handlersFor, refuse } from './handlers';
import { vehicleDocumentsOf } from './monitoring';

const sampleLicence = {
  frontPhotoId: 'document_truck_blue',
  backPhotoId: 'document_truck-trailer_blue',
  secondFrontPhotoId: 'document_file-text_blue',
  secondBackPhotoId: 'document_barcode_blue',
};
const samplePermit = {
  transportionPhotoFrontId: 'document_certificate_green', // sic
  transportionPhotoBackId: 'document_truck-trailer_green', // sic
  frontPhotoId: 'document_file-text_green',
  backPhotoId: '',
};
/** Returns the latest documents of a vehicle or trailer. */
function latestDocumentsOf(call: Call, plate?: string) {
  // Certified vehicles come first, and trailers are searched if none of them has the plate. If
  // both fail, the result is undefined and the callers fall back to their samples.
  const car = certifiedCarsOf(call).find(({ carNo }) => carNo === plate);
  const id = car?.carId ?? fleetDataOf(call.data).trailers.find(({ carNo }) => carNo === plate)?.id;
  return id && vehicleDocumentsOf(call.data, id);
}
function licenceOf(call: Call, plate?: string) {
  const documents = latestDocumentsOf(call, plate);
  // The sample has no `licenseStatus`. Stored documents report one, with 0 if none has been set.
  if (!documents) return sampleLicence;
  return {
    frontPhotoId: documents.licensefrontPhotoId, // sic
    backPhotoId: documents.licenseBackPhotoId,
    secondFrontPhotoId: documents.licenseSecondFrontPhotoId,
    secondBackPhotoId: documents.licenseSecondBackPhotoId,
    licenseStatus: documents.license ?? 0,
  };
}
function permitOf(call: Call, plate?: string) {
  const documents = latestDocumentsOf(call, plate);
  if (!documents) return samplePermit;
  // The agent's photos go out as `frontPhotoId` and `backPhotoId`, names that the licence reply
  // uses for other documents.
  const { transportionPhotoFrontId, transportionPhotoBackId, agentFrontPhotoId, agentBackPhotoId, road } = documents; // sic
  return {
    transportionPhotoFrontId,
    transportionPhotoBackId,
    frontPhotoId: agentFrontPhotoId,
    backPhotoId: agentBackPhotoId,
    transportStatus: road ?? 0,
  };
}
/**
 * A negative argument to `ago` lies in the future. With 57 remaining days, the policy started 309
 * days ago and ends in 57 days, a span of 366 days. The slice keeps the date without the time.
 */
const createPolicy = (id: string, name: string, remainingDays: number, status: number) => ({
  id,
  type: { name },
  insuranceCompanyNo: `AT2026${id}0087`,
  insuranceCompany: '安途保险服务有限公司',
  startDate: ago(366 - remainingDays, 'day').slice(0, 10),
  endDate: ago(-remainingDays, 'day').slice(0, 10),
  status,
  vin: 'LZZ5CLSB8NA123456',
});
/** A message reminds the driver of the second one, see `samples.ts`. */
const policies = [createPolicy('4501', '商业险', 57, 1), createPolicy('4502', '交强险', 24, 2)];

/** Documents and insurance policies of vehicles. */
export const vehicleDocumentHandlers: Handlers = handlersFor('supply', {
  getArchivesCarLicense: (call) => ({
    car: licenceOf(call, call.params.carNo),
    tarcar: licenceOf(call, call.params.trailerNo), // sic
  }),
  getCarRoadTransPermit: (call) => ({
    car: permitOf(call, call.params.carNo),
    tarcar: permitOf(call, call.params.trailerNo), // sic
  }),
  getArchivesCarInsurancePolicyByCarId: ({ caller, params }) => (caller && params.carId === '4001' ? policies : []),
  getInsuranceDetailById: ({ caller, params }) => {
    // A missing caller and an unknown id both end in the refusal.
    const policy = (caller && policies.find(({ id }) => id === params.id)) || refuse('没有这张保单');
    return {
      vin: policy.vin,
      vehicleNo: policy.vin,
      carNo: '云AD5821',
      carType: 1,
      frontPhoneId: 'document_shield-check_blue', // sic
      frontPdfId: 'document_contract',
    };
  },
});
