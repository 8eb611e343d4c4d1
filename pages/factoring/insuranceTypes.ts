import type { Amount, EnumValue } from '@/app/utils';

import type { ApplicationSubmission, InsuredType } from './apiTypes';
import type { Application } from './application';

export type GroupCode = 'MANDATORY' | 'BUSINESS' | 'APPEND';

/**
 * An insurance type. If it was selected in an earlier application, the type's id is in `insuranceTypeId`, not in `id`.
 */
export type InsuranceItem = {
  id?: string;
  insuranceTypeId?: string;
  insuranceName: string;
  defaultGrantAmount?: Amount;
  insuredAmount?: Amount;
  insuranceType?: EnumValue<GroupCode>;
};

export const insuranceGroups: { code: GroupCode; title: string }[] = [
  { code: 'MANDATORY', title: '交强险' },
  { code: 'BUSINESS', title: '商业险' },
  { code: 'APPEND', title: '附加险' },
];

export const typeIdOf = ({ insuranceTypeId, id }: InsuranceItem) => String(insuranceTypeId ?? id ?? '');
export const isInGroup =
  (code: GroupCode) =>
  ({ insuranceType }: InsuranceItem) =>
    insuranceType?.code === code;

/** Amounts of insurance types, by type id. */
export type AmountsByTypeId = Readonly<Record<string, string>>;

export const insuredAmountOf = ({ insuredAmount, defaultGrantAmount }: InsuranceItem) =>
  String(insuredAmount ?? defaultGrantAmount ?? '');
export const toSelectedAmounts = (items: readonly InsuranceItem[]): AmountsByTypeId =>
  Object.fromEntries(items.map((item) => [typeIdOf(item), insuredAmountOf(item)]));

const deselect = (selectedAmounts: AmountsByTypeId, ids: readonly string[]): AmountsByTypeId =>
  Object.fromEntries(Object.entries(selectedAmounts).filter(([id]) => !ids.includes(id)));

export const toggleItem = (selectedAmounts: AmountsByTypeId, item: InsuranceItem): AmountsByTypeId =>
  typeIdOf(item) in selectedAmounts
    ? deselect(selectedAmounts, [typeIdOf(item)])
    : { ...selectedAmounts, ...toSelectedAmounts([item]) };

/**
 * Selects all insurance types of a group and keeps the amounts that were already typed, or deselects the types if all
 * are selected.
 */
export function toggleGroup(selectedAmounts: AmountsByTypeId, items: readonly InsuranceItem[]): AmountsByTypeId {
  const allSelected = items.every((item) => typeIdOf(item) in selectedAmounts);
  return allSelected
    ? deselect(selectedAmounts, items.map(typeIdOf))
    : { ...toSelectedAmounts(items), ...selectedAmounts };
}

/**
 * Returns a selected insurance type whose amount was deleted, if there is one. Types that the platform returns without
 * an amount don't need one.
 */
export const findItemWithoutAmount = (items: readonly InsuranceItem[], selectedAmounts: AmountsByTypeId) =>
  items.find(
    (item) =>
      typeIdOf(item) in selectedAmounts &&
      Number(insuredAmountOf(item)) > 0 &&
      !(Number(selectedAmounts[typeIdOf(item)]) > 0),
  );

/**
 * Returns the platform's name for the combination of groups that these insurance types belong to, such as
 * "MANDATORY_APPEND".
 */
export const groupCombinationOf = (items: readonly InsuranceItem[]) =>
  insuranceGroups
    .filter(({ code }) => items.some(isInGroup(code)))
    .map(({ code }) => code)
    .join('_');

/** Returns an application in the platform's format, which is the same for all modes of the form. */
export function submissionOf(
  { owner, insured, holder, documentFileIds, ...vehicle }: Application,
  items: readonly InsuranceItem[],
  selectedAmounts: AmountsByTypeId,
  company: { enterpriseId?: string; entName?: string },
): ApplicationSubmission {
  const selectedItems = items.filter((item) => typeIdOf(item) in selectedAmounts);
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
    insuranceType: groupCombinationOf(selectedItems),
    insuranceDTOS: selectedItems.map((item): InsuredType => ({
      insuranceTypeId: typeIdOf(item),
      insuredAmount: selectedAmounts[typeIdOf(item)] || undefined,
    })),
    vehicleDTO: {
      carType: vehicle.carType?.code,
      createVehicleFlag: vehicle.createsVehicle,
      plateNumber: vehicle.plateNumber,
      vehicleNo: vehicle.vehicleNo,
      vehicleFrontFileId: documentFileIds.licence,
      vehicleBackFileId: documentFileIds.licenceSecond,
      carCertificateFile: documentFileIds.conformity,
      vehicleInvoiceFileId: documentFileIds.invoice,
    },
  };
}
