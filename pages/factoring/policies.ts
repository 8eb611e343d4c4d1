import type { Amount, EnumValue } from '@/app/utils';
import type { DocumentFile } from '@/business/insurance';

export type Insurance = {
  insuranceType?: EnumValue<number | string>;
  policyState?: EnumValue;
  totalAmount?: Amount;
  sumInsuranceAmount?: Amount;
  policyNo?: string;
  activeStart?: string;
  activeEnd?: string;
  policyCreateTime?: string;
  fileDTOS?: DocumentFile[] | null;
  eachInsurancePriceDTOS?: { insuranceName?: string; sumInsured?: Amount }[] | null;
};
export type PolicyDetails = {
  applyResponse?: {
    vehicleNo?: string;
    plateNumber?: string;
    carType?: EnumValue;
    ownerRefName?: string;
    insuredRefName?: string;
    holdRefName?: string;
  };
  policyDetailDTO?: { fileDTOS?: DocumentFile[] | null };
  mandatoryInsurance?: Insurance | null;
  businessInsurance?: Insurance | null;
  appendInsurance?: Insurance | null;
};

/** An insurance policy in a list. */
export type PolicyRecord = {
  policyNo: string;
  plateNumber?: string;
  vehicleNo?: string;
  insuranceEnterpriseName?: string;
  holdRefName?: string;
  policyState?: EnumValue;
  activeStart?: string;
  activeEnd?: string;
  totalAmount?: Amount;
};

const colorsByState: Partial<Record<number, readonly [backgroundColor: string, textColor: string]>> = {
  1: ['#EDEDEF', '#A1A1A3'],
  2: ['#E5FCEE', '#66C94C'],
  3: ['#FCE8E8', '#FF2C2C'],
};
export const policyColorsOf = (state?: EnumValue | null) => colorsByState[state?.code ?? 0] ?? ['#EDEDEF', '#A1A1A3'];
