import type { Application, Coded } from './application';

export type Group = 'MANDATORY' | 'BUSINESS' | 'APPEND';

/**
 * An insurance type. If it was selected in an earlier application, the type's id is in `insuranceTypeId`, not in `id`.
 */
export type InsuranceItem = {
  id?: string;
  insuranceTypeId?: string;
  insuranceName: string;
  defaultGrantAmount?: string | number;
  insuredAmount?: string | number;
  insuranceType?: Coded<Group> | null;
};

export const groups: { code: Group; title: string }[] = [
  { code: 'MANDATORY', title: '交强险' },
  { code: 'BUSINESS', title: '商业险' },
  { code: 'APPEND', title: '附加险' },
];

export const idOf = ({ insuranceTypeId, id }: InsuranceItem) => String(insuranceTypeId ?? id ?? '');
export const inGroup =
  (code: Group) =>
  ({ insuranceType }: InsuranceItem) =>
    insuranceType?.code === code;

/** The amounts of the selected insurance types, by type id. */
export type Chosen = Readonly<Record<string, string>>;

export const amountOf = ({ insuredAmount, defaultGrantAmount }: InsuranceItem) =>
  String(insuredAmount ?? defaultGrantAmount ?? '');
export const chosenOf = (items: readonly InsuranceItem[]): Chosen =>
  Object.fromEntries(items.map((item) => [idOf(item), amountOf(item)]));

const without = (chosen: Chosen, ids: readonly string[]): Chosen =>
  Object.fromEntries(Object.entries(chosen).filter(([id]) => !ids.includes(id)));

export const toggled = (chosen: Chosen, item: InsuranceItem): Chosen =>
  idOf(item) in chosen ? without(chosen, [idOf(item)]) : { ...chosen, ...chosenOf([item]) };

/**
 * Selects all insurance types of a group and keeps the amounts that were already typed, or deselects the types if all
 * are selected.
 */
export function toggledGroup(chosen: Chosen, items: readonly InsuranceItem[]): Chosen {
  const isWhole = items.every((item) => idOf(item) in chosen);
  return isWhole ? without(chosen, items.map(idOf)) : { ...chosenOf(items), ...chosen };
}

/**
 * Returns a selected insurance type whose amount was deleted, if there is one. Types that the platform returns without
 * an amount don't need one.
 */
export const withoutAmount = (items: readonly InsuranceItem[], chosen: Chosen) =>
  items.find((item) => idOf(item) in chosen && Number(amountOf(item)) > 0 && !(Number(chosen[idOf(item)]) > 0));

/**
 * Returns the platform's name for the combination of groups that these insurance types belong to, such as
 * "MANDATORY_APPEND".
 */
export const combinationOf = (items: readonly InsuranceItem[]) =>
  groups
    .filter(({ code }) => items.some(inGroup(code)))
    .map(({ code }) => code)
    .join('_');

/** Returns an application in the platform's format, which is the same for all modes of the form. */
export function submissionOf(
  { owner, insured, holder, papers, ...vehicle }: Application,
  items: readonly InsuranceItem[],
  chosen: Chosen,
  company: { enterpriseId?: string; entName?: string },
) {
  const taken = items.filter((item) => idOf(item) in chosen);
  return {
    applyRefId: company.enterpriseId,
    applyRefName: company.entName,
    applyRefType: holder.type?.code,
    applySource: 'LOGISTICS_APPLY',
    holdRefId: holder.enterpriseId,
    holdRefName: holder.name,
    holdRefPhone: holder.phone,
    holdRefType: holder.type?.code,
    insuredRefId: insured.enterpriseId,
    insuredRefName: insured.name,
    insuredRefPhone: insured.phone,
    insuredRefType: insured.type?.code,
    ownerRefId: owner.enterpriseId,
    ownerRefName: owner.name,
    ownerRefPhone: owner.phone,
    ownerRefType: owner.type?.code,
    insuranceType: combinationOf(taken),
    insuranceDTOS: taken.map((item) => ({
      insuranceTypeId: idOf(item),
      insuredAmount: chosen[idOf(item)] || undefined,
    })),
    vehicleDTO: {
      carType: vehicle.carType?.code,
      createVehicleFlag: vehicle.isNewVehicle,
      plateNumber: vehicle.plateNumber,
      vehicleNo: vehicle.vehicleNo,
      vehicleFrontFileId: papers.licence,
      vehicleBackFileId: papers.licenceSecond,
      carCertificateFile: papers.conformity,
      vehicleInvoiceFileId: papers.invoice,
    },
  };
}
