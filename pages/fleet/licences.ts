import { plateOf } from '@/common/plate/plateRule';

/** A vehicle licence: its four pages and what is printed on them. */
export type Licence = {
  frontPhotoId?: string;
  backPhotoId?: string;
  secondFrontPhotoId?: string;
  secondBackPhotoId?: string;
  vin?: string;
  plateNo?: string;
};
/** A vehicle that was handed in; its further fields go back to the platform as they came. */
export type SubmittedVehicle = { carLicense?: Licence | null; tcarLicense?: Licence | null } & Record<string, unknown>;

export type Numbers = Required<Pick<Licence, 'vin' | 'plateNo'>>;
export const numbersOf = (licence?: Licence | null): Numbers => ({
  vin: licence?.vin ?? '',
  plateNo: licence?.plateNo ?? '',
});

const hasPhoto = ({ frontPhotoId, backPhotoId, secondFrontPhotoId, secondBackPhotoId }: Licence) =>
  [frontPhotoId, backPhotoId, secondFrontPhotoId, secondBackPhotoId].some(Boolean);

/** What to ask for when a number is missing. Many trailers are handed in by their plate alone. */
export function missingNumber(car: Numbers, trailer: Numbers, trailerHad?: Licence | null) {
  const fields = [
    [car.plateNo, '车牌号'],
    [car.vin, '车架号'],
    ...(trailerHad && (trailerHad.plateNo || hasPhoto(trailerHad)) ? [[trailer.plateNo, '挂车车牌号']] : []),
    ...(trailerHad?.vin ? [[trailer.vin, '挂车车架号']] : []),
  ];
  const missing = fields.find(([number]) => !plateOf(number));
  return missing && `请输入${missing[1]}`;
}

const asPrinted = ({ vin, plateNo }: Numbers): Numbers => ({ vin: plateOf(vin), plateNo: plateOf(plateNo) });

/** The record with what the manager has corrected; what a trailer lacks stays as it came. */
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

/** What approves a vehicle. */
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
