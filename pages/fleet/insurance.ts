import { goToByName } from '@/app/navigation';
import { store } from '@/app/stores';
import type { EnumValue } from '@/app/utils';

/** A vehicle's insurance policy. */
export type Policy = {
  id: string;
  type?: EnumValue | null;
  insuranceCompanyNo?: string;
  insuranceCompany?: string;
  startDate?: string;
  endDate?: string;
  /** Set by the platform. 1 = in force, 2 = about to expire, anything else = expired. */
  status?: number | null;
  vin?: string;
  /** The VIN again, in the field that the insurance application form reads. */
  vehicleNo?: string;
  /** The plate of the insured vehicle, for the insurance application form. */
  carNo?: string;
};

const policyStates = {
  1: {
    text: '保障中',
    icon: 'iconSuccessGreen',
    textColor: '#10B809',
    backgroundColor: '#EBFAEA',
    borderColor: '#98E095',
  },
  2: {
    text: '即将逾期',
    icon: 'iconWaitYellow',
    textColor: '#FF8916',
    backgroundColor: '#FFF8EB',
    borderColor: '#FFD19C',
  },
  3: {
    text: '已逾期',
    icon: 'iconRefuseRed',
    textColor: '#FF4026',
    backgroundColor: '#FFF4F2',
    borderColor: '#FFB2A8',
  },
} as const;

export const policyStateOf = ({ status }: Pick<Policy, 'status'>) =>
  policyStates[Number(status) as 1 | 2 | 3] ?? policyStates[3];
export const isFarFromExpiry = ({ status }: Pick<Policy, 'status'>) => Number(status) === 1;

/** Opens the application form for a new insurance policy, which replaces a policy that has expired or is about to. */
export function openRenewalForm(expireItem: Pick<Policy, 'vin'>) {
  const { enterpriseId } = store.userStore.enterpriseInfo;
  const params = { expireItem, vin: expireItem.vin, entId: enterpriseId };
  goToByName('FactoringApply', { queryParams: { type: 'expireAdd', deleteApplyNo: true, params } });
}
