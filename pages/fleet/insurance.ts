import { goToByName } from '@/app/navigation';
import { store } from '@/app/stores';

/** A vehicle's insurance policy. The platform sets its status. */
export type Policy = {
  id: string;
  type?: { name?: string } | null;
  insuranceCompanyNo?: string;
  insuranceCompany?: string;
  startDate?: string;
  endDate?: string;
  status?: number | string | null;
  vin?: string;
  /** The VIN again, in the field that the insurance application form reads. */
  vehicleNo?: string;
  /** The plate of the insured vehicle, for the insurance application form. */
  carNo?: string;
};

const states = {
  1: { text: '保障中', icon: 'iconSuccessGreen', ink: '#10B809', fill: '#EBFAEA', line: '#98E095' },
  2: { text: '即将逾期', icon: 'iconWaitYellow', ink: '#FF8916', fill: '#FFF8EB', line: '#FFD19C' },
  3: { text: '已逾期', icon: 'iconRefuseRed', ink: '#FF4026', fill: '#FFF4F2', line: '#FFB2A8' },
} as const;

export const policyState = ({ status }: Pick<Policy, 'status'>) => states[Number(status) as 1 | 2 | 3] ?? states[3];
export const isInForce = ({ status }: Pick<Policy, 'status'>) => Number(status) === 1;

/** Opens the application form for a new insurance policy, which replaces a policy that has expired or is about to. */
export function renew(expireItem: { vin?: string }) {
  const { enterpriseId } = store.userStore.enterpriseInfo;
  const params = { expireItem, vin: expireItem.vin, entId: enterpriseId };
  goToByName('FactoringApply', { queryParams: { type: 'expireAdd', deleteApplyNo: true, params } });
}
