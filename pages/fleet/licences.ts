import { normalizePlate } from '@/common/plate/plateRule';

/** A vehicle licence: photos of its four pages, and the numbers printed on them. */
export type Licence = {
  frontPhotoId?: string;
  backPhotoId?: string;
  secondFrontPhotoId?: string;
  secondBackPhotoId?: string;
  vin?: string;
  plateNo?: string;
};
/** A vehicle that was submitted for the fleet. Its other fields are sent back to the platform unchanged. */
export type SubmittedVehicle = { carLicense?: Licence | null; tcarLicense?: Licence | null } & Record<string, unknown>;

export type Numbers = Required<Pick<Licence, 'vin' | 'plateNo'>>;
export const numbersOf = (licence?: Licence | null): Numbers => ({
  vin: licence?.vin ?? '',
  plateNo: licence?.plateNo ?? '',
});

const hasPhoto = ({ frontPhotoId, backPhotoId, secondFrontPhotoId, secondBackPhotoId }: Licence) =>
  [frontPhotoId, backPhotoId, secondFrontPhotoId, secondBackPhotoId].some(Boolean);

/**
 * Returns a message if the manager still has to enter a plate number or a VIN. `trailerHad` is the trailer's licence as
 * it was submitted.
 */
export function missingNumber(car: Numbers, trailer: Numbers, trailerHad?: Licence | null) {
  const fields = [
    [car.plateNo, '车牌号'],
    [car.vin, '车架号'],
    ...(trailerHad && (trailerHad.plateNo || hasPhoto(trailerHad)) ? [[trailer.plateNo, '挂车车牌号']] : []),
    // Many trailers are submitted without a VIN, and the manager doesn't have to add it.
    ...(trailerHad?.vin ? [[trailer.vin, '挂车车架号']] : []),
  ];
  const missing = fields.find(([number]) => !normalizePlate(number));
  return missing && `请输入${missing[1]}`;
}

const asPrinted = ({ vin, plateNo }: Numbers): Numbers => ({
  vin: normalizePlate(vin),
  plateNo: normalizePlate(plateNo),
});

/**
 * Returns the record with the manager's corrections. Trailer numbers that were left empty keep their submitted values.
 */
export function corrected(vehicle: SubmittedVehicle, car: Numbers, trailer: Numbers): SubmittedVehicle {
  const { vin, plateNo } = asPrinted(trailer);
  return {
    ...vehicle,
    carLicense: { ...vehicle.carLicense, ...asPrinted(car) },
    ...(vehicle.tcarLicense && {
      tcarLicense: { ...vehicle.tcarLicense, ...(vin && { vin }), ...(plateNo && { plateNo }) },
    }),
  };
}

/** Returns the fields of the request that approves a vehicle. */
export const approvalOf = (vehicle: SubmittedVehicle, id: string, type: number, bizCodes: readonly string[]) => ({
  ...vehicle,
  bizCodes: bizCodes.join(','),
  id,
  cooperationType: type,
  carRoad: { issueDate: '' },
  tcarRoad: { issueDate: '' },
  carInsurance: [],
  tcarInsurance: [],
});
