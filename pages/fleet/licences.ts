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

/** The record with what the manager has corrected; of a trailer an emptied number stays as it was. */
export function corrected(vehicle: SubmittedVehicle, car: Numbers, trailer: Numbers): SubmittedVehicle {
  const { carLicense, tcarLicense } = vehicle;
  return {
    ...vehicle,
    carLicense: { ...carLicense, ...car },
    ...(tcarLicense && {
      tcarLicense: {
        ...tcarLicense,
        vin: trailer.vin || tcarLicense.vin,
        plateNo: trailer.plateNo || tcarLicense.plateNo,
      },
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
