import { normalizePlateOrVin } from '@/common/plate/plateRule';

import type { VehicleApproval } from './apiTypes';

/** A vehicle licence: its four photos, and the numbers printed on them. */
export type Licence = {
  frontPhotoId?: string;
  backPhotoId?: string;
  secondFrontPhotoId?: string;
  secondBackPhotoId?: string;
  vin?: string;
  plateNo?: string;
};
/**
 * A vehicle that was submitted for the fleet, with its own licence and that of its trailer. The platform's other fields
 * are sent back unchanged.
 */
export type SubmittedVehicle = { carLicense?: Licence | null; tcarLicense?: Licence | null };

export type LicenceNumbers = Required<Pick<Licence, 'vin' | 'plateNo'>>;
export const numbersOf = (licence?: Licence | null): LicenceNumbers => ({
  vin: licence?.vin ?? '',
  plateNo: licence?.plateNo ?? '',
});

const hasPhoto = ({ frontPhotoId, backPhotoId, secondFrontPhotoId, secondBackPhotoId }: Licence) =>
  [frontPhotoId, backPhotoId, secondFrontPhotoId, secondBackPhotoId].some(Boolean);

/**
 * Returns a message if the manager still has to enter a plate number or a VIN. `submittedTrailerLicence` is the
 * trailer's licence as it was submitted.
 */
export function validatePlatesAndVins(
  carPlateAndVin: LicenceNumbers,
  trailerPlateAndVin: LicenceNumbers,
  submittedTrailerLicence?: Licence | null,
) {
  const fields = [
    [carPlateAndVin.plateNo, '车牌号'],
    [carPlateAndVin.vin, '车架号'],
    ...(submittedTrailerLicence && (submittedTrailerLicence.plateNo || hasPhoto(submittedTrailerLicence))
      ? [[trailerPlateAndVin.plateNo, '挂车车牌号']]
      : []),
    // Many trailers are submitted without a VIN, and the manager doesn't have to add it.
    ...(submittedTrailerLicence?.vin ? [[trailerPlateAndVin.vin, '挂车车架号']] : []),
  ];
  const missingField = fields.find(([number]) => !normalizePlateOrVin(number));
  return missingField && `请输入${missingField[1]}`;
}

const normalizeNumbers = ({ vin, plateNo }: LicenceNumbers): LicenceNumbers => ({
  vin: normalizePlateOrVin(vin),
  plateNo: normalizePlateOrVin(plateNo),
});

/**
 * Returns the record with the manager's corrections. Trailer numbers that were left empty keep their submitted values.
 */
export function withCorrections(
  vehicle: SubmittedVehicle,
  carPlateAndVin: LicenceNumbers,
  trailerPlateAndVin: LicenceNumbers,
): SubmittedVehicle {
  const { vin, plateNo } = normalizeNumbers(trailerPlateAndVin);
  return {
    ...vehicle,
    carLicense: { ...vehicle.carLicense, ...normalizeNumbers(carPlateAndVin) },
    ...(vehicle.tcarLicense && {
      tcarLicense: { ...vehicle.tcarLicense, ...(vin && { vin }), ...(plateNo && { plateNo }) },
    }),
  };
}

/** Returns the fields of the request that approves a vehicle. */
export const toApprovalFields = (
  vehicle: SubmittedVehicle,
  id: string,
  businessType: number,
  bizCodes: readonly string[],
): VehicleApproval => ({
  ...vehicle,
  bizCodes: bizCodes.join(','),
  id,
  cooperationType: businessType,
  carRoad: { issueDate: '' },
  tcarRoad: { issueDate: '' },
  carInsurance: [],
  tcarInsurance: [],
});
