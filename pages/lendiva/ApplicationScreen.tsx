import type { ScreenProps } from '@/app/navigation';

import { LoanPlan } from './parts/LoanPlan';

/** The repayments of one loan, under the state that its opener knows. */
export const ApplicationScreen = ({ route }: ScreenProps<'ApplicationScreen'>) => (
  <LoanPlan applyNo={route.params.driverdata.applyNo} state={route.params.driverdata.repayStatusName} />
);
